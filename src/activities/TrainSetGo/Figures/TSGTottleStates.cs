using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

public static class TSGTottleStates
{
    /// <summary>Whirls round, with somebody in its arms.</summary>
    public sealed class SpinningState(ITottleState? nextState, Action? doOnComplete = null, Action? doAlways = null)
        : MovementState(SpinState, SpinTrigger, nextState, doOnComplete, doAlways)
    {
        const float FallbackDuration = 2;

        static readonly int SpinState = Animator.Hash("Spinning"), SpinTrigger = Animator.Hash("Spin");

        protected override void HandleEnter()
        {
            Log.Info("Handle Enter");
            base.HandleEnter();
            if (duration > 0) return;
            Log.Warning("Invalid animation timing. Using fallback duration.");
            duration = FallbackDuration;
        }

        protected override void HandleExit()
        {
            if (IsOver) Log.Info("Handle Update");
            Log.Info("Handle Exit");
            animator.IsHoldingItem = false;
            base.HandleExit();
        }
    }
}
