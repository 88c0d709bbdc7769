namespace Mobbi.UI;

/// <summary>Remembers the steps that lead back.</summary>
public interface INavigationService
{
    void PushNavigationCommand(NavigationCommand command);

    /// <summary>Undoes the newest step, if there is one.</summary>
    void PopNavigationCommand();

    /// <summary>The step has been neither undone nor forgotten.</summary>
    bool Remembers(NavigationCommand command);

    /// <summary>Takes one step out, wherever it stands, without undoing it.</summary>
    void ForgetNavigationCommand(NavigationCommand command);
}
