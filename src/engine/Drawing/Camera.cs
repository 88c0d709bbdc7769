using System.Diagnostics.CodeAnalysis;

namespace Toybox;

/// <summary>Camera that looks along the z axis of its object and renders to the screen or to a render texture.</summary>
public sealed class Camera : Component
{
    // Range in which the toys of a scene usually are.
    static readonly Vector2 defaultFocusRange = new(19.5f, 38);

    int depth;

    internal override bool ReceivesUpdates => false;

    /// <summary>All enabled cameras, sorted by <see cref="Depth"/>.</summary>
    public static IReadOnlyList<Camera> All => SceneCameras.All;

    /// <summary>
    /// Main camera of the running scene, or null if there is none. Already available in <c>OnCreated</c>, because cameras are created
    /// before all other objects.
    /// </summary>
    public static Camera? Main => SceneCameras.FindMain(SceneScope.Current);

    /// <summary>Returns the main camera of the component's scene or, if it has none, of the world.</summary>
    /// <exception cref="InvalidOperationException">There is no camera.</exception>
    public static Camera GetCameraOf(Component component) =>
        component.Object.Scene.MainCamera ?? SceneCameras.FindMain(component.Object.Scene)
            ?? throw new InvalidOperationException($"Nothing looks at {component.Name}.");

    /// <summary>Marks the main camera of a scene that has not set <see cref="Scene.MainCamera"/>.</summary>
    public bool IsMain { get; set; }

    /// <summary>Render order. Cameras with lower values render first.</summary>
    public int Depth
    {
        get => depth;
        set
        {
            depth = value;
            bool isEnabled = SceneCameras.Remove(this);
            if (isEnabled) SceneCameras.Add(this);
        }
    }

    /// <summary>Render texture that the camera renders to, or null for the screen.</summary>
    public RenderTexture? RenderTarget { get; set; }

    /// <summary>
    /// Whether the camera renders to its <see cref="RenderTarget"/> every frame. If false, it renders only when <see
    /// cref="RenderToTarget"/> is called.
    /// </summary>
    public bool DrawsEveryFrame { get; set; } = true;

    /// <summary>Viewport rectangle on the screen, as fractions of the screen size.</summary>
    public Viewport Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>Viewport rectangle in pixels.</summary>
    public Viewport PixelViewport => RenderTarget is { } target ? new(0, 0, target.Width, target.Height)
        : PixelViewportIn(Screen.Width, Screen.Height);

    /// <summary>Aspect ratio of the viewport (width / height). Setting it overrides the automatic value.</summary>
    public float Aspect
    {
        get => field > 0 ? field : PixelViewport.Aspect;
        set;
    }

    /// <summary>Horizontal offset of the viewport while the camera's scene slides across the screen, in screen widths.</summary>
    public float SlideOffset => IsHidden || RenderTarget is not null ? 0 : Object.Scene.SlideOffset;

    /// <summary>Whether the camera's scene is off-screen. A hidden camera does not render, and pointers do not reach its scene.</summary>
    public bool IsHidden => !Object.Scene.IsOnScreen;

    /// <summary>Vertical field of view, in degrees.</summary>
    public float FieldOfView { get; set; } = 32;

    /// <summary>Half the height of the orthographic view volume, in units. Null for a perspective projection.</summary>
    public float? OrthographicSize { get; set; }

    /// <summary>Distance to the near clipping plane, in units.</summary>
    public float NearPlane { get; set; } = 2;

    /// <summary>Distance to the far clipping plane, in units.</summary>
    public float FarPlane { get; set; } = 300;

    /// <summary>
    /// Default position of the camera relative to its parent. The default rotation is that of the parent. Null if there is no default view.
    /// </summary>
    public Vector3? RestPosition { get; set; }

    /// <summary>World position and rotation of the camera's default view. The current ones if <see cref="RestPosition"/> is null.</summary>
    public (Vector3 Position, Quaternion Rotation) RestPose => RestPosition is { } position && Transform.Parent is { } parent
        ? (parent.PointToWorld(position), parent.Rotation)
        : (Transform.Position, Transform.Rotation);

    /// <summary>Culling mask: bit mask of the object layers that the camera renders.</summary>
    public uint LayerMask { get; set; } = uint.MaxValue;

    /// <summary>
    /// Focus range for depth of field: nearest (X) and farthest (Y) distance in focus, in units. Only used at quality levels with depth of
    /// field.
    /// </summary>
    public Vector2 FocusRange { get; set; } = defaultFocusRange;

    /// <summary>
    /// Solid background colour instead of the sky, or null. A transparent colour gives a render texture a transparent background.
    /// </summary>
    public RgbaColour? Background { get; set; }

    /// <summary>
    /// Whether the camera renders a sky. With neither a sky nor a <see cref="Background"/>, the images of earlier cameras remain visible
    /// behind its objects.
    /// </summary>
    public bool DrawsSky { get; set; } = true;

    /// <summary>
    /// Material of a two-colour sky that replaces the sky of the scene's lighting, or null; see <see cref="SkyProperties"/>.
    /// </summary>
    public ShaderMaterial? Sky { get; set; }

    /// <summary>
    /// Whether the camera keeps the colour and depth buffers of the previous camera instead of clearing them, so that objects of both
    /// occlude each other correctly.
    /// </summary>
    public bool SharesDepth { get; set; }

    /// <summary>Material of a full-viewport overlay, such as a wipe or mud on the lens, or null.</summary>
    public ShaderMaterial? Overlay { get; set; }

    /// <summary>
    /// Conversion factor from units to half viewport heights. In a perspective projection, it applies at a distance of 1.
    /// </summary>
    public float ProjectionScale => OrthographicSize is { } size ? 1 / size : 1 / MathF.Tan(float.DegreesToRadians(FieldOfView / 2));

    /// <summary>Returns whether the camera renders the world that contains an object, whether or not the object is in view.</summary>
    public bool SharesWorldWith(SceneObject sceneObject) =>
        Object.Scene.IsIsolated ? Object.Scene.SharesWorldWith(sceneObject.Scene) : sceneObject.Scene.IsOnScreen;

    /// <summary>
    /// Returns whether the camera renders the world and the layer that contain an object, whether or not the object is in view.
    /// </summary>
    internal bool Renders(SceneObject sceneObject) => (LayerMask & 1u << sceneObject.Layer) != 0 && SharesWorldWith(sceneObject);

    /// <summary>Renders to <see cref="RenderTarget"/> immediately, even if the camera is disabled. Does nothing without a window.</summary>
    /// <exception cref="InvalidOperationException">The camera has no render target.</exception>
    [MemberNotNull(nameof(RenderTarget))]
    public void RenderToTarget()
    {
        if (RenderTarget is null) throw new InvalidOperationException($"{Name} has no target to draw into.");
        WorldRenderer.Current?.DrawTarget(this);
    }

    /// <summary>Returns the viewport rectangle in pixels for an image of the given size.</summary>
    internal Viewport PixelViewportIn(int width, int height)
    {
        // The offset is rounded to whole pixels, so that there is no gap between two neighbouring scenes.
        float slidePixels = MathF.Round(SlideOffset * width);
        return new(Viewport.X * width + slidePixels, Viewport.Y * height, Viewport.Width * width, Viewport.Height * height);
    }

    protected override void OnEnabled() => SceneCameras.Add(this);

    protected override void OnDisabled() => SceneCameras.Remove(this);
}
