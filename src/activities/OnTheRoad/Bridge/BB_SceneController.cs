namespace Mobbi.OnTheRoad;

/// <summary>
/// Controller of the bridge sub-scene. A car waits at a gap in the road, which the player fills with bricks. A bulldozer and the car then
/// cross, the gap is cleared, and the next car arrives.
/// </summary>
public sealed class BB_SceneController : AbstractSceneController<BB_SceneController>
{
    /// <summary>Percentage of the gap that must be filled for the bulldozer button to appear.</summary>
    const float BulldozerPercentage = 80;

    /// <summary>Distance past the screen edge at which a car is completely hidden, in units.</summary>
    const float OffscreenMargin = 4.2f;

    /// <summary>Delay between a prompt and the waiting car's honk, in seconds.</summary>
    const float HornDelay = 3;

    public BB_BrickBuilding brickBuilding = null!;

    /// <summary>Canvas with the brick menu and the vacuum cleaner.</summary>
    public UiRoot canvasDispenser = null!;

    public UiButton bulldozerButton = null!;

    /// <summary>Road surface that covers the bridge. Active only while vehicles cross.</summary>
    public SceneObject roadFill = null!;

    /// <summary>Cars that can arrive at the gap. Only the current car is active.</summary>
    public List<BB_Car> cars = [];

    /// <summary>Marker for the x coordinate where vehicles spawn.</summary>
    public Transform carRespawn = null!;

    /// <summary>Marker for the x coordinate where cars wait.</summary>
    public Transform carStopPoint = null!;

    /// <summary>Marker for the x coordinate where vehicles despawn.</summary>
    public Transform carFinalDestination = null!;

    public BB_Bulldozer bulldozer = null!;

    /// <summary>Particle effects for the dust at both ends of the bridge.</summary>
    public List<ParticleSystem> sceneDustParticles = [];

    public CelebrationConfetti confetti = null!;

    /// <summary>Parent of the traffic cones at the gap. Hidden when the bulldozer comes.</summary>
    public SceneObject trafficCone = null!;

    /// <summary>Start position of the first brick, which flies into the gap to show the player how to build.</summary>
    public Transform firstBrickDispenser = null!;

    /// <summary>Target position of the first brick, inside the gap.</summary>
    public Transform firstBrickFinalPosition = null!;

    readonly CarArrival arrival;
    readonly FirstBrick firstBrick;
    readonly BridgeCrossing bridgeCrossing;
    Coroutine? crossing;
    Coroutine? coneScaling;

    // Coroutine that makes the waiting car honk after a hint, or null.
    Coroutine? beep;

    public BB_SceneController()
    {
        arrival = new(this);
        firstBrick = new(this);
        bridgeCrossing = new(this);
    }

    public BrickMenu Menu { get; set; } = null!;

    /// <summary>Car that is waiting at the gap or driving, or null if there is none.</summary>
    public BB_Car? CurrentCar { get; private set; }

    public bool IsCrossing => crossing is { IsRunning: true };

    protected override void OnStarted()
    {
        bulldozer.Object.IsActive = false;
        bulldozerButton.Object.IsActive = false;
        canvasDispenser.Object.IsActive = false;
        roadFill.IsActive = false;
        foreach (var car in cars) car.Object.IsActive = false;
        base.OnStarted();
    }

    /// <summary>
    /// Prepares the sub-scene for the next visit. If the player left during a bridge crossing, the crossing counts as complete.
    /// </summary>
    protected override void Prepare()
    {
        if (bulldozer.Object.IsActive) EndCrossing();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        brickBuilding.OnBridgePercentageUpdate += HandleOnBridgePercentageUpdate;
        OffscreenMarker.PlaceLeft(carRespawn, OffscreenMargin, cars[0].Transform.Position);
        OffscreenMarker.PlaceRight(carFinalDestination, OffscreenMargin, cars[0].Transform.Position);
        SetupScene();
    }

