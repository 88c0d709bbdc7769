namespace Mobbi.Treehouse;

/// <summary>Radio in the skate park. Plays disco instead of the background music, and hops to the beat.</summary>
public sealed class Radio_TRSK : AbstractTappable
{
    /// <summary>Cooldown between taps, in seconds. Taps during this time are ignored.</summary>
    const float TapCooldown = 1;

    public ParticleSystem radioNotes = null!;

    bool canTouchRadio = true;

    public bool IsRadioMusicOn { get; private set; }

    /// <summary>Plays the skate park's background music, unless music is turned off in the settings.</summary>
    public void PlayParkMusic()
    {
        if (BackgroundMusic.IsAllowed) Sound.PlayIfIdle(SFX.th_skatepark_loop);
    }

    /// <summary>Stops the disco music and the background music.</summary>
    public void Stop()
    {
        SetPlaying(false);
        Sound.Stop(SFX.th_skatepark_loop);
    }

    void SetPlaying(bool isOn)
    {
        IsRadioMusicOn = isOn;
        if (isOn)
        {
            Sound.PlayIfIdle(SFX.th_skateparkradio_disco, Transform);
            radioNotes.Play();
            JiggleRadio();
            return;
        }
        Sound.Stop(SFX.th_skateparkradio_disco);
        radioNotes.Stop();
    }

    void JiggleRadio()
    {
        if (!IsRadioMusicOn) return;
        Transform.ShakeRotation(new(0, 0, 5), seconds: 1);
        Transform.JumpLocalTo(Transform.LocalPosition, height: .3f, seconds: 1).WhenDone(JiggleRadio);
    }

    protected override void HandleTap()
    {
        if (!canTouchRadio || !BackgroundMusic.IsAllowed) return;
        canTouchRadio = false;
        After(TapCooldown, () => canTouchRadio = true);
        SetPlaying(!IsRadioMusicOn);
        if (IsRadioMusicOn) Sound.Stop(SFX.th_skatepark_loop);
        else PlayParkMusic();
    }
}
