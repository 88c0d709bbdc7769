using Toybox.Toys.Building;

namespace Mobbi.FestiveFun;

/// <summary>
/// Controller of the living room scene. A child demonstrates how to build. When the building on the plinth is large enough, three presents
/// come down the chimney, and the family celebrates when all of them are on the building.
/// </summary>
public sealed class SceneController_DECK : AbstractSceneController<SceneController_DECK>
{
    const int BatchSize = 3;
    const float ArrivalSeconds = 1.5f;

    // Delay between the moment when the building is large enough and the first present, in seconds.
    const float SuspenseSeconds = 2;

    // How long the fireplace ignores touches while presents come down the chimney, in seconds.
    const float FireRestSeconds = 7;

    readonly List<Gift_DECK> giftsInScene = [];

    public BrickBuilding_DECK brickBuilding = null!;
    public UiRoot dispenserCanvas = null!;

    /// <summary>Menu with buttons for new bricks. The first button also provides the first brick.</summary>
    public BrickMenu menu = null!;

    public Tottle_FE granny = null!;

    /// <summary>
    /// Inactive prefabs of the children who demonstrate how to build. A random child is shown each time the scene is loaded.
    /// </summary>
    public List<Tottle_FE> children = [];

    /// <summary>Transform at the position where the child stands.</summary>
    public Transform childRespawn = null!;

    /// <summary>Transform at the position where the first brick appears.</summary>
    public Transform firstBrickDispenserTransform = null!;

    /// <summary>Transform at the position on the plinth to which the child brings the first brick.</summary>
    public Transform firstBrickPosition = null!;

    public Gifts_Respawner giftRespawner = null!;
    public CelebrationConfetti celebrationConfetti = null!;
    public Fireplace_DECK fireplace = null!;

    bool hasShownFirstBrick;
    bool hasCelebrated;
    Coroutine? giftDelivery;
    Coroutine? fireRest;

    public Tottle_FE CurrentChild { get; private set; } = null!;

    public IReadOnlyList<Gift_DECK> GiftsInScene => giftsInScene;

    protected override void OnStarted()
    {
        dispenserCanvas.Object.IsActive = false;
        RespawnKid();
        base.OnStarted();
    }

    void RespawnKid()
    {
        CurrentChild = GameRandom.Pick(children).Object.Copy(position: childRespawn.Position, isActive: true).Require<Tottle_FE>();
        CurrentChild.Require<BrickGuest>().initialPosition = childRespawn;
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        dispenserCanvas.Object.IsActive = true;
        if (!hasShownFirstBrick) Routines.Add(After(ArrivalSeconds, ShowFirstBrick));
    }

    void ShowFirstBrick()
    {
        hasShownFirstBrick = true;
        var brick = menu.Buttons[0].RespawnFirstBrick(firstBrickDispenserTransform);
        CurrentChild.Require<BrickGuest>().BringFirstBrick(brick, firstBrickPosition);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        dispenserCanvas.Object.IsActive = false;
        brickBuilding.ForcePointerUpForAll();
        giftDelivery?.Stop();
        // Without this, a present that was lost off the screen would prevent the celebration and new presents on the next visit too.
        if (giftRespawner.IsThrowing || giftsInScene.Count < BatchSize) EndGiftBatch();
        fireRest?.Stop();
        fireplace.CanTouch(true);
        fireplace.Leave();
    }

    /// <summary>Ends the current delivery of presents, even if some have not come yet, so that the next building brings new ones.</summary>
    void EndGiftBatch()
    {
        giftDelivery?.Stop();
        giftRespawner.StopGifts();
        giftsInScene.Clear();
    }

    public override void HandleTimeOut() => menu.WobbleButtons();

    public void AddGiftToScene(Gift_DECK gift) => giftsInScene.Add(gift);

    public void RemoveGiftFromScene(Gift_DECK gift) => giftsInScene.Remove(gift);

    /// <summary>
    /// Calms the fire, and makes presents come down the chimney after a delay. Called when the building has enough bricks.
    /// </summary>
    public void HasEnoughBricksInPlinth() => ScheduleGifts();

    void ScheduleGifts()
    {
        fireplace.ResetFire();
        fireplace.CanTouch(false);
        After(ref fireRest, FireRestSeconds, () => fireplace.CanTouch(true));
        if (giftDelivery is not { IsRunning: true }) After(ref giftDelivery, SuspenseSeconds, StartGiftBatch);
    }

    void StartGiftBatch()
    {
        if (giftsInScene.Count > 0 || giftRespawner.IsThrowing) return;
        hasCelebrated = false;
        giftRespawner.RespawnGifts();
    }

    public void HasPlacedGiftOnPlinth() => CelebrateIfAllGiftsArePlaced();

    void CelebrateIfAllGiftsArePlaced()
    {
        if (hasCelebrated || giftsInScene.Count != BatchSize) return;
        bool areAllOnBuilding = giftsInScene.TrueForAll(brickBuilding.AnchoredKiroBricks.Contains);
        if (!areAllOnBuilding) return;
        hasCelebrated = true;
        Celebrate();
    }

    public void Celebrate()
    {
        celebrationConfetti.RevealConfetti();
        granny.Celebrate();
        CurrentChild.Celebrate();
        Sound.PlayIfIdle(SFX.fe_christmas_confetti_burst);
        Sound.PlayIfIdle(SFX.fe_kids_cheer);
    }

    public void HasClickedHooverButton()
    {
        ResetTimeout();
        EndGiftBatch();
    }

    protected override void Prepare() => fireplace.ResetFire();
}
