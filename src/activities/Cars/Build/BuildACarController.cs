namespace Mobbi.Cars;

/// <summary>
/// Runs the forecourt: a customer dreams of a car, the child picks a base and a top, and the car drives off with the customer. The view
/// moves on with it, and the next customer comes meanwhile.
/// </summary>
public sealed class BuildACarController : AbstractSceneController<BuildACarController>
{
    /// <summary>Seconds that a car is celebrated that nobody had dreamt of.</summary>
    const float PlainCelebrationSeconds = 2;

    /// <summary>The last and the first customer do not come again at once.</summary>
    const int RecentCustomerCount = 2;

    public BaseSnapPeg treeSnapPeg = null!;

    /// <summary>Where customers can be put.</summary>
    public BaseSnapPeg[] customerSnapPegs = [];

    /// <summary>Templates, three at least.</summary>
    public BuildACarCustomer[] customers = [];

    public Transform characterWaitingDestination = null!;
    public Transform characterRunOffDestination = null!;
    public Transform carBuildingPosition = null!;
    public BuildACarInvitationPlayCar invitationPlayCar = null!;
    public BuildACarThoughtBubble buildACarThoughtBubble = null!;
    public BuildACarSelectionPanel buildACarSelectionPanel = null!;
    public CelebrationConfetti celebrationConfetti = null!;
    public CollectableObject collectableObject = null!;

    /// <summary>How high the last part of a car bounces when it lands, and how it tips.⧉2</summary>
    public KeyCurve outBounceCurve = null!;
    public KeyCurve outBounceRotationCurve = null!;

    readonly List<BuildACarCustomer> previousCustomers = [];
    BuildACarCustomer? activeCustomerChoice;
    bool isCustomerActive;

    public static class AudioId
    {
        public const string Mobbi_item_appears = "mobbi_item_appears";
        public const string Mobbi_item_connect = "mobbi_item_connect";
        public const string Mobbi_prompt = "mobbi_prompt";
        public const string Mobbi_success = "mobbi_sucess";
        public const string Mobbi_transition = "mobbi_transition";
        public const string Car_engine_horn_01 = "car_engine_horn_01";
        public const string Car_engine_loop_01 = "car_engine_loop_01";
        public const string Car_engine_rev_01 = "car_engine_rev_01";
        public const string StopThisLoop = "StopThisLoop";
        public const string StopAllLoops = "StopAllLoops";
        public const string CelebrationFireworks = "CelebrationFireworks";
    }

    /// <summary>No customer has begun to wait yet.</summary>
    public bool IsSceneStart { get; set; } = true;

    public bool IsBuildComplete { get; private set; }

    /// <summary>A car has driven by.</summary>
    public bool IsInvitationToPlayComplete { get; set; }

    /// <summary>Every choice so far was what the customer dreams of.</summary>
    public bool IsDreamBuildPossible { get; private set; }

    public bool IsCelebrating { get; private set; }

    public BuildACarCarComponentBase? ActiveBaseCarComponent { get; private set; }

    public BuildACarCarComponentTop? ActiveTopCarComponent { get; private set; }

    /// <summary>The driver's seat of the car that is built.</summary>
    public BaseSnapPeg? DriveSnapPeg { get; private set; }

    public Vector3 ScreenLeftPosition => MainCamera.LeftEdge(Transform.Position);

    public Vector3 ScreenRightPosition => MainCamera.RightEdge(Transform.Position);

    public bool IsActiveCustomerInTree => activeCustomerChoice.OrNull()?.Seat == treeSnapPeg;

    public bool ThoughtBubbleActive => buildACarThoughtBubble.IsShown;

    Camera MainCamera => Camera.For(this);

    public bool IsCustomer(BuildACarCustomer figure) => figure == activeCustomerChoice;

    /// <summary>The car of a customer is on its way, or has gone.</summary>
    public bool HasCarLeft(BuildACarCustomer customer) => !IsCustomer(customer) || ActiveBaseCarComponent is { IsExiting: true };

    /// <summary>Silent while the child is elsewhere.</summary>
    public void PlayAudio(string id, Transform emitter)
    {
        if (IsActiveScene) Sound.Fire(id, emitter);
    }

    public override void HandleTransitionIn()
    {
        if (IsSceneStart) NewCustomer();
        base.HandleTransitionIn();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (!IsInvitationToPlayComplete)
            CarSelector.SetPlayerDefinedCar(CarSelector.DriverType.None, CarSelector.BaseType.None, CarSelector.TopType.None);
        if (IsSceneStart) NewCustomer();
        else if (!IsInvitationToPlayComplete) InvitationPlayCarDriveBy();
        else if (!IsBuildComplete) IntroductionRevealBubbleAndUI();
        if (activeCustomerChoice.OrNull() is { } customer && customer.IsActive && customer.IsIdle()) customer.TurnToCamera();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        if (isCustomerActive && IsInvitationToPlayComplete) HideUI();
        HideThoughtBubble();
        collectableObject.HandleTransitionAway();
        IsCelebrating = false;
        Sound.Fire(AudioId.StopAllLoops, Transform);
    }

