using Mobbi.AttachPoints;
using static Mobbi.FireRescue.WakeUpFireTruck.FireTruckState;

namespace Mobbi.FireRescue.Tests;

/// <summary>
/// Automated playthrough of the fire station: serves a pizza, raises the alarm, sends the figures down the slide to the fire engine, gives
/// the all-clear, and watches a dream.
/// </summary>
sealed class WakeUpPlaythrough() : Playthrough("FireRescue/WakeUp")
{
    WakeUpSceneController firehouse = null!;

    WakeUpFig? Sleeper => firehouse.sceneTottles.Find(static figure => figure.dreams.IsFullyOpen);

    protected override Dictionary<string, string> UnresponsiveOnPurpose => new() { ["Stack"] = "has pizzas that are taken off it" };

    protected override void Play()
    {
        firehouse = Require<WakeUpSceneController>();
        RepeatUntil("it is quiet", () => !firehouse.IsAlarmSounding, () => Tap(firehouse.alarm));
        WaitUntil("the engine is at home", () => firehouse.fireTruck.CurrentState == Idle, LongTimeout);
        WaitUntilAllAreUpstairs();
        HandOutPizza();
        SoundAlarm();
        SendEngine();
        RepeatUntil("it is quiet", () => !firehouse.IsAlarmSounding, () => Tap(firehouse.alarm));
        Wait(1.2f);
        TakeScreenshot("All go home");
        WaitUntilAllAreUpstairs();
        Dream();
        WaitForReward("the engine is parked, and the brigade dreams",
            () => firehouse.fireTruck.CurrentState == Idle && Sleeper is not null, LongTimeout);
    }

    void HandOutPizza()
    {
        var baker = firehouse.pizzaDude;
        RepeatUntil("the baker is here", () => baker.IsReadyToInteract, () =>
        {
            if (!baker.IsTransitioning) Tap(Require<WakeUpPizzaPhone>());
            Wait(.5f);
        });
        TakeScreenshot("Pizza!");
        RepeatUntil("somebody has a pizza", IsAnybodyServed, () =>
        {
            if (baker.IsReadyToInteract && FindHungryFigure() is { } figure) Drag(baker.pizzaStack, onto: figure);
            Wait(.5f);
        });
        TakeScreenshot("Who is hungry?");
    }

    bool IsAnybodyServed() => firehouse.sceneTottles.Any(static figure => figure.HeldProps.Any(static prop => prop is FR_Pizza));

    WakeUpFig? FindHungryFigure() =>
        firehouse.sceneTottles.Find(figure => figure.pizzaHoldPoint.IsAvailable && !figure.HeldProps.Any() && CanTouch(figure));

    void SoundAlarm()
    {
        var hasAnyoneSlid = Watch(() => firehouse.sceneTottles.Any(static figure => figure.IsOnSlide));
        RepeatUntil("the alarm sounds", () => firehouse.IsAlarmSounding, () => Tap(firehouse.alarm));
        Wait(.5f);
        TakeScreenshot("Up, up, up!");
        WaitUntil("somebody slides", hasAnyoneSlid);
        Wait(.6f);
        TakeScreenshot("Down the slide");
    }

    void SendEngine()
    {
        var truck = firehouse.fireTruck;
        RepeatUntil("the engine sets out", () => truck.IsDriving, () =>
        {
            // A tap on the door may have hit the alarm bell beside it.
            if (!firehouse.IsAlarmSounding) Tap(firehouse.alarm);
            else if (!firehouse.IsFireTruckDoorOpened) Tap(firehouse.fireTruckDoor);
            else Tap(truck);
            Wait(.5f);
        });
        Wait(1);
        TakeScreenshot("Off to the fire");
        WaitUntil("it has left", () => truck is { IsDriving: false, CurrentState: GoingOnRescue });
    }

    /// <summary>Waits until all figures are sitting upstairs. Drags those whose usual seat is taken to a free one.</summary>
    void WaitUntilAllAreUpstairs()
    {
        RepeatUntil("the brigade is upstairs", IsEverybodyUpstairs, () =>
        {
            Wait(1.5f);
            var figure =
                firehouse.sceneTottles.Find(figure => figure is { IsIdle: true, IsBusy: false, IsAttached: false } && CanTouch(figure));
            var freeSeat = figure?.attachPoints.FirstOrDefault(static attachPoint => attachPoint.IsAvailable);
            if (figure is not null && freeSeat is not null) Seat(figure, freeSeat);
        });

        bool IsEverybodyUpstairs() => firehouse.sceneTottles.All(static figure => figure.IsUpstairs && figure.IsAttached);
    }

    void Dream()
    {
        var sleeper = PutToBed();
        Wait(1.5f);
        Tap(sleeper.dreams);
        Wait(1.5f);
        // The tap may have hit the sleeping figure instead of the dream, and woken the figure.
        PutToBed();
        TakeScreenshot("Sweet dreams");
    }

    // Seats an idle figure in the bed, and waits until it dreams.
    WakeUpFig PutToBed() => RepeatUntil("somebody dreams", () => Sleeper, () =>
    {
        var bed = firehouse.bedAttachPoint;
        if (firehouse.sceneTottles.Find(CanSleepNext) is { } figure)
        {
            // A figure that has woken up in bed only falls asleep again after it has left the bed and returned.
            var seat = bed.IsAvailable ? bed : figure.attachPoints.First(static attachPoint => attachPoint.IsAvailable);
            Seat(figure, seat);
        }
        Wait(1);

        bool CanSleepNext(WakeUpFig figure)
        {
            bool isBedForFigure = bed.IsAvailable || figure.AttachPoint == bed;
            return isBedForFigure && figure.IsIdle && CanTouch(figure);
        }
    });

    void Seat(WakeUpFig figure, AttachPoint attachPoint) =>
        Drag(figure, onto: Target.Point(() => attachPoint.Transform.Position.Add(y: .9f), attachPoint.Name));
}
