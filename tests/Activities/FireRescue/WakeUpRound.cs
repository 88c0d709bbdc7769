using static Mobbi.FireRescue.WakeUpFireTruck.FireTruckState;

namespace Mobbi.FireRescue.Tests;

/// <summary>Pizza, alarm, slide, engine, all-clear, and a dream.</summary>
sealed class WakeUpRound() : Round("FireRescue/WakeUp")
{
    WakeUpSceneController station = null!;

    bool IsAtRest => station.fireTruck.CurrentState == Idle && station.sceneTottles.All(static fig => fig.IsUpstairs && fig.IsAttached);

    protected override void Play()
    {
        station = The<WakeUpSceneController>();
        Until("it is quiet", () => !station.IsSounding, () => Tap(station.alarm));
        WaitUntil("the engine is at home", () => station.fireTruck.CurrentState == Idle, LongPatience);
        HandOutPizza();
        SoundAlarm();
        SendEngine();
        Until("it is quiet", () => !station.IsSounding, () => Tap(station.alarm));
        Wait(1.2f);
        Show("All go home");
        Dream();
        Reward("the engine is parked, and the brigade upstairs", () => IsAtRest, LongPatience);
    }

    void HandOutPizza()
    {
        var baker = station.pizzaDude;
        Until("the baker is here", () => baker.IsReadyToInteract, () =>
        {
            if (!baker.IsTransitioning) Tap(The<WakeUpPizzaPhone>());
            Wait(.5f);
        });
        Show("Pizza!");
        Until("somebody has a pizza", () => station.sceneTottles.Any(static fig => fig.HeldProps.Any(static prop => prop is FR_Pizza)), () =>
        {
            if (station.sceneTottles.FirstOrDefault(fig => fig.pizzaHoldPoint.IsAvailable && CanTouch(fig)) is { } hungry && baker.IsReadyToInteract)
                Drag(baker.pizzaStack, onto: hungry);
            Wait(.5f);
        });
        Show("One for the pug");
    }

    void SoundAlarm()
    {
        var slid = Watch(() => station.sceneTottles.Any(static fig => fig.IsOnSlide));
        Until("the alarm sounds", () => station.IsSounding, () => Tap(station.alarm));
        Wait(.9f);
        Show("Up, up, up!");
        if (station.sceneTottles.All(static fig => !fig.IsUpstairs)) return;
        WaitUntil("somebody slides", slid);
        Wait(.6f);
        Show("Down the slide");
    }

    void SendEngine()
    {
        var truck = station.fireTruck;
        Until("the door is open", () => station.IsFireTruckDoorOpened, () => Tap(station.fireTruckDoor));
        Until("the engine sets out", () => truck.IsDriving, () => Tap(truck));
        Wait(1);
        Show("Off to the fire");
        WaitUntil("it has left", () => truck is { IsDriving: false, CurrentState: GoingOnRescue });
    }

    void Dream()
    {
        var dorvan = station.dorvan;
        Until("Dorvan dreams", () => dorvan.dreams.IsGrown, () =>
        {
            if (dorvan.IsIdle && CanTouch(dorvan) && dorvan.AttachPoint != station.bedAttachPoint) Drag(dorvan, onto: station.bedAttachPoint);
            Wait(1);
        });
        Wait(1.5f);
        Tap(dorvan.dreams);
        Wait(1.5f);
        Show("Sweet dreams");
    }
}
