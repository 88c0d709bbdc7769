namespace Mobbi.UI;

/// <summary>Navigation command that calls <paramref name="backed"/> when it is undone.</summary>
public class BaseNavigationCommand(Action backed) : NavigationCommand
{
    public virtual void Back() => backed();
}
