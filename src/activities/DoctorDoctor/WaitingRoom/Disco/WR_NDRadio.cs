using static Mobbi.DoctorDoctor.WR_SceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Plays the room's calm tune, until a tap makes it a disco.</summary>
sealed class WR_NDRadio : AbstractTappable
{
    public DiscoBall discoBall = null!;
    public ParticleSystem musicNotes = null!;
    public SoundSource audioSource = null!;
    public SoundClip mainLoop = null!;
    public SoundClip[] discoLoops = [];
    public Animator animator = null!;

    // Not before the child has come.
    double ignoreTapsUntil = double.PositiveInfinity;
    int currentDiscoIndex;

    public event Action? OnTurnOn, OnTurnOff;

    public bool IsPlaying { get; private set; }
    public bool canTouch => Time.Now >= ignoreTapsUntil;

    public void ToggleRadio(bool value)
    {
        EnableTouchAfterTime(3);
        if (value == IsPlaying) return;
        IsPlaying = value;
        animator.SetBool("Playing", value);
        if (value) TurnOn();
        else TurnOff();
    }

    public void EnableTouchAfterTime(float seconds) => ignoreTapsUntil = Time.Now + seconds;

    public void MainSceneAudioLoop(bool value)
    {
        audioSource.Stop();
        if (value && BackgroundMusic.IsAllowed) PlayLoop(mainLoop);
    }

    public void Timeout()
    {
        animator.SetTrigger("Wobble");
        Room.PlayAudio(AudioId.Prompt);
    }

    protected override void HandleTap()
    {
        Room.ResetTimeout();
        if (canTouch)
        {
            ToggleRadio(!IsPlaying);
            return;
        }
        animator.SetTrigger("Wobble");
        Sound.Play("sfx_boing_small", Transform);
    }

    void TurnOn()
    {
        audioSource.Stop();
        PlayLoop(discoLoops[currentDiscoIndex++ % discoLoops.Length]);
        musicNotes.Play();
        discoBall.Reveal();
        OnTurnOn?.Invoke();
    }

    void TurnOff()
    {
        MainSceneAudioLoop(Room.IsActiveScene);
        musicNotes.Stop();
        discoBall.Hide();
        OnTurnOff?.Invoke();
    }

    void PlayLoop(SoundClip clip)
    {
        audioSource.Clip = clip;
        audioSource.Play();
    }
}
