namespace Mobbi;

/// <summary>
/// Base class for people and animals in activities that do not use <see cref="Tottle.MobbiTottle"/>. A character that is dragged near the
/// floor walks; higher up, it hangs from the pointer, and falls when it is released. Characters run tasks, turn towards a target in a
/// three-quarter view, and release all reservations when they are picked up. Lengths are in world units, regardless of the character's
/// scale.
/// </summary>
/// <example section="Characters" seen="Farm/Barnyard">See [Round characters](round-characters.md)</example>
public abstract class AbstractCharacter : AnimatedCharacter, ISnappable, IRepositionable
{
    /// <summary>Walking speed above which the character does not look around, in units per second.</summary>
    protected const float BriskWalkSpeed = .5f;

    /// <summary>Minimum speed of a drag at which the character turns in the direction of the drag, in units per second.</summary>
    const float MinSpeedToTurn = .5f;

    /// <summary>Acceleration of a falling character, in units per second squared.</summary>
    const float Gravity = 40;

    // Height above the floor up to which the character counts as standing on it, in units.
    const float FloorTolerance = .05f;

    // Minimum height above the floor from which a released character falls, in units.
    const float MinFallHeight = .01f;

    /// <summary>Y coordinate of the floor on which the character walks and lands, in world space.</summary>
    public float floorLevel;

    /// <summary>Minimum height above the floor at which a dragged character hangs instead of walking, in units.</summary>
    public float walkToHangHeight = .5f;

    /// <summary>Maximum walking speed of the character, in units per second.</summary>
    public float walkMaxSpeed = 2;

    public TurnStyle turnStyle = TurnStyle.Default;

    /// <summary>The <see cref="Walker"/> on the character's object, or null.</summary>
    protected Walker? navMeshAgent;

    protected bool isDragged;

    /// <summary>
    /// Velocity of the character during a drag or a fall, in units per second. After the landing, Y is the speed of the impact.
    /// </summary>
    protected Vector3 bodyVelocity;

    /// <summary>Smoothing time with which the dragged character snaps to a peg and rotates, in seconds.</summary>
    protected float snapSmoothTime = .08f;

    protected float snapRotVelocity;

    /// <summary>Direction that the character faces on the floor: 1 is right, -1 is left.</summary>
    protected float dragDir = 1;

    /// <summary>Generation counter for the character's drags. A new drag starts a new generation, which ends a fall.</summary>
    protected readonly GenerationCounter dragGeneration = new();

    protected bool isFalling;

    Coroutine? fall;
    Coroutine? settling;
    CharacterTask? task;

    protected AbstractCharacter()
    {
        Motions = new(this);
        Turning = new(this);
    }

    /// <summary>
    /// Snap hole with which the character attaches to pegs (<see cref="BaseSnapPeg"/>). Null if the character cannot be seated.
    /// </summary>
    public BaseSnapHole? SnapHole { get; set; }

    /// <summary>Peg to which the character is attached, or null.</summary>
    public BaseSnapPeg? Seat => SnapHole.AliveOrNull()?.AttachedPeg;

    /// <summary>Controller for walking, turning, hopping and gestures. A drag stops the current motion.</summary>
    public CharacterMotions Motions { get; }

    /// <summary>
    /// Controller that turns the character towards a target, in a three-quarter view. A turn is cancelled when the character walks or is
    /// picked up.
    /// </summary>
    internal CharacterTurn Turning { get; }

    /// <summary>Pegs and other resources that are reserved for the character until <see cref="LetGo"/>.</summary>
    public Reservations Reservations { get; } = new();

    /// <summary>Whether the character has a <see cref="CharacterTask"/>, even if it stands still between two steps.</summary>
    public bool IsBusy => task is { IsRunning: true };

    public bool IsDragged
    {
        get => isDragged;
        set
        {
            isDragged = value;
            SetDraggedAnimationState();
            if (!value && IsActiveAndEnabled) Restart(ref settling, FreeSpaceSearch.MoveToFreeSpace(this));
        }
    }

    /// <summary>The character's <see cref="Walker"/>. Throws if there is none.</summary>
    protected Walker RequiredWalker => navMeshAgent ?? throw new InvalidOperationException($"{Name} has no {nameof(Walker)}.");

