namespace Toybox;

/// <summary>Pose of a toy: the rotation, offset and scale of each joint relative to rest, and the face.</summary>
public sealed class Pose
{
    public static readonly int JointCount = Enum.GetValues<Joint>().Length;

    readonly Quaternion[] rotations = new Quaternion[JointCount];
    readonly Vector3[] offsets = new Vector3[JointCount];
    readonly Vector3[] scales = new Vector3[JointCount];

    public Pose() => Clear();

    /// <summary>Index of the printed face. Null shows the face that the toy has at rest.</summary>
    public int? FaceCell { get; set; }

    /// <summary>Whether the eyes of a printed face are shut. Moulded eyes are squashed instead.</summary>
    public bool EyesShut { get; set; }

    /// <summary>How far the hips are lowered to sit, from 0 (standing) to 1 (sitting).</summary>
    public float Seat { get; set; }

    /// <summary>Distance that the toy has driven, in units. Each wheel rotates according to its own size.</summary>
    public float RolledDistance { get; set; }

    public Quaternion RotationOf(Joint joint) => rotations[(int)joint];
    public Vector3 OffsetOf(Joint joint) => offsets[(int)joint];
    public Vector3 ScaleOf(Joint joint) => scales[(int)joint];

    /// <summary>Returns all joints to rest.</summary>
    public void Clear()
    {
        Array.Fill(rotations, Quaternion.Identity);
        Array.Clear(offsets);
        Array.Fill(scales, Vector3.One);
        FaceCell = null;
        Seat = 0;
        EyesShut = false;
    }

    /// <summary>Returns some joints to rest.</summary>
    public void Rest(params ReadOnlySpan<Joint> joints)
    {
        foreach (var joint in joints)
        {
            rotations[(int)joint] = Quaternion.Identity;
            offsets[(int)joint] = Vector3.Zero;
            scales[(int)joint] = Vector3.One;
        }
    }

    /// <summary>Rotates a joint about its parent's axes, in addition to its present rotation. Angles are in degrees.</summary>
    public void Turn(Joint joint, float x = 0, float y = 0, float z = 0) => Turn(joint, Angle.Euler(x, y, z));

    public void Turn(Joint joint, Quaternion rotation) =>
        rotations[(int)joint] = Quaternion.Concatenate(rotations[(int)joint], rotation);

    /// <summary>Rotates a right joint, and its left counterpart as a mirror image. Angles are in degrees.</summary>
    public void TurnBoth(Joint right, float x = 0, float y = 0, float z = 0)
    {
        Turn(right, x, y, z);
        Turn(right.Mirrored(), x, -y, -z);
    }

    /// <summary>
    /// Moves a joint by an offset in model units. Offsets of the hips are relative to the height of the hips, so that one clip suits
    /// children and adults.
    /// </summary>
    public void Move(Joint joint, float x = 0, float y = 0, float z = 0) => offsets[(int)joint] += new Vector3(x, y, z);

    /// <summary>Squashes a joint while keeping its volume: flatter and wider above 0, taller and thinner below 0.</summary>
    public void Squash(Joint joint, float amount)
    {
        float width = 1 / MathF.Sqrt(MathF.Max(1 - amount, .1f));
        scales[(int)joint] *= new Vector3(width, 1 - amount, width);
    }

    public void Scale(Joint joint, float x, float y, float z) => scales[(int)joint] *= new Vector3(x, y, z);

    public void CopyFrom(Pose other)
    {
        other.rotations.CopyTo(rotations, 0);
        other.offsets.CopyTo(offsets, 0);
        other.scales.CopyTo(scales, 0);
        FaceCell = other.FaceCell;
        Seat = other.Seat;
        EyesShut = other.EyesShut;
    }

    /// <summary>Interpolates toward another pose: an amount of 0 keeps this pose, 1 gives the other.</summary>
    public void Blend(Pose target, float amount)
    {
        for (int i = 0; i < JointCount; i++) Blend(target, amount, (Joint)i);
        Seat = float.Lerp(Seat, target.Seat, amount);
        if (amount >= .5f)
        {
            FaceCell = target.FaceCell;
            EyesShut = target.EyesShut;
        }
    }

    /// <summary>Adds the movement of another pose on top of this one, such as a blink or a lean.</summary>
    public void Add(Pose other)
    {
        for (int i = 0; i < JointCount; i++)
        {
            if (!other.rotations[i].IsIdentity) rotations[i] = Quaternion.Concatenate(rotations[i], other.rotations[i]);
            offsets[i] += other.offsets[i];
            scales[i] *= other.scales[i];
        }
        Seat += other.Seat;
        FaceCell = other.FaceCell ?? FaceCell;
        EyesShut |= other.EyesShut;
    }

    /// <summary>Interpolates a single joint toward another pose: an amount of 0 keeps it, 1 gives the other pose.</summary>
    public void Blend(Pose target, float amount, Joint joint)
    {
        int i = (int)joint;
        rotations[i] = Quaternion.Slerp(rotations[i], target.rotations[i], amount);
        offsets[i] = Vector3.Lerp(offsets[i], target.offsets[i], amount);
        scales[i] = Vector3.Lerp(scales[i], target.scales[i], amount);
    }
}
