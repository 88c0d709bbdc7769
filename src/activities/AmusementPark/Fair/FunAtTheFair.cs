namespace Mobbi.AmusementPark;

/// <summary>
/// Runs the fair: four visitors at a time, who buy something to eat, sit down with it, ride the carousel and fetch balloons. Whoever leaves
/// is followed by another.
/// </summary>
sealed class FunAtTheFair : AbstractSceneController<FunAtTheFair>
{
    const int Visitors = 4;
    const float NearSeller = 1.25f, Elbows = 1;

    /// <summary>Where visitors stand about. Further left, they would hide the crank of the carousel.</summary>
    const float Leftmost = -.4f, Rightmost = 3;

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
    public Transform cameoEntryPoint = null!, cameoExitPoint = null!;
    public RenderTexturePhotoEffect snapHappyPhotos = null!;

    /// <summary>Each visitor who stands about has one of these depths for himself.</summary>
    public float[] draggingPlaneZLevels = [-6, -7.25f, -8.5f];

    readonly List<FU_Tottle> activeFigs = [];
    bool isSceneSetupRequired = true;
    int cameoIndex;
    Coroutine? nextCameo;

    public static class AudioId
    {
        public const string BalloonInflate = "balloon_inflate", CharacterFloat = "character_float", ClearPhotos = "sfx_default_photo_swish",
            CameraClick = "camera_click";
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
        foreach (var fig in figs)
            if (fig.Object.IsActiveInHierarchy) WaveSoon(fig);
    }

