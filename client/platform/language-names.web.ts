// Browsers name languages themselves.
export {};
