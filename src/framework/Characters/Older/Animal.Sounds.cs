namespace Mobbi;

/// <summary>What is heard of it. Whatever the scene leaves out is silent.</summary>
public partial class Animal : IClipListener
{
    // How walking clips mark a foot that comes down.
    const string Step = "Step";

    public SoundSource? aSource;

    public SoundClip? brickClickAudio, brickUnclickAudio, landAudio;

    /// <summary>One of them for each step.</summary>
    public SoundClip[] footStepAudioClips = [];

    public void SetAudioSource(SoundSource? audioSource) => aSource = audioSource;

    public void PlayDelayed(SoundClip? clip, float delay) => After(delay, () => PlayOnce(clip));

    /// <summary>A foot has come down.</summary>
    public virtual void PlayFootStepAudioClip() => HandleFootStepAudio();

    void IClipListener.OnClipMark(string name)
    {
        if (name == Step) PlayFootStepAudioClip();
    }

    protected virtual void HandleLandAudio() => PlayOnce(landAudio);

    protected virtual void HandleBrickClickAudio() => PlayOnce(brickClickAudio);

    protected virtual void HandleBrickUnclickAudio() => PlayOnce(brickUnclickAudio);

    protected virtual void HandleFootStepAudio()
    {
        if (footStepAudioClips.Length > 0) PlayOnce(Chance.Pick(footStepAudioClips));
    }

    protected void PlayOnce(SoundClip? clip) => aSource.OrNone()?.PlayOneShot(clip);
}
