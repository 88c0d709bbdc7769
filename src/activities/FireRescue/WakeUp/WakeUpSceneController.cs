namespace Mobbi.FireRescue;

/// <summary>
/// Fire station controller. The player starts and stops the alarm with the bell. During an alarm, the fire brigade runs around, takes the
/// slide and sprays foam. At other times, a baker delivers pizza.
/// </summary>
sealed class WakeUpSceneController : AbstractSceneController<WakeUpSceneController>
{
    const float PizzaDelay = 3;
    const float PromptSeconds = 1;

    public FireRescueSlide slide = null!;
    public ParticleSystem alarmParticles = null!;
    public WakeUpFireStationDoor fireTruckDoor = null!;
    public WakeUpFireTruck fireTruck = null!;
    public WakeUpAlarmBell alarm = null!;
    public WakeUpGPS gps = null!;
    public FR_CameoPizzaDude pizzaDude = null!;

    /// <summary>All members of the fire brigade.</summary>
    public readonly List<WakeUpFig> sceneTottles = [];

    public WakeUpFig pug = null!;
    public WakeUpFig dorvan = null!;
    public WakeUpFlarroTottle flarro = null!;

    /// <summary>Attach point at the top of the slide.</summary>
    public AttachPoint slideAttachPoint = null!;

    public AttachPoint bedAttachPoint = null!;

    /// <summary>Background music when there is no alarm.</summary>
    public SoundClip calmMusic = null!;

    /// <summary>Background music during an alarm.</summary>
    public SoundClip mayhemMusic = null!;

    public Transform pizzaDudeEntryPoint = null!;
    public Transform pizzaDudeExitPoint = null!;

    WakeUpDorvanAndPibbetController dorvanAndPibbet = null!;
    Coroutine? pizzaCall;

    public enum Alarm { None, AllClear, Sounding }

    /// <summary>
    /// Current fire station controller. Only use this from components that do not outlive the controller, because it is assumed to be
    /// non-null.
    /// </summary>
    public static WakeUpSceneController Firehouse => Instance!;

    public Alarm AlarmState { get; private set; } = Alarm.AllClear;

    public bool IsAlarmSounding => AlarmState == Alarm.Sounding;

    public bool IsFireTruckDoorOpened => fireTruckDoor.IsOpen;

    public bool CanCloseFireTruckDoor => !fireTruck.IsBellowDoor;

    public void ToggleAlarm()
    {
        if (IsAlarmSounding) SoundAllClear();
        else SoundAlarm();
    }

    public override void ResetTimeout()
    {
        if (IsActiveScene && !IsAlarmSounding) base.ResetTimeout();
    }

    public void OpenFireTruckDoor()
    {
        if (!fireTruckDoor.IsOpen) fireTruckDoor.Open();
    }

    public void CloseFireTruckDoor()
    {
        if (fireTruckDoor.IsOpen) fireTruckDoor.Close();
    }

    /// <summary>Calls the pizza baker. Has no effect during an alarm, or if he is already here or on his way.</summary>
    public void CallThePizzaDude()
    {
        if (IsAlarmSounding || pizzaDude.IsTransitioning || pizzaDude.IsReadyToInteract || pizzaDude.IsFreakingOut) return;
        pizzaDude.EnterScene(pizzaDudeEntryPoint, doRun: false);
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        pizzaDude.Init();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        OffscreenMarker.PlaceRight(pizzaDudeExitPoint, distanceBeyond: 2.75f, pizzaDudeEntryPoint.Position);
        pizzaDude.Init();
        CallThePizzaDudeSoon();
        HandleTimeOut();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        if (IsAlarmSounding) SoundAllClear();
        pizzaCall?.Stop();
        Sound.RaiseEvent(AudioId.StopFiretruckSiren, Transform);
        Sound.RaiseEvent(AudioId.StopFiretruckLoopEngine, Transform);
        Sound.RaiseEvent(AudioId.StopFireExtinguisher, Transform);
    }

