namespace Mobbi.FireRescue;

/// <summary>Climbing state, which moves a figure in a straight line to a fixed target position.</summary>
/// <param name="duration">Duration of the climb, in seconds.</param>
/// <param name="doOnComplete">Called when the figure arrives.</param>
/// <param name="doAlways">Called when the state ends, even if the figure has not arrived.</param>
sealed class FireRescueClimbingState(Transform climbTarget, float duration, Action? doOnComplete = null, Action? doAlways = null)
    : AbstractTottleState
{
    readonly Vector3 endPosition = climbTarget.Position;
    Vector3 startPosition;
    float time;

    protected override bool IsAirborne => true;

    protected override void HandleEnter()
    {
        tottle.Detach();
        startPosition = tottle.Transform.Position;
        animator.SetTrigger(AnimationId.ClimbTrigger);
        tottle.head.CanLookAround = false;
    }

    protected override void HandleUpdate(float deltaTime)
    {
        time += deltaTime;
        bool hasArrived = time >= duration;
        tottle.Transform.Position = hasArrived ? endPosition : Blend.Lerp(startPosition, endPosition, time / duration);
        if (hasArrived) returnState = new IdleState();
    }

    protected override void HandleExit()
    {
        tottle.head.ResetNeckRotations();
        tottle.head.CanLookAround = true;
        if (time >= duration) doOnComplete?.Invoke();
        doAlways?.Invoke();
    }
}
