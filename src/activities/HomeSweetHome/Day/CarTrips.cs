using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome;

/// <summary>Tap handling for the family's car, which departs in the morning and drops off its passengers in the evening.</summary>
sealed class CarTrips(SceneController_ADAY home)
{
    /// <summary>Coroutine of the car's latest morning departure, or null if there has been none.</summary>
    Coroutine? departure;

    CarPathFollower_ADAY Car => home.car;

    Tottle_ADAY HomeWorkingParent => home.HomeWorkingParent;

    bool IsDeparting => departure is { IsRunning: true };

    /// <summary>
    /// Responds to a tap on the car. In the morning, the car departs if everyone is seated. In the evening, one passenger gets out.
    /// </summary>
    public void HandleTap()
    {
        home.ResetTimeout();
        Sound.PlayIfIdle(SFX.hh_car_electric_beep, Car.Transform);
        if (Car.IsDriving) return;
        if (home.IsReadyToGo && !IsDeparting) departure = home.PlayStory(SendOffCarRoutine());
        if (home.alarm.CurrentDayTime is DayTime.Evening) LetPassengerGetOff();
    }

    IEnumerator<Wait> SendOffCarRoutine()
    {
        Sound.PlayIfIdle(SFX.hh_car_electric_start_rev, Car.Transform);
        HomeWorkingParent.WaveAtCamera();
        yield return Wait.Seconds(.5f);
        Car.FollowExitPath();
        yield return Wait.Seconds(2);
        // A parent who is still inside only waves from the window, and does not have to go in.
        if (HomeWorkingParent.IsOutside) yield return HomeWorkingParent.StartTask(HomeWorkingParent.GoHome).WaitForEnd();
        home.door.CloseDoor();
    }

    void LetPassengerGetOff()
    {
        // A passenger who is about to jump out is busy, but still seated.
        var nextSeat = Car.seats.Find(static seat => seat.Attached is Tottle_ADAY { IsBusy: false });
        if (nextSeat?.Attached is not Tottle_ADAY passenger) return;
        passenger.StartTask(passenger.GetOff);
        if (home.kids.Contains(passenger)) home.pets.RunWithChildren();
    }
}
