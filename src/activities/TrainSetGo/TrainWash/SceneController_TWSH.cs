using Mobbi.AttachPoints;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Train wash controller. The player scrubs and rinses the muddy train carts, by hand or with the help of figures, and then recharges the
/// train's battery with the wind turbine.
/// </summary>
public class SceneController_TWSH : TrainStationController_TSG
{
    /// <summary>Worker figure who fetches tools and runs to the charger. Returns to the train wash whenever the train arrives.</summary>
    public TSG_Tottle workerTottle = null!;

    public Brush_TWSH brush = null!;
    public WaterGun_TWSH waterGun = null!;
    public Bucket_TWSH bucket = null!;
    public ChargeStation_TWSH chargeStation = null!;
    public ConfettiController_TSG confetti = null!;

    /// <summary>Spot where figures stand to scrub a train cart. Its x coordinate is set to that of the current cart.</summary>
    public Transform brushingPosition = null!;

    /// <summary>Spot where figures stand to spray a train cart. It is moved to each cart in turn.</summary>
    public Transform sprayingPosition = null!;

    /// <summary>Spot that the worker runs to when the train's battery is low.</summary>
    public Transform chargerRunPosition = null!;

    public DogSpawnTimer_TWSH dogSpawnTimer = null!;

    /// <summary>Particle systems for the bubbles that rise from a freshly scrubbed cart, one per cart.</summary>
    public ParticleSystem[] bubbleBurstParticles = [];

    /// <summary>Spawn point for the worker if the player left him at another station.</summary>
    public Transform workerSpawnPoint = null!;

    /// <summary>Spot in the train wash where the worker waits for the player.</summary>
    public Transform workerStartPoint = null!;

    /// <summary>Transform of the ground collider that catches water that misses the train.</summary>
    public Transform waterGroundCollisionTransform = null!;

    readonly WashCrew crew;
    readonly CartWashing washing;
    readonly TrainCharging charging;

    public SceneController_TWSH()
    {
        crew = new(this);
        washing = new(this);
        charging = new(this, crew);
    }

    public Charger_TWSH charger => chargeStation.charger;

    public bool AreAllSudsComplete => washing.AreAllSudsComplete;

    public bool AreAllRinsesComplete => washing.AreAllRinsesComplete;

    /// <summary>Mud controllers of all train carts, starting with the engine.</summary>
    public TrainMudController_TWSH[] MudControllers => Train.MudControllers;

    /// <summary>Attach point on the train for the charger.</summary>
    public static AttachPoint chargerAttachPoint => Train.ChargerAttachPoint;

    bool chargingCompleted => charging.IsComplete;

    // The events below are never unsubscribed, because they cannot occur while the train is away.
    protected override void OnStarted()
    {
        washing.Subscribe();
        foreach (var tool in crew.Tools)
        {
            tool.OnTap += _ => crew.HandleToolTapped(tool);
            tool.OnDragBegin += (_, _) => crew.StepAside();
        }
        waterGun.OnTouchBegin += (_, _) => crew.UseTool(waterGun);
        bucket.OnTap += _ => bucket.Splash();
        chargeStation.OnTap += charging.HandleChargeStationTapped;
        chargeStation.OnChargingComplete += charging.HandleChargingComplete;
        chargerAttachPoint.OnItemAttached += charging.HandleChargerAttached;
        chargerAttachPoint.OnItemDetached += (_, _) => chargeStation.StopCharging();
        Train.OnTrainParked += HandleTrainParked;
        Train.OnTap += HandleTrainTapped;
    }

    void HandleTrainParked(TrainStationTrigger_TSG? trigger)
    {
        if (!IsActiveScene) return;
        ResetTimeout();
        RunCoroutine(InvitationToPlay());
        crew.CallWorker();
    }

    IEnumerator<Wait> InvitationToPlay()
    {
        foreach (var tottle in PresentTottles) tottle.Greet();
        yield return Wait.Seconds(1.5f);
        if (AreAllSudsComplete) RunCoroutine(charging.ChargingIntro());
        else PromptToUse(brush);
    }

