namespace Mobbi.SchoolDays;

/// <summary>
/// Controller of the school bus sub-scene. The bus parks automatically at each stop, where the player puts a waiting kid on board and taps
/// the bus to drive on. Each kid adds a voice to the song. At the school, all kids get off, and a new trip begins.
/// </summary>
public sealed class BusSceneController : AbstractSceneController<BusSceneController>
{
    public Bus bus = null!;
    public StopManager stops = null!;

    /// <summary>Parallax layers of the street. They stop scrolling while the bus is parked.</summary>
    public List<ParallaxLayer> road = [];

    /// <summary>Speed at which stops approach the bus, in units per second.</summary>
    public float stopVelocity = 1.8f;

    public Tottle_SD driver = null!;

    /// <summary>Kids who pass the bus on the pavement, including <see cref="scooterKid"/>.</summary>
    public List<Tottle_SD> walkingKids = [];

    /// <summary>Kid who passes the bus on a scooter.</summary>
    public Tottle_SD scooterKid = null!;

    /// <summary>Normal position of the bus while driving.</summary>
    public Transform busPosition = null!;

    /// <summary>Horizontal distance from the parking place at which the bus pulls in, in units.</summary>
    public float parkDistance = .5f;

    public float kidJumpToSeatDuration = 1;
    public float kidJumpOutDuration = .5f;
    public KeyframeCurve kidJumpToSeatCurve = Utils.JumpCurve;
    public KeyframeCurve kidJumpOutCurve = Utils.JumpCurve;

    /// <summary>Landing positions in front of the school for the kids who get off the bus, one per seat.</summary>
    public List<Transform> kidJumpOutPoints = [];

    /// <summary>Off-screen starting position of the kids on the pavement.</summary>
    public Transform walkingKidPoint = null!;

    /// <summary>
    /// Target x coordinate of the children on the pavement, at which they disappear, in world space. On wide screens, they walk on to the
    /// edge.
    /// </summary>
    public float walkingKidTarget = -10;

    /// <summary>Time that a kid on the pavement takes to cross the screen, in seconds.</summary>
    public float walkingDuration = 3;

    /// <summary>Interval between possible appearances of a stop, in seconds.</summary>
    public float stopTimer = 5;

    /// <summary>Interval between possible appearances of a kid on the pavement, in seconds.</summary>
    public float walkingKidTimer = 3;

    /// <summary>Delay between the kids' celebration at the school and their goodbye wave, in seconds.</summary>
    public float goodbyeTimer = 3;

    readonly BusBoarding boarding;
    readonly PavementWalkers walkers;
    Coroutine? trip;
    Coroutine? sendingWalkers;

    /// <summary>Whether the bus is parked at a stop until the player taps it.</summary>
    bool isWaitingForTap;

    /// <summary>Whether the bus is pulling in at a stop, or parked there.</summary>
    bool isStopping;

    public BusSceneController()
    {
        boarding = new(this);
        walkers = new(this);
    }

    /// <summary>Whether the bus is parked at a stop. The street does not scroll during this time.</summary>
    public bool IsBusParked { get; private set; }

    /// <summary>Whether a tap makes the bus drive on, because the kid from the current stop is on board.</summary>
    bool CanDriveOn => isWaitingForTap && stops.ActiveStop is { IsStopAvailable: false };

    protected override void OnStarted()
    {
        bus.OnTap += HandleBusTap;
        bus.OnDoubleTap += HandleBusDoubleTap;
        stops.OnStopSetup += HandleStopSetup;
        stops.OnStopReset += HandleStopReset;
        foreach (var seat in bus.passengerSeats) seat.OnItemAttached += boarding.HandleSeated;
        base.OnStarted();
    }

    /// <summary>Resets the sub-scene for a new trip, with the bus on the road.</summary>
    protected override void Prepare()
    {
        stops.Reset();
        bus.DriveTo(busPosition);
        bus.driverSeat.Attach(driver);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        GameRandom.Shuffle(walkingKids);
        Sound.PlayIfIdle(SFX.sd_schoolbus_start, bus.Transform);
        BusSong.Play(bus, childCount: 0);
        SetBusParked(false);
        Restart(ref trip, RunTrip());
        Restart(ref sendingWalkers, walkers.SendOccasionally());
    }

    /// <summary>Coroutine that drives the bus from stop to stop. A new trip begins after the school.</summary>
    IEnumerator<Wait> RunTrip()
    {
        double startTime = Time.Now;
        while (true)
        {
            yield return Wait.Seconds(GetSecondsToNextStop(startTime));
            var stop = stops.Show();
            yield return Wait.Until(() => CanPullInAt(stop));
            PullInAt(stop);
            yield return Wait.While(() => bus.IsAutoDriving);
            Park();
            yield return Wait.For(ServeStop(stop));
            BackToRoad();
            yield return Wait.Until(() => stops.ActiveStop != stop);
            if (stop == stops.destination) stops.Reset();
        }
    }

    /// <summary>
    /// Returns the time until the next stop can appear, in seconds. Stops appear only at multiples of <see cref="stopTimer"/>.
    /// </summary>
    /// <param name="startTime">Game time at the start of the first interval, in seconds.</param>
    float GetSecondsToNextStop(double startTime)
    {
        float timeSinceLastInterval = (float)(Time.Now - startTime) % stopTimer;
        return stopTimer - timeSinceLastInterval;
    }

