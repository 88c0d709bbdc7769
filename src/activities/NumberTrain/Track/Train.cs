namespace Mobbi.NumberTrain;

/// <summary>
/// Train that travels around a loop of stations. The player drags or flings it, and it then drives to the next station on its own.
/// </summary>
public sealed class Train : Component, IPointerDown, IDragBegin, IDrag, IPointerUp
{
    /// <summary>Distance between the centres of two adjacent carriages, in units.</summary>
    public const float CarriageLength = 2.77375f;

    /// <summary>Maximum distance from the parking position at which the train counts as parked, in units.</summary>
    public const float ParkedRadius = 2.5f;

    /// <summary>Minimum speed at release for the train to count as flung, as a fraction of the top speed.</summary>
    const float FlingSpeedFraction = .5f;

    static readonly WorldSingleton<Train> instances = new();

    /// <summary>Maximum speed of the train, in units per second.</summary>
    public float topSpeed = 10;

    /// <summary>Smoothing time of the train's acceleration, in seconds.</summary>
    public float accelerationSmoothTime = .8f;

    /// <summary>Distance between the last station and the first one where the loop closes, in units.</summary>
    public float loopTransitionDistance = 50;

    /// <summary>Stations of the loop, from left to right.</summary>
    public TrainStation[] stations = [];

    /// <summary>Station where the train first arrives.</summary>
    public TrainStation firstStation = null!;

    public Carriage engineCarriage = null!;

    /// <summary>Carriages, in order from the engine. The current station determines how many are active.</summary>
    public Carriage[] carriages = [];

    public TrainKid[] trainKids = [];

    /// <summary>Cat that travels on the train. Null or destroyed after its removal, until a new cat appears.</summary>
    public TrainCat? trainCat;

    /// <summary>Inactive prefab of the cat that travels on the train.</summary>
    public SceneObject catRef = null!;

    /// <summary>Seat on the roof of the engine, where the cat travels.</summary>
    public BaseSnapPeg topFlapSnapPeg = null!;

    /// <summary>All seats on the engine.</summary>
    public List<BaseSnapPeg> animalSnapPegsOnTrainEngine = [];

    public TrainRainbow rainbow = null!;

    public Funnel funnel = null!;

    public TrainCameraController camController = null!;

    /// <summary>Funnel of the engine. Tapping it makes the train whistle.</summary>
    public SceneObject funnelModel = null!;

    /// <summary>Radius of the train's wheels, in units.</summary>
    public float wheelsRadius = .34f;

    /// <summary>Pitch multiplier of the engine sound at top speed.</summary>
    public float engineLoopPitchMultiplier = 1;

    public SoundSource aSourceSFX = null!;
    public SoundSource aSourceLoop = null!;

    /// <summary>Whistle sound for a tap on the funnel.</summary>
    public SoundClip whistleClip = null!;

    public SoundClip incorrectClip = null!;

    /// <summary>Sound played when bricks are laid out.</summary>
    public SoundClip brickAppearClip = null!;

    /// <summary>Whistle sounds for arrivals and departures, chosen at random.</summary>
    public SoundClip[] longWhistles = [];

    public SoundClip[] correctClips = [];

    readonly TrainDrive drive;
    readonly TrainDrag drag;
    Speedometer speedometer = null!;

    public Train()
    {
        drive = new(this);
        drag = new(this);
    }

    public static Train Instance => instances.Current!;

    /// <summary>Station where the train has arrived, or null while the train is under way.</summary>
    public TrainStation? CurrentStation => TargetStation == drive.LastArrival ? TargetStation : null;

    /// <summary>Station that the train has been prepared for, or null after a departure.</summary>
    public TrainStation? CurrentTargetStation { get; set; }

    /// <summary>Station that the train is heading for or has stopped at.</summary>
    public TrainStation TargetStation
    {
        get => drive.Target!;
        set => drive.Target = value;
    }

    /// <summary>
    /// Density of the steam that covers the train near a station: 0 or less when far away, 1 at ten units from the parking position, and
    /// more when closer.
    /// </summary>
    public float SteamCover => drive.SteamCover;

    /// <summary>Signed speed of the train along the track, in units per second. Negative to the left.</summary>
    public float CurrentSpeed => speedometer.Speed;

    /// <summary>Signed distance of the train from its initial position, in units. Negative to the left.</summary>
    public float DistanceTravelled => speedometer.Distance;

    public bool IsDragged => drag.IsActive;

