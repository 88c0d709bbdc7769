using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The train: an engine and the carriages behind it, on one line of rails. The child drives it with the Go button or drags it along, and it
/// stops by itself wherever there is something to do. Places on the line are shares of its length, and speeds are shares a second; whatever
/// leaves at one end comes in again at the other.
/// </summary>
public class TrainController_TSG : AbstractTouchable
{
    const float CameraSmoothing = .4f, CarriageLength = .0019f, ParkingSeconds = 2, WipeSeconds = 3;

    /// <summary>Seconds that a new cart takes to drive in.</summary>
    public const float CartMoveSpeed = 2;

    /// <summary>The engine's first.</summary>
    public List<BasePlate_MKTR> trainCarts = [];

    /// <summary>Let fingers hold the train by any of its carts, in the same order.</summary>
    public BoxCollider[] trainCartHitboxes = [];

    /// <summary>What runs behind the engine.</summary>
    public Carriage[] carriages = [];

    public AttachPoint chargerAttachPoint = null!;

    /// <summary>From left to right.</summary>
    public TrainStationTrigger_TSG[] trainStationTriggers = [];

    /// <summary>Who rides along.</summary>
    public List<TSG_Tottle> tottlesOnTrain = [];

    /// <summary>One for each cart.</summary>
    public TrainMudController_TWSH[] mudControllers = [];

    public float accelerationDurationInSeconds = 2, brakingDurationInSeconds = 2;

    /// <summary>How many carts it has, with the engine's.</summary>
    public int cartAmount = 1;

    public SplineContainer splineContainer = null!;

    public float sSpeed, sMaxSpeed = .015f, sAcceleration = .00375f, sFriction = .002f, sMinSpeed = .00001f;

    /// <summary>What holding Go adds in a tenth of a second.</summary>
    public float sContinuousAcceleration = .0005f;

    /// <summary>So near to an end, the train comes in at the other.</summary>
    public float sMinSplinePosition = .004f;

    public float sSplinePosition;

    Glide? speeding, parking;
    bool didExitRight;
    TrainStationTrigger_TSG? currentStation;
    int currentStationIndex;
    float? leftLimit, rightLimit;
    Vector2 slastTouchPosition;
    float sDragSpeed;
    double lastTouchTime;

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

    public bool IsBuildMode { get; private set; }

    public bool IsTrainMoving => MathF.Abs(sSpeed) > .01f || IsDragging;

    /// <summary>It is being led to a place, and listens to nobody.</summary>
    public bool IsParking => parking is { IsAlive: true };

    public bool IsInStation => currentStation.IsAlive();

    /// <summary>What holds it on the way.</summary>
    public Incidental_TSG? CurrentIncidental { get; private set; }

    public AttachPoint ChargerAttachPoint => chargerAttachPoint;

    public TrainMudController_TWSH[] MudControllers => mudControllers;

    /// <summary>Where luggage is thrown to.</summary>
    public Transform? LuggageThrowTarget { get; set; }

    public int NumCarts => cartAmount;

    public bool AllCartsSpawned => cartAmount >= trainCarts.Count;

    /// <summary>The next cart waits until somebody has put something on the last one.</summary>
    public bool CanSpawnNewCart => !AllCartsSpawned && trainCarts[cartAmount - 1].HasAttachedBricksOrTottles();

    public List<BasePlate_MKTR> ActiveTrainCarts => trainCarts.FindAll(static cart => cart.Object.IsActiveInHierarchy);

    // A workbench has rails and a train, and no more.
    static SceneController_TSG? Play => SceneController_TSG.Instance.OrNone();

    public void Accelerate() => Accelerate(sAcceleration);

    public void AccelerateBackwards() => Accelerate(-sAcceleration);

    /// <summary>Speeds up bit by bit, by that much in the end.</summary>
    public void Accelerate(float amount)
    {
        if (IsParking) return;
        ChangeSpeed(Limited(sSpeed + amount), accelerationDurationInSeconds);
        Play?.SetStopButtonActive(true);
    }

    /// <summary>To be called in each frame in which Go is held.</summary>
    public void ContinuousAcceleration()
    {
        if (speeding is not { IsAlive: true }) sSpeed = Limited(sSpeed + sContinuousAcceleration * 10 * Time.Delta);
    }

    public void Brake()
    {
        // It is coming to rest anyway, and must not creep on afterwards.
        if (!IsParking) ChangeSpeed(0, brakingDurationInSeconds).WhenDone(() => Play?.SetStopButtonActive(false));
    }

    /// <summary>Keeps it between barriers; none is open.</summary>
    public void SetLimits(float? left, float? right) => (leftLimit, rightLimit) = (left, right);

    public void SetIncidental(Incidental_TSG? incidental) => CurrentIncidental = incidental;

