namespace Toybox;

/// <summary>
/// Still picture of a toy on a transparent background, for cards, thought bubbles and menus. The toy is not part of any running scene.
/// </summary>
/// <param name="Subject">Prefab of the toy, or null to add a group of toys in <see cref="Customise"/>.</param>
/// <example section="Any scene" seen="Farm/Pairs">
/// `new Portrait(toy).CreateTexture()`. See [Rendering](rendering.md#render-a-toy-to-a-texture)
/// </example>
public sealed record Portrait(IPrefab? Subject = null)
{
    /// <summary>Whether any requested portrait is still waiting to be rendered.</summary>
    public static bool IsAnyPending => PortraitQueue.IsBusy;

    /// <summary>Width of the image, in pixels.</summary>
    public int Width { get; init; } = 256;

    /// <summary>Height of the image in pixels, or null for a square image.</summary>
    public int? Height { get; init; }

    /// <summary>Rotation of the toy about the vertical axis in degrees. Null shows its front and a little of one side.</summary>
    public float? Yaw { get; init; }

    /// <summary>Angle from which the camera looks down, in degrees. 90 is straight down.</summary>
    public float Pitch { get; init; } = 10;

    /// <summary>Animation clip from which a rigged model takes its pose, or null. See also <see cref="PoseTime"/>.</summary>
    public Clip? PoseClip { get; init; }

    /// <summary>Time in <see cref="PoseClip"/>, in seconds.</summary>
    public float PoseTime { get; init; }

    /// <summary>Joint for a close-up, such as the head. It fills the image together with its children. Null shows the whole toy.</summary>
    public Joint? CloseUpJoint { get; init; }

    /// <summary>Margin on each side, as a fraction of the image size.</summary>
    public float Margin { get; init; } = .04f;

    /// <summary>
    /// Visible area: its centre relative to the toy's origin, and its height in units. Null fits the whole toy. Portraits with the same
    /// area have the same scale, so that a calf looks smaller than a cow.
    /// </summary>
    public (Vector2 Centre, float Height)? Crop { get; init; }

    /// <summary>Width of a white outline like that of a sticker, in pixels. 0 for no outline.</summary>
    public int OutlineWidth { get; init; }

    public LightingPreset Lighting { get; init; } = LightingPresets.Day;

    /// <summary>
    /// Called before the portrait is rendered, to modify the toy, for example its face or hat. Runs on any thread, so it must not change
    /// anything else.
    /// </summary>
    public Action<SceneObject>? Customise { get; init; }

    /// <summary>
    /// Requests the portrait and returns its texture immediately. The texture is transparent until the portrait has been rendered, which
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
