namespace Mobbi.Tottle.States;

/// <summary>The base of what takes its time, as a rule that of a movement, and then gives way to the next.</summary>
public abstract class AbstractPlayThroughState : AbstractTottleState
{
    /// <summary>In seconds; see <see cref="AbstractTottleState.DurationOf"/>.</summary>
    protected float duration;

    protected float currentTime;

    /// <summary>Without one it goes on.</summary>
    protected ITottleState? nextState;

    protected internal override bool RequiresGround => true;

    // Written like this, it also ends if the duration is not a number.
    protected bool IsOver => !(currentTime < duration);

    protected override void HandleUpdate(float deltaTime)
    {
        currentTime += deltaTime;
        if (IsOver) returnState = nextState;
    }
}
