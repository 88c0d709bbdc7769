namespace Mobbi.SoundsOfSummer;

/// <summary>
/// Component for the DJ's desk. Each tap makes the DJ scratch a record. Every third tap starts the disco, and the next tap ends it.
/// </summary>
public sealed class SUNS_DJ : Component
{
    const int TapsToParty = 3;

    /// <summary>Rotation speed of the records on the DJ's desk, in degrees per second.</summary>
    const float RecordSpeed = 200;

    public DiscoBall discoBall = null!;
    public HangingLamp lamp = null!;

    /// <summary>Coloured light that illuminates the whole pool scene during the disco.</summary>
    public DiscoLight roomLight = null!;

    /// <summary>Component that plays the particle effects of the disco.</summary>
    public DiscoParticlesVFX_SUNS discoLight = null!;
    public Tottle_SOSU dj = null!;

    /// <summary>Sound source that plays the calm music or the disco music.</summary>
    public SoundSource music = null!;

    public Transform[] records = [];

    /// <summary>Number of taps on the DJ's desk since the last disco.</summary>
    int tapCount;

    static SceneController_SUNS Controller => SceneController_SUNS.Instance;

    // The DJ always looks at the records.
    protected override void OnStarted() => dj.head.IsEnabled = false;

    public void OnTap(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap) return;
        Controller.ResetTimeout();
        Scratch();
        tapCount++;
        if (tapCount >= TapsToParty) StartDiscoParty();
        else ReturnToCalmMusic();
    }

    void ReturnToCalmMusic()
    {
        FinishDiscoParty();
        Play(SFX.sosu_summervibes_loop);
    }

    void Scratch()
    {
        Sound.Restart(SFX.sosu_recordscratch_long, Transform);
        dj.animator.SetTrigger(PoolAnimators.Dance, autoReset: true, resetTime: .2f);
    }

    void StartDiscoParty()
    {
        tapCount = 0;
        Play(SFX.sosu_discoball_disco);
        lamp.Hide();
        discoBall.Reveal();
        discoLight.FlashStarsAndFireworks();
        Controller.StartDancing();
    }

    void Play(string tune)
    {
        music.Stop();
        if (!BackgroundMusic.IsAllowed) return;
        music.Clip = SummerSounds.Book.GetClip(tune);
        music.Play();
    }

    void FinishDiscoParty()
    {
        discoLight.ResetStarsAndFireworks();
        discoBall.Hide();
        roomLight.ResetColor();
        lamp.Reveal();
        Controller.FinishDancing();
    }

    /// <summary>Starts the calm music of the pool party. Called when the player enters the scene.</summary>
    public void StartParty()
    {
        Scratch();
        Play(SFX.sosu_summervibes_loop);
    }

    /// <summary>Ends the disco and all music of the pool party. Called when the player leaves the scene.</summary>
    public void EndParty()
    {
        FinishDiscoParty();
        music.Stop();
    }

    protected override void OnUpdate()
    {
        foreach (var record in records) record.LocalRotation = Angle.Euler(0, (float)(Time.Now * RecordSpeed % 360), 0);
    }
}
