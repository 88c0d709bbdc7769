namespace Mobbi.TrainSetGo;

/// <summary>
/// Drives the train. The child speeds it up with the Go button or drags it along, and it stops by itself wherever there is something to do.
/// Places on the line are shares of its length, and speeds are shares a second.
/// </summary>
public class TrainController_TSG : TrainCarts, ICanWarp
{
    /// <summary>Units from one vehicle to the next.</summary>
    const float CarriageLength = 4.396f;

    const float WipeSeconds = 3;

    /// <summary>What runs behind the engine.</summary>
    public Carriage[] carriages = [];

    public TrainStationTrigger_TSG[] trainStationTriggers = [];

    public float accelerationDurationInSeconds = 2, brakingDurationInSeconds = 2;

    public float sSplinePosition, sSpeed, sMaxSpeed = .015f, sAcceleration = .00375f, sFriction = .002f, sMinSpeed = .00001f;

    /// <summary>What holding Go adds in a tenth of a second.</summary>
    public float sContinuousAcceleration = .0005f;

    Glide? speeding, parking;
    TrainStationTrigger_TSG? currentStation;
    float? leftLimit, rightLimit;
    Vector2 slastTouchPosition;
    float sDragSpeed, lastPosition;
    double lastTouchTime;

    /// <summary>It has come to rest where it was led to: at a station, or none if it waits for a barrier.</summary>
    public event Action<TrainStationTrigger_TSG?>? OnTrainParked;

    public event Action? OnTrainTapped, OnTrainDragged;

    public static TrainController_TSG Instance { get; private set; } = null!;

    public float CurrentDistanceOnTrack => sSplinePosition;

    public float CurrentSpeed => sSpeed;

    /// <summary>How fast it is seen to go, whoever moves it: 1 is its top speed, -1 the same backwards.</summary>
    public float Pace { get; private set; }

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
    public void Accelerate(float amount) => ChangeSpeed(Limited(sSpeed + amount), accelerationDurationInSeconds);

    /// <summary>To be called in each frame in which Go is held.</summary>
    public void ContinuousAcceleration()
    {
        if (speeding is not { IsAlive: true }) sSpeed = Limited(sSpeed + sContinuousAcceleration * 10 * Time.Delta);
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
        Play.SetDrivingInterfaceActive(false);
        ParkAtPoint(parkingPosition);
    }

    public void TrainExitedStation(TrainStationTrigger_TSG trigger)
    {
        currentStation = null;
        Play.SetDrivingInterfaceActive(true);
    }

    public float GetClosestDistanceOnTrack(Vector3 worldPoint) => worldPoint.X / Railway.Period;

    /// <summary>Leads the train to a place, out of whatever hands it is in.</summary>
    public void ParkAtPoint(Vector3 point, Action? onComplete = null)
    {
        const float Seconds = 2;
        if (IsParking) return;
        TakeOver();
        parking = Glides.Value(this, sSplinePosition, GetClosestDistanceOnTrack(point), Seconds, PutAt).Eased(Ease.OutQuad).WhenDone(() =>
        {
            parking = null;
            sSpeed = 0;
            OnTrainParked?.Invoke(currentStation);
            onComplete?.Invoke();
        });
    }

    /// <summary>Puts the train somewhere else at once, with all that follow it. Away from stations it then drives on.</summary>
    public void TeleportAndPark(float distanceOnTrack)
    {
        if (IsParking) return;
        TakeOver();
        // A barrier that it has left behind would pull it back.
        SetLimits(null, null);
        sSpeed = IsInStation ? 0 : MathF.CopySign(sMaxSpeed / 2, distanceOnTrack - sSplinePosition);
        WarpingLoopController.Instance.WarpAll(new((distanceOnTrack % 1 - sSplinePosition) * Railway.Period, 0, 0));
    }

    public void Warp(Vector3 vector)
    {
        lastPosition += vector.X / Railway.Period;
        PutAt(sSplinePosition + vector.X / Railway.Period);
    }

    /// <summary>Drives off to the right, or leads straight to the next station.</summary>
    public void FastForward() => GoOn(1);

    /// <summary>Drives off to the left, or leads straight to the station before.</summary>
    public void FastBackward() => GoOn(-1);

