namespace Mobbi.Treehouse;

/// <summary>State of a figure that is climbing in a straight line. The player cannot interrupt it.</summary>
/// <param name="doOnComplete">Called when the figure arrives.</param>
/// <param name="doAlways">Called when the state ends, even if the figure has not arrived.</param>
/// <param name="target">Destination. Its position is read once, when the state is created.</param>
/// <param name="duration">Duration of the climb, in seconds.</param>
public sealed class ClimbingState(Transform target, float duration, Action? doOnComplete = null, Action? doAlways = null)
    : AbstractTottleState
{
    static readonly int climbId = Animator.Hash("Climb");

    readonly Vector3 endPosition = target.Position;
    Vector3 startPosition;
    float time;

    protected override bool IsAirborne => true;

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
