using Mobbi.UI;
using Quillmark.AnnouncementsUI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>Component for a modal dialog over a dimmed screen. The close button or the back key closes the dialog.</summary>
sealed class ModalSheet : Component, NavigationCommand
{
    static readonly RgbaColour shadeColour = ((RgbaColour)Palette.Ocean.Mix(Palette.Cocoa, .5f)).WithAlpha(.6f);

    PanelAnimator animator = null!;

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
        panel.AddRoundButton("Close", UiTextures.Cross, Palette.Poppy, size: 92, new(24, 24), Vector2.One).Clicked += sheet.Back;
        return (root.Object, panel);
    }

    /// <summary>Adds a rotating star as a loading indicator.</summary>
    public static SceneObject AddLoadingIndicator(UiRect parent, float size)
    {
        var sign = AddSign(parent, "Waiting", UiTextures.Star, size);
        sign.Add<LoadingSpinner>();
        return sign;
    }

    /// <summary>Adds an inactive icon, to be shown in place of an image that cannot be loaded.</summary>
    public static SceneObject AddMissingPicturePlaceholder(UiRect parent, float size)
    {
        var sign = AddSign(parent, "No picture", Icons.Letter, size);
        sign.IsActive = false;
        return sign;
    }

    public void Back() => animator.SetTrigger(PanelAnimator.Hide);

    protected override void OnEnabled()
    {
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(this);
        animator.SetTrigger(PanelAnimator.Show);
    }

    protected override void OnDisabled() => ServiceContainer.GetService<INavigationService>()?.RemoveNavigationCommand(this);

    static SceneObject AddSign(UiRect parent, string name, Texture texture, float size)
    {
        var image = parent.AddChild(name, new(size)).Add<UiImage>();
        image.Texture = texture;
        image.Colour = Palette.Straw.Mix(Palette.Cocoa, .2f);
        image.ReceivesTouches = false;
        return image.Object;
    }

    sealed class LoadingSpinner : Component
    {
        protected override void OnUpdate() => Transform.Rotate(z: -120 * Time.Delta);
    }
}
