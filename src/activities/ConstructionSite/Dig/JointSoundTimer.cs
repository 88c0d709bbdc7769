namespace Mobbi.ConstructionSite;

/// <summary>Decides when a rotating joint makes its next sound.</summary>
/// <param name="minRotation">Rotation of the joint between two sounds, in degrees.</param>
/// <param name="minInterval">Minimum time between two sounds, in seconds.</param>
struct JointSoundTimer(float minRotation, double minInterval)
{
    /// <summary>Angle of the joint at its latest sound, in degrees.</summary>
    float soundAngle;

    double soundTime;

    /// <summary>Measures the rotation of the joint from the given angle.</summary>
    public void Reset(float angle) => soundAngle = angle;

    /// <summary>Returns whether the joint makes a sound now. The rotation until the next sound is then measured from here.</summary>
    public bool TryTrigger(float angle)
    {
        bool hasTurned = MathF.Abs(angle - soundAngle) > minRotation;
        if (!hasTurned || Time.Now - soundTime <= minInterval) return false;
        soundAngle = angle;
        soundTime = Time.Now;
        return true;
    }
}
