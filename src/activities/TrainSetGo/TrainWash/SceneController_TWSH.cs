using Mobbi.AttachPoints;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// The wash. Each muddy carriage is scrubbed until it foams and then rinsed until it sparkles; after that the battery runs low, and the
/// plug and the wind turbine fill it again. The child may do all of that by hand or through the people here, and in any order.
/// </summary>
public class SceneController_TWSH : TrainStationController_TSG
{
    const int CartSlots = 3;

    /// <summary>Fetches tools, runs to the charger, and is back at work whenever the train comes.</summary>
    public TSG_Tottle workerTottle = null!;

    public Brush_TWSH brush = null!;

    public WaterGun_TWSH waterGun = null!;

    public Bucket_TWSH bucket = null!;

    public ChargeStation_TWSH chargeStation = null!;

    public ConfettiController_TSG confetti = null!;

    /// <summary>Where people stand to scrub and to spray. Both are moved to the carriage.⧉2</summary>
    public Transform brushingPosition = null!;
    public Transform sprayingPosition = null!;

    /// <summary>Where the worker runs when the battery is low.</summary>
    public Transform chargerRunPosition = null!;

    public DogSpawnTimer_TWSH dogSpawnTimer = null!;

    /// <summary>One for each carriage: they rise from it when it has been scrubbed.</summary>
    public ParticleSystem[] bubbleBurstParticles = [];

    /// <summary>A worker who was left somewhere else comes running from the one to the other.⧉2</summary>
    public Transform workerSpawnPoint = null!;
    public Transform workerStartPoint = null!;

    /// <summary>Water that hits this rinses nothing.</summary>
    public Transform waterGroundCollisionTransform = null!;

    // For each carriage, in this visit. One that came clean, or is not there, has both from the start.
    readonly bool[] sudsCompleted = new bool[CartSlots];
    readonly bool[] rinsesCompleted = new bool[CartSlots];
    readonly WashCrew crew;
    bool chargingCompleted;

    public SceneController_TWSH() => crew = new(this);

    public Charger_TWSH charger => chargeStation.charger;

    public bool AllSudsComplete => !sudsCompleted.Contains(false);

    public bool AllRinsesComplete => !rinsesCompleted.Contains(false);

    /// <summary>One for each carriage.</summary>
    public TrainMudController_TWSH[] MudControllers => Train.MudControllers;

    /// <summary>Where the plug goes in.</summary>
    public static AttachPoint chargerAttachPoint => Train.ChargerAttachPoint;

    bool IsPluggedIn => charger.AttachPoint == chargerAttachPoint;

    WashTool? ToolForCarts => !AllSudsComplete ? brush : !AllRinsesComplete ? waterGun : null;

    /// <summary>It has been scrubbed, and is still covered in suds.</summary>
    public bool NeedsWater(int cart) => MudControllers[cart].IsClean && !rinsesCompleted[cart];

    /// <summary>All but the worker.</summary>
    public void MakeOthersFret()
    {
        foreach (var tottle in Present)
            if (tottle != workerTottle) tottle.Fret();
    }

    public override void HandleActivityEnter()
    {
        base.HandleActivityEnter();
        charger.AddAttachPoint(chargerAttachPoint);
        foreach (var (cart, mud) in MudControllers.Index())
        {
            mud.SetupSuds();
            sudsCompleted[cart] = rinsesCompleted[cart] = !mud.Object.IsActiveInHierarchy || mud.IsClean;
        }
        if (AllSudsComplete) dogSpawnTimer.ResetTimer();
        chargingCompleted = false;
    }

    /// <summary>All is tidied up for the next visit. What mud is left stays on the train.</summary>
    public override void HandleActivityExit()
    {
        // Nothing that was planned for this visit may happen in the next.
        StopCoroutines();
        crew.PutToolsAway();
        foreach (var tottle in Present) tottle.StopTask();
        base.HandleActivityExit();
        dogSpawnTimer.Stop();
        foreach (var mud in MudControllers) mud.FastClearSuds(false);
        chargeStation.ToggleChargePanel(show: false, resetChargeLevel: true);
    }

    public override void RegisterTottleEvents(List<TSG_Tottle> activeTottles)
    {
        base.RegisterTottleEvents(activeTottles);
        foreach (var tottle in activeTottles) crew.OfferTools(tottle);
    }

    public override void TurnOnMusic() => Sound.Fire("mute_train_music", Transform);

    public override void TurnOffMusic()
    {
        Sound.Fire("unmute_train_music", Transform);
        base.TurnOffMusic();
    }

    public override void HandleTimeOut()
    {
        var tool = chargeStation.IsChargePanelShown ? charger : ToolForCarts;
        bool isCharging = tool == charger && chargeStation.IsCharging && IsPluggedIn;
        if (isCharging || tool is not { IsAttached: true })
            Present.Where(static tottle => tottle is { IsIdle: true } and not DogTottle_TSG).RandomElement()?.Greet();
        if (isCharging) chargeStation.Charge();
        else if (tool is not null) PointAt(tool);
    }

    protected override void HandleFirstVisit(TSG_Tottle tottle) => crew.Hire(tottle);

