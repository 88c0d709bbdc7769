namespace Mobbi.Cars;

/// <summary>
/// Controller of the workshop sub-scene, in which the player builds cars. A customer dreams of a car, the player chooses a base and a top,
/// and the customer drives off in the finished car. The camera then moves on to the next sub-scene, while the next customer arrives.
/// </summary>
public sealed class BuildACarController : AbstractSceneController<BuildACarController>
{
    /// <summary>Duration of the celebration for a car other than the customer's dream car, in seconds.</summary>
    const float PlainCelebrationSeconds = 2;

    /// <summary>Peg on the seat in the tree, where the player can drop the customer.</summary>
    public BaseSnapPeg treeSnapPeg = null!;

    /// <summary>Pegs where the player can drop the customer.</summary>
    public BaseSnapPeg[] customerSnapPegs = [];

    /// <summary>Customer prefabs. At least three are required.</summary>
    public BuildACarCustomer[] customers = [];

    /// <summary>Spot where the customer waits for the car.</summary>
    public Transform characterWaitingDestination = null!;

    /// <summary>Point that the customer runs towards if the car has left without them.</summary>
    public Transform characterRunOffDestination = null!;

    public Transform carBuildingPosition = null!;
    public BuildACarInvitationPlayCar invitationPlayCar = null!;
    public BuildACarThoughtBubble buildACarThoughtBubble = null!;
    public BuildACarSelectionPanel buildACarSelectionPanel = null!;
    public CelebrationConfetti celebrationConfetti = null!;
    public CollectableObject collectableObject = null!;

    /// <summary>
    /// Height of a car's accessory as it bounces on the roof, as a fraction of its maximum height, over normalised time (0 to 1).
    /// </summary>
    public KeyframeCurve outBounceCurve = null!;

    /// <summary>
    /// Tilt of a car's accessory as it bounces on the roof, as a fraction of its maximum tilt, over normalised time (0 to 1).
    /// </summary>
    public KeyframeCurve outBounceRotationCurve = null!;

    readonly CustomerPicker customerPicker = new();

    /// <summary>Order of the current customer. Null before the first customer arrives.</summary>
    CarOrder? order;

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

    /// <summary>Whether the scene has just started, and the first customer has yet to appear.</summary>
    public bool IsSceneStart { get; set; } = true;

    public bool IsBuildComplete => order is { IsComplete: true };

    /// <summary>
    /// Whether the introduction has been played: a sample car (<see cref="BuildACarInvitationPlayCar"/>) that drives past the workshop.
    /// </summary>
    public bool IsInvitationToPlayComplete { get; set; }

    /// <summary>Whether all car parts chosen so far belong to the customer's dream car.</summary>
    public bool IsDreamBuildPossible => order is { IsDreamBuildPossible: true };

    public bool IsCelebrating { get; private set; }

    public BuildACarCarComponentBase? ActiveBaseCarComponent => order?.Base;

    public BuildACarCarComponentTop? ActiveTopCarComponent => order?.Top;

    /// <summary>Peg on the driver's seat of the current car. Null until the car has a top.</summary>
    public BaseSnapPeg? DriveSnapPeg { get; private set; }

    public Vector3 ScreenLeftPosition => MainCamera.GetLeftEdge(Transform.Position);

    public Vector3 ScreenRightPosition => MainCamera.GetRightEdge(Transform.Position);

    public bool IsActiveCustomerInTree => activeCustomerChoice.AliveOrNull()?.Seat == treeSnapPeg;

    public bool ThoughtBubbleActive => buildACarThoughtBubble.IsShown;

    /// <summary>Customer that the player is building a car for, or null.</summary>
    BuildACarCustomer? activeCustomerChoice => order?.Customer;

    /// <summary>Whether the current customer's car is still in the scene.</summary>
    bool isCustomerActive => order is not null;

    Camera MainCamera => Camera.GetCameraOf(this);

    /// <summary>Whether the player is currently building a car for the given customer.</summary>
    public bool IsActiveCustomer(BuildACarCustomer customer) => customer == activeCustomerChoice;

    /// <summary>Whether the customer's car is driving off or has already left.</summary>
    public bool HasCarLeft(BuildACarCustomer customer) => !IsActiveCustomer(customer) || ActiveBaseCarComponent is { IsExiting: true };

    /// <summary>Raises a sound event. Has no effect while the player is in another sub-scene.</summary>
    public void PlayAudio(string id, Transform emitter)
    {
        if (IsActiveScene) Sound.RaiseEvent(id, emitter);
    }

