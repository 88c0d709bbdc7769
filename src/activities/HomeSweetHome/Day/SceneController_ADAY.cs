using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome;

/// <summary>
/// A day of the family. The clock moves it on: in the morning they get into the car, at noon the pets have the garden, in the evening all
/// come home, and at night the stars are out.
/// </summary>
public sealed class SceneController_ADAY : AbstractSceneController<SceneController_ADAY>
{
    const float Shut = 1;
    const float SwapSeconds = 1.3f;
    const float Open = 2.25f;
    const float OpenedSeconds = 3;

    static readonly PropertyId amount = "_Amount";

    static readonly string[] loops =
    [
        SFX.hh_ambience_ditl_morning_loop, SFX.hh_ambience_ditl_day_loop, SFX.hh_ambience_ditl_evening_loop,
        SFX.hh_ambience_ditl_night_loop, SFX.hh_dayinthelife_morning_loop, SFX.hh_dayinthelife_day_loop, SFX.hh_dayinthelife_evening_loop,
        SFX.hh_twinkle_twinkle_fromhouse_loop, SFX.hh_keyboard_typing_fromhouse_loop, SFX.hh_night_snoring_sequence,
        SFX.hh_evening_dinner_loop, SFX.hh_car_electric_charging_loop,
    ];

    public AlarmSystem_ADAY alarm = null!;
    public CarPathFollower_ADAY car = null!;
    public PassageDoor door = null!;
    public Tottle_ADAY[] parents = [];
    public Tottle_ADAY[] kids = [];
    public Pets_ADAY pets = null!;
    public LightingZone stage = null!;

    /// <summary>What shines in the windows, the sun, and what comes out at night.</summary>
    public SceneObject[] backLights = [];

    public PassageDoor[] windows = [];
    public SceneObject sun = null!;
    public SceneObject night = null!;

    /// <summary>Somebody always stops to smell it.⧉2</summary>
    public Transform flower = null!;
    public Transform flowerSpot = null!;

    /// <summary>Whoever drives brings it along.</summary>
    public BaseProp coffeeMug = null!;

    public AttachPoint carMugAttachPoint = null!;
    public ParticleSystem solarPanelChargingVFX = null!;

    /// <summary>Where whoever stays at home works.</summary>
    public Transform wfhParentAfternoonPosition = null!;

    /// <summary>Shown on the cloud while time flies.</summary>
    public SceneObject transitionClock = null!;

    public Transform[] transitionHands = [];

    Coroutine? day;
    Coroutine? sendOff;
    Coroutine? cover;
    bool isFirstTap = true;

    /// <summary>They take turns.</summary>
    public Tottle_ADAY WfhParent => parents[0];

    public Tottle_ADAY OfficeParent => parents[1];

    public bool AreLightsOn => backLights[0].IsActive;

    public bool IsEverybodyInside => Array.TrueForAll(Family, static tottle => tottle.IsInside)
        && Array.TrueForAll(pets.Both, static pet => pet.IsInside);

    /// <summary>The clock has been tapped, and everybody is where the new time of day begins.</summary>
    public bool HasBegun => cover is not { IsRunning: true };

    Tottle_ADAY[] Family => [.. parents, .. kids];

