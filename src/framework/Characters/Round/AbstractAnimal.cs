namespace Mobbi;

/// <summary>
/// Base class of <see cref="Animal"/> with the animal's own behaviour, independent of the player: it walks to positions, accelerates and
/// brakes, carries a rider, and looks around.
/// </summary>
public abstract class AbstractAnimal : TouchableCharacter
{
    protected static readonly int toWalkTransitionHash = Animator.Hash("ToWalk");

    /// <summary>Renderer that determines whether the animal is visible. By default, the first one on the object or its children.</summary>
    public Renderer? bodyRenderer;

    /// <summary>Acceleration of the walking animal, in units per second squared.</summary>
    public float acceleration = 5;

    /// <summary>Deceleration when the animal approaches its destination, in units per second squared.</summary>
    public float breakingForce = 5;

    protected Coroutine? walk;

    readonly BrakingWalk brakingWalk;
    Vector3 previousBodyPosition;
    bool wasVisible;

    protected AbstractAnimal() => brakingWalk = new(this);

    public Vector3 BodyVelocity => bodyVelocity;

    /// <summary>Person who rides the animal, or null.</summary>
    public Human? MountedHuman { get; set; }

    public bool IsVisible => bodyRenderer.IsAlive() && bodyRenderer.IsVisible;

    /// <summary>Speed of the animal's walk animation, in units per second. Also applied to the rider's animation.</summary>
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

    /// <summary>Restarts the coroutines that were stopped when the object was deactivated.</summary>
    protected override void OnEnabled()
    {
        if (!IsInitialized) return;
        StartLookingAround();
        ResumeFall();
    }

    /// <summary>Coroutine that waits until the animal has been initialised, and then calls <paramref name="callback"/>.</summary>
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

    /// <summary>Resets the neck of the animal to its rest pose. Called when the animal becomes visible to a camera.</summary>
    protected virtual void OnBecomeVisible() => ResetNeckRotations();

    protected virtual void OnBecomeInvisible() { }

    protected override void OnPhysicsStep()
    {
        bodyVelocity = (Transform.Position - previousBodyPosition) / Time.PhysicsStep;
        previousBodyPosition = Transform.Position;
    }

    protected override void OnLateUpdate() => LookAtTarget();

    /// <summary>Makes the animal walk straight to a position. Replaces the current walk.</summary>
    /// <param name="callback">Called on arrival. Not called if the walk was stopped or replaced.</param>
    public void WalkTo(Vector3 targetPosition, Action? callback = null) =>
        Restart(ref walk, brakingWalk.GoTo(targetPosition, callback));

    /// <summary>Whether the animal must start to decelerate now in order to stop within a distance.</summary>
    /// <param name="distance">Remaining distance, in units.</param>
    public bool ShouldBreak(float distance) => ShouldBreak(distance, currentWalkSpeed);

    /// <inheritdoc cref="ShouldBreak(float)"/>
    public bool ShouldBreak(float distance, float walkSpeed) => walkSpeed * walkSpeed / (2 * breakingForce) >= distance;

    /// <summary>Whether the animal is walking or about to walk.</summary>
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

    /// <summary>Frightens the animal. Has no effect by default.</summary>
    public virtual void FreakOut(Transform freakSourceTransform) { }

    /// <summary>Moves the neck of the animal, and of its rider, to the rest pose immediately, without easing.</summary>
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
