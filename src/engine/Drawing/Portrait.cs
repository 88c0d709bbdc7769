namespace Toybox;

/// <summary>
/// A still picture of a toy on a clear ground, for cards, dreams and menus. The toy stands in no scene: nobody sees, hears or touches it.
/// </summary>
/// <param name="Subject">The toy. For a group of them, give none and put them up in <see cref="Customise"/>.</param>
/// <example when="For every scene" seen="Farm/Pairs">`new Portrait(toy) { Pose = … }.Take()` ([drawing](drawing.md))</example>
public sealed record Portrait(IPrefab? Subject = null)
{
    /// <summary>Some that have been taken are still blank.</summary>
    public static bool ArePending => PortraitQueue.IsBusy;

    public int Width { get; init; } = 256;

    /// <summary>In pixels; as wide as high if none is given.</summary>
    public int? Height { get; init; }

    /// <summary>How the toy is turned. By itself it shows its front and a little of one side.</summary>
    public float? Yaw { get; init; }

    /// <summary>Degrees from above; 90 looks straight down.</summary>
    public float Pitch { get; init; } = 10;

    /// <summary>A movement of a jointed toy, stopped after <see cref="PoseTime"/> seconds.</summary>
    public Clip? Pose { get; init; }

    public float PoseTime { get; init; }

    /// <summary>Fills the picture with one joint and what hangs on it, such as the head. The rest runs over the edge.</summary>
    public Joint? CloseUp { get; init; }

    /// <summary>The share of the picture that stays free on each side.</summary>
    public float Margin { get; init; } = .04f;

    /// <summary>
    /// What the picture shows in place of all of the toy: its middle, counted from the toy's foot, and its height in units. Pictures with
    /// the same window fit over each other, and show a calf smaller than a cow.
    /// </summary>
    public (Vector2 Middle, float Height)? Crop { get; init; }

    /// <summary>Pixels of white around the toy, as on a sticker.</summary>
    public int OutlineWidth { get; init; }

    public LightingPreset Lighting { get; init; } = LightingPresets.Day;

    /// <summary>Changes the posed toy: another face, mud, a hat. It may be called on any thread, and must touch nothing else.</summary>
    public Action<SceneObject>? Customise { get; init; }

    /// <summary>
    /// Answers at once, also while a scene is built. The picture is clear until it has been drawn, one in every other frame, and then stays
    /// as long as somebody holds it. Without a window it stays clear and costs nothing.
    /// </summary>
    public Texture Take()
    {
        var texture = Texture.Draw(Width, Height ?? Width, static _ => { });
        texture.Name = $"Portrait of {Subject?.Name ?? "a group"}";
        PortraitQueue.Enqueue(texture, this);
        return texture;
    }
}
