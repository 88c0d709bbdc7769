using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Lets the engine hum higher the faster it goes, and the wind rush at top speed.</summary>
public sealed class EngineSound : Component
{
    const string EngineBus = "Train_Engine";

    // Shares of the top speed.
    const float Audible = .01f, Cruising = .7f, Rushing = .85f, Windy = .95f;

    bool isWindLoopActive;

    public TrainController_TSG train = null!;

    protected override void OnStarted()
    {
        PlaySoundOnTransform(SFX.tsg_train_engine_drive_loop, Transform);
        Sound.Bus(EngineBus).Pitch = 0;
    }

    protected override void OnUpdate()
    {
        const float WindFades = 2;
        if (train.IsParking) return;
        float speed = MathF.Abs(train.CurrentSpeed), share = speed / train.sMaxSpeed;
        // Only if a scene lets it go that fast.
        if (speed >= .1f) PlaySoundOnTransform(SFX.tsg_train_engine_drive_harmony_loop, Transform);
        else StopSoundOnTransform(SFX.tsg_train_engine_drive_harmony_loop, Transform);
        Sound.Bus(EngineBus).Pitch = PitchAt(share);
        if (share >= Windy == isWindLoopActive) return;
        isWindLoopActive = !isWindLoopActive;
        if (isWindLoopActive) Sound.PlayAgain(SFX.tsg_train_wind_loop, Transform);
        else FadeOutSoundOnTransform(SFX.tsg_train_wind_loop, Transform, WindFades);
    }

    static float PitchAt(float share) => share switch
    {
        < Audible => 0,
        <= Cruising => .6f + .4f * share / Cruising,
        < Rushing => 1,
        _ => 1 + .3f * MathF.Min((share - Rushing) / (1 - Rushing), 1),
    };
}
