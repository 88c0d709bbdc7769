using Mobbi.AttachPoints;
using Mobbi.Props;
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

    public DogTottle_TSG dogTottle = null!;

    public Brush_TWSH brush = null!;

    public WaterGun_TWSH waterGun = null!;

    public Bucket_TWSH bucket = null!;

    public ChargeStation_TWSH chargeStation = null!;

    public Charger_TWSH charger = null!;

    public ConfettiController_TSG confetti = null!;

    /// <summary>Where people stand to scrub. It is moved along the train to the carriage.</summary>
    public Transform brushingPosition = null!;

    /// <summary>Where people stand to spray. It is moved to a free place before the carriage.</summary>
    public Transform sprayingPosition = null!;

    /// <summary>Where the worker runs when the battery is low.</summary>
    public Transform chargerRunPosition = null!;

    /// <summary>Of the first only height and depth count: the dog comes in from the edge of the picture.</summary>
    public Transform dogSpawnPosition = null!, dogShakePosition = null!, dogExitPosition = null!;

    public DogSpawnTimer_TWSH dogSpawnTimer = null!;

    /// <summary>One for each carriage.</summary>
    public ParticleSystem[] bubbleBurstParticles = [];

    /// <summary>A worker who was left somewhere else comes running from the one to the other.</summary>
    public Transform workerSpawnPoint = null!, workerStartPoint = null!;

    /// <summary>Water that hits this rinses nothing.</summary>
    public Transform waterGroundCollisionTransform = null!;

    // For each carriage, in this visit. One that came clean, or is not there, has both from the start.
    readonly bool[] sudsCompleted = new bool[CartSlots], rinsesCompleted = new bool[CartSlots];
    readonly WashCrew crew;
    readonly DogVisit dogVisit;
    bool chargingCompleted;

    public SceneController_TWSH() => (crew, dogVisit) = (new(this), new(this));

    public bool AllSudsComplete => !sudsCompleted.Contains(false);

    public bool AllRinsesComplete => !rinsesCompleted.Contains(false);

    /// <summary>One for each carriage.</summary>
    public List<TrainMudController_TWSH> MudControllers { get; private set; } = [];

    /// <summary>Where the plug goes in.</summary>
    public static AttachPoint Socket => Train.ChargerAttachPoint!;

    bool IsPluggedIn => charger.AttachPoint == Socket;

    WashTool? NextTool => chargeStation.IsChargePanelShown ? charger : !AllSudsComplete ? brush : !AllRinsesComplete ? waterGun : null;

    /// <summary>It has been scrubbed, and is still covered in suds.</summary>
    public bool NeedsWater(int cart) => MudControllers[cart].IsClean && !rinsesCompleted[cart];

    public override void HandleActivityEnter()
    {
        base.HandleActivityEnter();
        brush.RefreshScrubBounds();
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
        StopRoutines();
        crew.DropTools();
        foreach (var tottle in Present) tottle.StopErrand();
        base.HandleActivityExit();
        dogSpawnTimer.Stop();
        dogTottle.StopErrand();
        foreach (var mud in MudControllers) mud.FastClearSuds(false);
        brush.ResetSuds();
        chargeStation.StopCharging();
        chargeStation.ToggleChargePanel(show: false, resetChargeLevel: true);
    }

    public override void TurnOnMusic() => Sound.Fire("mute_train_music", Transform);

    public override void TurnOffMusic()
    {
        Sound.Fire("unmute_train_music", Transform);
        Sound.Fire("switchto_train_music", Transform);
    }

    public override void HandleTimeOut()
    {
        var tool = NextTool;
        bool isCharging = tool == charger && chargeStation.IsCharging && IsPluggedIn;
        if (isCharging || tool is not { IsAttached: true }) crew.GreetBySomebody();
        if (isCharging) chargeStation.Charge();
        else if (tool is not null) PointAt(tool);
    }

    /// <summary>Now and then a dog comes that cannot bear a clean engine.</summary>
    public void TryStartDogShake()
    {
        if (IsActiveScene) dogVisit.TryStart();
    }

    protected override void Meet(TSG_Tottle tottle) => crew.Hire(tottle);

    // What is wired here stays wired: while the train is away, nobody is here who could do anything.
    protected override void OnStarted()
    {
        dogTottle.Object.IsActive = false;
        charger.AddAttachPoint(Socket);
        MudControllers = [.. Train.MudControllers];
        foreach (var mud in MudControllers)
        {
            mud.OnCleaned += HandleTrainCleaned;
            mud.OnRinsed += HandleTrainRinsed;
            mud.OnHitByBrush += mud => rinsesCompleted[MudControllers.IndexOf(mud)] = false;
        }
        foreach (var tool in crew.Tools) tool.OnTap += _ => crew.HandleToolTapped(tool);
        waterGun.OnTouchBegin += (_, _) => crew.Spray(crew.HolderOf(waterGun));
        waterGun.Stream.OnStreamHit += HandleHitByWater;
        bucket.OnTap += _ => bucket.Splash();
        chargeStation.OnTap += HandleChargeStationTapped;
        chargeStation.OnChargingComplete += HandleChargingComplete;
        Socket.OnItemAttached += HandleChargerAttached;
        Socket.OnItemDetached += (_, _) => chargeStation.StopCharging();
        dogSpawnTimer.OnTimerComplete += TryStartDogShake;
        Train.OnTrainParked += HandleTrainParked;
        Train.OnTap += HandleTrainTapped;
    }

    void HandleTrainParked(TrainStationTrigger_TSG? trigger)
    {
        if (!IsActiveScene) return;
        Run(InvitationToPlay());
        crew.CallWorker();
    }

    IEnumerator<Wait> InvitationToPlay()
    {
        foreach (var tottle in Present) tottle.Greet();
        yield return Wait.Seconds(1.5f);
        if (AllSudsComplete) Run(RunLow());
        else PointAt(brush);
    }

    /// <summary>A tool that lies about hops; for one that is held, its holder waves.</summary>
    void PointAt(WashTool tool)
    {
        if (tool.IsAttached) crew.HolderOf(tool)?.Greet();
        // A hop would take it from under the finger.
        if (tool.IsAttached || tool.IsDragging) return;
        tool.Transform.Wobble();
        PlaySound(SFX.rem_mobbi_prompt_01);
    }

    // Whoever has the tool that is needed now gets to work; if nobody has, then all who hold one.
    void HandleTrainTapped(ITouchable touchable)
    {
        if (brush.IsAttached && !AllSudsComplete) crew.Scrub(crew.HolderOf(brush));
        else if (waterGun.IsAttached && AllSudsComplete && !AllRinsesComplete) crew.Spray(crew.HolderOf(waterGun));
        else
        {
            crew.PlugIn(crew.HolderOf(charger));
            crew.Scrub(crew.HolderOf(brush));
            crew.Spray(crew.HolderOf(waterGun));
        }
    }

    void HandleTrainCleaned(TrainMudController_TWSH mud)
    {
        int cart = MudControllers.IndexOf(mud);
        if (sudsCompleted[cart]) return;
        sudsCompleted[cart] = true;
        crew.Celebrate();
        bubbleBurstParticles[cart].Transform.Position = Train.GetCartTransform(cart).Position + new Vector3(0, 1.5f, -1);
        bubbleBurstParticles[cart].Play();
        Run(BubbleAndAskForWater());
    }

    IEnumerator<Wait> BubbleAndAskForWater()
    {
        for (int second = 0; second <= 2; second++)
        {
            if (second > 0) yield return Wait.Seconds(1);
            Sound.PlayAgain(SFX.tsg_bubble_spawn, Train.Transform);
        }
        PointAt(waterGun);
    }

    void HandleHitByWater(Transform hit)
    {
        bool isColliding = hit != waterGroundCollisionTransform;
        if (isColliding) MudControllers[MudControllers.NearestTo(hit.Position)].HitByWater();
        waterGun.PlayWaterStreamSFX(isColliding);
    }

    void HandleTrainRinsed(TrainMudController_TWSH mud)
    {
        int cart = MudControllers.IndexOf(mud);
        if (!IsActiveScene || !sudsCompleted[cart] || rinsesCompleted[cart]) return;
        rinsesCompleted[cart] = true;
        mud.PlaySparkle();
        mud.SetSudsMultiplier(1);
        crew.Celebrate();
        brush.ResetSuds(cart);
        if (!AllRinsesComplete) return;
        confetti.RevealConfetti();
        if (!chargingCompleted) After(1.5f, () => Run(RunLow()));
        if (AllSudsComplete) dogSpawnTimer.ResetTimer();
    }

    // The train wants to go on, and does not get far.
    IEnumerator<Wait> RunLow()
    {
        // All that the battery has left.
        const float LastPush = .00025f;
        Train.Accelerate(LastPush);
        yield return Wait.Seconds(1.5f);
        chargeStation.ToggleChargePanel(show: true, resetChargeLevel: true);
        crew.Fret();
        yield return Wait.Seconds(1);
        ResetTimeout();
        crew.RunToCharger();
        yield return Wait.Seconds(.5f);
        PointAt(charger);
        if (crew.HolderOf(charger) is null) chargeStation.TapPrompt();
    }

    void HandleChargeStationTapped(ITouchable touchable)
    {
        if (IsPluggedIn) chargeStation.Charge();
        else chargeStation.TapPrompt();
        crew.Fetch(workerTottle, charger);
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
        crew.DropTools();
        confetti.RevealConfetti();
        crew.Celebrate();
        Run(FinishCharging(hasMudLeft: !AllSudsComplete));
    }

    IEnumerator<Wait> FinishCharging(bool hasMudLeft)
    {
        yield return Wait.Seconds(1.5f);
        if (!IsPluggedIn) chargeStation.ToggleChargePanel(show: false, resetChargeLevel: false);
        if (hasMudLeft) PointAt(brush);
    }
}
