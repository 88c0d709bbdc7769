namespace Mobbi.OnTheRoad;

/// <summary>
/// Portable toilet. A traveller in need runs there and jumps onto the seat. The door closes, and opens again after the flush.
/// </summary>
public sealed class RoadLoo : AbstractTappable
{
    const string PeeingSound = SFX.or_bathroom_toilet_peeing_loop;

    public AttachPoint seat = null!;

    /// <summary>Spot where travellers stand after using the toilet.</summary>
    public Transform offSeat = null!;

    /// <summary>Spot where travellers stand after using the toilet if another one stands at <see cref="offSeat"/>.</summary>
    public Transform secondOffSeat = null!;

    /// <summary>Time that a traveller spends on the toilet, in seconds.</summary>
    public float offSeatDelay = 3;

    public MobbiTouchInput doorInput = null!;

    /// <summary>Hinge of the portable toilet's door.</summary>
    public Transform door = null!;

    /// <summary>Yaw of the portable toilet's open door, in degrees.</summary>
    public float angle = -135;

    /// <summary>Duration of the portable toilet's door opening or closing, in seconds.</summary>
    public float duration = 1;

    /// <summary>Distance from the toilet at which travellers start their jump onto the seat, in units.</summary>
    public float distanceToJump = 1.5f;

    /// <summary>Duration of a traveller's jump onto the toilet seat, in seconds.</summary>
    public float jumpDuration = .5f;

    /// <summary>Height of a traveller's jump onto the toilet seat, in units. Low enough to pass under the roof.</summary>
    public float jumpHeight = .25f;

    /// <summary>Duration of a traveller's strained expression on the toilet, in seconds.</summary>
    public float expressionDuration = 1;

    // Travellers who can use the toilet.
    readonly List<RoadFig> visitors = [];

    readonly LooDoor cabinDoor;

    public RoadLoo() => cabinDoor = new(this);

    public enum DoorState { Open, Closed }

    public DoorState doorState => cabinDoor.State;

    public bool isDoorMoving => cabinDoor.IsMoving;

    protected override void OnCreated()
    {
        base.OnCreated();
        seat.OnItemAttached += HandleFigAttached;
        seat.OnItemDetached += HandleFigDetached;
        doorInput.OnTouchOrLenientTap += HandleDoorTouch;
    }

    protected override void OnDisabled()
    {
        Sound.Stop(PeeingSound, Transform);
        ClearVisitors();
        // Reset here, because a door that counts as moving could never be opened again.
        cabinDoor.Reset();
    }

    /// <summary>Lets a traveller use the toilet. Returns the number of travellers who can use it.</summary>
    public int AddVisitor(RoadFig visitor)
    {
        visitor.AddAttachPoint(seat);
        visitors.Add(visitor);
        return visitors.Count;
    }

    /// <summary>Removes all travellers from the toilet's users, so that they can no longer use it.</summary>
    public void ClearVisitors()
    {
        foreach (var visitor in visitors) visitor.RemoveAttachPoint(seat);
        visitors.Clear();
    }

    protected override void HandleTap()
    {
        var freeVisitors = visitors.FindAll(static visitor => !visitor.IsAttached && !visitor.IsBusy);
        if (freeVisitors.RandomElement() is { } visitor) GoToToilet(visitor);
        else if (seat.IsAvailable) cabinDoor.Swing();
    }

    void HandleDoorTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap) cabinDoor.Swing();
    }

    /// <summary>Makes a traveller run to the toilet. Has no effect if the toilet is occupied.</summary>
    public void GoToToilet(RoadFig visitor)
    {
        if (seat.IsAvailable) visitor.StartTask(task => RunInside(task, visitor));
    }

    /// <summary>Coroutine that makes a traveller run to the toilet, wait until it is free, and jump onto its seat.</summary>
    internal IEnumerator<Wait> RunInside(FigureTask task, RoadFig visitor)
    {
        yield return task.PlayGesture(() => visitor.NeedToPee());
        yield return task.TurnTo(seat.Transform);
        OpenDoor();
        yield return task.Seek(seat.Transform, distanceToJump, doRun: true);
        if (!seat.IsAvailable)
        {
            yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
            yield return Wait.Until(() => seat.IsAvailable);
        }
        yield return task.JumpOnto(seat, jumpDuration, jumpHeight);
    }

    // Called when a traveller is on the toilet seat, after a jump or because the player has placed the traveller there: makes the traveller
    // use the toilet.
    void HandleFigAttached(IAttachable item, AttachPoint point)
    {
        if (item is not RoadFig visitor) return;
        visitor.WhenIdle(() =>
        {
            if (visitor.AttachPoint != seat || visitor.IsDragging) return;
            visitor.ThrowHeldItems();
            visitor.StartTask(task => UseToilet(task, visitor));
        });
    }

    IEnumerator<Wait> UseToilet(FigureTask task, RoadFig visitor)
    {
        try
        {
            visitor.IsTouchable = false;
            visitor.PushExpression(HumanExpression.Angry, expressionDuration, overwritePreviousExpressions: false);
            yield return Wait.While(() => isDoorMoving);
            CloseDoor();
            Sound.PlayIfIdle(PeeingSound, Transform);
            yield return Wait.Seconds(offSeatDelay);
            Flush();
            yield return Wait.While(() => isDoorMoving);
            OpenDoor();
            yield return Wait.Seconds(duration);
            yield return task.HopTo(FindFreeExit, duration: .4f, height: .5f);
        }
        finally
        {
            if (visitor.AttachPoint == seat) visitor.DismountTo(offSeat);
            visitor.IsTouchable = true;
        }
        visitor.WaveAtCamera();
    }

    Transform FindFreeExit()
    {
        const float MinDistance = .8f;
        bool isTaken = visitors.Exists(visitor => Vector3.Distance(visitor.Transform.Position, offSeat.Position) < MinDistance);
        return isTaken ? secondOffSeat : offSeat;
    }

    void Flush()
    {
        Sound.Stop(PeeingSound, Transform);
        PlaySplashSFX();
        Sound.PlayIfIdle(SFX.or_bathroom_toilet_flush, Transform);
    }

    public void PlaySplashSFX() => Sound.PlayIfIdle(SFX.or_bathroom_toilet_splash_up, Transform);

    void HandleFigDetached(IAttachable item, AttachPoint point)
    {
        Sound.Stop(PeeingSound, Transform);
        OpenDoor();
    }

    public void OpenDoor() => cabinDoor.Open();

    public void CloseDoor() => cabinDoor.Close();
}
