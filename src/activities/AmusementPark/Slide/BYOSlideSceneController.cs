using Toybox.Toys.Building;

namespace Mobbi.AmusementPark;

/// <summary>
/// Controller of the scene in which the player builds slides from bricks. Demonstrates the first steps, locks the bricks while a kid is
/// sliding, and schedules the visits of cameo characters.
/// </summary>
sealed class BYOSlideSceneController : AbstractSceneController<BYOSlideSceneController>
{
    public static class AudioId
    {
        public const string CameraClick = "camera_click";
        public const string BalloonInflate = "balloon_inflate";
        public const string CharacterFloat = "character_float";
    }

    public UiRoot cloudDispenserCanvas = null!;
    public BrickBuilding building = null!;

    /// <summary>Spot where the first brick appears.</summary>
    public Transform firstBrickDispenserTransform = null!;

    /// <summary>Spot on the building where a kid puts the first brick.</summary>
    public Transform firstBrickPosition = null!;

    /// <summary>Kids who can slide. The first kid demonstrates how to play.</summary>
    public List<BYOTottle> kids = [];

    public AmusementPark_FerrisWheel ferrisWheel = null!;
    public AP_Train train = null!;
    public AP_Photographer photographer = null!;
    public AP_BalloonSeller seller = null!;
    public Transform photographerEntryPoint = null!;
    public Transform photographerExitPoint = null!;
    public Transform sellerEntryPoint = null!;
    public Transform sellerExitPoint = null!;

    readonly SlideCameoVisits cameoVisits;

    public BYOSlideSceneController() => cameoVisits = new(this);

    /// <summary>Menu with buttons for new bricks. The first button also provides the first brick.</summary>
    public BrickMenu Menu { get; set; } = null!;

    public bool IsFirstTimePlaying { get; private set; } = true;

    protected override void OnStarted()
    {
        cameoVisits.SetUp();
        cloudDispenserCanvas.Object.IsActive = false;
        base.OnStarted();
    }

    protected override void Prepare() => train.HandleSceneTransitionAway();

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        foreach (var kid in kids) kid.Require<BalloonHoldingBehavior>().OnFloatBegin += HandleTottleFloat;
        cameoVisits.Prepare();
        ferrisWheel.AutoStartFerrisWheel();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        cameoVisits.Begin();
        cloudDispenserCanvas.Object.IsActive = true;
        if (IsFirstTimePlaying) Routines.Add(After(1.25f, ShowFirstBrick));
        else building.InvitationToPlayComplete = true;
        IsFirstTimePlaying = false;
        train.HandleSceneTransitionComplete();
    }

    void ShowFirstBrick()
    {
        var brick = Menu.Buttons[0].RespawnFirstBrick(firstBrickDispenserTransform);
        kids[0].Require<TottleBrick>().BringFirstBrick(brick, firstBrickPosition);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        foreach (var kid in kids)
        {
            kid.Require<BalloonHoldingBehavior>().OnFloatBegin -= HandleTottleFloat;
            kid.ReleaseBalloons();
        }
        cameoVisits.End();
        cloudDispenserCanvas.Object.IsActive = false;
        ferrisWheel.StopFerrisWheel();
    }

    public void SetBricksInteractivity(bool isInteractable)
    {
        foreach (var brick in building.AnchoredKiroBricks) brick.Interactable = isInteractable;
    }

    /// <summary>Unlocks the bricks if no kid is on a slide any more. Called when a kid has left a slide.</summary>
    public void KidStoppedSliding()
    {
        bool isSlideInUse = kids.Exists(static kid => kid.IsSliding || kid.IsStandingOnSlide);
        if (!isSlideInUse) SetBricksInteractivity(true);
    }

    /// <summary>Makes other kids step aside if they are too close to the landing position of a sliding kid.</summary>
    public void MakeOthersStepAside(BYOTottle slidingKid, Vector3 landingPosition, float minDistance)
    {
        foreach (var kid in kids)
        {
            if (kid == slidingKid) continue;
            if (Vector3.Distance(kid.Transform.Position, landingPosition) <= minDistance) kid.StepAside();
        }
    }

    /// <summary>
    /// Makes the kids leave the building before its bricks are removed. Called when the player presses the vacuum cleaner's button.
    /// </summary>
    public void HasClickedHooverButton()
    {
        ResetTimeout();
        MakeKidsLeaveBuilding();
    }

    void MakeKidsLeaveBuilding()
    {
        foreach (var kid in kids)
            if (kid.IsAttached || kid.IsSliding) kid.Require<TottleBrick>().JumpOff();
    }

    public override void HandleTimeOut() => Menu.WobbleButtons();

    void HandleTottleFloat(MobbiTottle kid) => PlayAudio(AudioId.CharacterFloat);
}
