namespace Mobbi.ConstructionSite;

/// <summary>Creaking sound of a crane's cabin. Its volume and its pitch increase with the rotation speed of the cabin.</summary>
public sealed class RotationSound : Component
{
    /// <summary>Rotation speed of the cabin at which the sound has its full volume, in degrees per second.</summary>
    const float FullVolumeSpeed = 200;

    public SoundSource cabinPivotAudioSource = null!;
    public float basePitch = .5f;
    public float pitchMultiplier = .5f;
    public float cabinPivotSoundSmoothTime = .1f;

    Quaternion prevCabinRotation;
    float cabinPivotSmoothVelocity;
    float cabinPivotVelocityChange;

    protected override void OnStarted() => prevCabinRotation = Transform.Rotation;

    protected override void OnPhysicsStep()
    {
        float cabinPivotVelocity = Angle.Between(Transform.Rotation, prevCabinRotation) / Time.PhysicsStep;
        prevCabinRotation = Transform.Rotation;
        float smoothVelocity =
            Smooth.Damp(cabinPivotSmoothVelocity, cabinPivotVelocity, ref cabinPivotVelocityChange, cabinPivotSoundSmoothTime);
        cabinPivotSmoothVelocity = MathF.Abs(smoothVelocity);
        float progress = cabinPivotSmoothVelocity / FullVolumeSpeed;
        var creak = cabinPivotAudioSource;
        creak.Volume = Easing.Cubic.Out(MathF.Min(progress, 1));
        creak.Pitch = basePitch + progress * pitchMultiplier;
        if (progress >= .01f && !creak.IsPlaying) creak.Play();
        else if (progress < .01f && creak.IsPlaying) creak.Pause();
    }
}
