/** The version of the dashboards' schema. */
export const DASHBOARD_SCHEMA = 2;

/** The built-in dashboards: the sales of the three product lines, and the load of the departments. */
export const dashboardIds = ['merovan_sales', 'keld_sales', 'fallow_reed_sales', 'dept_load'] as const;
export type DashboardId = (typeof dashboardIds)[number];
