namespace Mobbi.Tottle.States;

/// <summary>The base of all who walk by themselves until something is so, or a finger takes them away.</summary>
/// <param name="doOnComplete">Only if it has got what it wanted.</param>
/// <param name="doAlways">However it ends.</param>
public abstract class WalkingState(bool doRun, Action? doOnComplete, Action? doAlways) : AbstractTottleState
{
    const float WalkSpeed = 2;
    const float RunSpeed = 5;

    // The shortest stopping distance: no figure comes to stand exactly on a point.
    const float MinStoppingDistance = .05f;

    protected readonly float speed = doRun ? RunSpeed : WalkSpeed;

    bool didComplete;

    /// <summary>How fast its feet go, at so many units a second.</summary>
    internal static float PaceAt(float speed) => speed * .5f;

    protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());

    /// <summary>As seen from above: no figure gets up to what hangs in the air.</summary>
    protected bool IsWithin(float distance, Vector3 position) =>
        (tottle.Transform.Position - position).With(y: 0).Length() <= MathF.Max(distance, MinStoppingDistance);

    protected void StartWalking()
    {
        animator.WalkingSpeed = PaceAt(speed);
        tottle.head.CanLookAround = false;
    }

    protected void StopWalking()
    {
        animator.WalkingSpeed = 0;
        tottle.head.CanLookAround = true;
    }

    protected void Complete()
    {
        didComplete = true;
        returnState = new IdleState();
    }

    protected void RunCallbacks()
    {
        if (didComplete) doOnComplete?.Invoke();
        doAlways?.Invoke();
    }
}