    // Makes the figure with the next useful tool start working. If no figure holds that tool, all figures with a tool start.
    void HandleTrainTapped(ITouchable touchable)
    {
        WashTool[] tools = washing.NextTool is { IsAttached: true } next ? [next] : [charger, brush, waterGun];
        foreach (var tool in tools) crew.UseTool(tool);
    }

    /// <summary>Whether a train cart has been scrubbed and still has suds to rinse off.</summary>
    public bool NeedsRinsing(int cart) => washing.NeedsRinsing(cart);

    /// <summary>Makes every figure at the train wash fret, except the worker.</summary>
    public void MakeOthersFret()
    {
        foreach (var tottle in PresentTottles)
            if (tottle != workerTottle) tottle.Fret();
    }

    public override void HandleActivityEnter()
    {
        base.HandleActivityEnter();
        charger.AddAttachPoint(chargerAttachPoint);
        washing.Reset();
        if (AreAllSudsComplete) dogSpawnTimer.ResetTimer();
        charging.Reset();
    }

    /// <summary>Stops all activity at the train wash and resets its tools. Remaining mud stays on the train.</summary>
    public override void HandleActivityExit()
    {
        // Delayed actions are cancelled, so that they do not run when the train comes again.
        StopCoroutines();
        crew.PutToolsAway();
        foreach (var tottle in PresentTottles) tottle.StopTask();
        base.HandleActivityExit();
        dogSpawnTimer.Stop();
        foreach (var mud in MudControllers) mud.FastClearSuds(triggerRinsedComplete: false);
        chargeStation.ToggleChargePanel(show: false, resetChargeLevel: true);
    }

    public override void RegisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        base.RegisterTottleEvents(activeTottles);
        foreach (var tottle in activeTottles) crew.EnableTools(tottle);
    }

    public override void TurnOnMusic() => Sound.RaiseEvent("mute_train_music", Transform);

    public override void TurnOffMusic()
    {
        Sound.RaiseEvent("unmute_train_music", Transform);
        base.TurnOffMusic();
    }

    public override void HandleTimeOut()
    {
        bool isChargingInProgress = chargeStation is { IsChargePanelShown: true, IsCharging: true } && charging.IsPluggedIn;
        if (isChargingInProgress)
        {
            GreetWithRandomFigure();
            chargeStation.Charge();
        }
        else GreetAndPromptToUse(chargeStation.IsChargePanelShown ? charger : washing.NextTool);
    }

    void GreetWithRandomFigure() =>
        PresentTottles.Where(static tottle => tottle is { IsIdle: true } and not DogTottle_TSG).RandomElement()?.Greet();

    void GreetAndPromptToUse(WashTool? tool)
    {
        // If a figure holds the tool, only this figure waves.
        if (tool is not { IsAttached: true }) GreetWithRandomFigure();
        if (tool is not null) PromptToUse(tool);
    }

    protected override void HandleFirstVisit(TSG_Tottle tottle) => crew.UseToolWhenTapped(tottle);

    /// <summary>Prompts the player to use a tool. The figure holding the tool waves, or the tool hops if nobody holds it.</summary>
    internal void PromptToUse(WashTool tool)
    {
        tool.Holder?.Greet();
        // A hop would move a dragged tool away from the finger.
        if (tool.IsAttached || tool.IsDragging) return;
        tool.Transform.Wobble();
        PlaySound(SFX.rem_mobbi_prompt_01);
    }

    /// <summary>
    /// Celebrates the clean train with confetti, and then starts the charging sequence if the train has not been charged yet. Called when
    /// the last cart has been rinsed.
    /// </summary>
    internal void HandleAllRinsed()
    {
        confetti.RevealConfetti();
        if (!chargingCompleted) After(1.5f, () => RunCoroutine(charging.ChargingIntro()));
        if (AreAllSudsComplete) dogSpawnTimer.ResetTimer();
    }

    internal void Celebrate()
    {
        foreach (var tottle in PresentTottles) tottle.Celebrate();
    }
}
