namespace Mobbi.SummerAdventure;

/// <summary>
/// A dancer: an animal or a child. It always is at one kind of place, and does one job there; whatever takes it elsewhere ends that job and
/// frees all that was kept for it.
/// </summary>
sealed class CongaAnimal : MobbiTottle
{
    /// <summary>Where fingers carry it, and where it walks home: before everything else.</summary>
    public const float FrontDepth = -3.2f;

    /// <summary>Units: nearer than this, another one frightens it, and it gets so far away.⧉2</summary>
    const float Bump = .6f;
    const float SafeDistance = 1.5f;

    /// <summary>Seconds after which it has got over that.</summary>
    const float FrightTime = 1.2f;

    /// <summary>Seconds that it stays on a wrong point of the vine.</summary>
    const float WrongPointTime = 8;

    static readonly Quaternion facingLeft = Angle.Euler(0, 90, 0);

    public CongaAnimalID animalID;
    public KeyCurve jumpCurve = Utils.JumpCurve;

    /// <summary>While it hops on in the line, a finger still finds it where it was: small hands are not as quick as the dance.</summary>
    public SceneObject previousTouchArea = null!;

    // What is free for nobody else while it is on its way there.
    readonly List<AttachPoint> reservedPoints = [];
    Coroutine? job;
    Coroutine? doubt;
    bool isAlternating;
    bool wasFrightened;

    public enum CongaAnimalID { None, Human, Jaguar, Llama, Monkey, Sloth, Toucan }

    public enum Whereabouts
    {
        /// <summary>Asleep, until the line has room.</summary>
        Waiting,
        Line,
        Vine,

        /// <summary>On a stump or at the top of the slide.</summary>
        Perch,

        /// <summary>In a hand, on the ground, or on its way there.</summary>
        Loose,
    }

    public Whereabouts Place { get; private set; }

    /// <summary>It can hang by its hands, and swings down to do so.</summary>
    bool IsHangingAnimal => animalID is CongaAnimalID.Human or CongaAnimalID.Monkey or CongaAnimalID.Sloth;

    static CongaVineSceneController Game => CongaVineSceneController.Instance;

    static CongaLine Line => Game.congaLine;

    static VineController Vine => Game.vineController;

    /// <summary>Sleeps until somebody calls it: more wait than dance.</summary>
    public void SleepUntilCalled()
    {
        SetPlace(Whereabouts.Waiting);
        IsTouchable = true;
        isAlternating = false;
        wasFrightened = false;
        Detach();
        // Nobody has to steer around it there.
        Transform.Position = Line.congaLinePositions[0].Transform.Position;
        Object.IsActive = false;
    }

    /// <summary>Dances on from there.</summary>
    public void GoToCongaLinePosition(CongaLinePosition position)
    {
        SetPlace(Whereabouts.Line);
        if (!position.IsOccupiedBy(this)) Transform.SetPose(position.Transform.Position, position.Transform.Rotation);
        job = Run(Dance(position));
    }

    public void JumpOntoVine(VineAttachPoint point)
    {
        SetPlace(Whereabouts.Vine);
        Reserve(point);
        job = Run(JumpTo(point, wait: 0, duration: .6f, height: 1));
    }

    /// <summary>The same from beside the picture; from the right one a little later.</summary>
    public void JumpOnScreen(VineAttachPoint point, bool leftSide)
    {
        var camera = Camera.For(this);
        var position = point.Transform.Position;
        SetPlace(Whereabouts.Vine);
        Reserve(point);
        Transform.SetPose(leftSide ? camera.LeftEdge(position, beyond: 3) : camera.RightEdge(position, beyond: 3), FacingCamera);
        job = Run(JumpTo(point, leftSide ? 0 : 1, .8f, height: 2));
    }

    public void JumpOffVine()
    {
        SetPlace(Whereabouts.Loose);
        IsTouchable = false;
        Detach();
        job = Run(JumpOff());
    }

