namespace Mobbi.UnderTheSea;

/// <summary>Moves all joints of a seaweed plant from their stored rotations to a common one.</summary>
sealed class KelpBend(Transform[] joints)
{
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
}
