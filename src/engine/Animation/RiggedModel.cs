using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// Rigged model: a skeleton with parts and decals attached to its joints. It does not change once it is built, so all objects of the same
/// kind share it, each with its own pose.
/// </summary>
public sealed class RiggedModel : ISharedOnCopy
{
    readonly List<Bone> bones = [new(Joint.Root, Joint.Root, Vector3.Zero, Quaternion.Identity, Vector3.One)];
    readonly Lazy<Bounds> restBounds;
    Bounds? bounds;
    float? legHeight;

    public RiggedModel() => restBounds = new(() => RiggedModelBounds.MeasureAtRest(this, Parts), LazyThreadSafetyMode.PublicationOnly);

    /// <summary>Size of one model unit, in world units. By default, the spacing between the pegs of a toy brick.</summary>
    public float UnitSize { get; init; } = Grid.PegSpacing;

    /// <summary>All bones, with parents before their children.</summary>
    public ReadOnlySpan<Bone> Bones => CollectionsMarshal.AsSpan(bones);

    public List<RiggedPart> Parts { get; } = [];

    public List<Decal> Decals { get; } = [];

    /// <summary>Spring bones: joints that swing, such as ears and hair, each with the position of its tip relative to the joint.</summary>
    public List<(Joint Joint, Vector3 TipOffset)> SpringBones { get; } = [];

    /// <summary>Printed face, or null if the face is moulded.</summary>
    public PrintedFace? PrintedFace { get; set; }

    /// <summary>Index of the default facial expression on the printed face.</summary>
    public int FaceIndex { get; set; }

    /// <summary>Hip height above the ground when the character sits or lies, in model units.</summary>
    public float SeatHeight { get; init; }

    /// <summary>Scale of the skirt when the figure sits.</summary>
    public Vector3 SittingSkirtScale { get; set; } = Vector3.One;

    public bool HasWheels => bones.Exists(static bone => bone.Joint.IsWheel());

    /// <summary>Height of the leg joints above the ground, in world units. 0 if the model has no legs.</summary>
    public float LegHeight => legHeight ??= MeasureLegHeight();

    /// <summary>Bounding box of the model, with a margin for animation.</summary>
    public Bounds Bounds => bounds ??= RiggedModelBounds.AddMargin(RestBounds);

    /// <summary>Bounding box of the model in its rest pose.</summary>
    public Bounds RestBounds => restBounds.Value;

    /// <summary>Returns the bounding box of the parts attached to a joint, in the rest pose.</summary>
    public Bounds GetJointBounds(Joint joint) => RiggedModelBounds.MeasureAtRest(this, Parts.Where(part => part.Joint == joint));

    public int CountTriangles(DetailLevel level) => Parts.Sum(part => part.Model[level].TriangleCount);

    /// <summary>Adds a bone to the skeleton.</summary>
    /// <param name="eulerAngles">Rotation in the rest pose, in degrees.</param>
    /// <param name="scale">Scale of the parts on this joint. It does not affect child joints.</param>
    /// <param name="parent">Parent joint.</param>
    /// <param name="pivot">Position relative to the parent, in model units.</param>
    public void AddBone(Joint joint, Joint parent, Vector3 pivot, Vector3 eulerAngles = default, Vector3? scale = null) =>
        bones.Add(new(joint, parent, pivot * UnitSize, Angle.Euler(eulerAngles), scale ?? Vector3.One));

    /// <summary>Attaches a part to a joint.</summary>
    public void AddPart(Joint joint, Model model, Colour colour = default) => Parts.Add(new(joint, model, colour));

    /// <summary>Adds a pair of mirrored joints with their parts, such as two arms.</summary>
    /// <param name="leftModel">Model of the left part. If null, both sides use the same model.</param>
    public void AddLimbPair(Joint right, Joint parent, Vector3 pivot, Model model, Colour colour = default, Vector3 eulerAngles = default,
        Vector3? scale = null, Model? leftModel = null)
    {
        AddBone(right, parent, pivot, eulerAngles, scale);
        bones.Add(bones[^1].Mirrored());
        AddPart(right, model, colour);
        AddPart(right.Mirrored(), leftModel ?? model, colour);
    }

    public bool HasJoint(Joint joint) => bones.Exists(bone => bone.Joint == joint);

    /// <summary>Returns the bone of a joint, or the default value if the model does not have the joint.</summary>
    public Bone FindBone(Joint joint)
    {
        // Called in every frame, so without a closure.
        foreach (var bone in bones)
            if (bone.Joint == joint) return bone;
        return default;
    }

    float MeasureLegHeight()
    {
        var leg = FindBone(HasJoint(Joint.LegRight) ? Joint.LegRight : Joint.HindlegRight);
        return FindBone(leg.Parent).Pivot.Y + leg.Pivot.Y;
    }
}
