/** What Android shows while the app goes on behind others. */
export type TaskNotice = {
  taskName: string;
  taskTitle: string;
  taskDesc: string;
  /** Asked every second, for the text that the notice then shows. */
  describe?: () => string;
};
