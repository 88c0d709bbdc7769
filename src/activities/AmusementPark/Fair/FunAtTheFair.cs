namespace Mobbi.AmusementPark;

/// <summary>
/// Runs the fair: four visitors at a time, who buy something to eat, sit down with it, ride the carousel and fetch balloons. Whoever leaves
/// is followed by another.
/// </summary>
sealed class FunAtTheFair : AbstractSceneController<FunAtTheFair>
{
    const int VisitorCount = 4;
    const float NearSeller = 1.25f;
    const float MinDistanceToSeller = 1;

    /// <summary>Where visitors stand about. Further left, they would hide the crank of the carousel.⧉2</summary>
    const float MinX = -.4f;
    const float MaxX = 3;

    public DiningTable stationTable = null!;
    public HorseCarousel stationCarousel = null!;
    public FoodStand stationFoodStand = null!;
    public AP_Train train = null!;

    /// <summary>Out of the picture.</summary>
    public List<AttachPoint> exits = [];

    public List<FU_Tottle> figs = [];

    /// <summary>Whoever else stands where the visitors do.</summary>
    public Transform[] neighbours = [];

    /// <summary>Who comes by, one after the other.</summary>
    public GreetingCameoTottle[] cameos = [];

    public AP_BalloonSeller seller = null!;
    public Transform cameoEntryPoint = null!;
    public Transform cameoExitPoint = null!;
    public RenderTexturePhotoEffect snapHappyPhotos = null!;

    /// <summary>Each visitor who stands about has one of these depths for himself.</summary>
    public float[] draggingPlaneZLevels = [-6, -7.25f, -8.5f];

    readonly List<FU_Tottle> activeFigs = [];
    bool isSceneSetupRequired = true;
    int cameoIndex;
    Coroutine? nextCameo;

    public static class AudioId
    {
        public const string BalloonInflate = "balloon_inflate";
        public const string CharacterFloat = "character_float";
        public const string ClearPhotos = "sfx_default_photo_swish";
        public const string CameraClick = "camera_click";
    }

    public override void HandleTimeOut()
    {
        if (Chance.Happens(.5f)) stationFoodStand.InviteToPlay();
        else stationCarousel.InviteToPlay();
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        // Somebody may have come to the counter while nobody looked.
        stationFoodStand.PickUpOrder();
        foreach (var figure in figs)
            if (figure.Object.IsActiveInHierarchy) WaveSoon(figure);
    }

    protected override void Prepare()
    {
        train.HandleSceneTransitionAway();
        Chance.Shuffle(figs);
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
        if (isSceneSetupRequired) PlaceVisitors();
        isSceneSetupRequired = false;
        foreach (var cameo in cameos)
        {
            cameo.ResetCameo();
            cameo.OnTimeout += HandleCameoTimeout;
            cameo.OnTap += HandleCameoTap;
        }
        seller.OnBalloonSpawn += HandleSellerBalloonSpawn;
        snapHappyPhotos.OnPhotosCleared += HandlePhotosCleared;
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (stationCarousel.IsStopped) stationCarousel.StartCarousel();
        train.HandleSceneTransitionComplete();
        SetupCameos();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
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
        stationCarousel.StopCarousel();
        nextCameo?.Stop();
        foreach (var cameo in cameos)
        {
            cameo.OnTimeout -= HandleCameoTimeout;
            cameo.OnTap -= HandleCameoTap;
        }
        seller.OnBalloonSpawn -= HandleSellerBalloonSpawn;
        snapHappyPhotos.OnPhotosCleared -= HandlePhotosCleared;
        snapHappyPhotos.ClearPhotos();
    }

    protected override void OnStarted()
    {
        cameoEntryPoint.Position = cameos[0].Transform.Position;
        foreach (var cameo in cameos) (cameo.EntrancePoint, cameo.ExitPoint) = (cameoEntryPoint, cameoExitPoint);
        base.OnStarted();
    }

    static void WaveSoon(FU_Tottle figure) => figure.After(Chance.Range(.4f, 1.7f), () => figure.WhenIdle(() => figure.WaveAt(null)));

