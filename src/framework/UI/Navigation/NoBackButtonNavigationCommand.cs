namespace Mobbi.UI;

/// <summary>
/// Entry in the back stack that disables the back button while it is on top, for instance for a dialog that only the app can close.
/// </summary>
public class NoBackButtonNavigationCommand(Action backed) : BaseNavigationCommand(backed);
