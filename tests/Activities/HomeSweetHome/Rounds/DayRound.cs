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
        TurnTo(DayTime.Night);
        TurnTo(DayTime.Morning);
        SendOff();
        TurnTo(DayTime.Noon);
        Chase();
        TurnTo(DayTime.Evening);
        ComeHome();
        TurnTo(DayTime.Night);
        Peek();
    }

    void TurnTo(DayTime time)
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

    void SendOff()
    {
        bool isShown = false;
        PauseSometimes();
        Until("all sit in the car", () => home.car.IsFull, () =>
        {
            if (home.kids.FirstOrDefault(kid => IsWaiting(kid)) is { } child) Tap(child);
            else if (IsWaiting(home.OfficeParent)) Tap(home.OfficeParent);
            Wait(1.2f);
            if (!isShown && home.kids.Count(static kid => kid.IsInCar) == 2) Show("Two are in");
            isShown |= home.kids.Count(static kid => kid.IsInCar) == 2;
        });
        Show("All are in");
        PauseSometimes();
        Until("the car sets out", () => home.car.IsDriving, () => Tap(home.car));
        Wait(1.6f);
        Show("Bye-bye!");
        Reward("the car is gone", () => !home.car.IsCarInScene);
    }

    void Chase()
    {
        var woken = Watch(() => home.pets.cat.IsBusy && home.pets.dog.IsBusy);
        Until("the pets run", woken, () => Tap(AnyOf(home.pets.cat, home.pets.dog)));
        Wait(2.5f);
        Show("Catch me!");
        Reward("both sleep again", () => home.pets.cat.IsAsleep && home.pets.dog.IsAsleep, atMost: 60);
    }

    void ComeHome()
    {
        WaitUntil("the car is home", () => !home.car.IsDriving && home.car.IsCarInScene);
        PauseSometimes();
        Until("all are inside", () => home.AreLightsOn, () =>
        {
            if (home.car.seats.Exists(static seat => seat.Attached is not null)) Tap(home.car);
            else if (home.kids.Concat(home.parents).FirstOrDefault(tottle => IsWaiting(tottle)) is { } tottle) Tap(tottle);
            else if (new[] { home.pets.dog, home.pets.cat }
                .FirstOrDefault(pet => !pet.IsInside && pet.IsTappable && CanTouch(pet)) is { } pet) Tap(pet);
            Wait(1);
            if (home.kids.Count(static kid => kid.IsOutside) == 2) Show("Home again");
        });
        Reward("dinner is ready", () => home.AreLightsOn);
    }

    void Peek()
    {
        WaitUntil("the lights are out", () => !home.AreLightsOn);
        var position = home.pets.dog.Transform.Position;
        Until("the dog is elsewhere", () => Vector3.Distance(home.pets.dog.Transform.Position, position) > .5f, () => Tap(home.pets.dog));
        Wait(.3f);
        Show("Peek-a-boo!");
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
