// Lists order tasks by these ranks, the smaller first.
import { frozen } from '../../validation/constants.ts';
import { integer } from '../../validation/vocabulary.ts';

/** The rank of a priority or status that the maps don't hold: it sorts after every known one. */
export const TASK_UNKNOWN_RANK = 32_767;

export const zTaskSortRank = integer(0, TASK_UNKNOWN_RANK);

export const taskPriorityRanks = frozen({ urgent: 0, high: 1, normal: 2, low: 3 });

export const taskStatusRanks = frozen({ new: 0, active: 1, review: 2, done: 3, rejected: 4, canceled: 5 });
