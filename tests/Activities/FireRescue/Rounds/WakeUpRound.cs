using Mobbi.AttachPoints;
using static Mobbi.FireRescue.WakeUpFireTruck.FireTruckState;

namespace Mobbi.FireRescue.Tests;

/// <summary>Pizza, alarm, slide, engine, all-clear, and a dream.</summary>
sealed class WakeUpRound() : Round("FireRescue/WakeUp")
{
    WakeUpSceneController station = null!;

    WakeUpFig? Sleeper => station.sceneTottles.Find(static figure => figure.dreams.IsGrown);

    protected override Dictionary<string, string> SilentOnPurpose => new() { ["Stack"] = "has pizzas that are taken off it" };

    protected override void Play()
    {
        station = Require<WakeUpSceneController>();
        Until("it is quiet", () => !station.IsSounding, () => Tap(station.alarm));
        WaitUntil("the engine is at home", () => station.fireTruck.CurrentState == Idle, LongTimeout);
        BringUp();
        HandOutPizza();
        SoundAlarm();
        SendEngine();
        Until("it is quiet", () => !station.IsSounding, () => Tap(station.alarm));
        Wait(1.2f);
        Show("All go home");
        BringUp();
        Dream();
        Reward("the engine is parked, and the brigade dreams",
            () => station.fireTruck.CurrentState == Idle && Sleeper is not null, LongTimeout);
    }

    void HandOutPizza()
    {
        var baker = station.pizzaDude;
        Until("the baker is here", () => baker.IsReadyToInteract, () =>
        {
            if (!baker.IsTransitioning) Tap(Require<WakeUpPizzaPhone>());
            Wait(.5f);
        });
        Show("Pizza!");
        var isServed = () => station.sceneTottles.Any(static figure => figure.HeldProps.Any(static prop => prop is FR_Pizza));
        Until("somebody has a pizza", isServed, () =>
        {
            if (baker.IsReadyToInteract && station.sceneTottles.FirstOrDefault(figure =>
                figure.pizzaHoldPoint.IsAvailable && !figure.HeldProps.Any() && CanTouch(figure)) is { } hungry)
                Drag(baker.pizzaStack, onto: hungry);
            Wait(.5f);
        });
        Show("Who is hungry?");
    }

    void SoundAlarm()
    {
        var slid = Watch(() => station.sceneTottles.Any(static figure => figure.IsOnSlide));
        Until("the alarm sounds", () => station.IsSounding, () => Tap(station.alarm));
        Wait(.5f);
        Show("Up, up, up!");
        WaitUntil("somebody slides", slid);
        Wait(.6f);
        Show("Down the slide");
    }

    void SendEngine()
    {
        var truck = station.fireTruck;
        Until("the engine sets out", () => truck.IsDriving, () =>
        {
            // A tap meant for the door may have met the bell, which hangs beside it.
            if (!station.IsSounding) Tap(station.alarm);
            else if (!station.IsFireTruckDoorOpened) Tap(station.fireTruckDoor);
            else Tap(truck);
            Wait(.5f);
        });
        Wait(1);
        Show("Off to the fire");
        WaitUntil("it has left", () => truck is { IsDriving: false, CurrentState: GoingOnRescue });
    }

    /// <summary>Most go by themselves, but somebody else may sit in their place.</summary>
    void BringUp() =>
        Until("the brigade is upstairs", () => station.sceneTottles.All(static figure => figure.IsUpstairs && figure.IsAttached), () =>
    {
        Wait(1.5f);
        if (station.sceneTottles.Find(figure => figure is { IsIdle: true, IsBusy: false, IsAttached: false }
            && CanTouch(figure)) is { } lost
            && lost.attachPoints.FirstOrDefault(static attachPoint => attachPoint.IsAvailable) is { } attachPoint) Seat(lost, attachPoint);
    });

    void Dream()
    {
        var sleeper = PutToBed();
        Wait(1.5f);
        Tap(sleeper.dreams);
        Wait(1.5f);
        // A finger beside the dream may have met the sleeper, and woken him.
        PutToBed();
        Show("Sweet dreams");
    }

    WakeUpFig PutToBed() => Until("somebody dreams", () => Sleeper, () =>
    {
        var bed = station.bedAttachPoint;
        // Whoever has woken up in it stays awake until he is put there anew.
        if (station.sceneTottles.Find(figure => figure.IsIdle && CanTouch(figure)
            && (bed.IsAvailable || figure.AttachPoint == bed)) is { } tired)
            Seat(tired, bed.IsAvailable ? bed : tired.attachPoints.First(static attachPoint => attachPoint.IsAvailable));
        Wait(1);
    });

    void Seat(WakeUpFig figure, AttachPoint attachPoint) =>
        Drag(figure, onto: Target.Point(() => attachPoint.Transform.Position.Add(y: .9f), attachPoint.Name));
}
