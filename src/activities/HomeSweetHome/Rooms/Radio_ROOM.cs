namespace Mobbi.HomeSweetHome;

/// <summary>A radio that dances to its own tune. The music of the house makes way for it.</summary>
public sealed class Radio_ROOM : RoomProp
{
    public ParticleSystem radioNotes = null!;
    public Animator animator = null!;

    double ignoreTapsUntil;

    public bool IsRadioMusicOn { get; private set; }

    /// <summary>Only where parents allow music.</summary>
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

    // A second tap at once would only take the first one back.
    protected override void HandleTap()
    {
        if (Time.Now < ignoreTapsUntil) return;
        ignoreTapsUntil = Time.Now + 1;
        ToggleRadioSound();
    }
}