    void PlaceVisitors()
    {
        foreach (var figure in figs)
        {
            figure.Object.IsActive = false;
            figure.Transform.Position = Chance.Pick(exits).Transform.Position;
        }
        var first = GetAvailableFigs(VisitorCount, null);
        for (int i = 0; i < first.Count; i++)
        {
            var figure = first[i];
            float lane = GetAvailableDragPlane();
            activeFigs.Add(figure);
            figure.Transform.Position = new(FindFreeX(), figure.groundLevel, lane);
            figure.SetDraggingPlaneZ(lane);
            figure.Object.IsActive = true;
            if (i == 0)
            {
                figure.SetDraggingPlaneZ(0);
                if (stationFoodStand.GetAvailableSpot() is { } attachPoint) figure.Do(task => GoTo(task, attachPoint));
            }
            else if (i == first.Count - 1) figure.AttachToPoint(stationCarousel.GetAvailableSpot());
        }
    }

    // One before the other, they would hide each other: of some places it is the one with most room.
    float FindFreeX()
    {
        const int Looks = 12;
        var others =
            activeFigs.FindAll(static figure => figure is { IsAttached: false, IsBusy: false }).Select(static figure => figure.Transform);
        float[] taken = [.. others.Concat(neighbours).Select(static target => target.Position.X)];
        return Enumerable.Range(0, Looks).Select(static _ => Chance.Range(MinX, MaxX))
            .MaxBy(x => taken.Min(other => MathF.Abs(x - other)));
    }

    static IEnumerator<Wait> GoTo(FigureTask task, AttachPoint attachPoint)
    {
        yield return task.SeekAttachPoint(attachPoint, 0);
    }

    List<FU_Tottle> GetAvailableFigs(int count, FU_Tottle? notFig)
    {
        Chance.Shuffle(figs);
        return [.. figs.Where(figure => figure != notFig && !figure.Object.IsActiveInHierarchy).Take(count)];
    }

    float GetAvailableDragPlane() => draggingPlaneZLevels.FirstOrDefault(lane => !activeFigs.Exists(figure => figure.ZPlane == lane));

    FU_Tottle? AnyFigAtStation(FU_Tottle notFig) => activeFigs.Find(figure => figure != notFig
        && (stationCarousel.IsInASpot(figure) || stationFoodStand.IsInASpot(figure) || stationTable.IsInASpot(figure)));

    void HandleFigDragBegin(ITouchable touched, PointerEvent pointer) => MoveToOwnLane((FU_Tottle)touched);

    // Whoever is carried or stands about needs a lane of his own, and whoever sits, rides or waits for food can do without.
    void MoveToOwnLane(FU_Tottle figure)
    {
        if (figure.ZPlane != 0) return;
        var other = AnyFigAtStation(figure);
        if (other is null)
        {
            other = activeFigs.Find(idle => idle != figure && idle.IsIdle && !idle.IsAttached);
            if (other is null) return;
            stationCarousel.AddToSpot(other);
        }
        figure.SetDraggingPlaneZ(other.ZPlane);
        other.SetDraggingPlaneZ(0);
    }

    void HandleFigTap(ITouchable touched)
    {
        var figure = (FU_Tottle)touched;
        if (figure.IsHoldingFood) return;
        if (stationCarousel.IsInASpot(figure))
        {
            figure.IsTapHandled = true;
            if (!stationCarousel.IsStopped) return;
            stationCarousel.Exit(figure, () =>
            {
                figure.ResetNeck();
                figure.WhenIdle(() => ChooseNextActivity(figure));
            });
        }
        else if (stationFoodStand.IsInASpot(figure)) figure.IsTapHandled = stationFoodStand.GetOrder();
        else if (seller.IsReadyToInteract && !figure.IsAttached)
        {
            figure.IsTapHandled = true;
            figure.Do(task => FetchBalloon(task, figure));
        }
        else if (figure.IsIdle && !figure.IsAttached && stationCarousel.AddToSpot(figure)) figure.IsTapHandled = true;
    }

    // From the carousel on to whatever there is.
    void ChooseNextActivity(FU_Tottle figure)
    {
        figure.Detach();
        if (seller.IsReadyToInteract) figure.Do(task => FetchBalloon(task, figure));
        else if (stationFoodStand.GetAvailableSpot() is { } attachPoint) figure.Do(task => GoTo(task, attachPoint));
        else Leave(figure, Chance.Pick(exits), 0);
    }

