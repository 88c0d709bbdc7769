namespace Mobbi.UI;

/// <summary>
/// Navigation command that clears the history and is not added to it, so that the back button cannot return to an earlier scene.
/// </summary>
public sealed class TerminatingNavigationCommand : NavigationCommand
{
    public void Back() { }
}
