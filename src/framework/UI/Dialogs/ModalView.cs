using Quillmark.Core;

namespace Mobbi.UI;

/// <summary>
/// Base class for modal views, such as dialogs, which block everything behind them. The back button closes the topmost view.
/// </summary>
public abstract class ModalView : Component
{
    protected INavigationService? navService;

    // Entry in the back stack, or null while the view is closed.
    NavigationCommand? command;

    protected override void OnCreated() => navService = ServiceContainer.GetService<INavigationService>();

    /// <summary>Opens the modal view by pushing it onto the back stack.</summary>
    /// <param name="onClosed">Called once when the view is closed, whether by one of its own buttons or by the back button.</param>
    /// <param name="disablesBackButton">Whether the back button has no effect, so that only the app can close the view.</param>
    protected void Open(Action onClosed, bool disablesBackButton = false)
    {
        command = disablesBackButton ? new NoBackButtonNavigationCommand(Close) : new DialogNavigationCommand(Close);
        navService?.PushNavigationCommand(command);

        void Close()
        {
            if (command is null) return;
            command = null;
            onClosed();
        }
    }

    /// <summary>Closes the modal view, as if the back button had been pressed.</summary>
    protected void GoBack()
    {
        // Two buttons can be pressed at the same time.
        if (command is null) return;
        if (navService?.IsInHistory(command) == true) navService.PopNavigationCommand();
        else command.Back();
    }

    /// <summary>Closes this modal view, even if it is not the topmost one.</summary>
    internal void RemoveAndClose()
    {
        if (command is null) return;
        navService?.RemoveNavigationCommand(command);
        command.Back();
    }
}
