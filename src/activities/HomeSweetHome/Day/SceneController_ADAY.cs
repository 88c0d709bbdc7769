using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome;

/// <summary>
/// Day controller. A tap on the alarm clock advances the time of day. In the morning, the family gets into the car. At noon, only the pets
/// are in the garden. In the evening, everyone comes home. At night, the stars shine.
/// </summary>
public sealed class SceneController_ADAY : AbstractSceneController<SceneController_ADAY>
{
    public AlarmSystem_ADAY alarm = null!;
    public CarPathFollower_ADAY car = null!;
    public PassageDoor door = null!;
    public Tottle_ADAY[] parents = [];
    public Tottle_ADAY[] kids = [];
    public DayPets pets = null!;
    public LightingZone stage = null!;

    /// <summary>Lights inside the house, visible through the windows.</summary>
    public SceneObject[] backLights = [];

    public PassageDoor[] windows = [];
    public SceneObject sun = null!;

    /// <summary>Parent object of the moon and stars. Active at night.</summary>
    public SceneObject nightSky = null!;

    /// <summary>Flower that the youngest kid smells in the morning.</summary>
    public Transform flower = null!;

    /// <summary>Waypoint that leads the youngest kid around the car to the flower.</summary>
    public Transform flowerSpot = null!;

    /// <summary>Coffee mug that the driver takes to the car.</summary>
    public BaseProp coffeeMug = null!;

    /// <summary>Attach point for the coffee mug in the car.</summary>
    public AttachPoint carMugAttachPoint = null!;

    public ParticleSystem solarPanelChargingVFX = null!;

    /// <summary>Position of the home-working parent at the desk.</summary>
    public Transform wfhParentAfternoonPosition = null!;

    internal TransitionClock transitionClock = null!;

    readonly DayHints hints;
    readonly DayTimeSetup dayTimeSetup;
    readonly CarTrips carTrips;
    readonly HouseLights lights;

    // Coroutine of the events at the current time of day, such as the family leaving in the morning.
    Coroutine? story;

    // Coroutine of the transition to the next time of day.
    Coroutine? transition;

    bool isFirstTap = true;

    public SceneController_ADAY()
    {
        hints = new(this);
        dayTimeSetup = new(this);
        carTrips = new(this);
        lights = new(this);
        Schedule = new(this);
    }

    /// <summary>Parent who works from home today. The parents swap roles every morning.</summary>
    public Tottle_ADAY HomeWorkingParent => parents[0];

    /// <summary>Parent who drives to the office today. The parents swap roles every morning.</summary>
    public Tottle_ADAY OfficeParent => parents[1];

    public bool AreLightsOn => lights.AreOn;

    /// <summary>Whether the transition to the current time of day is complete.</summary>
    public bool IsTransitionComplete => transition is not { IsRunning: true };

    internal DaySchedule Schedule { get; }

    /// <summary>Family members who leave in the car: the kids and the driver.</summary>
    internal Tottle_ADAY[] Passengers => [.. kids, OfficeParent];

    internal Tottle_ADAY[] Family => [.. parents, .. kids];

    /// <summary>Whether the car can leave: it is morning, and all passengers are seated.</summary>
    internal bool IsReadyToGo => alarm.CurrentDayTime is DayTime.Morning && car is { IsFull: true, IsCarInScene: true };

