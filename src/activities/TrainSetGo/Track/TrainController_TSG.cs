namespace Mobbi.TrainSetGo;

/// <summary>
/// Drives the train. The player accelerates it with the Go button or drags it, and it stops by itself at stations and barriers. Positions
/// are fractions of the line's length, and speeds are fractions per second. At one end of the line, the train continues at the other.
/// </summary>
public class TrainController_TSG : TrainCarts, IGivesWay
{
    const float CameraSmoothing = .4f;
    const float CarriageLength = .0019f;
    const float ParkingSeconds = 2;
    const float WipeSeconds = 3;

    /// <summary>Path of the train along the rails.</summary>
    public Line splineContainer = null!;

    /// <summary>Carriages behind the engine, from front to back.</summary>
    public Carriage[] carriages = [];

    /// <summary>Triggers of the stations, from left to right.</summary>
    public TrainStationTrigger_TSG[] trainStationTriggers = [];

    public float accelerationDurationInSeconds = 2;
    public float brakingDurationInSeconds = 2;

    /// <summary>Position of the engine on the line, from 0 to 1.</summary>
    public float sSplinePosition;

    /// <summary>Speed of the train, as a fraction of the line's length per second. It is negative if the train drives backwards.</summary>
    public float sSpeed;

    public float sMaxSpeed = .015f;

    /// <summary>Speed that a press on the Go button adds.</summary>
    public float sAcceleration = .00375f;

    /// <summary>Speed that the train loses per second while it rolls.</summary>
    public float sFriction = .002f;

    /// <summary>Speed below which the train counts as standing.</summary>
    public float sMinSpeed = .00001f;

    /// <summary>Speed that holding the Go button adds every tenth of a second.</summary>
    public float sContinuousAcceleration = .0005f;

    /// <summary>Distance from an end of the line at which the train continues at the other end.</summary>
    public float sMinSplinePosition = .004f;

    Tweener? speeding;
    Tweener? parking;
    TrainStationTrigger_TSG? currentStation;
    int currentStationIndex;
    bool didExitRight;
    float? leftLimit;
    float? rightLimit;
    Vector2 slastTouchPosition;
    float sDragSpeed;
    float lastPosition;
    double lastTouchTime;

    /// <summary>Raised when the train has parked. The argument is the station, or null if the train waits at a barrier.</summary>
    public event Action<TrainStationTrigger_TSG?>? OnTrainParked;

    public event Action? OnTrainTapped;

    /// <summary>Raised when the player begins to drag the train.</summary>
    public event Action? OnTrainDragged;

    public static TrainController_TSG Instance { get; private set; } = null!;

    /// <summary>
    /// Actual speed of the train as a fraction of its top speed, also while it parks or is dragged. It is negative if the train moves
    /// backwards.
    /// </summary>
    public float VisibleSpeed { get; private set; }

    public bool IsTrainMoving => MathF.Abs(sSpeed) > .01f || IsDragging;

    public bool IsBuildMode { get; private set; }

    /// <summary>Whether the train is moving to a parking position by itself. Meanwhile, the player cannot drive it.</summary>
    public bool IsParking => parking is { IsAlive: true };

    public bool IsInStation => currentStation is not null;

    /// <summary>Obstacle that holds the train on the open line, or null.</summary>
    public Incidental_TSG? CurrentIncidental { get; private set; }

    public void Accelerate() => Accelerate(sAcceleration);

    public void AccelerateBackwards() => Accelerate(-sAcceleration);

    /// <summary>Gradually changes the speed by the given amount.</summary>
    public void Accelerate(float amount) => ChangeSpeed(ClampSpeed(sSpeed + amount), accelerationDurationInSeconds);

    /// <summary>Accelerates the train. Has to be called in each frame while the Go button is held.</summary>
    public void ContinuousAcceleration()
    {
        const float TenthsPerSecond = 10;
        if (speeding is { IsAlive: true }) return;
        sSpeed = ClampSpeed(sSpeed + sContinuousAcceleration * TenthsPerSecond * Time.Delta);
    }

    public void Brake() => ChangeSpeed(0, brakingDurationInSeconds);

    /// <summary>Sets the positions between which the train can move. Null means no limit.</summary>
    public void SetLimits(float? left, float? right)
    {
        leftLimit = left;
        rightLimit = right;
    }

    public void SetIncidental(Incidental_TSG? incidental) => CurrentIncidental = incidental;

    /// <summary>Starts or ends building. The train cannot be dragged while the player builds on it.</summary>
    public void SetBuildMode(bool isBuilding)
    {
        IsBuildMode = isBuilding;
        IsDraggable = !isBuilding;
    }

    /// <summary>Parks the train at a station. Called when the train comes near it.</summary>
    public void TrainEnteredStation(TrainStationTrigger_TSG trigger, Vector3 parkingPosition)
    {
        currentStation = trigger;
        currentStationIndex = Array.IndexOf(trainStationTriggers, trigger);
        Play.SetDrivingInterfaceActive(false);
        ParkAtPoint(parkingPosition, keepMoving: false, onComplete: null);
    }

