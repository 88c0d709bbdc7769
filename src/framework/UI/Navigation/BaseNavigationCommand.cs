namespace Mobbi.UI;

/// <summary>A navigation command that calls back when it is undone.</summary>
public class BaseNavigationCommand(Action backed) : NavigationCommand
{
    public virtual void Back() => backed();
}
