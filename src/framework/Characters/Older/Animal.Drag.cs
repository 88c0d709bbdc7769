namespace Mobbi;

/// <summary>How a finger carries it: it walks below the finger, hangs from it, or clicks onto the peg that is near enough.</summary>
public partial class Animal
{
    /// <summary>How near to a peg its hole has to be, as a share of the screen's height.</summary>
    const float SnapDistance = .085f;

    /// <summary>Square of the distance on the ground at which it is right above its peg.</summary>
    const float AboveSeat = .02f;

    /// <summary>Seconds over which the speed of the hand is measured.</summary>
    const float SpeedWindow = .05f;

    /// <summary>Slower hands do not turn it round, in units a second.</summary>
    const float TurningSpeed = .5f;

    /// <summary>Units a second gained each second.</summary>
    const float Gravity = 40;

    /// <summary>Carried higher above the floor than this, it hangs.</summary>
    public float walkToHangHeight = .5f;

    /// <summary>The place on it that comes to lie on pegs. Without one it sits nowhere.</summary>
    public BaseSnapHole? snapHole;

    /// <summary>Where it may sit. Of two that are equally near, it takes the one that comes first.</summary>
    public List<BaseSnapPeg> snapPegs = [];

    /// <summary>The peg that it sits on or, while it is dragged, hovers over.</summary>
    public BaseSnapPeg? SnapPeg;

    /// <summary>Seconds in which it settles on a peg, and in which it rushes there.</summary>
    protected float snapSmoothTime = .08f, clickSmoothTime = .02f;

    protected float snapRotVelocity;

    protected Vector3 snapPosVelocity;

    protected Plane draggingPlane;

    /// <summary>The way that it faces on the floor: 1 is to the right, -1 to the left.</summary>
    protected float dragDir = 1;

    /// <summary>Each drag is a run of its own. A fall goes on for as long as no other drag begins.</summary>
    protected readonly RunToken dragCoroutineID = new();

    Action? pointerUpAction;

    bool isFalling;

    public BaseSnapHole? SnapHole => snapHole;

    /// <summary>Where fingers carry it: by default upright, and as far away as it stands when it starts.</summary>
    public virtual Plane GetDraggingPlane() => DragPlane.Through(Transform.Position);

    public void AddSnapPegs(IEnumerable<BaseSnapPeg> pegs)
    {
        foreach (var peg in pegs)
            if (!snapPegs.Contains(peg)) snapPegs.Add(peg);
    }

    public void RemoveSnapPegs(IEnumerable<BaseSnapPeg> pegs)
    {
        foreach (var peg in pegs) snapPegs.Remove(peg);
    }

