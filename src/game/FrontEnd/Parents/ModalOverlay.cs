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

    /// <summary>Adds an inactive overlay with a card for choosing a value. A touch outside the card closes the overlay.</summary>
    public static (SceneObject Overlay, UiRect Card) AddTo(UiRect screen, string name, Vector2 size)
    {
        var overlay = screen.AddChild(name + " view").FillParent();
        overlay.Object.IsActive = false;
        overlay.Add<UiImage>().Colour = ((RgbaColour)Palette.Night).WithAlpha(.45f);
        overlay.Add<ModalOverlay>();
        var closeArea = overlay.Add<UiButton>();
        closeArea.PressDepth = 0;
        closeArea.Clicked += () => overlay.Object.IsActive = false;
        var card = overlay.AddChild(name, size);
        card.Add<UiImage>().StyleAsCard(Palette.Milk);
        card.Add<TouchBlocker>();
        return (overlay.Object, card);
    }

    protected override void OnEnabled()
    {
        command = new DialogNavigationCommand(() => Object.IsActive = false);
        NavigationService?.PushNavigationCommand(command);
    }

    // Unregisters the overlay from the back button. Also called when a button of the overlay closes it.
    protected override void OnDisabled() => NavigationService?.RemoveNavigationCommand(command!);

    /// <summary>Component that prevents touches on a card from closing the overlay behind it.</summary>
    sealed class TouchBlocker : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent pointer) { }
    }
}
