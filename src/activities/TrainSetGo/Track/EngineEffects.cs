using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Lets the engine puff and hum as it goes, and whistle when it is tapped.</summary>
public sealed class EngineEffects : Component
{
    const string EngineBus = "Train_Engine";

    // Puffs in a second.
    const float Waiting = .5f;
    const float MaxSteamRate = 6;

    // Units a second that steam falls behind at top speed. Left where it was born, it would be out of sight before it is a cloud.
    const float WindStrength = 20;

    // Shares of the top speed from which it is heard, and the wind too.
    const float MinAudibleSpeed = .01f;
    const float MinWindSpeed = .95f;

    const int PuffsPerToot = 4;

    static readonly int isRunning = Animator.Hash("IsRunning");

    static readonly KeyCurve pitch = KeyCurve.Linear((0, .6f), (.7f, 1), (.85f, 1), (1, 1.3f));

    bool isWindLoopActive;

    public TrainController_TSG train = null!;

    public Animator face = null!;

    public ParticleSystem steam = null!;

    public void Toot()
    {
        Sound.Restart(SFX.tsg_train_choochoo, Transform);
        face.SetTrigger("Toot");
        steam.Emit(PuffsPerToot);
    }

    protected override void OnStarted()
    {
        PlaySoundOnTransform(SFX.tsg_train_engine_drive_loop, Transform);
        Sound.Bus(EngineBus).Pitch = 0;
    }

    protected override void OnUpdate()
    {
        UpdateSteam(train.VisibleSpeed);
        if (!train.IsParking) UpdateHum(MathF.Abs(train.sSpeed));
    }

    void UpdateSteam(float speed)
    {
        float progress = MathF.Sqrt(MathF.Abs(speed));
        float blown = MathF.CopySign(progress, speed) * WindStrength * Time.Delta;
        face.SetBool(isRunning, MathF.Abs(speed) > .05f);
        steam.Rate = float.Lerp(Waiting, MaxSteamRate, progress);
        // At first it shoots up, clear of what has been built.
        foreach (ref var puff in steam.Particles) puff.Position.X -= blown * puff.Progress;
    }

    void UpdateHum(float speed)
    {
        const float WindFades = 2, Harmonious = .1f;
        float progress = speed / train.sMaxSpeed;
        // Only if a scene lets it go that fast.
        if (speed >= Harmonious) PlaySoundOnTransform(SFX.tsg_train_engine_drive_harmony_loop, Transform);
        else StopSoundOnTransform(SFX.tsg_train_engine_drive_harmony_loop, Transform);
        Sound.Bus(EngineBus).Pitch = progress < MinAudibleSpeed ? 0 : pitch.Evaluate(progress);
        if (progress >= MinWindSpeed == isWindLoopActive) return;
        isWindLoopActive = !isWindLoopActive;
        if (isWindLoopActive) Sound.Restart(SFX.tsg_train_wind_loop, Transform);
        else FadeOutSoundOnTransform(SFX.tsg_train_wind_loop, Transform, WindFades);
    }
}
