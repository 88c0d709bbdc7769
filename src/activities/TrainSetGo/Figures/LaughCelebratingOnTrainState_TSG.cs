using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Cheers and laughs on a seat of the train.</summary>
public sealed class LaughCelebratingOnTrainState_TSG(ITottleState? nextState) : CelebratingState(nextState)
{
    static readonly int animationState = Animator.Hash("Sitting-LaughCelebrating-Train"),
        animationTrigger = Animator.Hash("LaughCelebrateInTrain");

    protected override void HandleEnter() => Play(animationState, () => animator.SetTrigger(animationTrigger, false, .15f));
}
