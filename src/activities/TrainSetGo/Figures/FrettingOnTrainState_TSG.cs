using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Worries on a seat of the train.</summary>
public sealed class FrettingOnTrainState_TSG(ITottleState? nextState) : FrettingState(nextState)
{
    static readonly int animationState = Animator.Hash("Sitting-Fretting-Train"), animationTrigger = Animator.Hash("FretInTrain");

    protected override void HandleEnter() => Play(animationState, () => animator.SetTrigger(animationTrigger, false, .15f));
}
