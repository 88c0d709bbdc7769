using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>
/// Looks along its z axis. The main one is the enabled perspective camera with the lowest order that draws to the screen.
/// </summary>
public sealed class Camera : Component
{
    static readonly List<Camera> all = [];

    int depth;

    internal override bool ReceivesUpdates => false;

    /// <summary>Those that are enabled, in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> All => all;

    /// <summary>Places are passing each other on the screen: there is more to draw than usual.</summary>
    internal static bool IsAnySceneSliding
    {
        get
        {
            foreach (var camera in all)
                if (camera.Slide != 0) return true;
            return false;
        }
    }

    /// <summary>
    /// Can be asked from the first hook on: the cameras of a scene wake before all else in it. A world of its own always gets its own.
    /// </summary>
    public static Camera? Main => MainOf(Scenes.Running);

    /// <summary>The one that a piece is seen by: that of its own world, else the main one.</summary>
    public static Camera For(Component piece) =>
        piece.Object.Scene.MainCamera ?? MainOf(piece.Object.Scene)
            ?? throw new InvalidOperationException($"Nothing looks at {piece.Name}.");

    /// <summary>Set on the one that others should find.</summary>
    public bool IsMain { get; set; }

    /// <summary>Lower ones draw first.</summary>
    public int Depth
    {
        get => depth;
        set
        {
            depth = value;
            if (!all.Remove(this)) return;
            Enter();
        }
    }

    /// <summary>Draws into this in place of the screen, every frame or when <see cref="Draw"/> is called.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>False leaves its target alone until somebody calls <see cref="Draw"/>.</summary>
    public bool DrawsEveryFrame { get; set; } = true;

    /// <summary>The part of the screen that it fills: lower left corner and size, as shares.</summary>
    public Vector4 Viewport { get; set; } = new(0, 0, 1, 1);

    /// <inheritdoc cref="Scene.SlideOffset"/>
    public float Slide => IsHidden || Target is not null ? 0 : Object.Scene.SlideOffset;

    /// <summary>Its scene is off the screen: it draws nothing by itself, and no finger gets through it.</summary>
    public bool IsHidden => !Object.Scene.IsOnScreen;

    /// <summary>Degrees from the lower to the upper edge of the picture.</summary>
    public float FieldOfView { get; set; } = 32;

    /// <summary>Set to see without perspective: half the height of the picture in units.</summary>
    public float? OrthographicSize { get; set; }

    public float Near { get; set; } = 2;

    /// <summary>
    /// Where below its parent it rests, unturned, though something may have led it away; without one it rests where it is.
    /// </summary>
    public Vector3? RestPosition { get; set; }

    /// <summary>Where it rests in the world, and how it is turned there.</summary>
    public (Vector3 Position, Quaternion Rotation) Rest => RestPosition is { } rest && Transform.Parent is { } stand
        ? (stand.PointToWorld(rest), stand.Rotation) : (Transform.Position, Transform.Rotation);

    public float Far { get; set; } = 300;

    /// <summary>One bit for each layer of objects that it sees.</summary>
    public uint LayerMask { get; set; } = uint.MaxValue;

    /// <summary>Everything between these distances is sharp, where the quality has a lens.</summary>
    public Vector2 FocusRange { get; set; } = new(19.5f, 38);

    /// <summary>Painted behind everything in place of a sky. A clear one leaves a render texture see-through.</summary>
    public Tint? Background { get; set; }

    /// <summary>Switched off, what earlier cameras drew shows through; see <see cref="Background"/> too.</summary>
    public bool DrawsSky { get; set; } = true;

    /// <summary>Adds to the picture of the camera before it, as if what both see stood in one place: near toys hide far ones.</summary>
    public bool SharesDepth { get; set; }

    /// <summary>A sky of two colours in place of the stage's own; see <see cref="SkyProperties"/>.</summary>
    public PaintMaterial? Sky { get; set; }

    /// <summary>Painted over its whole picture when everything else is there: a wipe, mud on the lens.</summary>
    public PaintMaterial? Overlay { get; set; }

    /// <summary>Width by height; by itself that of the place it draws to.</summary>
    public float Aspect { get => field > 0 ? field : PixelViewport is var frame ? frame.Z / MathF.Max(frame.W, 1) : 1; set; }

