namespace Mobbi.TrainSetGo;

/// <summary>
/// Controls the movement of the train. The player drives it with the Go button or drags it, and it stops on its own at stations and
/// barriers. Positions are fractions of the line's length, and speeds are fractions per second. The line loops: beyond each end, the train
/// continues at the other end.
/// </summary>
public class TrainController_TSG : TrainCarts, IGivesWay
{
    const float CameraSmoothing = .4f;
    const float CarriageLength = .0019f;
    const float ParkingSeconds = 2;

    /// <summary>Path of the train along the track.</summary>
    public Line splineContainer = null!;

    /// <summary>Carriages behind the engine, from front to back.</summary>
    public Carriage[] carriages = [];

    /// <summary>Triggers that park the train at the stations, from left to right.</summary>
    public TrainStationTrigger_TSG[] trainStationTriggers = [];

    public float accelerationDurationInSeconds = 2;
    public float brakingDurationInSeconds = 2;

    /// <summary>Position of the engine on the line, from 0 (left end) to 1 (right end).</summary>
    public float sSplinePosition;

    /// <summary>Driving speed, as a fraction of the line's length per second. Negative when reversing.</summary>
    public float sSpeed;

    public float sMaxSpeed = .015f;

    /// <summary>Speed gained with each press of the Go button, as a fraction of the line's length per second.</summary>
    public float sAcceleration = .00375f;

    /// <summary>Deceleration due to friction, as a fraction of the line's length per second squared.</summary>
    public float sFriction = .002f;

    /// <summary>Speed below which the train counts as stopped, as a fraction of the line's length per second.</summary>
    public float sMinSpeed = .00001f;

    /// <summary>
    /// Speed gained every tenth of a second while the Go button is held down, as a fraction of the line's length per second.
    /// </summary>
    public float sContinuousAcceleration = .0005f;

    /// <summary>
    /// Distance from either end of the line at which the train wraps around to the other end, as a fraction of the line's length.
    /// </summary>
    public float sMinSplinePosition = .004f;

    readonly StationRoute route;
    readonly StationTravel travel;
    readonly Speedometer speedometer;
    readonly TrainDrag drag;
    readonly Throttle throttle;
    Tweener? parkingTween;
    TrainStationTrigger_TSG? currentStation;
    float? leftLimit;
    float? rightLimit;

    public TrainController_TSG()
    {
        route = new(this);
        travel = new(this, route);
        speedometer = new(this);
        drag = new(this);
        throttle = new(this);
    }

    /// <summary>Raised when the train has parked. The argument is the station, or null at a barrier.</summary>
    public event Action<TrainStationTrigger_TSG?>? OnTrainParked;

    public event Action? OnTrainTapped;

    /// <summary>Raised when the player starts to drag the train.</summary>
    public event Action? OnTrainDragged;

    public static TrainController_TSG Instance { get; private set; } = null!;

    /// <summary>
    /// Actual speed of the train, as a fraction of the top speed, from -1 (reversing) to 1. Unlike <see cref="sSpeed"/>, it is also correct
    /// while the train is parking or being dragged.
    /// </summary>
    public float VisibleSpeed => speedometer.Speed;

    public bool IsTrainMoving => MathF.Abs(sSpeed) > .01f || IsDragging;

    public bool IsBuildMode { get; private set; }

    /// <summary>Whether the train is moving into its parking position. The player cannot drive it meanwhile.</summary>
    public bool IsParking => parkingTween is { IsAlive: true };

    public bool IsInStation => currentStation is not null;

    /// <summary>Distance on the track between the engine and the last cart, as a fraction of the line's length.</summary>
    public float LengthOnTrack => sSplinePosition - GetClosestDistanceOnTrack(GetCartTransform(cartAmount - 1).Position);

    /// <summary>Obstacle that is holding the train between stations, such as a barrier, or null.</summary>
    public Incidental_TSG? CurrentIncidental { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Instance = this;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        float distanceOnTrack = GetClosestDistanceOnTrack(Transform.Position);
        speedometer.StartAt(distanceOnTrack);
        PlaceTrain(distanceOnTrack);
        if (!Array.Exists(trainStationTriggers, trigger => trigger.IsInRange(Transform.Position))) StartBetweenStations();
    }

