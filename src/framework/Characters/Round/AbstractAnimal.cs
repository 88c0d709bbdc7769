namespace Mobbi;

/// <summary>
/// Base class of <see cref="Animal"/> for everything an animal does without the player: walking with acceleration and braking, carrying a
/// rider and looking around.
/// </summary>
public abstract class AbstractAnimal : TouchableCharacter
{
    protected static readonly int toWalkTransitionHash = Animator.Hash("ToWalk");

    /// <summary>Renderer used to check whether the animal is visible. By default, the first one on the object or its children.</summary>
    public Renderer? bodyRenderer;

    /// <summary>Acceleration of the animal when it starts to walk, in units per second squared.</summary>
    public float acceleration = 5;

    /// <summary>
    /// Deceleration of the animal as it approaches its destination, in units per second squared. Not a force, despite its name.
    /// </summary>
    public float breakingForce = 5;

    protected Coroutine? walk;

    readonly BrakingWalk brakingWalk;
    Vector3 previousBodyPosition;
    bool wasVisible;

    protected AbstractAnimal() => brakingWalk = new(this);

    public Vector3 BodyVelocity => bodyVelocity;

    /// <summary>Person riding the animal, or null.</summary>
    public Human? MountedHuman { get; set; }

    public bool IsVisible => bodyRenderer.IsAlive() && bodyRenderer.IsVisible;

    /// <summary>Speed of the walk animation, in units per second. Also sets the speed of the rider's animation.</summary>
    public override float CurrentWalkSpeed
    {
        set
        {
            base.CurrentWalkSpeed = value;
            MountedHuman.AliveOrNull()?.SetRodeoSpeed(value);
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!bodyRenderer.IsAlive()) bodyRenderer = this.GetInChildren<Renderer>(includeInactive: true);
    }

    protected override void OnStarted()
    {
        CreateNeck();
        previousBodyPosition = Transform.Position;
        wasVisible = IsVisible;
        IsInitialized = true;
        StartLookingAround();
    }

    /// <summary>Restarts the coroutines that stopped when the animal was deactivated.</summary>
    protected override void OnEnabled()
    {
        if (!IsInitialized) return;
        StartLookingAround();
        ResumeFall();
    }

    /// <summary>Coroutine that waits until the animal has been initialised, then invokes <paramref name="callback"/>.</summary>
    public IEnumerator<Wait> WhenInitialized(Action? callback)
    {
        while (!IsInitialized) yield return Wait.NextFrame;
        callback?.Invoke();
    }

    protected override void OnUpdate()
    {
        bool isVisible = IsVisible;
        if (isVisible == wasVisible) return;
        wasVisible = isVisible;
        if (isVisible) OnBecomeVisible();
        else OnBecomeInvisible();
    }

    /// <summary>Called when the animal becomes visible to a camera. Resets its neck to the rest pose.</summary>
    protected virtual void OnBecomeVisible() => ResetNeckRotations();

    protected virtual void OnBecomeInvisible() { }

    protected override void OnPhysicsStep()
    {
        bodyVelocity = (Transform.Position - previousBodyPosition) / Time.PhysicsStep;
        previousBodyPosition = Transform.Position;
    }

    protected override void OnLateUpdate() => LookAtTarget();

    /// <summary>Makes the animal walk to a position in a straight line. Replaces the current walk.</summary>
    /// <param name="callback">Called on arrival. Not called if the walk is stopped or replaced.</param>
    public void WalkTo(Vector3 targetPosition, Action? callback = null) =>
        Restart(ref walk, brakingWalk.GoTo(targetPosition, callback));

    /// <summary>Whether the animal has to start braking now to stop within a given distance.</summary>
    /// <param name="distance">Remaining distance, in units.</param>
    public bool ShouldBreak(float distance) => ShouldBreak(distance, currentWalkSpeed);

    /// <inheritdoc cref="ShouldBreak(float)"/>
    public bool ShouldBreak(float distance, float walkSpeed) => walkSpeed * walkSpeed / (2 * breakingForce) >= distance;

    /// <summary>Whether the animal is walking or starting to walk.</summary>
    public bool IsWalking() =>
        animator is not null && (animator.IsInState(walkAnimatorStateHash) || animator.IsTakingTransition(toWalkTransitionHash));

    public void StopWalking()
    {
        walk?.Stop();
        CurrentWalkSpeed = 0;
    }

    public virtual void ToIdle()
    {
        animator?.SetTrigger(idleAnimatorStateHash);
        StopWalking();
        OpenEyes();
    }

    /// <summary>Frightens the animal. Does nothing by default.</summary>
    public virtual void FreakOut(Transform freakSourceTransform) { }

    /// <summary>Resets the necks of the animal and its rider to the rest pose immediately, without easing.</summary>
    public override void ResetNeckRotations()
    {
        base.ResetNeckRotations();
        MountedHuman.AliveOrNull()?.ResetNeckRotations();
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        StopWalking();
    }
}
