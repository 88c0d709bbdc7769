namespace Mobbi.FamilyCamping;

/// <summary>
/// Canoe with two family members. A tap makes it hop forwards or dodge an obstacle. A drag steers it, or lifts it while the family boards.
/// Rocks and animals make it spin, and rapids carry it along.
/// </summary>
public sealed class CanoeController : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, ITriggerEnter, ITriggerExit
{
    /// <summary>Minimum pointer movement to the right at the start of a drag for the river to speed up, in pixels.</summary>
    const float HorizontalDragTrigger = .2f;

    /// <summary>Increase in the river's speed multiplier when the player starts to drag the canoe to the right.</summary>
    const float DragBoost = .25f;

    /// <summary>Maximum distance of an obstacle ahead for the canoe to dodge it, in units.</summary>
    const float LookAhead = 6.25f;

    public CanoeAdventureController controller = null!;
    public Animator animator = null!;
    public KeyframeCurve bobbingCurve = Utils.JumpCurve;

    /// <summary>Position of the canoe at the bank, where the family boards.</summary>
    public Transform boardingPoint = null!;

    /// <summary>Pegs on the seats of the canoe.</summary>
    public BaseSnapPeg[] canoeSnapPegs = [];

    /// <summary>The other canoe on the river.</summary>
    public CanoeController alternateCanoe = null!;

    readonly CanoeDrag drag;
    readonly CanoeManoeuvres manoeuvres;
    readonly ObstacleEncounters encounters;

    CanoeCrew crew = null!;

    // Coroutine of the canoe's current movement, or null. Each new movement replaces it.
    Coroutine? movement;

    PointerEvent? touchEventData;
    Transform lane = null!;
    bool isJumpForwardReady = true;

    public CanoeController()
    {
        drag = new(this);
        manoeuvres = new(this);
        encounters = new(this);
    }

    public enum CanoeState { Null, IntroSequence, Idle, Dragging, JumpForward, SwapLanes, Rapids }

    public enum CharacterReaction { Idle, Happy, Celebration, FreakOut, Bumping, Rapids, Null }

    public CanoeState canoeState { get; private set; } = CanoeState.Idle;

    public int ActiveLane { get; private set; }

    public bool IsInAir { get; internal set; }

    public bool IsIdle => canoeState == CanoeState.Idle;

    /// <summary>Speed of the river, as a fraction of its maximum.</summary>
    public float RelativeRiverSpeed => MathF.Abs(controller.RiverSpeedMultiplier / controller.MaxParallaxingSpeed);

    internal CanoeMotion Motion { get; private set; } = null!;

    /// <summary>Rest position of the canoe: at the bank before the trip, and near the left end of its lane during the trip.</summary>
    internal Vector3 basePosition
    {
        get
        {
            const float WideScreenMargin = 1;
            const float NarrowScreenMargin = 2.2f;
            if (!controller.IsIntroSequecneComplete) return boardingPoint.Position;
            float left = controller.GetSceneBounds(lane.Position, offset: 1).Left;
            float margin = Utils.IsWideScreenDevice() ? WideScreenMargin : NarrowScreenMargin;
            return lane.Position with { X = left + margin };
        }
    }

    bool IDragListener.RequiresDeliberateDrag => true;

    bool CanSteer => !IsInAir && canoeState is not (CanoeState.Dragging or CanoeState.Rapids);

    public bool IsSpinningOut() => animator.IsInState("spinOut");

    public void Initialize(int firstLane)
    {
        crew = new(this, canoeSnapPegs);
        Motion = new(Transform, () => basePosition);
        SetActiveLane(firstLane);
        lane = controller.Lanes[firstLane];
        Transform.Position = boardingPoint.Position;
    }

    public void CallMoveToRiverPosition(Transform riverPoint)
    {
        CancelDrag();
        IsInAir = false;
        lane = riverPoint;
        Begin(CanoeState.IntroSequence, manoeuvres.MoveToRiverPosition());
    }

    public void CallMoveToCenter()
    {
        if (!CanSteer) return;
        lane = GetRiverLaneTransform();
        Begin(CanoeState.Idle, manoeuvres.MoveToCenter());
    }

    public void CallSwapLanes(int toLane)
    {
        if (!CanSteer) return;
        SetActiveLane(toLane);
        lane = controller.Lanes[toLane];
        Begin(CanoeState.SwapLanes, manoeuvres.SwapLanes());
    }

    public void DodgeObstacle()
    {
        EachCanoeCharacterReact(CharacterReaction.Celebration);
        MoveToFreeLane();
    }

    /// <inheritdoc cref="MoveToFreeLane"/>
    public void GetAvailableLane() => MoveToFreeLane();

    /// <summary>
    /// Moves the canoe to a free lane of the river. If the other canoe blocks the way, the other canoe moves to the free lane, and this one
    /// takes its place. Has no effect while the canoe is already changing lanes.
    /// </summary>
    internal void MoveToFreeLane()
    {
        if (canoeState is CanoeState.Rapids or CanoeState.SwapLanes) return;
        int freeLane = controller.Lanes.GetFree(ActiveLane);
        bool isNextLane = Math.Abs(freeLane - ActiveLane) == 1;
        // The other canoe cannot give way while the player drags it or rapids carry it along.
        if (isNextLane || !alternateCanoe.CanSteer) CallSwapLanes(freeLane);
        else TakePlaceOfOtherCanoe(freeLane);
    }

    void TakePlaceOfOtherCanoe(int freeLane)
    {
        int vacatedLane = alternateCanoe.ActiveLane;
        alternateCanoe.CallSwapLanes(freeLane);
        CallSwapLanes(vacatedLane);
    }

