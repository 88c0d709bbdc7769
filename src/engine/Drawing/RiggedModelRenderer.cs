namespace Toybox;

/// <summary>Shows a jointed toy: rigid parts on joints that are scene objects, which animators and play code turn.</summary>
public sealed class RiggedModelRenderer : Renderer
{
    readonly Transform?[] joints = new Transform?[Pose.JointCount];
    Colour[] colours = [];
    RiggedModel? model;
    Bounds bounds;
    int boundsVersion = -1;
    int poseFace;
    bool eyesShut;
    bool poseEyesShut;

    public RiggedModel RiggedModel => model!;

    internal bool IsAssembled => model is not null;

    /// <summary>
    /// The cell of the printed face that shows: the worn one, else the one whose upper left corner <see cref="Toybox.Surface.DecalOffset"/>
    /// and its scale lead to, else that of the pose.
    /// </summary>
    public int FaceCell
    {
        get => FaceOverride
            ?? (Surface.Window is { Z: < 1 } window && model?.PrintedFace is { } face ? face.Open.CellAt(window) : poseFace);
        set => poseFace = value;
    }

    /// <summary>A face that stays whatever moves the toy makes.</summary>
    public int? FaceOverride { get; set; }

    /// <summary>Shows the same face with shut eyes. A pose may shut them too, and so does the picture of such faces as its decal.</summary>
    public bool EyesShut
    {
        get => eyesShut || poseEyesShut || Surface.Texture is { } texture && texture == model?.PrintedFace?.Shut.Texture;
        set => eyesShut = value;
    }

    /// <summary>Exactly the space of all parts, wherever their joints have gone.</summary>
    public override Bounds Bounds
    {
        get
        {
            // Each only ever grows, so their sum tells whether any has changed.
            int version = Transform.Version;
            foreach (var joint in joints) version += joint?.Version ?? 0;
            if (version == boundsVersion) return bounds;
            Span<Matrix4x4> places = stackalloc Matrix4x4[Pose.JointCount];
            ComputeMatrices(places);
            Vector3 low = new(float.MaxValue);
            Vector3 high = new(float.MinValue);
            foreach (var part in model!.Parts)
            {
                if (part.Model[DetailLevel.Far] is not { TriangleCount: > 0 } mesh) continue;
                var area = mesh.Bounds.Transformed(places[(int)part.Joint]);
                low = Vector3.Min(low, area.Min);
                high = Vector3.Max(high, area.Max);
            }
            boundsVersion = version;
            return bounds = low.X > high.X ? new(Transform.Position, Transform.Position) : new(low, high);
        }
    }

    /// <summary>The object of a joint, or none if the toy does without it.</summary>
    public Transform? this[Joint joint] => joints[(int)joint];

    /// <summary>The colour of each part, in the order of <see cref="RiggedModel.Parts"/>; this toy's own.</summary>
    public Span<Colour> Colours => colours;

    /// <summary>Makes an object for every joint, below this one, in its pose at rest.</summary>
    public void CreateJoints(RiggedModel model)
    {
        if (this.model is not null) throw new InvalidOperationException($"{Name} is a {this.model} already.");
        (this.model, FaceCell) = (model, model.FaceCell);
        Model.Prepare(model.Parts.Select(static part => part.Model));
        if (World.IsRealTime) PrepareDecals();
        colours = [.. model.Parts.Select(part => part.Colour)];
        var rest = new Pose();
        foreach (ref readonly var bone in model.Bones)
        {
            var parent = bone.Joint == Joint.Root ? Transform : joints[(int)bone.Parent]!;
            joints[(int)bone.Joint] = new SceneObject(bone.Joint.ToString(), parent).Transform;
        }
        ApplyPose(rest);
    }

    /// <summary>Looks like another toy with the same joints from now on, such as the same animal with another face.</summary>
    public void SwapModel(RiggedModel twin)
    {
        if (twin.Bones.Length != RiggedModel.Bones.Length || twin.Parts.Count != RiggedModel.Parts.Count)
            throw new ArgumentException($"{Name} has other joints or parts.", nameof(twin));
        Model.Prepare(twin.Parts.Select(static part => part.Model));
        model = twin;
        boundsVersion = -1;
    }

    internal override float? Intersect(Ray ray)
    {
        Span<Matrix4x4> places = stackalloc Matrix4x4[Pose.JointCount];
        ComputeMatrices(places);
        float? nearest = null;
        foreach (var part in model!.Parts)
            if (part.Model[DetailLevel.Far].Intersect(ray, places[(int)part.Joint]) is { } distance && !(distance > nearest))
                nearest = distance;
        return nearest;
    }

    private protected override void InvalidateBounds() => boundsVersion = -1;

    void PrepareDecals()
    {
        int cell = Quality.Current.DecalSize;
        model!.PrintedFace?.Open.Prepare(cell);
        model.PrintedFace?.Shut.Prepare(cell);
        foreach (var picture in model.Decals) picture.Sheet.Prepare(cell);
    }

    /// <summary>Writes every joint.</summary>
    public void ApplyPose(Pose pose)
    {
        foreach (ref readonly var bone in model!.Bones)
        {
            var (move, rotation, size) = model.Local(bone, pose);
            joints[(int)bone.Joint]!.SetLocal(move, rotation, size);
        }
        (poseFace, poseEyesShut) = (pose.FaceCell ?? model.FaceCell, pose.EyesShut);
    }

    /// <summary>Where parts are drawn, indexed by joint.</summary>
    internal void ComputeMatrices(Span<Matrix4x4> parts)
    {
        foreach (ref readonly var bone in model!.Bones)
            parts[(int)bone.Joint] = Matrix4x4.CreateScale(bone.Scale * model.UnitSize) * joints[(int)bone.Joint]!.ToWorld;
    }
}
