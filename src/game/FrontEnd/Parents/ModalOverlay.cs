using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>
/// Component for a modal dialog on a page. While the dialog is visible, the back button closes it instead of leaving the page.
/// </summary>
sealed class ModalOverlay : Component
{
    NavigationCommand? command;

    static INavigationService? NavigationService => ServiceContainer.GetService<INavigationService>();

    /// <summary>Adds an inactive modal dialog: a card in front of a dimmed background. A tap outside the card closes the dialog.</summary>
    /// <param name="size">Size of the card, in canvas units.</param>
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

    /// <summary>Component that prevents taps on the card from closing the dialog.</summary>
    sealed class TouchBlocker : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent pointer) { }
    }
}
