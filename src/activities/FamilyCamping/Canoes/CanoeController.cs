namespace Mobbi.FamilyCamping;

/// <summary>
/// One of the two canoes. A tap makes it hop ahead or dodge, a drag steers it, or lifts it while the family boards. Rocks and animals spin
/// it out; rapids carry it along.
/// </summary>
public sealed class CanoeController : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, ITriggerEnter, ITriggerExit
{
    /// <summary>Pixels to the right that count as a push, and units upward that lift it.⧉2</summary>
    const float HorizontalDragTrigger = .2f;
    const float VerticalDragTrigger = .65f;

    /// <summary>How far it keeps from the other canoe.⧉2</summary>
    const float XCollisionDistance = 3;
    const float ZCollisionDistance = 1;

    const float JumpForwardDistance = 1;
    const float RapidsSpeed = .75f;
    const float LookAhead = 6.25f;
    const float FallSpeed = 5.75f;
    const float CheeredPull = .7f;

    public CanoeAdventureController controller = null!;
    public Animator animator = null!;
    public KeyCurve bobbingCurve = Utils.JumpCurve;
    public Transform boardingPoint = null!;
    public BaseSnapPeg[] canoeSnapPegs = [];
    public CanoeController alternateCanoe = null!;

    /// <summary>Whatever moves it now: the newest takes over.</summary>
    Coroutine? movement;

    RiverObstacle? prevObstacle;
    PointerEvent? touchEventData;
    Transform lane = null!;
    CharacterReaction activeCharacterReaction = CharacterReaction.Null;
    bool isJumpForwardReady = true;

    public enum CanoeState { Null, IntroSequence, Idle, Dragging, JumpForward, SwapLanes, Rapids }

    public enum CharacterReaction { Idle, Happy, Celebration, FreakOut, Bumping, Rapids, Null }

    public CanoeState canoeState { get; private set; } = CanoeState.Idle;

    public int ActiveLane { get; private set; }

    public bool IsInAir { get; private set; }

    public bool IsIdle => canoeState == CanoeState.Idle;

    /// <summary>The river's speed as a share of its highest.</summary>
    public float Multiplier => MathF.Abs(controller.RiverSpeedMultiplier / controller.MaxParallaxingSpeed);

    /// <summary>Where it rests: at the bank, or later near the left end of its lane.</summary>
    Vector3 basePosition => !controller.IsIntroSequecneComplete ? boardingPoint.Position
        : lane.Position with { X = controller.GetSceneBounds(lane.Position, 1).Left + (Utils.IsWideScreenDevice() ? 1 : 2.2f) };

    bool CanSteer => !IsInAir && canoeState is not (CanoeState.Dragging or CanoeState.Rapids);

    public bool IsSpinningOut() => animator.IsInState("spinOut");

    public void Initialize(int firstLane)
    {
        SetActiveLane(firstLane);
        lane = controller.riverLanePositions[firstLane];
        Transform.Position = boardingPoint.Position;
    }

    public void CallMoveToRiverPosition(Transform riverPoint)
    {
        CancelDrag();
        IsInAir = false;
        lane = riverPoint;
        Begin(CanoeState.IntroSequence, MoveToRiverPosition());
    }

    public void CallMoveToCenter()
    {
        if (!CanSteer) return;
        lane = GetRiverLaneTransform();
        Begin(CanoeState.Idle, MoveToCenter());
    }

    public void CallSwapLanes(int toLane)
    {
        if (!CanSteer) return;
        lane = controller.riverLanePositions[toLane];
        Begin(CanoeState.SwapLanes, SwapLanes());
    }

    public void DodgeObstacle()
    {
        EachCanoeCharacterReact(CharacterReaction.Celebration);
        GetAvailableLane();
    }

