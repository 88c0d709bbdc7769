namespace Toybox;

/// <summary>Looks along its z axis. The main one is the enabled perspective camera with the lowest order that draws to the screen.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> all = [];

    internal override bool Ticks => false;

    /// <summary>Those that are enabled, in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> All => all;

    public static Camera? Main => all.Find(static camera => camera.IsMain) ?? (all.Count > 0 ? all[0] : null);

    /// <summary>Set on the one that others should find.</summary>
    public bool IsMain { get; set; }

    /// <summary>Lower ones draw first.</summary>
    public int Depth { get; init; }

    /// <summary>Degrees from the lower to the upper edge of the picture.</summary>
    public float Field { get; set; } = 32;

    /// <summary>Set to see without perspective: half the height of the picture in units.</summary>
    public float? FlatSize { get; set; }

    public float Near { get; set; } = 2;

    public float Far { get; set; } = 300;

    /// <summary>One bit for each layer of objects that it sees.</summary>
    public uint Sees { get; set; } = uint.MaxValue;

    /// <summary>Everything between these distances is sharp, where the quality has a lens.</summary>
    public Vector2 Sharp { get; set; } = new(19.5f, 38);

    /// <summary>Drawn where no sky is; none lets what was drawn before show through.</summary>
    public Colour? Background { get; set; }

    public float Aspect { get; set; }

    /// <summary>Half the picture's height for one unit, at distance one or at any if it is flat.</summary>
    public float Zoom => FlatSize is { } size ? 1 / size : 1 / MathF.Tan(float.DegreesToRadians(Field / 2));

    float Width => Aspect > 0 ? Aspect : Screen.Width / (float)Screen.Height;

    /// <summary>From the world to the picture, whose edges are at -1 and 1.</summary>
    public Matrix4x4 View(float? aspect = null)
    {
        var place = Matrix4x4.CreateFromQuaternion(Transform.Rotation) * Matrix4x4.CreateTranslation(Transform.Position);
        Matrix4x4.Invert(place, out var toEye);
        return toEye * Lens(aspect ?? Width);
    }

    /// <summary>0..1 from the lower left, and the distance in front of the camera.</summary>
    public Vector3 ToViewport(Vector3 point)
    {
        var spot = Vector4.Transform(new Vector4(point, 1), View());
        float depth = Vector3.Dot(point - Transform.Position, Transform.Forward);
        float w = spot.W == 0 ? 1e-6f : spot.W;
        return new(.5f + .5f * spot.X / w, .5f + .5f * spot.Y / w, depth);
    }

    /// <summary>Pixels from the lower left, and the distance in front of the camera.</summary>
    public Vector3 ToScreen(Vector3 point) => ToViewport(point) * new Vector3(Screen.Width, Screen.Height, 1);

    /// <param name="spot">0..1 from the lower left, and the distance in front of the camera.</param>
    public Vector3 FromViewport(Vector3 spot)
    {
        float reach = (FlatSize is null ? spot.Z : 1) / Zoom;
        var local = new Vector3((2 * spot.X - 1) * reach * Width, (2 * spot.Y - 1) * reach, spot.Z);
        return Transform.Position + Vector3.Transform(local, Transform.Rotation);
    }

    /// <param name="pixel">Pixels from the lower left, and the distance in front of the camera.</param>
    public Vector3 FromScreen(Vector3 pixel) => FromViewport(pixel / new Vector3(Screen.Width, Screen.Height, 1));

    /// <summary>The ray that a finger on that pixel points along.</summary>
    public Ray RayThrough(Vector2 pixel)
    {
        var far = FromScreen(new(pixel, 1));
        if (FlatSize is not null) return new(far - Transform.Forward, Transform.Forward);
        return new(Transform.Position, Vector3.Normalize(far - Transform.Position));
    }

    protected override void OnEnabled()
    {
        int at = all.FindIndex(other => other.Depth > Depth);
        all.Insert(at < 0 ? all.Count : at, this);
    }

    protected override void OnDisabled() => all.Remove(this);

    // OpenGL's depth runs from -1 to 1, and z points away from the viewer.
    Matrix4x4 Lens(float aspect)
    {
        float zoom = Zoom;
        return FlatSize is null
            ? new(zoom / aspect, 0, 0, 0, 0, zoom, 0, 0, 0, 0, (Far + Near) / (Far - Near), 1, 0, 0, -2 * Far * Near / (Far - Near), 0)
            : new(zoom / aspect, 0, 0, 0, 0, zoom, 0, 0, 0, 0, 2 / (Far - Near), 0, 0, 0, -(Far + Near) / (Far - Near), 1);
    }
}
