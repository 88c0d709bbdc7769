namespace Mobbi.UI;

/// <summary>Entry in the back stack for an open dialog. Going back closes the dialog.</summary>
public class DialogNavigationCommand(Action backed) : BaseNavigationCommand(backed);
