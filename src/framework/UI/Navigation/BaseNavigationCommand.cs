namespace Mobbi.UI;

/// <summary>Entry in the back stack that calls <paramref name="backed"/> when the user goes back.</summary>
public class BaseNavigationCommand(Action backed) : NavigationCommand
{
    public virtual void Back() => backed();
}
