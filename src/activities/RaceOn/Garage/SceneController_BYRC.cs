namespace Mobbi.RacingCars;

/// <summary>
/// Pit garage scene controller. A tap on a button or on a part of the car changes the body, the wheels or the driver. Whenever the player
/// returns to the garage, the car is broken and needs a repair.
/// </summary>
public sealed class SceneController_BYRC : AbstractSceneController<SceneController_BYRC>
{
    /// <summary>Turntable speed above which the driver screams, in degrees per frame.</summary>
    const float MinScreamSpeed = .15f;

    /// <summary>Delay before the first prompt in the garage, in seconds.</summary>
    const float FirstPromptDelay = 1;

    /// <summary>Number of prompts after which the tools also wobble.</summary>
    const int TimeoutsBeforeToolPrompt = 2;

    /// <summary>Whether the player has not visited the garage yet. On the first visit, the car is intact.</summary>
    static bool isFirstRun = true;

    public CarComponentBuilder_BYRC carComponentBuilder = null!;
    public UITransitionController_BYRC selectionPanel = null!;
    public UIOption_BYRC bodyOption = null!;
    public UIOption_BYRC wheelsOption = null!;
    public UIOption_BYRC characterOption = null!;
    public Wrench_BYRC wrench = null!;
    public BackgroundCarSpawner_BYRC backgroundCarSpawner = null!;
    public TrafficLight_BYRC trafficLight = null!;
    public TurnTable_BYRC turnTable = null!;

    /// <summary>Attach point for the spanner while it repairs the car.</summary>
    public AttachPoint wrenchAttachpoint = null!;

    public BrokenCar_BYRC brokenCar = null!;

    readonly CarHops carHops;
    readonly CarRepair carRepair;
    readonly PartSelection partSelection;
    int timeoutCount;
    bool invitationToPlayTriggered;

    static SceneController_BYRC() => World.Ended += static () => isFirstRun = true;

    public SceneController_BYRC()
    {
        carHops = new(this);
        carRepair = new(this);
        partSelection = new(this);
    }

    bool IsBroken => brokenCar.Object.IsActive;

    public override void HandleTimeOut()
    {
        if (!IsActiveScene) return;
        PlaySound(SFX.rem_mobbi_prompt_01);
        bodyOption.HandleTimeout();
        wheelsOption.HandleTimeout();
        characterOption.HandleTimeout();
        timeoutCount++;
        if (timeoutCount < TimeoutsBeforeToolPrompt) return;
        timeoutCount = 0;
        if (wrench.Object.IsActive) PromptSoon(wrench.HandleTimeout);
        PromptSoon(trafficLight.HandleTimeout);
    }

    internal void ShowFixed()
    {
        brokenCar.Object.IsActive = false;
        carComponentBuilder.Object.IsActive = true;
        StartFullCarAnimation();
    }

    protected override void EnterBegin()
    {
        SubscribeEvents();
        carComponentBuilder.GenerateCar();
        partSelection.SetPointerValues();
        if (isFirstRun) ShowIntactCar();
        else ShowBrokenCar();
        isFirstRun = false;
    }

    protected override void EnterComplete()
    {
        selectionPanel.RevealUI();
        if (!invitationToPlayTriggered) InvitationToPlay();
    }

    protected override void Leave()
    {
        UnsubscribeEvents();
        selectionPanel.HideUI();
    }

    protected override void OnLateUpdate()
    {
        if (MathF.Abs(turnTable.Speed) > MinScreamSpeed) carComponentBuilder.Character?.Face.Scream();
    }

    void SubscribeEvents()
    {
        // The events are still subscribed if the player has left the activity directly, because Leave is not called then.
        UnsubscribeEvents();
        bodyOption.Chosen += CycleBodyTypeOptions;
        wheelsOption.Chosen += CycleWheelTypeOptions;
        characterOption.Chosen += CycleCharacterTypeOptions;
        carRepair.Subscribe();
        trafficLight.OnInteraction += backgroundCarSpawner.StartDriveBy;
        carComponentBuilder.OnTapHead += CycleCharacterTypeOptions;
        carComponentBuilder.OnTapBody += CycleBodyTypeOptions;
        carComponentBuilder.OnTapWheels += CycleWheelTypeOptions;
    }

    void UnsubscribeEvents()
    {
        bodyOption.Chosen -= CycleBodyTypeOptions;
        wheelsOption.Chosen -= CycleWheelTypeOptions;
        characterOption.Chosen -= CycleCharacterTypeOptions;
        carRepair.Unsubscribe();
        trafficLight.OnInteraction -= backgroundCarSpawner.StartDriveBy;
        carComponentBuilder.OnTapHead -= CycleCharacterTypeOptions;
        carComponentBuilder.OnTapBody -= CycleBodyTypeOptions;
        carComponentBuilder.OnTapWheels -= CycleWheelTypeOptions;
    }

    void PromptSoon(Action prompt) => Routines.Add(After(GameRandom.Range(.6f, 1.2f), prompt));

    void ShowBrokenCar()
    {
        var (body, wheels, _) = CarSelector.GetPlayerDefinedCar();
        brokenCar.ShowCustomCar(body, wheels);
        wrench.Object.IsActive = true;
        brokenCar.Object.IsActive = true;
        wrench.Reset();
        carComponentBuilder.Object.IsActive = false;
    }

    void ShowIntactCar()
    {
        wrench.Object.IsActive = false;
        brokenCar.Object.IsActive = false;
        carComponentBuilder.Object.IsActive = true;
    }

    void InvitationToPlay()
    {
        invitationToPlayTriggered = true;
        After(FirstPromptDelay, HandleTimeOut);
    }

    void CycleBodyTypeOptions(ITouchable touchable)
    {
        BeginChange();
        partSelection.SelectNextBody();
        carHops.HopBody();
        carComponentBuilder.Character.Face.Bliss();
        var body = carComponentBuilder.Body;
        body.CreationVFX.Copy(body.Transform, body.Transform.Position, body.Transform.Rotation, isActive: true);
    }

    void CycleWheelTypeOptions(ITouchable touchable)
    {
        BeginChange();
        partSelection.SelectNextWheels();
        StartFullCarAnimation();
    }

    void CycleCharacterTypeOptions(ITouchable touchable)
    {
        Sound.Restart(SFX.rcrs_driver_change);
        ShowFixed();
        partSelection.SelectNextCharacter();
        carHops.HopDriver();
    }

    void BeginChange()
    {
        Sound.Restart(SFX.rcrs_car_parts_change);
        if (IsBroken) Sound.Restart(SFX.rcrs_driver_change);
        ShowFixed();
    }

    void StartFullCarAnimation()
    {
        carHops.HopCar();
        carComponentBuilder.Character.Face.Bliss();
    }
}
