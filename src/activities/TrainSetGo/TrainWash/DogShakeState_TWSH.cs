using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>A dog shakes itself, from its nose to its tail.</summary>
public sealed class DogShakeState_TWSH(ITottleState? nextState, Action? doOnComplete)
    : MovementState(animationState, animationTrigger, nextState, doOnComplete)
{
    static readonly int animationState = Animator.Hash("Shaking"), animationTrigger = Animator.Hash("Shake");
}
