namespace Mobbi.SchoolDays;

/// <summary>
/// The way to school. The bus parks by itself where somebody waits; the child helps them in and taps the bus to go on, and with everybody
/// on board the song has one more voice. At the school all jump out and wave, and a new trip begins.
/// </summary>
public sealed class BusSceneController : AbstractSceneController<BusSceneController>
{
    const string DriverSong = SFX.sd_wheelsonbus_driver_loop;

    static readonly string[] kidSongs =
        [SFX.sd_wheelsonbus_one_kid_loop, SFX.sd_wheelsonbus_two_kid_loop, SFX.sd_wheelsonbus_three_kid_loop];

    public Bus bus = null!;
    public StopManager stops = null!;

    /// <summary>Rows of scenery, which stand still while the bus does.</summary>
    public List<ParallaxLayer> road = [];

    /// <summary>Of the road, in units a second.</summary>
    public float stopVelocity = 1.8f;

    public Tottle_SD driver = null!;

    /// <summary>Those who pass on the pavement, and the one among them who rides a scooter.</summary>
    public List<Tottle_SD> walkingKids = [];

    public Tottle_SD scooterKid = null!;

    /// <summary>The place of the bus on the road.</summary>
    public Transform busPosition = null!;

    /// <summary>How near the parking place of a stop must come before the bus turns in.</summary>
    public float parkDistance = .5f;

    public float kidJumpToSeatDuration = 1;
    public float kidJumpOutDuration = .5f;
    public KeyCurve kidJumpToSeatCurve = Utils.JumpCurve;
    public KeyCurve kidJumpOutCurve = Utils.JumpCurve;

    /// <summary>Where they land at the school, one for each seat.</summary>
    public List<Transform> kidJumpOutPoints = [];

    public Transform walkingKidPoint = null!;
    public float walkingKidTarget = -10;
    public float walkingDuration = 3;

    /// <summary>Seconds between two looks whether a stop, or somebody on the pavement, may come.⧉2</summary>
    public float stopTimer = 5;
    public float walkingKidTimer = 3;

    /// <summary>Seconds that they celebrate at the school before they wave.</summary>
    public float goodbyeTimer = 3;

    Coroutine? trip;
    Coroutine? passing;
    int walkingKidIndex;
    bool isWaitingForTap;
    bool isKidWalking;
    bool isStopping;

    /// <summary>The bus stands, and the road with it.</summary>
    public bool IsBusParked { get; private set; }

