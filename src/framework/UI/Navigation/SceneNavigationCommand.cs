namespace Mobbi.UI;

/// <summary>A scene has been entered: whatever was open before is forgotten.</summary>
public class SceneNavigationCommand(Action backed) : BaseNavigationCommand(backed);
