using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome.Tests;

/// <summary>
/// Automated playthrough of a whole day at home: the family leaves by car, the pets run about at noon, everyone returns for dinner, and the
/// dog hides in the dark.
/// </summary>
sealed class DayPlaythrough() : Playthrough("HomeSweetHome/Day")
{
    SceneController_ADAY home = null!;

    protected override void Play()
    {
        home = Require<SceneController_ADAY>();
        TurnClockTo(DayTime.Night);
        TurnClockTo(DayTime.Morning);
        SendFamilyOff();
        TurnClockTo(DayTime.Noon);
        WakePets();
        TurnClockTo(DayTime.Evening);
        BringEveryoneHome();
        TurnClockTo(DayTime.Night);
        PlayPeekaboo();
        WatchCatAndStars();
    }

    void TurnClockTo(DayTime time)
    {
        RepeatUntil($"it is {time}", () => home.alarm.CurrentDayTime == time && home.IsTransitionComplete && home.alarm.IsTouchable, () =>
        {
            if (home.alarm.IsTouchable && CanTouch(home.alarm)) Tap(home.alarm);
            Wait(1.5f);
            if (!home.IsTransitionComplete) TakeScreenshot("Time flies");
            Wait(1);
        });
        TakeScreenshot($"{time}");
    }

    void SendFamilyOff()
    {
        bool isShown = false;
        PauseSometimes();
        RepeatUntil("all sit in the car", () => home.car.IsFull, () =>
        {
            TapNextPassenger();
            Wait(1.2f);
            bool areTwoInCar = home.kids.Count(static kid => kid.IsInCar) == 2;
            if (!areTwoInCar || isShown) return;
            TakeScreenshot("Two are in");
            isShown = true;
        });
        TakeScreenshot("All are in");
        PauseSometimes();
        RepeatUntil("the car sets out", () => home.car.IsDriving, () => Tap(home.car));
        Wait(1.6f);
        TakeScreenshot("Bye-bye!");
        WaitForReward("the car is gone", () => !home.car.IsCarInScene);
    }

    // Taps a child who is not in the car yet, or the driver if all children are in the car.
    void TapNextPassenger()
    {
        var waitingKid = Array.Find(home.kids, IsWaiting);
        if (waitingKid is not null) Tap(waitingKid);
        else if (IsWaiting(home.OfficeParent)) Tap(home.OfficeParent);
    }

    void WakePets()
    {
        var areRunning = Watch(() => home.pets.cat.IsBusy && home.pets.dog.IsBusy);
        RepeatUntil("the pets run", areRunning, () => Tap(PickRandom(home.pets.cat, home.pets.dog)));
        Wait(2.5f);
        TakeScreenshot("Catch me!");
        WaitForReward("both sleep again", () => home.pets.cat.IsAsleep && home.pets.dog.IsAsleep, timeout: 60);
    }

    void BringEveryoneHome()
    {
        WaitUntil("the car is home", () => !home.car.IsDriving && home.car.IsCarInScene);
        PauseSometimes();
        RepeatUntil("all are inside", () => home.AreLightsOn, () =>
        {
            SendNextFigureInside();
            Wait(1);
            if (home.kids.Count(static kid => kid.IsOutside) == 2) TakeScreenshot("Home again");
        });
        WaitForReward("dinner is ready", () => home.AreLightsOn);
    }

    // Taps the next figure that is not in the house: somebody in the car, then a person outside, and finally a pet.
    void SendNextFigureInside()
    {
        if (home.car.seats.Exists(static seat => seat.Attached is not null))
        {
            Tap(home.car);
            return;
        }
        var person = home.kids.Concat(home.parents).FirstOrDefault(IsWaiting);
        if (person is not null)
        {
            Tap(person);
            return;
        }
        var pet = Array.Find(home.pets.AllPets, pet => !pet.IsInside && pet.IsTappable && CanTouch(pet));
        if (pet is not null) Tap(pet);
    }

    void PlayPeekaboo()
    {
        WaitUntil("the lights are out", () => !home.AreLightsOn);
        var dog = home.pets.dog;
        var hidingPlace = dog.Transform.Position;
        RepeatUntil("the dog is elsewhere", () => Vector3.Distance(dog.Transform.Position, hidingPlace) > .5f, () => Tap(dog));
        Wait(.3f);
        TakeScreenshot("Peek-a-boo!");
    }

    void WatchCatAndStars()
    {
        if (CanTouch(home.pets.cat)) Tap(home.pets.cat);
        Wait(1.5f);
        TakeScreenshot("The cat goes for a walk");
        Tap(PickRandom(FindAll<Star_ADAY>().FindAll(star => CanTouch(star))));
        Wait(1);
        TakeScreenshot("A star");
    }

    // Sometimes waits for the idle prompt.
    void PauseSometimes() => Wait(PickRandom(0, 0, 9));

    bool IsWaiting(Tottle_ADAY tottle) => tottle.IsOutside && tottle.IsTappable && CanTouch(tottle);
}
