namespace Toybox;

/// <summary>
/// Still image of a toy on a transparent background, for cards, thought bubbles and menus. It is rendered in a scene of its own.
/// </summary>
/// <param name="Subject">Prefab of the toy, or null to add a group of toys in <see cref="Customise"/>.</param>
/// <example section="Any scene" seen="Farm/Pairs">
/// `new Portrait(toy).CreateTexture()`. See [Rendering](rendering.md#render-a-toy-to-a-texture)
/// </example>
public sealed record Portrait(IPrefab? Subject = null)
{
    /// <summary>Whether any portraits are still waiting to be rendered.</summary>
    public static bool IsAnyPending => PortraitQueue.IsBusy;

    /// <summary>Width of the image, in pixels.</summary>
    public int Width { get; init; } = 256;

    /// <summary>Height of the image in pixels, or null for a square image.</summary>
    public int? Height { get; init; }

    /// <summary>Yaw of the toy, in degrees. Null chooses a view of its front and one side.</summary>
    public float? Yaw { get; init; }

    /// <summary>Downward pitch of the camera, in degrees. 90 looks straight down.</summary>
    public float Pitch { get; init; } = 10;

    /// <summary>Animation clip for the pose of a rigged model, sampled at <see cref="PoseTime"/>. Null for the rest pose.</summary>
    public Clip? PoseClip { get; init; }

    /// <summary>Time at which <see cref="PoseClip"/> is sampled, in seconds.</summary>
    public float PoseTime { get; init; }

    /// <summary>
    /// Joint for a close-up, such as the head. The image is fitted to this joint and its children. Null shows the whole toy.
    /// </summary>
    public Joint? CloseUpJoint { get; init; }

    /// <summary>Margin on each side, as a fraction of the image size.</summary>
    public float Margin { get; init; } = .04f;

    /// <summary>
    /// Visible area: its centre relative to the toy's origin, and its height, in units. Null fits the whole toy, or the
    /// <see cref="CloseUpJoint"/>, with a <see cref="Margin"/>. Use the same area for several portraits to show the toys to scale, such as
    /// a calf and a cow.
    /// </summary>
    public (Vector2 Centre, float Height)? Crop { get; init; }

    /// <summary>Width of the white sticker outline, in pixels. 0 for no outline.</summary>
    public int OutlineWidth { get; init; }

    public LightingPreset Lighting { get; init; } = LightingPresets.Day;

    /// <summary>
    /// Modifies the toy before it is rendered, for example its face or hat. May run on any thread, so it must not change anything else.
    /// </summary>
    public Action<SceneObject>? Customise { get; init; }

    /// <summary>
    /// Queues the portrait for rendering and returns its texture immediately. The texture is transparent until it has been rendered, which
    /// may take several frames. Without a window, it remains transparent.
    /// </summary>
    public Texture CreateTexture()
    {
        var texture = Texture.FromDrawing(Width, Height ?? Width, static _ => { });
        texture.Name = $"Portrait of {Subject?.Name ?? "a group"}";
        PortraitQueue.Enqueue(texture, this);
        return texture;
    }
}