    /// <summary>Whether the player can drag the train. Setting this to false ends the current drag.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            if (!value) drag.End();
        }
    } = true;

    public Plane DraggingPlane => DragPlane.CreateThrough(Transform.Position);

    /// <summary>Number pegs of all carriages, in order from the engine.</summary>
    public NumberPeg[] NumberPegs { get; private set; } = [];

    /// <summary>Base plates of all carriages for the player to build on, in order from the engine.</summary>
    public KiroBrick[] CarriageBricks { get; private set; } = [];

    /// <summary>
    /// Position of the train as a fractional station index, such as 0 at the first station and 0.5 halfway to the second. Negative to the
    /// left of the first station.
    /// </summary>
    public float FloatTransitionValue => Track.GetStationIndex(Transform.Position.X);

    /// <summary>All riders, and the cat if there is one.</summary>
    internal IEnumerable<ITrainFigure> Figures => trainCat.AliveOrNull() is { } cat ? [.. trainKids, cat] : trainKids;

    internal TrackLoop Track => new(stations, loopTransitionDistance);

    bool IDragListener.CanBeDragged => Interactable;

    // Zero-based index of the station at which the train is parked, or null.
    int? ParkedStationIndex
    {
        get
        {
            bool isParked = MathF.Abs(Transform.Position.X - TargetStation.TrainParkXPosition) < ParkedRadius;
            return isParked ? FloatTransitionValue.Rounded() : null;
        }
    }

    /// <summary>
    /// Whether the train is in the parking area of the target station, which extends from the station to the parking position on its right,
    /// with a margin of <see cref="ParkedRadius"/> at both ends.
    /// </summary>
    public bool IsInParkedRadius()
    {
        float x = Transform.Position.X;
        return x > TargetStation.Transform.Position.X - ParkedRadius && x < TargetStation.TrainParkXPosition + ParkedRadius;
    }

    /// <summary>Stops the train's current drive to a station, wherever the train is.</summary>
    public void InterruptGoToStationCoroutine() => drive.StopDriving();

    /// <summary>Sends the train to a station by the shorter way around the loop.</summary>
    public void GoToStation(TrainStation station) => drive.StartDrive(station);

    /// <summary>Sends the train to the next station on the right. Has no effect if the player cannot control the train.</summary>
    public void NextStation()
    {
        if (ParkedStationIndex is { } parkedStation) DepartFor(parkedStation + 1);
        else DepartFor((int)MathF.Ceiling(FloatTransitionValue));
    }

    /// <summary>Sends the train to the next station on the left. Has no effect if the player cannot control the train.</summary>
    public void PrevStation()
    {
        // A long train parks to the right of its station, so it may pass the station when it departs to the left.
        if (IsInParkedRadius()) DepartFor(FloatTransitionValue.Rounded() - 1);
        else DepartFor((int)MathF.Floor(FloatTransitionValue));
    }

    /// <summary>
    /// Moves the train, the camera and the steam along the track by a distance. The player does not notice, because both ends of the loop
    /// look the same.
    /// </summary>
    public void LoopTeleportBy(float distance)
    {
        TeleportTo(Transform.Position.X + distance);
        camController.LoopTeleportBy(distance);
        funnel.LoopTeleportBy(distance);
    }

    /// <summary>Teleports the train to an x coordinate without affecting the measured speed.</summary>
    public void TeleportTo(float x)
    {
        speedometer.SkipJump(x - Transform.Position.X);
        Transform.Position = Transform.Position with { X = x };
    }

    /// <summary>Emits a rainbow from the engine's funnel.</summary>
    public void EmitRainbow() => rainbow.Emit();

    /// <summary>Spawns a new cat on the roof of the engine.</summary>
    public void SpawnMissingCat()
    {
        trainCat = catRef.Copy(position: OffscreenStorage.GetPosition(this), rotation: Transform.Rotation, isActive: true)
            .Require<TrainCat>();
        trainCat.AttachToRoof();
    }

    public void WhistleShort()
    {
        PlayClip(whistleClip);
        funnel.BurstSteam();
    }

    public void WhistleLong()
    {
        PlayClip(GameRandom.Pick(longWhistles));
        funnel.BurstSteam();
    }

    public void PlayClip(SoundClip? clip) => aSourceSFX.PlayOneShot(clip);

    public void PlayCorrectSFX() => PlayClip(GameRandom.Pick(correctClips));

    public void PlayIncorrectSFX() => PlayClip(incorrectClip);

    public void PlayBrickAppearSFX() => PlayClip(brickAppearClip);

    /// <summary>Whether a seat is on the engine, which is always available, rather than on a carriage. False for null.</summary>
    public bool IsOnEngine(BaseSnapPeg? seat) => seat is not null && animalSnapPegsOnTrainEngine.Contains(seat);

    /// <summary>Whether the cat sits on an object with a component of the given type.</summary>
    public bool IsCatOnBrickOnTrain<T>() where T : class => trainCat.AliveOrNull()?.Seat?.GetInParents<T>() is not null;

    /// <summary>
    /// Called when the player touches the train. Makes the touched part react immediately, even if the touch turns into a drag.
    /// </summary>
    public void OnPointerDown(PointerEvent pointer)
    {
        if (!Interactable || !drag.TryTouch(pointer)) return;
        if (pointer.ObjectUnderPointer is { } touched) HandleTouch(touched);
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (!drag.IsTouchedBy(pointer)) return;
        // Riders with full hands do not receive touches. A touch on such a rider must not drag the train.
        if (Array.Exists(trainKids, kid => !kid.Interactable && kid.ContainsScreenPoint(pointer.PressPosition))) return;
        drag.Begin();
        drive.StopDriving();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (drag.IsTouchedBy(pointer)) drag.Follow(pointer);
    }

    /// <summary>
    /// Called when the player releases the train. A flung train continues in its direction, a train near its parking position returns
    /// there, and any other drives to the next station on the right.
    /// </summary>
    public void OnPointerUp(PointerEvent pointer)
    {
        if (!drag.IsTouchedBy(pointer)) return;
        drag.End();
        drive.SetInitialSpeed(CurrentSpeed);
        if (CurrentSpeed > FlingSpeedFraction * topSpeed) NextStation();
        else if (CurrentSpeed < -FlingSpeedFraction * topSpeed) PrevStation();
        else if (ParkedStationIndex is not null) GoToStation(TargetStation);
        else NextStation();
    }

    protected override void OnCreated()
    {
        instances.Add(this);
        speedometer = new(Transform);
        NumberPegs = [.. carriages.SelectMany(static carriage => carriage.numberPegs)];
        CarriageBricks = [.. carriages.Select(static carriage => carriage.RequireInChildren<KiroBrick>(includeInactive: true))];
    }

    protected override void OnDestroyed() => instances.Remove(this);

    protected override void OnStarted()
    {
        for (int i = 0; i < NumberPegs.Length; i++) NumberPegs[i].TargetNumber = i + 1;
        for (int i = 0; i < carriages.Length; i++)
        {
            carriages[i].SetColours(i);
            carriages[i].Object.IsActive = i == 0;
        }
        foreach (var kid in trainKids)
        {
            if (kid.SnapPeg is { } seat) kid.RideOn(seat);
            else kid.Hide();
        }
        if (trainCat.IsAlive()) trainCat.AttachToRoof();
        // Moves the train to its initial position, so the measurements start afterwards.
        RunCoroutine(DriveIn());
        speedometer.Start();
    }

    protected override void OnUpdate()
    {
        speedometer.Update();
        TurnWheels();
        UpdateEngineSound();
        drive.ClearDepartedStation();
        if (!trainCat.IsAlive()) SpawnMissingCat();
    }

    void HandleTouch(SceneObject touched)
    {
        bool isCabin = touched.GetInParents<Cabin>() is not null;
        if (touched == funnelModel) WhistleShort();
        else if (!isCabin) Sound.Play("metal_knock", Transform);
        if (touched.GetInParents<Carriage>() is not { } carriage || carriage == engineCarriage) return;
        if (isCabin) carriage.TappedOnCabin();
        else carriage.TappedOnBase();
    }

    // The index may be out of range, because the track is a loop.
    void DepartFor(int stationIndex)
    {
        if (Interactable) GoToStation(stations[Utils.Mod(stationIndex, stations.Length)]);
    }

    // Coroutine in which the train drives onto the screen at full speed and brakes.
    IEnumerator<Wait> DriveIn()
    {
        Transform.Position = Transform.Position with { X = firstStation.Transform.Position.X - 10 };
        CameraEffects.Instance?.SetCameraOffset(new(0, 0, -2), duration: 0);
        while (SceneLoader.CoversScreen) yield return Wait.NextFrame;
        speedometer.Speed = topSpeed;
        drive.SetInitialSpeed(topSpeed);
        GoToStation(firstStation);
    }

    void TurnWheels()
    {
        float circumference = MathF.Tau * wheelsRadius;
        var rotation = Angle.Euler(-360 * DistanceTravelled / circumference % 360, 0, 0);
        engineCarriage.SetWheelsRotations(rotation);
        foreach (var carriage in carriages) carriage.SetWheelsRotations(rotation);
    }

    void UpdateEngineSound()
    {
        const float MinAudibleSpeed = .01f;
        float speed = MathF.Abs(CurrentSpeed);
        float speedFraction = MathF.Min(speed / topSpeed, 2);
        if (speed > MinAudibleSpeed && !aSourceLoop.IsPlaying) aSourceLoop.Play();
        else if (speed < MinAudibleSpeed && aSourceLoop.IsPlaying) aSourceLoop.Stop();
        aSourceLoop.Pitch = speedFraction * engineLoopPitchMultiplier;
        aSourceLoop.Volume = MathF.Min(speedFraction, 1);
    }
}
