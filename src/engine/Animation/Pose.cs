namespace Toybox;

/// <summary>How far each joint is turned, moved and squashed away from rest, and which face shows.</summary>
public sealed class Pose
{
    public static readonly int JointCount = Enum.GetValues<Joint>().Length;

    readonly Quaternion[] rotations = new Quaternion[JointCount];
    readonly Vector3[] offsets = new Vector3[JointCount];
    readonly Vector3[] sizes = new Vector3[JointCount];

    public Pose() => Clear();

    /// <summary>Which cell of its faces shows; none leaves the one that the toy wears at rest.</summary>
    public int? FaceCell { get; set; }

    /// <summary>A blink of printed eyes; moulded ones are flattened instead.</summary>
    public bool EyesShut { get; set; }

    /// <summary>How far the hips have come down to a seat: 0 stands, 1 sits.</summary>
    public float Seat { get; set; }

    /// <summary>How far the toy has driven: each wheel turns by its own size.</summary>
    public float RolledDistance { get; set; }

    public Quaternion RotationOf(Joint joint) => rotations[(int)joint];
    public Vector3 OffsetOf(Joint joint) => offsets[(int)joint];
    public Vector3 ScaleOf(Joint joint) => sizes[(int)joint];

    public void Clear()
    {
        Array.Fill(rotations, Quaternion.Identity);
        Array.Clear(offsets);
        Array.Fill(sizes, Vector3.One);
        FaceCell = null;
        Seat = 0;
        EyesShut = false;
    }

    public void Rest(params ReadOnlySpan<Joint> joints)
    {
        foreach (var joint in joints)
            (rotations[(int)joint], offsets[(int)joint], sizes[(int)joint]) = (Quaternion.Identity, Vector3.Zero, Vector3.One);
    }

    /// <summary>Turns a joint about its parent's axes, on top of what turned it before. Degrees.</summary>
    public void Turn(Joint joint, float x = 0, float y = 0, float z = 0) => Turn(joint, Angle.Euler(x, y, z));

    public void Turn(Joint joint, Quaternion by) => rotations[(int)joint] = Quaternion.Concatenate(rotations[(int)joint], by);

    /// <summary>Turns a right joint, and its left twin as in a mirror.</summary>
    public void TurnBoth(Joint right, float x = 0, float y = 0, float z = 0)
    {
        Turn(right, x, y, z);
        Turn(right.Mirrored(), x, -y, -z);
    }

    /// <summary>Moves a joint. The hips count in their own height, so that one clip fits young and old.</summary>
    public void Move(Joint joint, float x = 0, float y = 0, float z = 0) => offsets[(int)joint] += new Vector3(x, y, z);

    /// <summary>Flatter and wider above 0, taller and thinner below; the volume stays.</summary>
    public void Squash(Joint joint, float by)
    {
        float side = 1 / MathF.Sqrt(MathF.Max(1 - by, .1f));
        sizes[(int)joint] *= new Vector3(side, 1 - by, side);
    }

    public void Scale(Joint joint, float x, float y, float z) => sizes[(int)joint] *= new Vector3(x, y, z);

    public void CopyFrom(Pose other)
    {
        other.rotations.CopyTo(rotations, 0);
        other.offsets.CopyTo(offsets, 0);
        other.sizes.CopyTo(sizes, 0);
        (FaceCell, Seat, EyesShut) = (other.FaceCell, other.Seat, other.EyesShut);
    }

    /// <summary>Goes part of the way to another pose: 0 stays, 1 arrives.</summary>
    public void Blend(Pose toward, float amount)
    {
        for (int i = 0; i < JointCount; i++) Blend(toward, amount, (Joint)i);
        Seat = float.Lerp(Seat, toward.Seat, amount);
        if (amount >= .5f) (FaceCell, EyesShut) = (toward.FaceCell, toward.EyesShut);
    }

    /// <summary>Lays another pose on top, joint by joint: a blink, a flick, a lean.</summary>
    public void Add(Pose other)
    {
        for (int i = 0; i < JointCount; i++)
        {
            if (!other.rotations[i].IsIdentity) rotations[i] = Quaternion.Concatenate(rotations[i], other.rotations[i]);
            offsets[i] += other.offsets[i];
            sizes[i] *= other.sizes[i];
        }
        Seat += other.Seat;
        FaceCell = other.FaceCell ?? FaceCell;
        EyesShut |= other.EyesShut;
    }

    public void Blend(Pose toward, float amount, Joint joint)
    {
        int i = (int)joint;
        rotations[i] = Quaternion.Slerp(rotations[i], toward.rotations[i], amount);
        offsets[i] = Vector3.Lerp(offsets[i], toward.offsets[i], amount);
        sizes[i] = Vector3.Lerp(sizes[i], toward.sizes[i], amount);
    }
}