    /// <summary>Whether all family members and both pets are in the house.</summary>
    bool IsEverybodyInside => Array.TrueForAll(Family, static person => person.IsInside)
        && Array.TrueForAll(pets.AllPets, static pet => pet.IsInside);

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        PlaySoundsOf(DayTime.Morning);
        car.ChargeCar();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        story?.Stop();
        transition?.Stop();
        RoomTottle[] figures = [.. Family, .. pets.AllPets];
        // Stops all figures where they are, until the player returns to the sub-scene.
        foreach (var figure in figures) figure.StopAllTasks();
        DayTimeSettings.StopSounds();
    }

    public override void HandleTimeOut() => hints.Show();

    protected override void Prepare()
    {
        alarm.Reset();
        isFirstTap = true;
        dayTimeSetup.Apply(DayTime.Morning);
    }

    protected override void OnStarted()
    {
        alarm.OnTap += _ => HandleAlarmTap();
        car.OnTap += _ => carTrips.HandleTap();
        foreach (var person in Family)
        {
            person.OnTap += _ => HandleFigTap(person);
            person.OnDragEnd += (_, _) => HandleFigDropped(person);
            person.hidingPoint.OnItemAttached += (_, _) => HandleFigHidden();
        }
        foreach (var pet in pets.AllPets)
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
        if (isFirstTap) BeginFirstMorning();
        else AdvanceTo(alarm.NextDayTime);
    }

    void BeginFirstMorning()
    {
        isFirstTap = false;
        StartTransition(DayTime.Morning, PlayFirstMorning());
    }

    void AdvanceTo(DayTime next)
    {
        alarm.animate(Schedule.GetSettings(next).HoursSincePrevious);
        StartTransition(next, new DayTransition(this, dayTimeSetup).ClockTransitionRoutine(next));
    }

    void StartTransition(DayTime next, IEnumerator<Wait> steps)
    {
        if (next is DayTime.Morning) SwapDrivers();
        alarm.CurrentDayTime = next;
        Restart(ref transition, steps);
    }

    /// <summary>
    /// Swaps the parents' roles, so that the other one drives and can be dragged into the car. The parent who stays at home cannot, because
    /// the player could not drag them out again.
    /// </summary>
    void SwapDrivers()
    {
        Array.Reverse(parents);
        HomeWorkingParent.RemoveAttachPoint(HomeWorkingParent.carSittingPosition);
        OfficeParent.AddAttachPoint(OfficeParent.carSittingPosition);
    }

    /// <summary>Coroutine that starts the first morning. Needs no cloud transition, because everyone is already in position.</summary>
    IEnumerator<Wait> PlayFirstMorning()
    {
        alarm.IsTouchable = false;
        BeginStory(DayTime.Morning);
        yield return Wait.Seconds(4);
        alarm.IsTouchable = true;
    }

    /// <summary>Starts the scripted events of a time of day, such as the family leaving in the morning.</summary>
    internal void BeginStory(DayTime time) => PlayStory(Schedule.GetSettings(time).Story());

    /// <summary>Starts a coroutine of scripted events in place of the current one, and returns it.</summary>
    internal Coroutine PlayStory(IEnumerator<Wait> events) => Restart(ref story, events);

    /// <summary>Stops the scripted events and looping sounds of the current time of day.</summary>
    internal void EndStory()
    {
        story?.Stop();
        DayTimeSettings.StopSounds();
    }

    internal void PlaySoundsOf(DayTime time)
    {
        if (IsActiveScene) Schedule.GetSettings(time).PlaySounds();
    }

    void HandleFigTap(Tottle_ADAY person)
    {
        if (person.IsInCar)
        {
            person.IsTapHandled = true;
            carTrips.HandleTap();
            return;
        }
        if (person.IsInside) return;
        switch (alarm.CurrentDayTime)
        {
            case DayTime.Evening:
                person.StartTaskOnTap(person.GoHome);
                SendHomeWorkingParentInside();
                break;
            case DayTime.Morning when !car.IsDriving && CanGetIn(person):
                person.StartTaskOnTap(person.GetIn);
                break;
        }
    }

    /// <summary>Makes a passenger who was dropped on the car beside their own seat get in, instead of staying hidden behind it.</summary>
    void HandleFigDropped(Tottle_ADAY person)
    {
        bool canGetIn = alarm.CurrentDayTime is DayTime.Morning && !car.IsDriving && person.IsOutside && Passengers.Contains(person);
        if (canGetIn && car.IsInFrontOf(person)) person.StartTask(person.GetIn);
    }

    /// <summary>Makes the home-working parent go into the house, unless busy. Called in the evening when someone else goes in.</summary>
    void SendHomeWorkingParentInside()
    {
        if (HomeWorkingParent is { IsOutside: true, IsBusy: false, IsDragging: false })
            HomeWorkingParent.StartTaskOnTap(HomeWorkingParent.GoHome);
    }

    /// <summary>Whether a family member can get into the car. The driver has to wait until all kids are in.</summary>
    bool CanGetIn(Tottle_ADAY person) =>
        kids.Contains(person) || (person == OfficeParent && Array.TrueForAll(kids, static kid => kid.IsInCar));

    void HandleFigAttachedToCar()
    {
        if (alarm.CurrentDayTime is not DayTime.Morning || !OfficeParent.IsOutside) return;
        if (Array.TrueForAll(kids, static kid => kid.IsInCar)) OfficeParent.WaveAtCamera();
    }

    /// <summary>
    /// Turns on the lights for dinner once everyone is inside in the evening. Called whenever a family member or pet has gone into the
    /// house.
    /// </summary>
    void HandleFigHidden()
    {
        if (alarm.CurrentDayTime is not DayTime.Evening || !IsTransitionComplete || AreLightsOn || !IsEverybodyInside) return;
        door.CloseDoor();
        LightsOn();
        Sound.PlayIfIdle(SFX.hh_evening_dinner_loop);
    }

    /// <summary>Makes the family members inside the house wave. Called when the player has opened a window.</summary>
    void WaveFromInside()
    {
        ResetTimeout();
        foreach (var person in Family)
        {
            if (!person.IsOutside && !person.IsInCar) person.WaveAtCamera();
        }
    }

    void HandleCatDogTap(Animal_ADAY pet)
    {
        pets.ReactToTap(pet);
        if (alarm.CurrentDayTime is DayTime.Evening) SendHomeWorkingParentInside();
    }

    internal void LightsOn() => lights.TurnOn();

    internal void LightsOff() => lights.TurnOff();

    internal void PlaceMug(AttachPoint attachPoint)
    {
        coffeeMug.Detach();
        coffeeMug.AttachToPoint(attachPoint);
    }
}
