namespace Mobbi.FireRescue;

/// <summary>
/// The station sleeps until the child rings the bell: then all run, slide and spray until it rings again. Meanwhile there is pizza.
/// </summary>
sealed class WakeUpSceneController : AbstractSceneController<WakeUpSceneController>
{
    const float PizzaDelay = 3, PromptSeconds = 1;

    public FireRescueSlide slide = null!;
    public ParticleSystem alarmParticles = null!;
    public WakeUpFireStationDoor fireTruckDoor = null!;
    public WakeUpFireTruck fireTruck = null!;
    public WakeUpAlarmBell alarm = null!;
    public WakeUpGPS gps = null!;
    public FR_CameoPizzaDude pizzaDude = null!;

    /// <summary>All who live here.</summary>
    public readonly List<WakeUpFig> sceneTottles = [];

    public WakeUpFig pug = null!, dorvan = null!;
    public WakeUpFlarroTottle flarro = null!;

    /// <summary>At the top of the slide.</summary>
    public AttachPoint slideAttachPoint = null!;

    public AttachPoint bedAttachPoint = null!;

    /// <summary>The music of a quiet night, and of an alarm.</summary>
    public SoundClip calmMusic = null!, mayhemMusic = null!;

    public Transform pizzaDudeEntryPoint = null!, pizzaDudeExitPoint = null!;

    WakeUpDorvanAndPibbetController dorvanAndPibbet = null!;
    Coroutine? pizzaCall;

    public enum Alarm { None, AllClear, Sounding }

    /// <summary>The controller, for the pieces of its station, which never outlive it.</summary>
    public static WakeUpSceneController Firehouse => Instance!;

    public Alarm AlarmState { get; private set; } = Alarm.AllClear;

    public bool IsSounding => AlarmState == Alarm.Sounding;

    public bool IsFireTruckDoorOpened => fireTruckDoor.IsOpen;

    public bool CanCloseFireTruckDoor => !fireTruck.IsBellowDoor;

    public void ToggleAlarm()
    {
        if (IsSounding) SoundAllClear();
        else SoundAlarm();
    }

    public override void ResetTimeout()
    {
        if (IsActiveScene && !IsSounding) base.ResetTimeout();
    }

    public void OpenFireTruckDoor()
    {
        if (!fireTruckDoor.IsOpen) fireTruckDoor.Open();
    }

    public void CloseFireTruckDoor()
    {
        if (fireTruckDoor.IsOpen) fireTruckDoor.Close();
    }

    /// <summary>Unless he is here, on his way, or would only be frightened.</summary>
    public void CallThePizzaDude()
    {
        if (IsSounding || pizzaDude.IsTransitioning || pizzaDude.IsReadyToInteract || pizzaDude.IsFreakingOut) return;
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
        OffscreenMarker.PlaceRight(pizzaDudeExitPoint, beyond: 2.75f, pizzaDudeEntryPoint.Position);
        pizzaDude.Init();
        CallThePizzaDudeSoon();
        HandleTimeOut();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        if (IsSounding) SoundAllClear();
        pizzaCall?.Stop();
        Sound.Fire(AudioId.StopFiretruckSiren, Transform);
        Sound.Fire(AudioId.StopFiretruckLoopEngine, Transform);
    }

    /// <summary>Somebody waves, and the bell shakes and gleams.</summary>
    public override void HandleTimeOut()
    {
        sceneTottles.Where(static figure => !figure.IsSleeping).RandomElement()?.WaveAt(null);
        alarm.Shake();
        alarmParticles.Play();
        After(PromptSeconds, () =>
        {
            if (!IsSounding) alarmParticles.Stop();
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
        Sound.Fire(AudioId.StartAlarm, Transform);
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
        Sound.Fire(AudioId.StopAlarm, Transform);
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
        TransitionSystem.Instance.OrNull()?.UpdateFloatTransitionValue();
    }

    void CallThePizzaDudeSoon()
    {
        After(ref pizzaCall, PizzaDelay, CallThePizzaDude);
    }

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
        public const string
            StartAlarm = "WUA_alarm_loop_start",
            StopAlarm = "WUA_alarm_loop_stop",
            FireStationDoorOpen = "door_open",
            FireStationDoorClose = "door_close",
            SlidingDown = "slide_down",
            HitTheGround = "character_collide_bump",
            StartFireExtinguisher = "fire_extinguisher_loop_start",
            StopFireExtinguisher = "fire_extinguisher_loop_stop",
            ClickingOnSeat = "brick_click",
            RemovingFromSeat = "brick_Unclick",
            DreamBubbleAppear = "item_appear",
            TapDreamBubble = "item_tap_gliss",
            BubblePop = "bubble_pop",
            StartFiretruckSiren = "firetruck_siren_loop_start",
            StopFiretruckSiren = "firetruck_siren_loop_stop",
            StartFiretruckLoopEngine = "firetruck_engine_loop_start",
            StopFiretruckLoopEngine = "firetruck_engine_loop_stop",
            FiretruckRev = "firetruck_engine_start",
            FiretruckTyreSkid = "firetruck_tyre_skid",
            FiretruckBeep = "firetruck_beep",
            GPSTap = "WUA_map_on_tap";
    }
}
