using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Cheers on a seat of the train.</summary>
public sealed class CelebratingOnTrainState_TSG(ITottleState? nextState) : CelebratingState(nextState)
{
    static readonly int animationState = Animator.Hash("Sitting-Celebrating-Train"), animationTrigger = Animator.Hash("CelebrateInTrain");

    protected override void HandleEnter() => Play(animationState, () => animator.SetTrigger(animationTrigger, false, .15f));
}
