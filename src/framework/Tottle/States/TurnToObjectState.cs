namespace Mobbi.Tottle.States;

/// <summary>
/// State in which a figure turns to face an object with a small hop. Ends immediately if the figure already faces it, give or take 30
/// degrees.
/// </summary>
public class TurnToObjectState(Transform targetObject, Action? doOnComplete = null) : AbstractPlayThroughState
{
    // Duration of the figure's rotation, in seconds.
    const float turnDuration = .3f;

    // Delay before the figure starts to rotate, in seconds. The figure leaves the ground only after the start of the hop animation.
    const float pauseDuration = .25f;

    // Minimum angle to the object at which the figure turns, in degrees.
    const float AngleTolerance = 30;

    Quaternion startRotation = Quaternion.Identity;
    Quaternion targetRotation = Quaternion.Identity;
    bool didComplete;

    // Horizontal offset from the figure to the object. Zero if the object was destroyed.
    Vector3 OffsetToTarget => (targetObject.IsAlive() ? targetObject.Position - tottle.Transform.Position : default).With(y: 0);

    /// <summary>
    /// Horizontal angle between the figure's forward direction and the object, in degrees. 0 if the object is directly above or below.
    /// </summary>
    protected float AngleToTarget => Angle.Between(tottle.Transform.Forward.With(y: 0), OffsetToTarget);

    /// <summary>Whether the figure already faces the object, so that it does not have to turn.</summary>
    protected virtual bool IsFacingTarget => AngleToTarget < AngleTolerance;

    internal override bool CanBegin(MobbiTottle tottle) => tottle.IsOnFeet;

    protected override void HandleEnter()
    {
        tottle.CanLookAround = false;
        duration = GetTotalDuration();
        startRotation = tottle.Transform.Rotation;
        targetRotation = Angle.LookRotation(OffsetToTarget);
        if (IsFacingTarget) Complete();
        else Hop();
    }

    /// <summary>Returns the duration of the state in seconds. By default, the length of the hop animation.</summary>
    protected virtual float GetTotalDuration() => GetDuration(AnimationId.HopState);

    protected virtual void Hop()
    {
        animator.IsIdle = false;
        animator.Hop();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        float turnTime = currentTime - pauseDuration;
        if (turnTime is > 0 and < turnDuration) InterpolateRotation(turnTime / turnDuration);
        AdvanceTime(deltaTime);
    }

    protected override void HandleExit()
    {
        if (didComplete) doOnComplete?.Invoke();
    }

    protected override void HandleDragBegin(PointerEvent? pointer) => ExitWith(new DraggingState());

    /// <summary>Creates the state that follows the turn. <see cref="IdleState"/> by default.</summary>
    protected virtual ITottleState? CreateNextState() => new IdleState();

    /// <summary>Interpolates the figure's rotation between the start and the end of the turn.</summary>
    /// <param name="progress">Progress of the turn, from 0 to 1.</param>
    protected void InterpolateRotation(float progress) => tottle.Transform.Rotation = Blend.Lerp(startRotation, targetRotation, progress);

    /// <summary>Advances the timer of the turn, and completes the state when its duration has elapsed.</summary>
    protected void AdvanceTime(float deltaTime)
    {
        currentTime += deltaTime;
        if (IsOver) Complete();
    }

    protected void Complete()
    {
        didComplete = true;
        returnState = CreateNextState();
    }
}