    public void TrainExitedStation(TrainStationTrigger_TSG trigger)
    {
        currentStation = null;
        Play.SetDrivingInterfaceActive(true);
        // The speed does not tell the direction, because the player may have dragged the train out.
        didExitRight = Transform.Position.X > trigger.Transform.Position.X;
    }

    public float GetClosestDistanceOnTrack(Vector3 worldPoint) => splineContainer.GetDistanceFromStart(worldPoint) / splineContainer.Length;

    /// <summary>Moves the train to a position on the line. Ends all driving and dragging.</summary>
    /// <param name="keepMoving">Whether the train drives on from there at half its top speed.</param>
    public void Park(float distanceOnTrack, bool keepMoving, Action? onComplete)
    {
        if (IsParking) return;
        StopSpeedChanges();
        bool goesForward = sSplinePosition < distanceOnTrack;
        parking = Tweening.Value(this, sSplinePosition, distanceOnTrack, ParkingSeconds, position =>
        {
            PlaceTrain(position);
            DynamicCamera.Instance.smoothing = CameraSmoothing;
        }).Eased(Ease.OutQuad).WhenDone(() =>
        {
            parking = null;
            if (keepMoving) DriveOn(goesForward);
            else Rest();
            onComplete?.Invoke();
        });
    }

    public void ParkAtPoint(Vector3 point, bool keepMoving, Action? onComplete) =>
        Park(GetClosestDistanceOnTrack(point), keepMoving, onComplete);

    /// <summary>Moves the train to a position on the line at once, together with the camera. Outside stations, it then drives on.</summary>
    public void TeleportAndPark(float distanceOnTrack)
    {
        if (IsParking) return;
        StopSpeedChanges();
        // The limits of a barrier that is left behind would pull the train back.
        SetLimits(null, null);
        bool goesForward = distanceOnTrack > sSplinePosition;
        JumpTo(distanceOnTrack % 1);
        DynamicCamera.Instance.smoothing = CameraSmoothing;
        if (IsInStation) Rest();
        else DriveOn(goesForward);
    }

    /// <summary>Drives the train out of a station to the right. On the open line, moves it to the next station.</summary>
    public void FastForward() => FastTravel(1);

    /// <summary>Drives the train out of a station to the left. On the open line, moves it to the previous station.</summary>
    public void FastBackward() => FastTravel(-1);

    // In a station, a drag near an object in front of the train is meant for that object.
    bool IGivesWay.GivesWayTo(SceneObject other) =>
        IsInStation && other.Get<IInFrontOfTrain>() is not null && !other.Transform.IsDescendantOf(Transform);