    public float GetClosestDistanceOnTrack(Vector3 worldPoint) => splineContainer.GetNearest(worldPoint);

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
        Play?.SetDrivingInterfaceActive(false);
        ParkAtPoint(parkingPosition, false, null);
    }

    public void TrainExitedStation(TrainStationTrigger_TSG trigger)
    {
        currentStation = null;
        Play?.SetDrivingInterfaceActive(true);
        // A finger may have pulled it out, without giving it any speed.
        didExitRight = Transform.Position.X > trigger.Transform.Position.X;
    }

    /// <summary>Leads the train to a place on the line, out of whatever hands it is in.</summary>
    /// <param name="keepMoving">It drives on from there at half its speed.</param>
    public void Park(float distanceOnTrack, bool keepMoving, Action? onComplete)
    {
        if (IsParking) return;
        TakeOver();
        bool goesForward = sSplinePosition < distanceOnTrack;
        parking = Glides.Value(this, sSplinePosition, distanceOnTrack, ParkingSeconds, position =>
        {
            travelled += position - sSplinePosition;
            sSplinePosition = position;
            PlaceTrain();
            DynamicCamera.Instance.OrNone()?.smoothing = CameraSmoothing;
        }).Eased(Ease.OutQuad).WhenDone(() =>
        {
            parking = null;
            if (keepMoving) sSpeed = HalfSpeed(goesForward);
            else Rest();
            onComplete?.Invoke();
        });
    }

    public void ParkAtPoint(Vector3 point, bool keepMoving, Action? onComplete) =>
        Park(GetClosestDistanceOnTrack(point), keepMoving, onComplete);

    /// <summary>Puts the train somewhere else at once. Away from stations it then drives on.</summary>
    public void TeleportAndPark(float distanceOnTrack)
    {
        if (IsParking) return;
        TakeOver();
        // A barrier that it has left behind would pull it back.
        SetLimits(null, null);
        bool goesForward = distanceOnTrack > sSplinePosition;
        JumpTo(distanceOnTrack % 1);
        PlaceTrain();
        DynamicCamera.Instance.OrNone()?.smoothing = CameraSmoothing;
        if (IsInStation) Rest();
        else sSpeed = HalfSpeed(goesForward);
    }

    /// <summary>Drives off to the right, or leads straight to the next station.</summary>
    public void FastForward() => GoOn(1);

    /// <summary>Drives off to the left, or leads straight to the station before.</summary>
    public void FastBackward() => GoOn(-1);

    /// <summary>Lets the next cart drive in from the left.</summary>
    public void AddCart()
    {
        const float Outside = 3;
        if (AllCartsSpawned) return;
        var cart = trainCarts[cartAmount++].Transform.Parent!;
        float home = cart.LocalPosition.X;
        cart.Position = Camera.Of(this).LeftEdge(cart.Position, beyond: Outside);
        ShowCarts();
        cart.GlideLocalTo(CartMoveSpeed, x: home).Eased(Ease.InOutQuad)
            .WhenDone(() => Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_movement, cart));
        Sound.PlayAgain(Audio_TrainSetGo.SFX.tsg_train_part_drag, cart);
    }

    /// <summary>The plate of that cart, or of the last one that there is.</summary>
    public Transform GetCartTransform(int index) => trainCarts[Math.Min(index, cartAmount - 1)].Transform;

    public Bounds GetBounds(int index) => mudControllers[index].GetBounds();

    public void AddTottleToTrain(TSG_Tottle tottle)
    {
        if (!tottlesOnTrain.Contains(tottle)) tottlesOnTrain.Add(tottle);
        Play?.LastTrainStation.OrNone()?.RemoveTottle(tottle);
    }

    public void RemoveTottleFromTrain(TSG_Tottle tottle)
    {
        tottlesOnTrain.Remove(tottle);
        Play?.LastTrainStation.OrNone()?.AddTottle(tottle);
    }

    public List<TSG_Tottle> GetTottlesOnTrain() => tottlesOnTrain;

    protected override void OnCreated()
    {
        base.OnCreated();
        Instance = this;
    }

    protected override void OnStarted()
    {
        ShowCarts();
        sSplinePosition = GetClosestDistanceOnTrack(Transform.Position);
        PlaceTrain();
        if (!Array.Exists(trainStationTriggers, trigger => trigger.Reaches(Transform.Position))) BeginOnOpenLine();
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
        Play?.SetStopButtonActive(MathF.Abs(sSpeed) > sMinSpeed);
        if (!IsDragging && MathF.Abs(sSpeed) > sMinSpeed) Roll();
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
        var camera = Camera.Of(this);
        float unitsOfAPixel = 2 * camera.ToScreen(Transform.Position).Z / camera.Zoom / Screen.Height;
        float way = (eventData.Position.X - slastTouchPosition.X) * unitsOfAPixel / splineContainer.Length;
        sDragSpeed = way / Time.Step;
        slastTouchPosition = eventData.Position;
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

    Glide ChangeSpeed(float to, float seconds)
    {
        speeding?.Kill();
        return speeding = Glides.Value(this, sSpeed, to, seconds, speed => sSpeed = speed).Eased(Ease.OutQuad);
    }

    /// <summary>Ends all speeding up and braking, and takes it from the finger.</summary>
    void TakeOver()
    {
        speeding?.Kill();
        if (IsDragging) CancelDrag();
    }

    float Limited(float speed) => Math.Clamp(speed, -sMaxSpeed, sMaxSpeed);

    float HalfSpeed(bool goesForward) => goesForward ? sMaxSpeed / 2 : -sMaxSpeed / 2;

    void Rest()
    {
        sSpeed = 0;
        Play?.SetStopButtonActive(false);
        OnTrainParked?.Invoke(currentStation.OrNone());
    }

    // As if it had just left the station behind it.
    void BeginOnOpenLine()
    {
        int passed = trainStationTriggers.Count(trigger => trigger.Transform.Position.X < Transform.Position.X);
        currentStationIndex = Math.Max(passed - 1, 0);
        didExitRight = passed > 0;
        Play?.SetDrivingInterfaceActive(true);
        Play?.StartTrackMusic();
    }

    // Its speed tells nothing while it is parked or pushed, or stands against a barrier.
    void TakePace()
    {
        const float Memory = .08f;
        if (Time.Delta == 0) return;
        float pace = Math.Clamp(travelled / Time.Delta / sMaxSpeed, -1, 1);
        Pace = float.Lerp(pace, Pace, MathF.Exp(-Time.Delta / Memory));
        travelled = 0;
    }

    void Roll()
    {
        float friction = sFriction * Time.Delta;
        sSpeed = MathF.Abs(sSpeed) <= friction + sMinSpeed ? 0 : Limited(sSpeed - MathF.Sign(sSpeed) * friction);
        MoveBy(sSpeed * Time.Delta);
    }

    void MoveBy(float way)
    {
        float from = sSplinePosition;
        sSplinePosition += way;
        if (leftLimit is { } left) sSplinePosition = MathF.Max(sSplinePosition, left);
        if (rightLimit is { } right) sSplinePosition = MathF.Min(sSplinePosition, right);
        travelled += sSplinePosition - from;
        if (way > 0 && sSplinePosition > 1 - sMinSplinePosition) ComeRound(1);
        else if (way < 0 && sSplinePosition < sMinSplinePosition) ComeRound(-1);
        PlaceTrain();
    }

    // It comes in at the other end by as much as it has gone too far: the land is the same there, so that nothing is seen to jump.
    void ComeRound(int way)
    {
        if (Play is { AreCloudsPassing: false }) BringClouds(way);
        JumpTo(sSplinePosition - way * (1 - sMinSplinePosition));
    }

    static void BringClouds(int way)
    {
        if (way > 0) Play?.CloudTransitionRightToLeft(WipeSeconds);
        else Play?.CloudTransitionLeftToRight(WipeSeconds);
    }

    /// <summary>Takes along the camera's aim, and whoever follows softly.</summary>
    void JumpTo(float position)
    {
        var way = splineContainer.EvaluatePosition(position) - splineContainer.EvaluatePosition(sSplinePosition);
        sSplinePosition = position;
        Play?.cameraFocusPoint.Transform.Position += way;
        WarpingLoopController.Instance.OrNone()?.WarpAll(way);
    }

    void PlaceTrain()
    {
        Place(Transform, sSplinePosition);
        for (int i = 0; i < carriages.Length; i++) Place(carriages[i].Transform, sSplinePosition - (i + 1) * CarriageLength);
    }

    void Place(Transform vehicle, float position) =>
        vehicle.SetPose(splineContainer.EvaluatePosition(position), Angle.LookAlong(splineContainer.EvaluateTangent(position)));

    void ShowCarts()
    {
        for (int i = 0; i < trainCarts.Count; i++)
            trainCarts[i].Transform.Parent!.Object.IsActive = trainCartHitboxes[i].IsEnabled = i < cartAmount;
    }

    void GoOn(int way)
    {
        if (IsParking || !IsInStation && Play is { AreCloudsPassing: true }) return;
        Play?.HideNavigationUI();
        TakeOver();
        Run(IsInStation ? DriveOff(way) : SkipAhead(way));
    }

    IEnumerator<Wait> DriveOff(int way)
    {
        sSpeed = way * sMaxSpeed;
        yield return Wait.UnscaledSeconds(way > 0 ? 2 : 3);
        Play?.ReturnNavigationUI();
    }

    IEnumerator<Wait> SkipAhead(int way)
    {
        // The one that it left last lies behind it, or still ahead if it has come out on the other side.
        int count = trainStationTriggers.Length, next = currentStationIndex;
        if (didExitRight == way > 0) next = (next + way + count) % count;
        BringClouds(way);
        while (Play is { AreCloudsPassing: true, DoCloudsHideAll: false }) yield return Wait.Frame;
        // Meanwhile it has rolled on: into a station, where it may stay, or up to a barrier, which has to let it go.
        if (IsInStation) yield break;
        parking?.Kill();
        TeleportAndPark(GetClosestDistanceOnTrack(trainStationTriggers[next].parkingPoint.Position));
    }
}
