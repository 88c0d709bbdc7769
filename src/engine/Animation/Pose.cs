namespace Toybox;

/// <summary>
/// Pose of a rigged model: the rotation, offset and scale of each joint relative to the rest pose, and the facial expression.
/// </summary>
public sealed class Pose
{
    public static readonly int JointCount = Enum.GetValues<Joint>().Length;

    // Faces cannot be interpolated. From this amount on, a blended pose shows the face of the target.
    const float FaceChangeAmount = .5f;

    static readonly Pose rest = new();

    readonly JointPose[] joints = new JointPose[JointCount];

    /// <summary>Rotation, offset and scale of a joint relative to the rest pose.</summary>
    struct JointPose()
    {
        public Quaternion Rotation = Quaternion.Identity;
        public Vector3 Offset = Vector3.Zero;
        public Vector3 Scale = Vector3.One;
    }

    public Pose() => Clear();

    /// <summary>Index of the facial expression on a printed face. Null shows the model's default expression.</summary>
    public int? FaceIndex { get; set; }

    /// <summary>Whether the eyes of a printed face are closed. To close moulded eyes, squash their joints.</summary>
    public bool AreEyesShut { get; set; }

    /// <summary>How far the hips are lowered to sit, from 0 (standing) to 1 (sitting).</summary>
    public float SittingAmount { get; set; }

    /// <summary>
    /// Distance driven by the vehicle, in its local units. Determines the rotation of each wheel according to its radius.
    /// </summary>
    public float RolledDistance { get; set; }

    public Quaternion GetRotation(Joint joint) => joints[(int)joint].Rotation;
    public Vector3 GetOffset(Joint joint) => joints[(int)joint].Offset;
    public Vector3 GetScale(Joint joint) => joints[(int)joint].Scale;

    /// <summary>Resets all joints and the face to the rest pose.</summary>
    public void Clear()
    {
        Array.Fill(joints, new());
        FaceIndex = null;
        SittingAmount = 0;
        AreEyesShut = false;
    }

    /// <summary>Resets the given joints to the rest pose.</summary>
    public void ResetJoints(params ReadOnlySpan<Joint> resetJoints)
    {
        foreach (var joint in resetJoints) joints[(int)joint] = new();
    }

    /// <summary>Adds a rotation about the parent's axes to a joint. Angles are in degrees.</summary>
    public void Rotate(Joint joint, float x = 0, float y = 0, float z = 0) => Rotate(joint, Angle.Euler(x, y, z));

    public void Rotate(Joint joint, Quaternion rotation) =>
        joints[(int)joint].Rotation = Quaternion.Concatenate(joints[(int)joint].Rotation, rotation);

    /// <summary>
    /// Rotates a pair of joints symmetrically. The angles, in degrees, apply to the right joint; the left one is mirrored.
    /// </summary>
    public void RotatePair(JointPair pair, float x = 0, float y = 0, float z = 0)
    {
        Rotate(pair.Right, x, y, z);
        Rotate(pair.Left, x, -y, -z);
    }

    /// <summary>
    /// Moves a joint by an offset in model units. For the hips, the offset scales with their height, so that a clip suits both child and
    /// adult figures.
    /// </summary>
    public void Move(Joint joint, float x = 0, float y = 0, float z = 0) => joints[(int)joint].Offset += new Vector3(x, y, z);

    /// <summary>
    /// Squashes or stretches a joint while preserving its volume: positive amounts make it flatter and wider, negative ones taller and
    /// thinner.
    /// </summary>
    public void Squash(Joint joint, float amount)
    {
        const float MinHeight = .1f;
        float height = 1 - amount;
        float width = 1 / MathF.Sqrt(MathF.Max(height, MinHeight));
        joints[(int)joint].Scale *= new Vector3(width, height, width);
    }

    public void Scale(Joint joint, float x, float y, float z) => joints[(int)joint].Scale *= new Vector3(x, y, z);

    public void CopyFrom(Pose other)
    {
        other.joints.CopyTo(joints, 0);
        FaceIndex = other.FaceIndex;
        SittingAmount = other.SittingAmount;
        AreEyesShut = other.AreEyesShut;
    }

    /// <summary>Blends towards another pose: an amount of 0 keeps this pose, 1 gives the other pose.</summary>
    public void Blend(Pose target, float amount)
    {
        BlendBody(target, amount);
        if (amount >= FaceChangeAmount)
        {
            FaceIndex = target.FaceIndex;
            AreEyesShut = target.AreEyesShut;
        }
    }

    /// <summary>Blends the joints towards another pose, but keeps the face.</summary>
    internal void BlendBody(Pose target, float amount)
    {
        for (int i = 0; i < JointCount; i++) Blend(target, amount, (Joint)i);
        SittingAmount = float.Lerp(SittingAmount, target.SittingAmount, amount);
    }

    /// <summary>Scales the amplitude of the motion: a factor of 0 gives the rest pose, 1 leaves the pose unchanged.</summary>
    public void ScaleMotion(float factor) => Blend(rest, 1 - factor);

    /// <summary>Adds another pose, such as a blink or a lean, on top of this one (additive blending).</summary>
    public void Add(Pose other)
    {
        for (int i = 0; i < JointCount; i++)
        {
            ref var joint = ref joints[i];
            ref readonly var added = ref other.joints[i];
            if (!added.Rotation.IsIdentity) joint.Rotation = Quaternion.Concatenate(joint.Rotation, added.Rotation);
            joint.Offset += added.Offset;
            joint.Scale *= added.Scale;
        }
        SittingAmount += other.SittingAmount;
        FaceIndex = other.FaceIndex ?? FaceIndex;
        AreEyesShut |= other.AreEyesShut;
    }

    /// <summary>Blends one joint towards another pose: an amount of 0 keeps this pose, 1 gives the other pose.</summary>
    public void Blend(Pose target, float amount, Joint joint)
    {
        ref var from = ref joints[(int)joint];
        ref readonly var to = ref target.joints[(int)joint];
        from.Rotation = Quaternion.Slerp(from.Rotation, to.Rotation, amount);
        from.Offset = Vector3.Lerp(from.Offset, to.Offset, amount);
        from.Scale = Vector3.Lerp(from.Scale, to.Scale, amount);
    }
}
