namespace Mobbi.HomeSweetHome;

/// <summary>Radio that plays its own music and dances to it. The music of the house stops meanwhile.</summary>
public sealed class Radio_ROOM : RoomProp
{
    public ParticleSystem radioNotes = null!;
    public Animator animator = null!;

    /// <summary>Game time until which taps are ignored, in seconds.</summary>
    double ignoreTapsUntil;

    public bool IsRadioMusicOn { get; private set; }

    /// <summary>Turns the radio on or off. It stays off if background music is not allowed.</summary>
    public void ToggleRadioSound()
    {
        animator.SetTrigger("TurnedOn");
        if (!IsRadioMusicOn && !BackgroundMusic.IsAllowed) return;
        IsRadioMusicOn = !IsRadioMusicOn;
        animator.SetBool("Playing", IsRadioMusicOn);
        if (IsRadioMusicOn)
        {
            radioNotes.Play();
            SceneController_ROOM.Instance.StopMusicLoop();
            Sound.PlayIfIdle(SFX.hh_mobbi_radio_selection, Transform);
        }
        else
        {
            radioNotes.Stop();
            Sound.Stop(SFX.hh_mobbi_radio_selection, Transform);
            SceneController_ROOM.Instance.PlayMusicLoop();
        }
    }

    public void Stop()
    {
        if (IsRadioMusicOn) ToggleRadioSound();
    }

    // An accidental second tap would undo the first one.
    protected override void HandleTap()
    {
        if (Time.Now < ignoreTapsUntil) return;
        ignoreTapsUntil = Time.Now + 1;
        ToggleRadioSound();
    }
}
