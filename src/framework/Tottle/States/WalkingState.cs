namespace Mobbi.Tottle.States;

/// <summary>
/// Base class for states in which a figure walks or runs until a condition is met, such as its arrival. Dragging the figure interrupts it.
/// </summary>
/// <param name="doOnComplete">Called when the condition is met, for instance on arrival.</param>
/// <param name="doAlways">Called when the state ends for any reason.</param>
public abstract class WalkingState(bool doRun, Action? doOnComplete, Action? doAlways) : AbstractTottleState
{
    // Speed of a walking figure, in units per second.
    const float WalkSpeed = 2;

    // Speed of a running figure, in units per second.
    const float RunSpeed = 5;

    // Playback speed of the walk animation at a speed of 1 unit per second.
    const float AnimationSpeedPerUnit = .5f;

    // Minimum distance from its target at which a walking figure stops, in units, because figures never stop exactly at a point.
    const float MinStoppingDistance = .05f;

    protected readonly float speed = doRun ? RunSpeed : WalkSpeed;

    bool didComplete;

    internal override bool StopsWhenAttached => true;

    internal override bool CanBegin(MobbiTottle tottle) => tottle.IsOnFeet;

    /// <summary>Returns the playback speed of the walk animation that matches a movement speed in units per second.</summary>
    internal static float AnimationSpeedAt(float speed) => speed * AnimationSpeedPerUnit;

    protected override void HandleDragBegin(PointerEvent? pointer) => ExitWith(new DraggingState());

    /// <summary>
    /// Whether the horizontal distance from the figure to a position is within a limit. Height is ignored, because the target may be in
    /// mid-air.
    /// </summary>
    protected bool IsWithin(float distance, Vector3 position) =>
        (tottle.Transform.Position - position).With(y: 0).Length() <= MathF.Max(distance, MinStoppingDistance);

    protected void StartWalking()
    {
        animator.WalkingSpeed = AnimationSpeedAt(speed);
        tottle.CanLookAround = false;
    }

    protected void StopWalking()
    {
        animator.WalkingSpeed = 0;
        tottle.CanLookAround = true;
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
