namespace Mobbi.RacingCars;

/// <summary>
/// Controller of the pit garage sub-scene. A tap on a button or on a part of the car changes the body, the wheels or the driver. Each time
/// the player returns to the garage, the car is broken and has to be repaired.
/// </summary>
public sealed class SceneController_BYRC : AbstractSceneController<SceneController_BYRC>
{
    /// <summary>Speed of the turntable above which the driver screams, in degrees per frame.</summary>
    const float ScreamSpeed = .15f;

    /// <summary>Delay before the player gets the first prompt in the garage, in seconds.</summary>
    const float FirstPrompt = 1;

    /// <summary>Number of prompts for the player after which the tools also wobble.</summary>
    const int TimeoutsBeforeToolPrompt = 2;

    // The type None stands for the part that the player has selected.
    const CarSelector.BodyType SelectedBody = CarSelector.BodyType.None;
    const CarSelector.WheelType SelectedWheels = CarSelector.WheelType.None;
    const CarSelector.CharacterType SelectedCharacter = CarSelector.CharacterType.None;

    /// <summary>Whether the player has not entered the garage yet.</summary>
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

    /// <summary>Attach point of the spanner while it repairs the car.</summary>
    public AttachPoint wrenchAttachpoint = null!;

    public BrokenCar_BYRC brokenCar = null!;

    readonly CarHops hops;
    readonly CarRepair repair;
    int bodyTypeIndex;
    int wheelTypeIndex;
    int characterTypeIndex;
    int timeoutCount;
    bool invitationToPlayTriggered;

    static SceneController_BYRC() => World.Ended += static () => isFirstRun = true;

    public SceneController_BYRC()
    {
        hops = new(this);
        repair = new(this);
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
        SetPointerValues();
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
        if (MathF.Abs(turnTable.Speed) > ScreamSpeed) carComponentBuilder.Character?.Face.Scream();
    }

    void SubscribeEvents()
    {
        // The events are still subscribed if the player has left the activity directly, because Leave is not called then.
        UnsubscribeEvents();
        bodyOption.Chosen += CycleBodyTypeOptions;
        wheelsOption.Chosen += CycleWheelTypeOptions;
        characterOption.Chosen += CycleCharacterTypeOptions;
        repair.Subscribe();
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
        repair.Unsubscribe();
        trafficLight.OnInteraction -= backgroundCarSpawner.StartDriveBy;
        carComponentBuilder.OnTapHead -= CycleCharacterTypeOptions;
        carComponentBuilder.OnTapBody -= CycleBodyTypeOptions;
        carComponentBuilder.OnTapWheels -= CycleWheelTypeOptions;
    }

    // The prefabs are in the order of the types, but without the first type, None.
    void SetPointerValues()
    {
        var (body, wheels, character) = CarSelector.GetPlayerDefinedCar();
        bodyTypeIndex = (int)body - 1;
        wheelTypeIndex = (int)wheels - 1;
        characterTypeIndex = (int)character - 1;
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
        After(FirstPrompt, HandleTimeOut);
    }

    void CycleBodyTypeOptions(ITouchable touchable)
    {
        BeginChange();
        bodyTypeIndex = (bodyTypeIndex + 1) % carComponentBuilder.bodyTypes.Count;
        SaveChoice(body: carComponentBuilder.bodyTypes[bodyTypeIndex].bodyType);
        ShowSelectedBody();
        hops.HopBody();
        carComponentBuilder.Character.Face.Bliss();
        var body = carComponentBuilder.Body;
        body.CreationVFX.Copy(body.Transform, body.Transform.Position, body.Transform.Rotation, isActive: true);
    }

    void CycleWheelTypeOptions(ITouchable touchable)
    {
        BeginChange();
        wheelTypeIndex = (wheelTypeIndex + 1) % carComponentBuilder.wheelTypes.Count;
        SaveChoice(wheels: carComponentBuilder.wheelTypes[wheelTypeIndex].wheelType);
        ShowSelectedWheels();
        StartFullCarAnimation();
    }

    void CycleCharacterTypeOptions(ITouchable touchable)
    {
        Sound.Restart(SFX.rcrs_driver_change);
        ShowFixed();
        characterTypeIndex = (characterTypeIndex + 1) % carComponentBuilder.characterTypes.Count;
        SaveChoice(character: carComponentBuilder.characterTypes[characterTypeIndex].characterType);
        ShowSelectedDriver();
        hops.HopDriver();
    }

    // Changes one part of the player's car. The others stay as they are.
    static void SaveChoice(CarSelector.BodyType? body = null, CarSelector.WheelType? wheels = null,
        CarSelector.CharacterType? character = null)
    {
        var car = CarSelector.GetPlayerDefinedCar();
        CarSelector.SetPlayerDefinedCar(body ?? car.Body, wheels ?? car.Wheels, character ?? car.Character);
    }

    void ShowSelectedBody() => carComponentBuilder.InstantiateBody(SelectedBody);

    void ShowSelectedWheels() => carComponentBuilder.InstantiateWheels(SelectedWheels);

    void ShowSelectedDriver() => carComponentBuilder.InstantiateCharacter(SelectedCharacter);

    void BeginChange()
    {
        Sound.Restart(SFX.rcrs_car_parts_change);
        bool driverReturns = IsBroken;
        if (driverReturns) Sound.Restart(SFX.rcrs_driver_change);
        ShowFixed();
    }

    void StartFullCarAnimation()
    {
        hops.HopCar();
        carComponentBuilder.Character.Face.Bliss();
    }
}
