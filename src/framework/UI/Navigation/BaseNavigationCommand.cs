namespace Mobbi.UI;

public class BaseNavigationCommand(Action backed) : NavigationCommand
{
    public virtual void Back() => backed();
}
