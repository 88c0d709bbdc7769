namespace Mobbi.TrainSetGo;

/// <summary>
/// Drives the train. The child speeds it up with the Go button or drags it along, and it stops by itself wherever there is something to do.
/// Places on the line are shares of its length, and speeds are shares a second; whatever leaves at one end comes in again at the other.
/// </summary>
public class TrainController_TSG : TrainCarts, IGivesWay
{
    const float CameraSmoothing = .4f;
    const float CarriageLength = .0019f;
    const float ParkingSeconds = 2;
    const float WipeSeconds = 3;

    /// <summary>The way of its rails.</summary>
    public Line splineContainer = null!;

    /// <summary>What runs behind the engine.</summary>
    public Carriage[] carriages = [];

    /// <summary>From left to right.</summary>
    public TrainStationTrigger_TSG[] trainStationTriggers = [];

    public float accelerationDurationInSeconds = 2;
    public float brakingDurationInSeconds = 2;

    public float sSplinePosition;
    public float sSpeed;
    public float sMaxSpeed = .015f;
    public float sAcceleration = .00375f;
    public float sFriction = .002f;
    public float sMinSpeed = .00001f;

    /// <summary>What holding Go adds in a tenth of a second.</summary>
    public float sContinuousAcceleration = .0005f;

    /// <summary>Within this distance of an end, the train comes in at the other.</summary>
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

    /// <summary>It has come to rest where it was led to: at a station, or none if it waits for a barrier.</summary>
    public event Action<TrainStationTrigger_TSG?>? OnTrainParked;

    public event Action? OnTrainTapped, OnTrainDragged;

    public static TrainController_TSG Instance { get; private set; } = null!;

    /// <summary>How fast it is seen to go, whoever moves it: 1 is its top speed, -1 the same backwards.</summary>
    public float VisibleSpeed { get; private set; }

    public bool IsTrainMoving => MathF.Abs(sSpeed) > .01f || IsDragging;

    public bool IsBuildMode { get; private set; }

    /// <summary>It is being led to a place, and listens to nobody.</summary>
    public bool IsParking => parking is { IsAlive: true };

    public bool IsInStation => currentStation is not null;

    /// <summary>What holds it on the way.</summary>
    public Incidental_TSG? CurrentIncidental { get; private set; }

    public void Accelerate() => Accelerate(sAcceleration);

    public void AccelerateBackwards() => Accelerate(-sAcceleration);

    /// <summary>Speeds up bit by bit, by that much in the end.</summary>
    public void Accelerate(float amount) => ChangeSpeed(ClampSpeed(sSpeed + amount), accelerationDurationInSeconds);

    /// <summary>To be called in each frame in which Go is held.</summary>
    public void ContinuousAcceleration()
    {
        if (speeding is not { IsAlive: true }) sSpeed = ClampSpeed(sSpeed + sContinuousAcceleration * 10 * Time.Delta);
    }

    public void Brake() => ChangeSpeed(0, brakingDurationInSeconds);

    /// <summary>Keeps it between barriers; none is open.</summary>
    public void SetLimits(float? left, float? right)
    {
        leftLimit = left;
        rightLimit = right;
    }

    public void SetIncidental(Incidental_TSG? incidental) => CurrentIncidental = incidental;

    /// <summary>While somebody builds on it, nobody can drag it away.</summary>
    public void SetBuildMode(bool isBuilding)
    {
        IsBuildMode = isBuilding;
        IsDraggable = !isBuilding;
    }

