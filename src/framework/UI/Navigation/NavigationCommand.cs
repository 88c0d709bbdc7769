namespace Mobbi.UI;

/// <summary>Entry in the back stack, such as an opened dialog or scene. The back button undoes it.</summary>
public interface NavigationCommand
{
    void Back();
}
