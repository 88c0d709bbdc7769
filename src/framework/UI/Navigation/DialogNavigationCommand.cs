namespace Mobbi.UI;

/// <summary>Navigation command for opening a dialog. Undoing it closes the dialog.</summary>
public class DialogNavigationCommand(Action backed) : BaseNavigationCommand(backed);
