namespace Mobbi;

/// <summary>
/// The habits of all older people and animals, whoever carries them: they walk along under a low finger and hang from a high one, fall and
/// land, turn three quarters, run errands, and let go of everything when they are picked up. Lengths are those of the world, whatever
/// the size of the toy.
/// </summary>
/// <example when="Meets people and animals" seen="Farm/Barnyard">
/// `AbstractCharacter`: `Do`, `Motions`, `Occupies`, `LetGo`; `DraggableCharacter` ([figures](figures.md))
/// </example>
public abstract class AbstractCharacter : Component, ISnappable, IRepositionable
{
    /// <summary>Walking faster, in units a second, it does not look around.</summary>
    protected const float BriskWalkSpeed = .5f;

    /// <summary>Slower hands do not turn it round, in units a second.</summary>
    const float MinSpeedToTurn = .5f;

    /// <summary>Units a second gained each second.</summary>
    const float Gravity = 40;

    protected static readonly int idleAnimatorStateHash = Animator.Hash("Idle");
    protected static readonly int walkAnimatorStateHash = Animator.Hash("Walk");
    protected static readonly int currentWalkSpeedHash = Animator.Hash("walkSpeed");
    protected static readonly int isInAirBoolHash = Animator.Hash("isInAir");
    protected static readonly int isDraggedBoolHash = Animator.Hash("isDragged");
    protected static readonly int landHash = Animator.Hash("Land");
    protected static readonly int jumpHash = Animator.Hash("Jump");

    /// <summary>The first one that is found on it, if the scene names no other.</summary>
    public Animator animator = null!;

    /// <summary>The place on it that comes to lie on pegs. Without one it sits nowhere.</summary>
    public BaseSnapHole? SnapHole { get; set; }

    /// <summary>Height in the world on which it walks and to which it falls.</summary>
    public float floorLevel;

    /// <summary>Carried higher above the floor than this, it hangs.</summary>
    public float walkToHangHeight = .5f;

    /// <summary>Units a second.</summary>
    public float walkMaxSpeed = 2;

    public TurnStyle turnStyle = TurnStyle.Default;

    /// <summary>The one on its object, if there is one.</summary>
    protected Walker? navMeshAgent;

    protected float currentWalkSpeed;

    protected bool isInAir;
    protected bool isDragged;

    /// <summary>Units a second. When it has landed, how fast it came down.</summary>
    protected Vector3 bodyVelocity;

    /// <summary>Seconds in which it settles on a peg, or turns under a finger.</summary>
    protected float snapSmoothTime = .08f;

    protected float snapRotVelocity;

    /// <summary>The way that it faces on the floor: 1 is to the right, -1 to the left.</summary>
    protected float dragDir = 1;

    /// <summary>Each drag is a run of its own. A fall goes on for as long as no other drag begins.</summary>
    protected readonly RunToken drags = new();

    internal bool isFalling;

    // Turns are run by its motions, or by itself.
    readonly RunToken turns = new();
    Coroutine? fall;
    Coroutine? settling;
    CharacterTask? task;

    protected AbstractCharacter() => Motions = new(this);

    /// <summary>For those who certainly walk by themselves.</summary>
    protected Walker RequiredWalker => navMeshAgent ?? throw new InvalidOperationException($"{Name} has no {nameof(Walker)}.");

    /// <summary>The peg that it is on.</summary>
    public BaseSnapPeg? Seat => SnapHole.OrNull()?.AttachedPeg;

    /// <summary>Walks, turns, hops and gestures that a finger ends.</summary>
    public CharacterMotions Motions { get; }

    /// <summary>What it has taken until it lets go.</summary>
    public Reservations Reservations { get; } = new();

    /// <summary>It is on an errand, also while it stands between two steps of that.</summary>
    public bool IsBusy => task is { IsRunning: true };

    /// <summary>How fast its legs go.</summary>
    public virtual float CurrentWalkSpeed
    {
        get => currentWalkSpeed;
        set
        {
            currentWalkSpeed = value;
            animator?.SetFloat(currentWalkSpeedHash, value);
        }
    }

    /// <summary>It hangs from a finger or falls.</summary>
    public bool IsInAir
    {
        get => isInAir;
        set
        {
            isInAir = value;
            SetInAirAnimationState();
        }
    }

    public bool IsDragged
    {
        get => isDragged;
        set
        {
            isDragged = value;
            SetDraggedAnimationState();
            if (!value && IsActiveAndEnabled) Restart(ref settling, FreeSpaceSearch.Find(this));
        }
    }

