using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>What lies over a page: as long as it is seen, the way back closes it and does not leave the page.</summary>
sealed class ModalOverlay : Component
{
    NavigationCommand? step;

    static INavigationService? NavigationService => ServiceContainer.GetService<INavigationService>();

    protected override void OnEnabled() =>
        NavigationService?.PushNavigationCommand(step = new DialogNavigationCommand(() => Object.IsActive = false));

    // Its own buttons close it too.
    protected override void OnDisabled() => NavigationService?.ForgetNavigationCommand(step!);
}
