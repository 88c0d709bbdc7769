using Mobbi.UI;
using Quillmark.AnnouncementsUI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>Modal dialog over a dimmed screen. Closed with its close button or the back key.</summary>
sealed class ModalSheet : Component, NavigationCommand
{
    static readonly RgbaColour shadeColour = ((RgbaColour)Palette.Ocean.Mix(Palette.Cocoa, .5f)).WithAlpha(.6f);

    PanelAnimator animator = null!;

    static INavigationService? NavigationService => ServiceContainer.GetService<INavigationService>();

    /// <summary>Adds a modal dialog to a scene.</summary>
    /// <returns>The dialog's screen, initially inactive, and the panel for its content.</returns>
    public static (SceneObject Screen, UiRect Panel) AddTo(Scene scene, string name, Vector2 size)
    {
        var root = scene.Add<UiRoot>(name: name);
        root.ReferenceSize = new(1280, 720);
        root.SortingOrder = 5;
        root.Object.IsActive = false;
        root.Rect.AddChild("Shade").FillParent().Add<UiImage>().Colour = shadeColour;

        var panel = root.Rect.AddPanel("Plate", Palette.Milk, size).Rect;
        var sheet = root.Object.Add<ModalSheet>();
        sheet.animator = panel.Add<PanelAnimator>();
        panel.Add<DeactivateParentOnEnd>();
        panel.AddRoundButton("Close", UiTextures.Cross, Palette.Poppy, size: 92,
            position: new(24, 24), anchor: Vector2.One).Clicked += sheet.Back;
        return (root.Object, panel);
    }

    /// <summary>Closes the dialog with an animation.</summary>
    public void Back() => animator.Hide();

    protected override void OnEnabled()
    {
        NavigationService?.PushNavigationCommand(this);
        animator.Show();
    }

    protected override void OnDisabled() => NavigationService?.RemoveNavigationCommand(this);
}
