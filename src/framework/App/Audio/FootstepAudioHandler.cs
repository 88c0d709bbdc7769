namespace Mobbi;

/// <summary>Lets steps be heard.</summary>
public class FootstepAudioHandler : Component, IClipEventListener
{
    // How walking clips mark a foot that comes down.
    const string Step = "Step";

    public SoundSource? aSource;

    public SoundClip? footStepClip;

    public void PlayFootStepAudioClip() => aSource.OrNull()?.PlayOneShot(footStepClip);

    void IClipEventListener.OnClipEvent(string name)
    {
        if (name == Step) PlayFootStepAudioClip();
    }
}
