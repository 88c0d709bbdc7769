namespace Mobbi.UI;

/// <summary>Something must be waited for: the back key does nothing.</summary>
public class NoBackButtonNavigationCommand(Action backed) : BaseNavigationCommand(backed);
