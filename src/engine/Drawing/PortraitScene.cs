namespace Toybox;

/// <summary>
/// Scene for a single portrait, with a toy, lighting and a camera. The scene is never loaded, so its components are not started.
/// </summary>
sealed class PortraitScene : Scene
{
    // Far away from the lamps of other scenes, which affect all scenes.
    static readonly Vector3 ToyPosition = new(-1000, 0, 0);

    // Distance from the camera to the nearest point of the toy, in units.
    const float CameraDistance = 20;

    // Minimum height of the image area, in units.
    const float MinHeight = .01f;

    readonly RenderTexture target;

    PortraitScene(Portrait portrait, RenderTexture target)
    {
        Portrait = portrait;
        this.target = target;
    }

    public Portrait Portrait { get; }

    public Camera Camera { get; private set; } = null!;

    public LightingZone Zone { get; private set; } = null!;

    public List<Renderer> Renderers { get; private set; } = [];

    /// <summary>Builds the scene of a portrait, with a camera that renders to the given texture. Thread-safe.</summary>
    public static PortraitScene Create(Portrait portrait, RenderTexture target)
    {
        var scene = new PortraitScene(portrait, target);
        scene.Build();
        return scene;
    }

    protected override void Build()
    {
        IsIsolated = true;
        var toy = Portrait.Subject is { } prefab ? Add(prefab, ToyPosition) : Add("Group", ToyPosition);
        var rig = toy.Get<RiggedModelRenderer>();
        toy.Transform.LocalEulerAngles = new(0, Portrait.Yaw ?? DefaultYawOf(rig), 0);
        if (rig is not null) ApplyPose(rig);
        Portrait.Customise?.Invoke(toy);
        Renderers = toy.GetAllInChildren<Renderer>().FindAll(renderer => renderer.IsEnabled && renderer is not ParticleSystem);

        var bounds = Bounds.FromPoints(Renderers.SelectMany(renderer => VisiblePoints.Of(renderer)).Append(ToyPosition));
        Zone = AddLighting(bounds);
        Camera = AddCamera(bounds, Portrait.CloseUpJoint is { } joint ? rig?[joint] : null);
    }

    void ApplyPose(RiggedModelRenderer rig)
    {
        if (Portrait.PoseClip is not { } clip) return;
        var pose = new Pose();
        clip.Apply(pose, Portrait.PoseTime);
        rig.ApplyPose(pose);
    }

    LightingZone AddLighting(Bounds bounds)
    {
        var zone = Add<LightingZone>();
        zone.Lighting = Portrait.Lighting;
        zone.ShadowBounds = new(bounds.Min - Vector3.One, bounds.Max + Vector3.One);
        return zone;
    }

    // Animals, people and vehicles face along the z axis and are shown from the side. Other toys already face the camera.
    static float DefaultYawOf(RiggedModelRenderer? rig)
    {
        const float FigureYaw = 155;
        const float VehicleYaw = 120;
        const float ThingYaw = -20;
        if (rig?[Joint.Head] is not null) return FigureYaw;
        bool hasWheels = rig?[Joint.WheelFrontLeft] is not null || rig?[Joint.WheelBackLeft] is not null;
        return hasWheels ? VehicleYaw : ThingYaw;
    }

    // Adds a camera that shows the whole toy, or only the parts on a joint.
    Camera AddCamera(Bounds bounds, Transform? closeUp)
    {
        var transform = Add("Camera", angles: new(Portrait.Pitch, 0, 0)).Transform;
        Vector3 right = transform.Right;
        Vector3 up = transform.Up;
        Vector3 forward = transform.Forward;
        var visiblePoints = Renderers.SelectMany(renderer => VisiblePoints.Of(renderer, closeUp)).Select(ToImagePlane);
        var (centre, height) = Portrait.Crop ?? Fit(visiblePoints);
        float nearest = Vector3.Dot(bounds.Centre - ToyPosition, forward) - bounds.Radius;
        transform.Position = ToyPosition + right * centre.X + up * centre.Y + forward * (nearest - CameraDistance);
        var camera = transform.Object.Add<Camera>();
        camera.RenderTarget = target;
        camera.Background = RgbaColour.Clear;
        camera.OrthographicSize = height / 2;
        return camera;

        Vector3 ToImagePlane(Vector3 point) => new(Vector3.Dot(point - ToyPosition, right), Vector3.Dot(point - ToyPosition, up), 0);
    }

    // Returns the smallest image area that contains all points and the margins.
    (Vector2 Centre, float Height) Fit(IEnumerable<Vector3> points)
    {
        var bounds = Bounds.FromPoints(points);
        var size = bounds.Max - bounds.Min;
        float height = MathF.Max(size.Y, size.X * target.Height / target.Width) / (1 - 2 * Portrait.Margin);
        return (new(bounds.Centre.X, bounds.Centre.Y), MathF.Max(height, MinHeight));
    }
}