    public override void HandleTimeOut()
    {
        if (IsBuildComplete || !IsActiveScene) return;
        RevealThoughtBubble();
        buildACarSelectionPanel.HandleTimeOut();
    }

    public void InvitationPlayCarDriveBy()
    {
        if (IsActiveScene && !IsInvitationToPlayComplete) invitationPlayCar.DriveBy();
    }

    /// <summary>The customer tells its dream, and the parts come.</summary>
    public void IntroductionRevealBubbleAndUI()
    {
        if (IsBuildComplete) return;
        bool isKnown = ThoughtBubbleActive || activeCustomerChoice is { CanTalk: false };
        After(isKnown ? 0 : 1.5f, RevealUI);
        RevealThoughtBubble();
    }

    public void RevealThoughtBubble()
    {
        if (ThoughtBubbleActive || activeCustomerChoice.OrNull() is not { CanTalk: true } customer) return;
        buildACarThoughtBubble.Picture = customer.dreamCarSprite;
        buildACarThoughtBubble.SetThoughtBubblePosition(customer.thoughtBubblePosition.Position, customer.Transform.Position);
        buildACarThoughtBubble.RevealThoughtBubble();
    }

    public void HideThoughtBubble() => buildACarThoughtBubble.Disappear();

    public void HideUI() => buildACarSelectionPanel.HideUI();

    public void CustomerImpressed() => activeCustomerChoice.OrNull()?.Impressed(invitationPlayCar.objectOfInterstTarget);

    public void CustomerCheer() => activeCustomerChoice.OrNull()?.Happy();

    public void CustomerRunOff() => activeCustomerChoice.OrNull()?.RunOff();

    public void SetActiveBaseCarComponent(BuildACarCarComponentBase part) => ActiveBaseCarComponent = part;

    public void SetActiveTopCarComponent(BuildACarCarComponentTop part) => ActiveTopCarComponent = part;

    public void SetDreamBuildPossible(bool isPossible) => IsDreamBuildPossible = isPossible;

    /// <summary>From now on the customer can be put at the wheel.</summary>
    public void SetDriverSnapPeg(BaseSnapPeg peg)
    {
        DriveSnapPeg = peg;
        activeCustomerChoice.OrNull()?.AddSnapPeg(peg);
    }

    /// <summary>The top is on its base.</summary>
    public void CarComplete()
    {
        if (activeCustomerChoice is not { } customer) return;
        if (ActiveBaseCarComponent is not { } wheels || ActiveTopCarComponent is not { } top) return;
        IsCelebrating = true;
        IsBuildComplete = true;
        CarSelector.SetPlayerDefinedCar(customer.driverType, wheels.componentTypeBase.baseType, top.componentTypeTop.topType);
        PlayAudio(AudioId.Mobbi_success, Transform);
        if (IsDreamBuildPossible && IsActiveScene)
        {
            PlayAudio(AudioId.CelebrationFireworks, Transform);
            celebrationConfetti.RevealConfetti();
            collectableObject.HandleTransitionIn();
            // It moves by an animator, which has to wake first.
            NextFrame(collectableObject.RevealCollectableObject);
        }
        else After(PlainCelebrationSeconds, EndCelebration);
        CancelTimeout();
        customer.CelebrationSequence();
    }

    /// <summary>The car is out of the picture: the child goes after it, and somebody else comes to the workshop.</summary>
    public void HandleCarGone()
    {
        if (IsActiveScene) SubSceneSession.Of(this).GoToNeighbour();
        isCustomerActive = false;
        NewCustomer();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        collectableObject.OnRewardOver += EndCelebration;
    }

    void EndCelebration() => IsCelebrating = false;

    void RevealUI()
    {
        if (IsActiveScene && !IsBuildComplete && ActiveTopCarComponent is null) buildACarSelectionPanel.RevealUI();
    }

    void NewCustomer()
    {
        if (isCustomerActive) return;
        IsBuildComplete = false;
        IsDreamBuildPossible = true;
        ActiveBaseCarComponent = null;
        ActiveTopCarComponent = null;
        buildACarSelectionPanel.ResetMenuOptions();
        // High above, until it finds its own place.
        var customer = activeCustomerChoice = RandomCustomer().Object.Copy(at: new(0, 25, 0), isActive: true).Require<BuildACarCustomer>();
        customer.SetSceneSpecificPositions(characterWaitingDestination, characterRunOffDestination);
        buildACarSelectionPanel.SetDreamCarComponentBase(customer.carBaseDreamComponent);
        buildACarSelectionPanel.SetDreamCarComponentTop(customer.carTopDreamComponent);
        buildACarSelectionPanel.SetActiveMenuOptions(null);
        isCustomerActive = true;
    }

    BuildACarCustomer RandomCustomer()
    {
        var next = customers.Except(previousCustomers).RandomElement()!;
        if (previousCustomers.Count >= RecentCustomerCount) previousCustomers.RemoveAt(previousCustomers.Count - 1);
        previousCustomers.Add(next);
        return next;
    }
}
