namespace Toybox.Game;

/// <summary>Placeholder icons for images that are still downloading or failed to load.</summary>
static class ImagePlaceholders
{
    /// <summary>Adds a loading spinner in the shape of a star.</summary>
    public static SceneObject AddLoadingIndicator(UiRect parent, float size)
    {
        var star = AddIcon(parent, "Waiting", UiTextures.Star, size);
        star.Add<Spinner>();
        return star;
    }

    /// <summary>Adds the inactive fallback icon for an image that fails to load.</summary>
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
