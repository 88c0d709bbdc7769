namespace Toybox;

/// <summary>
/// Still picture of a toy on a transparent background, for cards, thought bubbles and menus. The toy is not part of any running scene.
/// </summary>
/// <param name="Subject">Toy to show, or null to add a group of toys in <see cref="Customise"/>.</param>
/// <example section="Any scene" seen="Farm/Pairs">
/// `new Portrait(toy).Take()`. See [Rendering](rendering.md#render-a-toy-to-a-texture)
/// </example>
public sealed record Portrait(IPrefab? Subject = null)
{
    /// <summary>Whether any requested portrait has not been drawn yet.</summary>
    public static bool ArePending => PortraitQueue.IsBusy;

    /// <summary>Width of the picture, in pixels.</summary>
    public int Width { get; init; } = 256;

    /// <summary>Height of the picture in pixels, or null for a square.</summary>
    public int? Height { get; init; }

    /// <summary>Rotation of the toy about the vertical axis in degrees, or null to show its front and a little of one side.</summary>
    public float? Yaw { get; init; }

    /// <summary>Angle from which the camera looks down, in degrees; 90 is straight down.</summary>
    public float Pitch { get; init; } = 10;

    /// <summary>Animation clip whose pose at <see cref="PoseTime"/> a rigged toy takes, or null.</summary>
    public Clip? Pose { get; init; }

    /// <summary>Time in <see cref="Pose"/>, in seconds.</summary>
    public float PoseTime { get; init; }

    /// <summary>Joint that fills the picture together with its children, such as the head, or null to show the whole toy.</summary>
    public Joint? CloseUp { get; init; }

    /// <summary>Free space on each side, as a fraction of the picture.</summary>
    public float Margin { get; init; } = .04f;

    /// <summary>
    /// Area to show: its centre relative to the toy's origin, and its height in units. Null to fit the whole toy. Portraits with the same
    /// area have the same scale, so that a calf looks smaller than a cow.
    /// </summary>
    public (Vector2 Middle, float Height)? Crop { get; init; }

    /// <summary>Width of the white outline of a sticker in pixels, or 0 for no outline.</summary>
    public int OutlineWidth { get; init; }

    public LightingPreset Lighting { get; init; } = LightingPresets.Day;

    /// <summary>
    /// Changes the posed toy before it is drawn, such as its face, mud or a hat. Called on any thread, so it must not change anything else.
    /// </summary>
    public Action<SceneObject>? Customise { get; init; }

    /// <summary>
    /// Requests the portrait and returns its texture at once. The texture is transparent until the portrait is drawn, at most one every
    /// other frame. Without a window, it stays transparent.
    /// </summary>
    public Texture Take()
    {
        var texture = Texture.Draw(Width, Height ?? Width, static _ => { });
        texture.Name = $"Portrait of {Subject?.Name ?? "a group"}";
        PortraitQueue.Enqueue(texture, this);
        return texture;
    }
}
