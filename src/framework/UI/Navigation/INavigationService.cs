namespace Mobbi.UI;

/// <summary>Navigation history of the app. The back button undoes the latest command.</summary>
public interface INavigationService
{
    void PushNavigationCommand(NavigationCommand command);

    /// <summary>Undoes the latest navigation command and removes it from the history. Does nothing if the history is empty.</summary>
    void PopNavigationCommand();

    /// <summary>Whether the navigation history contains a command.</summary>
    bool IsInHistory(NavigationCommand command);

    /// <summary>Removes a command from the navigation history without undoing it.</summary>
    void RemoveNavigationCommand(NavigationCommand command);
}
