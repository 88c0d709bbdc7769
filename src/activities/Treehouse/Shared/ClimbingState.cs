namespace Mobbi.Treehouse;

/// <summary>Climbs straight to where the target was when it set out. No finger stops it on the way.</summary>
/// <param name="doOnComplete">Only if it arrives.</param>
/// <param name="doAlways">However it ends.</param>
public sealed class ClimbingState(Transform target, float duration, Action? doOnComplete = null, Action? doAlways = null)
    : AbstractTottleState
{
    static readonly int climbId = Animator.Hash("Climb");

    readonly Vector3 endPosition = target.Position;
    Vector3 startPosition;
    float time;

    protected override bool IsUnderWay => true;

    protected override void HandleEnter()
    {
        tottle.Detach();
        startPosition = tottle.Transform.Position;
        animator.SetTrigger(climbId);
        tottle.CanLookAround = false;
    }

    protected override void HandleUpdate(float deltaTime)
    {
        time += deltaTime;
        tottle.Transform.Position = Blend.Lerp(startPosition, endPosition, time / duration);
        if (time >= duration) returnState = new IdleState();
    }

    protected override void HandleExit()
    {
        tottle.ResetNeck();
        tottle.CanLookAround = true;
        if (time >= duration) doOnComplete?.Invoke();
        doAlways?.Invoke();
    }
}
