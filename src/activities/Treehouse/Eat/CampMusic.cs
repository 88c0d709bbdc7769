namespace Mobbi.Treehouse;

/// <summary>Controls the music at the campfire, from either the radio or the guitar. Figures with empty hands sway to it.</summary>
public sealed class CampMusic : Component
{
    public BaseProp radio = null!;
    public BaseProp guitar = null!;
    public ParticleSystem radioMusicalNotes = null!;

    Tweener? pulse;

    static SceneController_EATH Camp => SceneController_EATH.Instance;

    public bool IsRadioMusicOn { get; private set; }

    /// <summary>Whether the radio or the guitar is playing.</summary>
    public bool IsPlaying => IsRadioMusicOn || IsGuitarInUse;

    public bool IsGuitarInUse => guitar.AttachPoint is not null;

    protected override void OnStarted()
    {
        radio.IsDraggable = false;
        radio.OnTap += _ =>
        {
            if (IsGuitarInUse) radio.Wobble();
            else if (IsRadioMusicOn) StopRadio();
            else StartRadio();
        };
        guitar.OnTap += _ => HandleGuitarTap();
        // A tap on the figure with the guitar also releases the guitar, because other objects may cover it.
        foreach (var figure in Camp.figs)
            figure.OnTap += _ =>
            {
                if (figure.GuitarHoldPoint.IsOccupiedBy(guitar)) guitar.Release();
            };
        guitar.OnAttached += (_, _) => HandleGuitarAttached();
        guitar.OnDetached += (_, _) => Sound.Stop(SFX.th_evening_loop);
    }

    void StopRadio()
    {
        if (!IsRadioMusicOn) return;
        IsRadioMusicOn = false;
        Sound.Stop(SFX.th_evening_loop);
        radioMusicalNotes.Stop();
        pulse?.CompleteNow();
    }

    void StartRadio()
    {
        IsRadioMusicOn = true;
        PlayTuneFrom(radio);
        SwayToMusic();
        radioMusicalNotes.Play();
        WobbleRadio();
    }

    void PlayTuneFrom(BaseProp instrument)
    {
        if (Camp.IsActiveScene) Sound.PlayIfIdle(SFX.th_evening_loop, instrument.Transform);
    }

    static void SwayToMusic()
    {
        foreach (var figure in Camp.figs)
            if (figure is { IsIdle: true, IsBusy: false, IsHoldingProp: false, IsSitting: false })
                figure.TrySetState(new SwayingState());
    }

    void WobbleRadio()
    {
        if (IsRadioMusicOn) pulse = radio.Transform.PunchScale(new(.1f), seconds: .5f, vibrato: 7).WhenDone(WobbleRadio);
    }

    void HandleGuitarTap()
    {
        if (IsGuitarInUse) guitar.Release();
        else if (Camp.GetAvailableFig() is { } figure)
        {
            Sound.PlayIfIdle(SFX.th_uke_on_touch, guitar.Transform);
            guitar.FlyTo(figure.GuitarHoldPoint);
        }
        else guitar.Wobble();
    }

    void HandleGuitarAttached()
    {
        StopRadio();
        PlayTuneFrom(guitar);
        SwayToMusic();
    }

    /// <summary>Stops the music and puts the guitar back. Called when the player leaves the sub-scene.</summary>
    public void StopMusic()
    {
        StopRadio();
        guitar.Release();
    }
}
