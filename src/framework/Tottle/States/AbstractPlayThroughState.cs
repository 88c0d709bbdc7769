namespace Mobbi.Tottle.States;

/// <summary>Base class for states with a fixed duration, usually the length of an animation, which are followed by another state.</summary>
public abstract class AbstractPlayThroughState : AbstractTottleState
{
    /// <summary>Duration of the state in seconds. See <see cref="AbstractTottleState.GetDuration"/>.</summary>
    protected float duration;

    protected float currentTime;

    /// <summary>State that follows this one. If null, this state continues.</summary>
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