    /// <summary>Half the picture's height for one unit, at distance one or at any if it is flat.</summary>
    public float ProjectionScale => OrthographicSize is { } size ? 1 / size : 1 / MathF.Tan(float.DegreesToRadians(FieldOfView / 2));

    /// <summary>Where it draws, in pixels from the lower left: corner and size.</summary>
    public Vector4 PixelViewport => Target is { } target ? new(0, 0, target.Width, target.Height)
        : PixelViewportIn(Screen.Width, Screen.Height);

    internal float Width => Aspect;

    /// <summary>Whether a thing is in the world that it looks at, in the picture or not.</summary>
    public bool SharesWorldWith(SceneObject sceneObject) =>
        Object.Scene.IsIsolated ? Object.Scene.SharesWorldWith(sceneObject.Scene) : sceneObject.Scene.IsOnScreen;

    /// <summary>From the world to the picture, whose edges are at -1 and 1.</summary>
    public Matrix4x4 ViewProjection(float? aspect = null)
    {
        var place = Matrix4x4.CreateFromQuaternion(Transform.Rotation) * Matrix4x4.CreateTranslation(Transform.Position);
        Matrix4x4.Invert(place, out var toEye);
        return toEye * Projection(aspect ?? Width);
    }

    /// <summary>0..1 from the lower left, and the distance in front of the camera.</summary>
    public Vector3 ToViewport(Vector3 point)
    {
        var spot = Vector4.Transform(new Vector4(point, 1), ViewProjection());
        float depth = Vector3.Dot(point - Transform.Position, Transform.Forward);
        float w = spot.W == 0 ? 1e-6f : spot.W;
        return new(.5f + .5f * spot.X / w, .5f + .5f * spot.Y / w, depth);
    }

    /// <summary>Pixels from the lower left, and the distance in front of the camera.</summary>
    public Vector3 ToScreen(Vector3 point)
    {
        var position = ToViewport(point);
        var frame = PixelViewport;
        return new(frame.X + position.X * frame.Z, frame.Y + position.Y * frame.W, position.Z);
    }

    /// <param name="position">0..1 from the lower left, and the distance in front of the camera.</param>
    public Vector3 FromViewport(Vector3 position)
    {
        float reach = (OrthographicSize is null ? position.Z : 1) / ProjectionScale;
        var local = new Vector3((2 * position.X - 1) * reach * Width, (2 * position.Y - 1) * reach, position.Z);
        return Transform.Position + Vector3.Transform(local, Transform.Rotation);
    }

    /// <summary>A place that is moved to the left edge of the picture, as high and as deep as it is, however the camera looks.</summary>
    /// <param name="beyond">How many units further out.</param>
    public Vector3 LeftEdge(Vector3 position, float beyond = 0) =>
        EdgePoint(position, Vector3.UnitX, Transform.Right, -Width) - new Vector3(beyond, 0, 0);

    /// <inheritdoc cref="LeftEdge"/>
    public Vector3 RightEdge(Vector3 position, float beyond = 0) =>
        EdgePoint(position, Vector3.UnitX, Transform.Right, Width) + new Vector3(beyond, 0, 0);

    /// <summary>A place that is moved up to the edge of the picture, as far right and as deep as it is.</summary>
    public Vector3 TopEdge(Vector3 position, float beyond = 0) =>
        EdgePoint(position, Vector3.UnitY, Transform.Up, 1) + new Vector3(0, beyond, 0);

    /// <inheritdoc cref="TopEdge"/>
    public Vector3 BottomEdge(Vector3 position, float beyond = 0) =>
        EdgePoint(position, Vector3.UnitY, Transform.Up, -1) - new Vector3(0, beyond, 0);