    /// <summary>The train has come near a station: it drives up to it by itself.</summary>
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
        // A finger may have pulled it out, without giving it any speed.
        didExitRight = Transform.Position.X > trigger.Transform.Position.X;
    }

    public float GetClosestDistanceOnTrack(Vector3 worldPoint) => splineContainer.GetDistanceFromStart(worldPoint) / splineContainer.Length;

    /// <summary>Leads the train to a place on the line, out of whatever hands it is in.</summary>
    /// <param name="keepMoving">It drives on from there at half its speed.</param>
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

    /// <summary>Puts the train somewhere else at once, with all that follow it. Away from stations it then drives on.</summary>
    public void TeleportAndPark(float distanceOnTrack)
    {
        if (IsParking) return;
        StopSpeedChanges();
        // A barrier that it has left behind would pull it back.
        SetLimits(null, null);
        bool goesForward = distanceOnTrack > sSplinePosition;
        JumpTo(distanceOnTrack % 1);
        DynamicCamera.Instance.smoothing = CameraSmoothing;
        if (IsInStation) Rest();
        else DriveOn(goesForward);
    }

    /// <summary>Drives off to the right, or leads straight to the next station.</summary>
    public void FastForward() => FastTravel(1);

    /// <summary>Drives off to the left, or leads straight to the station before.</summary>
    public void FastBackward() => FastTravel(-1);

    // Beside what stands before it in a station, nobody means to drive away.
    bool IGivesWay.GivesWayTo(SceneObject near) =>
        IsInStation && near.Get<IInFrontOfTrain>() is not null && !near.Transform.IsDescendantOf(Transform);

    protected override void OnCreated()
    {
        base.OnCreated();
        Instance = this;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        PlaceTrain(lastPosition = GetClosestDistanceOnTrack(Transform.Position));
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
        // It moves as the finger does, on a screen of any size.
        var camera = Camera.For(this);
        var position = Transform.Position;
        float pictureWidth = (camera.RightEdge(position).X - camera.LeftEdge(position).X) / splineContainer.Length;
        float way = (eventData.Position.X - slastTouchPosition.X) / Screen.Width * pictureWidth;
        slastTouchPosition = eventData.Position;
        sDragSpeed = way / Time.Step;
        lastTouchTime = Time.Now;
        if (!IsParking) MoveBy(way);
    }

    // It rolls on as fast as it was let go.
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        // Nobody tells of a finger that stands still. After so many seconds its last movement is no swing any more.
        const float FingerRests = .1f;
        if (!IsParking) sSpeed = Time.Now - lastTouchTime < FingerRests ? ClampSpeed(sDragSpeed) : 0;
    }

    float ClampSpeed(float speed) => Math.Clamp(speed, -sMaxSpeed, sMaxSpeed);

    void ChangeSpeed(float to, float seconds)
    {
        // It is coming to rest anyway, and must not creep on afterwards.
        if (IsParking) return;
        speeding?.Kill();
        speeding = Tweening.Value(this, sSpeed, to, seconds, speed => sSpeed = speed).Eased(Ease.OutQuad);
    }

    /// <summary>Ends all speeding up and braking, and takes it from the finger.</summary>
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

    // As if it had just left the station behind it.
    void BeginOnOpenLine()
    {
        int passed = trainStationTriggers.Count(trigger => trigger.Transform.Position.X < Transform.Position.X);
        currentStationIndex = Math.Max(passed - 1, 0);
        didExitRight = passed > 0;
        Play.SetDrivingInterfaceActive(true);
        Play.StartTrackMusic();
    }

    void MoveBy(float way)
    {
        float position = MathF.Max(sSplinePosition + way, leftLimit ?? float.MinValue);
        PlaceTrain(MathF.Min(position, rightLimit ?? float.MaxValue));
        if (way > 0 && sSplinePosition > 1 - sMinSplinePosition) WrapAround(1);
        else if (way < 0 && sSplinePosition < sMinSplinePosition) WrapAround(-1);
    }

    // It comes in at the other end by as much as it has gone too far: the land is the same there, so that nothing is seen to jump.
    void WrapAround(int direction)
    {
        if (!Play.AreCloudsPassing) StartCloudWipe(direction);
        JumpTo(sSplinePosition - direction * (1 - sMinSplinePosition));
    }

    /// <summary>Takes along all that follow it softly.</summary>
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

    // Just after it has come round, its carriages are still beyond the end, where the rails go straight on.
    void PlaceVehicle(Transform vehicle, float position)
    {
        float distance = position * splineContainer.Length;
        float along = Math.Clamp(distance, 0, splineContainer.Length);
        vehicle.SetPose(splineContainer.GetPoint(along), splineContainer.GetRotation(along));
        vehicle.Position += vehicle.Forward * (distance - along);
    }

    // Its speed tells nothing while it is parked or pushed, or stands against a barrier.
    void UpdateVisibleSpeed()
    {
        const float Memory = .08f;
        if (Time.Delta == 0) return;
        float speed = Math.Clamp((sSplinePosition - lastPosition) / Time.Delta / sMaxSpeed, -1, 1);
        VisibleSpeed = float.Lerp(speed, VisibleSpeed, MathF.Exp(-Time.Delta / Memory));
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
        // The one that it left last lies behind it, or still ahead if it has come out on the other side.
        int count = trainStationTriggers.Length;
        int next = currentStationIndex;
        if (didExitRight == direction > 0) next = (next + direction + count) % count;
        StartCloudWipe(direction);
        while (Play is { AreCloudsPassing: true, DoCloudsCoverScreen: false }) yield return Wait.Frame;
        // Meanwhile it has rolled on: into a station, where it may stay, or up to a barrier, which has to let it go.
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
