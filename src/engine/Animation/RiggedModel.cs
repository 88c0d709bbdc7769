using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>
/// The skeleton of a jointed toy: its bones, parents first, and the parts and stickers that hang on them. It never changes once it is
/// built, so a herd shares one; each animal has a pose and a place of its own.
/// </summary>
public sealed class RiggedModel : IShared
{
    readonly List<Bone> bones = [new(Joint.Root, Joint.Root, Vector3.Zero, Quaternion.Identity, Vector3.One)];

    /// <summary>How long the builder's unit is in the world. Figures and animals are told in pegs.</summary>
    public float UnitSize { get; init; } = Grid.PegSpacing;

    /// <summary>Parents stand before what hangs on them.</summary>
    public ReadOnlySpan<Bone> Bones => CollectionsMarshal.AsSpan(bones);

    public List<Part> Parts { get; } = [];

    public List<Decal> Decals { get; } = [];

    /// <summary>Joints that swing by themselves, and where their free end hangs; see their spring.</summary>
    public List<(Joint Joint, Vector3 Hangs)> SpringBones { get; } = [];

    /// <summary>Where the pose's face is printed, if the toy has no moulded one.</summary>
    public PrintedFace? PrintedFace { get; set; }

    /// <summary>The cell of the face at rest.</summary>
    public int FaceCell { get; set; }

    /// <summary>How high the hips are when the toy sits or lies on the ground, in the builder's units.</summary>
    public float SeatHeight { get; init; }

    /// <summary>What is left of a skirt's size when its wearer sits.</summary>
    public Vector3 SittingSkirtScale { get; set; } = Vector3.One;

    public bool HasWheels { get; private set; }

    /// <summary>How high above the ground its legs are hinged; 0 if it has none.</summary>
    public float LegHeight { get; private set; }

    /// <summary>The space that the toy fills, with room for what it does.</summary>
    public Bounds Bounds => bounds ??= MeasureBounds();

    /// <summary>The space that it fills while it stands still.</summary>
    public Bounds RestBounds => (Bounds)(restBounds ??= MeasureRestBounds(Parts));

    Bounds? bounds;

    // Boxed, so that another thread sees all of it or nothing.
    object? restBounds;

    /// <summary>The space that the parts on one of its joints fill while it stands still.</summary>
    public Bounds BoundsOf(Joint joint) => MeasureRestBounds(Parts.Where(part => part.Joint == joint));

    public int TriangleCount(DetailLevel level) => Parts.Sum(part => part.Model[level].TriangleCount);

    /// <param name="lean">How the joint is turned at rest, in degrees.</param>
    /// <param name="size">How large its own parts are drawn; joints that hang on it are not touched.</param>
    public void AddBone(Joint joint, Joint on, Vector3 pivot, Vector3 lean = default, Vector3? size = null)
    {
        bones.Add(new(joint, on, pivot * UnitSize, Angle.Euler(lean), size ?? Vector3.One));
        HasWheels |= joint >= Joint.WheelFrontLeft;
        if (joint is Joint.LegRight or Joint.HindlegRight) LegHeight = (Find(on).Pivot + pivot * UnitSize).Y;
    }

    public bool Has(Joint joint) => Find(joint).Joint == joint;

    public Bone Find(Joint joint)
    {
        foreach (var bone in bones)
            if (bone.Joint == joint) return bone;
        return default;
    }

    public void Add(Joint on, Model model, Colour colour = default) => Parts.Add(new(on, model, colour));

    /// <summary>A right joint with its part, and both again on the left as in a mirror.</summary>
    /// <param name="left">For parts whose left one differs, such as hands.</param>
    public void AddPair(Joint right, Joint on, Vector3 pivot, Model model, Colour colour = default, Vector3 lean = default,
        Vector3? size = null, Model? left = null)
    {
        AddBone(right, on, pivot, lean, size);
        AddBone(right.Mirrored(), on.Mirrored(), pivot * new Vector3(-1, 1, 1), lean * new Vector3(1, -1, -1), size);
        Add(right, model, colour);
        Add(right.Mirrored(), left ?? model, colour);
    }

    /// <summary>Where a joint stands on its parent in a pose, how it is turned, and its size.</summary>
    public (Vector3 Move, Quaternion Turn, Vector3 Size) Local(in Bone bone, Pose pose)
    {
        var move = pose.OffsetOf(bone.Joint);
        if (bone.Joint == Joint.Hips)
        {
            move *= bone.Pivot.Y;
            move.Y += (SeatHeight * UnitSize - bone.Pivot.Y) * pose.Seat;
        }
        else move *= UnitSize;
        var rotation = Quaternion.Concatenate(bone.Rest, pose.RotationOf(bone.Joint));
        // A wheel's axle is as high as its radius.
        if (bone.Joint >= Joint.WheelFrontLeft) rotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitX,
            pose.RolledDistance / bone.Pivot.Y);
        var size = pose.ScaleOf(bone.Joint);
        if (bone.Joint == Joint.Skirt) size *= Vector3.Lerp(Vector3.One, SittingSkirtScale, pose.Seat);
        return (bone.Pivot + move, rotation, size);
    }

    /// <summary>Works out where the parts of every joint are in a pose, from the toy's own middle.</summary>
    void ComputeMatrices(Pose pose, Span<Matrix4x4> parts)
    {
        Span<Matrix4x4> joints = stackalloc Matrix4x4[Pose.JointCount];
        foreach (var bone in bones)
        {
            var (move, rotation, size) = Local(bone, pose);
            var local = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(rotation) * Matrix4x4.CreateTranslation(move);
            joints[(int)bone.Joint] = bone.Joint == Joint.Root ? local : local * joints[(int)bone.Parent];
            parts[(int)bone.Joint] = Matrix4x4.CreateScale(bone.Scale * UnitSize) * joints[(int)bone.Joint];
        }
    }

    // Arms that are thrown up, and jumps, reach further; lying down takes as much as standing.
    Bounds MeasureBounds()
    {
        float width = MathF.Max(RestBounds.Max.Y, RestBounds.Radius) * .6f;
        return new(Vector3.Min(RestBounds.Min, new(-width, 0, -width)), Vector3.Max(RestBounds.Max * 1.2f, new(width, 0, width)));
    }

    Bounds MeasureRestBounds(IEnumerable<Part> some)
    {
        var parts = new Matrix4x4[Pose.JointCount];
        ComputeMatrices(new(), parts);
        return Bounds.FromPoints(some.SelectMany(part =>
        {
            var place = parts[(int)part.Joint];
            return part.Model.Bounds?.Transformed(place) is { } bounds ? [bounds.Min, bounds.Max]
                : part.Model[DetailLevel.Middle].Vertices.Select(v => Vector3.Transform(v.Position, place));
        }));
    }
}
