using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Controls the steam, the sounds and the face of the engine.</summary>
public sealed class EngineEffects : Component
{
    const string EngineBus = "Train_Engine";

    // Puffs of steam per second, while the train stands and at top speed.
    const float MinSteamRate = .5f;
    const float MaxSteamRate = 6;

    // Speed at which steam drifts backwards at top speed, in units per second. Steam that stays in place would be off the screen before it
    // forms a cloud.
    const float WindStrength = 20;

    // Fractions of the top speed from which the engine and the wind can be heard.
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
        float strength = MathF.Sqrt(MathF.Abs(speed));
        float drift = MathF.CopySign(strength, speed) * WindStrength * Time.Delta;
        face.SetBool(isRunning, MathF.Abs(speed) > .05f);
        steam.Rate = float.Lerp(MinSteamRate, MaxSteamRate, strength);
        // Young puffs hardly drift, so that they rise clear of the bricks.
        foreach (ref var puff in steam.Particles) puff.Position.X -= drift * puff.Progress;
    }

    void UpdateHum(float speed)
    {
        const float WindFadeSeconds = 2;
        const float MinHarmonySpeed = .1f;
        // The harmony can only be heard if a scene allows the train to go that fast.
        if (speed >= MinHarmonySpeed) PlaySoundOnTransform(SFX.tsg_train_engine_drive_harmony_loop, Transform);
        else StopSoundOnTransform(SFX.tsg_train_engine_drive_harmony_loop, Transform);
        float relativeSpeed = speed / train.sMaxSpeed;
        Sound.Bus(EngineBus).Pitch = relativeSpeed < MinAudibleSpeed ? 0 : pitch.Evaluate(relativeSpeed);
        bool isWindAudible = relativeSpeed >= MinWindSpeed;
        if (isWindAudible == isWindLoopActive) return;
        isWindLoopActive = isWindAudible;
        if (isWindLoopActive) Sound.Restart(SFX.tsg_train_wind_loop, Transform);
        else FadeOutSoundOnTransform(SFX.tsg_train_wind_loop, Transform, WindFadeSeconds);
    }
}
