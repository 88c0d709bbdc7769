namespace Toybox;

/// <summary>
/// Pose of a rigged model: the rotation, offset and scale of each joint relative to the rest pose, and the facial expression.
/// </summary>
public sealed class Pose
{
    public static readonly int JointCount = Enum.GetValues<Joint>().Length;

    static readonly Pose rest = new();

    readonly Quaternion[] rotations = new Quaternion[JointCount];
    readonly Vector3[] offsets = new Vector3[JointCount];
    readonly Vector3[] scales = new Vector3[JointCount];

    public Pose() => Clear();

    /// <summary>Index of the expression in a printed face. Null shows the default expression of the model.</summary>
    public int? FaceIndex { get; set; }

    /// <summary>Whether the eyes of a printed face are closed. To close moulded eyes, squash their joints.</summary>
    public bool AreEyesShut { get; set; }

    /// <summary>How far the hips are lowered to sit, from 0 (standing) to 1 (sitting).</summary>
    public float SittingAmount { get; set; }

    /// <summary>Distance that the vehicle has driven, in its local units. Each wheel rotates according to its radius.</summary>
    public float RolledDistance { get; set; }

    public Quaternion GetRotation(Joint joint) => rotations[(int)joint];
    public Vector3 GetOffset(Joint joint) => offsets[(int)joint];
    public Vector3 GetScale(Joint joint) => scales[(int)joint];

    /// <summary>Resets all joints to the rest pose.</summary>
    public void Clear()
    {
        Array.Fill(rotations, Quaternion.Identity);
        Array.Clear(offsets);
        Array.Fill(scales, Vector3.One);
        FaceIndex = null;
        SittingAmount = 0;
        AreEyesShut = false;
    }

    /// <summary>Resets the given joints to the rest pose.</summary>
    public void ResetJoints(params ReadOnlySpan<Joint> joints)
    {
        foreach (var joint in joints)
        {
            rotations[(int)joint] = Quaternion.Identity;
            offsets[(int)joint] = Vector3.Zero;
            scales[(int)joint] = Vector3.One;
        }
    }

    /// <summary>Rotates a joint about its parent's axes, in addition to its current rotation. Angles are in degrees.</summary>
    public void Rotate(Joint joint, float x = 0, float y = 0, float z = 0) => Rotate(joint, Angle.Euler(x, y, z));

    public void Rotate(Joint joint, Quaternion rotation) =>
        rotations[(int)joint] = Quaternion.Concatenate(rotations[(int)joint], rotation);

    /// <summary>
    /// Rotates a joint on the right side, and the corresponding joint on the left side as a mirror image. Angles are in degrees.
    /// </summary>
    public void RotatePair(Joint right, float x = 0, float y = 0, float z = 0)
    {
        Rotate(right, x, y, z);
        Rotate(right.Mirrored(), x, -y, -z);
    }

    /// <summary>
    /// Moves a joint by an offset in model units. For the hips, the offset is relative to their height, so that a clip suits both children
    /// and adults.
    /// </summary>
    public void Move(Joint joint, float x = 0, float y = 0, float z = 0) => offsets[(int)joint] += new Vector3(x, y, z);

    /// <summary>
    /// Squashes a joint while preserving its volume: positive amounts make it flatter and wider, negative ones taller and thinner.
    /// </summary>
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
        FaceIndex = other.FaceIndex;
        SittingAmount = other.SittingAmount;
        AreEyesShut = other.AreEyesShut;
    }

    /// <summary>Interpolates towards another pose. An amount of 0 keeps this pose, 1 gives the other pose.</summary>
    public void Blend(Pose target, float amount)
    {
        for (int i = 0; i < JointCount; i++) Blend(target, amount, (Joint)i);
        SittingAmount = float.Lerp(SittingAmount, target.SittingAmount, amount);
        if (amount >= .5f)
        {
            FaceIndex = target.FaceIndex;
            AreEyesShut = target.AreEyesShut;
        }
    }

    /// <summary>Scales the deviation from the rest pose by a factor from 0 (rest pose) to 1 (unchanged).</summary>
    public void ScaleMotion(float factor) => Blend(rest, 1 - factor);

    /// <summary>Blends another pose, such as a blink or a lean, additively into this one.</summary>
    public void Add(Pose other)
    {
        for (int i = 0; i < JointCount; i++)
        {
            if (!other.rotations[i].IsIdentity) rotations[i] = Quaternion.Concatenate(rotations[i], other.rotations[i]);
            offsets[i] += other.offsets[i];
            scales[i] *= other.scales[i];
        }
        SittingAmount += other.SittingAmount;
        FaceIndex = other.FaceIndex ?? FaceIndex;
        AreEyesShut |= other.AreEyesShut;
    }

    /// <summary>Interpolates one joint towards another pose. An amount of 0 keeps this pose, 1 gives the other pose.</summary>
    public void Blend(Pose target, float amount, Joint joint)
    {
        int i = (int)joint;
        rotations[i] = Quaternion.Slerp(rotations[i], target.rotations[i], amount);
        offsets[i] = Vector3.Lerp(offsets[i], target.offsets[i], amount);
        scales[i] = Vector3.Lerp(scales[i], target.scales[i], amount);
    }
}
