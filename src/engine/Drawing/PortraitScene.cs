namespace Toybox;

/// <summary>A toy, its light and a camera, put up for one portrait. The scene is never loaded, so all its components stay asleep.</summary>
sealed class PortraitScene : Scene
{
    // Out of reach of the lamps that shine in all worlds.
    static readonly Vector3 Floor = new(-1000, 0, 0);

    // Between the camera and the nearest point of the toy.
    const float Distance = 20;

    readonly RenderTexture target;

    PortraitScene(Portrait portrait, RenderTexture film) => (Portrait, this.target) = (portrait, film);

    public Portrait Portrait { get; }

    public Camera Camera { get; private set; } = null!;

    public LightingZone Zone { get; private set; } = null!;

    public List<Renderer> Renderers { get; private set; } = [];

    public static PortraitScene Create(Portrait portrait, RenderTexture film)
    {
        var studio = new PortraitScene(portrait, film);
        studio.Build();
        return studio;
    }

    protected override void Build()
    {
        IsIsolated = true;
        var toy = Portrait.Subject is { } prefab ? Add(prefab, Floor) : Add("Group", Floor);
        var rig = toy.Get<RiggedModelRenderer>();
        toy.Transform.LocalAngles = new(0, Portrait.Yaw ?? BestYawOf(rig), 0);
        if (Portrait.Pose is { } clip && rig is not null)
        {
            var pose = new Pose();
            clip.Apply(pose, Portrait.PoseTime);
            rig.ApplyPose(pose);
        }
        Portrait.Customise?.Invoke(toy);
        Renderers = toy.GetAllBelow<Renderer>().FindAll(renderer => renderer.IsEnabled && renderer is not ParticleSystem);

        var bounds = Bounds.FromPoints(Renderers.SelectMany(renderer => PointsOf(renderer, null)).Append(Floor));
        Zone = Add<LightingZone>();
        Zone.Lighting = Portrait.Lighting;
        Zone.ShadowBounds = new(bounds.Min - Vector3.One, bounds.Max + Vector3.One);
        AimCamera(bounds, Portrait.CloseUp is { } joint ? rig?[joint] : null);
    }

    // What lives or rolls looks along z; other things have their front towards the camera.
    static float BestYawOf(RiggedModelRenderer? rig) =>
        rig?[Joint.Head] is not null ? 155 : (rig?[Joint.WheelFrontLeft] ?? rig?[Joint.WheelBackLeft]) is not null ? 120 : -20;

    // Asking for the meshes here also has them made before the frame needs them.
    static IEnumerable<Vector3> PointsOf(Renderer renderer, Transform? below)
    {
        if (renderer is RiggedModelRenderer rig)
        {
            var places = new Matrix4x4[Pose.JointCount];
            rig.ComputeMatrices(places);
            return rig.RiggedModel.Parts.Where(part => IsWithin(rig[part.Joint], below))
                .SelectMany(part => PointsOf(part.Model, places[(int)part.Joint]));
        }
        if (!IsWithin(renderer.Transform, below)) return [];
        return renderer is ModelRenderer { Model: { } model }
            ? PointsOf(model, renderer.Transform.ToWorld) : [renderer.Bounds.Min, renderer.Bounds.Max];
    }

    static IEnumerable<Vector3> PointsOf(Model model, Matrix4x4 place) =>
        model[DetailLevel.Near].Vertices.Select(vertex => Vector3.Transform(vertex.Position, place));

    static bool IsWithin(Transform? target, Transform? below) =>
        below is null || target == below || target is not null && IsWithin(target.Parent, below);

    void AimCamera(Bounds bounds, Transform? closeUp)
    {
        var target = Add("Camera", angles: new(Portrait.Pitch, 0, 0)).Transform;
        Vector3 right = target.Right;
        Vector3 up = target.Up;
        Vector3 forward = target.Forward;
        var (centre, height) = Portrait.Crop ?? Fit(Renderers.SelectMany(renderer => PointsOf(renderer, closeUp))
            .Select(point => new Vector3(Vector3.Dot(point - Floor, right), Vector3.Dot(point - Floor, up), 0)));
        float nearest = Vector3.Dot(bounds.Centre - Floor, forward) - bounds.Radius;
        target.Position = Floor + right * centre.X + up * centre.Y + forward * (nearest - Distance);
        Camera = target.Object.Add<Camera>();
        Camera.Target = this.target;
        Camera.Background = Tint.Clear;
        Camera.OrthographicSize = height / 2;
    }

    (Vector2 Middle, float Height) Fit(IEnumerable<Vector3> outline)
    {
        var seen = Bounds.FromPoints(outline);
        var size = seen.Max - seen.Min;
        float height = MathF.Max(size.Y, size.X * target.Height / target.Width) / (1 - 2 * Portrait.Margin);
        return (new(seen.Centre.X, seen.Centre.Y), MathF.Max(height, .01f));
    }
}
