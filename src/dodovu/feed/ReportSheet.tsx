interface ReportSheetProps {
  visible: boolean;
  onClose: () => void;
  /** "user" offers to block the account too. */
  targetType: string;
  targetId: string;
  targetName?: string;
}

export const ReportSheet = (_props: ReportSheetProps) => null;
