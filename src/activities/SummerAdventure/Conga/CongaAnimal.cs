namespace Mobbi.SummerAdventure;

/// <summary>
/// Component for a dancer of the conga line: an animal or a child. A dancer has one <see cref="CurrentPlace"/> at a time and performs one
/// action there. Each change of place cancels the current action and all reservations.
/// </summary>
sealed class CongaAnimal : MobbiTottle
{
    /// <summary>
    /// Z coordinate at which the player drags dancers and at which they run off the screen. It is in front of all other objects.
    /// </summary>
    public const float FrontDepth = -3.2f;

    /// <summary>Distance within which conga dancers on the ground frighten each other, in units.</summary>
    const float FrightDistance = .6f;

    /// <summary>Distance beyond which a frightened dancer stops fleeing, in units.</summary>
    const float SafeDistance = 1.5f;

    /// <summary>Maximum time that a frightened dancer flees, in seconds.</summary>
    const float FrightTime = 1.2f;

    /// <summary>Delay before a dancer leaves the vine if it does not fit the pattern there, in seconds.</summary>
    const float WrongPointTime = 8;

    /// <summary>Duration of a dancer's hop in the conga line, as a fraction of the interval between two hops.</summary>
    const float HopFraction = .45f;

    static readonly Quaternion facingLeft = Angle.Euler(0, 90, 0);

    public CongaAnimalID animalID;
    public KeyframeCurve jumpCurve = Utils.JumpCurve;

    /// <summary>
    /// Touch area that stays at the previous position during a hop in the line, because small children often touch a dancer too late.
    /// </summary>
    public SceneObject previousTouchArea = null!;

    // Attach points that are reserved for the dancer until it arrives.
    readonly List<AttachPoint> reservedPoints = [];

    Coroutine? currentAction;
    Coroutine? wrongPointCheck;
    bool isAlternating;
    bool wasFrightened;

    public enum CongaAnimalID { None, Human, Jaguar, Llama, Monkey, Sloth, Toucan }

    public enum CongaPlace
    {
        /// <summary>The dancer is inactive, until the line or the vine needs it.</summary>
        Waiting,
        Line,
        Vine,

        /// <summary>The dancer is on the stump or at the top of the slide.</summary>
        Perch,

        /// <summary>The dancer is dragged by the player, on the ground, or in the air on the way to the ground.</summary>
        Loose,
    }

    public CongaPlace CurrentPlace { get; private set; }

    /// <summary>
    /// Whether the dancer hangs from the vine by its hands, and swings down into that pose after it has landed on the vine.
    /// </summary>
    bool IsHangingAnimal => animalID is CongaAnimalID.Human or CongaAnimalID.Monkey or CongaAnimalID.Sloth;

    static bool CanBeTouched => Game.AliveOrNull() is not { IsCelebrating: true };

    static CongaVineSceneController Game => CongaVineSceneController.Instance;

    static CongaLine Line => Game.congaLine;

    static VineController Vine => Game.vineController;

    /// <summary>Deactivates the dancer until the conga line or the vine needs it.</summary>
    public void Deactivate()
    {
        ChangePlace(CongaPlace.Waiting);
        IsTouchable = true;
        isAlternating = false;
        wasFrightened = false;
        Detach();
        // The dancer is moved away from the dancers on the ground, which would otherwise flee from it.
        Transform.Position = Line.congaLinePositions[0].Transform.Position;
        Object.IsActive = false;
    }

    /// <summary>Makes the dancer dance through the conga line, starting at the given position.</summary>
    public void GoToCongaLinePosition(CongaLinePosition position)
    {
        ChangePlace(CongaPlace.Line);
        if (!position.IsOccupiedBy(this)) Transform.SetPose(position.Transform.Position, position.Transform.Rotation);
        currentAction = RunCoroutine(Dance(position));
    }

    public void JumpOntoVine(VineAttachPoint point)
    {
        ChangePlace(CongaPlace.Vine);
        Reserve(point);
        currentAction = RunCoroutine(JumpTo(point, delay: 0, duration: .6f, height: 1));
    }