    void PlaceTrain(float distanceOnTrack)
    {
        sSplinePosition = distanceOnTrack;
        PlaceVehicle(Transform, distanceOnTrack);
        for (int i = 0; i < carriages.Length; i++) PlaceVehicle(carriages[i].Transform, distanceOnTrack - (i + 1) * CarriageLength);
    }

    // Places the engine or a carriage on the path. Beyond the ends of the path, where carriages are just after the train has jumped, the
    // track continues in a straight line.
    void PlaceVehicle(Transform vehicle, float distanceOnTrack)
    {
        float pathDistance = distanceOnTrack * splineContainer.Length;
        float distanceWithinPath = Math.Clamp(pathDistance, 0, splineContainer.Length);
        vehicle.SetPose(splineContainer.GetPoint(distanceWithinPath), splineContainer.GetRotation(distanceWithinPath));
        vehicle.Position += vehicle.Forward * (pathDistance - distanceWithinPath);
    }

    void StartBetweenStations()
    {
        route.StartBetweenStations();
        MainScene.SetDrivingInterfaceActive(true);
        MainScene.StartTrackMusic();
    }

    public void Accelerate() => Accelerate(sAcceleration);

    public void AccelerateBackwards() => Accelerate(-sAcceleration);

    /// <summary>
    /// Smoothly changes the train's speed by the given amount, up to the top speed. Negative values accelerate it backwards.
    /// </summary>
    /// <param name="amount">Change of speed, as a fraction of the line's length per second.</param>
    public void Accelerate(float amount) => throttle.Accelerate(amount);

    /// <summary>Accelerates the train continuously. Call this every frame while the Go button is held down.</summary>
    public void ContinuousAcceleration() => throttle.AccelerateContinuously();

    public void Brake() => throttle.Brake();

    /// <summary>Restricts the train to a stretch of the line.</summary>
    /// <param name="left">Minimum position on the line, from 0 to 1, or null for no limit.</param>
    /// <param name="right">Maximum position on the line, from 0 to 1, or null for no limit.</param>
    public void SetLimits(float? left, float? right)
    {
        leftLimit = left;
        rightLimit = right;
    }

    public void SetIncidental(Incidental_TSG? incidental) => CurrentIncidental = incidental;

    /// <summary>Enters or leaves build mode. The train cannot be dragged in build mode.</summary>
    public void SetBuildMode(bool isBuilding)
    {
        IsBuildMode = isBuilding;
        IsDraggable = !isBuilding;
    }

    /// <summary>Parks the train at a station that it has come close to.</summary>
    public void TrainEnteredStation(TrainStationTrigger_TSG trigger, Vector3 parkingPosition)
    {
        currentStation = trigger;
        route.Enter(trigger);
        MainScene.SetDrivingInterfaceActive(false);
        ParkAtPoint(parkingPosition, keepMoving: false, onComplete: null);
    }

    public void TrainExitedStation(TrainStationTrigger_TSG trigger)
    {
        currentStation = null;
        MainScene.SetDrivingInterfaceActive(true);
        route.Exit(trigger);
    }

    public float GetClosestDistanceOnTrack(Vector3 worldPoint) => splineContainer.GetDistanceFromStart(worldPoint) / splineContainer.Length;

    /// <summary>Smoothly moves the train to a position on the line. Cancels any acceleration, braking and dragging.</summary>
    /// <param name="distanceOnTrack">Target position on the line, from 0 to 1.</param>
    /// <param name="keepMoving">Whether the train then drives on at half its top speed.</param>
    /// <param name="onComplete">Called when the train has arrived. Can be null.</param>
    public void Park(float distanceOnTrack, bool keepMoving, Action? onComplete)
    {
        if (IsParking) return;
        StopSpeedChanges();
        bool goesForward = sSplinePosition < distanceOnTrack;
        parkingTween = Tweening.FromTo(this, sSplinePosition, distanceOnTrack, ParkingSeconds, currentDistance =>
        {
            PlaceTrain(currentDistance);
            DynamicCamera.Instance.smoothing = CameraSmoothing;
        }).WithEase(Ease.OutQuad).WhenDone(() =>
        {
            parkingTween = null;
            if (keepMoving) DriveOn(goesForward);
            else Rest();
            onComplete?.Invoke();
        });
    }

    /// <summary>Cancels any acceleration, braking and dragging of the train.</summary>
    internal void StopSpeedChanges()
    {
        throttle.StopSpeedChange();
        if (IsDragging) CancelDrag();
    }

