namespace Mobbi.AmusementPark;

/// <summary>
/// Fair scene controller. Four visitors at a time buy food, eat at the table, ride the carousel and fetch balloons. When one leaves,
/// another enters.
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

    /// <summary>Off-screen attach points where visitors enter and leave the fair.</summary>
    public List<AttachPoint> exits = [];

    /// <summary>All visitors of the fair. Those who are not in the scene are inactive.</summary>
    public List<FU_Tottle> figs = [];

    /// <summary>Other objects in the visitors' standing area, which visitors keep clear of.</summary>
    public Transform[] standingObstacles = [];

    /// <summary>Cameo characters such as the balloon seller, in the order of their visits to the fair.</summary>
    public GreetingCameoTottle[] cameos = [];

    public AP_BalloonSeller seller = null!;
    public Transform cameoEntryPoint = null!;
    public Transform cameoExitPoint = null!;
    public RenderTexturePhotoEffect snapHappyPhotos = null!;

    /// <summary>Z coordinates of the lanes where visitors stand and are dragged. Each lane has room for one visitor.</summary>
    public float[] draggingPlaneZLevels = [-6, -7.25f, -8.5f];

    readonly VisitorBehaviour visitorBehaviour;
    bool isSceneSetupRequired = true;
    FairCameoVisits cameoVisits = null!;

    public FunAtTheFair()
    {
        Visitors = new(this);
        visitorBehaviour = new(this);
    }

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
        visitorBehaviour.Subscribe();
        if (isSceneSetupRequired) Visitors.PlaceVisitors();
        isSceneSetupRequired = false;
        cameoVisits.Prepare();
        seller.OnBalloonSpawn += HandleSellerBalloonSpawn;
        snapHappyPhotos.OnPhotosCleared += HandlePhotosCleared;
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        // A visitor may have arrived at the counter while the player was away.
        stationFoodStand.PickUpOrder();
        foreach (var visitor in figs)
            if (visitor.Object.IsActiveInHierarchy) WaveAfterDelay(visitor);
    }

    static void WaveAfterDelay(FU_Tottle visitor)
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
        visitorBehaviour.Unsubscribe();
        stationCarousel.StopCarousel();
        cameoVisits.End();
        seller.OnBalloonSpawn -= HandleSellerBalloonSpawn;
        snapHappyPhotos.OnPhotosCleared -= HandlePhotosCleared;
        snapHappyPhotos.ClearPhotos();
    }

    public override void HandleTimeOut()
    {
        if (GameRandom.Happens(.5f)) stationFoodStand.InviteToPlay();
        else stationCarousel.InviteToPlay();
    }

    public bool IsAtStation(FU_Tottle visitor) =>
        stationCarousel.IsInASpot(visitor) || stationFoodStand.IsInASpot(visitor) || stationTable.IsInASpot(visitor);

    void HandleSellerBalloonSpawn() => PlayAudio(AudioId.BalloonInflate);

    void HandlePhotosCleared()
    {
        if (IsActiveScene) Sound.Play(AudioId.ClearPhotos);
    }
}
