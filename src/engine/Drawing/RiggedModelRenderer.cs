namespace Toybox;

/// <summary>Shows a jointed toy: rigid parts on joints that are scene objects, which animators and play code turn.</summary>
public sealed class RiggedModelRenderer : Renderer
{
    readonly Transform?[] joints = new Transform?[Pose.Joints];
    Colour[] colours = [];
    RiggedModel? puppet;
    Bounds bounds;
    int boundsVersion = -1;
    int posedFace;
    bool shut, posedShut;

    public RiggedModel Puppet => puppet!;

    internal bool IsAssembled => puppet is not null;

    /// <summary>
    /// The cell of the printed face that shows: the worn one, else the one whose upper left corner <see cref="Toybox.Surface.DecalOffset"/>
    /// and its scale lead to, else that of the pose.
    /// </summary>
    public int FaceCell
    {
        get => FaceOverride
            ?? (Surface.Window is { Z: < 1 } window && puppet?.PrintedFace is { } face ? face.Open.CellAt(window) : posedFace);
        set => posedFace = value;
    }

    /// <summary>A face that stays whatever moves the toy makes.</summary>
    public int? FaceOverride { get; set; }

    /// <summary>Shows the same face with shut eyes. A pose may shut them too, and so does the picture of such faces as its decal.</summary>
    public bool EyesShut
    {
        get => shut || posedShut || Surface.Picture is { } texture && texture == puppet?.PrintedFace?.Shut.Texture;
        set => shut = value;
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
            Span<Matrix4x4> places = stackalloc Matrix4x4[Pose.Joints];
            Place(places);
            Vector3 low = new(float.MaxValue), high = new(float.MinValue);
            foreach (var part in puppet!.Parts)
            {
                if (part.Model[DetailLevel.Far] is not { Triangles: > 0 } mesh) continue;
                var area = mesh.Bounds.Transformed(places[(int)part.Joint]);
                (low, high) = (Vector3.Min(low, area.Min), Vector3.Max(high, area.Max));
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
    public void Assemble(RiggedModel model)
    {
        if (this.puppet is not null) throw new InvalidOperationException($"{Name} is a {this.puppet} already.");
        (this.puppet, FaceCell) = (model, model.FaceCell);
        Model.Prepare(model.Parts.Select(static part => part.Model));
        if (World.KeepsPace) PreparePrints();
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
        if (twin.Bones.Length != Puppet.Bones.Length || twin.Parts.Count != Puppet.Parts.Count)
            throw new ArgumentException($"{Name} has other joints or parts.", nameof(twin));
        Model.Prepare(twin.Parts.Select(static part => part.Model));
        puppet = twin;
        boundsVersion = -1;
    }

    internal override float? Intersect(Ray ray)
    {
        Span<Matrix4x4> places = stackalloc Matrix4x4[Pose.Joints];
        Place(places);
        float? nearest = null;
        foreach (var part in puppet!.Parts)
            if (part.Model[DetailLevel.Far].Intersect(ray, places[(int)part.Joint]) is { } distance && !(distance > nearest))
                nearest = distance;
        return nearest;
    }

    private protected override void ForgetBounds() => boundsVersion = -1;

    void PreparePrints()
    {
        int cell = Quality.Current.DecalSize;
        puppet!.PrintedFace?.Open.Prepare(cell);
        puppet.PrintedFace?.Shut.Prepare(cell);
        foreach (var picture in puppet.SkinPictures) picture.Sheet.Prepare(cell);
    }

    /// <summary>Writes every joint.</summary>
    public void ApplyPose(Pose pose)
    {
        foreach (ref readonly var bone in puppet!.Bones)
        {
            var (move, rotation, size) = puppet.Local(bone, pose);
            joints[(int)bone.Joint]!.SetLocal(move, rotation, size);
        }
        (posedFace, posedShut) = (pose.FaceCell ?? puppet.FaceCell, pose.EyesShut);
    }

    /// <summary>Where parts are drawn, indexed by joint.</summary>
    internal void Place(Span<Matrix4x4> parts)
    {
        foreach (ref readonly var bone in puppet!.Bones)
            parts[(int)bone.Joint] = Matrix4x4.CreateScale(bone.Size * puppet.UnitSize) * joints[(int)bone.Joint]!.ToWorld;
    }
}
