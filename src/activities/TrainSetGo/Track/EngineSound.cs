using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Lets the engine hum higher the faster it goes, and the wind rush at top speed.</summary>
public sealed class EngineSound : Component
{
    // Shares of the top speed.
    const float Audible = .01f, Windy = .95f;

    static readonly KeyCurve pitch = KeyCurve.Straight((0, .6f), (.7f, 1), (.85f, 1), (1, 1.3f));

    bool isWindLoopActive;

    public TrainController_TSG train = null!;

    protected override void OnStarted()
    {
        PlaySoundOnTransform(SFX.tsg_train_engine_drive_loop, Transform);
        Sound.Bus("Train_Engine").Pitch = 0;
    }

    protected override void OnUpdate()
    {
        const float WindFades = 2;
        if (train.IsParking) return;
        float share = MathF.Abs(train.CurrentSpeed) / train.sMaxSpeed;
        Sound.Bus("Train_Engine").Pitch = share < Audible ? 0 : pitch.At(share);
        if (share >= Windy == isWindLoopActive) return;
        isWindLoopActive = !isWindLoopActive;
        if (isWindLoopActive) Sound.PlayAgain(SFX.tsg_train_wind_loop, Transform);
        else FadeOutSoundOnTransform(SFX.tsg_train_wind_loop, Transform, WindFades);
    }
}
