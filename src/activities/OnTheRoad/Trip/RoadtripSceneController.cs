namespace Mobbi.OnTheRoad;

/// <summary>
/// Controller of the driving sub-scene. The player steers the car, selects its speed with the radio, and taps roadside animals to mark them
/// on the bingo card. From time to time, the car stops at a roadside station, and continues when all travellers are back.
/// </summary>
public sealed class RoadtripSceneController : AbstractSceneController<RoadtripSceneController>
{
    /// <summary>Duration of the car's drive to a tapped point on the road, in seconds.</summary>
    const float LaneTime = 1.8f;

    /// <summary>Driving time between two stops, in seconds.</summary>
    public float drivingTime = 30;

    /// <summary>Speed multiplier below which the road stops scrolling.</summary>
    public float minSpeed = .1f;

    /// <summary>Speed multiplier of the scrolling road at the first radio station.</summary>
    public float baseSpeed = .5f;

    /// <summary>Cars for the player, each with its own family. Each visit uses a random one.</summary>
    public List<RoadCar> cars = [];

    /// <summary>Other cars that can overtake the family's car.</summary>
    public List<RoadNpcCar> npcs = [];

    /// <summary>Landscapes along the road. Each visit uses a random one.</summary>
    public List<RoadBackground> backgrounds = [];

    public RoadBingo bingo = null!;
    public CelebrationConfetti celebration = null!;
    public RoadRadio radio = null!;

    /// <summary>Canvas with the bingo card and the radio.</summary>
    public UiRoot overlay = null!;

    /// <summary>Marker for the x coordinate where the roadside station stops.</summary>
    public Transform stopLine = null!;

    /// <summary>Driving target of the car, moved to the point where the player taps the road.</summary>
    public Transform laneTarget = null!;

    /// <summary>Photo effect that displays the photographer's photos.</summary>
    public RenderTexturePhotoEffect photoEffect = null!;

    public RoadSplatter splatter = null!;

    /// <summary>Lighting of the driving sub-scene.</summary>
    public LightingZone lightingZone = null!;

    readonly RoadtripCourse course;
    readonly TripCar tripCar;
    readonly TripBingo tripBingo;
    Coroutine? courseRoutine;

    public RoadtripSceneController()
    {
        course = new(this);
        tripCar = new(this);
        tripBingo = new(this);
        Traffic = new(this);
    }

    /// <summary>Phases of the road trip, such as driving or pulling in at a roadside station.</summary>
    public enum Phase
    {
        /// <summary>The player is in another sub-scene.</summary>
        Inactive,

        Driving,

        /// <summary>The next roadside station is due, and will appear on its road tile when the tile is reused.</summary>
        StationRequested,

        /// <summary>The roadside station is on its way to the car.</summary>
        StationInSight,

        /// <summary>The car is driving to its parking spot while the road slows down.</summary>
        PullingIn,

        Parked,

        /// <summary>The car is returning to the road.</summary>
        PullingOut,
    }

    public Phase CurrentPhase => course.CurrentPhase;

    /// <summary>Car used on the current trip.</summary>
    public RoadCar Car => tripCar.Car;

    /// <summary>Landscape of the current trip.</summary>
    public RoadBackground Background { get; private set; } = null!;

    public RoadStation Station => Background.station;

    internal RoadSpeed Speed { get; } = new();

    internal RoadTraffic Traffic { get; }

    protected override void OnStarted()
    {
        foreach (var npcCar in npcs) npcCar.OnShouldCrossScreen += HandleNpcShouldCrossScreen;
        foreach (var lane in backgrounds[0].lanes) lane.Require<RoadLane>().OnTap += HandleTouchLane;
        bingo.OnDab += tripBingo.HandleBingoDab;
        radio.up.Clicked += DialRadioUp;
        radio.down.Clicked += DialRadioDown;
        overlay.Object.IsActive = false;
        base.OnStarted();
    }

    protected override void Prepare()
    {
        SetupBackground(GameRandom.Pick(backgrounds));
        tripCar.SelectCar(GameRandom.Pick(cars));
        Traffic.ChoosePassingCar();
        bingo.ResetCard();
        foreach (var animal in Background.animals) animal.ChangeAnimal();
        course.Begin();
        Speed.Reset(baseSpeed);
        overlay.Object.IsActive = true;
    }

