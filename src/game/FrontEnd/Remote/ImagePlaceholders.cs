namespace Toybox.Game;

/// <summary>Extension methods that add placeholder icons, which are visible until an image has been downloaded.</summary>
static class ImagePlaceholders
{
    /// <summary>Adds a rotating star as a loading indicator.</summary>
    public static SceneObject AddLoadingIndicator(UiRect parent, float size)
    {
        var star = AddIcon(parent, "Waiting", UiTextures.Star, size);
        star.Add<Spinner>();
        return star;
    }

    /// <summary>Adds an inactive icon, to be shown in place of an image that cannot be loaded.</summary>
    public static SceneObject AddMissingPicture(UiRect parent, float size)
    {
        var icon = AddIcon(parent, "No picture", Icons.Letter, size);
        icon.IsActive = false;
        return icon;
    }

    static SceneObject AddIcon(UiRect parent, string name, Texture texture, float size) =>
        parent.AddChild(name, new(size)).Add<UiImage>().SetIcon(texture, Palette.Straw.Mix(Palette.Cocoa, .2f)).Object;

    sealed class Spinner : Component
    {
        const float DegreesPerSecond = 120;

        protected override void OnUpdate() => Transform.Rotate(z: -DegreesPerSecond * Time.Delta);
    }
}
