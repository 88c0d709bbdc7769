using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Steam, sounds and facial animation of the engine.</summary>
public sealed class EngineEffects : Component
{
    const string EngineBus = "Train_Engine";

    static readonly int isRunning = Animator.Hash("IsRunning");

    static readonly KeyframeCurve pitch = KeyframeCurve.Linear((0, .6f), (.7f, 1), (.85f, 1), (1, 1.3f));

    public TrainController_TSG train = null!;

    public Animator face = null!;

    public ParticleSystem steam = null!;

    bool isWindLoopActive;

    protected override void OnStarted()
    {
        PlaySoundOnTransform(SFX.tsg_train_engine_drive_loop, Transform);
        Sound.GetBus(EngineBus).Pitch = 0;
    }

    public void PlayToot()
    {
        const int PuffsPerToot = 4;
        Sound.Restart(SFX.tsg_train_choochoo, Transform);
        face.SetTrigger("Toot");
        steam.Emit(PuffsPerToot);
    }

    protected override void OnUpdate()
    {
        UpdateFace(train.VisibleSpeed);
        UpdateSteam(train.VisibleSpeed);
        if (!train.IsParking) UpdateEngineSound(MathF.Abs(train.sSpeed));
    }

    void UpdateFace(float speed)
    {
        // Minimum speed of the train at which the engine's face looks as if it was driving, as a fraction of the top speed.
        const float MinRunningSpeed = .05f;
        face.SetBool(isRunning, MathF.Abs(speed) > MinRunningSpeed);
    }

    void UpdateSteam(float speed)
    {
        // Emission rate of the engine's steam while the train is stationary, in puffs per second.
        const float MinSteamRate = .5f;
        // Emission rate of the engine's steam at top speed, in puffs per second.
        const float MaxSteamRate = 6;
        // Backward drift of the engine's steam at top speed, in units per second. Without it, the puffs would be off the screen before they
        // form a cloud.
        const float WindStrength = 20;
        float strength = MathF.Sqrt(MathF.Abs(speed));
        float drift = MathF.CopySign(strength, speed) * WindStrength * Time.Delta;
        steam.Rate = float.Lerp(MinSteamRate, MaxSteamRate, strength);
        // The drift increases with the age of a puff of steam, so that new puffs rise clear of the bricks.
        foreach (ref var puff in steam.Particles) puff.Position.X -= drift * puff.Progress;
    }

    void UpdateEngineSound(float speed)
    {
        // Minimum speed of the train at which the engine can be heard, as a fraction of the top speed.
        const float MinAudibleSpeed = .01f;
        // Minimum speed of the train at which the wind can be heard, as a fraction of the top speed.
        const float MinWindSpeed = .95f;
        UpdateHarmony(speed);
        float relativeSpeed = speed / train.sMaxSpeed;
        Sound.GetBus(EngineBus).Pitch = relativeSpeed < MinAudibleSpeed ? 0 : pitch.Evaluate(relativeSpeed);
        SetWindLoopActive(relativeSpeed >= MinWindSpeed);
    }

    // Plays the harmony loop while the train is very fast. The default top speed is too low for this sound.
    void UpdateHarmony(float speed)
    {
        // Minimum speed of the train for the harmony loop, as a fraction of the line's length per second.
        const float MinHarmonySpeed = .1f;
        if (speed >= MinHarmonySpeed) PlaySoundOnTransform(SFX.tsg_train_engine_drive_harmony_loop, Transform);
        else StopSoundOnTransform(SFX.tsg_train_engine_drive_harmony_loop, Transform);
    }

    void SetWindLoopActive(bool isActive)
    {
        const float FadeSeconds = 2;
        if (isActive == isWindLoopActive) return;
        isWindLoopActive = isActive;
        if (isActive) Sound.Restart(SFX.tsg_train_wind_loop, Transform);
        else FadeOutSoundOnTransform(SFX.tsg_train_wind_loop, Transform, FadeSeconds);
    }
}
