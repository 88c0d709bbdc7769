namespace Toybox;

/// <summary>Renders a rigged model. Its joints are scene objects, which animators and game code can move.</summary>
public sealed class RiggedModelRenderer : Renderer
{
    readonly RigSkeleton skeleton = new();
    readonly RigFace face = new();
    Colour[] colours = [];
    RiggedModel? model;
    CachedBounds<int> bounds;

    public RiggedModel RiggedModel => model!;

    internal bool IsAssembled => model is not null;

    /// <summary>
    /// Index of the visible expression of the printed face. <see cref="FaceOverride"/> takes precedence, then the cell that the material
    /// selects with <see cref="Toybox.Surface.DecalScale"/> and <see cref="Toybox.Surface.DecalOffset"/>, then the pose.
    /// </summary>
    public int FaceIndex
    {
        get => face.GetIndex(Surface, model?.PrintedFace);
        set => face.PoseIndex = value;
    }

    /// <summary>Index of a facial expression that overrides the one from the pose or the material, or null for no override.</summary>
    public int? FaceOverride
    {
        get => face.Override;
        set => face.Override = value;
    }

    /// <summary>
    /// Whether the eyes of the printed face are closed. The pose can also close them, and so can a material whose decal is the sheet with
    /// closed eyes.
    /// </summary>
    public bool AreEyesShut
    {
        get => face.AreEyesShut(Surface, model?.PrintedFace);
        set => face.KeepsEyesShut = value;
    }

    /// <summary>Bounding box of all parts in the current pose, in world space.</summary>
    public override Bounds Bounds
    {
        get
        {
            int version = Transform.Version + skeleton.Version;
            if (!bounds.IsValidFor(version)) bounds.Store(version, ComputeBounds());
            return bounds.Value;
        }
    }

    /// <summary>Returns the transform of a joint, or null if the model does not have the joint.</summary>
    public Transform? this[Joint joint] => skeleton[joint];

    /// <summary>Colour of each part, in the order of <see cref="RiggedModel.Parts"/>. Changes apply to this renderer only.</summary>
    public Span<Colour> Colours => colours;

    /// <summary>Sets the model and creates its joints as child objects, in the rest pose.</summary>
    public void CreateJoints(RiggedModel model)
    {
        if (this.model is not null) throw new InvalidOperationException($"{Name} has joints already.");
        this.model = model;
        FaceIndex = model.FaceIndex;
        Model.BuildInBackground(model.Parts.Select(static part => part.Model));
        if (World.IsRealTime) PrepareDecals(model);
        colours = [.. model.Parts.Select(part => part.Colour)];
        skeleton.Create(model, Transform);
        ApplyPose(new Pose());
    }

    /// <summary>Replaces the model with another one that has the same rig, such as the same animal with a different face.</summary>
    public void SwapModel(RiggedModel newModel)
    {
        if (newModel.Bones.Length != RiggedModel.Bones.Length || newModel.Parts.Count != RiggedModel.Parts.Count)
            throw new ArgumentException($"{Name} has other joints or parts.", nameof(newModel));
        Model.BuildInBackground(newModel.Parts.Select(static part => part.Model));
        model = newModel;
        bounds.Invalidate();
    }

    /// <summary>Applies a pose to all joints and to the face.</summary>
    public void ApplyPose(Pose pose)
    {
        skeleton.ApplyPose(RiggedModel, pose);
        face.ApplyPose(pose, RiggedModel);
    }

    internal override float? Intersect(Ray ray)
    {
        Span<Matrix4x4> matrices = stackalloc Matrix4x4[Pose.JointCount];
        ComputeMatrices(matrices);
        float? nearest = null;
        foreach (var part in RiggedModel.Parts)
        {
            if (part.Model[DetailLevel.Far].Intersect(ray, matrices[(int)part.Joint]) is not { } distance) continue;
            if (nearest is null || distance < nearest) nearest = distance;
        }
        return nearest;
    }

    /// <summary>Computes the world matrices of all parts, indexed by joint.</summary>
    internal void ComputeMatrices(Span<Matrix4x4> matrices) => skeleton.ComputeMatrices(RiggedModel, matrices);

    private protected override void InvalidateBounds() => bounds.Invalidate();

    Bounds ComputeBounds()
    {
        Span<Matrix4x4> matrices = stackalloc Matrix4x4[Pose.JointCount];
        ComputeMatrices(matrices);
        var all = Bounds.Empty;
        foreach (var part in RiggedModel.Parts)
            if (part.Model[DetailLevel.Far] is { TriangleCount: > 0 } mesh)
                all = all.Including(mesh.Bounds.Transformed(matrices[(int)part.Joint]));
        return all.IsEmpty ? new(Transform.Position, Transform.Position) : all;
    }

    static void PrepareDecals(RiggedModel model)
    {
        int cellWidth = SelectedQuality.Level.DecalCellWidth;
        model.PrintedFace?.EyesOpen.StartDrawing(cellWidth);
        model.PrintedFace?.EyesShut.StartDrawing(cellWidth);
        foreach (var decal in model.Decals) decal.Sheet.StartDrawing(cellWidth);
    }
}
