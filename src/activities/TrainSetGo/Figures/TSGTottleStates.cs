using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

public static class TSGTottleStates
{
    /// <summary>State of a figure that spins round with a pet in its arms.</summary>
    public sealed class SpinningState(ITottleState? nextState, Action? doOnComplete = null, Action? doAlways = null)
        : MovementState("Spinning", "Spin", nextState, doOnComplete, doAlways)
    {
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

/// <summary>Base class for states in which a seated rider on the train shows an emotion.</summary>
public abstract class OnTrainState(string movement, string trigger, ITottleState? nextState) : MovementState(movement, trigger, nextState);

public sealed class CelebratingOnTrainState_TSG(ITottleState? nextState)
    : OnTrainState("Sitting-Celebrating-Train", "CelebrateInTrain", nextState);

public sealed class LaughCelebratingOnTrainState_TSG(ITottleState? nextState)
    : OnTrainState("Sitting-LaughCelebrating-Train", "LaughCelebrateInTrain", nextState);

public sealed class FrettingOnTrainState_TSG(ITottleState? nextState)
    : OnTrainState("Sitting-Fretting-Train", "FretInTrain", nextState);

/// <summary>State of a figure that scrubs with a brush.</summary>
public sealed class BrushingState_TWSH(ITottleState? nextState, Action? doOnComplete, Action? doAlways)
    : MovementState("Brushing", "Brush", nextState, doOnComplete, doAlways);

/// <summary>State of a dog that shakes itself from nose to tail.</summary>
public sealed class DogShakeState_TWSH(ITottleState? nextState, Action? doOnComplete)
    : MovementState("Shaking", "Shake", nextState, doOnComplete);

/// <summary>State of a flying bird. Lasts until another state replaces it.</summary>
public sealed class FlyingState_TSG : AbstractTottleState
{
    protected override void HandleEnter()
    {
        tottle.head.CanLookAround = false;
        animator.SetLeftArmLiftAmount(.5f);
        animator.SetTrigger(Animator.Hash("Flying"), autoReset: true);
        animator.IsIdle = false;
    }

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit() { }
}
