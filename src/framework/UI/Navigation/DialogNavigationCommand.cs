namespace Mobbi.UI;

/// <summary>A dialog has been opened.</summary>
public class DialogNavigationCommand(Action backed) : BaseNavigationCommand(backed);