    // What is wired here stays wired: while the train is away, nobody is here who could do anything.
    protected override void OnStarted()
    {
        foreach (var (cart, mud) in MudControllers.Index())
        {
            mud.OnCleaned += _ => HandleTrainCleaned(cart);
            mud.OnRinsed += _ => HandleTrainRinsed(cart);
            mud.OnHitByBrush += _ => rinsesCompleted[cart] = false;
        }
        foreach (var tool in crew.Tools)
        {
            tool.OnTap += _ => crew.HandleToolTapped(tool);
            tool.OnDragBegin += (_, _) => crew.StepAside();
        }
        waterGun.OnTouchBegin += (_, _) => crew.Use(waterGun);
        waterGun.waterStream.OnStreamHit += HandleHitByWater;
        bucket.OnTap += _ => bucket.Splash();
        chargeStation.OnTap += HandleChargeStationTapped;
        chargeStation.OnChargingComplete += HandleChargingComplete;
        chargerAttachPoint.OnItemAttached += HandleChargerAttached;
        chargerAttachPoint.OnItemDetached += (_, _) => chargeStation.StopCharging();
        Train.OnTrainParked += HandleTrainParked;
        Train.OnTap += HandleTrainTapped;
    }

    void HandleTrainParked(TrainStationTrigger_TSG? trigger)
    {
        if (!IsActiveScene) return;
        ResetTimeout();
        Run(InvitationToPlay());
        crew.CallWorker();
    }

    IEnumerator<Wait> InvitationToPlay()
    {
        foreach (var tottle in Present) tottle.Greet();
        yield return Wait.Seconds(1.5f);
        if (AllSudsComplete) Run(ChargingIntro());
        else PointAt(brush);
    }

    /// <summary>A tool that lies about hops; for one that is held, its holder waves.</summary>
    void PointAt(WashTool tool)
    {
        tool.Holder?.Greet();
        // A hop would take it from under the finger.
        if (tool.IsAttached || tool.IsDragging) return;
        tool.Transform.Wobble();
        PlaySound(SFX.rem_mobbi_prompt_01);
    }

    // Whoever has the tool that is needed now gets to work; if nobody has, then all who hold one.
    void HandleTrainTapped(ITouchable touchable)
    {
        WashTool[] tools = ToolForCarts is { IsAttached: true } next ? [next] : [charger, brush, waterGun];
        foreach (var tool in tools) crew.Use(tool);
    }

    void HandleTrainCleaned(int cart)
    {
        if (sudsCompleted[cart]) return;
        sudsCompleted[cart] = true;
        Celebrate();
        bubbleBurstParticles[cart].Transform.Position = Train.GetCartTransform(cart).Position + new Vector3(0, 1.5f, -1);
        bubbleBurstParticles[cart].Play();
        Run(BubbleAndAskForWater());
    }

    IEnumerator<Wait> BubbleAndAskForWater()
    {
        for (int second = 0; second <= 2; second++)
        {
            if (second > 0) yield return Wait.Seconds(1);
            Sound.Restart(SFX.tsg_bubble_spawn, Train.Transform);
        }
        PointAt(waterGun);
    }

    void HandleHitByWater(Transform hit)
    {
        bool isColliding = hit != waterGroundCollisionTransform;
        if (isColliding) MudControllers[Train.GetClosestCart(hit.Position)].HitByWater();
        waterGun.PlayWaterStreamSFX(isColliding);
    }

    void HandleTrainRinsed(int cart)
    {
        if (!IsActiveScene || !sudsCompleted[cart] || rinsesCompleted[cart]) return;
        rinsesCompleted[cart] = true;
        MudControllers[cart].PlaySparkle();
        MudControllers[cart].ResetSuds();
        Celebrate();
        if (!AllRinsesComplete) return;
        confetti.RevealConfetti();
        if (!chargingCompleted) After(1.5f, () => Run(ChargingIntro()));
        if (AllSudsComplete) dogSpawnTimer.ResetTimer();
    }

    void Celebrate()
    {
        foreach (var tottle in Present) tottle.Celebrate();
    }

    // The train wants to go on, and does not get far.
    IEnumerator<Wait> ChargingIntro()
    {
        // All that the battery has left.
        const float LastPush = .00025f;
        Train.Accelerate(LastPush);
        yield return Wait.Seconds(1.5f);
        yield return Wait.For(StartChargeSequence());
    }

    IEnumerator<Wait> StartChargeSequence()
    {
        chargeStation.ToggleChargePanel(show: true, resetChargeLevel: true);
        MakeOthersFret();
        yield return Wait.Seconds(1);
        ResetTimeout();
        crew.WorkerRunToCharger();
        yield return Wait.Seconds(.5f);
        PointAt(charger);
        if (charger.Holder is null) chargeStation.TapPrompt();
    }

    void HandleChargeStationTapped(ITouchable touchable)
    {
        if (IsPluggedIn) chargeStation.Charge();
        else chargeStation.TapPrompt();
        if (!charger.IsAttached) crew.HandleToolTapped(charger);
    }

    void HandleChargerAttached(IAttachable item, AttachPoint point)
    {
        if (!IsPluggedIn) return;
        // A full battery stays in the picture for a moment, and would take no more charge.
        if (!chargeStation.IsChargePanelShown || chargeStation.IsFull) chargeStation.ToggleChargePanel(show: true, resetChargeLevel: true);
        chargeStation.StartCharging();
        PlaySoundOnTransform(SFX.tsg_cable_electric_connect, charger.Transform);
    }

    void HandleChargingComplete()
    {
        chargingCompleted = true;
        crew.ReleaseProps();
        confetti.RevealConfetti();
        Celebrate();
        Run(FinishCharging(hasMudLeft: !AllSudsComplete));
    }

    IEnumerator<Wait> FinishCharging(bool hasMudLeft)
    {
        yield return Wait.Seconds(1.5f);
        if (!IsPluggedIn) chargeStation.ToggleChargePanel(show: false, resetChargeLevel: false);
        if (hasMudLeft) PointAt(brush);
    }
}
