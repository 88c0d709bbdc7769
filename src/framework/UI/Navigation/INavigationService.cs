namespace Mobbi.UI;

/// <summary>Back stack of the app: the history of screens and dialogs that the back button returns through.</summary>
public interface INavigationService
{
    void PushNavigationCommand(NavigationCommand command);

    /// <summary>Goes back one step: removes the top entry of the back stack and undoes it. Does nothing if the stack is empty.</summary>
    void PopNavigationCommand();

    /// <summary>Whether an entry is in the back stack.</summary>
    bool IsInHistory(NavigationCommand command);

    /// <summary>Removes an entry from the back stack without undoing it.</summary>
    void RemoveNavigationCommand(NavigationCommand command);
}
