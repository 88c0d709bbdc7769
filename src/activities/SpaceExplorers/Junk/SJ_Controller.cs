namespace Mobbi.SpaceExplorers;

/// <summary>
/// Lost cargo scene controller. The shuttle hits a rock and loses its cargo. The player taps, drags or throws the items back, helped by an
/// astronaut. Then the shuttle flies on.
/// </summary>
public sealed class SJ_Controller : AbstractSceneController<SJ_Controller>
{
    /// <summary>
    /// Probability of prompting an idle player with a greeting from the astronaut rather than a shaking cargo item, from 0 to 1.
    /// </summary>
    const float GreetingChance = .6f;

    /// <summary>
    /// Velocity multiplier for a tapped cargo item that the astronaut cannot fetch. Negative, so that the item comes back, and faster.
    /// </summary>
    const float TapVelocityFactor = -4;

    public SpaceShuttle shuttle = null!;
    public SpaceBoundry cargoTrigger = null!;
    public SJ_Astronaut maleAstronaut = null!;
    public SJ_Astronaut femaleAstronaut = null!;

    /// <summary>Position outside the shuttle where the astronaut floats during the spacewalk.</summary>
    public Transform markAstronautStart = null!;

    /// <summary>Position of the astronaut's seat in the cargo bay.</summary>
    public Transform astronautSeat = null!;

    /// <summary>All cargo items that the shuttle can lose: one of each <see cref="CargoType"/>.</summary>
    public Cargo[] cargos = [];

    /// <summary>Positions that the lost cargo items drift to, one per item.</summary>
    public Vector3[] hidingPlaces = [];

    /// <summary>Centre of the cargo bay, where lost items emerge and collected items disappear.</summary>
    public Transform cargoTargetPoint = null!;

    public PhotoEffect photoEffect = null!;
    public ParticleSystem[] rewardParticles = [];

    /// <summary>Rock that the shuttle crashes into.</summary>
    public Transform rock = null!;

    readonly LostCargo lostCargo;
    SJ_Astronaut astronaut = null!;
    Spacewalk spacewalk = null!;
    ShuttleFlight flight = null!;
    CargoRetrieval retrieval = null!;
    CargoBay cargoBay = null!;
    bool isShuttleTappable;

    public SJ_Controller() => lostCargo = new(this);

    /// <summary>Whether there are still lost cargo items to collect.</summary>
    public bool IsCollecting { get; private set; }

    Transform ShuttleTransform => shuttle.Transform;

    protected override void OnCreated()
    {
        base.OnCreated();
        flight = new(this);
        shuttle.OnTap += HandleShuttleTap;
        maleAstronaut.Tapped += HandleAstronautTap;
        femaleAstronaut.Tapped += HandleAstronautTap;
        cargoTrigger.Left += static cargo => cargo.IsCollectible = true;
        cargoTrigger.Entered += HandleJunkReturned;
        foreach (var cargo in cargos)
        {
            cargo.Tapped += HandleJunkTap;
            cargo.Dropped += HandleJunkDragEnd;
            cargo.draggable.AddSnapPeg(shuttle.pegCargoDock);
            cargo.draggable.AddSnapToCharacter(maleAstronaut);
            cargo.draggable.AddSnapToCharacter(femaleAstronaut);
        }
    }

    // Sets the initial state. During a slow swipe, the sub-scene is already visible before Prepare has chosen the astronaut.
    protected override void OnStarted()
    {
        femaleAstronaut.Object.IsActive = false;
        maleAstronaut.Object.IsActive = false;
        ShuttleTransform.Position = flight.EntryPosition;
        base.OnStarted();
    }

    protected override void Prepare()
    {
        // If the player leaves while the last item moves into the cargo bay, all items count as collected.
        if (lostCargo.IsEmpty) IsCollecting = false;
        isShuttleTappable = IsCollecting;
        foreach (var cargo in cargos) cargo.Hide();
        shuttle.Init();
        ChooseCrew();
        flight.SetUp(hasCrashed: IsCollecting);
        if (IsCollecting) ResumeCollecting();
    }

    /// <summary>
    /// Seats one crew member at the window and the other in the cargo bay. The pug always gets the window, because it never leaves the
    /// shuttle.
    /// </summary>
    void ChooseCrew()
    {
        var pilots = SharedShuttleCargo.Instance.GetPilots();
        bool isPugSecond = pilots[1] == PilotType.Pug;
        var pilotAtWindow = isPugSecond ? PilotType.Pug : pilots[0];
        var pilotOutside = isPugSecond ? pilots[0] : pilots[1];
        shuttle.ShowPilot(pilotAtWindow);
        bool isFemale = pilotOutside == PilotType.Female;
        maleAstronaut.Object.IsActive = !isFemale;
        femaleAstronaut.Object.IsActive = isFemale;
        astronaut = isFemale ? femaleAstronaut : maleAstronaut;
        spacewalk = new(this, astronaut);
        retrieval = new(this, astronaut);
        cargoBay = new(this, lostCargo, astronaut);
        astronaut.SitInSeat(astronautSeat);
        foreach (var cargo in cargos) cargo.AvoidedTransform = astronaut.Transform;
    }

    /// <summary>Restores the remaining lost cargo and the astronaut when the player returns before everything has been collected.</summary>
    void ResumeCollecting()
    {
        shuttle.SetIdle(true);
        shuttle.OpenDoors();
        lostCargo.Reappear();
        astronaut.Float();
        astronaut.Transform.SetPose(markAstronautStart.Position, markAstronautStart.Rotation);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (IsCollecting) astronaut.Greet();
        else RunCoroutine(Arrive());
    }