    /// <summary>Moves into the free lane; if the other canoe is between, that one does, and this one takes its place.</summary>
    public void GetAvailableLane()
    {
        if (canoeState == CanoeState.Rapids) return;
        int free = controller.GetAvailableLane(ActiveLane);
        if (Math.Abs(free - ActiveLane) != 1)
        {
            int left = alternateCanoe.ActiveLane;
            alternateCanoe.CallSwapLanes(free);
            free = left;
        }
        CallSwapLanes(free);
    }

    public Transform GetRiverLaneTransform()
    {
        int nearest = controller.GetClosestRiverPoint(this);
        return controller.riverLanePositions[nearest == alternateCanoe.ActiveLane
            ? (nearest + 1) % controller.riverLanePositions.Length : nearest];
    }

    public bool CheckObstacleCollsionCourse() =>
        Physics.RayCast(new(Transform.Position, Transform.Forward), LookAhead, 1 << RiverObstacle.Layer) is not null;

    public void EachCanoeCharacterReact(CharacterReaction reaction)
    {
        activeCharacterReaction = reaction;
        foreach (var seat in canoeSnapPegs)
        {
            if (seat.AttachedItem is not CanoeAdventureCharacter figure) continue;
            (float Delay, Action? Act) answer = reaction switch
            {
                CharacterReaction.Idle => (0, figure.ToIdle),
                CharacterReaction.Happy => (Chance.Range(0, .5f), figure.Happy),
                CharacterReaction.Celebration => (Chance.Range(0, .35f), figure.Celebration),
                CharacterReaction.FreakOut => (Chance.Range(0, .25f), figure.FreakOut),
                CharacterReaction.Bumping => (.3f, () => figure.SetBumping(true)),
                CharacterReaction.Rapids => (0, figure.Rapids),
                _ => (0, null),
            };
            After(answer.Delay, () =>
            {
                if (activeCharacterReaction == reaction && figure.Seat == seat) answer.Act?.Invoke();
            });
        }
    }

    public void SpawnSplash()
    {
        if (!IsInAir) controller.SpawnSplash(Transform.Position.Add(z: -.6f), 1);
    }

    /// <summary>As if the finger had let go.</summary>
    public void CancelDrag()
    {
        Release();
        if (canoeState != CanoeState.Dragging) return;
        if (IsInAir) Begin(CanoeState.Idle, DropRoutine());
        else StopCanoeCoroutines(CanoeState.Idle);
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (touchEventData is not { IsDown: true }) touchEventData = pointer;
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (pointer == touchEventData) CancelDrag();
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
        Begin(CanoeState.JumpForward, JumpForward());
    }

    void IDragBegin.OnDragBegin(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        if (pointer.Delta.X > HorizontalDragTrigger) PushRiver(.25f);
        Begin(CanoeState.Dragging, DragRoutine(pointer));
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        if (prevObstacle.IsAlive() || IsInAir || other.Get<RiverObstacle>() is not { } obstacle) return;
        // Or they would carry it off again each time that it glides back, for as long as the river stands.
        if (obstacle is RapidsObstacle && !controller.IsParalaxingEnabled) return;
        prevObstacle = obstacle;
        if (obstacle is RapidsObstacle) Rapids();
        else SpinOut();
        obstacle.Collision();
    }

    void ITriggerExit.OnTriggerExit(Collider other)
    {
        if (prevObstacle is not { } obstacle || other.Object != obstacle.Object) return;
        if (canoeState == CanoeState.Rapids) Begin(CanoeState.JumpForward, ExitRapids());
        After(1, () => prevObstacle = prevObstacle == obstacle ? null : prevObstacle);
    }

    protected override void OnStarted() => Begin(CanoeState.Idle, WaterBobbing());

    protected override void OnUpdate()
    {
        if (!controller.IsTransitionCompelte) return;
        animator.SetFloat("rockingSpeed", Math.Clamp(controller.RiverSpeedMultiplier / controller.MaxParallaxingSpeed, .3f, 1));
        SetActiveLane(controller.GetClosestRiverPoint(this));
    }

