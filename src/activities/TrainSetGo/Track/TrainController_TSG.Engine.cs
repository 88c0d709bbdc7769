using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// What it sounds like.
public partial class TrainController_TSG
{
    const string EngineBus = "Train_Engine";

    // Shares of the top speed.
    const float Audible = .01f, Cruising = .7f, Rushing = .85f, Windy = .95f;

    const float WindFades = 2;

    bool isWindLoopActive;

    void SoundEngine()
    {
        // Only if a scene lets it go that fast.
        if (MathF.Abs(sSpeed) >= .1f) PlaySoundOnTransform(SFX.tsg_train_engine_drive_harmony_loop, Transform);
        else StopSoundOnTransform(SFX.tsg_train_engine_drive_harmony_loop, Transform);
        float share = ShareOfTopSpeed;
        Sound.Bus(EngineBus).Pitch = PitchAt(share);
        if (share >= Windy == isWindLoopActive) return;
        isWindLoopActive = !isWindLoopActive;
        if (isWindLoopActive) Sound.PlayAgain(SFX.tsg_train_wind_loop, Transform);
        else FadeOutSoundOnTransform(SFX.tsg_train_wind_loop, Transform, WindFades);
    }

    /// <param name="share">How fast it goes, as a share of its top speed.</param>
    static float PitchAt(float share) => share switch
    {
        < Audible => 0,
        <= Cruising => .6f + .4f * share / Cruising,
        < Rushing => 1,
        _ => 1 + .3f * (share - Rushing) / (1 - Rushing),
    };
}
