namespace Mobbi.UI;

/// <summary>Remembers the steps that lead back.</summary>
public interface INavigationService
{
    void PushNavigationCommand(NavigationCommand command);

    /// <summary>Undoes the newest step, if there is one.</summary>
    void PopNavigationCommand();
}