    bool CanPullInAt(Stop stop) => !bus.IsAutoDriving && stop.parkPosition.Position.X - bus.Transform.Position.X <= parkDistance;

    // The road keeps scrolling until the bus has reached the parking place.
    void PullInAt(Stop stop)
    {
        if (stop.Crossing is not null) stop.ForceUnavailable();
        isStopping = true;
        bus.DriveTo(stop.parkPosition);
    }

    void Park()
    {
        SetBusParked(true);
        Sound.PlayIfIdle(SFX.sd_schoolbus_stop, bus.Transform);
        BusSong.Stop(bus);
    }

    /// <summary>
    /// Coroutine for the events at a stop while the bus is parked: a kid boards, an animal crosses the road, or all kids get off.
    /// </summary>
    IEnumerator<Wait> ServeStop(Stop stop)
    {
        if (stop.Crossing is { } crossing) return LetPedestriansPass(crossing);
        return stops.IsFinalStop ? DisembarkKids() : WaitForKid(stop);
    }

    IEnumerator<Wait> LetPedestriansPass(ZebraCrossing crossing)
    {
        const float SecondSoundDelay = 2.2f;
        const float ThirdSoundDelay = 3.5f;
        const float DepartureDelay = .5f;
        string animalSound = crossing.Pedestrian.sfx;
        PlayAnimalSound();
        After(SecondSoundDelay, PlayAnimalSound);
        After(ThirdSoundDelay, PlayAnimalSound);
        yield return Wait.For(crossing.Cross());
        PlayAnimalSound();
        yield return Wait.Seconds(DepartureDelay);

        void PlayAnimalSound()
        {
            if (IsActiveScene) Sound.PlayIfIdle(animalSound, crossing.Transform);
        }
    }

    IEnumerator<Wait> DisembarkKids() => new SchoolArrival(this).Run();

    IEnumerator<Wait> WaitForKid(Stop stop)
    {
        var kid = stop.kid!;
        if (bus.GetAvailablePassengerSeat() is { } seat) kid.AddAttachPoint(seat);
        // A child whom the player has put down elsewhere moves with the stop, and may be off the screen.
        bool isOnScreen = kid.IsAttached || Camera.GetCameraOf(this).IsInView(kid.Transform.Position, margin: 1);
        if (!isOnScreen) kid.StartTask(task => WalkBack(task, stop.kidPosition!));
        isWaitingForTap = true;
        yield return Wait.While(() => isWaitingForTap);
    }

    static IEnumerator<Wait> WalkBack(FigureTask task, Transform target)
    {
        yield return task.Seek(target);
        yield return task.TurnTo(Camera.GetCameraOf(task.Figure).Transform);
    }

    void BackToRoad()
    {
        isStopping = false;
        bus.DriveTo(busPosition);
        SetBusParked(false);
        Sound.PlayIfIdle(SFX.sd_schoolbus_start, bus.Transform);
        BusSong.Play(bus, bus.Passengers.Count);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        trip?.Stop();
        sendingWalkers?.Stop();
        isWaitingForTap = false;
        isStopping = false;
        SetBusParked(true);
        Sound.Stop(SFX.sd_schoolbus_stop, bus.Transform);
        BusSong.Stop(bus);
    }

    /// <summary>
    /// Prompts an idle player at a stop: the driver waves if the bus can drive on, and otherwise the waiting kid waves or hops.
    /// </summary>
    public override void HandleTimeOut()
    {
        if (!isWaitingForTap) return;
        if (CanDriveOn)
        {
            driver.WaveAtCamera();
            return;
        }
        if (stops.ActiveStop?.kid is not { IsIdle: true, IsBusy: false } kid) return;
        if (GameRandom.Happens(.5f)) kid.WaveAtCamera();
        else kid.Celebrate();
    }

    void HandleStopSetup(Stop stop)
    {
        if (stop.kid is not { } kid) return;
        kid.OnTap += HandleKidTap;
        kid.OnDragEnd += boarding.HandleDropped;
        kid.Require<MobbiTouchInput>().IsEnabled = true;
    }

    void HandleStopReset(Stop stop)
    {
        if (stop.kid is not { } kid) return;
        kid.OnTap -= HandleKidTap;
        kid.OnDragEnd -= boarding.HandleDropped;
    }

    void HandleKidTap(ITouchable touchable) => boarding.HandleTap(touchable);

    void HandleBusTap()
    {
        Sound.PlayIfIdle(SFX.sd_schoolbus_beep, bus.Transform);
        if (CanDriveOn) isWaitingForTap = false;
        else driver.WaveAtCamera();
    }

    void HandleBusDoubleTap()
    {
        Sound.PlayIfIdle(SFX.default_rainbow_01);
        // While the bus is stopping, it only shows the rainbow and does not dash.
        if (isStopping) bus.boostEffect.Play(growSeconds: .6f, holdSeconds: 1.4f, shrinkSeconds: 1);
        else bus.Boost();
    }

    void SetBusParked(bool isParked)
    {
        IsBusParked = isParked;
        stops.Velocity = isParked ? 0 : stopVelocity;
        foreach (var layer in road) layer.Speed = isParked ? 0 : 1;
    }
}
