namespace Mobbi.UI;

/// <summary>Entry in the back stack for a switch to another screen of the same scene.</summary>
public class ScreenNavigationCommand(Action backed) : BaseNavigationCommand(backed);
