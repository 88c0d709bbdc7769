namespace Mobbi;

/// <summary>
/// Somebody who walks around obstacles to places and stations, takes things into the hands, and makes a face when asked to: shopkeepers,
/// patients, visitors.
/// </summary>
public class ComplexCharacter : Human, ICanHoldItem
{
    static readonly int isHoldingItemHash = Animator.Hash("isHoldingItem"), putDownItemHash = Animator.Hash("PutDownItem");

    /// <summary>The hands, and the place that has to be near a thing for them to take it.</summary>
    public Transform? itemHoldParent, snapRefTransform;

    /// <summary>How far away from the viewer fingers carry it, wherever it stands.</summary>
    public float dragZPos;

    /// <summary>Held for as long as the flag is set, whatever else turns it.</summary>
    protected bool overrideTransformRotation;

    /// <inheritdoc cref="overrideTransformRotation"/>
    protected Quaternion overrideRotation = Quaternion.Identity;

    /// <summary>Each walk is a run of its own, and a drag ends them all.</summary>
    protected readonly RunToken aiCoroutineID = new();

    protected bool destinationReached, isHoldingItem;

    /// <summary>Where it is going, if that is a station.</summary>
    protected Station? destinationStation;

    readonly RunToken walks = new();

    public Transform? ItemHoldParent => itemHoldParent;

    public Transform SnapRefTransform => snapRefTransform ?? Transform;

    Animal? ICanHoldItem.Animal => this;

    public void SetNavAgentPriority(int priority) => navMeshAgent?.Priority = priority;

    public void ShiftNavAgentPriority(int amount) => navMeshAgent?.Priority += amount;

    /// <param name="expression">One of <see cref="HumanExpression"/>. A newer one takes over.</param>
    public void SetExpression(float duration, Vector3 expression) => ExpressionChange(expression, duration, smile: 0);

    /// <param name="callback">Called when it is there, but not if it was picked up or sent elsewhere.</param>
    public void GoToPosition(Vector3 destination, Action? callback = null)
    {
        if (!isInAir && !isDragged) Run(WalkToPosition(destination, callback));
    }

    /// <summary>Walks to where its floor mark is, turns as that is turned, and then tells the station.</summary>
    public virtual void GoToStation(Station station)
    {
        if (!isInAir && !isDragged) Run(WalkToStation(station));
    }

    /// <summary>It has arrived, but may still have to turn.</summary>
    public virtual void HandleDestinationReached() { }

    /// <summary>What it has in its hands, if that is one.</summary>
    public T? Held<T>() where T : class => itemHoldParent.OrNone()?.Object.GetBelow<T>();

    public virtual void HandleItemDragAttachedToCharacter(DraggableItem draggableItem) { }

    public virtual void HoldItem() => SetHolding(true);

    public virtual void AssignItem(IHoldable holdableItem)
    {
        if (holdableItem is ISnappable item) item.SnapHole.OrNone()?.AttachedPeg?.Detach(item);
        if (!isHoldingItem) HoldItem();
        var (thing, grip) = (holdableItem.Transform, holdableItem.HoldInHandsRef);
        thing.Parent = itemHoldParent;
        thing.LocalRotation = Quaternion.Inverse(grip.LocalRotation);
        thing.LocalPosition = Vector3.Transform(-grip.LocalPosition, thing.LocalRotation);
    }

    public void ReleaseItem()
    {
        animator?.SetTrigger(putDownItemHash);
        SetHolding(false);
        itemHoldParent.OrNone()?.Object.GetBelow<IHoldable>()?.Transform.Parent = null;
    }

    public virtual void Register() { }

    public virtual void Unregister() { }

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, dragZPos));

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        aiCoroutineID.Cancel();
        destinationStation = null;
        overrideTransformRotation = false;
    }

    protected override void SetInAirAnimationState()
    {
        base.SetInAirAnimationState();
        UpdateAgent();
    }

    /// <summary>Whoever is carried gives way to nobody.</summary>
    protected override void SetDraggedAnimationState()
    {
        base.SetDraggedAnimationState();
        if (isDragged)
        {
            StandStill();
            SetNavAgentPriority(0);
        }
        UpdateAgent();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (navMeshAgent is { IsRunning: true } agent)
        {
            CurrentWalkSpeed = agent.Velocity.Length();
            if (currentWalkSpeed > BriskWalk) ResetNeckRotations();
        }
        if (!overrideTransformRotation) return;
        Transform.Rotation = overrideRotation;
        ResetNeckRotations();
    }

    void SetHolding(bool isHolding)
    {
        isHoldingItem = isHolding;
        animator?.SetBool(isHoldingItemHash, isHolding);
    }

    // It walks by itself only on its own feet.
    void UpdateAgent() => navMeshAgent?.IsEnabled = !isInAir && !isDragged && Seat is null;

    IEnumerator<Wait> WalkToPosition(Vector3 destination, Action? callback)
    {
        var run = aiCoroutineID.Next();
        var walk = SetOut(run, destination, null);
        yield return Wait.For(Arrive(run, walk));
        if (run.IsNewest) callback?.Invoke();
    }

    IEnumerator<Wait> WalkToStation(Station station)
    {
        var run = aiCoroutineID.Next();
        var walk = SetOut(run, station.StandingPlace.Position, station);
        yield return Wait.For(Arrive(run, walk));
        if (!run.IsNewest) yield break;
        Quaternion from = Transform.Rotation, to = station.FloorMark.OrNone()?.Rotation ?? from;
        // A second for half a turn; the feet go on meanwhile.
        yield return Over(Angle.Between(from, to) / 180, share =>
        {
            Transform.Rotation = Blend.Between(from, to, share);
            CurrentWalkSpeed = walkMaxSpeed;
        }, asLongAs: () => run.IsNewest);
        if (!run.IsNewest)
        {
            GiveUp(walk);
            yield break;
        }
        CurrentWalkSpeed = 0;
        destinationStation = null;
        if (station.IsAlive()) station.CharacterReachedFloorMark(this);
    }

    /// <summary>Walks until it is there, or until something else is asked of it: then its run is no longer the newest.</summary>
    IEnumerator<Wait> Arrive(RunToken.RunOf run, RunToken.RunOf walk)
    {
        while (run.IsNewest && !destinationReached)
        {
            yield return Wait.Frame;
            if (run.IsNewest) KeepWalking();
        }
        if (run.IsNewest) StandStill();
        else GiveUp(walk);
    }

    RunToken.RunOf SetOut(RunToken.RunOf run, Vector3 destination, Station? station)
    {
        DetachFromBaseSnapPeg(SnapPeg, false);
        destinationStation = station;
        destinationReached = false;
        navMeshAgent?.IsEnabled = true;
        navMeshAgent?.IsStopped = false;
        navMeshAgent?.Destination = destination;
        Run(WatchForArrival(run));
        return walks.Next();
    }

    // It does something else. Unless that is another walk, nobody else would stop it.
    void GiveUp(RunToken.RunOf walk)
    {
        if (!walk.IsNewest) return;
        StandStill();
        destinationStation = null;
    }

    IEnumerator<Wait> WatchForArrival(RunToken.RunOf run)
    {
        while (navMeshAgent is not { HasArrived: true })
        {
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        destinationReached = true;
        HandleDestinationReached();
    }

    // Somebody else may have stopped it.
    void KeepWalking()
    {
        if (navMeshAgent is { IsStopped: true } agent) agent.IsStopped = false;
    }

    void StandStill()
    {
        navMeshAgent?.Velocity = default;
        navMeshAgent?.IsStopped = true;
    }
}
