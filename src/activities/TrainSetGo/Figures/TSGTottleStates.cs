using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

public static class TSGTottleStates
{
    /// <summary>Whirls round, with somebody in its arms.</summary>
    public sealed class SpinningState(ITottleState? nextState, Action? doOnComplete = null, Action? doAlways = null)
        : MovementState(SpinState, SpinTrigger, nextState, doOnComplete, doAlways)
    {
        static readonly int SpinState = Animator.Hash("Spinning"), SpinTrigger = Animator.Hash("Spin");

        protected override void HandleEnter()
        {
            base.HandleEnter();
            if (duration > 0) return;
            Log.Warning("Invalid animation timing. Using fallback duration.");
            duration = 2;
        }

        protected override void HandleExit()
        {
            animator.IsHoldingItem = false;
            base.HandleExit();
        }
    }
}
