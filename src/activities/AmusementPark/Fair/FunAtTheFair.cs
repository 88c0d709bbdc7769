namespace Mobbi.AmusementPark;

/// <summary>
/// Controller of the fair scene. Four visitors at a time buy food, eat at the table, ride the carousel and fetch balloons. When a visitor
/// leaves, another one enters.
/// </summary>
sealed class FunAtTheFair : AbstractSceneController<FunAtTheFair>
{
    public DiningTable stationTable = null!;
    public HorseCarousel stationCarousel = null!;
    public FoodStand stationFoodStand = null!;
    public AP_Train train = null!;

    /// <summary>Attach points off the screen, at which visitors enter and leave the fair.</summary>
    public List<AttachPoint> exits = [];

    /// <summary>All visitors to the fair. Visitors who are not in the scene are inactive.</summary>
    public List<FU_Tottle> figs = [];

    /// <summary>Other objects in the area in which visitors stand. Visitors keep clear of them.</summary>
    public Transform[] standingObstacles = [];

    /// <summary>Cameos: characters such as the balloon seller, who come to the fair one after another, in this order.</summary>
    public GreetingCameoTottle[] cameos = [];

    public AP_BalloonSeller seller = null!;
    public Transform cameoEntryPoint = null!;
    public Transform cameoExitPoint = null!;
    public RenderTexturePhotoEffect snapHappyPhotos = null!;

    /// <summary>Z coordinates of the lanes in which visitors stand and are dragged. Only one visitor at a time can use a lane.</summary>
    public float[] draggingPlaneZLevels = [-6, -7.25f, -8.5f];

    bool isSceneSetupRequired = true;
    FairCameos cameoVisits = null!;

    public FunAtTheFair() => Visitors = new(this);

    public static class AudioId
    {
        public const string BalloonInflate = "balloon_inflate";
        public const string CharacterFloat = "character_float";
        public const string ClearPhotos = "sfx_default_photo_swish";
        public const string CameraClick = "camera_click";
    }

    public FairVisitors Visitors { get; }

    public override void HandleTimeOut()
    {
        if (GameRandom.Happens(.5f)) stationFoodStand.InviteToPlay();
        else stationCarousel.InviteToPlay();
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        // A visitor may have arrived at the counter while the player was away.
        stationFoodStand.PickUpOrder();
        foreach (var figure in figs)
            if (figure.Object.IsActiveInHierarchy) WaveSoon(figure);
    }

    protected override void Prepare()
    {
        train.HandleSceneTransitionAway();
        GameRandom.Shuffle(figs);
        SubscribeToVisitors();
        if (isSceneSetupRequired) Visitors.PlaceVisitors();
        isSceneSetupRequired = false;
        cameoVisits.Prepare();
        seller.OnBalloonSpawn += HandleSellerBalloonSpawn;
        snapHappyPhotos.OnPhotosCleared += HandlePhotosCleared;
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (stationCarousel.IsStopped) stationCarousel.StartCarousel();
        train.HandleSceneTransitionComplete();
        cameoVisits.SetupCameos();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        UnsubscribeFromVisitors();
        stationCarousel.StopCarousel();
        cameoVisits.End();
        seller.OnBalloonSpawn -= HandleSellerBalloonSpawn;
        snapHappyPhotos.OnPhotosCleared -= HandlePhotosCleared;
        snapHappyPhotos.ClearPhotos();
    }

    protected override void OnStarted()
    {
        cameoVisits = new(cameos, cameoEntryPoint, cameoExitPoint);
        cameoVisits.SetRoute();
        base.OnStarted();
    }

    void SubscribeToVisitors()
    {
        foreach (var figure in figs)
        {
            figure.OnTap += HandleFigTap;
            figure.OnAttached += CheckNonDragAttached;
            figure.OnDragBegin += HandleFigDragBegin;
            figure.OnDragEnd += CheckDragAttached;
            figure.Get<BalloonHoldingBehavior>()?.OnFloatBegin += HandleTottleFloat;
        }
        stationFoodStand.OnSpawnOrder += HandleSpawnOrder;
        stationFoodStand.OnPickUpOrder += HandlePickUpOrder;
    }

    void UnsubscribeFromVisitors()
    {
        foreach (var figure in figs)
        {
            figure.OnTap -= HandleFigTap;
            figure.OnAttached -= CheckNonDragAttached;
            figure.OnDragBegin -= HandleFigDragBegin;
            figure.OnDragEnd -= CheckDragAttached;
            figure.Get<BalloonHoldingBehavior>()?.OnFloatBegin -= HandleTottleFloat;
        }
        stationFoodStand.OnSpawnOrder -= HandleSpawnOrder;
        stationFoodStand.OnPickUpOrder -= HandlePickUpOrder;
    }

