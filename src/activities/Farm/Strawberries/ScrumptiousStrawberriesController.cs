namespace Mobbi.Farm;

/// <summary>
/// Controller of the strawberry patch. The player waters the plants, and then customers order strawberries until none are left.
/// </summary>
public sealed class ScrumptiousStrawberriesController : FarmController<ScrumptiousStrawberriesController>
{
    public CameraPose cameraGrowingPosition;
    public CameraPose cameraCustomerPosition;
    public WateringCan wateringCan = null!;

    /// <summary>All strawberry plants, in sowing order.</summary>
    public StrawberryPlant[] strawberryPlants = [];

    public PlatesController plates = null!;

    /// <summary>Spot where customers are served.</summary>
    public Transform customerIdlePosition = null!;

    /// <summary>Off-screen exit spot for customers who have finished eating.</summary>
    public Transform customerOffScreenPosition = null!;

    /// <summary>Customer prefabs. Needs at least two, because the same customer never comes twice in a row.</summary>
    public IPrefab[] customerChoices = [];

    public CharacterThoughtBubble thoughtBubble = null!;
    public StrawberryHutAttendant attendant = null!;

    readonly StrawberryOrder order;
    IPrefab? previousCustomerPrefab;
    Coroutine? replanting;
    Coroutine? celebrating;
    Coroutine? wateringCanHint;

    public ScrumptiousStrawberriesController() => order = new(this);

    public enum CameraState { Growing, Customer }

    public enum AudioId
    {
        grow_01, grow_02, grow_03, grow_04, pop_01, item_appear, munch_short, yum_yum_kid, transistion,
        wateringcan_pickUp, wateringcan_loop,
        FVO_Celebrate, progress, yum_yum_male, yum_yum_female, burp, MVO_Celebrate, KidVO_Celebrate, Hello_Generic, prompt, plants_prompt,
    }

    public CameraState CurrentCameraState { get; private set; }

    /// <summary>Customer being served. Null before the first one arrives.</summary>
    public StrawberryCustomer? ActiveCustomer { get; private set; }

    /// <summary>Number of strawberries that the customer has ordered. 0 until the order is shown.</summary>
    public int StrawberryAmount => order.Amount;

    /// <summary>Number of strawberries grown since the last sowing that have not been eaten yet.</summary>
    public int RemainingStrawberryCount { get; private set; }

    /// <summary>Spawn position of new customers, just off-screen on the right.</summary>
    public Vector3 OffScreenPosition => Camera.GetCameraOf(this).GetRightEdge(customerIdlePosition.Position, distance: 1);

    protected override void Prepare() => wateringCan.Object.IsActive = false;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        if (CurrentCameraState == CameraState.Customer) return;
        MoveCameraToPosition(cameraGrowingPosition);
        foreach (var plant in strawberryPlants) plant.HidePlant();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (CurrentCameraState == CameraState.Growing) ReplantStrawberries(onComplete: () => WobbleCanAfterDelay(seconds: 3));
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        wateringCanHint?.Stop();
        celebrating?.Stop();
        replanting?.Stop();
        wateringCan.CancelActions();
    }

    void ReplantStrawberries(Action? onComplete = null) => Restart(ref replanting, SpawnStrawberries(onComplete));

    IEnumerator<Wait> SpawnStrawberries(Action? onComplete)
    {
        RemainingStrawberryCount = 0;
        foreach (var plant in strawberryPlants)
        {
            plant.ResetStrawberry();
            yield return Wait.Seconds(GameRandom.Range(.3f, .6f));
        }

        yield return Wait.Seconds(.4f);
        wateringCan.Spawn();
        onComplete?.Invoke();
    }

    public void IncrementStrawberries(int value) => RemainingStrawberryCount += value;

    /// <summary>Restarts the idle timer. Called when the player uses the watering can, a plant or a strawberry.</summary>
    public void HandleInteraction()
    {
        wateringCanHint?.Stop();
        ResetTimeout();
    }

    /// <summary>
    /// Prompts an idle player by wobbling the plants that need water, or the strawberries if a customer is waiting for some, and then the
    /// watering can.
    /// </summary>
    public override void HandleTimeOut()
    {
        var promptedPlants = strawberryPlants.Where(plant => !plant.IsFullyGrown || plates.IsPlateReady).ToList();
        foreach (var plant in promptedPlants) plant.Wobble();
        if (promptedPlants.Exists(plant => !plant.IsSeed)) PlaySFX(AudioId.plants_prompt);
        WobbleCanAfterDelay(seconds: 2);
    }

    void WobbleCanAfterDelay(float seconds)
    {
        After(ref wateringCanHint, seconds, () =>
        {
            if (!wateringCan.IsFloating) wateringCan.Wobble();
        });
    }

    public void AttemptToEndGrowingStage()
    {
        if (CurrentCameraState == CameraState.Customer || !strawberryPlants.All(plant => plant.IsFullyGrown)) return;
        CurrentCameraState = CameraState.Customer;
        wateringCan.Disappear();
        // The customer appears after the camera has arrived, because the position of the screen's edge is not known before.
        MoveCameraToPosition(cameraCustomerPosition).WhenDone(SpawnCustomer);
    }

    Tweener MoveCameraToPosition(CameraPose pose)
    {
        var camera = SubSceneSession.FindFor(this).Camera;
        return camera.MoveTo(pose, seconds: 1.6f, pullBackDistance: camera.Pose == pose ? 0 : 1.4f);
    }

    void SpawnCustomer()
    {
        previousCustomerPrefab = customerChoices.Except([previousCustomerPrefab]).RandomElement()!;
        ActiveCustomer = previousCustomerPrefab.Instantiate(position: OffScreenPosition).Require<StrawberryCustomer>();
        ActiveCustomer.GoToIdlePosition(customerIdlePosition.Position);
        attendant.SayHi(ActiveCustomer.HeadTransform, longVo: false);
    }

    /// <summary>Coroutine that shows the customer's thought bubble and, after a moment, the order in it.</summary>
    public IEnumerator<Wait> RevealThoughtBubble() => order.Reveal();

    public void EatPlate()
    {
        thoughtBubble.Disappear();
        ActiveCustomer?.Eat();
    }

    /// <summary>
    /// Brings in the next customer, or sows new plants if there are no strawberries left. Called when the current customer leaves.
    /// </summary>
    public void NewCustomer()
    {
        RemainingStrawberryCount -= StrawberryAmount;
        plates.ResetPlate();
        if (RemainingStrawberryCount > 0)
        {
            SpawnCustomer();
            return;
        }

        CurrentCameraState = CameraState.Growing;
        celebrating = RunCoroutine(Celebration());
    }

    IEnumerator<Wait> Celebration()
    {
        yield return Wait.Seconds(1);
        foreach (var plant in strawberryPlants) plant.Celebrate();
        attendant.Celebrate();
        yield return Wait.Seconds(MathF.Max(PlaySFX(AudioId.grow_03), PlayVO(AudioId.FVO_Celebrate)));
        ReplantStrawberries();
        MoveCameraToPosition(cameraGrowingPosition);
    }
}