    void DriveOn(bool goesForward) => sSpeed = goesForward ? sMaxSpeed / 2 : -sMaxSpeed / 2;

    void Rest()
    {
        sSpeed = 0;
        MainScene.SetStopButtonActive(false);
        OnTrainParked?.Invoke(currentStation);
    }

    internal void CancelParking() => parkingTween?.Kill();

    public void ParkAtPoint(Vector3 point, bool keepMoving, Action? onComplete) =>
        Park(GetClosestDistanceOnTrack(point), keepMoving, onComplete);

    /// <summary>Teleports the train and the camera to a position on the line. Outside stations, the train then drives on.</summary>
    /// <param name="distanceOnTrack">Target position on the line, from 0 to 1.</param>
    public void TeleportAndPark(float distanceOnTrack)
    {
        if (IsParking) return;
        StopSpeedChanges();
        // Removes the movement limits of a barrier, which would pull the train back.
        SetLimits(left: null, right: null);
        bool goesForward = distanceOnTrack > sSplinePosition;
        JumpTo(distanceOnTrack % 1);
        DynamicCamera.Instance.smoothing = CameraSmoothing;
        if (IsInStation) Rest();
        else DriveOn(goesForward);
    }

    /// <summary>
    /// Teleports the train together with everything that moves along with it (<see cref="ICanWarp"/>), such as the camera.
    /// </summary>
    /// <param name="distanceOnTrack">Target position on the line, from 0 to 1.</param>
    void JumpTo(float distanceOnTrack)
    {
        var previousPosition = Transform.Position;
        speedometer.SkipJumpTo(distanceOnTrack);
        PlaceTrain(distanceOnTrack);
        WarpingLoopController.Instance.WarpAll(Transform.Position - previousPosition);
    }

    /// <summary>Makes the train drive out of its station to the right. Between stations, teleports it to the next one.</summary>
    public void FastForward() => travel.Start(1);

    /// <summary>Makes the train drive out of its station to the left. Between stations, teleports it to the previous one.</summary>
    public void FastBackward() => travel.Start(-1);

    // In a station, objects in front of the train take precedence over the train when a drag starts near them.
    bool IGivesWay.GivesWayTo(SceneObject other) =>
        IsInStation && other.Get<ITouchedBeforeTrain>() is not null && !other.Transform.IsDescendantOf(Transform);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Instance == this) Instance = null!;
    }

    protected override void OnUpdate()
    {
        speedometer.Update();
        if (IsParking) return;
        bool isRolling = MathF.Abs(sSpeed) > sMinSpeed;
        MainScene.SetStopButtonActive(isRolling);
        if (IsDragging || !isRolling) return;
        throttle.ApplyFriction();
        MoveBy(sSpeed * Time.Delta);
    }

    void MoveBy(float movement)
    {
        PlaceTrain(KeepWithinLimits(sSplinePosition + movement));
        if (movement > 0 && sSplinePosition > 1 - sMinSplinePosition) WrapAround(1);
        else if (movement < 0 && sSplinePosition < sMinSplinePosition) WrapAround(-1);
    }

    float KeepWithinLimits(float distanceOnTrack)
    {
        if (leftLimit is { } left) distanceOnTrack = MathF.Max(distanceOnTrack, left);
        if (rightLimit is { } right) distanceOnTrack = MathF.Min(distanceOnTrack, right);
        return distanceOnTrack;
    }

    // Moves the train from one end of the line to the other. The land looks the same there, so the player does not notice the jump.
    void WrapAround(int direction)
    {
        if (!MainScene.IsCloudTransitionRunning) StationTravel.StartCloudWipe(direction);
        JumpTo(sSplinePosition - direction * (1 - sMinSplinePosition));
    }

    protected override void HandleTap() => OnTrainTapped?.Invoke();

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        OnTrainDragged?.Invoke();
        Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.tsg_train_part_drag, Transform);
        throttle.StopSpeedChange();
        drag.Begin(eventData.Position);
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        float movement = drag.MoveTo(eventData.Position);
        if (!IsParking) MoveBy(movement);
    }

    // The released train keeps rolling at the speed of the drag. A tap with a sliding finger does not change its speed.
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (!IsParking && !eventData.MayBeTap) sSpeed = throttle.ClampSpeed(drag.Speed);
    }
}
