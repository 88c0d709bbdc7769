namespace Mobbi.FireRescue.Tests;

sealed class WakeUpRound() : Round("FireRescue/WakeUp")
{
    WakeUpSceneController station = null!;

    protected override void Play()
    {
        station = The<WakeUpSceneController>();
        var truck = station.fireTruck;
        if (station.IsSounding) Ring("it is quiet", false);
        WaitUntil("the engine is at home", () => truck.CurrentState == WakeUpFireTruck.FireTruckState.Idle, LongPatience);
        WaitUntil("all are upstairs", () => station.sceneTottles.All(fig => fig.IsIdle || fig.IsSleeping));
        Wait(4);
        Show("The brigade sleeps");

        var slid = Watch(() => station.sceneTottles.Any(fig => fig.IsOnSlide));
        Ring("the alarm sounds", true);
        Wait(.7f);
        Show("Up, up, up!");
        WaitUntil("somebody slides", slid);
        Wait(.6f);
        Show("Down the slide");
        Until("the door is open", () => station.IsFireTruckDoorOpened, () => Tap(station.fireTruckDoor));
        Show("The way is free");
        Until("the engine sets out", () => truck.IsDriving || truck.CurrentState != WakeUpFireTruck.FireTruckState.Idle, () => Tap(truck));
        Wait(1);
        Show("Off to the fire");
        WaitUntil("it has left", () => !truck.IsDriving && truck.CurrentState == WakeUpFireTruck.FireTruckState.GoingOnRescue);
        Ring("it is quiet", false);
        Wait(1.5f);
        Show("All go home");
        Reward("the engine is parked, and the brigade is back upstairs",
            () => truck.CurrentState == WakeUpFireTruck.FireTruckState.Idle && station.sceneTottles.All(fig => fig.IsUpstairs && fig.IsAttached));
    }

    void Ring(string wanted, bool isSounding) => Until(wanted, () => station.IsSounding == isSounding, () => Tap(station.alarm));
}
