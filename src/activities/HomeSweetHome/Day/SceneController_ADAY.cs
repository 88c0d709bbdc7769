using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome;

/// <summary>
/// A day of the family. The clock moves it on: in the morning they get into the car, at noon the pets have the garden, in the evening all come
/// home, and at night the stars are out.
/// </summary>
public sealed class SceneController_ADAY : AbstractSceneController<SceneController_ADAY>
{
    const float Shut = 1, Swap = 1.3f, Open = 2.25f, Opened = 3;

    static readonly ValueId amount = "_Amount";

    static readonly string[] loops =
    [
        SFX.hh_ambience_ditl_morning_loop, SFX.hh_ambience_ditl_day_loop, SFX.hh_ambience_ditl_evening_loop, SFX.hh_ambience_ditl_night_loop,
        SFX.hh_dayinthelife_morning_loop, SFX.hh_dayinthelife_day_loop, SFX.hh_dayinthelife_evening_loop, SFX.hh_twinkle_twinkle_fromhouse_loop,
        SFX.hh_keyboard_typing_fromhouse_loop, SFX.hh_night_snoring_sequence, SFX.hh_evening_dinner_loop, SFX.hh_car_electric_charging_loop,
    ];

    public AlarmSystem_ADAY alarm = null!;
    public CarPathFollower_ADAY car = null!;
    public PassageDoor door = null!;
    public Tottle_ADAY[] parents = [], kids = [];
    public Animal_ADAY dog = null!, cat = null!;
    public Stage stage = null!;

    /// <summary>What shines in the windows, the sun, and what comes out at night.</summary>
    public SceneObject[] backLights = [];

    public PassageDoor[] windows = [];
    public SceneObject sun = null!, night = null!;

    /// <summary>Somebody always stops to smell it.</summary>
    public Transform flower = null!;

    /// <summary>Whoever drives brings it along.</summary>
    public BaseProp coffeeMug = null!;

    public AttachPoint carMugAttachPoint = null!;
    public ParticleSystem solarPanelChargingVFX = null!;

    /// <summary>Where whoever stays at home works, and where the cat strolls at night.</summary>
    public Transform wfhParentAfternoonPosition = null!;

    public Transform[] catNightPath = [];

    /// <summary>From behind which things the dog pops up.</summary>
    public Transform[] dogPBPoints = [];

    public ParticleSystem dogMagic = null!;

    /// <summary>Shown on the cloud while time flies.</summary>
    public SceneObject transitionClock = null!;

    public Transform[] transitionHands = [];

    Routine? day, sendOff, cover, following;
    bool isFirstTap = true;
    int peek;

    /// <summary>They take turns.</summary>
    public Tottle_ADAY WfhParent => parents[0];

    public Tottle_ADAY OfficeParent => parents[1];

    public bool AreLightsOn => backLights[0].IsActive;

    public bool IsEverybodyInside => Array.TrueForAll(Family, static one => one.IsInside) && dog.IsInside && cat.IsInside;

    /// <summary>The clock has been tapped, and everybody is where the new time of day begins.</summary>
    public bool HasBegun => cover is not { IsRunning: true };

    Tottle_ADAY[] Family => [.. parents, .. kids];

