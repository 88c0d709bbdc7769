namespace Mobbi.Tottle.States;

/// <summary>Turns to something with a little hop. Whoever looks there already, or nearly, just idles.</summary>
public class TurnToObjectState(Transform targetObject, Action? doOnComplete = null) : AbstractPlayThroughState
{
    // The hop leaves the ground after the pause.
    const float turnDuration = .3f;
    const float pauseDuration = .25f;

    // Degrees: by less than that it does not turn.
    protected const float AngleTolerance = 30;

    protected Quaternion startRotation = Quaternion.Identity;
    protected Quaternion targetRotation = Quaternion.Identity;

    bool didComplete;

    // Along the ground.
    Vector3 OffsetToTarget => (targetObject.IsAlive() ? targetObject.Position - tottle.Transform.Position : default).With(y: 0);

    /// <summary>Degrees from where it looks to where it should; none if that is straight above or below.</summary>
    protected float AngleToTarget => Angle.Between(tottle.Transform.Forward.With(y: 0), OffsetToTarget);

    protected override void HandleEnter()
    {
        tottle.head.CanLookAround = false;
        duration = DurationOf(AnimationId.HopState);
        Aim();
        if (AngleToTarget < AngleTolerance)
        {
            Complete();
            return;
        }
        animator.IsIdle = false;
        animator.Hop();
    }

    protected override void HandleUpdate(float deltaTime)
    {
        float angle = currentTime - pauseDuration;
        if (angle is > 0 and < turnDuration) Turn(angle / turnDuration);
        Go(deltaTime);
    }

    protected override void HandleExit()
    {
        if (didComplete) doOnComplete?.Invoke();
    }

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());

    /// <summary>What comes when it looks there.</summary>
    protected virtual ITottleState? Successor() => new IdleState();

    protected void Aim()
    {
        startRotation = tottle.Transform.Rotation;
        targetRotation = Angle.LookRotation(OffsetToTarget);
    }

    protected void Turn(float progress) => tottle.Transform.Rotation = Blend.Lerp(startRotation, targetRotation, progress);

    protected void Go(float deltaTime)
    {
        currentTime += deltaTime;
        if (IsOver) Complete();
    }

    protected void Complete()
    {
        didComplete = true;
        returnState = Successor();
    }
}