    /// <summary>Makes the dancer jump from off the screen onto the vine.</summary>
    /// <param name="leftSide">Whether the dancer comes from the left.</param>
    public void JumpOnScreen(VineAttachPoint point, bool leftSide)
    {
        const float DistanceFromView = 3;
        var camera = Camera.GetCameraOf(this);
        var position = point.Transform.Position;
        ChangePlace(CongaPlace.Vine);
        Reserve(point);
        var start = leftSide ? camera.GetLeftEdge(position, DistanceFromView) : camera.GetRightEdge(position, DistanceFromView);
        Transform.SetPose(start, FacingCamera);
        currentAction = RunCoroutine(JumpTo(point, delay: leftSide ? 0 : 1, duration: .8f, height: 2));
    }

    public void JumpOffVine()
    {
        ChangePlace(CongaPlace.Loose);
        IsTouchable = false;
        Detach();
        currentAction = RunCoroutine(JumpOff());
    }

    public override ITottleState NewDraggingState() => new CongaAnimators.CongaAnimalDraggingState();

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        CongaAnimators.CongaLeftState or CongaAnimators.CongaRightState or JumpingState or BounceOnButtState or FreakingState =>
            !IsDragging,
        _ => base.CanEnterState(state),
    };

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        Game.AliveOrNull()?.CheckLevelComplete();
    }

    // Always false, because dancers never stay on the floor: after they have left the line or the vine, they run off the screen.
    protected override bool IsFreeOnFloor => false;

    protected override Plane CreateDraggingPlane() => DragPlane.CreateThrough(new(0, 0, FrontDepth));

    // Does nothing if the conga line has already set a state.
    protected override void SetInitialState()
    {
        if (CurrentState is null) base.SetInitialState();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        AddAttachPoints(Line.congaLinePositions[1..^1]);
        AddAttachPoints(Vine.attachPoints);
        AddAttachPoints(Game.sharedSceneAttachPoints);
    }

    protected override void HandleTap()
    {
        switch (AttachPoint)
        {
            case SlideAttachPoint slide:
                ChangePlace(CongaPlace.Loose);
                currentAction = RunCoroutine(GoDownSlide(slide));
                break;

            case VineAttachPoint:
                StartWrongPointCheck();
                Game.CheckLevelComplete();
                Game.vineRenderer.InteractionPoint(Transform.Position);
                TrySetState(new CongaAnimators.AttachedVineFreakState());
                break;

            case null or CongaLinePosition when CurrentPlace == CongaPlace.Line:
                if (Game.FindPointFor(this) is { } point) JumpOntoVine(point);
                break;

            default:
                base.HandleTap();
                break;
        }
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        base.HandleDragBegin(eventData);
        ChangePlace(CongaPlace.Loose);
        Detach();
        Game.congaVineUIPanelController.HideUI(.4f);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        CanLookAround = true;
        SettleAtPoint();
    }

    // Attaches the dancer to the point at which the drag ended, or makes it run off the screen if there is no such point.
    void SettleAtPoint()
    {
        switch (AttachPoint)
        {
            case VineAttachPoint point:
                ChangePlace(CongaPlace.Vine);
                StartWrongPointCheck();
                currentAction = RunCoroutine(HangDown(point));
                Game.CheckLevelComplete();
                break;

            case CongaLinePosition position: GoToCongaLinePosition(position); break;
            case not null: ChangePlace(CongaPlace.Perch); break;
            default: currentAction = RunCoroutine(WalkOff()); break;
        }
    }

    /// <summary>Sets the place of the dancer, and cancels its current action and all reservations.</summary>
    void ChangePlace(CongaPlace place)
    {
        currentAction?.Stop();
        wrongPointCheck?.Stop();
        ClearWhenIdleActions();
        foreach (var point in reservedPoints) point.CancelReservationFor(this);
        reservedPoints.Clear();
        previousTouchArea.IsActive = false;
        CurrentPlace = place;
        if (place != CongaPlace.Waiting) Object.IsActive = true;
    }

    void Reserve(AttachPoint point)
    {
        point.ReserveFor(this);
        reservedPoints.Add(point);
    }

    void CancelReservation(AttachPoint point)
    {
        point.CancelReservationFor(this);
        reservedPoints.Remove(point);
    }

    void StartWrongPointCheck() => Restart(ref wrongPointCheck, LeaveWrongPoint());

    IEnumerator<Wait> LeaveWrongPoint()
    {
        do yield return Wait.Seconds(WrongPointTime);
        while (!IsOnWrongPoint());
        JumpOffVine();
    }

    bool IsOnWrongPoint() => AttachPoint is VineAttachPoint point && !Game.IsCelebrating && !Game.IsWellPlaced(point);

    /// <summary>
    /// Tries to enter a state in each frame until the dancer accepts it, because no state can begin while another one ends.
    /// </summary>
    IEnumerator<Wait> Enter(ITottleState state)
    {
        while (!TrySetState(state)) yield return Wait.NextFrame;
    }

    IEnumerator<Wait> Dance(CongaLinePosition position)
    {
        Reserve(position);
        while (position.next is { } next)
        {
            while (!CanHopTo(next))
            {
                // A dancer who waits for the next place can be touched, but not during a celebration.
                if (!Game.IsCelebrating) IsTouchable = true;
                yield return Wait.NextFrame;
            }
            IsTouchable = true;
            Reserve(next);
            Detach();
            CancelReservation(position);
            TrySetState(isAlternating ? new CongaAnimators.CongaRightState() : new CongaAnimators.CongaLeftState());
            isAlternating = !isAlternating;
            previousTouchArea.IsActive = true;
            yield return HopTo(next);
            previousTouchArea.IsActive = false;
            yield return Wait.Seconds((1 - HopFraction) * Line.baseNextPositionDuration);
            position = next;
        }
        yield return Wait.For(Enter(new IdleState()));
        Line.AddAnimalToWaitQueue(this);
    }

    bool CanHopTo(CongaLinePosition next) => !Game.IsCelebrating && next.IsAvailable && CurrentState is not FreakingState;

    Coroutine HopTo(CongaLinePosition next)
    {
        const float HopHeight = .3f;
        var startPosition = Transform.Position;
        var startRotation = Transform.Rotation;
        var target = next.Transform;
        return Over(HopFraction * Line.baseNextPositionDuration, progress =>
        {
            float height = HopHeight * next.jumpCurve.Evaluate(progress);
            var position = Vector3.Lerp(startPosition, target.Position, progress).Add(y: height);
            Transform.SetPose(position, Quaternion.Slerp(startRotation, target.Rotation, progress));
            previousTouchArea.Transform.Position = startPosition;
        });
    }

    IEnumerator<Wait> JumpTo(VineAttachPoint point, float delay, float duration, float height)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        IsTouchable = true;
        yield return Wait.For(Enter(new IdleState()));
        // Hanging animals land on top of the vine and then swing down. Other dancers jump directly to their final position.
        var target = IsHangingAnimal ? point.Transform : point.GetHangTransform(animalID);
        yield return Wait.For(JumpThroughAir(target, duration, height));
        // The player may have completed the pattern while the dancer was in the air.
        if (Game.IsCelebrating || !point.Attach(this))
        {
            JumpOffVine();
            yield break;
        }
        HandleAttached(point);
        yield return Wait.For(HangDown(point));
    }

    IEnumerator<Wait> JumpThroughAir(Transform target, float duration, float height)
    {
        bool hasLanded = false;
        yield return Wait.For(Enter(new JumpingState(target, duration, jumpCurve, height, () => hasLanded = true)));
        while (!hasLanded) yield return Wait.NextFrame;
    }

    void HandleAttached(VineAttachPoint point)
    {
        CancelReservation(point);
        StartWrongPointCheck();
        Game.CheckLevelComplete();
    }

    IEnumerator<Wait> HangDown(VineAttachPoint point)
    {
        var target = point.GetHangTransform(animalID);
        yield return Wait.For(Enter(new CongaAnimators.AttachedVineState()));
        if (IsHangingAnimal)
        {
            IsTouchable = false;
            try
            {
                SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: 1, overrideCurrent: true);
                yield return SwingDownTo(target);
            }
            finally { IsTouchable = CanBeTouched; }
        }
        Transform.SetPose(target.Position, target.Rotation);
        Game.vineRenderer.InteractionPoint(point.Transform.Position);
    }

    Coroutine SwingDownTo(Transform target)
    {
        const float SwingTime = .5f;
        const float SwingHeight = 2;
        var startPosition = Transform.Position;
        var startRotation = Transform.Rotation;
        return Over(SwingTime, progress =>
        {
            ResetNeck();
            float height = SwingHeight * MathF.Sin(MathF.PI * progress);
            var position = Vector3.Lerp(startPosition, target.Position, progress) + new Vector3(0, height, height);
            Transform.SetPose(position, Quaternion.Slerp(startRotation, target.Rotation, progress));
        });
    }

    IEnumerator<Wait> JumpOff()
    {
        const float LeapTime = .8f;
        yield return Wait.For(Enter(new CongaAnimators.LettingGoState()));
        var start = Transform.Position;
        var end = start with { Z = FrontDepth };
        yield return Over(LeapTime, progress =>
            Transform.Position = Vector3.Lerp(start, end, progress).Add(y: MathF.Sin(MathF.PI * progress)));
        yield return Wait.For(Enter(new FallingState(facingLeft)));
        yield return Wait.For(WalkOff());
    }

    // Makes the dancer run off the screen to the left, where it waits for its next turn. The player cannot touch the dancer on the way.
    IEnumerator<Wait> WalkOff()
    {
        while (!IsIdle) yield return Wait.NextFrame;
        // After a quick drag, the dancer may have snapped to a point only now.
        if (IsAttached)
        {
            SettleAtPoint();
            yield break;
        }
        IsTouchable = false;
        // If the player dragged the dancer with two fingers, it may still be on the stump or the slide.
        bool isOnPerch = Transform.Position.Y > .1f;
        if (isOnPerch)
        {
            yield return Wait.For(JumpOff());
            yield break;
        }
        yield return Wait.For(RunOffScreen());
        Line.AddAnimalToWaitQueue(this);
    }

    IEnumerator<Wait> RunOffScreen()
    {
        bool hasLeftScreen = false;
        while (!hasLeftScreen)
        {
            if (IsIdle && TryFleeFromOthers())
            {
                // A dancer at exactly the same position as another dancer has no direction in which to flee, and would stay in the fleeing
                // state.
                yield return Wait.Seconds(FrightTime);
                if (CurrentState is FleeState) TrySetState(new IdleState());
            }
            else if (IsIdle) Seek(Game.offScreenPosition, stoppingDistance: .5f, doRun: true, () => hasLeftScreen = true);
            yield return Wait.NextFrame;
        }
    }

    // Makes the dancer flee from other dancers nearby. A dancer flees only once on the way off the screen. Otherwise, two dancers could
    // frighten each other forever.
    bool TryFleeFromOthers()
    {
        if (wasFrightened) return false;
        var threat = Line.animals.Find(other => other != this && other is { CurrentPlace: CongaPlace.Loose, IsDragging: false }
            && Vector3.Distance(other.Transform.Position, Transform.Position) < FrightDistance);
        if (threat is null) return false;
        wasFrightened = Flee(threat.Transform, SafeDistance, doRun: true);
        return wasFrightened;
    }

    IEnumerator<Wait> GoDownSlide(SlideAttachPoint slide)
    {
        const float RestTime = .4f;
        const float HighBounceProbability = .3f;
        while (!IsIdle) yield return Wait.NextFrame;
        Game.PlayAudio(CongaVineSceneController.AudioID.CE_SlideDown);
        bool isDown = false;
        yield return Wait.For(Enter(new CongaAnimators.FollowPathSlidingState(slide.path, () => isDown = true)));
        while (!isDown) yield return Wait.NextFrame;
        Game.PlaySoundGroup(CongaVineSceneController.AudioID.SG_SlideBoing);
        bool isHigh = GameRandom.Happens(HighBounceProbability);
        bool hasBounced = false;
        yield return Wait.For(Enter(
            new CongaAnimators.ButtBounce(slide.startSeekPoint.Position, slide.jumpCurve, isHigh, () => hasBounced = true)));
        while (!hasBounced) yield return Wait.NextFrame;
        yield return Wait.Seconds(RestTime);
        yield return Wait.For(WalkOff());
    }
}
