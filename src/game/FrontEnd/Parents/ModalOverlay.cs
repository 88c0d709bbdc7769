using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>Overlay on a page. While it is visible, the back button closes the overlay instead of leaving the page.</summary>
sealed class ModalOverlay : Component
{
    NavigationCommand? command;

    static INavigationService? NavigationService => ServiceContainer.GetService<INavigationService>();

    protected override void OnEnabled()
    {
        command = new DialogNavigationCommand(() => Object.IsActive = false);
        NavigationService?.PushNavigationCommand(command);
    }

    // The buttons of the overlay close it too.
    protected override void OnDisabled() => NavigationService?.RemoveNavigationCommand(command!);
}
