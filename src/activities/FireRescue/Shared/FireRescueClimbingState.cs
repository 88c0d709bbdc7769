namespace Mobbi.FireRescue;

/// <summary>Climbs straight to where the target was when it made up its mind.</summary>
/// <param name="duration">Seconds.</param>
/// <param name="doOnComplete">Only if it arrives.</param>
/// <param name="doAlways">However it ends.</param>
sealed class FireRescueClimbingState(Transform climbTarget, float duration, Action? doOnComplete = null, Action? doAlways = null)
    : AbstractTottleState
{
    readonly Vector3 endPosition = climbTarget.Position;
    Vector3 startPosition;
    float time;

    protected override bool IsUnderWay => true;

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
        tottle.Transform.Position = time < duration ? Blend.Lerp(startPosition, endPosition, time / duration) : endPosition;
        if (time >= duration) returnState = new IdleState();
    }

    protected override void HandleExit()
    {
        tottle.head.ResetNeckRotations();
        tottle.head.CanLookAround = true;
        if (time >= duration) doOnComplete?.Invoke();
        doAlways?.Invoke();
    }
}
