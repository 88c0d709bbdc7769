namespace Mobbi.Tottle.States;

/// <summary>Plays one movement of the figure's animator, tells when that has ended, and goes on.</summary>
/// <param name="movement">The state of the animator that it lasts as long as, by its number: see <see cref="Animator.Hash"/>.</param>
/// <param name="trigger">What starts it.</param>
/// <param name="doOnComplete">Only if it was played to its end.</param>
/// <param name="doAlways">However it ends.</param>
/// <example when="Meets people and animals" seen="TrainSetGo/TrainWash"/>
public class MovementState(int movement, int trigger, ITottleState? nextState, Action? doOnComplete = null, Action? doAlways = null)
    : OneShotState(nextState)
{
    /// <summary>The same by their names.</summary>
    public MovementState(string movement, string trigger, ITottleState? nextState, Action? doOnComplete = null, Action? doAlways = null)
        : this(Animator.Hash(movement), Animator.Hash(trigger), nextState, doOnComplete, doAlways) { }

    protected override void HandleEnter() => Play(movement, () => animator.SetTrigger(trigger));

    protected override void HandleExit()
    {
        tottle.head.CanLookAround = true;
        if (IsOver) doOnComplete?.Invoke();
        doAlways?.Invoke();
    }
}
