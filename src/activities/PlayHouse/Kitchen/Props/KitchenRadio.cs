namespace Mobbi.PlayHouse;

/// <summary>
/// Kitchen radio that plays the next song each time it is turned on. The pitch of the music slides while the radio turns on or off.
/// </summary>
sealed class KitchenRadio : Component, IPointerClick
{
    const float WindSeconds = .5f;

    public KitchenRadioSong[] songs = [];
    public SoundSource loopAudioSource = null!;
    public SoundSource sfxAudioSource = null!;
    public SoundClip? clickOnClip;
    public SoundClip? clickOffClip;
    public ParticleSystem particles = null!;
    public Animator animator = null!;

    Coroutine? switching;
    int trackPointer;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (loopAudioSource.IsPlaying) TurnOff();
        else TurnOn();
    }

    void TurnOff()
    {
        float startVolume = loopAudioSource.Volume;
        sfxAudioSource.PlayOneShot(clickOffClip);
        animator.SetFloat("bps", 0);
        particles.Stop();
        Over(ref switching, startVolume * WindSeconds, progress =>
        {
            float volume = startVolume * (1 - progress);
            loopAudioSource.Volume = volume;
            loopAudioSource.Pitch = volume;
        }, onComplete: loopAudioSource.Stop);
    }

    void TurnOn()
    {
        const float WindUpStartPitch = 2;
        const float WindUpEndPitch = .5f;
        var song = songs[trackPointer % songs.Length];
        trackPointer++;
        sfxAudioSource.PlayOneShot(clickOnClip);
        loopAudioSource.Clip = song.Clip;
        loopAudioSource.Volume = 1;
        loopAudioSource.Play();
        animator.SetFloat("bps", song.Bpm / 60);
        particles.Play();
        EmitOneNote();
        Over(ref switching, WindSeconds, WindUp, () => loopAudioSource.Pitch = 1);

        void WindUp(float progress) =>
            loopAudioSource.Pitch = WindUpStartPitch + (WindUpEndPitch - WindUpStartPitch) * Easing.Back.Out(progress);
    }

    public void EmitOneNote() => particles.Emit(1);
}
