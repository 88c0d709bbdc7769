namespace Mobbi;

/// <summary>
/// Base class for people and animals in activities that do not use <see cref="Tottle.MobbiTottle"/>. Characters run tasks, turn towards
/// targets in a three-quarter view, and release all reservations when they are picked up. Lengths are in world units, whatever the
/// character's scale.
/// </summary>
/// <example section="Characters" seen="Farm/Barnyard">See [Round characters](round-characters.md)</example>
public abstract class AbstractCharacter : FallingCharacter, ISnappable, IRepositionable
{
    /// <summary>Walking speed above which the character stops looking around, in units per second.</summary>
    protected const float BriskWalkSpeed = .5f;

    // Height tolerance for a character that stands on the floor, in units.
    const float FloorTolerance = .05f;

    // Minimum height above the floor from which a released character falls, in units.
    const float MinFallHeight = .01f;

    public TurnStyle turnStyle = TurnStyle.Default;

    /// <summary>Navigation agent on the character's object, or null if the character walks in straight lines.</summary>
    protected Walker? navMeshAgent;

    protected bool isDragged;

    Coroutine? settling;
    CharacterTask? task;

    protected AbstractCharacter()
    {
        Motions = new(this);
        Turning = new(this);
    }

    /// <summary>Controls walking, turning, hopping and gestures. A drag stops the current motion.</summary>
    public CharacterMotions Motions { get; }

    /// <summary>Turns the character towards targets in a three-quarter view. Walking or being picked up cancels the turn.</summary>
    internal CharacterTurn Turning { get; }

    /// <summary>Pegs and other resources reserved for the character until <see cref="LetGo"/> is called or the player drags it.</summary>
    public Reservations Reservations { get; } = new();

    /// <summary>Whether the character is running a <see cref="CharacterTask"/>, even while it stands still between two steps.</summary>
    public bool IsBusy => task is { IsRunning: true };

    public bool IsDragged
    {
        get => isDragged;
        set
        {
            isDragged = value;
            SetDraggedAnimationState();
            if (!value && IsActiveAndEnabled) SettleInFreeSpace();
        }
    }

    /// <summary>Whether the character, which the player has dropped, may still walk to a free position.</summary>
    protected bool IsSettling => settling is { IsRunning: true };

    /// <summary>Navigation agent on the character's object. Throws an exception if there is none.</summary>
    protected Walker RequiredWalker => navMeshAgent ?? throw new InvalidOperationException($"{Name} has no {nameof(Walker)}.");

    Transform ISnappable.transform => Transform;

    bool IRepositionable.CanStepAside => IsIdle() && !Motions.IsMoving && IsFreeOnFloor;

    bool IRepositionable.IsStationary => IsActiveAndEnabled && !Motions.IsMoving && CanWalk();

    /// <summary>
    /// Whether the character is standing on the floor and free to step aside: it has no seat, runs no task that keeps it in place, and is
    /// not being dragged.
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

    void SettleInFreeSpace() => Restart(ref settling, FreeSpaceSearch.MoveToFreeSpace(this));

    public virtual bool CanWalk() => !isDragged && !isInAir;

    /// <summary>Starts a new task and cancels the current one. The first step begins immediately if the character is ready.</summary>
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

    /// <summary>Places the character on a peg directly, without a drag. Does nothing if the peg is occupied or unavailable.</summary>
    public abstract void SitOn(BaseSnapPeg peg);

    /// <summary>Detaches the character from its peg, without moving it, and notifies the peg. Does nothing if it is not on a peg.</summary>
    public abstract void LeaveSeat();

    /// <summary>
    /// Reserves a peg for the character until <see cref="LetGo"/> is called or the player drags it. Returns false if the peg is occupied or
    /// unavailable.
    /// </summary>
    public bool TryReserve(BaseSnapPeg peg) => TryReserve(peg, Reservations);

    internal bool TryReserve(BaseSnapPeg peg, Reservations reservations)
    {
        if (!CanSitOn(peg)) return false;
        peg.ReserveFor(this);
        reservations.Reserve(peg, () => ReleaseUnusedPeg(peg));
        return true;
    }

    /// <summary>Cancels the reservation of a peg, unless the character is sitting on it or hopping to it.</summary>
    internal void ReleaseUnusedPeg(BaseSnapPeg peg)
    {
        if (peg != Seat && peg != Motions.TargetPeg) peg.Detach(this);
    }

    /// <summary>
    /// Cancels the character's task, motions and reservations, and detaches it from its peg. If it is above the floor, it falls. Picking up
    /// the character also cancels all of these.
    /// </summary>
    public void LetGo()
    {
        CancelAllActions();
        LeaveSeat();
        if (!isDragged && Transform.Position.Y > floorLevel + MinFallHeight) Drop();
    }

    /// <summary>
    /// Cancels everything that the character is doing. It stays on its peg: <see cref="LetGo"/> detaches it afterwards, a drag only when it
    /// has been dragged far enough.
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
    /// Called when the player has picked up the character or <see cref="LetGo"/> has cancelled its actions. Override this method to reset
    /// flags and stop coroutines.
    /// </summary>
    protected virtual void HandleActionsCancelled() { }

    protected virtual void SetDraggedAnimationState() => animator?.SetBool(isDraggedBoolHash, isDragged);

    internal void SetWalkSpeed(float speed)
    {
        CurrentWalkSpeed = speed;
        if (speed > BriskWalkSpeed) ResetNeckRotations();
    }

    /// <summary>Resets the character's neck to the rest pose immediately, without easing.</summary>
    public abstract void ResetNeckRotations();

    // Only the speed of the animation is set. CurrentWalkSpeed stays the same, so that the character still counts as idle.
    void IRepositionable.AnimateSteps(float speed) => animator?.SetFloat(currentWalkSpeedHash, speed > 0 ? speed : currentWalkSpeed);

    protected override void OnDestroyed() => Reservations.ReleaseAll();
}