    protected override void OnCreated()
    {
        base.OnCreated();
        Instance = this;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        lastPosition = GetClosestDistanceOnTrack(Transform.Position);
        PlaceTrain(lastPosition);
        if (!Array.Exists(trainStationTriggers, trigger => trigger.IsInRange(Transform.Position))) BeginOnOpenLine();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Instance == this) Instance = null!;
    }

    protected override void OnUpdate()
    {
        UpdateVisibleSpeed();
        if (IsParking) return;
        bool isRolling = MathF.Abs(sSpeed) > sMinSpeed;
        Play.SetStopButtonActive(isRolling);
        if (IsDragging || !isRolling) return;
        float friction = sFriction * Time.Delta;
        sSpeed = MathF.Abs(sSpeed) <= friction + sMinSpeed ? 0 : ClampSpeed(sSpeed - MathF.Sign(sSpeed) * friction);
        MoveBy(sSpeed * Time.Delta);
    }

    protected override void HandleTap() => OnTrainTapped?.Invoke();

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        OnTrainDragged?.Invoke();
        Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.tsg_train_part_drag, Transform);
        speeding?.Kill();
        slastTouchPosition = eventData.Position;
        sDragSpeed = 0;
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        // The train moves as far as the finger, on screens of any size.
        var camera = Camera.For(this);
        var position = Transform.Position;
        float screenWidthOnLine = (camera.RightEdge(position).X - camera.LeftEdge(position).X) / splineContainer.Length;
        float movement = (eventData.Position.X - slastTouchPosition.X) / Screen.Width * screenWidthOnLine;
        slastTouchPosition = eventData.Position;
        sDragSpeed = movement / Time.Step;
        lastTouchTime = Time.Now;
        if (!IsParking) MoveBy(movement);
    }

    // The train keeps rolling at the speed at which it was released.
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        // A resting finger sends no events. After this time, in seconds, its last movement does not count any more.
        const float RestingTime = .1f;
        if (IsParking) return;
        bool wasMoving = Time.Now - lastTouchTime < RestingTime;
        sSpeed = wasMoving ? ClampSpeed(sDragSpeed) : 0;
    }

    float ClampSpeed(float speed) => Math.Clamp(speed, -sMaxSpeed, sMaxSpeed);

    void ChangeSpeed(float to, float seconds)
    {
        // The train is about to stop anyway, and must not roll on afterwards.
        if (IsParking) return;
        speeding?.Kill();
        speeding = Tweening.Value(this, sSpeed, to, seconds, speed => sSpeed = speed).Eased(Ease.OutQuad);
    }

    /// <summary>Ends acceleration, braking and dragging.</summary>
    void StopSpeedChanges()
    {
        speeding?.Kill();
        if (IsDragging) CancelDrag();
    }

    void Rest()
    {
        sSpeed = 0;
        Play.SetStopButtonActive(false);
        OnTrainParked?.Invoke(currentStation);
    }

    void DriveOn(bool goesForward) => sSpeed = goesForward ? sMaxSpeed / 2 : -sMaxSpeed / 2;

    // The train starts as if it had just left the station behind it.
    void BeginOnOpenLine()
    {
        int passed = trainStationTriggers.Count(trigger => trigger.Transform.Position.X < Transform.Position.X);
        currentStationIndex = Math.Max(passed - 1, 0);
        didExitRight = passed > 0;
        Play.SetDrivingInterfaceActive(true);
        Play.StartTrackMusic();
    }

    void MoveBy(float distance)
    {
        float position = MathF.Max(sSplinePosition + distance, leftLimit ?? float.MinValue);
        PlaceTrain(MathF.Min(position, rightLimit ?? float.MaxValue));
        if (distance > 0 && sSplinePosition > 1 - sMinSplinePosition) WrapAround(1);
        else if (distance < 0 && sSplinePosition < sMinSplinePosition) WrapAround(-1);
    }

    // Moves the train from one end of the line to the other. The land looks the same there, so that the jump is invisible.
    void WrapAround(int direction)
    {
        if (!Play.AreCloudsPassing) StartCloudWipe(direction);
        JumpTo(sSplinePosition - direction * (1 - sMinSplinePosition));
    }

    /// <summary>Moves the train at once, together with all objects that follow it smoothly.</summary>
    void JumpTo(float position)
    {
        var from = Transform.Position;
        lastPosition += position - sSplinePosition;
        PlaceTrain(position);
        WarpingLoopController.Instance.WarpAll(Transform.Position - from);
    }

    void PlaceTrain(float position)
    {
        sSplinePosition = position;
        PlaceVehicle(Transform, position);
        for (int i = 0; i < carriages.Length; i++) PlaceVehicle(carriages[i].Transform, position - (i + 1) * CarriageLength);
    }

    // Just after the train has jumped to the start of the line, its carriages are still outside the path. The rails continue there in a
    // straight line.
    void PlaceVehicle(Transform vehicle, float position)
    {
        float distance = position * splineContainer.Length;
        float clampedDistance = Math.Clamp(distance, 0, splineContainer.Length);
        vehicle.SetPose(splineContainer.GetPoint(clampedDistance), splineContainer.GetRotation(clampedDistance));
        vehicle.Position += vehicle.Forward * (distance - clampedDistance);
    }

    // Measures the movement, because sSpeed is not the actual speed while the train parks, is dragged, or stands at a barrier.
    void UpdateVisibleSpeed()
    {
        const float SmoothingSeconds = .08f;
        if (Time.Delta == 0) return;
        float speed = Math.Clamp((sSplinePosition - lastPosition) / Time.Delta / sMaxSpeed, -1, 1);
        VisibleSpeed = float.Lerp(speed, VisibleSpeed, MathF.Exp(-Time.Delta / SmoothingSeconds));
        lastPosition = sSplinePosition;
    }

    void FastTravel(int direction)
    {
        if (IsParking || !IsInStation && Play.AreCloudsPassing) return;
        Play.HideNavigationUI();
        StopSpeedChanges();
        Run(IsInStation ? DriveOff(direction) : SkipAhead(direction));
    }

    IEnumerator<Wait> DriveOff(int direction)
    {
        sSpeed = direction * sMaxSpeed;
        yield return Wait.UnscaledSeconds(direction > 0 ? 2 : 3);
        Play.ReturnNavigationUI();
    }

    IEnumerator<Wait> SkipAhead(int direction)
    {
        // The train usually moves away from the station that it has last left. But if it left on the other side, that station is the next
        // one.
        int count = trainStationTriggers.Length;
        int next = currentStationIndex;
        bool isBehindTrain = didExitRight == direction > 0;
        if (isBehindTrain) next = (next + direction + count) % count;
        StartCloudWipe(direction);
        while (Play is { AreCloudsPassing: true, DoCloudsCoverScreen: false }) yield return Wait.Frame;
        // Meanwhile, the train has rolled on. It may have reached a station, where it stays, or a barrier, which has to release it.
        if (IsInStation) yield break;
        parking?.Kill();
        TeleportAndPark(GetClosestDistanceOnTrack(trainStationTriggers[next].parkingPoint.Position));
    }

    static void StartCloudWipe(int direction)
    {
        if (direction > 0) Play.CloudTransitionRightToLeft(WipeSeconds);
        else Play.CloudTransitionLeftToRight(WipeSeconds);
    }
}
