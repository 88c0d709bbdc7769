namespace Mobbi.NumberTrain;

/// <summary>
/// The train, which runs to and fro past a row of stations. A finger drags or flings it, and it drives on to the next station by itself;
/// after the last comes the first again.
/// </summary>
public sealed class Train : Component, IPointerDown, IDragBegin, IDrag, IPointerUp
{
    /// <summary>From the middle of one carriage to that of the next.</summary>
    public const float CarriageLength = 2.77375f;

    /// <summary>Within this distance of where it parks, it counts as parked.</summary>
    public const float ParkedRadius = 2.5f;

    /// <summary>Seconds between two looks at how fast it goes.</summary>
    const float SpeedCheckInterval = .05f;

    static readonly WorldSingleton<Train> instances = new();

    /// <summary>Units a second, and the seconds in which it gets there.⧉2</summary>
    public float topSpeed = 10;
    public float accelerationSmoothTime = .8f;

    /// <summary>Of the track between the last station and the first, where the loop closes.</summary>
    public float loopTransitionDistance = 50;

    /// <summary>From left to right.</summary>
    public TrainStation[] stations = [];

    /// <summary>Where it rolls in at first.</summary>
    public TrainStation firstStation = null!;

    public Carriage engineCarriage = null!;

    /// <summary>From the first behind the engine.</summary>
    public Carriage[] carriages = [];

    public TrainKid[] trainKids = [];

    public TrainCat? trainCat;

    /// <summary>A sleeping cat, for when the other is gone.</summary>
    public SceneObject catRef = null!;

    /// <summary>Where the cat rides.</summary>
    public BaseSnapPeg topFlapSnapPeg = null!;

    public List<BaseSnapPeg> animalSnapPegsOnTrainEngine = [];

    public TrainRainbow rainbow = null!;

    public Funnel funnel = null!;

    public TrainCameraController camController = null!;

    /// <summary>A tap on it lets the train whistle.</summary>
    public SceneObject puffer = null!;

    public float wheelsRadius = .34f;
    public float engineLoopPitchMultiplier = 1;

    public SoundSource aSourceSFX = null!;
    public SoundSource aSourceLoop = null!;

    public SoundClip whistleClip = null!;
    public SoundClip incorrectClip = null!;
    public SoundClip brickAppearClip = null!;

    public SoundClip[] longWhistles = [];
    public SoundClip[] correctClips = [];

    readonly TrainDrive drive;
    PointerEvent? touchEventData;
    Vector3 trainStartDragPosition;
    Vector3 worldPointerStartDragPosition;
    float initXPos;
    float prevXPos;
    double lastSpeedCheckTime;

    public Train() => drive = new(this);

    public static Train Instance => instances.Current!;

    /// <summary>Where it has arrived; none on the way.</summary>
    public TrainStation? CurrentStation => TargetStation == drive.LastArrival ? TargetStation : null;

    /// <summary>The station that has made the train ready for itself.</summary>
    public TrainStation? CurrentTargetStation { get; set; }

    /// <summary>Where it drives to, or stands.</summary>
    public TrainStation TargetStation
    {
        get => drive.Target;
        set => drive.Target = value;
    }

    /// <summary>How thick the steam is on its way in: 0 far off, 1 at ten units, and more from there on.</summary>
    public float SteamCover => drive.SteamCover;

    /// <summary>Units a second; below 0 to the left.</summary>
    public float CurrentSpeed { get; private set; }

    public float DistanceTravelled => Transform.Position.X - initXPos;

    public bool IsDragged { get; private set; }

