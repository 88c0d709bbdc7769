namespace Mobbi;

/// <summary>Lets steps be heard.</summary>
public class FootstepAudioHandler : Component, IClipListener
{
    // How walking clips mark a foot that comes down.
    const string Step = "Step";

    public SoundSource? aSource;

    public SoundClip? footStepClip;

    public void PlayFootStepAudioClip() => aSource.OrNone()?.PlayOneShot(footStepClip);

    void IClipListener.OnClipMark(string name)
    {
        if (name == Step) PlayFootStepAudioClip();
    }
}