    // Sends the next car to the gap in the road, unless a car is already waiting there.
    internal void SetupScene()
    {
        ShowBulldozerButton(brickBuilding.PercentageFilled > BulldozerPercentage);
        ShowTrafficCones(isShown: true);
        if (CurrentCar is null) SendNextCar();
        else if (!arrival.IsInProgress) ShowMenu();
    }

    /// <summary>Shows or hides the traffic cones at the gap, which grow or shrink.</summary>
    internal void ShowTrafficCones(bool isShown)
    {
        const float Seconds = .35f;
        if (trafficCone.IsActive == isShown) return;
        trafficCone.IsActive = true;
        Over(ref coneScaling, Seconds, progress =>
        {
            float scale = isShown ? Easing.Back.Out(progress) : 1 - Easing.Back.In(progress);
            foreach (var cone in trafficCone.Transform.Children) cone.LocalScale = new(scale);
        }, () => trafficCone.IsActive = isShown);
    }

    void SendNextCar()
    {
        CurrentCar = arrival.PickCar();
        arrival.Begin(CurrentCar, onArrived: ShowMenu);
    }

    void ShowMenu()
    {
        if (!IsActiveScene) return;
        canvasDispenser.Object.IsActive = true;
        if (!brickBuilding.InvitationToPlayComplete) Routines.Add(RunCoroutine(firstBrick.AnimateFirstBrick()));
    }

    void HandleOnBridgePercentageUpdate(float percentage)
    {
        if (!IsCrossing) ShowBulldozerButton(percentage > BulldozerPercentage);
    }

    void ShowBulldozerButton(bool isShown)
    {
        if (bulldozerButton.Object.IsActive == isShown) return;
        bulldozerButton.Object.IsActive = isShown;
        if (!isShown) return;
        Sound.PlayIfIdle(SFX.default_item_appear_01);
        Tweening.CompleteNow(bulldozerButton.Transform);
        bulldozerButton.Transform.PunchScale(new(.25f), seconds: .7f, vibrato: 4);
    }

    /// <summary>Sends the bulldozer and the car across the bridge. Called when the player taps the bulldozer button.</summary>
    public void HandleTouchedBulldozerButton()
    {
        if (!IsCrossing && CurrentCar is { } car) Restart(ref crossing, bridgeCrossing.Run(car));
    }

    /// <summary>Ends the crossing: removes the vehicles, and all bricks from the gap.</summary>
    internal void EndCrossing()
    {
        crossing?.Stop();
        bridgeCrossing.StopEngines();
        RemoveVehicle(bulldozer);
        roadFill.IsActive = false;
        foreach (var dust in sceneDustParticles) dust.Stop();
        if (CurrentCar is { } car) RemoveVehicle(car);
        CurrentCar = null;
        ResetTimeout();
        brickBuilding.Reset();
    }

    static void RemoveVehicle(Component vehicle)
    {
        Tweening.Kill(vehicle.Transform);
        vehicle.Object.IsActive = false;
    }

    /// <summary>Removes all bricks from the gap. Called when the player taps the vacuum cleaner button.</summary>
    public void HasClickedHooverButton() => RemoveBridge();

    /// <summary>Removes all bricks from the gap.</summary>
    void RemoveBridge()
    {
        ResetTimeout();
        ShowBulldozerButton(isShown: false);
        brickBuilding.Reset();
    }

    public override void HandleTimeOut()
    {
        if (IsCrossing || CurrentCar is not { } car) return;
        Sound.PlayIfIdle(SFX.default_prompt_01);
        Menu.WobbleButtons();
        After(ref beep, HornDelay, () => car.PlayCarSound(SFX.or_car_horn_01));
    }

    public override void ResetTimeout()
    {
        base.ResetTimeout();
        beep?.Stop();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        brickBuilding.OnBridgePercentageUpdate -= HandleOnBridgePercentageUpdate;
        beep?.Stop();
        crossing?.Stop();
        bridgeCrossing.StopEngines();
        bulldozerButton.Object.IsActive = false;
        canvasDispenser.Object.IsActive = false;
    }
}
