namespace Mobbi.ConstructionSite;

/// <summary>The sound of a crane's cabin: the faster its object turns, the louder and higher it is.</summary>
public sealed class TurnCreak : Component
{
    /// <summary>Degrees a second at which it is as loud as it gets.</summary>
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
        cabinPivotSmoothVelocity = MathF.Abs(
            Smooth.Damp(cabinPivotSmoothVelocity, cabinPivotVelocity, ref cabinPivotVelocityChange, cabinPivotSoundSmoothTime));
        float progress = cabinPivotSmoothVelocity / FullVolumeSpeed;
        var creak = cabinPivotAudioSource;
        creak.Volume = Easing.Cubic.Out(MathF.Min(progress, 1));
        creak.Pitch = basePitch + progress * pitchMultiplier;
        if (progress >= .01f && !creak.IsPlaying) creak.Play();
        else if (progress < .01f && creak.IsPlaying) creak.Pause();
    }
}
