namespace Mobbi;

/// <summary>Plays a footstep sound for each step event of a walk animation.</summary>
public class FootstepAudioHandler : Component, IClipEventListener
{
    // Name of the animation event that is raised when a foot touches the ground.
    const string StepEvent = "Step";

    public SoundSource? aSource;

    public SoundClip? footStepClip;

    public void PlayFootStepAudioClip() => aSource.AliveOrNull()?.PlayOneShot(footStepClip);

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == StepEvent) PlayFootStepAudioClip();
    }
}
