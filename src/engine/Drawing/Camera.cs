using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>Camera that looks along its object's z axis and draws to the screen or into a render texture.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> all = [];

    int depth;

    internal override bool ReceivesUpdates => false;

    /// <summary>All enabled cameras, sorted by <see cref="Depth"/>.</summary>
    public static IReadOnlyList<Camera> All => all;

    /// <summary>Whether any scene is sliding across the screen, so that a frame shows two scenes.</summary>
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
    /// Main camera of the running scene, or null if there is no camera. Available from the first component callback on, because a scene's
    /// cameras are created before its other objects.
    /// </summary>
    public static Camera? Main => MainOf(Scenes.Running);

    /// <summary>Returns the camera that shows a component: the main camera of the component's scene, or else of the world.</summary>
    public static Camera For(Component component) =>
        component.Object.Scene.MainCamera ?? MainOf(component.Object.Scene)
            ?? throw new InvalidOperationException($"Nothing looks at {component.Name}.");

    /// <summary>Whether <see cref="Main"/> returns this camera if the scene has no <see cref="Scene.MainCamera"/>.</summary>
    public bool IsMain { get; set; }

    /// <summary>Drawing order: cameras with a lower value draw first.</summary>
    public int Depth
    {
        get => depth;
        set
        {
            depth = value;
            if (!all.Remove(this)) return;
            InsertByDepth();
        }
    }

    /// <summary>Render texture that the camera draws into, or null for the screen.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>
    /// Whether the camera draws into its <see cref="Target"/> every frame. If false, it draws only when <see cref="Draw"/> is called.
    /// </summary>
    public bool DrawsEveryFrame { get; set; } = true;

    /// <summary>Part of the screen that the camera fills: lower left corner and size, from 0 to 1.</summary>
    public Vector4 Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Horizontal offset of the picture while the camera's scene slides across the screen, in screen widths.</summary>
    public float Slide => IsHidden || Target is not null ? 0 : Object.Scene.SlideOffset;

    /// <summary>Whether the camera's scene is off the screen. A hidden camera is not drawn, and pointers do not reach its scene.</summary>
    public bool IsHidden => !Object.Scene.IsOnScreen;

    /// <summary>Vertical field of view, in degrees.</summary>
    public float FieldOfView { get; set; } = 32;

    /// <summary>Half the height of the picture in units for an orthographic projection, or null for a perspective projection.</summary>
    public float? OrthographicSize { get; set; }

    /// <summary>Distance of the near clipping plane, in units.</summary>
    public float Near { get; set; } = 2;

    /// <summary>
    /// Position relative to the parent to which the camera returns, unrotated, after it has been moved; null if it has none.
    /// </summary>
    public Vector3? RestPosition { get; set; }

    /// <summary>Position and rotation in world space at <see cref="RestPosition"/>, or the current ones if it is null.</summary>
    public (Vector3 Position, Quaternion Rotation) Rest => RestPosition is { } position && Transform.Parent is { } parent
        ? (parent.PointToWorld(position), parent.Rotation)
        : (Transform.Position, Transform.Rotation);

    /// <summary>Distance of the far clipping plane, in units.</summary>
    public float Far { get; set; } = 300;

    /// <summary>Bit mask of the object layers that the camera draws.</summary>
    public uint LayerMask { get; set; } = uint.MaxValue;

    /// <summary>Nearest and farthest distance that stay sharp, in units, if the quality has depth of field.</summary>
    public Vector2 FocusRange { get; set; } = new(19.5f, 38);

    /// <summary>
    /// Colour behind everything instead of a sky, or null. With a transparent colour, the background of a render texture stays transparent.
    /// </summary>
    public Tint? Background { get; set; }

    /// <summary>
    /// Whether a sky is drawn behind everything. Without a sky or <see cref="Background"/>, the pictures of earlier cameras show through.
    /// </summary>
    public bool DrawsSky { get; set; } = true;

    /// <summary>
    /// Whether the camera keeps the picture and the depth buffer of the camera before it, so that objects of both hide each other
    /// correctly.
    /// </summary>
    public bool SharesDepth { get; set; }

    /// <summary>Sky of two colours instead of the sky of the scene's lighting, or null; see <see cref="SkyProperties"/>.</summary>
    public PaintMaterial? Sky { get; set; }

    /// <summary>Material that covers the finished picture, such as a wipe or mud on the lens, or null.</summary>
    public PaintMaterial? Overlay { get; set; }

    /// <summary>Width of the picture divided by its height. Follows the viewport unless it is set.</summary>
    public float Aspect
    {
        get
        {
            if (field > 0) return field;
            var viewport = PixelViewport;
            return viewport.Z / MathF.Max(viewport.W, 1);
        }
        set;
    }

    /// <summary>
    /// Size of one unit in the picture, in halves of the picture's height. In a perspective projection, it applies at distance 1.
    /// </summary>
    public float ProjectionScale => OrthographicSize is { } size ? 1 / size : 1 / MathF.Tan(float.DegreesToRadians(FieldOfView / 2));

    /// <summary>Area that the camera draws to, in pixels: lower left corner and size.</summary>
    public Vector4 PixelViewport => Target is { } target ? new(0, 0, target.Width, target.Height)
        : PixelViewportIn(Screen.Width, Screen.Height);

    /// <summary>Whether an object is in the world that the camera shows, inside the picture or not.</summary>
    public bool SharesWorldWith(SceneObject sceneObject) =>
        Object.Scene.IsIsolated ? Object.Scene.SharesWorldWith(sceneObject.Scene) : sceneObject.Scene.IsOnScreen;

    /// <summary>Returns the matrix from world space to clip space.</summary>
    public Matrix4x4 ViewProjection(float? aspect = null)
    {
        var cameraToWorld = Matrix4x4.CreateFromQuaternion(Transform.Rotation) * Matrix4x4.CreateTranslation(Transform.Position);
        Matrix4x4.Invert(cameraToWorld, out var worldToCamera);
        return worldToCamera * Projection(aspect ?? Aspect);
    }

    /// <summary>
    /// Converts a point from world to viewport space: X and Y from 0 to 1 from the lower left, Z the distance in front of the camera.
    /// </summary>
    public Vector3 ToViewport(Vector3 point)
    {
        var clip = Vector4.Transform(new Vector4(point, 1), ViewProjection());
        float distance = Vector3.Dot(point - Transform.Position, Transform.Forward);
        float w = clip.W == 0 ? 1e-6f : clip.W;
        return new(.5f + .5f * clip.X / w, .5f + .5f * clip.Y / w, distance);
    }

    /// <summary>
    /// Converts a point from world to screen space: X and Y in pixels from the lower left, Z the distance in front of the camera.
    /// </summary>
    public Vector3 ToScreen(Vector3 point)
    {
        var position = ToViewport(point);
        var viewport = PixelViewport;
        return new(viewport.X + position.X * viewport.Z, viewport.Y + position.Y * viewport.W, position.Z);
    }

    /// <summary>Converts a point from viewport space to world space.</summary>
    /// <param name="position">X and Y from 0 to 1 from the lower left, and the distance in front of the camera.</param>
    public Vector3 FromViewport(Vector3 position)
    {
        float halfHeight = (OrthographicSize is null ? position.Z : 1) / ProjectionScale;
        var local = new Vector3((2 * position.X - 1) * halfHeight * Aspect, (2 * position.Y - 1) * halfHeight, position.Z);
        return Transform.Position + Vector3.Transform(local, Transform.Rotation);
    }

    /// <summary>Moves a point along the world's x axis to the left edge of the picture.</summary>
    /// <param name="beyond">Distance beyond the edge, in units.</param>
    public Vector3 LeftEdge(Vector3 position, float beyond = 0) =>
        EdgePoint(position, Vector3.UnitX, Transform.Right, -Aspect) - new Vector3(beyond, 0, 0);

    /// <summary>Moves a point along the world's x axis to the right edge of the picture.</summary>
    /// <param name="beyond">Distance beyond the edge, in units.</param>
    public Vector3 RightEdge(Vector3 position, float beyond = 0) =>
        EdgePoint(position, Vector3.UnitX, Transform.Right, Aspect) + new Vector3(beyond, 0, 0);

    /// <summary>Moves a point along the world's y axis to the upper edge of the picture.</summary>
    /// <param name="beyond">Distance beyond the edge, in units.</param>
    public Vector3 TopEdge(Vector3 position, float beyond = 0) =>
        EdgePoint(position, Vector3.UnitY, Transform.Up, 1) + new Vector3(0, beyond, 0);

    /// <summary>Moves a point along the world's y axis to the lower edge of the picture.</summary>
    /// <param name="beyond">Distance beyond the edge, in units.</param>
    public Vector3 BottomEdge(Vector3 position, float beyond = 0) =>
        EdgePoint(position, Vector3.UnitY, Transform.Up, -1) - new Vector3(0, beyond, 0);

    /// <summary>
    /// Clamps a point horizontally between the left and right edge of the picture, as seen from the camera's <see cref="Rest"/> position.
    /// A camera that has come closer for a moment sees less, but does not narrow the range.
    /// </summary>
    /// <param name="margin">Minimum distance from both edges, in units.</param>
    /// <param name="ground">
    /// Height of the ground. A lower point is clamped as if it were on the ground, where a camera that looks down sees a narrower area.
    /// </param>
    public Vector3 ClampToView(Vector3 position, float margin, float ground = float.NegativeInfinity)
    {
        var visiblePosition = position with { Y = MathF.Max(position.Y, ground) };
        var (cameraPosition, rotation) = Rest;
        var cameraRight = Vector3.Transform(Vector3.UnitX, rotation);
        float left = EdgePoint(visiblePosition, Vector3.UnitX, cameraRight, -Aspect, cameraPosition, rotation).X + margin;
        float right = EdgePoint(visiblePosition, Vector3.UnitX, cameraRight, Aspect, cameraPosition, rotation).X - margin;
        // Very close to the camera, the picture is narrower than the two margins.
        return left < right ? position with { X = Math.Clamp(position.X, left, right) } : position;
    }

    /// <summary>Whether a point is in the picture.</summary>
    /// <param name="margin">Minimum distance from the left and the right edge, in units.</param>
    public bool IsInView(Vector3 position, float margin = 0) =>
        ToViewport(position) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 } && ClampToView(position, margin) == position;

    /// <summary>Converts a point from screen space to world space.</summary>
    /// <param name="pixel">X and Y in pixels from the lower left, and the distance in front of the camera.</param>
    public Vector3 FromScreen(Vector3 pixel)
    {
        var viewport = PixelViewport;
        return FromViewport(new((pixel.X - viewport.X) / viewport.Z, (pixel.Y - viewport.Y) / viewport.W, pixel.Z));
    }

    /// <summary>Returns the ray from the camera through a pixel of the screen.</summary>
    public Ray RayThrough(Vector2 pixel)
    {
        var point = FromScreen(new(pixel, 1));
        if (OrthographicSize is not null) return new(point - Transform.Forward, Transform.Forward);
        return new(Transform.Position, Vector3.Normalize(point - Transform.Position));
    }

    /// <summary>Draws into <see cref="Target"/> now, even if the camera is disabled. Has no effect without a window.</summary>
    [MemberNotNull(nameof(Target))]
    public void Draw()
    {
        if (Target is null) throw new InvalidOperationException($"{Name} has no target to draw into.");
        WorldRenderer.Current?.DrawTarget(this);
    }

    Vector3 EdgePoint(Vector3 position, Vector3 axis, Vector3 side, float edge) =>
        EdgePoint(position, axis, side, edge, Transform.Position, Transform.Rotation);

    // Moves a point along an axis until it lies in the plane of an edge. The plane goes through the camera, or beside an orthographic one.
    // The edge is given as its position along the camera's side vector, in halves of the picture's height.
    Vector3 EdgePoint(Vector3 position, Vector3 axis, Vector3 side, float edge, Vector3 cameraPosition, Quaternion rotation)
    {
        float edgeOffset = edge / ProjectionScale;
        var normal = OrthographicSize is null ? side - edgeOffset * Vector3.Transform(Vector3.UnitZ, rotation) : side;
        float distance = Vector3.Dot(position - cameraPosition, normal) - (OrthographicSize is null ? 0 : edgeOffset);
        return position - axis * (distance / Vector3.Dot(axis, normal));
    }

    /// <summary>Returns the main camera of an isolated scene, or else of the world, or null if there is no camera.</summary>
    internal static Camera? MainOf(Scene? scene)
    {
        var shownScene = scene is { IsIsolated: true } ? scene : Scenes.Shown;
        if (shownScene?.MainCamera is { IsActiveAndEnabled: true } sceneCamera) return sceneCamera;
        foreach (var camera in all)
            if (camera is { IsMain: true, IsHidden: false }) return camera;
        foreach (var camera in all)
            if (camera is { Target: null, OrthographicSize: null, IsHidden: false }) return camera;
        return all.Count > 0 ? all[0] : null;
    }

    // The offset is rounded to whole pixels, so that there is no gap between two scenes side by side.
    internal Vector4 PixelViewportIn(int width, int height) =>
        Viewport * new Vector4(width, height, width, height) + new Vector4(MathF.Round(Slide * width), 0, 0, 0);

    protected override void OnEnabled() => InsertByDepth();

    protected override void OnDisabled() => all.Remove(this);

    void InsertByDepth()
    {
        int index = all.Count;
        while (index > 0 && all[index - 1].depth > depth) index--;
        all.Insert(index, this);
    }

    // For OpenGL, whose depth runs from -1 to 1. The camera looks along positive z.
    Matrix4x4 Projection(float aspect)
    {
        float scale = ProjectionScale;
        return OrthographicSize is null
            ? new(scale / aspect, 0, 0, 0, 0, scale, 0, 0, 0, 0, (Far + Near) / (Far - Near), 1, 0, 0, -2 * Far * Near / (Far - Near), 0)
            : new(scale / aspect, 0, 0, 0, 0, scale, 0, 0, 0, 0, 2 / (Far - Near), 0, 0, 0, -(Far + Near) / (Far - Near), 1);
    }
}