    /// <summary>In the morning all sit in the car.</summary>
    bool IsReadyToGo => alarm.CurrentDayTime is DayTime.Morning && car is { IsFull: true, IsCarInScene: true };

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        PlaySoundsOf(DayTime.Morning);
        car.ChargeCar();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        day?.Stop();
        cover?.Stop();
        // Whoever sits in the car or is asleep stays so until nobody sees it.
        foreach (var tottle in (RoomTottle[])[.. Family, .. pets.Both]) tottle.StopAllTasks();
        StopSounds();
    }

    public override void HandleTimeOut()
    {
        // In the evening also whoever sits in the car, and at last the pets.
        RoomTottle? waiting = alarm.CurrentDayTime switch
        {
            DayTime.Morning => Array.Find([.. kids, OfficeParent], static tottle => tottle.IsOutside && IsAvailable(tottle)),
            DayTime.Evening => Array.Find([WfhParent, .. kids, OfficeParent], static tottle => !tottle.IsInside && IsAvailable(tottle))
                ?? (RoomTottle?)Array.Find(pets.Both, static pet => !pet.IsInside && IsAvailable(pet)),
            _ => null,
        };
        if (waiting is not null) waiting.WaveAt(null);
        else if (!IsReadyToGo) alarm.Wobble();
        else foreach (var kid in kids) kid.WaveAt(null);
    }

    /// <summary>Those who are in the house look out of the window.</summary>
    public void WaveFromInside()
    {
        ResetTimeout();
        foreach (var tottle in Family)
            if (!tottle.IsOutside && !tottle.IsInCar) tottle.WaveAt(null);
    }

    protected override void Prepare()
    {
        alarm.Reset();
        isFirstTap = true;
        PlaceEverybody(DayTime.Morning);
    }

    protected override void OnStarted()
    {
        alarm.OnTap += _ => HandleAlarmTap();
        car.OnTap += _ => HandleCarTap();
        foreach (var tottle in Family)
        {
            tottle.OnTap += _ => HandleFigTap(tottle);
            tottle.hidingPoint.OnItemAttached += (_, _) => HandleFigHidden();
        }
        foreach (var pet in pets.Both)
        {
            pet.OnTap += _ => HandleCatDogTap(pet);
            pet.hidingPoint.OnItemAttached += (_, _) => HandleFigHidden();
        }
        foreach (var window in windows) window.OnFullyOpen += WaveFromInside;
        foreach (var seat in car.seats) seat.OnItemAttached += (_, _) => HandleFigAttachedToCar();
        base.OnStarted();
    }

    void HandleAlarmTap()
    {
        ResetTimeout();
        var next = isFirstTap ? DayTime.Morning : (DayTime)(((int)alarm.CurrentDayTime + 1) % 4);
        if (!isFirstTap) alarm.animate(PartOf(next).Hours);
        if (next is DayTime.Morning) SwapDrivers();
        alarm.CurrentDayTime = next;
        Restart(ref cover, ClockTransitionRoutine(next));
        isFirstTap = false;
    }

    /// <summary>No finger puts whoever stays at home at the wheel, since he could not get out again.</summary>
    void SwapDrivers()
    {
        Array.Reverse(parents);
        WfhParent.RemoveAttachPoint(WfhParent.carSittingPosition);
        OfficeParent.AddAttachPoint(OfficeParent.carSittingPosition);
    }

    PartOfDay PartOf(DayTime time) => time switch
    {
        DayTime.Morning =>
            new(8, LightingPresets.Morning, SFX.hh_ambience_ditl_morning_loop, SFX.hh_dayinthelife_morning_loop, MorningRoutine),
        DayTime.Noon => new(5, LightingPresets.Day, SFX.hh_ambience_ditl_day_loop, SFX.hh_dayinthelife_day_loop, AfternoonRoutine),
        DayTime.Evening =>
            new(4, LightingPresets.Golden, SFX.hh_ambience_ditl_evening_loop, SFX.hh_dayinthelife_evening_loop, EveningRoutine),
        _ => new(7, LightingPresets.Night, SFX.hh_ambience_ditl_night_loop, SFX.hh_twinkle_twinkle_fromhouse_loop, NightRoutine),
    };

    /// <summary>A cloud hides how everybody changes places.</summary>
    IEnumerator<Wait> ClockTransitionRoutine(DayTime next)
    {
        alarm.IsTouchable = false;
        if (isFirstTap)
        {
            Begin(next);
            yield return Wait.Seconds(4);
            alarm.IsTouchable = true;
            yield break;
        }
        var camera = Camera.For(this);
        var cloud = new PaintMaterial(OverlayShaders.Wipe);
        try
        {
            Sound.PlayIfIdle(SFX.hh_ui_clock_fastforward);
            cloud.Properties.Set(amount, 1);
            camera.Overlay = cloud;
            yield return Over(Shut, progress => cloud.Properties.Set(amount, 1 - 1.25f * progress));
            transitionClock.IsActive = true;
            Over(Open - Shut, progress =>
            {
                float size = Easing.Back.Out(MathF.Min(4 * progress, 1)) * MathF.Min(6 * (1 - progress), 1);
                transitionClock.Transform.LocalScale = new(size + .001f);
                transitionHands[0].LocalAngles = new(0, 0, -150 * progress);
                transitionHands[1].LocalAngles = new(0, 0, -1080 * progress);
            });
            yield return Wait.Seconds(SwapSeconds - Shut);
            day?.Stop();
            StopSounds();
            PlaceEverybody(next);
            yield return Wait.Seconds(Open - SwapSeconds);
            PlaySoundsOf(next);
            Begin(next);
            transitionClock.IsActive = false;
            yield return Over(OpenedSeconds - Open, progress => cloud.Properties.Set(amount, 1.25f * progress - .25f));
        }
        finally
        {
            transitionClock.IsActive = false;
            if (camera.IsAlive() && camera.Overlay == cloud) camera.Overlay = null;
            alarm.IsTouchable = true;
        }
    }

    /// <summary>Everybody and everything stands where that time of day begins.</summary>
    void PlaceEverybody(DayTime time)
    {
        stage.Lighting = PartOf(time).Lighting;
        sun.IsActive = time is DayTime.Noon;
        night.IsActive = time is DayTime.Night;
        solarPanelChargingVFX.Stop();
        door.CloseDoor(isSilent: true);
        foreach (var window in windows) window.CloseDoor(isSilent: true);
        PutMug(carMugAttachPoint);
        coffeeMug.Object.IsActive = time is not DayTime.Night;
        LightsOff();
        car.PutAt(isHome: time is DayTime.Morning or DayTime.Night);
        foreach (var tottle in Family) tottle.HideTottle();
        // They are away with it, or come home in it.
        if (time is DayTime.Noon or DayTime.Evening) foreach (var tottle in (Tottle_ADAY[])[.. kids, OfficeParent]) tottle.SitInCar();
        pets.PlacePets(time);
        if (time is DayTime.Noon) WfhParent.AppearAt(wfhParentAfternoonPosition);
        if (time is DayTime.Evening) WfhParent.AppearAt(WfhParent.figHouseStartPosition);
    }

    void PlaySoundsOf(DayTime time)
    {
        if (!IsActiveScene) return;
        var part = PartOf(time);
        Sound.PlayIfIdle(part.Ambience);
        if (BackgroundMusic.IsAllowed) Sound.PlayIfIdle(part.Tune);
    }

    static void StopSounds()
    {
        foreach (string loop in loops) Sound.FadeOut(loop, .3f);
    }

    void Begin(DayTime time) => Restart(ref day, PartOf(time).Story());

    IEnumerator<Wait> MorningRoutine()
    {
        car.ChargeCar();
        Sound.PlayIfIdle(SFX.hh_mobbi_rooster);
        foreach (var pet in pets.Both) pet.OpenEyes();
        var driver = OfficeParent;
        PutMug(driver.Object.Require(Hold.RightHand).Require<PropHoldPoint>());
        yield return driver.Do(task => ComeToCar(task, driver)).End();
        PutMug(carMugAttachPoint);
        string[] calls = [VO.hh_parent_callingchild01, VO.hh_parent_callingchild02, VO.hh_parent_callingchild03];
        for (int i = 0; i < kids.Length; i++)
        {
            Sound.PlayIfIdle(calls[i], driver.Transform);
            driver.CallingAnimation(1);
            yield return Wait.Seconds(1);
            driver.CallingAnimation(0);
            driver.WhenIdle(driver.TurnToCamera);
            var kid = kids[i];
            kid.Do(task => ComeOutAndPlay(task, kid));
            yield return Wait.Seconds(2.4f);
        }
        var stays = WfhParent;
        yield return stays.Do(stays.ComeOut).End();
    }

    IEnumerator<Wait> ComeToCar(FigureTask task, Tottle_ADAY driver)
    {
        yield return Wait.For(driver.ComeOut(task));
        yield return task.Seek(driver.carGetOffPoint, .2f, doRun: true);
        yield return task.TurnTo(door.Transform);
    }

    /// <summary>The dog runs ahead of the second, and the third has time for the cat and for flowers.</summary>
    IEnumerator<Wait> ComeOutAndPlay(FigureTask task, Tottle_ADAY kid)
    {
        yield return Wait.For(kid.ComeOut(task));
        if (kid == kids[2])
        {
            yield return task.Seek(pets.cat.Transform, 1);
            yield return Wait.Seconds(2);
            // The straight way leads through the car.
            yield return task.Seek(flowerSpot, .3f);
            yield return task.Seek(flower, 1);
            Sound.PlayIfIdle(VO.hh_tottle_sniffing, kid.Transform);
            yield break;
        }
        if (kid == kids[1] && pets.dog is { IsDragging: false } dog) dog.Do(run => dog.RunAlong(run, 0));
        yield return Wait.For(kid.RunAbout(task));
    }

    void PutMug(AttachPoint attachPoint)
    {
        coffeeMug.Detach();
        coffeeMug.AttachToPoint(attachPoint);
    }

    IEnumerator<Wait> SendOffCarRoutine()
    {
        Sound.PlayIfIdle(SFX.hh_car_electric_start_rev, car.Transform);
        WfhParent.WaveAt(null);
        yield return Wait.Seconds(.5f);
        car.FollowExitPath(() => { });
        yield return Wait.Seconds(2);
        // Who has not come out yet waves from the window.
        if (WfhParent.IsOutside) yield return WfhParent.Do(WfhParent.GoHome).End();
        door.CloseDoor();
    }

    IEnumerator<Wait> AfternoonRoutine()
    {
        solarPanelChargingVFX.Play();
        Sound.PlayIfIdle(SFX.hh_keyboard_typing_fromhouse_loop, wfhParentAfternoonPosition);
        yield break;
    }

    IEnumerator<Wait> EveningRoutine()
    {
        bool isHome = false;
        car.FollowEntryPath(() => isHome = true);
        yield return Wait.Until(() => isHome);
        WfhParent.WaveAt(null);
    }

    IEnumerator<Wait> NightRoutine()
    {
        car.ChargeCar();
        LightsOn();
        yield return Wait.Seconds(5);
        LightsOff();
    }

    void HandleCarTap()
    {
        ResetTimeout();
        Sound.PlayIfIdle(SFX.hh_car_electric_beep, car.Transform);
        if (car.IsDriving) return;
        // Whoever drums on the car does not hold it up.
        if (IsReadyToGo && sendOff is not { IsRunning: true })
        {
            Restart(ref day, SendOffCarRoutine());
            sendOff = day;
        }
        if (alarm.CurrentDayTime is not DayTime.Evening) return;
        if (car.seats.Find(static seat => seat.Attached is not null)?.Attached is not Tottle_ADAY next) return;
        next.Do(next.GetOff);
        if (kids.Contains(next)) pets.RunAlong();
    }

    void HandleFigTap(Tottle_ADAY tottle)
    {
        if (tottle.IsInCar)
        {
            tottle.IsTapHandled = true;
            HandleCarTap();
            return;
        }
        if (tottle.IsInside) return;
        if (alarm.CurrentDayTime is DayTime.Evening)
        {
            tottle.Do(tottle.GoHome);
            GoInWithOthers();
        }
        else if (alarm.CurrentDayTime is DayTime.Morning && !car.IsDriving && CanGetIn(tottle)) tottle.Do(tottle.GetIn);
    }

    /// <summary>Whoever has waited for the car goes in with the first.</summary>
    void GoInWithOthers()
    {
        if (WfhParent is { IsOutside: true, IsBusy: false, IsDragging: false }) WfhParent.Do(WfhParent.GoHome);
    }

    /// <summary>Who drives gets in last.</summary>
    bool CanGetIn(Tottle_ADAY tottle) =>
        kids.Contains(tottle) || tottle == OfficeParent && Array.TrueForAll(kids, static kid => kid.IsInCar);

    void HandleFigAttachedToCar()
    {
        if (alarm.CurrentDayTime is not DayTime.Morning || !OfficeParent.IsOutside) return;
        if (Array.TrueForAll(kids, static kid => kid.IsInCar)) OfficeParent.WaveAt(null);
    }

    void HandleFigHidden()
    {
        if (alarm.CurrentDayTime is not DayTime.Evening || !HasBegun || AreLightsOn || !IsEverybodyInside) return;
        door.CloseDoor();
        LightsOn();
        Sound.PlayIfIdle(SFX.hh_evening_dinner_loop);
    }

    void HandleCatDogTap(Animal_ADAY pet)
    {
        pets.React(pet);
        if (alarm.CurrentDayTime is DayTime.Evening) GoInWithOthers();
    }

    void LightsOn() => Light(true, SFX.hh_night_light_on);

    void LightsOff() => Light(false, SFX.hh_night_light_off);

    void Light(bool isOn, string sound)
    {
        if (AreLightsOn == isOn) return;
        Sound.PlayIfIdle(sound);
        foreach (var light in backLights) light.IsActive = isOn;
    }

    static bool IsAvailable(RoomTottle tottle) => tottle is { IsIdle: true, IsBusy: false };

    /// <summary>What sets one time of day apart from the others.</summary>
    /// <param name="Hours">Since the one before.</param>
    readonly record struct PartOfDay(int Hours, LightingPreset Lighting, string Ambience, string Tune, Func<IEnumerator<Wait>> Story);
}
