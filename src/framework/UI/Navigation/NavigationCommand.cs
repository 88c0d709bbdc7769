namespace Mobbi.UI;

/// <summary>A step that can be undone.</summary>
public interface NavigationCommand
{
    void Back();
}