    protected override void OnLateUpdate()
    {
        if (controller.IsTransitionCompelte) Transform.Position = ClampToRiver(Transform.Position);
    }

    void SetActiveLane(int nearest) => controller.AssignRiverLaneCanoe(ActiveLane = nearest, this);

    Vector3 ClampToRiver(Vector3 position)
    {
        position.Z = Math.Clamp(position.Z, controller.MinZDragPosition, controller.MaxZDragPosition);
        var (left, right) = controller.GetSceneBounds(position with { Y = 0 }, 1);
        return position with { X = Math.Clamp(position.X, left, right) };
    }

    void Begin(CanoeState state, IEnumerator<Wait> steps)
    {
        StopCanoeCoroutines(state);
        var begun = Run(steps);
        if (begun.IsRunning) movement = begun;
    }

    void StopCanoeCoroutines(CanoeState state)
    {
        movement?.Stop();
        canoeState = state;
    }

    void Release()
    {
        touchEventData = null;
        animator.SetBool("isDragged", false);
        animator.SetFloat("dragDirection", .5f);
    }

    void PushRiver(float speed)
    {
        controller.SetParallaxState(true);
        controller.AddParallaxSpeed(speed);
    }

    void Paddle(float speed)
    {
        animator.SetTrigger("jumpForward");
        Sound.Play("water_splash_small", Transform);
        PushRiver(speed);
    }

    /// <summary>Goes along a way while it is waited for; the share runs from 0 to 1.</summary>
    Wait Move(float seconds, Func<float, Vector3> place)
    {
        double from = Time.Now;
        return Wait.Until(() =>
        {
            float progress = MathF.Min((float)(Time.Now - from) / seconds, 1);
            Transform.Position = place(progress);
            return progress >= 1;
        });
    }

    IEnumerator<Wait> WaterBobbing()
    {
        while (true)
        {
            Vector3 sway = new(Chance.Range(-.4f, .2f), Chance.Range(-.05f, .1f), 0);
            yield return Move(Chance.Range(2.5f, 4), progress => basePosition + sway * bobbingCurve.Evaluate(progress));
            yield return Wait.Seconds(Chance.Range(1, 3));
        }
    }

    IEnumerator<Wait> MoveToRiverPosition()
    {
        var start = Transform.Position;
        yield return Move(2, progress => Vector3.Lerp(start, basePosition, progress));
        if (!controller.IsParalaxingEnabled) controller.SetParallaxState(true);
        Begin(CanoeState.Idle, WaterBobbing());
    }

    IEnumerator<Wait> MoveToCenter()
    {
        var start = Transform.Position;
        yield return Move(1.5f, progress => Vector3.Lerp(start, basePosition, progress));
        Begin(CanoeState.Idle, WaterBobbing());
    }

    IEnumerator<Wait> JumpForward()
    {
        var start = Transform.Position;
        Paddle(.75f);
        yield return Move(2, progress => start.Add(x: JumpForwardDistance * MathF.Sin(MathF.PI * progress)));
        CallMoveToCenter();
    }

    IEnumerator<Wait> SwapLanes()
    {
        var start = Transform.Position;
        Paddle(.25f);
        yield return Move(1.2f, progress => Vector3.Lerp(start, basePosition, progress).Add(x: -.5f * MathF.Sin(MathF.PI * progress)));
        Begin(CanoeState.Idle, WaterBobbing());
    }

    IEnumerator<Wait> DragRoutine(PointerEvent pointer)
    {
        animator.SetBool("isDragged", true);
        Vector3 velocity = default;
        while (true)
        {
            var position = Transform.Position;
            var (target, seconds) = DragTarget(pointer);
            var next = Smooth.Damp(position, target, ref velocity, seconds);
            float pull = target.X - next.X;
            if (!IsInAir) controller.AddParallaxSpeed(pull * Time.Delta);
            SetDragAnimationState(pull);
            // Canoes that are too near already may still be pulled apart.
            Transform.Position = IsTooNear(next) && !IsTooNear(position) ? position with { Y = next.Y } : next;
            yield return Wait.Frame;
        }
    }

