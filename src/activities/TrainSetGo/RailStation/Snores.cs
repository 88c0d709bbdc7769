using Mobbi.AttachPoints;
using Mobbi.Tottle.States;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>A nap on a seat: a yawn, snores with little z's, and a start. One that nobody sees is silent.</summary>
public sealed class Snores : Component
{
    // Seconds from one to the next, as the sleeper's chest goes.
    const float Breath = 4;

    public AttachPoint seat = null!;

    public ParticleSystem letters = null!;

    ITottleState? seen;
    float untilSnore;

    protected override void OnUpdate()
    {
        var state = seat.Attached is TSG_Tottle { IsVisible: true } sleeper ? sleeper.CurrentState : null;
        if (state != seen) HandleChange(state);
        seen = state;
        if (state is not SleepingState_RAIL || (untilSnore -= Time.Delta) > 0) return;
        untilSnore = Breath;
        PlaySoundOnTransform(VO.character_snore, Transform);
    }

    void HandleChange(ITottleState? state)
    {
        untilSnore = 0;
        StopSoundOnTransform(VO.character_snore, Transform);
        if (state is SleepingState_RAIL) letters.Play();
        else letters.Stop();
        if (state is FallingAsleepState_RAIL) PlaySoundOnTransform(VO.character_yawn, Transform);
        if (state is WakingUpState_RAIL) PlaySoundOnTransform(VO.character_startled, Transform);
    }
}
