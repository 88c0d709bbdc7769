namespace Mobbi.Tottle.States;

/// <summary>State in which a figure plays an animation once, started by an animator trigger.</summary>
/// <param name="stateHash">Hash of the animator state that determines the duration. See <see cref="Animator.Hash"/>.</param>
/// <param name="triggerHash">Hash of the trigger that starts the animation.</param>
/// <param name="doOnComplete">Called when the animation is complete. Not called if it was interrupted.</param>
/// <param name="doAlways">Called when the state ends, even if the animation was interrupted.</param>
/// <example section="Characters" seen="TrainSetGo/TrainWash">`figure.TrySetState(new MovementState(…))`</example>
public class MovementState(int stateHash, int triggerHash, ITottleState? nextState, Action? doOnComplete = null, Action? doAlways = null)
    : OneShotState(nextState)
{
    /// <summary>
    /// Creates a state in which a figure plays an animation once. Takes the names of the animator state and trigger instead of their
    /// hashes.
    /// </summary>
    public MovementState(string stateName, string triggerName, ITottleState? nextState, Action? doOnComplete = null,
        Action? doAlways = null)
        : this(Animator.Hash(stateName), Animator.Hash(triggerName), nextState, doOnComplete, doAlways) { }

    protected override void HandleEnter() => PlayAnimation(stateHash, () => animator.SetTrigger(triggerHash));

    protected override void HandleExit()
    {
        tottle.CanLookAround = true;
        if (IsOver) doOnComplete?.Invoke();
        doAlways?.Invoke();
    }
}
