using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>
/// Component for an overlay on a page. While it is visible, the back button closes the overlay instead of leaving the page.
/// </summary>
sealed class ModalOverlay : Component
{
    NavigationCommand? command;

    static INavigationService? NavigationService => ServiceContainer.GetService<INavigationService>();

    protected override void OnEnabled()
    {
        command = new DialogNavigationCommand(() => Object.IsActive = false);
        NavigationService?.PushNavigationCommand(command);
    }

    // Unregisters the overlay from the back button. Also called when a button of the overlay closes it.
    protected override void OnDisabled() => NavigationService?.RemoveNavigationCommand(command!);
}
