using Toybox.Toys.Building;

namespace Mobbi.FestiveFun;

/// <summary>
/// Runs the living room: a child shows how to build, a building on the plinth brings three presents, and all three on it make a feast.
/// </summary>
public sealed class SceneController_DECK : AbstractSceneController<SceneController_DECK>
{
    const int BatchSize = 3;
    const float ArrivalSeconds = 1.5f;
    const float SuspenseSeconds = 2;
    const float FireRest = 7;

    readonly List<Gift_DECK> giftsInScene = [];

    public BrickBuilding_DECK brickBuilding = null!;
    public UiRoot dispenserCanvas = null!;

    /// <summary>Its first button gives the first brick.</summary>
    public BrickMenu menu = null!;

    public Tottle_FE granny = null!;

    /// <summary>Asleep; one of them is at home, another one each time.</summary>
    public List<Tottle_FE> children = [];

    /// <summary>Where the child lives, where the first brick hangs, and where it is brought to.⧉3</summary>
    public Transform childRespawn = null!;
    public Transform firstBrickDispenserTransform = null!;
    public Transform firstBrickPosition = null!;

    public Gifts_Respawner giftRespawner = null!;
    public CelebrationConfetti celebrationConfetti = null!;
    public Fireplace_DECK fireplace = null!;

    bool hasShownFirstBrick;
    bool hasCelebrated;
    Coroutine? giftsComing;
    Coroutine? fireResting;

    public Tottle_FE CurrentKid { get; private set; } = null!;

    public IReadOnlyList<Gift_DECK> GiftsInScene => giftsInScene;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        dispenserCanvas.Object.IsActive = true;
        if (!hasShownFirstBrick) Routines.Add(After(ArrivalSeconds, ShowFirstBrick));
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        dispenserCanvas.Object.IsActive = false;
        brickBuilding.ForcePointerUpForAll();
        giftsComing?.Stop();
        if (giftRespawner.IsThrowing) EndBatch();
        fireResting?.Stop();
        fireplace.CanTouch(true);
        fireplace.Leave();
    }

    public override void HandleTimeOut() => menu.Wobble();

    public void AddGiftToScene(Gift_DECK gift) => giftsInScene.Add(gift);

    public void RemoveGiftFromScene(Gift_DECK gift) => giftsInScene.Remove(gift);

    /// <summary>The fire makes room for what comes down the chimney.</summary>
    public void HasEnoughBricksInPlinth()
    {
        fireplace.ResetFire();
        fireplace.CanTouch(false);
        After(ref fireResting, FireRest, () => fireplace.CanTouch(true));
        if (giftsComing is not { IsRunning: true }) After(ref giftsComing, SuspenseSeconds, LetGiftsCome);
    }

    public void HasPlacedGiftOnPlinth()
    {
        if (hasCelebrated || giftsInScene.Count != BatchSize || !giftsInScene.TrueForAll(brickBuilding.AnchoredKiroBricks.Contains)) return;
        hasCelebrated = true;
        Celebrate();
    }

    public void Celebrate()
    {
        celebrationConfetti.RevealConfetti();
        granny.Celebrate();
        CurrentKid.Celebrate();
        Sound.PlayIfIdle(SFX.fe_christmas_confetti_burst);
        Sound.PlayIfIdle(SFX.fe_kids_cheer);
    }

    public void HasClickedHooverButton()
    {
        ResetTimeout();
        EndBatch();
    }

    protected override void Prepare() => fireplace.ResetFire();

    protected override void OnStarted()
    {
        dispenserCanvas.Object.IsActive = false;
        RespawnKid();
        base.OnStarted();
    }

    void RespawnKid()
    {
        CurrentKid = Chance.Pick(children).Object.Copy(at: childRespawn.Position, isActive: true).Require<Tottle_FE>();
        CurrentKid.Require<BrickGuest>().initialPosition = childRespawn;
    }

    void ShowFirstBrick()
    {
        hasShownFirstBrick = true;
        var brick = menu.Buttons[0].RespawnFirstBrick(firstBrickDispenserTransform);
        CurrentKid.Require<BrickGuest>().BringFirstBrick(brick, firstBrickPosition);
    }

    void LetGiftsCome()
    {
        if (giftsInScene.Count > 0 || giftRespawner.IsThrowing) return;
        hasCelebrated = false;
        giftRespawner.RespawnGifts();
    }

    /// <summary>The next building brings new ones, even if not all of these had come.</summary>
    void EndBatch()
    {
        giftsComing?.Stop();
        giftRespawner.StopGifts();
        giftsInScene.Clear();
    }
}
