namespace Mobbi.ConstructionSite;

/// <summary>Creaking sound of a crane's cabin. Its volume and pitch increase with the cabin's rotation speed.</summary>
public sealed class RotationSound : Component
{
    /// <summary>Rotation speed of the crane's cabin at which the creaking reaches full volume, in degrees per second.</summary>
    const float FullVolumeSpeed = 200;

    public SoundSource cabinPivotAudioSource = null!;
    public float basePitch = .5f;
    public float pitchMultiplier = .5f;
    public float cabinPivotSoundSmoothTime = .1f;

    Quaternion prevCabinRotation;

    /// <summary>Smoothed rotation speed of the crane's cabin, in degrees per second.</summary>
    float cabinPivotSmoothVelocity;

    /// <summary>Smoothed angular acceleration of the crane's cabin, in degrees per second squared.</summary>
    float cabinPivotVelocityChange;

    protected override void OnStarted() => prevCabinRotation = Transform.Rotation;

    protected override void OnPhysicsStep()
    {
        const float AudibleFraction = .01f;
        UpdateSmoothVelocity();
        float speedFraction = cabinPivotSmoothVelocity / FullVolumeSpeed;
        var creak = cabinPivotAudioSource;
        creak.Volume = Easing.Cubic.Out(MathF.Min(speedFraction, 1));
        creak.Pitch = basePitch + speedFraction * pitchMultiplier;
        if (speedFraction >= AudibleFraction && !creak.IsPlaying) creak.Play();
        else if (speedFraction < AudibleFraction && creak.IsPlaying) creak.Pause();
    }

    void UpdateSmoothVelocity()
    {
        float velocity = Angle.Between(Transform.Rotation, prevCabinRotation) / Time.PhysicsStep;
        prevCabinRotation = Transform.Rotation;
        float smoothVelocity = Smooth.Damp(cabinPivotSmoothVelocity, velocity, ref cabinPivotVelocityChange, cabinPivotSoundSmoothTime);
        cabinPivotSmoothVelocity = MathF.Abs(smoothVelocity);
    }
}
