namespace Mobbi.ConstructionSite;

/// <summary>Limits how often a rotating joint makes a sound.</summary>
/// <param name="minRotation">Minimum rotation of the joint between two sounds, in degrees.</param>
/// <param name="minInterval">Minimum time between two sounds, in seconds.</param>
struct JointSoundTimer(float minRotation, double minInterval)
{
    /// <summary>Angle of the joint at its last sound, in degrees.</summary>
    float lastSoundAngle;

    double lastSoundTime;

    /// <summary>Sets the angle from which the joint's rotation is measured until its next sound, in degrees.</summary>
    public void Reset(float angle) => lastSoundAngle = angle;

    /// <summary>Returns whether the joint has rotated enough for its next sound. If so, starts measuring the rotation again.</summary>
    /// <param name="angle">Current angle of the joint, in degrees.</param>
    public bool TryTrigger(float angle)
    {
        bool hasTurned = MathF.Abs(angle - lastSoundAngle) > minRotation;
        if (!hasTurned || Time.Now - lastSoundTime <= minInterval) return false;
        lastSoundAngle = angle;
        lastSoundTime = Time.Now;
        return true;
    }
}
