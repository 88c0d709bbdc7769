using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The train: an engine and the carriages behind it, on one line of rails. The child drives it with the Go button or drags it along, and it
/// stops by itself wherever there is something to do. Places on the line are shares of its length, and speeds are shares a second; whatever
/// leaves at one end comes in again at the other.
/// </summary>
public partial class TrainController_TSG : AbstractTouchable
{
    const float CameraSmoothing = .4f, CarriageLength = .0019f;

    /// <summary>Seconds that a new cart takes to drive in.</summary>
    public const float CartMoveSpeed = 2;

    /// <summary>The engine's first.</summary>
    public List<BasePlate_MKTR> trainCarts = [];

    /// <summary>Let fingers hold the train by any of its carts, in the same order.</summary>
    public BoxCollider[] trainCartHitboxes = [];

    /// <summary>What runs behind the engine.</summary>
    public Carriage[] carriages = [];

    public AttachPoint? chargerAttachPoint;

    /// <summary>From left to right.</summary>
    public TrainStationTrigger_TSG[] trainStationTriggers = [];

    /// <summary>Who rides along.</summary>
    public List<TSG_Tottle> tottlesOnTrain = [];

    /// <summary>One for each cart.</summary>
    public TrainMudController_TWSH[] mudControllers = [];

    public float accelerationDurationInSeconds = 2, brakingDurationInSeconds = 2;

    /// <summary>How far ahead of the engine the camera looks.</summary>
    public float whenStopped = -4, whenMaxPositiveSpeed = 6, whenMaxNegativeSpeed = -14;

    /// <summary>How far above the engine it looks.</summary>
    public float focusHeight = 1.5f;

    /// <summary>How many carts it has, with the engine's.</summary>
    public int cartAmount = 1;

    public SplineContainer splineContainer = null!;

    public float sSpeed, sMaxSpeed = .015f, sAcceleration = .00375f, sFriction = .002f, sMinSpeed = .00001f;

    /// <summary>Its speed under a finger, for each pixel that the finger moves in a frame.</summary>
    public float sDragSpeedMultiplier = .0002f;

    /// <summary>What holding Go adds in a tenth of a second.</summary>
    public float sContinuousAcceleration = .0005f;

    /// <summary>So near to an end, the train comes in at the other.</summary>
    public float sMinSplinePosition = .004f;

    public float sSplinePosition;

    Camera? mainCamera;
    bool isBuildMode, isStopping, didExitRight;
    TrainStationTrigger_TSG? currentStation;
    Incidental_TSG? currentIncidental;
    int currentStationIndex;
    float? leftLimit, rightLimit;

    // Since its pace was last taken; jumps do not count.
    float travelled;

    /// <summary>It has come to rest where it was led to: at a station, or none if it waits for a barrier.</summary>
    public event Action<TrainStationTrigger_TSG?>? OnTrainParked;

    public event Action? OnTrainTapped, OnTrainDragged;

    public static TrainController_TSG Instance { get; private set; } = null!;

    public float CurrentDistanceOnTrack => sSplinePosition;

    public float CurrentSpeed => sSpeed;

    /// <summary>How fast it is seen to go, whoever moves it: 1 is its top speed, -1 the same backwards.</summary>
    public float Pace { get; private set; }

    public bool IsBuildMode => isBuildMode;

    public bool IsTrainMoving => MathF.Abs(sSpeed) > .01f || sIsDragging;

    public AttachPoint? ChargerAttachPoint => chargerAttachPoint;

    public TrainMudController_TWSH[] MudControllers => mudControllers;

    /// <summary>Where luggage is thrown to.</summary>
    public Transform? LuggageThrowTarget { get; set; }

    float ShareOfTopSpeed => MathF.Min(MathF.Abs(sSpeed) / sMaxSpeed, 1);

    static SceneController_TSG? Play => SceneController_TSG.Instance;

    /// <summary>Keeps it between barriers; none is open.</summary>
    public void SetLimits(float? left, float? right) => (leftLimit, rightLimit) = (left, right);

