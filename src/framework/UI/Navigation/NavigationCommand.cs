namespace Mobbi.UI;

/// <summary>Entry in the back stack that can be undone, such as opening a dialog or a scene.</summary>
public interface NavigationCommand
{
    void Back();
}
