using Mobbi.UI;
using Quillmark.AnnouncementsUI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>Component for a modal dialog over a dimmed screen. The close button or the back key closes the dialog.</summary>
sealed class ModalSheet : Component, NavigationCommand
{
    static readonly RgbaColour shadeColour = ((RgbaColour)Palette.Ocean.Mix(Palette.Cocoa, .5f)).WithAlpha(.6f);

    PanelAnimator animator = null!;

    static INavigationService? NavigationService => ServiceContainer.GetService<INavigationService>();

    /// <summary>Adds a dialog to a scene.</summary>
    /// <returns>The screen of the dialog, which is inactive, and the panel for its content.</returns>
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

    /// <summary>Closes the dialog with its closing animation.</summary>
    public void Back() => animator.Hide();

    protected override void OnEnabled()
    {
        NavigationService?.PushNavigationCommand(this);
        animator.Show();
    }

    protected override void OnDisabled() => NavigationService?.RemoveNavigationCommand(this);
}
