namespace Mobbi.UI;

/// <summary>Entry in the back stack for an opened scene. Replaces all earlier entries.</summary>
public class SceneNavigationCommand(Action backed) : BaseNavigationCommand(backed);
