namespace Toybox;

/// <summary>Extension methods that add images, texts and toys to a user interface.</summary>
public static class UiPrefabs
{
    /// <summary>Adds an image that keeps its aspect ratio.</summary>
    public static UiImage AddImage(this UiRect parent, string name, Texture texture, Vector2 size, Vector2 position = default,
        Vector2? anchor = null)
    {
        var image = parent.AddChild(name, size, position, anchor).Add<UiImage>();
        image.Texture = texture;
        image.PreservesAspect = true;
        return image;
    }

    /// <summary>Adds a panel with rounded corners, as a background for other elements.</summary>
    public static UiImage AddPanel(this UiRect parent, string name, Colour colour, Vector2 size, Vector2 position = default,
        Vector2? anchor = null) =>
        parent.AddChild(name, size, position, anchor).Add<UiImage>(image => image.StyleAsPanel(colour));

    /// <summary>Adds a text label.</summary>
    public static UiLabel AddLabel(this UiRect parent, string name, string text, float fontSize, Vector2 room, Vector2 position = default,
        Vector2? anchor = null) =>
        parent.AddChild(name, room, position, anchor).Add<UiLabel>(label =>
        {
            label.Text = text;
            label.FontSize = fontSize;
        });

    /// <summary>Adds a 3D object to a UI element. It is only visible if a camera renders the user interface.</summary>
    /// <param name="scale">Size of one unit of the object, in canvas units.</param>
    /// <param name="position">Position relative to the UI element, in canvas units. A negative z is in front of the element.</param>
    public static SceneObject AddToy(this UiRect parent, IPrefab toy, float scale, Vector3 position = default, float yaw = 0)
    {
        var sceneObject = parent.Object.Scene.Add(toy, position, yaw, parent: parent.Transform);
        sceneObject.Transform.LocalScale *= scale * parent.Transform.UnitScale / sceneObject.Transform.UnitScale;
        // The object casts no shadow, since it is in front of the camera and its shadow would fall on the ground of the scene.
        foreach (var renderer in sceneObject.GetAllInChildren<Renderer>(includeInactive: true))
        {
            if (renderer.Role == RenderRole.Toy) renderer.Role = RenderRole.Backdrop;
        }
        return sceneObject;
    }
}
