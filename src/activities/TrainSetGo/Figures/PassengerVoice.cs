using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Lets a person be heard eating, laughing and taking fright.</summary>
public class PassengerVoice : Component
{
    public TSG_Tottle? tottle;

    ITottleState? heard;

    protected override void OnLateUpdate()
    {
        if (tottle!.CurrentState == heard) return;
        heard = tottle.CurrentState;
        if (SoundOf(heard) is { } sound && Transform.IsInEarshot()) PlaySoundOnTransform(sound, Transform);
    }

    static string? SoundOf(ITottleState? state) => state switch
    {
        EatingState => VO.character_munch_short,
        DrinkingState => VO.character_drink_sip,
        FreakingState => VO.character_freak_out,
        LaughingState => VO.character_laugh,
        FartingState => VO.character_farts,
        WavingState or SittingWavingState => VO.character_wave,
        JumpingState => SFX.rem_jump,
        LandingState => SFX.rem_mobbi_drop_character,
        _ => null,
    };
}
