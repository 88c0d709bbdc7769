namespace Mobbi.UI;

/// <summary>Back stack of the app. The back button returns to the previous screen.</summary>
public interface INavigationService
{
    void PushNavigationCommand(NavigationCommand command);

    /// <summary>Undoes the latest navigation command and removes it from the back stack. Does nothing if it is empty.</summary>
    void PopNavigationCommand();

    /// <summary>Whether the back stack contains a command.</summary>
    bool IsInHistory(NavigationCommand command);

    /// <summary>Removes a command from the back stack without undoing it.</summary>
    void RemoveNavigationCommand(NavigationCommand command);
}
