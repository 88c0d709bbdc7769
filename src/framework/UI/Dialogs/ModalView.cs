using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>
/// Lies over everything until the way back leads out of it. Its own buttons take that way too, so that it ends the same however it is
/// closed.
/// </summary>
public abstract class ModalView : Component
{
    protected INavigationService? navService;

    NavigationCommand? step;
    bool isClosed;

    protected override void OnCreated() => navService = ServiceContainer.GetService<INavigationService>();

    /// <param name="close">Called once, whichever way is taken out of the view.</param>
    /// <param name="mustWait">Only the app closes it, and the back key does nothing until then.</param>
    protected void Open(Action close, bool mustWait = false)
    {
        step = mustWait ? new NoBackButtonNavigationCommand(Close) : new DialogNavigationCommand(Close);
        navService?.PushNavigationCommand(step);

        void Close()
        {
            if (isClosed) return;
            isClosed = true;
            close();
        }
    }

    /// <summary>
    /// Undoes the newest step. If another scene has been entered meanwhile, that step is forgotten, and only this view closes.
    /// </summary>
    protected void GoBack()
    {
        // Two fingers may press two buttons at once.
        if (isClosed || step is null) return;
        if (navService?.Remembers(step) == true) navService.PopNavigationCommand();
        else step.Back();
    }

    /// <summary>Closes this view, whatever has been opened since.</summary>
    internal void Hide()
    {
        if (isClosed || step is null) return;
        navService?.ForgetNavigationCommand(step);
        step.Back();
    }
}
