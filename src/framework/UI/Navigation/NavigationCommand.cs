namespace Mobbi.UI;

/// <summary>An entry in the navigation history, such as opening a dialog or a scene, that can be undone.</summary>
public interface NavigationCommand
{
    void Back();
}
