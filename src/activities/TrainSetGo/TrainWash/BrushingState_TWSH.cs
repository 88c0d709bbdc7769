using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Scrubs with the brush in its hand.</summary>
public sealed class BrushingState_TWSH(ITottleState? nextState, Action? doOnComplete, Action? doAlways)
    : MovementState(animationState, animationTrigger, nextState, doOnComplete, doAlways)
{
    static readonly int animationState = Animator.Hash("Brushing"), animationTrigger = Animator.Hash("Brush");
}
