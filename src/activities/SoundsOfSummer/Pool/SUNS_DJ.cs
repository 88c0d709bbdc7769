namespace Mobbi.SoundsOfSummer;

/// <summary>
/// DJ's desk at the pool party. Each tap makes the DJ scratch a record. The third tap starts the disco, and the next one ends it.
/// </summary>
public sealed class SUNS_DJ : Component
{
    const int TapsToParty = 3;

    /// <summary>Rotation speed of the records on the turntables, in degrees per second.</summary>
    const float RecordSpeed = 200;

    public DiscoBall discoBall = null!;
    public HangingLamp lamp = null!;

    /// <summary>Coloured light over the whole pool party during the disco.</summary>
    public DiscoLight roomLight = null!;

    /// <summary>Particle effects for the disco: stars and fireworks.</summary>
    public DiscoParticlesVFX_SUNS discoLight = null!;
    public Tottle_SOSU dj = null!;

    /// <summary>Sound source for the calm music and the disco music.</summary>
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

    /// <summary>Starts the calm music of the pool party. Called when the player enters the sub-scene.</summary>
    public void StartParty()
    {
        Scratch();
        Play(SFX.sosu_summervibes_loop);
    }

    /// <summary>Stops the disco and the music of the pool party. Called when the player leaves the sub-scene.</summary>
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