    /// <summary>Returns the river lane closest to the canoe, or the next one if the other canoe is there.</summary>
    public Transform GetRiverLaneTransform()
    {
        var lanes = controller.Lanes;
        int closest = lanes.GetClosestRiverPoint(Transform.Position);
        bool isOccupied = closest == alternateCanoe.ActiveLane;
        return lanes[isOccupied ? (closest + 1) % lanes.Count : closest];
    }

    /// <summary>Returns whether the canoe is on a collision course with an obstacle.</summary>
    public bool CheckObstacleCollsionCourse() =>
        Physics.RayCast(new(Transform.Position, Transform.Forward), LookAhead, 1 << RiverObstacle.Layer) is not null;

    public void SpawnSplash()
    {
        if (!IsInAir) controller.SpawnSplash(Transform.Position.Add(z: -.6f), size: 1);
    }

    /// <summary>Ends the drag of the canoe, as if the player had released it.</summary>
    public void CancelDrag()
    {
        EndTouch();
        if (canoeState != CanoeState.Dragging) return;
        if (IsInAir) Begin(CanoeState.Idle, manoeuvres.DropRoutine());
        else EndMovement();
    }

    /// <inheritdoc cref="CanoeCrew.React"/>
    public void EachCanoeCharacterReact(CharacterReaction reaction) => crew.React(reaction);

    /// <summary>Stops the drag and any other movement of the canoe.</summary>
    internal void Stop()
    {
        EndTouch();
        EndMovement();
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (touchEventData is not { IsDown: true }) touchEventData = pointer;
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        bool wasDragged = canoeState == CanoeState.Dragging;
        CancelDrag();
        if (wasDragged && controller.IsIntroSequecneComplete && IsInWayOfOtherCanoe()) MoveToFreeLane();
    }

    // Returns whether the other canoe has moved to the same place during a drag, or is on its way there.
    bool IsInWayOfOtherCanoe()
    {
        bool isOtherComing = alternateCanoe.canoeState == CanoeState.SwapLanes && alternateCanoe.ActiveLane == ActiveLane;
        return isOtherComing || drag.IsTooNear(Transform.Position);
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (pointer.IsDragging || !isJumpForwardReady || !CanSteer) return;
        if (controller.IsIntroSequecneComplete && CheckObstacleCollsionCourse())
        {
            DodgeObstacle();
            return;
        }
        EachCanoeCharacterReact(CharacterReaction.Happy);
        isJumpForwardReady = false;
        After(1, () => isJumpForwardReady = true);
        // A canoe that is changing lanes keeps going. If it stopped halfway, the other one could run into it.
        if (canoeState == CanoeState.SwapLanes) manoeuvres.Paddle();
        else Begin(CanoeState.JumpForward, manoeuvres.JumpForward());
    }

    void IDragBegin.OnDragBegin(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        if (pointer.Delta.X > HorizontalDragTrigger) SpeedUpRiver(DragBoost);
        Begin(CanoeState.Dragging, drag.FollowPointer(pointer));
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (other.Get<RiverObstacle>() is { } obstacle) encounters.Begin(obstacle);
    }

    void ITriggerExit.OnTriggerExit(Collider other) => encounters.End(other.Object);

    protected override void OnStarted() => FloatInPlace();

    protected override void OnUpdate()
    {
        if (!controller.IsTransitionCompelte) return;
        float rockingSpeed = controller.RiverSpeedMultiplier / controller.MaxParallaxingSpeed;
        animator.SetFloat("rockingSpeed", Math.Clamp(rockingSpeed, .3f, 1));
        // On the way to another lane, the canoe already counts as being there, so that the other canoe does not choose the same lane.
        if (canoeState != CanoeState.SwapLanes) SetActiveLane(controller.Lanes.GetClosestRiverPoint(Transform.Position));
    }

    protected override void OnLateUpdate()
    {
        if (controller.IsTransitionCompelte) Transform.Position = ClampToRiver(Transform.Position);
    }

    internal void SetActiveLane(int laneIndex)
    {
        ActiveLane = laneIndex;
        controller.Lanes.AssignRiverLaneCanoe(laneIndex, this);
    }

    /// <summary>Clamps a position to the visible part of the river.</summary>
    internal Vector3 ClampToRiver(Vector3 position)
    {
        float z = Math.Clamp(position.Z, controller.Lanes.NearestZ, controller.Lanes.FarthestZ);
        var (left, right) = controller.GetSceneBounds(position with { Y = 0, Z = z }, offset: 1);
        return position with { X = Math.Clamp(position.X, left, right), Z = z };
    }

    /// <summary>Cancels the current movement of the canoe, and starts a new one.</summary>
    internal void Begin(CanoeState state, IEnumerator<Wait> steps)
    {
        StopCanoeCoroutines();
        canoeState = state;
        var newMovement = RunCoroutine(steps);
        // Steps that end immediately may already have begun the next movement.
        if (newMovement.IsRunning) movement = newMovement;
    }

    void StopCanoeCoroutines() => movement?.Stop();

    void EndMovement()
    {
        StopCanoeCoroutines();
        canoeState = CanoeState.Idle;
    }

    /// <summary>Makes the canoe bob on the water at its rest position.</summary>
    internal void FloatInPlace() => Begin(CanoeState.Idle, manoeuvres.WaterBobbing());

    void EndTouch()
    {
        touchEventData = null;
        animator.SetBool("isDragged", false);
        animator.SetFloat("dragDirection", .5f);
    }

    /// <summary>Makes the river flow, and increases its speed multiplier by the given amount.</summary>
    internal void SpeedUpRiver(float amount)
    {
        controller.SetParallaxState(true);
        controller.AddParallaxSpeed(amount);
    }
}
