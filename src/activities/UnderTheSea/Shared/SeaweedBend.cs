namespace Mobbi.UnderTheSea;

/// <summary>Bends the joints of a seaweed plant, either towards the pointer or from a stored pose to a common rotation.</summary>
sealed class SeaweedBend(Transform[] joints)
{
    /// <summary>
    /// Bend of each joint per unit of distance between the seaweed's tip and the pointer, as the X component of a quaternion.
    /// </summary>
    const float BendPerUnit = .015f;

    const float maxQuaternionRotation = .125f;

    readonly Quaternion[] storedBend = new Quaternion[joints.Length];

    /// <summary>Stores the current joint rotations as the starting pose for <see cref="MoveTo"/>.</summary>
    public void Store()
    {
        for (int i = 0; i < joints.Length; i++) storedBend[i] = joints[i].LocalRotation;
    }

    public void MoveTo(Quaternion bend, float progress)
    {
        for (int i = 0; i < joints.Length; i++) joints[i].LocalRotation = Blend.LerpUnclamped(storedBend[i], bend, progress);
    }

    /// <summary>Bends all joints slightly, to bring the tip of the plant closer to an x coordinate.</summary>
    /// <param name="targetX">Target x coordinate, in world space.</param>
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
