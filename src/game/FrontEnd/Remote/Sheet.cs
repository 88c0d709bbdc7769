using Mobbi.UI;
using Quillmark.AnnouncementsUI;
using Quillmark.Core;

namespace Toybox.Game;

/// <summary>A plate over a dimmed screen. Its cross and the back key close it.</summary>
sealed class Sheet : Component, NavigationCommand
{
    PanelAnimator animator = null!;

    /// <returns>The screen, switched off, and the plate on it.</returns>
    public static (SceneObject Screen, UiRect Plate) AddTo(Scene scene, string name, Vector2 size)
    {
        var root = scene.Add<UiRoot>(name: name);
        root.ReferenceSize = new(1280, 720);
        root.SortingOrder = 5;
        root.Object.IsActive = false;
        root.Rect.Add("Shade").Fill().With<UiImage>().Colour = ((Tint)Palette.Ocean.Mix(Palette.Cocoa, .5f)).Faded(.6f);

        var plate = root.Rect.AddPanel("Plate", Palette.Milk, size).Rect;
        var sheet = root.Object.With<Sheet>();
        sheet.animator = plate.With<PanelAnimator>();
        plate.With<DeactivateParentOnEnd>();
        plate.AddRoundButton("Close", UiPictures.Cross, Palette.Poppy, 92, new(24, 24), Vector2.One).Clicked += sheet.Back;
        return (root.Object, plate);
    }

    /// <summary>Shown where a picture is still on its way.</summary>
    public static SceneObject AddWaiting(UiRect on, float size)
    {
        var sign = AddSign(on, "Waiting", UiPictures.Star, size);
        sign.With<Turning>();
        return sign;
    }

    /// <summary>Switched on where a picture has not come.</summary>
    public static SceneObject AddMissing(UiRect on, float size)
    {
        var sign = AddSign(on, "No picture", Signs.Letter, size);
        sign.IsActive = false;
        return sign;
    }

    public void Back() => animator.SetTrigger(PanelAnimator.Hide);

    protected override void OnEnabled()
    {
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(this);
        animator.SetTrigger(PanelAnimator.Show);
    }

    protected override void OnDisabled() => ServiceContainer.GetService<INavigationService>()?.ForgetNavigationCommand(this);

    static SceneObject AddSign(UiRect on, string name, Picture picture, float size) => on.Add(name, new(size)).With<UiImage>(image =>
    {
        image.Picture = picture;
        image.Colour = Palette.Straw.Mix(Palette.Cocoa, .2f);
        image.ReceivesTouches = false;
    }).Object;

    sealed class Turning : Component
    {
        protected override void OnUpdate() => Transform.Turn(z: -120 * Time.Delta);
    }
}