    Animal_ADAY[] Pets => [dog, cat];

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        Hear(DayTime.Morning);
        car.ChargeCar();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        day?.Stop();
        cover?.Stop();
        foreach (var one in Family) one.Rest();
        foreach (var pet in Pets) pet.Rest();
        Hush();
    }

    public override void HandleTimeOut()
    {
        // In the evening also whoever sits in the car, and at last the pets.
        RoomTottle? waiting = alarm.CurrentDayTime switch
        {
            DayTime.Morning => Array.Find([.. kids, OfficeParent], static one => one.IsOut && HasTime(one)),
            DayTime.Evening => Array.Find([WfhParent, .. kids, OfficeParent], static one => !one.IsInside && HasTime(one))
                ?? (RoomTottle?)Array.Find(Pets, static pet => !pet.IsInside && HasTime(pet)),
            _ => null,
        };
        if (waiting is not null) waiting.WaveAt(null);
        else if (alarm.CurrentDayTime is DayTime.Morning && car is { IsFull: true, IsCarInScene: true }) foreach (var kid in kids) kid.WaveAt(null);
        else alarm.Wobble();
    }

    /// <summary>Those who are in the house look out of the window.</summary>
    public void WaveFromInside()
    {
        ResetTimeout();
        foreach (var one in Family)
            if (!one.IsOut && !one.IsInCar) one.WaveAt(null);
    }

    protected override void Prepare()
    {
        alarm.Reset();
        isFirstTap = true;
        Place(DayTime.Morning);
    }

    protected override void OnStarted()
    {
        alarm.OnTap += _ => HandleAlarmTap();
        car.OnTap += _ => HandleCarTap();
        foreach (var one in Family)
        {
            one.OnTap += _ => HandleFigTap(one);
            one.hidingPoint.OnItemAttached += (_, _) => HandleFigHidden();
        }
        foreach (var pet in Pets)
        {
            pet.OnTap += _ => HandleCatDogTap(pet);
            pet.OnDragBegin += (_, _) => HandlePetDragBegin(pet);
            pet.OnDragEnd += (_, _) => HandlePetDragEnd(pet);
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
        if (!isFirstTap) alarm.animate(next switch { DayTime.Morning => 8, DayTime.Noon => 5, DayTime.Evening => 4, _ => 7 });
        if (next is DayTime.Morning) Array.Reverse(parents);
        alarm.CurrentDayTime = next;
        Restart(ref cover, ClockTransitionRoutine(next));
        isFirstTap = false;
    }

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
        var eye = Camera.Of(this);
        var cloud = new PaintMaterial(Covers.Wipe);
        try
        {
            Sound.PlayOnce(SFX.hh_ui_clock_fastforward);
            cloud.Values.Set(amount, 1);
            eye.Overlay = cloud;
            yield return Over(Shut, share => cloud.Values.Set(amount, 1 - 1.25f * share));
            transitionClock.IsActive = true;
            Over(Open - Shut, share =>
            {
                transitionClock.Transform.LocalScale = new(Easing.Back.Out(MathF.Min(4 * share, 1)) * MathF.Min(6 * (1 - share), 1) + .001f);
                transitionHands[0].LocalAngles = new(0, 0, -150 * share);
                transitionHands[1].LocalAngles = new(0, 0, -1080 * share);
            });
            yield return Wait.Seconds(Swap - Shut);
            day?.Stop();
            Hush();
            Place(next);
            yield return Wait.Seconds(Open - Swap);
            Hear(next);
            Begin(next);
            transitionClock.IsActive = false;
            yield return Over(Opened - Open, share => cloud.Values.Set(amount, 1.25f * share - .25f));
        }
        finally
        {
            transitionClock.IsActive = false;
            if (eye.IsAlive() && eye.Overlay == cloud) eye.Overlay = null;
            alarm.IsTouchable = true;
        }
    }

    /// <summary>Everybody and everything stands where that time of day begins.</summary>
    void Place(DayTime time)
    {
        stage.Mood = time switch
        {
            DayTime.Morning => Moods.Morning, DayTime.Noon => Moods.Day, DayTime.Evening => Moods.Golden, _ => Moods.Night,
        };
        sun.IsActive = time is DayTime.Noon;
        night.IsActive = time is DayTime.Night;
        door.CloseDoor(isSilent: true);
        foreach (var window in windows) window.CloseDoor(isSilent: true);
        PutMug(carMugAttachPoint);
        coffeeMug.Object.IsActive = time is not DayTime.Night;
        LightsOff();
        car.PutAt(isHome: time is DayTime.Morning or DayTime.Night);
        foreach (var one in Family) one.HideTottle();
        // They are away with it, or come home in it.
        if (time is DayTime.Noon or DayTime.Evening) foreach (var one in (Tottle_ADAY[])[.. kids, OfficeParent]) one.SitInCar();
        dog.AppearAt(time is DayTime.Night ? dogPBPoints[peek = 0] : dog.initialPosition, isAsleep: time is DayTime.Morning or DayTime.Noon);
        cat.AppearAt(cat.initialPosition, isAsleep: time is not DayTime.Evening);
        if (time is DayTime.Noon) WfhParent.AppearAt(wfhParentAfternoonPosition);
        if (time is DayTime.Evening) WfhParent.AppearAt(WfhParent.figHouseStartPosition);
    }

    void Hear(DayTime time)
    {
        if (!IsActiveScene) return;
        var (around, tune) = time switch
        {
            DayTime.Morning => (SFX.hh_ambience_ditl_morning_loop, SFX.hh_dayinthelife_morning_loop),
            DayTime.Noon => (SFX.hh_ambience_ditl_day_loop, SFX.hh_dayinthelife_day_loop),
            DayTime.Evening => (SFX.hh_ambience_ditl_evening_loop, SFX.hh_dayinthelife_evening_loop),
            _ => (SFX.hh_ambience_ditl_night_loop, SFX.hh_twinkle_twinkle_fromhouse_loop),
        };
        Sound.PlayOnce(around);
        if (BackgroundMusic.IsAllowed) Sound.PlayOnce(tune);
    }

    static void Hush()
    {
        foreach (string loop in loops) Sound.FadeOut(loop, .3f);
    }

    void Begin(DayTime time) => Restart(ref day, time switch
    {
        DayTime.Morning => MorningRoutine(),
        DayTime.Noon => AfternoonRoutine(),
        DayTime.Evening => EveningRoutine(),
        _ => NightRoutine(),
    });

    IEnumerator<Wait> MorningRoutine()
    {
        car.ChargeCar();
        Sound.PlayOnce(SFX.hh_mobbi_rooster);
        cat.OpenEyes();
        dog.OpenEyes();
        var driver = OfficeParent;
        PutMug(driver.Object.The(Hold.RightHand).The<PropHoldPoint>());
        yield return End(driver.Do(errand => ComeToCar(errand, driver)));
        PutMug(carMugAttachPoint);
        string[] calls = [VO.hh_parent_callingchild01, VO.hh_parent_callingchild02, VO.hh_parent_callingchild03];
        for (int i = 0; i < kids.Length; i++)
        {
            Sound.PlayOnce(calls[i], driver.Transform);
            driver.CallingAnimation(1);
            yield return Wait.Seconds(1);
            driver.CallingAnimation(0);
            driver.WhenIdle(driver.TurnToCamera);
            var kid = kids[i];
            kid.Do(errand => ComeOutAndPlay(errand, kid));
            yield return Wait.Seconds(2.4f);
        }
        var stays = WfhParent;
        yield return End(stays.Do(stays.ComeOut));
    }

    IEnumerator<Wait> ComeToCar(Errand errand, Tottle_ADAY driver)
    {
        yield return Wait.For(driver.ComeOut(errand));
        yield return errand.Seek(driver.carGetOffPoint, .2f, doRun: true);
        yield return errand.TurnTo(door.Transform);
    }

    /// <summary>The dog runs ahead of the second, and the third has time for the cat and for flowers.</summary>
    IEnumerator<Wait> ComeOutAndPlay(Errand errand, Tottle_ADAY kid)
    {
        yield return Wait.For(kid.ComeOut(errand));
        if (kid == kids[2])
        {
            yield return errand.Seek(cat.Transform, 1);
            yield return Wait.Seconds(2);
            yield return errand.Seek(flower, 1);
            Sound.PlayOnce(VO.hh_tottle_sniffing, kid.Transform);
            yield break;
        }
        if (kid == kids[1] && !dog.IsDragging) dog.Do(run => dog.RunAlong(run, 0));
        yield return Wait.For(kid.RunAbout(errand));
    }

    /// <summary>First it teases the other; then both run until they are tired.</summary>
    static IEnumerator<Wait> Tease(Errand errand, Animal_ADAY pet, Animal_ADAY other)
    {
        pet.OpenEyes();
        yield return errand.Seek(other.Transform, 1.2f);
        other.OpenEyes();
        other.Freak();
        yield return errand.Gesture(pet.Laugh);
        if (!other.IsDragging) other.Do(run => other.Chase(run, 1));
        yield return Wait.For(pet.Chase(errand, 0));
    }

    void PutMug(AttachPoint place)
    {
        coffeeMug.Detach();
        coffeeMug.AttachToPoint(place);
    }

    IEnumerator<Wait> SendOffCarRoutine()
    {
        Sound.PlayOnce(SFX.hh_car_electric_start_rev, car.Transform);
        WfhParent.WaveAt(null);
        yield return Wait.Seconds(.5f);
        car.FollowExitPath(() => { });
        yield return Wait.Seconds(2);
        // Who has not come out yet waves from the window.
        if (WfhParent.IsOut) yield return End(WfhParent.Do(WfhParent.GoHome));
        door.CloseDoor();
    }

    IEnumerator<Wait> AfternoonRoutine()
    {
        solarPanelChargingVFX.Play();
        Sound.PlayOnce(SFX.hh_keyboard_typing_fromhouse_loop, wfhParentAfternoonPosition);
        yield break;
    }

    IEnumerator<Wait> EveningRoutine()
    {
        solarPanelChargingVFX.Stop();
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
        Sound.PlayOnce(SFX.hh_car_electric_beep, car.Transform);
        if (car.IsDriving) return;
        // Whoever drums on the car does not hold it up.
        if (alarm.CurrentDayTime is DayTime.Morning && car is { IsFull: true, IsCarInScene: true } && sendOff is not { IsRunning: true })
        {
            Restart(ref day, SendOffCarRoutine());
            sendOff = day;
        }
        if (alarm.CurrentDayTime is not DayTime.Evening || car.seats.Find(static seat => seat.Attached is not null)?.Attached is not Tottle_ADAY next) return;
        next.Do(next.GetOff);
        for (int i = 0; i < Pets.Length; i++)
        {
            var (pet, delay) = (Pets[i], 1f + i);
            if (pet is { IsInside: false, IsBusy: false, IsDragging: false } && kids.Contains(next)) pet.Do(errand => pet.RunAlong(errand, delay));
        }
    }

    void HandleFigTap(Tottle_ADAY one)
    {
        if (one.IsInCar)
        {
            one.IsTapHandled = true;
            HandleCarTap();
            return;
        }
        if (one.IsInside) return;
        if (alarm.CurrentDayTime is DayTime.Evening)
        {
            one.Do(one.GoHome);
            GoInWithOthers();
        }
        else if (alarm.CurrentDayTime is DayTime.Morning && !car.IsDriving && MayGetIn(one)) one.Do(one.GetIn);
    }

    /// <summary>Whoever has waited for the car goes in with the first.</summary>
    void GoInWithOthers()
    {
        if (WfhParent is { IsOut: true, IsBusy: false, IsDragging: false }) WfhParent.Do(WfhParent.GoHome);
    }

    /// <summary>Who drives gets in last.</summary>
    bool MayGetIn(Tottle_ADAY one) => kids.Contains(one) || one == OfficeParent && Array.TrueForAll(kids, static kid => kid.IsInCar);

    void HandleFigAttachedToCar()
    {
        if (alarm.CurrentDayTime is DayTime.Morning && Array.TrueForAll(kids, static kid => kid.IsInCar) && OfficeParent.IsOut) OfficeParent.WaveAt(null);
    }

    void HandleFigHidden()
    {
        if (alarm.CurrentDayTime is not DayTime.Evening || !HasBegun || AreLightsOn || !IsEverybodyInside) return;
        door.CloseDoor();
        LightsOn();
        Sound.PlayOnce(SFX.hh_evening_dinner_loop);
    }

    void HandleCatDogTap(Animal_ADAY pet)
    {
        var other = OtherThan(pet);
        switch (alarm.CurrentDayTime)
        {
            case DayTime.Noon:
                pet.Do(errand => Tease(errand, pet, other));
                break;
            case DayTime.Evening:
                pet.Do(pet.GoHome);
                GoInWithOthers();
                break;
            case DayTime.Night when pet == cat:
                cat.OpenEyes();
                cat.Do(errand => cat.Stroll(errand, catNightPath));
                break;
            case DayTime.Night: PopUp(); break;
            default: pet.OpenEyes(); break;
        }
    }

    Animal_ADAY OtherThan(Animal_ADAY pet) => pet == cat ? dog : cat;

    /// <summary>At noon it is not let out of sight.</summary>
    void HandlePetDragBegin(Animal_ADAY pet)
    {
        pet.OpenEyes();
        if (alarm.CurrentDayTime is not DayTime.Noon) return;
        var other = OtherThan(pet);
        After(ref following, 1, () =>
        {
            if (!other.IsDragging) other.Do(errand => other.Follow(errand, pet));
        });
    }

    void HandlePetDragEnd(Animal_ADAY pet)
    {
        following?.Stop();
        if (alarm.CurrentDayTime is not DayTime.Noon) return;
        foreach (var one in Pets)
            if (!one.IsDragging) one.WhenIdle(() => one.Do(errand => one.GoBack(errand, sleeps: true)));
    }

    /// <summary>The dog is gone, and looks out from behind something else.</summary>
    void PopUp()
    {
        peek = (peek + 1) % dogPBPoints.Length;
        dog.AppearAt(dogPBPoints[peek], isAsleep: false);
        dogMagic.Transform.Position = dogPBPoints[peek].Position.Add(y: .8f);
        dogMagic.Play();
        Sound.PlayOnce(SFX.default_starAppear, dog.Transform);
        dog.Laugh();
    }

    void LightsOn() => Light(true, SFX.hh_night_light_on);

    void LightsOff() => Light(false, SFX.hh_night_light_off);

    void Light(bool isOn, string sound)
    {
        if (AreLightsOn == isOn) return;
        Sound.PlayOnce(sound);
        foreach (var light in backLights) light.IsActive = isOn;
    }

    static bool HasTime(RoomTottle one) => one is { IsIdle: true, IsBusy: false };

    static Wait End(Errand errand) => Wait.Until(() => !errand.IsRunning);
}
