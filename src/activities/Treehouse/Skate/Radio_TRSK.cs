namespace Mobbi.Treehouse;

/// <summary>Plays a disco in place of the music of the park, and hops to it.</summary>
public sealed class Radio_TRSK : AbstractTappable
{
    const float Pause = 1;

    public ParticleSystem radioNotes = null!;

    bool canTouchRadio = true;

    public bool IsRadioMusicOn { get; private set; }

    /// <summary>The music of the park, if the radio is off and parents like music.</summary>
    public void PlayParkMusic()
    {
        if (BackgroundMusic.IsAllowed) Sound.PlayIfIdle(SFX.th_skatepark_loop);
    }

    /// <summary>Neither it nor the park makes music any more.</summary>
    public void Stop()
    {
        Switch(false);
        Sound.Stop(SFX.th_skatepark_loop);
    }

    protected override void HandleTap()
    {
        if (!canTouchRadio || !BackgroundMusic.IsAllowed) return;
        canTouchRadio = false;
        After(Pause, () => canTouchRadio = true);
        Switch(!IsRadioMusicOn);
        if (IsRadioMusicOn) Sound.Stop(SFX.th_skatepark_loop);
        else PlayParkMusic();
    }

    void Switch(bool isOn)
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
        Transform.ShakeRotation(new(0, 0, 5), 1);
        Transform.JumpLocalTo(Transform.LocalPosition, .3f, 1).WhenDone(JiggleRadio);
    }
}
