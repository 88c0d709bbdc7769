namespace Mobbi.HomeSweetHome;

/// <summary>Radio that plays music and dances to it. Stops the background music of the house while it is on.</summary>
public sealed class Radio_ROOM : RoomProp
{
    public ParticleSystem radioNotes = null!;
    public Animator animator = null!;

    /// <summary>Game time until which the radio ignores taps, in seconds.</summary>
    double nextTapTime;

    public bool IsRadioMusicOn { get; private set; }

    /// <summary>Toggles the radio. It cannot be turned on while background music is disabled.</summary>
    public void ToggleRadioSound()
    {
        animator.SetTrigger("TurnedOn");
        if (IsRadioMusicOn) TurnOff();
        else if (BackgroundMusic.IsAllowed) TurnOn();
    }

    void TurnOn()
    {
        SetPlaying(true);
        radioNotes.Play();
        SceneController_ROOM.Instance.StopMusicLoop();
        Sound.PlayIfIdle(SFX.hh_mobbi_radio_selection, Transform);
    }

    void TurnOff()
    {
        SetPlaying(false);
        radioNotes.Stop();
        Sound.Stop(SFX.hh_mobbi_radio_selection, Transform);
        SceneController_ROOM.Instance.PlayMusicLoop();
    }

    void SetPlaying(bool isPlaying)
    {
        IsRadioMusicOn = isPlaying;
        animator.SetBool("Playing", isPlaying);
    }

    public void Stop()
    {
        if (IsRadioMusicOn) ToggleRadioSound();
    }

    // Ignores a second tap shortly after the first, which would undo it.
    protected override void HandleTap()
    {
        if (Time.Now < nextTapTime) return;
        nextTapTime = Time.Now + 1;
        ToggleRadioSound();
    }
}
