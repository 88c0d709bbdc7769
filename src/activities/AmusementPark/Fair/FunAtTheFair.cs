namespace Mobbi.AmusementPark;

/// <summary>
/// Controller of the fair scene. Four visitors at a time buy food, eat at the table, ride the carousel and fetch balloons. When a visitor
/// leaves, another one enters.
/// </summary>
sealed class FunAtTheFair : AbstractSceneController<FunAtTheFair>
{
    public static class AudioId
    {
        public const string BalloonInflate = "balloon_inflate";
        public const string CharacterFloat = "character_float";
        public const string ClearPhotos = "sfx_default_photo_swish";
        public const string CameraClick = "camera_click";
    }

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

    public FairVisitors Visitors { get; }

    protected override void OnStarted()
    {
        cameoVisits = new(cameos, cameoEntryPoint, cameoExitPoint);
        cameoVisits.SetRoute();
        base.OnStarted();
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

    void SubscribeToVisitors()
    {
        foreach (var visitor in figs)
        {
            visitor.OnTap += HandleFigTap;
            visitor.OnAttached += CheckNonDragAttached;
            visitor.OnDragBegin += HandleFigDragBegin;
            visitor.OnDragEnd += CheckDragAttached;
            visitor.Get<BalloonHoldingBehavior>()?.OnFloatBegin += HandleTottleFloat;
        }
        stationFoodStand.OnSpawnOrder += HandleSpawnOrder;
        stationFoodStand.OnPickUpOrder += HandlePickUpOrder;
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        // A visitor may have arrived at the counter while the player was away.
        stationFoodStand.PickUpOrder();
        foreach (var visitor in figs)
            if (visitor.Object.IsActiveInHierarchy) WaveSoon(visitor);
    }

    static void WaveSoon(FU_Tottle visitor)
    {
        float delay = GameRandom.Range(.4f, 1.7f);
        visitor.After(delay, () => visitor.WhenIdle(() => visitor.WaveAtCamera()));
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

    void UnsubscribeFromVisitors()
    {
        foreach (var visitor in figs)
        {
            visitor.OnTap -= HandleFigTap;
            visitor.OnAttached -= CheckNonDragAttached;
            visitor.OnDragBegin -= HandleFigDragBegin;
            visitor.OnDragEnd -= CheckDragAttached;
            visitor.Get<BalloonHoldingBehavior>()?.OnFloatBegin -= HandleTottleFloat;
        }
        stationFoodStand.OnSpawnOrder -= HandleSpawnOrder;
        stationFoodStand.OnPickUpOrder -= HandlePickUpOrder;
    }

    public override void HandleTimeOut()
    {
        if (GameRandom.Happens(.5f)) stationFoodStand.InviteToPlay();
        else stationCarousel.InviteToPlay();
    }

    public bool IsAtStation(FU_Tottle visitor) =>
        stationCarousel.IsInASpot(visitor) || stationFoodStand.IsInASpot(visitor) || stationTable.IsInASpot(visitor);

    void HandleFigDragBegin(ITouchable touched, PointerEvent pointer) => Visitors.EnsureLane((FU_Tottle)touched);

    void HandleFigTap(ITouchable touched)
    {
        var visitor = (FU_Tottle)touched;
        if (!visitor.IsHoldingFood && TryContinueVisit(visitor)) visitor.IsTapHandled = true;
    }

    // Makes a visitor do what a tap asks for at the visitor's place. Returns false if there is nothing to do.
    bool TryContinueVisit(FU_Tottle visitor)
    {
        if (stationCarousel.IsInASpot(visitor))
        {
            if (stationCarousel.IsStopped) LeaveCarousel(visitor);
            return true;
        }
        if (stationFoodStand.IsInASpot(visitor)) return stationFoodStand.GetOrder();
        if (visitor.IsAttached) return false;
        if (seller.IsReadyToInteract)
        {
            visitor.FetchBalloon(seller);
            return true;
        }
        return visitor.IsIdle && stationCarousel.AddToSpot(visitor);
    }

    void LeaveCarousel(FU_Tottle visitor) => stationCarousel.Exit(visitor, () =>
    {
        visitor.ResetNeck();
        visitor.WhenIdle(() => ChooseNextActivity(visitor));
    });

    /// <summary>Makes a visitor who has left the carousel fetch a balloon, buy food, or leave the fair.</summary>
    void ChooseNextActivity(FU_Tottle visitor)
    {
        visitor.Detach();
        if (seller.IsReadyToInteract) visitor.FetchBalloon(seller);
        else if (stationFoodStand.GetAvailableSpot() is { } attachPoint) visitor.GoTo(attachPoint);
        else visitor.Leave(GameRandom.Pick(exits), stoppingDistance: 0, Visitors.HandleFigLeft);
    }

    void CheckNonDragAttached(IAttachable item, AttachPoint point)
    {
        if (item is FU_Tottle { IsDragging: false } visitor) HandleFigAttached(visitor, point);
    }

    void HandleFigAttached(FU_Tottle visitor, AttachPoint point)
    {
        if (stationCarousel.IsASpot(point)) visitor.ReleaseBalloons();
        After(.3f, () =>
        {
            if (visitor.AttachPoint == point) ReactToStation(visitor, point);
        });
    }

    void ReactToStation(FU_Tottle visitor, AttachPoint point)
    {
        if (stationCarousel.IsASpot(point)) visitor.Celebrate();
        else if (stationFoodStand.IsASpot(point))
        {
            stationFoodStand.GreetCustomer(visitor);
            visitor.WhenIdle(() => stationFoodStand.PickUpOrder());
        }
    }

    void CheckDragAttached(ITouchable touched, PointerEvent pointer)
    {
        if (touched is FU_Tottle { AttachPoint: { } point } visitor) HandleFigAttached(visitor, point);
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
        if (stationFoodStand.Served is not FU_Tottle visitor) return;
        After(.4f, () =>
        {
            if (stationFoodStand.Served != visitor) return;
            if (stationTable.AddToSpot(visitor)) return;
            if (stationFoodStand.GetAvailableExit() is { } exit) visitor.Leave(exit, stoppingDistance: 1, Visitors.HandleFigLeft);
        });
    }

    void HandleSellerBalloonSpawn() => PlayAudio(AudioId.BalloonInflate);

    void HandleTottleFloat(MobbiTottle visitor) => PlayAudio(AudioId.CharacterFloat);

    void HandlePhotosCleared()
    {
        if (IsActiveScene) Sound.Play(AudioId.ClearPhotos);
    }
}
