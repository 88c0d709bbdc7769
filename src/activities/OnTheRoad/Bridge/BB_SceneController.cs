using Toybox.Toys.Building;

namespace Mobbi.OnTheRoad;

/// <summary>
/// Somebody wants to cross, and there is a gap in the road. Once it is full, the bulldozer comes and the car goes over. Then the vacuum
/// opens the gap again, and the next car drives up.
/// </summary>
public sealed class BB_SceneController : AbstractSceneController<BB_SceneController>
{
    /// <summary>Percent from which on the bulldozer comes.</summary>
    const float BulldozerPercentage = 80;

    /// <summary>Units from the edge of the picture, where nothing of a car is seen.</summary>
    const float OffscreenMargin = 4.2f;

    const float ArrivalTime = 2;
    const float BulldozerTime = 8;
    const float CarTime = 2.5f;
    const float FirstBrickTime = .5f;
    const float HornDelay = 3;

    public BB_BrickBuilding brickBuilding = null!;

    /// <summary>The tray and the vacuum, and the button that calls the bulldozer.</summary>
    public UiRoot canvasDispenser = null!;

    public UiButton bulldozerButton = null!;

    /// <summary>Covers the holes between the bricks as soon as the bulldozer is on them.</summary>
    public SceneObject roadFill = null!;

    /// <summary>Asleep; one of them waits at a time.</summary>
    public List<BB_Car> cars = [];

    /// <summary>Where cars come from, wait and go. Only the x counts.⧉3</summary>
    public Transform carRespawn = null!;
    public Transform carStopPoint = null!;
    public Transform carFinalDestination = null!;

    public BB_Bulldozer bulldozer = null!;
    public List<ParticleSystem> sceneDustParticles = [];
    public CelebrationConfetti confetti = null!;
    public SceneObject trafficCone = null!;

    /// <summary>Where the first brick comes from and flies to, to show what is wanted.⧉2</summary>
    public Transform firstBrickDispenser = null!;
    public Transform firstBrickFinalPosition = null!;

    BB_Car? currentCar;
    BB_Car? lastCar;
    Coroutine? arrival;
    Coroutine? crossing;
    Coroutine? beep;

    public BrickMenu Menu { get; set; } = null!;

    /// <summary>The car that waits, or is on its way.</summary>
    public BB_Car? CurrentCar => currentCar;

    public bool IsCrossing => crossing is { IsRunning: true };

    public override void ResetTimeout()
    {
        base.ResetTimeout();
        beep?.Stop();
    }

    public override void HandleTimeOut()
    {
        if (IsCrossing || currentCar is not { } car) return;
        Sound.PlayIfIdle(SFX.default_prompt_01);
        Menu.Wobble();
        After(ref beep, HornDelay, () => car.PlayCarSound(SFX.or_car_horn_01));
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        brickBuilding.OnBridgePercentageUpdate += HandleOnBridgePercentageUpdate;
        OffscreenMarker.PlaceLeft(carRespawn, OffscreenMargin, cars[0].Transform.Position);
        OffscreenMarker.PlaceRight(carFinalDestination, OffscreenMargin, cars[0].Transform.Position);
        SetupScene();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        brickBuilding.OnBridgePercentageUpdate -= HandleOnBridgePercentageUpdate;
        beep?.Stop();
        crossing?.Stop();
        StopEngines();
        bulldozerButton.Object.IsActive = false;
        canvasDispenser.Object.IsActive = false;
    }

    /// <summary>The button of the bulldozer.</summary>
    public void HandleTouchedBulldozerButton()
    {
        if (!IsCrossing && currentCar is { } car) Restart(ref crossing, Cross(car));
    }

    /// <summary>The button of the vacuum.</summary>
    public void HasClickedHooverButton()
    {
        ResetTimeout();
        ShowBulldozerButton(false);
        brickBuilding.Reset();
    }

    /// <summary>Whoever was on the bridge is across.</summary>
    protected override void Prepare()
    {
        if (bulldozer.Object.IsActive) EndCrossing();
    }

    protected override void OnStarted()
    {
        bulldozer.Object.IsActive = false;
        bulldozerButton.Object.IsActive = false;
        canvasDispenser.Object.IsActive = false;
        roadFill.IsActive = false;
        foreach (var car in cars) car.Object.IsActive = false;
        base.OnStarted();
    }

    void SetupScene()
    {
        ShowBulldozerButton(brickBuilding.PercentageFilled > BulldozerPercentage);
        trafficCone.IsActive = true;
        if (currentCar is not null)
        {
            if (arrival is not { IsRunning: true }) OpenTray();
            return;
        }
        Chance.Shuffle(cars);
        currentCar = cars.Find(car => car != lastCar) ?? cars[0];
        lastCar = currentCar;
        Restart(ref arrival, Arrive(currentCar));
    }