    public virtual void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData) return;
        OpenEyes();
        HandleOnDragBegin(eventData);
        Run(DragCoroutine(eventData));
        ResetNeckRotations();
        if (TransitionSystem.Instance.OrNone() is { } transitions)
        {
            ForgetTransitions();
            transitions.OnTransitionStart += pointerUpAction = () => OnPointerUp(eventData);
        }
        CameraEffects.Instance.OrNone()?.ResetCamera();
    }

    /// <summary>The nearest peg that would take it in that pose, as a child sees it on the screen.</summary>
    public BaseSnapPeg? GetSnapPeg(Vector3 animalPosition, Quaternion animalRotation)
    {
        if (!snapHole.IsAlive() || !initialized || Camera.Main is not { } eye) return null;
        var spot = eye.ToScreen(animalPosition + FromHole(animalRotation)).AsVector2();
        BaseSnapPeg? nearest = null;
        float best = MathF.Pow(SnapDistance * Screen.Height, 2);
        foreach (var peg in snapPegs)
        {
            // Nobody sits on a peg of his own.
            if (!peg.IsAlive() || peg.AttachedItem is { } item && item != this || peg.Transform.IsBelow(Transform)) continue;
            float distance = Vector2.DistanceSquared(spot, eye.ToScreen(peg.Transform.Position).AsVector2());
            if (distance < best && peg.IsAvailable) (nearest, best) = (peg, distance);
        }
        return nearest;
    }

    /// <summary>Puts it on a peg without any finger, as that stands. One that is taken or shut takes nobody.</summary>
    public virtual void AttachToBaseSnapPeg(BaseSnapPeg peg)
    {
        if (!peg.IsAvailable || peg.AttachedItemAsAnimal is { } other && other != this) return;
        DetachFromBaseSnapPeg(SnapPeg, false);
        SnapPeg = peg;
        peg.AttachedItem = this;
        peg.AnimalDragAttached(this);
        if (snapHole.IsAlive()) snapHole.AttachedPeg = peg;
        Transform.SetPose(peg.Transform.Position, peg.Transform.Rotation);
        LookAroundIfBored();
        HandleOnSnappedToPeg(peg);
    }

    /// <summary>Takes it off the peg that it sits on, if that is the one. It stays where it is.</summary>
    /// <param name="shouldDragDetach">The peg hears of it as if a finger had done it.</param>
    public void DetachFromBaseSnapPeg(BaseSnapPeg? peg, bool shouldDragDetach)
    {
        if (!peg.IsAlive() || SnapPeg != peg) return;
        if (snapHole.IsAlive()) snapHole.AttachedPeg = null;
        (this as Human)?.GetUpFrom(peg);
        peg.AttachedItem = null;
        if (shouldDragDetach) peg.AnimalDragDetached(this);
        SnapPeg = null;
        LookAroundIfBored();
        HandleOnRemovedFromPeg(peg);
    }

    /// <summary>Falls to the floor and lands on its feet.</summary>
    public virtual void Drop() => Run(Fall());

    /// <summary>How it is turned when it has been put down on the floor: its side toward the viewer.</summary>
    public virtual Quaternion GetDragRotation(Vector3 dragVelocity)
    {
        float aside = Transform.Forward.X;
        // Straight ahead is hardly ever exactly so.
        return Facing(MathF.Abs(aside) > 1e-3f ? aside : dragVelocity.X);
    }

    /// <summary>How it is turned when it falls.</summary>
    public virtual Quaternion GetDropRotation() => Facing(dragDir);

    /// <summary>The finger is gone, or has lost it.</summary>
    public virtual void DragEnd(PointerEvent eventData)
    {
        IsDragged = false;
        if (isInAir) Drop();
        LookAroundIfBored();
        ForgetTransitions();
        HandleOnDragEnd(eventData);
    }

    /// <summary>It has come down.</summary>
    public virtual void Land() => HandleLandAudio();

    protected virtual void HandleOnDragBegin(PointerEvent eventData) { }

    /// <summary>Takes the pose that the finger gives it in this frame.</summary>
    protected virtual void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        Transform.SetPose(position, rotation);

    protected virtual void HandleOnDragEnd(PointerEvent eventData) { }

    protected virtual void HandleOnSnappedToPeg(BaseSnapPeg peg) { }

    protected virtual void HandleOnRemovedFromPeg(BaseSnapPeg peg) { }

    protected virtual IEnumerator<Wait> DragCoroutine(PointerEvent eventData)
    {
        var run = dragCoroutineID.Next();
        double begin = Time.UnscaledNow;
        var (eye, dragRotation) = (Camera.Main, Transform.Rotation);
        var offset = Transform.Position - (DragPlane.Through(Transform.Position).PointUnder(eventData, eye) ?? Transform.Position);
        var target = Transform.Position;
        var (hand, wasDragAttached, hasClicked, prevSnapPeg) = (new HandSpeed(target), false, true, SnapPeg.OrNone());
        dragDir = Transform.Forward.X < 0 ? -1 : 1;
        isFalling = false;
        IsDragged = true;
        while (run.IsNewest && IsHeldBy(eventData))
        {
            target = draggingPlane.PointUnder(eventData, eye) + offset ?? target;
            hand.Follow(target);
            SnapPeg = GetSnapPeg(target, dragRotation);
            if (SnapPeg is { } peg)
            {
                if (peg != prevSnapPeg)
                {
                    if (prevSnapPeg is not null) LeavePeg(prevSnapPeg);
                    TakePeg(peg);
                    (wasDragAttached, hasClicked) = (true, false);
                    LookAroundIfBored();
                }
                dragRotation = peg.Transform.Rotation;
                SettleOn(peg, ref hasClicked, eventData);
            }
            else
            {
                var place = GoAlong(target, ref dragRotation, hand.Velocity, eventData);
                if (prevSnapPeg is not null && LeavePeg(prevSnapPeg))
                {
                    if (snapHole.IsAlive()) snapHole.AttachedPeg = null;
                    hand = new(place);
                    HandleBrickUnclickAudio();
                    hasClicked = true;
                    LookAroundIfBored();
                    HandleOnRemovedFromPeg(prevSnapPeg);
                }
            }
            prevSnapPeg = SnapPeg;
            yield return Wait.Frame;
            prevSnapPeg = prevSnapPeg.OrNone();
        }
        CurrentWalkSpeed = 0;
        if (!run.IsNewest) yield break;
        // Whoever asks whether it was a tap counts from here.
        eventData.ClickTime = begin;
        DragEnd(eventData);
        if (SnapPeg.OrNone() is { } seat)
        {
            if (!wasDragAttached) yield break;
            seat.AnimalAttachedReleased(this);
            Transform.SetPose(SeatOn(seat), dragRotation);
            seat.AssignSnappableItem(this);
        }
        else if (!isInAir) Transform.Rotation = GetDragRotation(hand.Velocity);
    }

    // On the floor or in the air. Returns where it went.
    Vector3 GoAlong(Vector3 target, ref Quaternion dragRotation, Vector3 speed, PointerEvent eventData)
    {
        var place = target with { Y = MathF.Max(target.Y, floorLevel) };
        bool walks = place.Y < floorLevel + walkToHangHeight;
        if (walks)
        {
            place.Y = floorLevel;
            if (MathF.Abs(speed.X) > TurningSpeed) dragDir = MathF.Sign(speed.X);
            dragRotation = Facing(dragDir);
        }
        CurrentWalkSpeed = walks ? MathF.Abs(speed.X) * walkMaxSpeed : 0;
        IsInAir = !walks;
        var turned = GeometryClasses.SmoothDampRotation(Transform.Rotation, dragRotation, ref snapRotVelocity, snapSmoothTime);
        HandleOnDragUpdate(place, turned, eventData);
        return place;
    }

    // First it rushes to hover over the peg, then it clicks and settles.
    void SettleOn(BaseSnapPeg peg, ref bool hasClicked, PointerEvent eventData)
    {
        Vector3 seat = SeatOn(peg), place = Transform.Position;
        bool isAbove = (place - seat).With(y: 0).LengthSquared() <= AboveSeat;
        if (isAbove)
        {
            if (!hasClicked)
            {
                (hasClicked, snapRotVelocity, snapPosVelocity) = (true, 0, default);
                HandleBrickClickAudio();
                HandleOnSnappedToPeg(peg);
            }
            Transform.Position = place = seat with { Y = place.Y };
        }
        float seconds = isAbove ? snapSmoothTime : clickSmoothTime;
        var goal = isAbove ? seat : seat.Add(y: peg.PegHeight);
        HandleOnDragUpdate(Smooth.Damp(place, goal, ref snapPosVelocity, seconds),
            GeometryClasses.SmoothDampRotation(Transform.Rotation, peg.Transform.Rotation, ref snapRotVelocity, seconds), eventData);
        IsInAir = false;
        CurrentWalkSpeed = 0;
    }

    void TakePeg(BaseSnapPeg peg)
    {
        peg.AttachedItem = this;
        peg.AnimalDragAttached(this);
        if (snapHole.IsAlive()) snapHole.AttachedPeg = peg;
    }

    // False if somebody else has it by now.
    bool LeavePeg(BaseSnapPeg peg)
    {
        if (peg.AttachedItem != this) return false;
        peg.AttachedItem = null;
        peg.AnimalDragDetached(this);
        return true;
    }

    IEnumerator<Wait> Fall()
    {
        var (run, goal, speed) = (dragCoroutineID.Now, GetDropRotation(), 0f);
        isFalling = true;
        while (run.IsNewest && Transform.Position.Y > floorLevel)
        {
            speed -= Gravity * Time.Delta;
            var place = Transform.Position;
            Transform.SetPose(place with { Y = MathF.Max(place.Y + speed * Time.Delta, floorLevel) },
                GeometryClasses.SmoothDampRotation(Transform.Rotation, goal, ref snapRotVelocity, 2 * snapSmoothTime));
            yield return Wait.Frame;
        }
        if (!run.IsNewest) yield break;
        isFalling = false;
        animator?.SetTrigger(landHash);
        ResetTrigger(landHash, .3f);
        IsInAir = false;
        Transform.Rotation = goal;
        bodyVelocity.Y = speed;
        Land();
    }

    // Where it stands when its hole is on the peg.
    Vector3 SeatOn(BaseSnapPeg peg) => peg.Transform.Position - FromHole(peg.Transform.Rotation);

    Vector3 FromHole(Quaternion rotation) => snapHole.IsAlive() ? Vector3.Transform(snapHole.Transform.LocalPosition, rotation) : default;

    void StopDrag()
    {
        dragCoroutineID.Cancel();
        IsDragged = false;
        isFalling = isInAir;
        ForgetTransitions();
    }

    // It was switched off in the air.
    void FallOn()
    {
        if (!isFalling) return;
        dragCoroutineID.Cancel();
        Drop();
    }

    void ForgetTransitions()
    {
        if (pointerUpAction is not null && TransitionSystem.Instance.OrNone() is { } transitions)
            transitions.OnTransitionStart -= pointerUpAction;
        pointerUpAction = null;
    }

    // The viewer looks along z.
    static Quaternion Facing(float side) => Angle.Turn(0, side < 0 ? -90 : 90, 0);

    /// <summary>How fast a hand moves, by where it was a moment ago.</summary>
    struct HandSpeed(Vector3 place)
    {
        Vector3 remembered = place;
        float timer;

        public Vector3 Velocity { get; private set; }

        public void Follow(Vector3 now)
        {
            timer += Time.Delta;
            if (timer <= SpeedWindow) return;
            Velocity = (now - remembered) / timer;
            remembered = now;
            timer -= SpeedWindow;
        }
    }
}
