namespace Mobbi.OnTheRoad;

/// <summary>
/// The little house that everybody needs on a long drive. Who has to go hops about, runs and jumps in; the door shuts, and with a flush it
/// opens again.
/// </summary>
public sealed class RoadLoo : AbstractTappable
{
    const string PeeingSound = SFX.or_bathroom_toilet_peeing_loop;

    public AttachPoint seat = null!;

    /// <summary>Where one stands afterwards.</summary>
    public Transform offSeat = null!;

    /// <summary>Seconds on the seat.</summary>
    public float offSeatDelay = 3;

    public MobbiTouchInput doorInput = null!;

    /// <summary>Turns about its hinge.</summary>
    public Transform door = null!;

    /// <summary>Degrees of the open door, and seconds until it is open.⧉2</summary>
    public float angle = -135;
    public float duration = 1;

    /// <summary>How far from the seat one jumps, and for how long.⧉2</summary>
    public float distanceToJump = 1.5f;
    public float jumpDuration = .5f;

    public float expressionDuration = 1;

    readonly List<RoadFig> figs = [];

    public enum DoorState { Open, Closed }

    public DoorState doorState { get; private set; } = DoorState.Closed;

    public bool isDoorMoving { get; private set; }

    /// <summary>Sends somebody there, wherever they stand.</summary>
    public void GoToToilet(RoadFig figure)
    {
        if (seat.IsAvailable) figure.Do(task => HurryInside(task, figure));
    }

    public int AddVisitor(RoadFig figure)
    {
        figure.AddAttachPoint(seat);
        figs.Add(figure);
        return figs.Count;
    }

    public void ClearVisitors()
    {
        foreach (var figure in figs) figure.RemoveAttachPoint(seat);
        figs.Clear();
    }

    public void OpenDoor()
    {
        if (doorState == DoorState.Closed) SwingDoor();
    }

    public void CloseDoor()
    {
        if (doorState == DoorState.Open) SwingDoor();
    }

    public void PlaySplashSFX() => Sound.PlayIfIdle(SFX.or_bathroom_toilet_splash_up, Transform);

    protected override void OnCreated()
    {
        base.OnCreated();
        seat.OnItemAttached += HandleFigAttached;
        seat.OnItemDetached += HandleFigDetached;
        doorInput.OnPlainTouch += HandleDoorTouch;
    }

    protected override void OnDisabled()
    {
        Sound.Stop(PeeingSound, Transform);
        ClearVisitors();
        // Half-way open it would take no more requests.
        isDoorMoving = false;
        doorState = DoorState.Closed;
        door.LocalRotation = Quaternion.Identity;
    }

    protected override void HandleTap()
    {
        if (figs.FindAll(static figure => !figure.IsAttached && !figure.IsBusy).RandomElement() is { } figure) GoToToilet(figure);
        else if (seat.IsAvailable) SwingDoor();
    }

    void HandleDoorTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap) SwingDoor();
    }

    void SwingDoor()
    {
        if (isDoorMoving) return;
        isDoorMoving = true;
        bool opens = doorState == DoorState.Closed;
        Sound.PlayIfIdle(opens ? SFX.or_mobbi_door_open : SFX.or_mobbi_door_close, Transform);
        door.RotateLocalTo(new Vector3(0, opens ? angle : 0, 0), duration).Eased(Ease.Linear).WhenDone(() =>
        {
            isDoorMoving = false;
            doorState = opens ? DoorState.Open : DoorState.Closed;
        });
    }

    IEnumerator<Wait> HurryInside(FigureTask task, RoadFig figure)
    {
        yield return task.Gesture(() => figure.NeedToPee());
        yield return task.TurnTo(seat.Transform);
        OpenDoor();
        yield return task.Seek(seat.Transform, distanceToJump, doRun: true, () => !seat.IsAvailable);
        yield return task.JumpOnto(seat, jumpDuration);
    }

    // Whoever has put them there, they come out by themselves.
    void HandleFigAttached(IAttachable item, AttachPoint point)
    {
        if (item is RoadFig figure) figure.WhenIdle(() =>
        {
            if (figure.AttachPoint != seat || figure.IsDragging) return;
            figure.ThrowHeldItems();
            figure.Do(task => Sit(task, figure));
        });
    }

    void HandleFigDetached(IAttachable item, AttachPoint point)
    {
        Sound.Stop(PeeingSound, Transform);
        OpenDoor();
    }

    IEnumerator<Wait> Sit(FigureTask task, RoadFig figure)
    {
        try
        {
            figure.IsTouchable = false;
            figure.PushExpression(HumanExpression.Angry, expressionDuration, false);
            yield return Wait.While(() => isDoorMoving);
            CloseDoor();
            Sound.PlayIfIdle(PeeingSound, Transform);
            yield return Wait.Seconds(offSeatDelay);
            Sound.Stop(PeeingSound, Transform);
            PlaySplashSFX();
            Sound.PlayIfIdle(SFX.or_bathroom_toilet_flush, Transform);
            yield return Wait.While(() => isDoorMoving);
            OpenDoor();
            yield return Wait.Seconds(duration);
            yield return task.HopTo(() => offSeat, .4f, .5f);
        }
        finally
        {
            if (figure.AttachPoint == seat) figure.DismountTo(offSeat);
            figure.IsTouchable = true;
        }
        figure.WaveAt(null);
    }
}
