namespace Mobbi.UI;

/// <summary>Navigation command that disables the back button while it is the latest entry of the history.</summary>
public class NoBackButtonNavigationCommand(Action backed) : BaseNavigationCommand(backed);
