namespace Mobbi.UI;

/// <summary>There is no way back: all steps are forgotten, and so is this one.</summary>
public sealed class TerminatingNavigationCommand : NavigationCommand
{
    public void Back() { }
}
