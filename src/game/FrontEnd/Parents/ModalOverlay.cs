using Mobbi.UI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>Modal dialog on a page. While it is open, the back button closes the dialog instead of leaving the page.</summary>
sealed class ModalOverlay : Component
{
    readonly NavigationCommand closeCommand;

    public ModalOverlay() => closeCommand = new DialogNavigationCommand(Close);

    static INavigationService? NavigationService => ServiceContainer.GetService<INavigationService>();

    /// <summary>Adds an inactive modal dialog: a card on a dimmed background. Tapping outside the card closes the dialog.</summary>
    /// <param name="size">Size of the card, in canvas units.</param>
    public static (SceneObject Overlay, UiRect Card) AddTo(UiRect screen, string name, Vector2 size)
    {
        var overlay = screen.AddChild(name + " view").FillParent();
        overlay.Object.IsActive = false;
        overlay.Add<UiImage>().Colour = ((RgbaColour)Palette.Night).WithAlpha(.45f);
        var modalOverlay = overlay.Add<ModalOverlay>();
        var closeArea = overlay.Add<UiButton>();
        closeArea.PressDepth = 0;
        closeArea.Clicked += modalOverlay.Close;
        var card = overlay.AddChild(name, size);
        card.Add<UiImage>().StyleAsCard(Palette.Milk);
        card.Add<TouchBlocker>();
        return (overlay.Object, card);
    }

    protected override void OnEnabled() => NavigationService?.PushNavigationCommand(closeCommand);

    // Unregisters the overlay from the back button. Also called when a button of the overlay closes it.
    protected override void OnDisabled() => NavigationService?.RemoveNavigationCommand(closeCommand);

    void Close() => Object.IsActive = false;

    /// <summary>Blocks taps on the card, so that they do not close the dialog.</summary>
    sealed class TouchBlocker : Component, IPointerClick
    {
        public void OnPointerClick(PointerEvent pointer) { }
    }
}