    IEnumerator<Wait> Arrive(BB_Car car)
    {
        MoveToX(car, carRespawn);
        car.Object.IsActive = true;
        car.PlayCarSound(SFX.or_mobbi_standardCar_engine_loop_01);
        After(ArrivalTime - .2f, () => car.PlayCarSound(SFX.or_mobbi_tyre_skid));
        yield return Wait.For(car.Transform.MoveTo(ArrivalTime, x: carStopPoint.Position.X).Eased(Ease.OutQuad));
        car.StopCarSound(SFX.or_mobbi_standardCar_engine_loop_01);
        car.PlayCarSound(SFX.or_car_horn_02);
        car.CarWave();
        OpenTray();
    }

    void OpenTray()
    {
        if (!IsActiveScene) return;
        canvasDispenser.Object.IsActive = true;
        if (!brickBuilding.InvitationToPlayComplete) Routines.Add(Run(AnimateFirstBrick()));
    }

    /// <summary>Shows what is wanted: the first brick flies into the gap by itself.</summary>
    IEnumerator<Wait> AnimateFirstBrick()
    {
        yield return Wait.Seconds(1);
        brickBuilding.InvitationToPlayComplete = true;
        var brick = Menu.Buttons[0].RespawnFirstBrick(firstBrickDispenser);
        brick.Interactable = false;
        brick.Transform.MoveTo(firstBrickFinalPosition.Position, FirstBrickTime).Eased(Ease.OutQuad).WhenKilled(() =>
        {
            // The vacuum may have been quicker.
            if (!brick.IsAlive()) return;
            brick.OnPointerUp(null);
            brick.Interactable = true;
        });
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
        Tweening.Finish(bulldozerButton.Transform);
        bulldozerButton.Transform.PunchScale(new(.25f), .7f, 4);
    }

    IEnumerator<Wait> Cross(BB_Car car)
    {
        Sound.PlayIfIdle(SFX.default_kids_cheer);
        Sound.PlayIfIdle(SFX.default_fireworks_mixed);
        confetti.RevealConfetti();
        car.Celebrate();
        bulldozerButton.Object.IsActive = false;
        canvasDispenser.Object.IsActive = false;
        brickBuilding.MakeBricksNotInteractable();
        MoveToX(bulldozer, carRespawn);
        bulldozer.Object.IsActive = true;
        bulldozer.dust.Play();
        bulldozer.PlayCarSound(SFX.or_mobbi_luggage_cart_idle_loop);
        bulldozer.PlayCarSound(SFX.or_mobbi_truck_engine_rev_01);
        bulldozer.Transform.MoveTo(BulldozerTime, x: carFinalDestination.Position.X).Eased(Ease.Linear);

        yield return Wait.Seconds(1);
        foreach (var dust in sceneDustParticles) dust.Play();
        trafficCone.IsActive = false;
        Sound.PlayIfIdle(SFX.or_road_sticker);

        yield return Wait.Seconds(.5f);
        bulldozer.PlayCarSound(SFX.or_mobbi_dumpertruck_beep);
        brickBuilding.RemoveExtraBricks();
        roadFill.IsActive = true;

        yield return Wait.Seconds(4.5f);
        car.PlayCarSound(SFX.or_mobbi_standardCar_engine_loop_01);
        car.PlayCarSound(SFX.or_mobbi_tyre_skid);
        car.Transform.MoveTo(CarTime, x: carFinalDestination.Position.X).Eased(Ease.InQuad);

        yield return Wait.Seconds(.3f);
        car.PlayCarSound(SFX.or_car_horn_01);
        car.CarWave();

        yield return Wait.Seconds(CarTime - .3f);
        EndCrossing();
        SetupScene();
    }

    /// <summary>Whatever is still on its way has arrived: the gap is open again.</summary>
    void EndCrossing()
    {
        crossing?.Stop();
        StopEngines();
        Tweening.Kill(bulldozer.Transform);
        bulldozer.Object.IsActive = false;
        roadFill.IsActive = false;
        foreach (var dust in sceneDustParticles) dust.Stop();
        if (currentCar is { } car)
        {
            Tweening.Kill(car.Transform);
            car.Object.IsActive = false;
        }
        currentCar = null;
        ResetTimeout();
        brickBuilding.Reset();
    }

    void StopEngines()
    {
        bulldozer.StopCarSound(SFX.or_mobbi_luggage_cart_idle_loop);
        currentCar?.StopCarSound(SFX.or_mobbi_standardCar_engine_loop_01);
    }

    static void MoveToX(Component vehicle, Transform target) =>
        vehicle.Transform.Position = vehicle.Transform.Position with { X = target.Position.X };
}