    Transform ISnappable.transform => Transform;

    bool IRepositionable.CanStepAside => IsIdle() && !Motions.IsMoving && IsFreeOnFloor;

    bool IRepositionable.IsStationary => IsActiveAndEnabled && !Motions.IsMoving && CanWalk();

    /// <summary>
    /// Whether the character stands on the floor and is free to move aside: it has no seat and no task, and is not being dragged.
    /// </summary>
    protected virtual bool IsFreeOnFloor
    {
        get
        {
            if (!IsActiveAndEnabled || Seat is not null || !CanWalk()) return false;
            bool canInterruptTask = task is not { IsRunning: true, AllowsSteppingAside: false };
            bool isOnFloor = Transform.Position.Y < floorLevel + FloorTolerance;
            return canInterruptTask && isOnFloor;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        navMeshAgent = this.Get<Walker>();
    }

    public virtual bool CanWalk() => !isDragged && !isInAir;

    /// <summary>
    /// Starts a task of the character, which replaces the current one. The first step begins immediately if the character is ready.
    /// </summary>
    public CharacterTask StartTask(Func<CharacterTask, IEnumerator<Wait>> job)
    {
        StopTask();
        var newTask = new CharacterTask(this);
        task = newTask;
        newTask.Start(job);
        return newTask;
    }

    public void StopTask()
    {
        // The finally blocks of a task may start another one.
        while (task is { IsRunning: true } running) running.Stop();
    }

    public bool CanSitOn(BaseSnapPeg peg) => peg.CanAttach(this);

    /// <summary>Places the character on a peg without a drag. Has no effect if the peg is occupied or unavailable.</summary>
    public abstract void SitOn(BaseSnapPeg peg);

    /// <summary>
    /// Detaches the character from its peg and notifies the peg. The character keeps its position. Has no effect if it is not attached.
    /// </summary>
    public abstract void LeaveSeat();

    /// <summary>Reserves a peg for the character until <see cref="LetGo"/>. Returns false if the peg is occupied or unavailable.</summary>
    public bool TryReserve(BaseSnapPeg peg) => TryReserve(peg, Reservations);

    internal bool TryReserve(BaseSnapPeg peg, Reservations reservations)
    {
        if (!CanSitOn(peg)) return false;
        peg.ReserveFor(this);
        reservations.Reserve(peg, () => ReleaseUnusedPeg(peg));
        return true;
    }

    /// <summary>Releases a peg that was reserved for the character, unless the character sits on it or hops to it.</summary>
    internal void ReleaseUnusedPeg(BaseSnapPeg peg)
    {
        if (peg != Seat && peg != Motions.TargetPeg) peg.Detach(this);
    }

    /// <summary>
    /// Cancels the character's task, walk, turn and reservations, and detaches it from its peg. Above the floor, the character falls. A
    /// drag has the same effect.
    /// </summary>
    public void LetGo()
    {
        CancelAllActions();
        LeaveSeat();
        if (!isDragged && Transform.Position.Y > floorLevel + MinFallHeight) Drop();
    }

    /// <summary>
    /// Cancels everything that the character is doing. Called at the start of a drag. The character stays attached to its peg until it has
    /// been dragged far enough.
    /// </summary>
    protected void CancelAllActions()
    {
        // Callbacks of the stopped motion may start another task.
        do
        {
            StopTask();
            Motions.Stop();
        }
        while (IsBusy);
        Turning.Cancel();
        navMeshAgent?.Reset();
        Reservations.ReleaseAll();
        HandleActionsCancelled();
    }

    /// <summary>
    /// Called when all actions of the character have been cancelled, because the player picks it up or <see cref="LetGo"/> is called.
    /// Override this to reset flags and stop coroutines.
    /// </summary>
    protected virtual void HandleActionsCancelled() { }

    protected virtual void SetDraggedAnimationState() => animator?.SetBool(isDraggedBoolHash, isDragged);

    /// <summary>
    /// Updates the animation of a character that is dragged and not near a peg. Near the floor, the character walks; higher up, it hangs.
    /// </summary>
    /// <param name="target">Position to which the character is dragged.</param>
    protected void AnimateFreeDrag(Vector3 target, Vector3 velocity)
    {
        bool isWalking = WalksAt(target);
        float speed = MathF.Abs(velocity.X);
        if (isWalking && speed > MinSpeedToTurn) dragDir = MathF.Sign(velocity.X);
        // Here, walkMaxSpeed is a factor for the speed of the steps, not a limit.
        CurrentWalkSpeed = isWalking ? speed * walkMaxSpeed : 0;
        IsInAir = !isWalking;
    }

    /// <summary>
    /// Returns the pose for this frame of a character that is dragged and not near a peg. Its rotation is smoothed, so the method must be
    /// called once per frame, after <see cref="AnimateFreeDrag"/>.
    /// </summary>
    /// <param name="target">Position to which the character is dragged.</param>
    /// <param name="hangingRotation">Rotation while hanging. On the floor, the character faces the direction of the drag.</param>
    protected (Vector3 Position, Quaternion Rotation) AdvanceFreeDrag(Vector3 target, Quaternion hangingRotation)
    {
        bool isWalking = WalksAt(target);
        var position = target with { Y = isWalking ? floorLevel : MathF.Max(target.Y, floorLevel) };
        var targetRotation = isWalking ? GetSideRotation(dragDir) : hangingRotation;
        return (position, RotateTowards(targetRotation, snapSmoothTime));
    }

    // Whether a character that is dragged to a position walks there instead of hanging.
    bool WalksAt(Vector3 position) => MathF.Max(position.Y, floorLevel) < floorLevel + walkToHangHeight;

    // Returns the rotation of a dragged or falling character in this frame.
    Quaternion RotateTowards(Quaternion target, float smoothTime) =>
        GeometryClasses.SmoothDampRotation(Transform.Rotation, target, ref snapRotVelocity, smoothTime);

    // Returns the rotation of a character that faces the left (-1) or right side (1) of the screen.
    protected static Quaternion GetSideRotation(float side) => Angle.Euler(0, side < 0 ? -90 : 90, 0);

    /// <summary>Makes the character fall to the floor.</summary>
    public virtual void Drop() => Restart(ref fall, Fall());

    /// <summary>Returns the target rotation of the character during a fall.</summary>
    public virtual Quaternion GetDropRotation() => GetSideRotation(dragDir);

    IEnumerator<Wait> Fall()
    {
        var latestDrag = dragGeneration.Current;
        var targetRotation = GetDropRotation();
        float speed = 0;
        isFalling = true;
        IsInAir = true;
        while (latestDrag.IsCurrent && Seat is null && Transform.Position.Y > floorLevel)
        {
            speed -= Gravity * Time.Delta;
            float height = MathF.Max(Transform.Position.Y + speed * Time.Delta, floorLevel);
            Transform.SetPose(Transform.Position with { Y = height }, RotateTowards(targetRotation, 2 * snapSmoothTime));
            yield return Wait.NextFrame;
        }
        if (!latestDrag.IsCurrent) yield break;
        isFalling = false;
        IsInAir = false;
        if (Seat is null) TouchDown(targetRotation, speed);
    }

    void TouchDown(Quaternion rotation, float speed)
    {
        SetTriggerBriefly("Land", resetAfter: .3f);
        Transform.Rotation = rotation;
        bodyVelocity.Y = speed;
        Land();
    }

    /// <summary>Called when the character has landed after a fall. Has no effect by default.</summary>
    public virtual void Land() { }

    /// <summary>Makes the character fall as soon as its object is activated again.</summary>
    internal void FallWhenActivated() => isFalling = true;

    /// <summary>Restarts a fall of the character that was interrupted when the object was deactivated.</summary>
    private protected void ResumeFall()
    {
        if (isFalling) Drop();
    }

    internal void SetWalkSpeed(float speed)
    {
        CurrentWalkSpeed = speed;
        if (speed > BriskWalkSpeed) ResetNeckRotations();
    }

    /// <summary>Moves the character's neck to its rest pose immediately, without easing.</summary>
    public abstract void ResetNeckRotations();

    // Only the speed of the animation is set. CurrentWalkSpeed stays the same, so that the character still counts as idle.
    void IRepositionable.AnimateSteps(float speed) => animator?.SetFloat(currentWalkSpeedHash, speed > 0 ? speed : currentWalkSpeed);

    protected override void OnDestroyed() => Reservations.ReleaseAll();
}
