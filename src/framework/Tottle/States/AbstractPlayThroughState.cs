namespace Mobbi.Tottle.States;

/// <summary>
/// Base class for states that last for a fixed time, usually the length of an animation, and then switch to another state.
/// </summary>
public abstract class AbstractPlayThroughState : AbstractTottleState
{
    /// <summary>
    /// Duration of the state, in seconds. For the length of an animation, use <see cref="AbstractTottleState.GetDuration"/>.
    /// </summary>
    protected float duration;

    protected float currentTime;

    /// <summary>State to enter when this one is over. If null, the figure stays in this state.</summary>
    protected ITottleState? nextState;

    protected internal override bool RequiresGround => true;

    // Negated, so that the state also ends if the duration is NaN.
    protected bool IsOver => !(currentTime < duration);

    protected override void HandleUpdate(float deltaTime)
    {
        currentTime += deltaTime;
        if (IsOver) returnState = nextState;
    }
}
