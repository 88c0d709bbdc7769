namespace Mobbi.SummerAdventure;

/// <summary>
/// Dancer in the conga line: an animal or a kid. A dancer is in one <see cref="CurrentPlace"/> at a time and performs one action there. A
/// change of place cancels that action and all reservations.
/// </summary>
sealed class CongaAnimal : MobbiTottle
{
    /// <summary>Z coordinate of dancers that are dragged or run off-screen, in front of all other objects.</summary>
    public const float FrontDepth = -3.2f;

    /// <summary>Time until a dancer in the wrong place on the vine jumps off, in seconds.</summary>
    const float WrongPointTime = 8;

    public CongaAnimalID animalID;
    public KeyframeCurve jumpCurve = Utils.JumpCurve;

    /// <summary>
    /// Touch area that stays behind at the previous position during a hop, because young players often tap a moving dancer too late.
    /// </summary>
    public SceneObject previousTouchArea = null!;

    readonly PointReservations reservations;
    readonly CongaDance dance;
    readonly VineJump vineJump;
    readonly CongaExit exit;
    Coroutine? currentAction;
    Coroutine? wrongPointCheck;

    public CongaAnimal()
    {
        reservations = new(this);
        dance = new(this, reservations);
        vineJump = new(this, reservations);
        exit = new(this);
    }

    public enum CongaAnimalID { None, Human, Jaguar, Llama, Monkey, Sloth, Toucan }

    public enum CongaPlace
    {
        /// <summary>Inactive, until the conga line or the vine needs the dancer.</summary>
        Waiting,
        Line,
        Vine,

        /// <summary>On the stump or at the top of the slide.</summary>
        Perch,

        /// <summary>Dragged by the player, on the slide, on the ground, or in mid-air on the way to the ground.</summary>
        Loose,
    }

    public CongaPlace CurrentPlace { get; private set; }

    /// <summary>Whether the dancer hangs from the vine by its hands. Such a dancer lands on top of the vine and then swings down.</summary>
    public bool IsHangingAnimal => animalID is CongaAnimalID.Human or CongaAnimalID.Monkey or CongaAnimalID.Sloth;

    static CongaVineSceneController Game => CongaVineSceneController.Instance;

    static CongaLine Line => Game.congaLine;

    static VineController Vine => Game.vineController;

    // Always false, because dancers never stay on the floor: after they have left the line or the vine, they run off the screen.
    protected override bool IsFreeOnFloor => false;

    /// <summary>Deactivates the dancer until the conga line or the vine needs it again.</summary>
    public void Deactivate()
    {
        ChangePlace(CongaPlace.Waiting);
        IsTouchable = true;
        dance.Reset();
        exit.Reset();
        Detach();
        // The dancer is moved away from the dancers on the ground, which would otherwise flee from it.
        Transform.Position = Line.congaLinePositions[0].Transform.Position;
        Object.IsActive = false;
    }

    /// <summary>Makes the dancer join the conga line at the given position and dance on from there.</summary>
    public void GoToCongaLinePosition(CongaLinePosition position)
    {
        ChangePlace(CongaPlace.Line);
        if (!position.IsOccupiedBy(this)) Transform.SetPose(position.Transform.Position, position.Transform.Rotation);
        Act(dance.DanceFrom(position));
    }

    public void JumpOntoVine(VineAttachPoint point)
    {
        ChangePlace(CongaPlace.Vine);
        Act(vineJump.JumpTo(point, delay: 0, duration: .6f, height: 1));
    }

    /// <summary>Makes the dancer jump onto the vine from off-screen.</summary>
    /// <param name="leftSide">True to jump in from the left, false from the right.</param>
    public void JumpOnScreen(VineAttachPoint point, bool leftSide)
    {
        const float DistanceFromView = 3;
        var camera = Camera.GetCameraOf(this);
        var position = point.Transform.Position;
        ChangePlace(CongaPlace.Vine);
        var start = leftSide ? camera.GetLeftEdge(position, DistanceFromView) : camera.GetRightEdge(position, DistanceFromView);
        Transform.SetPose(start, FacingCamera);
        Act(vineJump.JumpTo(point, delay: leftSide ? 0 : 1, duration: .8f, height: 2));
    }

    public void JumpOffVine()
    {
        ChangePlace(CongaPlace.Loose);
        IsTouchable = false;
        Detach();
        Act(exit.JumpOff());
    }

    /// <summary>
    /// Starts the behaviour for the dancer's attach point, such as hanging on the vine. A dancer without an attach point runs off-screen.
    /// </summary>
    public void SettleAtPoint()
    {
        switch (AttachPoint)
        {
            case VineAttachPoint point: HangOnVine(point); break;
            case CongaLinePosition position: GoToCongaLinePosition(position); break;
            case not null: ChangePlace(CongaPlace.Perch); break;
            default: Act(exit.WalkOff()); break;
        }
    }

    void HangOnVine(VineAttachPoint point)
    {
        ChangePlace(CongaPlace.Vine);
        StartWrongPointCheck();
        Act(vineJump.HangDown(point));
        Game.CheckLevelComplete();
    }

    /// <summary>
    /// Starts or restarts the timer after which the dancer jumps off the vine if it is in the wrong place for the pattern.
    /// </summary>
    public void StartWrongPointCheck() => Restart(ref wrongPointCheck, LeaveWrongPoint());

    /// <summary>
    /// Retries in every frame until the dancer enters the state, because a state cannot start while another one is ending.
    /// </summary>
    public IEnumerator<Wait> Enter(ITottleState state)
    {
        while (!TrySetState(state)) yield return Wait.NextFrame;
    }

    public override ITottleState NewDraggingState() => new CongaAnimalDraggingState();

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        CongaLeftState or CongaRightState or JumpingState or BounceOnButtState or FreakingState =>
            !IsDragging,
        _ => base.CanEnterState(state),
    };

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        Game.AliveOrNull()?.CheckLevelComplete();
    }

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
            case SlideAttachPoint slide: RideSlide(slide); break;
            case VineAttachPoint: Wriggle(); break;
            case null or CongaLinePosition when CurrentPlace == CongaPlace.Line: LeaveLineForVine(); break;
            default: base.HandleTap(); break;
        }
    }

    void RideSlide(SlideAttachPoint slide)
    {
        ChangePlace(CongaPlace.Loose);
        Act(this.GoDownSlide(slide, exit));
    }

    void Wriggle()
    {
        StartWrongPointCheck();
        Game.CheckLevelComplete();
        Game.vineRenderer.InteractionPoint(Transform.Position);
        TrySetState(new AttachedVineFreakState());
    }

    void LeaveLineForVine()
    {
        if (Game.FindPointFor(this) is { } point) JumpOntoVine(point);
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

    /// <summary>Changes the dancer's place, and cancels its current action and all reservations.</summary>
    void ChangePlace(CongaPlace place)
    {
        currentAction?.Stop();
        wrongPointCheck?.Stop();
        ClearWhenIdleActions();
        reservations.CancelAll();
        previousTouchArea.IsActive = false;
        CurrentPlace = place;
        if (place != CongaPlace.Waiting) Object.IsActive = true;
    }

    /// <summary>Starts the dancer's action in its current place.</summary>
    void Act(IEnumerator<Wait> steps) => currentAction = RunCoroutine(steps);

    IEnumerator<Wait> LeaveWrongPoint()
    {
        do yield return Wait.Seconds(WrongPointTime);
        while (!IsOnWrongPoint());
        JumpOffVine();
    }

    bool IsOnWrongPoint() => AttachPoint is VineAttachPoint point && !Game.IsCelebrating && !Game.IsWellPlaced(point);
}