    public void SetIncidental(Incidental_TSG? incidental) => currentIncidental = incidental;

    public float GetClosestDistanceOnTrack(Vector3 worldPoint) => splineContainer.GetNearest(worldPoint);

    /// <summary>While somebody builds on it, nobody can drag it away.</summary>
    public void SetBuildMode(bool isBuilding)
    {
        isBuildMode = isBuilding;
        IsDraggable = !isBuilding;
    }

    /// <summary>The train has come near a station: it drives up to it by itself.</summary>
    public void TrainEnteredStation(TrainStationTrigger_TSG trigger, Vector3 parkingPosition)
    {
        Log.Info($"train entered station {trigger.Name}");
        currentStation = trigger;
        currentStationIndex = Array.IndexOf(trainStationTriggers, trigger);
        Play?.SetDrivingInterfaceActive(false);
        Park(GetClosestDistanceOnTrack(parkingPosition), false, null);
    }

    public void TrainExitedStation(TrainStationTrigger_TSG trigger)
    {
        Log.Info("Train exited station");
        currentStation = null;
        Play?.SetDrivingInterfaceActive(true);
        // A finger may have pulled it out, without giving it any speed.
        didExitRight = Transform.Position.X > trigger.Transform.Position.X;
        Log.Info(didExitRight ? "Train is going right" : "Train is going left");
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        (Instance, mainCamera) = (this, Camera.Main);
    }

    protected override void OnStarted()
    {
        ShowCarts();
        sSplinePosition = GetClosestDistanceOnTrack(Transform.Position);
        PlaceTrain();
        Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.tsg_train_engine_drive_loop, Transform);
        Sound.Bus(EngineBus).Pitch = 0;
        if (!Array.Exists(trainStationTriggers, trigger => trigger.Reaches(Transform.Position))) BeginOnOpenLine();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Instance == this) Instance = null!;
    }

    protected override void OnUpdate()
    {
        if (!sIsDragging && !currentStation.IsAlive() && !currentIncidental.IsAlive()) LeadCamera();
        else if (!sIsDragging && !isStopping && currentIncidental.IsAlive()) KeepInSight();
        TakePace();
        if (isStopping) return;
        Play?.SetStopButtonActive(MathF.Abs(sSpeed) > sMinSpeed);
        SoundEngine();
        if (!sIsDragging && MathF.Abs(sSpeed) > sMinSpeed) Roll();
    }

    protected override void HandleTap() => OnTrainTapped?.Invoke();

    // As if it had just left the station behind it.
    void BeginOnOpenLine()
    {
        int passed = trainStationTriggers.Count(trigger => trigger.Transform.Position.X < Transform.Position.X);
        (currentStationIndex, didExitRight) = (Math.Max(passed - 1, 0), passed > 0);
        Play?.SetDrivingInterfaceActive(true);
        Play?.StartTrackMusic();
    }

    // Its speed tells nothing while it is parked or pushed, or stands against a barrier.
    void TakePace()
    {
        const float Memory = .08f;
        if (Time.Delta == 0) return;
        float pace = Math.Clamp(travelled / Time.Delta / sMaxSpeed, -1, 1);
        (Pace, travelled) = (float.Lerp(pace, Pace, MathF.Exp(-Time.Delta / Memory)), 0);
    }

    // A barrier holds the camera, but lets the train be pushed far back.
    void KeepInSight()
    {
        const float Furthest = 10;
        if (Play?.cameraFocusPoint.Transform.Position is not { } focus) return;
        float x = Transform.Position.X;
        Play.UpdateCameraFocusPoint(focus with { X = Math.Clamp(focus.X, x - Furthest, x + Furthest) });
    }

    // The faster it goes, the more of the way ahead is to be seen.
    void LeadCamera()
    {
        float ahead = float.Lerp(whenStopped, sSpeed < 0 ? whenMaxNegativeSpeed : whenMaxPositiveSpeed, ShareOfTopSpeed);
        Play?.UpdateCameraFocusPoint(Transform.Position + new Vector3(ahead, focusHeight, 0));
    }
}