    void SetupBackground(RoadBackground selectedBackground)
    {
        Background = selectedBackground;
        foreach (var background in backgrounds) background.Object.IsActive = background == selectedBackground;
        lightingZone.Lighting = selectedBackground.lighting;
        bingo.SetAnimals(selectedBackground.animals);
        Station.ResetStation();
        Station.Hide();
        selectedBackground.IsActive = true;
        Sound.PlayIfIdle(selectedBackground.ambience, selectedBackground.Transform);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        var lanes = Background.lanes;
        Car.SetBounds(minX: float.NegativeInfinity, maxX: float.PositiveInfinity, minZ: lanes[^1].Position.Z, maxZ: lanes[0].Position.Z);
        HandleTuned(radio.SetStation(1), "RadioSelectDown");
        Restart(ref courseRoutine, course.Run());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        courseRoutine?.Stop();
        StopCoroutines();
        course.End();
        Speed.Stop();
        Background.IsActive = false;
        tripCar.Release();
        Station.ResetStation();
        photoEffect.ClearPhotos();
        Sound.GetPlaylist().Stop(fadeSeconds: .5f);
        Sound.Stop(Background.ambience);
        overlay.Object.IsActive = false;
    }

    /// <inheritdoc cref="TripCar.ReturnToRoad"/>
    internal void ReturnCarToRoad() => tripCar.ReturnToRoad();

    protected override void OnUpdate()
    {
        if (CurrentPhase == Phase.Inactive) return;
        course.UpdateSpeed();
        Background.SetSpeed(Speed.Current);
        course.UpdateStationVisibility();
        Car.UpdatePosition();
    }

    void HandleTouchLane(PointerEvent pointer)
    {
        if (CurrentPhase == Phase.Inactive || Car.IsStopped) return;
        var ground = new Plane(Vector3.UnitY, 0);
        var ray = Camera.GetCameraOf(this).RayThrough(pointer.Position);
        if (GeometryClasses.FindIntersection(ground, ray) is not { } point) return;
        laneTarget.Position = point;
        Car.DriveTo(laneTarget, LaneTime, clampToRoad: true);
        ResetTimeout();
    }

    /// <summary>Selects the next radio station, which speeds up the car.</summary>
    public void DialRadioUp() => HandleTuned(radio.DialUp(), "RadioSelectUp");

    /// <summary>Selects the previous radio station, which slows down the car.</summary>
    public void DialRadioDown() => HandleTuned(radio.DialDown(), "RadioSelectDown");

    // Plays the music of the selected radio station, and sets the speed of the car that belongs to this station.
    void HandleTuned(int newStation, string radioEvent)
    {
        Car.SetGear(newStation);
        Speed.SetMaximum(Car.GearSpeed * baseSpeed);
        if (BackgroundMusic.IsAllowed) Sound.RaiseEvent(radioEvent, Transform);
        ResetTimeout();
    }

    void HandleNpcShouldCrossScreen(RoadNpcCar car) => Traffic.HandleShouldCrossScreen(car);

    /// <summary>Prompts an idle player: a visible animal makes its call, or the parked car honks.</summary>
    public override void HandleTimeOut()
    {
        if (CurrentPhase == Phase.Parked)
        {
            Car.Honk(SFX.or_car_horn_02);
            Station.PromptPlayer();
            return;
        }
        if (Background.animals.FindAll(IsInSight).RandomElement() is not { } animal) return;
        animal.PlaySignal();
        animal.PlayCall();
    }

    // Whether an animal is visible and not covered by the car.
    bool IsInSight(RoadAnimal animal)
    {
        const float MinDistanceFromCar = 2.5f;
        var position = animal.Transform.Position;
        bool isClearOfCar = MathF.Abs(position.X - Car.Transform.Position.X) > MinDistanceFromCar;
        return animal.Object.IsActiveInHierarchy && isClearOfCar && Camera.GetCameraOf(this).IsInView(position, margin: 2);
    }
}