    /// <summary>Whether a finger can move it. Writing false takes it out of the finger that has it.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            if (value) return;
            touchEventData = null;
            IsDragged = false;
        }
    } = true;

    public Plane DraggingPlane => DragPlane.Through(Transform.Position);

    /// <summary>Those of all carriages, from the first behind the engine.</summary>
    public NumberPeg[] NumberPegs { get; private set; } = [];

    /// <summary>What is built on in each carriage.</summary>
    public KiroBrick[] CarriageBricks { get; private set; } = [];

    /// <summary>Where it is, counted in stations; below 0 before the first.</summary>
    public float FloatTransitionValue
    {
        get
        {
            float x = Transform.Position.X;
            float first = XOf(0);
            int last = stations.Length - 1;
            if (x < first) return (x - first) / loopTransitionDistance;
            if (x >= XOf(last)) return last + (x - XOf(last)) / loopTransitionDistance;
            int before = Array.FindLastIndex(stations, station => station.Transform.Position.X <= x);
            return before + (x - XOf(before)) / (XOf(before + 1) - XOf(before));
        }
    }

    /// <summary>Once round the loop.</summary>
    public float LoopLength => loopTransitionDistance + XOf(stations.Length - 1) - XOf(0);

    bool IDragListener.CanBeDragged => Interactable;

    int PlaceOnTrack => MathF.Abs(Transform.Position.X - TargetStation.TrainParkXPosition) < ParkedRadius
        ? FloatTransitionValue.Rounded() : -1;

    public bool IsInParkedRadius() => Transform.Position.X > TargetStation.Transform.Position.X - ParkedRadius
        && Transform.Position.X < TargetStation.TrainParkXPosition + ParkedRadius;

    /// <summary>Stops it where it is.</summary>
    public void InterruptGoToStationCoroutine() => drive.Interrupt();

    public void GoToStation(TrainStation station) => drive.Go(station);

    public void NextStation() => Leave(PlaceOnTrack is >= 0 and var here ? here + 1 : (int)MathF.Ceiling(FloatTransitionValue));

    // A long train parks to the right of its station, and is still there when it is flung past that.
    public void PrevStation() => Leave(IsInParkedRadius() ? FloatTransitionValue.Rounded() - 1 : (int)MathF.Floor(FloatTransitionValue));

    /// <summary>Comes round the loop, unseen: all that goes along jumps too.</summary>
    public void LoopTeleportBy(float distance)
    {
        LeapTo(Transform.Position.X + distance);
        camController.LoopTeleportBy(distance);
        funnel.LoopTeleportBy(distance);
    }

    /// <summary>Is elsewhere at once, without seeming any faster.</summary>
    public void LeapTo(float x)
    {
        prevXPos += x - Transform.Position.X;
        Transform.Position = Transform.Position with { X = x };
    }

    public void EmitRainbow() => rainbow.Emit(this);

    /// <summary>Another one comes from behind the viewer, and sits on the roof.</summary>
    public void SpawnMissingCat()
    {
        trainCat = catRef.Copy(at: OffscreenStorage.PositionFor(this), rotation: Transform.Rotation, isActive: true).Require<TrainCat>();
        trainCat.AttachToRoof();
    }

    public void WhistleShort()
    {
        PlayClip(whistleClip);
        funnel.BurstSteam();
    }

    public void WhistleLong()
    {
        PlayClip(Chance.Pick(longWhistles));
        funnel.BurstSteam();
    }

    public void PlayClip(SoundClip? clip) => aSourceSFX.PlayOneShot(clip);

    public void PlayCorrectSFX() => PlayClip(Chance.Pick(correctClips));

    public void PlayIncorrectSFX() => PlayClip(incorrectClip);

    public void PlayBrickAppearSFX() => PlayClip(brickAppearClip);

    /// <summary>Whether the cat sits on something of the train that is, or hangs on, a thing of that kind.</summary>
    public bool IsCatOnBrickOnTrain<T>() where T : class => trainCat.OrNull()?.Seat?.GetAbove<T>() is not null;

    /// <summary>What was tapped answers at once, and from the same touch the train can be dragged.</summary>
    public void OnPointerDown(PointerEvent pointer)
    {
        if (touchEventData is { IsDown: true } || !Interactable) return;
        touchEventData = pointer;
        trainStartDragPosition = Transform.Position;
        worldPointerStartDragPosition = PointUnder(pointer) ?? Transform.Position;
        if (pointer.Target is not { } touched) return;
        if (touched == puffer) WhistleShort();
        else if (touched.GetAbove<Cabin>() is null) Sound.Play("metal_knock", Transform);
        if (touched.GetAbove<Carriage>() is not { } carriage || carriage == engineCarriage) return;
        if (touched.GetAbove<Cabin>() is not null) carriage.TappedOnCabin();
        else carriage.TappedOnBase();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        // Who has his hands full lets fingers through. They reached for him, and not for the train.
        if (pointer != touchEventData || Array.Exists(trainKids, kid => !kid.Interactable && kid.IsAt(pointer.PressPosition))) return;
        IsDragged = true;
        drive.Interrupt();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer == touchEventData && IsDragged && PointUnder(pointer) is { } point)
            Transform.Position = Transform.Position with { X = trainStartDragPosition.X + point.X - worldPointerStartDragPosition.X };
    }

    /// <summary>Flung, it goes on to the next station on that side. Let go near where it parks, it rolls back there.</summary>
    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        IsDragged = false;
        touchEventData = null;
        drive.Speed = CurrentSpeed;
        if (CurrentSpeed > .5f * topSpeed) NextStation();
        else if (CurrentSpeed < -.5f * topSpeed) PrevStation();
        else if (PlaceOnTrack >= 0) GoToStation(TargetStation);
        else NextStation();
    }

    protected override void OnCreated()
    {
        instances.Add(this);
        NumberPegs = [.. carriages.SelectMany(static carriage => carriage.numberPegs)];
        CarriageBricks = [.. carriages.Select(static carriage => carriage.RequireBelow<KiroBrick>(inactive: true))];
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
            if (kid.SnapPeg is { } seat) kid.RideOn(seat);
            else kid.Hide();
        if (trainCat.IsAlive()) trainCat.AttachToRoof();
        Run(RollIn());
        initXPos = Transform.Position.X;
        prevXPos = initXPos;
        lastSpeedCheckTime = Time.Now;
    }

    protected override void OnUpdate()
    {
        MeasureSpeed();
        TurnWheels();
        UpdateEngineSound();
        drive.UpdateReadiness();
        if (!trainCat.IsAlive()) SpawnMissingCat();
    }

    float XOf(int station) => stations[station].Transform.Position.X;

    Vector3? PointUnder(PointerEvent pointer) => DraggingPlane.PointUnder(pointer, Camera.For(this));

    void Leave(int station)
    {
        if (Interactable) GoToStation(stations[Utils.Mod(station, stations.Length)]);
    }

    // At full speed, so that it brakes before the child's eyes.
    IEnumerator<Wait> RollIn()
    {
        Transform.Position = Transform.Position with { X = firstStation.Transform.Position.X - 10 };
        CameraEffects.Instance?.SetCameraOffset(new(0, 0, -2), 0);
        while (SceneLoader.CoversScreen) yield return Wait.Frame;
        drive.Speed = CurrentSpeed = topSpeed;
        GoToStation(firstStation);
    }

    void MeasureSpeed()
    {
        double since = Time.Now - lastSpeedCheckTime;
        if (since <= SpeedCheckInterval) return;
        CurrentSpeed = (Transform.Position.X - prevXPos) / (float)since;
        prevXPos = Transform.Position.X;
        lastSpeedCheckTime = Time.Now;
    }

    void TurnWheels()
    {
        var rotation = Angle.Euler(-360 * DistanceTravelled / (MathF.Tau * wheelsRadius) % 360, 0, 0);
        engineCarriage.SetWheelsRotations(rotation);
        foreach (var carriage in carriages) carriage.SetWheelsRotations(rotation);
    }

    void UpdateEngineSound()
    {
        float speed = MathF.Abs(CurrentSpeed);
        float progress = MathF.Min(speed / topSpeed, 2);
        if (speed > .01f && !aSourceLoop.IsPlaying) aSourceLoop.Play();
        else if (speed < .01f && aSourceLoop.IsPlaying) aSourceLoop.Stop();
        aSourceLoop.Pitch = progress * engineLoopPitchMultiplier;
        // At full speed it is as loud as an engine may be for long.
        aSourceLoop.Volume = MathF.Min(progress, 1);
    }
}