    /// <summary>
    /// A place, or the nearest beside it that is so far inside the left and the right edge of the picture, as the camera sees it from where
    /// it rests: one that has come near somebody for a moment sees less, and places that are beyond the edge afterwards.
    /// </summary>
    /// <param name="ground">
    /// What a finger has below that height will stand on it, where a camera that looks down sees less to the left and to the right.
    /// </param>
    public Vector3 ClampToView(Vector3 position, float margin, float ground = float.NegativeInfinity)
    {
        var seen = position with { Y = MathF.Max(position.Y, ground) };
        var (from, rotation) = Rest;
        var side = Vector3.Transform(Vector3.UnitX, rotation);
        float left = EdgePoint(seen, Vector3.UnitX, side, -Width, from, rotation).X + margin;
        float right = EdgePoint(seen, Vector3.UnitX, side, Width, from, rotation).X - margin;
        // What is very near is wider than the picture.
        return left < right ? position with { X = Math.Clamp(position.X, left, right) } : position;
    }

    /// <summary>Whether a child sees what is at a place: it is in the picture, and so far inside its left and right edge.</summary>
    public bool IsInView(Vector3 position, float margin = 0) =>
        ToViewport(position) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 } && ClampToView(position, margin) == position;

    /// <param name="pixel">Pixels from the lower left, and the distance in front of the camera.</param>
    public Vector3 FromScreen(Vector3 pixel)
    {
        var frame = PixelViewport;
        return FromViewport(new((pixel.X - frame.X) / frame.Z, (pixel.Y - frame.Y) / frame.W, pixel.Z));
    }

    /// <summary>The ray that a finger on that pixel points along.</summary>
    public Ray RayThrough(Vector2 pixel)
    {
        var far = FromScreen(new(pixel, 1));
        if (OrthographicSize is not null) return new(far - Transform.Forward, Transform.Forward);
        return new(Transform.Position, Vector3.Normalize(far - Transform.Position));
    }

    /// <summary>Draws into its target now, also while it is switched off. Without a window nothing is drawn.</summary>
    [MemberNotNull(nameof(Target))]
    public void Draw()
    {
        if (Target is null) throw new InvalidOperationException($"{Name} has no target to draw into.");
        WorldRenderer.Current?.DrawTarget(this);
    }

    // The edge is a plane through the eye, or for a flat camera beside it. The place slides along its own axis until it is there.
    Vector3 EdgePoint(Vector3 position, Vector3 axis, Vector3 side, float halves) =>
        EdgePoint(position, axis, side, halves, Transform.Position, Transform.Rotation);

    Vector3 EdgePoint(Vector3 position, Vector3 axis, Vector3 side, float halves, Vector3 from, Quaternion rotation)
    {
        float reach = halves / ProjectionScale;
        var normal = OrthographicSize is null ? side - reach * Vector3.Transform(Vector3.UnitZ, rotation) : side;
        float off = Vector3.Dot(position - from, normal) - (OrthographicSize is null ? 0 : reach);
        return position - axis * (off / Vector3.Dot(axis, normal));
    }

    internal static Camera? MainOf(Scene? scene)
    {
        if ((scene is { IsIsolated: true } ? scene : Scenes.Shown)?.MainCamera is { IsActiveAndEnabled: true } own) return own;
        foreach (var camera in all)
            if (camera is { IsMain: true, IsHidden: false }) return camera;
        foreach (var camera in all)
            if (camera is { Target: null, OrthographicSize: null, IsHidden: false }) return camera;
        return all.Count > 0 ? all[0] : null;
    }

    // Whole pixels, so that two pictures side by side leave no gap.
    internal Vector4 PixelViewportIn(int width, int height) =>
        Viewport * new Vector4(width, height, width, height) + new Vector4(MathF.Round(Slide * width), 0, 0, 0);

    protected override void OnEnabled() => Enter();

    protected override void OnDisabled() => all.Remove(this);

    void Enter()
    {
        int at = all.Count;
        while (at > 0 && all[at - 1].depth > depth) at--;
        all.Insert(at, this);
    }

    // OpenGL's depth runs from -1 to 1, and z points away from the viewer.
    Matrix4x4 Projection(float aspect)
    {
        float zoom = ProjectionScale;
        return OrthographicSize is null
            ? new(zoom / aspect, 0, 0, 0, 0, zoom, 0, 0, 0, 0, (Far + Near) / (Far - Near), 1, 0, 0, -2 * Far * Near / (Far - Near), 0)
            : new(zoom / aspect, 0, 0, 0, 0, zoom, 0, 0, 0, 0, 2 / (Far - Near), 0, 0, 0, -(Far + Near) / (Far - Near), 1);
    }
}