    bool MaySetOff => isWaitingForTap && stops.ActiveStop is { IsStopAvailable: false };

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Chance.Shuffle(walkingKids);
        Sound.PlayIfIdle(SFX.sd_schoolbus_start, bus.Transform);
        Sound.PlayIfIdle(DriverSong, bus.Transform);
        Drive();
        Restart(ref trip, RunTrip());
        Restart(ref passing, PassBy());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        trip?.Stop();
        passing?.Stop();
        isWaitingForTap = false;
        isStopping = false;
        Halt();
        Sound.Stop(SFX.sd_schoolbus_stop, bus.Transform);
        EndSong();
    }

    /// <summary>
    /// On the road there is always something on its way. At a stop the child who waits there waves or hops, and then the driver waves.
    /// </summary>
    public override void HandleTimeOut()
    {
        if (!isWaitingForTap) return;
        if (MaySetOff) driver.WaveAt(null);
        else if (stops.ActiveStop?.kid is not { IsIdle: true, IsBusy: false } kid) return;
        else if (Chance.Happens(.5f)) kid.WaveAt(null);
        else kid.Celebrate();
    }

    /// <summary>Whoever comes back finds the bus on the road.</summary>
    protected override void Prepare()
    {
        stops.Reset();
        bus.DriveTo(busPosition);
        bus.driverSeat.Attach(driver);
    }

    protected override void OnStarted()
    {
        bus.OnTap += HandleBusTap;
        bus.OnDoubleTap += HandleBusDoubleTap;
        stops.OnStopSetup += HandleStopSetup;
        stops.OnStopReset += HandleStopReset;
        foreach (var seat in bus.passengerSeats) seat.OnItemAttached += HandleSeated;
        base.OnStarted();
    }

    IEnumerator<Wait> RunTrip()
    {
        for (double start = Time.Now; ;)
        {
            yield return Wait.Seconds(stopTimer - (float)(Time.Now - start) % stopTimer);
            var stop = stops.Show();
            yield return Wait.Until(() => !bus.IsAutoDriving && stop.parkPosition.Position.X - bus.Transform.Position.X <= parkDistance);
            if (stop.Crossing is not null) stop.ForceUnavailable();
            // The stop still comes nearer, and the bus follows it.
            isStopping = true;
            bus.DriveTo(stop.parkPosition);
            yield return Wait.While(() => bus.IsAutoDriving);
            Halt();
            Sound.PlayIfIdle(SFX.sd_schoolbus_stop, bus.Transform);
            EndSong();
            yield return Wait.For(stop.Crossing is { } crossing ? LetPedestriansPass(crossing)
                : stops.IsFinalStop ? DisembarkKids() : WaitForKid(stop));
            BackToRoad();
            yield return Wait.Until(() => stops.ActiveStop != stop);
            if (stop == stops.destination) stops.Reset();
        }
    }

    IEnumerator<Wait> WaitForKid(Stop stop)
    {
        var kid = stop.kid!;
        if (bus.GetAvailablePassengerSeat() is { } seat) kid.AddAttachPoint(seat);
        // Whoever was put down beside the stop has moved with it, perhaps out of the picture.
        if (!kid.IsAttached && !Camera.For(this).IsInView(kid.Transform.Position, 1))
            kid.Do(task => WalkBack(task, stop.kidPosition!));
        isWaitingForTap = true;
        yield return Wait.While(() => isWaitingForTap);
    }

    static IEnumerator<Wait> WalkBack(FigureTask task, Transform target)
    {
        yield return task.Seek(target);
        yield return task.TurnTo(Camera.For(task.Figure).Transform);
    }

    IEnumerator<Wait> LetPedestriansPass(ZebraCrossing crossing)
    {
        string call = crossing.Pedestrian.sfx;
        Say();
        After(2.2f, Say);
        After(3.5f, Say);
        yield return Wait.For(crossing.Cross());
        Say();
        yield return Wait.Seconds(.5f);

        void Say()
        {
            if (IsActiveScene) Sound.PlayIfIdle(call, crossing.Transform);
        }
    }

    IEnumerator<Wait> DisembarkKids()
    {
        var kids = bus.Passengers;
        Sound.PlayIfIdle(SFX.sd_school_bell, bus.Transform);
        FigureTask? last = null;
        for (int i = 0; i < kids.Count; i++)
        {
            var kid = kids[i];
            var point = kidJumpOutPoints[i];
            kid.Detach();
            kid.Transform.Parent = point;
            kid.Transform.Position = bus.Transform.Position with { Y = kid.groundLevel };
            last = kid.Do(task => GetOff(task, point));
        }
        yield return Wait.While(() => last is { IsRunning: true });
    }

    IEnumerator<Wait> GetOff(FigureTask task, Transform point)
    {
        var kid = task.Figure;
        yield return Wait.Seconds(Chance.Range(.2f, 1.2f));
        yield return task.Step(onComplete => kid.JumpTo(point, kidJumpOutDuration, kidJumpOutCurve, 1, onComplete));
        yield return task.TurnTo(Camera.For(this).Transform);
        yield return task.Gesture(kid.Celebrate);
        yield return Wait.Seconds(goodbyeTimer + Chance.Range(.2f, 1.2f));
        yield return task.Gesture(() => kid.WaveAt(bus.Transform));
    }

    IEnumerator<Wait> PassBy()
    {
        while (true)
        {
            yield return Wait.Seconds(walkingKidTimer);
            if (isKidWalking || stops.ActiveStop is not null || !Chance.Happens(.5f)) continue;
            var kid = walkingKids[walkingKidIndex++ % walkingKids.Count];
            isKidWalking = true;
            kid.Object.IsActive = true;
            kid.Transform.SetPose(walkingKidPoint.Position with { Y = kid.groundLevel }, walkingKidPoint.Rotation);
            if (kid == scooterKid) kid.RideScooker();
            else kid.WalkInPlace();
            kid.Transform.MoveTo(walkingDuration, x: walkingKidTarget).WhenKilled(() =>
            {
                isKidWalking = false;
                kid.StopWalkInPlace();
                kid.Object.IsActive = false;
            });
        }
    }

    void HandleStopSetup(Stop stop)
    {
        if (stop.kid is not { } kid) return;
        kid.OnTap += HandleKidTap;
        kid.OnDragEnd += HandleKidLetGo;
        kid.Require<MobbiTouchInput>().IsEnabled = true;
    }

    void HandleStopReset(Stop stop)
    {
        if (stop.kid is not { } kid) return;
        kid.OnTap -= HandleKidTap;
        kid.OnDragEnd -= HandleKidLetGo;
    }

    void HandleKidTap(ITouchable touchable)
    {
        if (touchable is not MobbiTottle { IsAttached: false, CurrentState: not JumpingState } kid
            || bus.GetAvailablePassengerSeat() is null) return;
        kid.IsTapHandled = IsBusParked;
        kid.Do(GetIn);
    }

    /// <summary>Only one seat takes whoever is held at it. At the other windows, too, somebody who is let go is meant to get in.</summary>
    void HandleKidLetGo(ITouchable touchable, PointerEvent pointer)
    {
        const float Lifted = .3f, Window = 1.1f;
        if (touchable is not MobbiTottle kid || kid.Transform.Position.Y < kid.groundLevel + Lifted) return;
        float x = kid.Transform.Position.X;
        if (bus.passengerSeats.Exists(seat => MathF.Abs(seat.Transform.Position.X - x) < Window)) HandleKidTap(kid);
    }

    /// <summary>A jump aims at where the seat is now, so the bus has to stand.</summary>
    IEnumerator<Wait> GetIn(FigureTask task)
    {
        yield return Wait.Until(() => IsBusParked);
        if (bus.GetAvailablePassengerSeat() is { } seat)
            yield return task.Step(onComplete =>
                task.Figure.JumpToAttachPoint(seat, kidJumpToSeatDuration, kidJumpToSeatCurve, 1, onComplete));
    }

    /// <summary>Once a finger has let go of them they stay on board, and a tap on them is one on the bus.</summary>
    void HandleSeated(IAttachable item, AttachPoint seat)
    {
        if (item is MobbiTottle kid) kid.WhenIdle(() =>
        {
            if (kid.AttachPoint != seat || stops.ActiveStop is not { } stop || stop.kid != kid) return;
            stop.ForceUnavailable();
            kid.RemoveAttachPoints(bus.passengerSeats);
            kid.Require<MobbiTouchInput>().IsEnabled = false;
        });
    }

    void HandleBusTap()
    {
        Sound.PlayIfIdle(SFX.sd_schoolbus_beep, bus.Transform);
        if (MaySetOff) isWaitingForTap = false;
        else driver.WaveAt(null);
    }

    void HandleBusDoubleTap()
    {
        Sound.PlayIfIdle(SFX.default_rainbow_01);
        // One that stops only shows what it could do.
        if (isStopping) bus.boostEffect.Play(.6f, 1.4f, 1);
        else bus.Boost();
    }

    void BackToRoad()
    {
        isStopping = false;
        bus.DriveTo(busPosition);
        Drive();
        Sound.PlayIfIdle(SFX.sd_schoolbus_start, bus.Transform);
        Sound.PlayIfIdle(DriverSong, bus.Transform);
        foreach (string song in kidSongs.Take(bus.Passengers.Count)) Sound.PlayIfIdle(song, bus.Transform);
    }

    void Drive() => SetSpeed(isParked: false);

    void Halt() => SetSpeed(isParked: true);

    void SetSpeed(bool isParked)
    {
        IsBusParked = isParked;
        stops.Velocity = isParked ? 0 : stopVelocity;
        foreach (var row in road) row.Speed = isParked ? 0 : 1;
    }

    void EndSong()
    {
        foreach (string song in kidSongs.Append(DriverSong)) Sound.Stop(song, bus.Transform);
    }
}