    public override void HandleTransitionIn()
    {
        if (IsSceneStart) NewCustomer();
        base.HandleTransitionIn();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (!IsInvitationToPlayComplete) CarSelector.ClearPlayerDefinedCar();
        if (IsSceneStart) NewCustomer();
        else if (!IsInvitationToPlayComplete) InvitationPlayCarDriveBy();
        else if (!IsBuildComplete) IntroductionRevealBubbleAndUI();
        if (activeCustomerChoice.AliveOrNull() is { IsActive: true } customer && customer.IsIdle()) customer.TurnToCamera();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        if (isCustomerActive && IsInvitationToPlayComplete) HideUI();
        HideThoughtBubble();
        collectableObject.HandleTransitionAway();
        IsCelebrating = false;
        Sound.RaiseEvent(AudioId.StopAllLoops, Transform);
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

    /// <summary>Shows the customer's dream car in a thought bubble, followed by the selection panel with the car parts.</summary>
    public void IntroductionRevealBubbleAndUI()
    {
        const float PanelDelay = 1.5f;
        if (IsBuildComplete) return;
        bool canBubbleAppear = !ThoughtBubbleActive && activeCustomerChoice is not { CanTalk: false };
        After(canBubbleAppear ? PanelDelay : 0, RevealUI);
        RevealThoughtBubble();
    }

    public void RevealThoughtBubble()
    {
        if (ThoughtBubbleActive || activeCustomerChoice.AliveOrNull() is not { CanTalk: true } customer) return;
        buildACarThoughtBubble.Picture = customer.dreamCarSprite;
        buildACarThoughtBubble.SetThoughtBubblePosition(customer.thoughtBubblePosition.Position, customer.Transform.Position);
        buildACarThoughtBubble.RevealThoughtBubble();
    }

    public void HideThoughtBubble() => buildACarThoughtBubble.Disappear();

    public void HideUI() => buildACarSelectionPanel.HideUI();

    public void CustomerImpressed() => activeCustomerChoice.AliveOrNull()?.Impressed(invitationPlayCar.objectOfInterstTarget);

    public void CustomerCheer() => activeCustomerChoice.AliveOrNull()?.Happy();

    public void CustomerRunOff() => activeCustomerChoice.AliveOrNull()?.RunOff();

    public void SetActiveBaseCarComponent(BuildACarCarComponentBase part) => order?.Base = part;

    public void SetActiveTopCarComponent(BuildACarCarComponentTop part) => order?.Top = part;

    public void SetDreamBuildPossible(bool isPossible) => order?.IsDreamBuildPossible = isPossible;

    /// <summary>Sets the peg on the driver's seat of the current car, and allows the player to drop the customer there.</summary>
    public void SetDriverSnapPeg(BaseSnapPeg peg)
    {
        DriveSnapPeg = peg;
        activeCustomerChoice.AliveOrNull()?.AddSnapPeg(peg);
    }

    /// <summary>
    /// Saves the finished car for the other sub-scenes, and starts the celebration. Called when the top has been attached to the base.
    /// </summary>
    public void CarComplete()
    {
        if (order is not { Customer: var customer, Base: { } carBase, Top: { } top }) return;
        IsCelebrating = true;
        order.IsComplete = true;
        CarSelector.SetPlayerDefinedCar(customer.driverType, carBase.componentTypeBase.baseType, top.componentTypeTop.topType);
        PlayAudio(AudioId.Mobbi_success, Transform);
        if (IsDreamBuildPossible && IsActiveScene) CelebrateDreamCar();
        else After(PlainCelebrationSeconds, EndCelebration);
        CancelTimeout();
        customer.CelebrationSequence();
    }

    /// <summary>Moves the camera to the next sub-scene, and creates the next customer. Called when the car has left the screen.</summary>
    public void HandleCarGone()
    {
        if (IsActiveScene) SubSceneSession.FindFor(this).GoToNeighbour(direction: 1);
        order = null;
        NewCustomer();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        collectableObject.OnRewardEnded += EndCelebration;
    }

    void CelebrateDreamCar()
    {
        PlayAudio(AudioId.CelebrationFireworks, Transform);
        celebrationConfetti.RevealConfetti();
        collectableObject.HandleTransitionIn();
        // Wait for the next frame, in which the animator of the stars starts.
        NextFrame(collectableObject.RevealCollectableObject);
    }

    void EndCelebration() => IsCelebrating = false;

    void RevealUI()
    {
        if (IsActiveScene && !IsBuildComplete && ActiveTopCarComponent is null) buildACarSelectionPanel.RevealUI();
    }

    void NewCustomer()
    {
        if (isCustomerActive) return;
        buildACarSelectionPanel.ResetMenuOptions();
        var customer = CreateCustomer();
        order = new(customer);
        buildACarSelectionPanel.SetDreamCarComponentBase(customer.carBaseDreamComponent);
        buildACarSelectionPanel.SetDreamCarComponentTop(customer.carTopDreamComponent);
        buildACarSelectionPanel.SetActiveMenuOptions(chosen: null);
    }

    BuildACarCustomer CreateCustomer()
    {
        var prefab = customerPicker.RandomCustomer(customers);
        // The customer is created high above the view, and moves to its start position in its first frame.
        var customer = prefab.Object.Copy(position: new(0, 25, 0), isActive: true).Require<BuildACarCustomer>();
        customer.SetSceneSpecificPositions(characterWaitingDestination, characterRunOffDestination);
        return customer;
    }
}
