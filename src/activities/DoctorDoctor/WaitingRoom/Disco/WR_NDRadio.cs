using static Mobbi.DoctorDoctor.WR_SceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Radio that plays the calm music of the waiting room. A tap starts or ends the disco.</summary>
sealed class WR_NDRadio : AbstractTappable
{
    public DiscoBall discoBall = null!;
    public ParticleSystem musicNotes = null!;
    public SoundSource audioSource = null!;

    /// <summary>Calm music that the radio plays while there is no disco.</summary>
    public SoundClip mainLoop = null!;

    /// <summary>Music clips for the disco. Each disco plays the next one.</summary>
    public SoundClip[] discoLoops = [];

    public Animator animator = null!;

    /// <summary>Time until which a tap only makes the radio wobble, in seconds. Infinite until the player enters the room.</summary>
    double ignoreTapsUntil = double.PositiveInfinity;

    int currentDiscoIndex;

    public event Action? OnTurnOn, OnTurnOff;

    /// <summary>Whether the disco music is playing.</summary>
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

    /// <summary>Starts or stops the calm music of the waiting room.</summary>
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
        PlayLoop(discoLoops[currentDiscoIndex]);
        currentDiscoIndex = (currentDiscoIndex + 1) % discoLoops.Length;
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
