namespace Toybox;

/// <summary>
/// Canvas: the root of a user interface. It is either an overlay on the screen or placed in front of a camera, where closer objects and
/// particles cover it. Sizes below the root are relative to the reference size, regardless of the screen resolution.
/// </summary>
public sealed class UiRoot : Component
{
    // Relative change of the scale that is ignored.
    const float ScaleTolerance = 1e-6f;

    Vector2? referenceSize;
    float? heightMatchWeight;
    float planeDistance = 20;
    Camera? camera;
    int sortingOrder;

    internal override bool ReceivesUpdates => false;

    /// <summary>
    /// Reference resolution: the screen size for which the user interface was designed. Null uses screen pixels as units.
    /// </summary>
    public Vector2? ReferenceSize
    {
        get => referenceSize;
        set => Set(ref referenceSize, value);
    }

    /// <summary>
    /// Scaling on screens with a different aspect ratio: 0 matches the reference width, 1 the reference height, and values in between blend
    /// both. Null keeps the whole reference size visible.
    /// </summary>
    public float? HeightMatchWeight
    {
        get => heightMatchWeight;
        set => Set(ref heightMatchWeight, value);
    }

    /// <summary>Camera that renders the user interface, or null for an overlay on the screen.</summary>
    public Camera? Camera
    {
        get => camera;
        set => Set(ref camera, value);
    }

    /// <summary>Distance of the canvas from its camera, in units.</summary>
    public float PlaneDistance
    {
        get => planeDistance;
        set => Set(ref planeDistance, value);
    }

    /// <summary>
    /// Sorting order of the canvas. Canvases with a higher value are drawn on top. If a camera renders the canvas, the same value sorts it
    /// among sprites and particles.
    /// </summary>
    public int SortingOrder
    {
        get => sortingOrder;
        set
        {
            sortingOrder = value;
            if (IsActiveAndEnabled) Ui.Sort();
        }
    }

    /// <summary>Canvas scale: the number of screen pixels per canvas unit.</summary>
    public float ScaleFactor { get; private set; } = 1;

    public UiRect Rect
    {
        get
        {
            if (Object.Get<UiRect>() is { } existing) return existing;
            var rect = Object.Add<UiRect>();
            // While a scene is being built, OnCreated has not been called yet.
            UpdateScale();
            return rect;
        }
    }

    /// <summary>Safe area of the screen, without notches and rounded corners, in local space.</summary>
    public UiArea SafeArea
    {
        get
        {
            var pixels = Screen.SafeArea;
            var corner = Rect.Area.Min;
            return new(corner + pixels.Min / ScaleFactor, corner + pixels.Max / ScaleFactor);
        }
    }

    /// <summary>Whether the scene of the user interface is on the screen, and its camera is not hidden.</summary>
    internal bool IsOnScreen => Object.Scene.IsOnScreen && camera.AliveOrNull() is not { IsHidden: true };

    /// <summary>Horizontal offset while the scene or camera slides across the screen, in pixels.</summary>
    internal float SlidePixels =>
        IsOnScreen ? MathF.Round((camera.AliveOrNull()?.SlideOffset ?? Object.Scene.SlideOffset) * Screen.Width) : 0;

    protected override void OnCreated() => UpdateScale();

    protected override void OnEnabled() => Ui.Add(this);

    protected override void OnDisabled() => Ui.Remove(this);

    /// <summary>Updates the scale and position for the current screen and camera.</summary>
    internal void UpdateScale()
    {
        var screen = Screen.Size;
        ScaleFactor = GetScaleFactor(screen);
        var size = screen / ScaleFactor;
        if (camera.AliveOrNull() is { } ownCamera) PlaceInFrontOf(ownCamera, size.Y);
        else SetPose(new(screen.X / 2 + SlidePixels, screen.Y / 2, 0), Quaternion.Identity, ScaleFactor);
        Rect.SetRootSize(size);
    }

    /// <summary>
    /// Returns the perspective divisor for the size of the user interface: its distance from the camera, or 1 for an orthographic camera.
    /// </summary>
    internal float GetProjectionDivisor(Camera camera) => camera.OrthographicSize is null ? planeDistance : 1;

    float GetScaleFactor(Vector2 screen)
    {
        var ratio = screen / (referenceSize ?? screen);
        if (heightMatchWeight is not { } weight) return MathF.Min(ratio.X, ratio.Y);
        return MathF.Pow(ratio.X, 1 - weight) * MathF.Pow(ratio.Y, weight);
    }

    // Places the user interface so that its height fills the image of the camera.
    void PlaceInFrontOf(Camera camera, float height)
    {
        var pose = camera.Transform;
        float visibleHeight = 2 * GetProjectionDivisor(camera) / camera.ProjectionScale;
        SetPose(pose.Position + pose.Forward * planeDistance, pose.Rotation, visibleHeight / height);
    }

    void Set<T>(ref T field, T value)
    {
        field = value;
        UpdateScale();
    }

    // Sets only changed values, since each change updates all descendants.
    void SetPose(Vector3 position, Quaternion rotation, float scale)
    {
        if (Transform.Position != position) Transform.Position = position;
        if (Transform.Rotation != rotation) Transform.Rotation = rotation;
        if (MathF.Abs(Transform.Scale.X - scale) < scale * ScaleTolerance) return;
        // Compensates for the scale of the parent and for the toy size of the scene.
        var parent = Transform.Parent;
        Transform.LocalScale = new Vector3(scale * (parent?.UnitScale ?? 1) / Transform.UnitScale) / (parent?.Scale ?? Vector3.One);
    }
}
