namespace Mobbi.UI;

/// <summary>One screen of a scene has taken the place of another.</summary>
public class ScreenNavigationCommand(Action backed) : BaseNavigationCommand(backed);