    protected override void Prepare()
    {
        train.HandleSceneTransitionAway();
        Chance.Shuffle(figs);
        foreach (var fig in figs)
        {
            fig.OnTap += HandleFigTap;
            fig.OnAttached += CheckNonDragAttached;
            fig.OnDragBegin += HandleFigDragBegin;
            fig.OnDragEnd += CheckDragAttached;
            fig.Get<BalloonHoldingBehavior>()?.OnFloatBegin += HandleTottleFloat;
        }
        stationFoodStand.OnSpawnOrder += HandleSpawnOrder;
        stationFoodStand.OnPickUpOrder += HandlePickUpOrder;
        if (isSceneSetupRequired) Gather();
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
        foreach (var fig in figs)
        {
            fig.OnTap -= HandleFigTap;
            fig.OnAttached -= CheckNonDragAttached;
            fig.OnDragBegin -= HandleFigDragBegin;
            fig.OnDragEnd -= CheckDragAttached;
            fig.Get<BalloonHoldingBehavior>()?.OnFloatBegin -= HandleTottleFloat;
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

    static void WaveSoon(FU_Tottle fig) => fig.After(Chance.Between(.4f, 1.7f), () => fig.WhenIdle(() => fig.WaveAt(null)));

    void Gather()
    {
        foreach (var fig in figs)
        {
            fig.Object.IsActive = false;
            fig.Transform.Position = Chance.Pick(exits).Transform.Position;
        }
        var first = GetAvailableFigs(Visitors, null);
        for (int i = 0; i < first.Count; i++)
        {
            var fig = first[i];
            float lane = GetAvailableDragPlane();
            activeFigs.Add(fig);
            fig.Transform.Position = new(FindPlace(), fig.groundLevel, lane);
            fig.SetDraggingPlaneZ(lane);
            fig.Object.IsActive = true;
            if (i == 0)
            {
                fig.SetDraggingPlaneZ(0);
                if (stationFoodStand.GetAvailableSpot() is { } spot) fig.Do(errand => GoTo(errand, spot));
            }
            else if (i == first.Count - 1) fig.AttachToPoint(stationCarousel.GetAvailableSpot());
        }
    }

    // One before the other, they would hide each other: of some places it is the one with most room.
    float FindPlace()
    {
        const int Looks = 12;
        var others = activeFigs.FindAll(static fig => fig is { IsAttached: false, IsBusy: false }).Select(static fig => fig.Transform);
        float[] taken = [.. others.Concat(neighbours).Select(static one => one.Position.X)];
        return Enumerable.Range(0, Looks).Select(static _ => Chance.Between(Leftmost, Rightmost))
            .MaxBy(x => taken.Min(other => MathF.Abs(x - other)));
    }

    static IEnumerator<Wait> GoTo(FigureTask errand, AttachPoint spot)
    {
        yield return errand.SeekAttachPoint(spot, 0);
    }

    List<FU_Tottle> GetAvailableFigs(int count, FU_Tottle? notFig)
    {
        Chance.Shuffle(figs);
        return [.. figs.Where(fig => fig != notFig && !fig.Object.IsActiveInHierarchy).Take(count)];
    }

    float GetAvailableDragPlane() => draggingPlaneZLevels.FirstOrDefault(lane => !activeFigs.Exists(fig => fig.ZPlane == lane));

    FU_Tottle? AnyFigAtStation(FU_Tottle notFig) => activeFigs.Find(fig => fig != notFig
        && (stationCarousel.IsInASpot(fig) || stationFoodStand.IsInASpot(fig) || stationTable.IsInASpot(fig)));

    void HandleFigDragBegin(ITouchable touched, PointerEvent finger) => GiveLane((FU_Tottle)touched);

    // Whoever is carried or stands about needs a lane of his own, and whoever sits, rides or waits for food can do without.
    void GiveLane(FU_Tottle fig)
    {
        if (fig.ZPlane != 0) return;
        var other = AnyFigAtStation(fig);
        if (other is null)
        {
            other = activeFigs.Find(idle => idle != fig && idle.IsIdle && !idle.IsAttached);
            if (other is null) return;
            stationCarousel.AddToSpot(other);
        }
        fig.SetDraggingPlaneZ(other.ZPlane);
        other.SetDraggingPlaneZ(0);
    }

    void HandleFigTap(ITouchable touched)
    {
        var fig = (FU_Tottle)touched;
        if (fig.IsHoldingFood) return;
        if (stationCarousel.IsInASpot(fig))
        {
            fig.IsTapHandled = true;
            if (!stationCarousel.IsStopped) return;
            stationCarousel.Exit(fig, () =>
            {
                fig.ResetNeck();
                fig.WhenIdle(() => GoOn(fig));
            });
        }
        else if (stationFoodStand.IsInASpot(fig)) fig.IsTapHandled = stationFoodStand.GetOrder();
        else if (seller.IsReadyToInteract && !fig.IsAttached)
        {
            fig.IsTapHandled = true;
            fig.Do(errand => FetchBalloon(errand, fig));
        }
        else if (fig.IsIdle && !fig.IsAttached && stationCarousel.AddToSpot(fig)) fig.IsTapHandled = true;
    }

    // From the carousel on to whatever there is.
    void GoOn(FU_Tottle fig)
    {
        fig.Detach();
        if (seller.IsReadyToInteract) fig.Do(errand => FetchBalloon(errand, fig));
        else if (stationFoodStand.GetAvailableSpot() is { } spot) fig.Do(errand => GoTo(errand, spot));
        else Leave(fig, Chance.Pick(exits), 0);
    }

    IEnumerator<Wait> FetchBalloon(FigureTask errand, FU_Tottle fig)
    {
        yield return errand.Seek(seller.Transform, NearSeller, cancelCondition: () => !seller.IsReadyToInteract);
        // One after the other, for as long as there are balloons to be had.
        yield return Wait.Until(() => !seller.IsBusy || !seller.IsReadyToInteract);
        if (seller.TryHandTottleABalloon(fig) is { } handOver) yield return handOver.End();
    }

    void Leave(FU_Tottle fig, AttachPoint exit, float stoppingDistance)
    {
        fig.Detach();
        fig.Do(errand => Go(errand));

        IEnumerator<Wait> Go(FigureTask errand)
        {
            yield return errand.Seek(exit.Transform, stoppingDistance);
            yield return errand.Gesture(() =>
            {
                HandleFigLeft(fig);
                return true;
            });
        }
    }

    void CheckNonDragAttached(IAttachable item, AttachPoint point)
    {
        if (item is FU_Tottle { IsDragging: false } fig) HandleFigAttached(fig, point);
    }

    void CheckDragAttached(ITouchable touched, PointerEvent finger)
    {
        if (touched is FU_Tottle { AttachPoint: { } point } fig) HandleFigAttached(fig, point);
    }

    void HandleFigAttached(FU_Tottle fig, AttachPoint point)
    {
        if (stationCarousel.IsASpot(point)) fig.ReleaseBalloons();
        After(.3f, () =>
        {
            if (fig.AttachPoint != point) return;
            if (stationCarousel.IsASpot(point)) fig.Celebrate();
            else if (stationFoodStand.IsASpot(point))
            {
                stationFoodStand.GreetCustomer(fig);
                fig.WhenIdle(() => stationFoodStand.PickUpOrder());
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
        if (stationFoodStand.Served is not FU_Tottle fig) return;
        After(.4f, () =>
        {
            if (stationFoodStand.Served != fig || stationTable.AddToSpot(fig)) return;
            if (stationFoodStand.GetAvailableExit() is { } exit) Leave(fig, exit, 1);
        });
    }

    /// <summary>Somebody has gone, and somebody else comes in.</summary>
    void HandleFigLeft(FU_Tottle fig)
    {
        activeFigs.Remove(fig);
        foreach (var prop in fig.HeldProps)
        {
            prop.Detach();
            ((Component)prop).Object.Destroy();
        }
        fig.Object.IsActive = false;
        if (GetAvailableFigs(1, fig) is not [var next]) return;
        next.SetDraggingPlaneZ(GetAvailableDragPlane());
        activeFigs.Add(next);
        GiveLane(next);
        // Without one he would stand where the carousel is.
        float lane = next.ZPlane == 0 ? draggingPlaneZLevels[0] : next.ZPlane;
        next.Transform.Position = next.Transform.Position with { Z = lane };
        next.SetOriginPosition(FindPlace(), next.groundLevel, lane);
        next.Object.IsActive = true;
        next.Do(errand => ComeIn(errand, next));
    }

    IEnumerator<Wait> ComeIn(FigureTask errand, FU_Tottle fig)
    {
        yield return errand.Seek(fig.origin, 0);
        yield return errand.TurnTo(Camera.Of(this).Transform);
        yield return errand.Gesture(() => fig.WaveAt(null));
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
        After(ref nextCameo, Chance.Between(5, 10f), () =>
        {
            ClearGuestSpot();
            next.EnterScene(cameoEntryPoint, doRun: false);
        });
    }

    // Whoever has been put down there would hide the guest, or stand behind him and his balloons.
    void ClearGuestSpot()
    {
        foreach (var fig in activeFigs.FindAll(fig => fig is { IsIdle: true, IsAttached: false, IsDragging: false }
            && fig.Transform.Position.X < cameoEntryPoint.Position.X + Elbows))
        {
            fig.SetOriginPosition(FindPlace(), fig.Transform.Position.Y, fig.Transform.Position.Z);
            fig.Do(errand => ComeIn(errand, fig));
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