    static void WaveSoon(FU_Tottle figure)
    {
        float delay = GameRandom.Range(.4f, 1.7f);
        figure.After(delay, () => figure.WhenIdle(() => figure.WaveAt(null)));
    }

    public bool IsAtStation(FU_Tottle figure) =>
        stationCarousel.IsInASpot(figure) || stationFoodStand.IsInASpot(figure) || stationTable.IsInASpot(figure);

    void HandleFigDragBegin(ITouchable touched, PointerEvent pointer) => Visitors.EnsureLane((FU_Tottle)touched);

    void HandleFigTap(ITouchable touched)
    {
        var figure = (FU_Tottle)touched;
        if (!figure.IsHoldingFood && TryContinueVisit(figure)) figure.IsTapHandled = true;
    }

    // Makes a visitor do what a tap asks for at the visitor's place. Returns false if there is nothing to do.
    bool TryContinueVisit(FU_Tottle figure)
    {
        if (stationCarousel.IsInASpot(figure))
        {
            if (stationCarousel.IsStopped) LeaveCarousel(figure);
            return true;
        }
        if (stationFoodStand.IsInASpot(figure)) return stationFoodStand.GetOrder();
        if (figure.IsAttached) return false;
        if (seller.IsReadyToInteract)
        {
            figure.FetchBalloon(seller);
            return true;
        }
        return figure.IsIdle && stationCarousel.AddToSpot(figure);
    }

    void LeaveCarousel(FU_Tottle figure) => stationCarousel.Exit(figure, () =>
    {
        figure.ResetNeck();
        figure.WhenIdle(() => ChooseNextActivity(figure));
    });

    /// <summary>Makes a visitor who has left the carousel fetch a balloon, buy food, or leave the fair.</summary>
    void ChooseNextActivity(FU_Tottle figure)
    {
        figure.Detach();
        if (seller.IsReadyToInteract) figure.FetchBalloon(seller);
        else if (stationFoodStand.GetAvailableSpot() is { } attachPoint) figure.GoTo(attachPoint);
        else figure.Leave(GameRandom.Pick(exits), stoppingDistance: 0, Visitors.HandleFigLeft);
    }

    void CheckNonDragAttached(IAttachable item, AttachPoint point)
    {
        if (item is FU_Tottle { IsDragging: false } figure) HandleFigAttached(figure, point);
    }

    void CheckDragAttached(ITouchable touched, PointerEvent pointer)
    {
        if (touched is FU_Tottle { AttachPoint: { } point } figure) HandleFigAttached(figure, point);
    }

    void HandleFigAttached(FU_Tottle figure, AttachPoint point)
    {
        if (stationCarousel.IsASpot(point)) figure.ReleaseBalloons();
        After(.3f, () =>
        {
            if (figure.AttachPoint == point) ReactToStation(figure, point);
        });
    }

    void ReactToStation(FU_Tottle figure, AttachPoint point)
    {
        if (stationCarousel.IsASpot(point))
        {
            figure.Celebrate();
        }
        else if (stationFoodStand.IsASpot(point))
        {
            stationFoodStand.GreetCustomer(figure);
            figure.WhenIdle(() => stationFoodStand.PickUpOrder());
        }
    }

    void HandleSpawnOrder(BaseProp order) => order.OnReturnedToOriginalPosition += HandleOrderReturnedToOrigin;

    void HandleOrderReturnedToOrigin(IAttachable order)
    {
        var prop = (BaseProp)order;
        prop.OnReturnedToOriginalPosition -= HandleOrderReturnedToOrigin;
        prop.Object.Destroy();
    }

    void HandlePickUpOrder(BaseProp order)
    {
        if (stationFoodStand.Served is not FU_Tottle figure) return;
        After(.4f, () =>
        {
            if (stationFoodStand.Served != figure) return;
            if (stationTable.AddToSpot(figure)) return;
            if (stationFoodStand.GetAvailableExit() is { } exit) figure.Leave(exit, stoppingDistance: 1, Visitors.HandleFigLeft);
        });
    }

    void HandleSellerBalloonSpawn() => PlayAudio(AudioId.BalloonInflate);

    void HandleTottleFloat(MobbiTottle fig) => PlayAudio(AudioId.CharacterFloat);

    void HandlePhotosCleared()
    {
        if (IsActiveScene) Sound.Play(AudioId.ClearPhotos);
    }
}