    Transform ISnappable.transform => Transform;

    bool IRepositionable.CanStepAside => IsIdle() && !Motions.IsUnderWay && IsOnFloor;

    bool IRepositionable.IsStationary => IsActiveAndEnabled && !Motions.IsUnderWay && CanWalk();

    /// <summary>Neither a seat, a finger nor an errand keeps it from making room for others.</summary>
    protected virtual bool IsOnFloor =>
        IsActiveAndEnabled && Seat is null && task is not { IsRunning: true, CanBeDoneAnywhere: false } && CanWalk()
        && Transform.Position.Y < floorLevel + .05f;

    // Whoever asks how fast it walks hears nothing of that: it still has time.
    void IRepositionable.AnimateSteps(float speed) => animator?.SetFloat(currentWalkSpeedHash, speed > 0 ? speed : currentWalkSpeed);

    /// <summary>It stands.</summary>
    public virtual bool IsIdle() =>
        animator is null || animator.IsInState(idleAnimatorStateHash) || animator.IsInState(walkAnimatorStateHash) && currentWalkSpeed == 0;

    public virtual bool CanWalk() => !isDragged && !isInAir;

    /// <summary>Puts the neck back into its pose at once: nobody should see it swing.</summary>
    public abstract void ResetNeckRotations();

    /// <summary>Puts it on a peg for good, without any finger. One that is taken or shut takes nobody.</summary>
    public abstract void SitOn(BaseSnapPeg peg);

    /// <summary>Takes it off its peg, if it is on one, and tells the peg. It stays where it is.</summary>
    public abstract void LeaveSeat();

    public bool CanSitOn(BaseSnapPeg peg) => peg.CanAttach(this);

    /// <summary>Keeps a peg for it until it lets go. False if the peg is taken or shut.</summary>
    public bool Reserve(BaseSnapPeg peg) => Reserve(peg, Reservations);

    /// <summary>Sends it on an errand, in place of the one that it had. The first step begins within this call if it has time.</summary>
    public CharacterTask Do(Func<CharacterTask, IEnumerator<Wait>> job)
    {
        StopTask();
        var next = task = new(this);
        next.Start(job);
        return next;
    }

    public void StopTask()
    {
        // The clean-up of one may ask for yet another.
        while (task is { IsRunning: true } running) running.Stop();
    }

    /// <summary>
    /// Lets go of everything: errand, walk, turn, claims, pegs kept for it and the one that it is on. Above the floor it falls. A drag does
    /// the same by itself.
    /// </summary>
    public void LetGo()
    {
        LetGoForDrag();
        LeaveSeat();
        if (!isDragged && Transform.Position.Y > floorLevel + .01f) Drop();
    }

    /// <summary>Falls to the floor and lands.</summary>
    public virtual void Drop() => Restart(ref fall, Fall());

    /// <summary>It has come down.</summary>
    public virtual void Land() { }

    /// <summary>How it is turned when it falls.</summary>
    public virtual Quaternion GetDropRotation() => SideRotation(dragDir);

    /// <summary>Sets a trigger, and takes it back if no movement has taken it in time.</summary>
    public void Trigger(string trigger, float resetAfter)
    {
        animator.SetTrigger(trigger);
        ResetTrigger(trigger, resetAfter);
    }

    /// <summary>Takes back a trigger after a while, so that it does not fire late.</summary>
    public void ResetTrigger(string trigger, float delay) => ResetTrigger(Animator.Hash(trigger), delay);

    /// <inheritdoc cref="ResetTrigger(string, float)"/>
    public void ResetTrigger(int hashId, float delay)
    {
        if (animator is not null) Run(Utils.ResetTrigger(animator, hashId, delay));
    }

    internal bool Reserve(BaseSnapPeg peg, Reservations claims)
    {
        if (!CanSitOn(peg)) return false;
        peg.ReserveFor(this);
        claims.Acquire(peg, () => Unreserve(peg));
        return true;
    }

    internal void Unreserve(BaseSnapPeg peg)
    {
        if (peg != Seat && peg != Motions.TargetPeg) peg.Detach(this);
    }

    internal void SetWalkSpeed(float speed)
    {
        CurrentWalkSpeed = speed;
        if (speed > BriskWalkSpeed) ResetNeckRotations();
    }

