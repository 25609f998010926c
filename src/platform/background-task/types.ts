/** What Android shows while the app goes on behind others. */
export type TaskNotice = {
  taskName: string;
  taskTitle: string;
  taskDesc: string;
  /** Asked every second for what the notice says by then. */
  describe?: () => string;
};