    protected override void OnCreated()
    {
        base.OnCreated();
        Instance = this;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        PutAt(lastPosition = GetClosestDistanceOnTrack(Transform.Position));
        WarpingLoopController.Instance.triggerTransform = Transform;
        if (Array.Exists(trainStationTriggers, trigger => trigger.Reaches(Transform.Position))) return;
        Play.SetDrivingInterfaceActive(true);
        Play.StartTrackMusic();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (Instance == this) Instance = null!;
    }

    protected override void OnUpdate()
    {
        TakePace();
        if (IsParking) return;
        bool isRolling = MathF.Abs(sSpeed) > sMinSpeed;
        Play.SetStopButtonActive(isRolling);
        if (IsDragging || !isRolling) return;
        float friction = sFriction * Time.Delta;
        sSpeed = MathF.Abs(sSpeed) <= friction + sMinSpeed ? 0 : sSpeed - MathF.Sign(sSpeed) * friction;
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
        var (camera, at) = (Camera.Of(this), Transform.Position);
        float pictureWidth = (camera.RightEdge(at).X - camera.LeftEdge(at).X) / Railway.Period,
            way = (eventData.Position.X - slastTouchPosition.X) / Screen.Width * pictureWidth;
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
        if (!IsParking) sSpeed = Time.Now - lastTouchTime < FingerRests ? Limited(sDragSpeed) : 0;
    }

    float Limited(float speed) => Math.Clamp(speed, -sMaxSpeed, sMaxSpeed);

    void ChangeSpeed(float to, float seconds)
    {
        // It is coming to rest anyway, and must not creep on afterwards.
        if (IsParking) return;
        speeding?.Kill();
        speeding = Glides.Value(this, sSpeed, to, seconds, speed => sSpeed = speed).Eased(Ease.OutQuad);
    }

    /// <summary>Ends all speeding up and braking, and takes it from the finger.</summary>
    void TakeOver()
    {
        speeding?.Kill();
        if (IsDragging) CancelDrag();
    }

    void MoveBy(float way)
    {
        PutAt(Math.Clamp(sSplinePosition + way, leftLimit ?? float.MinValue, rightLimit ?? float.MaxValue));
        if (sSplinePosition is < 0 or > 1 && !Play.AreCloudsPassing) BringClouds(way);
    }

    void PutAt(float position)
    {
        sSplinePosition = position;
        float x = position * Railway.Period;
        Railway.Put(Transform, x);
        foreach (var carriage in carriages) Railway.Put(carriage.Transform, x -= CarriageLength);
    }

    // Its speed tells nothing while it is parked or pushed, or stands against a barrier.
    void TakePace()
    {
        const float Memory = .08f;
        if (Time.Delta == 0) return;
        float pace = Math.Clamp((sSplinePosition - lastPosition) / Time.Delta / sMaxSpeed, -1, 1);
        Pace = float.Lerp(pace, Pace, MathF.Exp(-Time.Delta / Memory));
        lastPosition = sSplinePosition;
    }

    void GoOn(int way)
    {
        if (IsParking || !IsInStation && Play.AreCloudsPassing) return;
        Play.HideNavigationUI();
        TakeOver();
        if (IsInStation)
        {
            sSpeed = way * sMaxSpeed;
            After(way > 0 ? 2 : 3, Play.ReturnNavigationUI);
        }
        else Run(SkipAhead(way));
    }

    IEnumerator<Wait> SkipAhead(int way)
    {
        // After the last station comes the first again.
        float next = trainStationTriggers.Select(station => GetClosestDistanceOnTrack(station.parkingPoint.Position))
            .MinBy(station => ((station - sSplinePosition) * way).Wrapped(1));
        BringClouds(way);
        while (Play is { AreCloudsPassing: true, DoCloudsHideAll: false }) yield return Wait.Frame;
        // Meanwhile it has rolled on: into a station, where it may stay, or up to a barrier, which has to let it go.
        if (IsInStation) yield break;
        parking?.Kill();
        TeleportAndPark(next);
    }

    static void BringClouds(float way)
    {
        if (way > 0) Play.CloudTransitionRightToLeft(WipeSeconds);
        else Play.CloudTransitionLeftToRight(WipeSeconds);
    }
}
