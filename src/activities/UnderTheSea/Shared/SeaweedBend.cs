namespace Mobbi.UnderTheSea;

/// <summary>
/// Bends the joints of a seaweed plant: towards the pointer, or from a stored pose to a rotation that is the same for all joints.
/// </summary>
sealed class SeaweedBend(Transform[] joints)
{
    /// <summary>
    /// Rotation of each joint per unit of distance between the seaweed's tip and the pointer, as the X component of a quaternion.
    /// </summary>
    const float BendPerUnit = .015f;

    const float maxQuaternionRotation = .125f;

    readonly Quaternion[] storedBend = new Quaternion[joints.Length];

    /// <summary>Stores the current rotations of the joints, from which <see cref="MoveTo"/> starts.</summary>
    public void Store()
    {
        for (int i = 0; i < joints.Length; i++) storedBend[i] = joints[i].LocalRotation;
    }

    public void MoveTo(Quaternion bend, float progress)
    {
        for (int i = 0; i < joints.Length; i++) joints[i].LocalRotation = Blend.LerpUnclamped(storedBend[i], bend, progress);
    }

    /// <summary>Bends all joints a little, so that the tip of the plant comes closer to an x coordinate in world space.</summary>
    public void PullTip(Transform tip, float targetX)
    {
        foreach (var joint in joints)
        {
            // For small angles, the X component of a quaternion is proportional to the angle around the x axis.
            float quaternionX = joint.LocalRotation.X + (tip.Position.X - targetX) * BendPerUnit;
            quaternionX = Math.Clamp(quaternionX, -maxQuaternionRotation, maxQuaternionRotation);
            joint.LocalRotation = Quaternion.Normalize(joint.LocalRotation with { X = quaternionX });
        }
    }
}