    public override ITottleState NewDraggingState() => new CongaMoves.CongaAnimalDraggingState();

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        CongaMoves.CongaLeftState or CongaMoves.CongaRightState or JumpingState or BounceOnButtState or FreakingState => !IsDragging,
        _ => base.CanEnterState(state),
    };

    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        Game.OrNull()?.CheckLevelComplete();
    }

    // Nobody stands about: whoever has left his place in the line or on the vine runs off by himself.
    protected override bool IsOnFloor => false;

    protected override Plane CreateDraggingPlane() => DragPlane.Through(new(0, 0, FrontDepth));

    // The line may have called it already.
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
                SetPlace(Whereabouts.Loose);
                job = Run(GoDownSlide(slide));
                break;

            case VineAttachPoint:
                CheckPlace();
                Game.CheckLevelComplete();
                Game.vineRenderer.InteractionPoint(Transform.Position);
                TrySetState(new CongaMoves.AttachedVineFreakState());
                break;

            case null or CongaLinePosition when Place == Whereabouts.Line:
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
        SetPlace(Whereabouts.Loose);
        Detach();
        Game.congaVineUIPanelController.HideUI(.4f);
    }

    /// <summary>What holds it now says where it belongs; what it has brushed on its way does not count.</summary>
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        CanLookAround = true;
        Settle();
    }

    void Settle()
    {
        switch (AttachPoint)
        {
            case VineAttachPoint point:
                SetPlace(Whereabouts.Vine);
                CheckPlace();
                job = Run(HangDown(point));
                Game.CheckLevelComplete();
                break;

            case CongaLinePosition position: GoToCongaLinePosition(position); break;
            case not null: SetPlace(Whereabouts.Perch); break;
            default: job = Run(WalkOff()); break;
        }
    }

    void SetPlace(Whereabouts place)
    {
        job?.Stop();
        doubt?.Stop();
        ClearWhenIdleActions();
        foreach (var point in reservedPoints) point.CancelReservationFor(this);
        reservedPoints.Clear();
        previousTouchArea.IsActive = false;
        Place = place;
        if (place != Whereabouts.Waiting) Object.IsActive = true;
    }

    void Reserve(AttachPoint point)
    {
        point.ReserveFor(this);
        reservedPoints.Add(point);
    }

    void Free(AttachPoint point)
    {
        point.CancelReservationFor(this);
        reservedPoints.Remove(point);
    }

    // Left alone on a wrong point, it jumps off.
    void CheckPlace() => Restart(ref doubt, LeaveWrongPoint());

    IEnumerator<Wait> LeaveWrongPoint()
    {
        do yield return Wait.Seconds(WrongPointTime);
        while (AttachPoint is not VineAttachPoint point || Game.IsCelebrating || Game.IsWellPlaced(point));
        JumpOffVine();
    }

    /// <summary>A state cannot begin while another one ends.</summary>
    IEnumerator<Wait> Enter(ITottleState state)
    {
        while (!TrySetState(state)) yield return Wait.Frame;
    }

    IEnumerator<Wait> Dance(CongaLinePosition from)
    {
        const float Hop = .45f, Height = .3f;
        Reserve(from);
        while (from.next is { } next)
        {
            while (Game.IsCelebrating) yield return Wait.Frame;
            IsTouchable = true;
            while ((!next.IsAvailable || CurrentState is FreakingState) && !Game.IsCelebrating) yield return Wait.Frame;
            if (Game.IsCelebrating) continue;
            Reserve(next);
            Detach();
            Free(from);
            TrySetState(isAlternating ? new CongaMoves.CongaRightState() : new CongaMoves.CongaLeftState());
            isAlternating = !isAlternating;
            var start = Transform.Position;
            var rotation = Transform.Rotation;
            var target = next.Transform;
            previousTouchArea.IsActive = true;
            yield return Over(Hop * Line.baseNextPositionDuration, progress =>
            {
                Transform.SetPose(Vector3.Lerp(start, target.Position, progress).Add(y: Height * next.jumpCurve.Evaluate(progress)),
                    Quaternion.Slerp(rotation, target.Rotation, progress));
                previousTouchArea.Transform.Position = start;
            });
            previousTouchArea.IsActive = false;
            yield return Wait.Seconds((1 - Hop) * Line.baseNextPositionDuration);
            from = next;
        }
        yield return Wait.For(Enter(new IdleState()));
        Line.AddAnimalToWaitQueue(this);
    }

    IEnumerator<Wait> JumpTo(VineAttachPoint point, float wait, float duration, float height)
    {
        if (wait > 0) yield return Wait.Seconds(wait);
        IsTouchable = true;
        yield return Wait.For(Enter(new IdleState()));
        bool hasLanded = false;
        // Whoever will not swing down is there at once.
        var target = IsHangingAnimal ? point.Transform : point.HangTransformFor(animalID);
        yield return Wait.For(Enter(new JumpingState(target, duration, jumpCurve, height, () => hasLanded = true)));
        while (!hasLanded) yield return Wait.Frame;
        // The vine may have been closed meanwhile.
        if (Game.IsCelebrating || !point.Attach(this))
        {
            JumpOffVine();
            yield break;
        }
        Free(point);
        CheckPlace();
        Game.CheckLevelComplete();
        yield return Wait.For(HangDown(point));
    }

    IEnumerator<Wait> HangDown(VineAttachPoint point)
    {
        const float Swing = .5f, Height = 2;
        var target = point.HangTransformFor(animalID);
        yield return Wait.For(Enter(new CongaMoves.AttachedVineState()));
        if (IsHangingAnimal)
        {
            IsTouchable = false;
            try
            {
                SetTemporaryObjectOfInterest(Camera.For(this).Transform, 1, true);
                var start = Transform.Position;
                var rotation = Transform.Rotation;
                yield return Over(Swing, progress =>
                {
                    ResetNeck();
                    float swung = Height * MathF.Sin(MathF.PI * progress);
                    Transform.SetPose(Vector3.Lerp(start, target.Position, progress) + new Vector3(0, swung, swung),
                        Quaternion.Slerp(rotation, target.Rotation, progress));
                });
            }
            finally { IsTouchable = Game.OrNull() is not { IsCelebrating: true }; }
        }
        Transform.SetPose(target.Position, target.Rotation);
        Game.vineRenderer.InteractionPoint(point.Transform.Position);
    }

    IEnumerator<Wait> JumpOff()
    {
        const float Leap = .8f;
        yield return Wait.For(Enter(new CongaMoves.LettingGoState()));
        var start = Transform.Position;
        yield return Over(Leap, progress =>
            Transform.Position = Vector3.Lerp(start, start with { Z = FrontDepth }, progress).Add(y: MathF.Sin(MathF.PI * progress)));
        yield return Wait.For(Enter(new FallingState(facingLeft)));
        yield return Wait.For(WalkOff());
    }

    // As soon as it stands, it runs out to the left, where nobody can take it, and waits for its turn.
    IEnumerator<Wait> WalkOff()
    {
        while (!IsIdle) yield return Wait.Frame;
        // A quick finger may be gone before its last pull has brought the dancer to a place.
        if (IsAttached)
        {
            Settle();
            yield break;
        }
        IsTouchable = false;
        // Handed from finger to finger as it came onto a perch, it still stands up there, where no way leads home.
        if (Transform.Position.Y > .1f)
        {
            yield return Wait.For(JumpOff());
            yield break;
        }
        bool isOut = false;
        while (!isOut)
        {
            if (IsIdle && FleeFromOthers())
            {
                // Who stands right on the other's spot knows no way to flee.
                yield return Wait.Seconds(FrightTime);
                if (CurrentState is FleeState) TrySetState(new IdleState());
            }
            else if (IsIdle) Seek(Game.offScreenPosition, .5f, doRun: true, () => isOut = true);
            yield return Wait.Frame;
        }
        Line.AddAnimalToWaitQueue(this);
    }

    // Once on its way: two who are afraid of each other would never get home.
    bool FleeFromOthers()
    {
        if (wasFrightened) return false;
        var other = Line.animals.Find(other => other != this && other is { Place: Whereabouts.Loose, IsDragging: false }
            && Vector3.Distance(other.Transform.Position, Transform.Position) < Bump);
        return other is not null && (wasFrightened = Flee(other.Transform, SafeDistance, doRun: true));
    }

    IEnumerator<Wait> GoDownSlide(SlideAttachPoint slide)
    {
        const float Rest = .4f, HighBounce = .3f;
        while (!IsIdle) yield return Wait.Frame;
        Game.PlayAudio(CongaVineSceneController.AudioID.CE_SlideDown);
        bool isDown = false, hasBounced = false;
        yield return Wait.For(Enter(new CongaMoves.FollowPathSlidingState(slide.path, () => isDown = true)));
        while (!isDown) yield return Wait.Frame;
        Game.PlaySoundGroup(CongaVineSceneController.AudioID.SG_SlideBoing);
        yield return Wait.For(Enter(new CongaMoves.ButtBounce(slide.startSeekPoint.Position, slide.jumpCurve, Chance.Happens(HighBounce),
            () => hasBounced = true)));
        while (!hasBounced) yield return Wait.Frame;
        yield return Wait.Seconds(Rest);
        yield return Wait.For(WalkOff());
    }
}