    internal bool IsTurnedAwayFrom(Vector3 target, TurnStyle style) =>
        Angle.Between(Transform.Forward with { Y = 0 }, (target - Transform.Position).With(y: 0)) > style.MinAngle;

    /// <param name="callback">Not called if it walks off, lets go or turns elsewhere first.</param>
    internal IEnumerator<Wait> FaceTarget(Vector3 target, TurnStyle style, Action? callback)
    {
        var run = turns.Next();
        var from = Transform.Rotation;
        var to = TurnStyle.ThreeQuarterView(Transform.Position, target);
        if (style.Hops)
        {
            animator?.SetTrigger(jumpHash);
            ResetTrigger(jumpHash, .15f);
        }
        if (style.Delay > 0) yield return Wait.Seconds(style.Delay);
        yield return Over(style.Duration, progress =>
        {
            Transform.Rotation = Blend.Lerp(from, to, style.Ease?.Invoke(progress) ?? progress);
            ResetNeckRotations();
        }, onComplete: callback, asLongAs: () => run.IsNewest && currentWalkSpeed == 0 && !isDragged);
    }

    // The viewer looks along z.
    protected static Quaternion SideRotation(float side) => Angle.Euler(0, side < 0 ? -90 : 90, 0);

    /// <summary>Lets go of everything but its peg, which it leaves when the finger has pulled it far enough.</summary>
    protected void LetGoForDrag()
    {
        StopTask();
        Motions.Stop();
        // Whoever heard that a walk was cut short may have sent it on.
        StopTask();
        turns.Cancel();
        navMeshAgent?.Reset();
        Reservations.ReleaseAll();
        HandleLetGo();
    }

    /// <summary>For flags and routines of its own, which end with all the rest.</summary>
    protected virtual void HandleLetGo() { }

    /// <summary>Where a finger off any peg puts it in this frame: low over the floor it walks along, higher up it hangs.</summary>
    /// <param name="dragRotation">How it hangs; walking, it becomes the way that it is pulled.</param>
    protected (Vector3 Place, Quaternion Turned) WalkOrHang(Vector3 target, ref Quaternion dragRotation, Vector3 speed)
    {
        var position = target with { Y = MathF.Max(target.Y, floorLevel) };
        bool walks = position.Y < floorLevel + walkToHangHeight;
        if (walks)
        {
            position.Y = floorLevel;
            if (MathF.Abs(speed.X) > MinSpeedToTurn) dragDir = MathF.Sign(speed.X);
            dragRotation = SideRotation(dragDir);
        }
        CurrentWalkSpeed = walks ? MathF.Abs(speed.X) * walkMaxSpeed : 0;
        IsInAir = !walks;
        return (position, GeometryClasses.SmoothDampRotation(Transform.Rotation, dragRotation, ref snapRotVelocity, snapSmoothTime));
    }

    /// <summary>It was switched off in the air.</summary>
    private protected void ResumeFall()
    {
        if (isFalling) Drop();
    }

    protected virtual void SetInAirAnimationState() => animator?.SetBool(isInAirBoolHash, isInAir);

    protected virtual void SetDraggedAnimationState() => animator?.SetBool(isDraggedBoolHash, isDragged);

    protected override void OnCreated()
    {
        if (!animator.IsAlive()) animator = this.GetBelow<Animator>(inactive: true)!;
        navMeshAgent = this.Get<Walker>();
    }

    protected override void OnDestroyed() => Reservations.ReleaseAll();

    IEnumerator<Wait> Fall()
    {
        var drag = drags.Current;
        var targetRotation = GetDropRotation();
        float speed = 0;
        isFalling = true;
        IsInAir = true;
        while (drag.IsNewest && Seat is null && Transform.Position.Y > floorLevel)
        {
            speed -= Gravity * Time.Delta;
            var position = Transform.Position;
            Transform.SetPose(position with { Y = MathF.Max(position.Y + speed * Time.Delta, floorLevel) },
                GeometryClasses.SmoothDampRotation(Transform.Rotation, targetRotation, ref snapRotVelocity, 2 * snapSmoothTime));
            yield return Wait.Frame;
        }
        if (!drag.IsNewest) yield break;
        isFalling = false;
        IsInAir = false;
        if (Seat is not null) yield break;
        animator?.SetTrigger(landHash);
        ResetTrigger(landHash, .3f);
        Transform.Rotation = targetRotation;
        bodyVelocity.Y = speed;
        Land();
    }
}