    // They cheer once as it gets up speed: cheering anew in every frame, they would never get their arms up.
    void SetDragAnimationState(float pull)
    {
        if (pull > CheeredPull && animator.GetFloat("dragDirection") <= CheeredPull) EachCanoeCharacterReact(CharacterReaction.Happy);
        animator.SetFloat("dragDirection", pull);
    }

    (Vector3 Target, float Seconds) DragTarget(PointerEvent pointer)
    {
        var position = Transform.Position;
        var rest = basePosition;
        var draggingPlane = controller.IsIntroSequecneComplete ? new(Vector3.UnitY, -rest.Y) : DragPlane.Through(rest);
        var point = draggingPlane.PointUnder(pointer, Object.Scene.MainCamera) ?? position;
        if (controller.IsIntroSequecneComplete)
            return (ClampToRiver(point), controller.IsBothCanoesFullyLoaded && pointer.Delta.Y <= 0 ? .325f : .5f);
        var offset = point - position;
        IsInAir |= offset.Y > MathF.Abs(offset.X) && offset.Length() > VerticalDragTrigger;
        return IsInAir ? (ClampToRiver(point with { Y = MathF.Max(point.Y, rest.Y) }), 0) : (ClampToRiver(point with { Y = rest.Y }), .5f);
    }

    bool IsTooNear(Vector3 position)
    {
        var apart = Vector3.Abs(position - alternateCanoe.Transform.Position);
        return apart.X < XCollisionDistance && apart.Z < ZCollisionDistance;
    }

    IEnumerator<Wait> DropRoutine()
    {
        var from = Transform.Position;
        var afloat = from.With(y: basePosition.Y);
        yield return Move(MathF.Max((from.Y - afloat.Y) / FallSpeed, Time.Step), progress => Vector3.Lerp(from, afloat, progress));
        IsInAir = false;
        yield return CanoeSplash(afloat);
        CallMoveToCenter();
    }

    Wait CanoeSplash(Vector3 afloat)
    {
        SpawnSplash();
        return Move(.3f, progress => afloat.Add(y: -.15f * MathF.Sin(MathF.PI * progress)));
    }

    void SpinOut()
    {
        Release();
        StopCanoeCoroutines(CanoeState.Idle);
        EachCanoeCharacterReact(CharacterReaction.FreakOut);
        GetAvailableLane();
        animator.ResetTrigger("jumpForward");
        animator.SetTrigger("spinOut");
        Sound.Play("sfx_boat_bump", Transform);
        controller.SetParallaxState(false);
    }

    void Rapids()
    {
        Release();
        Begin(CanoeState.Rapids, RapidsBumping());
    }

    IEnumerator<Wait> RapidsBumping()
    {
        animator.SetBool("isBumping", true);
        animator.SetTrigger("startBumping");
        Sound.Play("vo_character_kid_whee", Transform);
        EachCanoeCharacterReact(CharacterReaction.Bumping);
        try
        {
            // Once the river stands, they would hold it at the edge of the picture, where no tap frees it.
            while (prevObstacle.IsAlive() && controller.IsParalaxingEnabled)
            {
                Transform.Position = Transform.Position.Add(x: RapidsSpeed * Time.Delta);
                yield return Wait.Frame;
            }
        }
        finally
        {
            if (IsActiveAndEnabled)
            {
                animator.SetBool("isBumping", false);
                EachCanoeCharacterReact(CharacterReaction.Idle);
            }
        }
        Begin(CanoeState.JumpForward, ExitRapids());
    }

    IEnumerator<Wait> ExitRapids()
    {
        var start = Transform.Position;
        animator.SetTrigger("jumpForward");
        yield return Move(2.3f, progress => start.Add(x: 5 * progress));
        CallMoveToCenter();
    }
}
