namespace Mobbi.SoundsOfSummer;

/// <summary>The DJ's desk. Each tap scratches; every third one brings down the mirror ball, and the next sends it up again.</summary>
public sealed class SUNS_DJ : Component
{
    const int TapsToParty = 3;
    const float RecordSpeed = 200;

    public DiscoBall discoBall = null!;
    public HangingLamp lamp = null!;
    public DiscoLight roomLight = null!;
    public DiscoParticlesVFX_SUNS discoLight = null!;
    public Tottle_SOSU dj = null!;

    /// <summary>Plays the summer, or the disco.</summary>
    public SoundSource music = null!;

    public Transform[] records = [];

    int counter;

    static SceneController_SUNS Pool => SceneController_SUNS.Instance;

    public void OnTap(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap) return;
        Pool.ResetTimeout();
        Scratch();
        if (++counter >= TapsToParty) StartDiscoParty();
        else
        {
            FinishDiscoParty();
            Play(SFX.sosu_summervibes_loop);
        }
    }

    /// <summary>The child is here.</summary>
    public void StartParty()
    {
        Scratch();
        Play(SFX.sosu_summervibes_loop);
    }

    /// <summary>The child leaves.</summary>
    public void EndParty()
    {
        FinishDiscoParty();
        music.Stop();
    }

    // The records have all of the DJ's attention.
    protected override void OnStarted() => dj.head.IsEnabled = false;

    protected override void OnUpdate()
    {
        foreach (var record in records) record.LocalRotation = Angle.Euler(0, (float)(Time.Now * RecordSpeed % 360), 0);
    }

    void StartDiscoParty()
    {
        counter = 0;
        Play(SFX.sosu_discoball_disco);
        lamp.Hide();
        discoBall.Reveal();
        discoLight.FlashStarsAndFireworks();
        Pool.StartDancing();
    }

    void FinishDiscoParty()
    {
        discoLight.ResetStarsAndFireworks();
        discoBall.Hide();
        roomLight.ResetColor();
        lamp.Reveal();
        Pool.FinishDancing();
    }

    void Scratch()
    {
        Sound.Restart(SFX.sosu_recordscratch_long, Transform);
        dj.animator.SetTrigger(PoolMoves.Dance, true, .2f);
    }

    void Play(string tune)
    {
        music.Stop();
        if (!BackgroundMusic.IsAllowed) return;
        music.Clip = SummerSounds.Book.Clip(tune);
        music.Play();
    }
}
