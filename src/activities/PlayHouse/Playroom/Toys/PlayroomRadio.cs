namespace Mobbi.PlayHouse;

/// <summary>Playroom radio. While it is playing, the disco ball is lowered and the kids dance.</summary>
sealed class PlayroomRadio : Component, IPointerClick
{
    static readonly Wait danceCheckDelay = Wait.Seconds(2);

    public PlayroomController room = null!;
    public Animator animator = null!;
    public SoundSource aSourceLoop = null!;

    /// <summary>Songs that the radio plays in turn.</summary>
    public SoundClip[] radioSongs = [];

    public SoundClip? staticClip;
    public DiscoBall discoBall = null!;
    public ParticleSystem musicalNotes = null!;

    /// <summary>Coroutine that keeps the kids dancing while the radio is on, or fades out the music after it is turned off.</summary>
    Coroutine? musicRoutine;
    int songCount;

    public bool IsRadioOn { get; private set; }

    public void OnPointerClick(PointerEvent pointer)
    {
        IsRadioOn = !IsRadioOn;
        animator.SetBool("Playing", IsRadioOn);
        if (IsRadioOn) PlayRadio();
        else StopRadio();
    }

    void PlayRadio()
    {
        aSourceLoop.Clip = radioSongs[songCount % radioSongs.Length];
        songCount++;
        aSourceLoop.Volume = 1;
        aSourceLoop.Play();
        animator.SetTrigger("TurnedOn");
        musicalNotes.Play();
        Restart(ref musicRoutine, KidDancingCheck());
        discoBall.Reveal();
    }

    /// <summary>Coroutine that makes kids join the dance as soon as they are free.</summary>
    IEnumerator<Wait> KidDancingCheck()
    {
        while (true)
        {
            room.SceneKidsDance(true);
            yield return danceCheckDelay;
        }
    }

    void StopRadio()
    {
        FadeOutMusic();
        musicalNotes.Stop();
        room.SceneKidsDance(false);
        discoBall.Hide();
    }

    void FadeOutMusic() => Over(ref musicRoutine, seconds: .5f, progress => aSourceLoop.Volume = 1 - progress, onComplete: () =>
    {
        aSourceLoop.Stop();
        // Restores the volume, because the noise of the next wobble is played through the same source.
        aSourceLoop.Volume = 1;
    });

    public void StaticWobble()
    {
        animator.SetTrigger("Wobble");
        aSourceLoop.PlayOneShot(staticClip);
    }
}
