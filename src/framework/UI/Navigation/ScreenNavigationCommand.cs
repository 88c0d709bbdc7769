namespace Mobbi.UI;

/// <summary>Navigation command for switching to another screen of the same scene.</summary>
public class ScreenNavigationCommand(Action backed) : BaseNavigationCommand(backed);
