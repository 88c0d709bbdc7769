using Toybox.Toys.Building;

namespace Mobbi.AmusementPark;

/// <summary>
/// Controller of the scene in which the player builds slides from bricks. It demonstrates the first steps, locks the bricks while a child
/// slides, and makes guests visit the scene.
/// </summary>
sealed class BYOSlideSceneController : AbstractSceneController<BYOSlideSceneController>
{
    public UiRoot cloudDispenserCanvas = null!;
    public BrickBuilding building = null!;

    /// <summary>Transform at the position at which the first brick appears.</summary>
    public Transform firstBrickDispenserTransform = null!;

    /// <summary>Transform at the position on the building to which a child brings the first brick.</summary>
    public Transform firstBrickPosition = null!;

    /// <summary>Children who can slide. The first child demonstrates how to play.</summary>
    public List<BYOTottle> kids = [];

    public AmusementPark_FerrisWheel ferrisWheel = null!;
    public AP_Train train = null!;
    public AP_Photographer photographer = null!;
    public AP_BalloonSeller seller = null!;
    public Transform photographerEntryPoint = null!;
    public Transform photographerExitPoint = null!;
    public Transform sellerEntryPoint = null!;
    public Transform sellerExitPoint = null!;

    Coroutine? nextCameo;

    /// <summary>Menu of buttons for new bricks. The first button also provides the first brick.</summary>
    public BrickMenu Menu { get; set; } = null!;

    public bool IsFirstTimePlaying { get; private set; } = true;

    public static class AudioId
    {
        public const string CameraClick = "camera_click";
        public const string BalloonInflate = "balloon_inflate";
        public const string CharacterFloat = "character_float";
    }

    GreetingCameoTottle[] Guests => [photographer, seller];

    public void SetBricksInteractivity(bool isInteractable)
    {
        foreach (var brick in building.AnchoredKiroBricks) brick.Interactable = isInteractable;
    }

    /// <summary>Unlocks the bricks if no child is on a slide any more. Called when a child has left a slide.</summary>
    public void KidStoppedSliding()
    {
        bool isSlideInUse = kids.Exists(static kid => kid.IsSliding || kid.IsStandingOnSlide);
        if (!isSlideInUse) SetBricksInteractivity(true);
    }

    /// <summary>Makes other children step aside if they are too close to the position at which a sliding child lands.</summary>
    public void MakeOthersStepAside(BYOTottle slidingKid, Vector3 landingPosition, float minDistance)
    {
        foreach (var kid in kids)
        {
            if (kid == slidingKid) continue;
            if (Vector3.Distance(kid.Transform.Position, landingPosition) <= minDistance) kid.StepAside();
        }
    }

    /// <summary>Makes all children jump off the building. Called before the vacuum cleaner removes the bricks.</summary>
    public void HasClickedHooverButton()
    {
        ResetTimeout();
        foreach (var kid in kids)
            if (kid.IsAttached || kid.IsSliding) kid.Require<BrickGuest>().JumpOff();
    }

    public override void HandleTimeOut() => Menu.WobbleButtons();

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        foreach (var kid in kids) kid.Require<BalloonHoldingBehavior>().OnFloatBegin += HandleTottleFloat;
        foreach (var cameo in Guests)
        {
            cameo.ResetCameo();
            cameo.OnTimeout += RandomCameo;
        }
        photographer.OnPhoto += HandlePhoto;
        seller.OnTap += HandleSellerTap;
        seller.OnBalloonSpawn += HandleSellerBalloonSpawn;
        ferrisWheel.AutoStartFerrisWheel();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        OffscreenMarker.PlaceRight(photographerExitPoint, distanceBeyond: 3, photographerEntryPoint.Position);
        OffscreenMarker.PlaceLeft(sellerExitPoint, distanceBeyond: 3, sellerEntryPoint.Position);
        photographer.Transform.Position = photographerExitPoint.Position;
        seller.Transform.Position = sellerExitPoint.Position;
        RandomCameo(null);
        cloudDispenserCanvas.Object.IsActive = true;
        if (IsFirstTimePlaying) Routines.Add(After(1.25f, ShowFirstBrick));
        else building.InvitationToPlayComplete = true;
        IsFirstTimePlaying = false;
        train.HandleSceneTransitionComplete();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        foreach (var kid in kids)
        {
            kid.Require<BalloonHoldingBehavior>().OnFloatBegin -= HandleTottleFloat;
            kid.ReleaseBalloons();
        }
        nextCameo?.Stop();
        foreach (var cameo in Guests) cameo.OnTimeout -= RandomCameo;
        photographer.OnPhoto -= HandlePhoto;
        photographer.photoEffect.ClearPhotos();
        seller.OnTap -= HandleSellerTap;
        seller.OnBalloonSpawn -= HandleSellerBalloonSpawn;
        cloudDispenserCanvas.Object.IsActive = false;
        ferrisWheel.StopFerrisWheel();
    }

    protected override void Prepare() => train.HandleSceneTransitionAway();

    protected override void OnStarted()
    {
        photographer.EntrancePoint = photographerEntryPoint;
        photographer.ExitPoint = photographerExitPoint;
        seller.EntrancePoint = sellerEntryPoint;
        seller.ExitPoint = sellerExitPoint;
        photographer.photoEffect.OnPhotosCleared += HandlePhotosCleared;
        cloudDispenserCanvas.Object.IsActive = false;
        base.OnStarted();
    }

    void ShowFirstBrick()
    {
        var brick = Menu.Buttons[0].RespawnFirstBrick(firstBrickDispenserTransform);
        kids[0].Require<BrickGuest>().BringFirstBrick(brick, firstBrickPosition);
    }

    // Makes the current guest, such as the photographer, leave, and a random guest enter after a delay.
    void RandomCameo(AbstractCameoTottle? cameo)
    {
        if (cameo is GreetingCameoTottle guest) guest.ExitScene(guest.ExitPoint, doRun: false, immediate: false);
        GreetingCameoTottle next = GameRandom.Happens(.5f) ? photographer : seller;
        float delay = GameRandom.Range(30, 45f);
        After(ref nextCameo, delay, () => next.EnterScene(next.EntrancePoint, doRun: false));
    }

    void HandlePhoto()
    {
        ResetTimeout();
        PlayAudio(AudioId.CameraClick);
    }

    void HandleSellerTap(ITouchable touched) => ResetTimeout();

    void HandleSellerBalloonSpawn() => PlayAudio(AudioId.BalloonInflate);

    void HandleTottleFloat(MobbiTottle kid) => PlayAudio(AudioId.CharacterFloat);

    void HandlePhotosCleared()
    {
        if (IsActiveScene) Sound.Play("sfx_default_photo_swish");
    }
}
