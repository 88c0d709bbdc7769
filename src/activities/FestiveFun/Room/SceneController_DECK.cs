using Toybox.Toys.Building;

namespace Mobbi.FestiveFun;

/// <summary>
/// Controller of the living room scene. A kid demonstrates building. Once the building on the plinth is large enough, three presents come
/// down the chimney, and the family celebrates when all are on the building.
/// </summary>
public sealed class SceneController_DECK : AbstractSceneController<SceneController_DECK>
{
    const float ArrivalSeconds = 1.5f;

    // How long the fireplace ignores touches while presents come down the chimney, in seconds.
    const float FireCooldownSeconds = 7;

    public BrickBuilding_DECK brickBuilding = null!;
    public UiRoot dispenserCanvas = null!;

    /// <summary>Brick menu with a button for each new brick. The first button also provides the first brick.</summary>
    public BrickMenu menu = null!;

    public Tottle_FE granny = null!;

    /// <summary>Inactive prefabs of the kids who demonstrate building. A random one appears each time the scene is loaded.</summary>
    public List<Tottle_FE> children = [];

    /// <summary>Spot where the kid stands.</summary>
    public Transform childRespawn = null!;

    /// <summary>Spot where the first brick appears.</summary>
    public Transform firstBrickDispenserTransform = null!;

    /// <summary>Spot on the plinth where the kid puts the first brick.</summary>
    public Transform firstBrickPosition = null!;

    public Gifts_Respawner giftRespawner = null!;
    public CelebrationConfetti celebrationConfetti = null!;
    public Fireplace_DECK fireplace = null!;

    readonly GiftDelivery gifts;
    bool hasShownFirstBrick;
    Coroutine? fireCooldown;

    public SceneController_DECK() => gifts = new(this);

    public Tottle_FE CurrentChild { get; private set; } = null!;

    public IReadOnlyList<Gift_DECK> GiftsInScene => gifts.InScene;

    protected override void OnStarted()
    {
        dispenserCanvas.Object.IsActive = false;
        RespawnKid();
        base.OnStarted();
    }

    void RespawnKid()
    {
        CurrentChild = GameRandom.Pick(children).Object.Copy(position: childRespawn.Position, isActive: true).Require<Tottle_FE>();
        CurrentChild.Require<TottleBrick>().initialPosition = childRespawn;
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
        CurrentChild.Require<TottleBrick>().BringFirstBrick(brick, firstBrickPosition);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        dispenserCanvas.Object.IsActive = false;
        brickBuilding.ForcePointerUpForAll();
        gifts.HandlePlayerLeaving();
        fireCooldown?.Stop();
        fireplace.CanTouch(true);
        fireplace.Leave();
    }

    public override void HandleTimeOut() => menu.WobbleButtons();

    public void AddGiftToScene(Gift_DECK gift) => gifts.Add(gift);

    public void RemoveGiftFromScene(Gift_DECK gift) => gifts.Remove(gift);

    /// <summary>Calms the fire and schedules presents to come down the chimney. Called when the building has enough bricks.</summary>
    public void HasEnoughBricksInPlinth()
    {
        fireplace.ResetFire();
        fireplace.CanTouch(false);
        After(ref fireCooldown, FireCooldownSeconds, () => fireplace.CanTouch(true));
        gifts.ScheduleBatch();
    }

    public void HasPlacedGiftOnPlinth() => gifts.CelebrateIfAllArePlaced();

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
        gifts.EndBatch();
    }

    protected override void Prepare()
    {
        fireplace.ResetFire();
        gifts.RemoveIncompleteBatch();
    }
}
