namespace Toybox;

/// <summary>
/// Where a user interface begins: laid over the screen, or held up in front of a camera, so that near toys and sprays pass before it. All
/// below it is measured in units of the reference size, whatever the screen's pixels.
/// </summary>
public sealed class UiRoot : Component
{
    Vector2? referenceSize;
    float? matchHeight;
    float planeDistance = 20;
    Camera? camera;
    int order;

    internal override bool ReceivesUpdates => false;

    /// <summary>The screen that it was designed for; none counts in pixels.</summary>
    public Vector2? ReferenceSize
    {
        get => referenceSize;
        set => Set(ref referenceSize, value);
    }

    /// <summary>
    /// Which side of other screens keeps the reference's length: 0 the width, 1 the height, or something between. None always shows the
    /// whole reference.
    /// </summary>
    public float? MatchHeight
    {
        get => matchHeight;
        set => Set(ref matchHeight, value);
    }

    /// <summary>The camera that it hangs in front of; none lays it over the screen.</summary>
    public Camera? Camera
    {
        get => camera;
        set => Set(ref camera, value);
    }

    public float PlaneDistance
    {
        get => planeDistance;
        set => Set(ref planeDistance, value);
    }

    /// <summary>Higher ones are drawn on top. Before a camera it counts against the orders of sprites and sprays too.</summary>
    public int SortingOrder
    {
        get => order;
        set
        {
            order = value;
            if (IsActiveAndEnabled) Ui.Sort();
        }
    }

    /// <summary>Pixels of the screen for one unit.</summary>
    public float ScaleFactor { get; private set; } = 1;

    public UiRect Rect
    {
        get
        {
            if (Object.Get<UiRect>() is { } known) return known;
            var rect = Object.Add<UiRect>();
            UpdateScale();
            return rect;
        }
    }

    /// <summary>What notches and round corners leave free, in the units and with the corners of <see cref="UiRect.Area"/>.</summary>
    public UiArea SafeArea
    {
        get
        {
            var edges = Screen.SafeArea;
            var low = Rect.Area.Min;
            return new(low + new Vector2(edges.X, edges.Y) / ScaleFactor, low + new Vector2(edges.Z, edges.W) / ScaleFactor);
        }
    }

    /// <summary>It comes and goes with the page of its scene, and with that of its camera.</summary>
    internal bool IsOnScreen => Object.Scene.IsOnScreen && camera.OrNull() is not { IsHidden: true };

    /// <summary>Pixels by which that page is pushed to the right.</summary>
    internal float Shift => IsOnScreen ? MathF.Round((camera.OrNull()?.Slide ?? Object.Scene.SlideOffset) * Screen.Width) : 0;

    protected override void OnCreated() => UpdateScale();

    protected override void OnEnabled() => Ui.Add(this);

    protected override void OnDisabled() => Ui.Remove(this);

    /// <summary>Follows the screen and the camera.</summary>
    internal void UpdateScale()
    {
        var screen = Screen.Size;
        var ratio = screen / (referenceSize ?? screen);
        ScaleFactor = matchHeight is { } progress
            ? MathF.Pow(ratio.X, 1 - progress) * MathF.Pow(ratio.Y, progress) : MathF.Min(ratio.X, ratio.Y);
        var size = screen / ScaleFactor;
        if (camera.OrNull() is { } eye)
        {
            float height = 2 * (eye.OrthographicSize is null ? planeDistance : 1) / eye.ProjectionScale;
            SetPose(eye.Transform.Position + eye.Transform.Forward * planeDistance, eye.Transform.Rotation, height / size.Y);
        }
        else SetPose(new(screen.X / 2 + Shift, screen.Y / 2, 0), Quaternion.Identity, ScaleFactor);
        Rect.Drive(size);
    }

    void Set<T>(ref T field, T value)
    {
        field = value;
        UpdateScale();
    }

    // Only what has changed: everything below would have to be placed anew.
    void SetPose(Vector3 position, Quaternion rotation, float scale)
    {
        if (Transform.Position != position) Transform.Position = position;
        if (Transform.Rotation != rotation) Transform.Rotation = rotation;
        if (MathF.Abs(Transform.Scale.X - scale) < scale * 1e-6f) return;
        // One that is made like a toy is not as small as the toys of its scene.
        var parent = Transform.Parent;
        Transform.LocalScale = new Vector3(scale * (parent?.Unit ?? 1) / Transform.Unit) / (parent?.Scale ?? Vector3.One);
    }
}
