namespace Mobbi.Tottle.States;

/// <summary>State in which a figure plays a triggered animation. Calls back when the animation has ended.</summary>
/// <param name="movement">Hash of the animator state that determines the duration. See <see cref="Animator.Hash"/>.</param>
/// <param name="trigger">Hash of the trigger that starts the animation.</param>
/// <param name="doOnComplete">Called when the animation has been played to its end.</param>
/// <param name="doAlways">Called when the state ends for any reason.</param>
/// <example section="Characters" seen="TrainSetGo/TrainWash">`figure.TrySetState(new MovementState(…))`</example>
public class MovementState(int movement, int trigger, ITottleState? nextState, Action? doOnComplete = null, Action? doAlways = null)
    : OneShotState(nextState)
{
    /// <summary>
    /// Creates a state in which a figure plays a triggered animation. Takes the names of the animator state and the trigger instead of
    /// their hashes.
    /// </summary>
    public MovementState(string movement, string trigger, ITottleState? nextState, Action? doOnComplete = null, Action? doAlways = null)
        : this(Animator.Hash(movement), Animator.Hash(trigger), nextState, doOnComplete, doAlways) { }

    protected override void HandleEnter() => PlayAnimation(movement, () => animator.SetTrigger(trigger));

    protected override void HandleExit()
    {
        tottle.CanLookAround = true;
        if (IsOver) doOnComplete?.Invoke();
        doAlways?.Invoke();
    }
}
