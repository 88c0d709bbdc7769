namespace Mobbi.UI;

/// <summary>
/// Clears the back stack when pushed onto it, so that the back button cannot return to an earlier scene. Not kept as an entry itself.
/// </summary>
public sealed class TerminatingNavigationCommand : NavigationCommand
{
    public void Back() { }
}
