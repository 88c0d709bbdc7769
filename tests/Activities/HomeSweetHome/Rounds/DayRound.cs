using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome.Tests;

/// <summary>
/// Automated playthrough of a whole day at home: the family leaves by car, the pets run at noon, everyone returns for dinner, and the dog
/// hides in the dark.
/// </summary>
sealed class DayRound() : Round("HomeSweetHome/Day")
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
        Until($"it is {time}", () => home.alarm.CurrentDayTime == time && home.HasBegun && home.alarm.IsTouchable, () =>
        {
            if (home.alarm.IsTouchable && CanTouch(home.alarm)) Tap(home.alarm);
            Wait(1.5f);
            if (!home.HasBegun) Show("Time flies");
            Wait(1);
        });
        Show($"{time}");
    }

    void SendFamilyOff()
    {
        bool isShown = false;
        PauseSometimes();
        Until("all sit in the car", () => home.car.IsFull, () =>
        {
            TapNextPassenger();
            Wait(1.2f);
            bool areTwoInCar = home.kids.Count(static kid => kid.IsInCar) == 2;
            if (!areTwoInCar || isShown) return;
            Show("Two are in");
            isShown = true;
        });
        Show("All are in");
        PauseSometimes();
        Until("the car sets out", () => home.car.IsDriving, () => Tap(home.car));
        Wait(1.6f);
        Show("Bye-bye!");
        Reward("the car is gone", () => !home.car.IsCarInScene);
    }

    // Taps a child who is not in the car yet, or the driver if there is none.
    void TapNextPassenger()
    {
        var waitingKid = Array.Find(home.kids, IsWaiting);
        if (waitingKid is not null) Tap(waitingKid);
        else if (IsWaiting(home.OfficeParent)) Tap(home.OfficeParent);
    }

    void WakePets()
    {
        var areRunning = Watch(() => home.pets.cat.IsBusy && home.pets.dog.IsBusy);
        Until("the pets run", areRunning, () => Tap(AnyOf(home.pets.cat, home.pets.dog)));
        Wait(2.5f);
        Show("Catch me!");
        Reward("both sleep again", () => home.pets.cat.IsAsleep && home.pets.dog.IsAsleep, atMost: 60);
    }

    void BringEveryoneHome()
    {
        WaitUntil("the car is home", () => !home.car.IsDriving && home.car.IsCarInScene);
        PauseSometimes();
        Until("all are inside", () => home.AreLightsOn, () =>
        {
            SendNextFigureInside();
            Wait(1);
            if (home.kids.Count(static kid => kid.IsOutside) == 2) Show("Home again");
        });
        Reward("dinner is ready", () => home.AreLightsOn);
    }

    // Taps the car while somebody sits in it, then a person outside the house, and finally a pet.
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
        Until("the dog is elsewhere", () => Vector3.Distance(dog.Transform.Position, hidingPlace) > .5f, () => Tap(dog));
        Wait(.3f);
        Show("Peek-a-boo!");
    }

    void WatchCatAndStars()
    {
        if (CanTouch(home.pets.cat)) Tap(home.pets.cat);
        Wait(1.5f);
        Show("The cat goes for a walk");
        Tap(AnyOf(All<Star_ADAY>().FindAll(star => CanTouch(star))));
        Wait(1);
        Show("A star");
    }

    // In some runs, waits for the hint.
    void PauseSometimes() => Wait(AnyOf(0, 0, 9));

    bool IsWaiting(Tottle_ADAY tottle) => tottle.IsOutside && tottle.IsTappable && CanTouch(tottle);
}