    IEnumerator<Wait> Arrive()
    {
        const float FrightSeconds = 1.5f;
        yield return flight.FlyToRock();
        yield return flight.Crash();
        shuttle.SetIdle(true);
        IsCollecting = true;
        lostCargo.DriftAway();

        yield return Wait.Seconds(FrightSeconds);
        yield return spacewalk.LeaveShuttle();
        yield return spacewalk.FloatToStart();
        astronaut.Greet();
        isShuttleTappable = true;
        ResetTimeout();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        StopCoroutines();
        Tweening.Kill(ShuttleTransform);
        Tweening.Kill(astronaut.Transform);
        astronaut.draggable.CancelDrag();
        astronaut.ReleaseItem();
        astronaut.SetRocketBootsEnabled(false);
        foreach (var cargo in cargos) cargo.draggable.CancelDrag();
        photoEffect.ClearPictures();
    }

    public override void HandleTimeOut()
    {
        if (!IsCollecting) return;
        if (GameRandom.NextValue <= GreetingChance) GreetPlayer();
        else ShakeCargo();
    }

    void GreetPlayer()
    {
        if (!astronaut.draggable.IsDragging && astronaut.Held is null) astronaut.Greet();
    }

    void ShakeCargo()
    {
        if (lostCargo.IsEmpty) return;
        var cargo = lostCargo.PickRandom();
        if (!cargo.IsCatchable) return;
        Sound.RaiseEvent("Mobbi_Prompt", ShuttleTransform);
        cargo.Transform.ShakePosition(new(.2f), seconds: .5f, vibrato: 15, randomness: 90);
    }

    void HandleShuttleTap()
    {
        const float TapCooldown = 3;
        ResetTimeout();
        if (!isShuttleTappable) return;
        isShuttleTappable = false;
        After(TapCooldown, () => isShuttleTappable = IsCollecting);
        Sound.RaiseEvent("Mobbi_Farts", ShuttleTransform);
        shuttle.SetPilotExpression(HumanExpression.EmbarrassedRed, duration: 1.5f);
        shuttle.ShowSmokePuff();
    }

    void HandleJunkTap(Cargo cargo)
    {
        ResetTimeout();
        if (!IsCollecting) return;
        if (cargo.IsGrabbed)
        {
            HandleAstronautTap();
            return;
        }
        if (retrieval.CanFetchNext)
        {
            cargo.MoveAt(default);
            GoGetJunk(cargo);
        }
        else cargo.MoveAt(cargo.Velocity * TapVelocityFactor);
        if (cargo.type == CargoType.Camera) TakePhoto(cargo);
    }

    void HandleAstronautTap()
    {
        ResetTimeout();
        if (!IsCollecting) return;
        if (astronaut.Held is not null) retrieval.TurnAndThrow();
        else if (!lostCargo.IsEmpty) GoGetJunk(lostCargo.PickRandom());
    }

    void GoGetJunk(Cargo cargo)
    {
        if (retrieval.CanFetchNext) RunCoroutine(retrieval.Fetch(cargo));
    }

    void TakePhoto(Cargo camera)
    {
        Sound.RaiseEvent("Mobbi_Tap", camera.Transform);
        photoEffect.mobbiCameraTransform = camera.Transform;
        photoEffect.DoPictureEffect();
    }

    void HandleJunkDragEnd(Cargo cargo)
    {
        ResetTimeout();
        bool isHome = cargo.IsCollectible && !cargo.IsGrabbed && cargoTrigger.Contains(cargo);
        if (isHome || cargo.SnapHole.AttachedPeg == shuttle.pegCargoDock) cargoBay.Collect(cargo);
    }

    /// <summary>Makes the shuttle leave if the cargo item just collected was the last one.</summary>
    public void HandleCollected()
    {
        if (lostCargo.IsEmpty && IsCollecting) RunCoroutine(Leave());
    }

    /// <summary>
    /// Coroutine for the end of the sub-scene: the crew celebrates the recovered cargo, the astronaut returns to the seat, and the shuttle
    /// flies on.
    /// </summary>
    IEnumerator<Wait> Leave()
    {
        const float CelebrationSeconds = 3;
        const float DoorSeconds = 1;
        isShuttleTappable = false;
        IsCollecting = false;
        CancelTimeout();
        CelebrateWithCrew();
        yield return Wait.Seconds(CelebrationSeconds);
        yield return spacewalk.ReturnToDoor();
        yield return spacewalk.EnterShuttle();
        astronaut.SitInSeat(astronautSeat);
        shuttle.CloseDoors();
        yield return Wait.Seconds(DoorSeconds);
        yield return flight.FlyOn();
        SubSceneSession.FindFor(this).GoToNeighbour(direction: 1);
    }

    void CelebrateWithCrew()
    {
        Sound.RaiseEvent("StarCelebration", ShuttleTransform);
        shuttle.Celebrate(isCelebrating: true);
        astronaut.Celebrate();
    }

    void HandleJunkReturned(Cargo cargo)
    {
        if (!IsCollecting || !IsActiveScene) return;
        if (!cargo.IsCollectible || cargo.draggable.IsDragging) return;
        // Items that drift back on their own do not count. The player or the astronaut must bring them.
        bool wasBroughtBack = cargo.WasMoved || cargo.IsGrabbed;
        if (!wasBroughtBack)
        {
            cargo.Bump();
            return;
        }
        ResetTimeout();
        cargoBay.Collect(cargo);
    }
}