    IEnumerator<Wait> FetchBalloon(FigureTask task, FU_Tottle figure)
    {
        yield return task.Seek(seller.Transform, NearSeller, cancelCondition: () => !seller.IsReadyToInteract);
        // One after the other, for as long as there are balloons to be had.
        yield return Wait.Until(() => !seller.IsBusy || !seller.IsReadyToInteract);
        if (seller.TryHandTottleABalloon(figure) is { } handOver) yield return handOver.End();
    }

    void Leave(FU_Tottle figure, AttachPoint exit, float stoppingDistance)
    {
        figure.Detach();
        figure.Do(task => Go(task));

        IEnumerator<Wait> Go(FigureTask task)
        {
            yield return task.Seek(exit.Transform, stoppingDistance);
            yield return task.Gesture(() =>
            {
                HandleFigLeft(figure);
                return true;
            });
        }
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
            if (figure.AttachPoint != point) return;
            if (stationCarousel.IsASpot(point)) figure.Celebrate();
            else if (stationFoodStand.IsASpot(point))
            {
                stationFoodStand.GreetCustomer(figure);
                figure.WhenIdle(() => stationFoodStand.PickUpOrder());
            }
        });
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
            if (stationFoodStand.Served != figure || stationTable.AddToSpot(figure)) return;
            if (stationFoodStand.GetAvailableExit() is { } exit) Leave(figure, exit, 1);
        });
    }

    /// <summary>Somebody has gone, and somebody else comes in.</summary>
    void HandleFigLeft(FU_Tottle figure)
    {
        activeFigs.Remove(figure);
        foreach (var prop in figure.HeldProps)
        {
            prop.Detach();
            ((Component)prop).Object.Destroy();
        }
        figure.Object.IsActive = false;
        if (GetAvailableFigs(1, figure) is not [var next]) return;
        next.SetDraggingPlaneZ(GetAvailableDragPlane());
        activeFigs.Add(next);
        MoveToOwnLane(next);
        // Without one he would stand where the carousel is.
        float lane = next.ZPlane == 0 ? draggingPlaneZLevels[0] : next.ZPlane;
        next.Transform.Position = next.Transform.Position with { Z = lane };
        next.SetOriginPosition(FindFreeX(), next.groundLevel, lane);
        next.Object.IsActive = true;
        next.Do(task => ComeIn(task, next));
    }

    IEnumerator<Wait> ComeIn(FigureTask task, FU_Tottle figure)
    {
        yield return task.Seek(figure.origin, 0);
        yield return task.TurnTo(Camera.For(this).Transform);
        yield return task.Gesture(() => figure.WaveAt(null));
    }

    void SetupCameos()
    {
        OffscreenMarker.PlaceLeft(cameoExitPoint, beyond: 3.5f, cameoEntryPoint.Position);
        foreach (var cameo in cameos) cameo.Transform.Position = cameoExitPoint.Position;
        TimeCameoEntrance();
    }

    void TimeCameoEntrance()
    {
        var next = cameos[cameoIndex];
        cameoIndex = (cameoIndex + 1) % cameos.Length;
        After(ref nextCameo, Chance.Range(5, 10f), () =>
        {
            ClearGuestSpot();
            next.EnterScene(cameoEntryPoint, doRun: false);
        });
    }

    // Whoever has been put down there would hide the guest, or stand behind him and his balloons.
    void ClearGuestSpot()
    {
        foreach (var figure in activeFigs.FindAll(figure => figure is { IsIdle: true, IsAttached: false, IsDragging: false }
            && figure.Transform.Position.X < cameoEntryPoint.Position.X + MinDistanceToSeller))
        {
            figure.SetOriginPosition(FindFreeX(), figure.Transform.Position.Y, figure.Transform.Position.Z);
            figure.Do(task => ComeIn(task, figure));
        }
    }

    void HandleCameoTimeout(AbstractCameoTottle cameo)
    {
        cameo.ExitScene(cameoExitPoint, doRun: false, immediate: false);
        TimeCameoEntrance();
    }

    void HandleCameoTap(ITouchable cameo)
    {
        ResetTimeout();
        if (cameo is AP_Photographer) PlayAudio(AudioId.CameraClick);
    }

    void HandleSellerBalloonSpawn() => PlayAudio(AudioId.BalloonInflate);

    void HandleTottleFloat(MobbiTottle fig) => PlayAudio(AudioId.CharacterFloat);

    void HandlePhotosCleared()
    {
        if (IsActiveScene) Sound.Play(AudioId.ClearPhotos);
    }
}
