namespace Mobbi;

/// <summary>
/// Somebody who walks around obstacles to places and stations, takes things into the hands, and makes a face when asked to: shopkeepers,
/// patients, visitors.
/// </summary>
public class ComplexCharacter : Human, ICanHoldItem
{
    static readonly int isHoldingItemHash = Animator.Hash("isHoldingItem");
    static readonly int putDownItemHash = Animator.Hash("PutDownItem");

    /// <summary>The hands, and the place that has to be near a thing for them to take it.</summary>
    public Transform? snapRefTransform;

    /// <summary>How far away from the viewer fingers carry it, wherever it stands.</summary>
    public float dragZPos;

    /// <summary>Held for as long as the flag is set, whatever else turns it.</summary>
    protected bool overrideTransformRotation;

    /// <inheritdoc cref="overrideTransformRotation"/>
    protected Quaternion overrideRotation = Quaternion.Identity;

    /// <summary>Each walk is a run of its own, and a drag ends them all.</summary>
    protected readonly RunToken tasks = new();

    protected bool destinationReached;
    protected bool isHoldingItem;

    /// <summary>Where it is going, if that is a station.</summary>
    protected Station? destinationStation;

    readonly RunToken walks = new();

    public Transform? ItemHoldParent { get; set; }

    public Transform SnapRefTransform => snapRefTransform ?? Transform;

    Animal? ICanHoldItem.Animal => this;

    public void SetNavAgentPriority(int priority) => navMeshAgent?.Priority = priority;

    public void ShiftNavAgentPriority(int amount) => navMeshAgent?.Priority += amount;

    /// <param name="expression">One of <see cref="HumanExpression"/>. A newer one takes over.</param>
    public void SetExpression(float duration, Vector3 expression) => ExpressionChange(expression, duration, smile: 0);

    /// <param name="callback">Called when it is there, but not if it was picked up or sent elsewhere.</param>
    public void GoToPosition(Vector3 destination, Action? callback = null)
    {
        if (!isInAir && !isDragged) Run(Walk(destination, station: null, callback));
    }

    /// <summary>Walks to where its floor mark is, turns as that is turned, and then tells the station.</summary>
    public virtual void GoToStation(Station station)
    {
        if (!isInAir && !isDragged) Run(Walk(station.StandingPlace.Position, station, callback: null));
    }

    /// <summary>It has arrived, but may still have to turn.</summary>
    public virtual void HandleDestinationReached() { }

    /// <summary>What it has in its hands, if that is one.</summary>
    public T? Held<T>() where T : class => ItemHoldParent.OrNull()?.Object.GetBelow<T>();

    public virtual void HandleItemDragAttachedToCharacter(DraggableItem draggableItem) { }

    public virtual void HoldItem() => SetHolding(true);

    public virtual void AssignItem(IHoldable holdableItem)
    {
        if (holdableItem is ISnappable item) item.SnapHole.OrNull()?.AttachedPeg?.Detach(item);
        if (!isHoldingItem) HoldItem();
        var target = holdableItem.Transform;
        var grip = holdableItem.HoldInHandsRef;
        target.Parent = ItemHoldParent;
        target.LocalRotation = Quaternion.Inverse(grip.LocalRotation);
        target.LocalPosition = Vector3.Transform(-grip.LocalPosition, target.LocalRotation);
    }

    public void ReleaseItem()
    {
        animator?.SetTrigger(putDownItemHash);
        SetHolding(false);
        ItemHoldParent.OrNull()?.Object.GetBelow<IHoldable>()?.Transform.Parent = null;
    }

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, dragZPos));

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        tasks.Cancel();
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
        if (navMeshAgent is { IsActiveAndEnabled: true } agent)
        {
            CurrentWalkSpeed = agent.Velocity.Length();
            if (currentWalkSpeed > BriskWalkSpeed) ResetNeckRotations();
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

    /// <param name="station">Where it is going, if that is one: there it turns as the floor mark is turned, and tells the station.</param>
    IEnumerator<Wait> Walk(Vector3 destination, Station? station, Action? callback)
    {
        var run = tasks.Next();
        DetachFromBaseSnapPeg(SnapPeg, false);
        var walk = walks.Next();
        bool isThere = false;
        try
        {
            destinationStation = station;
            destinationReached = false;
            navMeshAgent?.IsEnabled = true;
            navMeshAgent?.Destination = destination;
            while (run.IsNewest && !destinationReached)
            {
                // Somebody else may have stopped it.
                navMeshAgent?.IsStopped = false;
                if (navMeshAgent is { HasArrived: true })
                {
                    destinationReached = true;
                    HandleDestinationReached();
                }
                else yield return Wait.Frame;
            }
            if (!run.IsNewest) yield break;
            StandStill();
            if (station is not null) yield return Wait.For(TurnToFloorMark(station, run));
            isThere = run.IsNewest;
        }
        finally
        {
            // It does something else, or sleeps. If that is no other walk, nothing else would stop this one.
            if (!isThere && walk.IsNewest) StandStill();
            if (walk.IsNewest) destinationStation = null;
        }
        if (!isThere) yield break;
        if (station.IsAlive()) station.CharacterReachedFloorMark(this);
        callback?.Invoke();
    }

    // A second for half a turn; the feet go on meanwhile.
    IEnumerator<Wait> TurnToFloorMark(Station station, RunToken.RunOf run)
    {
        Quaternion from = Transform.Rotation;
        Quaternion to = station.FloorMark.OrNull()?.Rotation ?? from;
        yield return Over(Angle.Between(from, to) / 180, progress =>
        {
            Transform.Rotation = Blend.Lerp(from, to, progress);
            CurrentWalkSpeed = walkMaxSpeed;
        }, onComplete: () => CurrentWalkSpeed = 0, asLongAs: () => run.IsNewest);
    }

    void StandStill()
    {
        navMeshAgent?.Velocity = default;
        navMeshAgent?.IsStopped = true;
    }
}
