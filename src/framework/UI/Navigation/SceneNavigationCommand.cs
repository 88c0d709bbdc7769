namespace Mobbi.UI;

/// <summary>Navigation command for opening a scene. Adding it clears all earlier entries of the history.</summary>
public class SceneNavigationCommand(Action backed) : BaseNavigationCommand(backed);