    /// <summary>Prompts an idle player: a random figure waves, and the alarm bell shakes and rings briefly.</summary>
    public override void HandleTimeOut()
    {
        sceneTottles.Where(static figure => !figure.IsSleeping).RandomElement()?.WaveAtCamera();
        alarm.Shake();
        alarmParticles.Play();
        After(PromptSeconds, () =>
        {
            if (!IsAlarmSounding) alarmParticles.Stop();
        });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        dorvanAndPibbet = new(pug, dorvan, slideAttachPoint.Transform);
        foreach (var figure in sceneTottles)
        {
            figure.OnTap += HandleFigTap;
            figure.OnAttached += HandleFigAttached;
            figure.OnDetached += HandleFigDetached;
        }
        pizzaDude.OnTimeout += SendThePizzaDudeAway;
        pizzaDude.OnTap += _ => ResetTimeout();
    }

    void SoundAlarm()
    {
        AlarmState = Alarm.Sounding;
        Sound.RaiseEvent(AudioId.StartAlarm, Transform);
        ChangeMusic(mayhemMusic);
        alarmParticles.Play();
        CancelTimeout();
        fireTruck.HandleMayhemState();
        fireTruckDoor.HandleMayhem();
        pizzaDude.FreakOut();
        gps.HandleMayhemState();
        flarro.FreakOut();
        dorvanAndPibbet.FreakOut();
    }

    void SoundAllClear()
    {
        AlarmState = Alarm.AllClear;
        Sound.RaiseEvent(AudioId.StopAlarm, Transform);
        ChangeMusic(calmMusic);
        alarmParticles.Stop();
        ResetTimeout();
        fireTruck.HandleCalmState();
        gps.HandleCalmState();
        fireTruckDoor.HandleCalm();
        foreach (var figure in sceneTottles) figure.CalmDown();
        fireTruck.CallFiretruckBackToStation();
        CallThePizzaDudeSoon();
    }

    void ChangeMusic(SoundClip music)
    {
        transitionData!.musicLoop = music;
        TransitionSystem.Instance.AliveOrNull()?.UpdateFloatTransitionValue();
    }

    void CallThePizzaDudeSoon() => After(ref pizzaCall, PizzaDelay, CallThePizzaDude);

    void SendThePizzaDudeAway(AbstractCameoTottle cameo)
    {
        if (cameo is { IsTransitioning: false, IsReadyToInteract: true })
            cameo.ExitScene(pizzaDudeExitPoint, doRun: false, immediate: false);
    }

    void HandleFigTap(ITouchable touchable)
    {
        ResetTimeout();
        var figure = (WakeUpFig)touchable;
        if (figure.AttachPoint != slideAttachPoint || figure.IsHoldingPizza) return;
        figure.IsTapHandled = true;
        figure.GoDownSlide();
    }

    void HandleFigAttached(IAttachable item, AttachPoint point)
    {
        PlayAudio(AudioId.ClickingOnSeat);
        ResetTimeout();
        if (point == bedAttachPoint) ((WakeUpFig)item).GoToSleep();
    }

    void HandleFigDetached(IAttachable item, AttachPoint point)
    {
        PlayAudio(AudioId.RemovingFromSeat);
        ResetTimeout();
    }

    public static class AudioId
    {
        public const string StartAlarm = "WUA_alarm_loop_start";
        public const string StopAlarm = "WUA_alarm_loop_stop";
        public const string FireStationDoorOpen = "door_open";
        public const string FireStationDoorClose = "door_close";
        public const string SlidingDown = "slide_down";
        public const string HitTheGround = "character_collide_bump";
        public const string StartFireExtinguisher = "fire_extinguisher_loop_start";
        public const string StopFireExtinguisher = "fire_extinguisher_loop_stop";
        public const string ClickingOnSeat = "brick_click";
        public const string RemovingFromSeat = "brick_Unclick";
        public const string DreamBubbleAppear = "item_appear";
        public const string TapDreamBubble = "item_tap_gliss";
        public const string BubblePop = "bubble_pop";
        public const string StartFiretruckSiren = "firetruck_siren_loop_start";
        public const string StopFiretruckSiren = "firetruck_siren_loop_stop";
        public const string StartFiretruckLoopEngine = "firetruck_engine_loop_start";
        public const string StopFiretruckLoopEngine = "firetruck_engine_loop_stop";
        public const string FiretruckRev = "firetruck_engine_start";
        public const string FiretruckTyreSkid = "firetruck_tyre_skid";
        public const string FiretruckBeep = "firetruck_beep";
        public const string GPSTap = "WUA_map_on_tap";
    }
}
