namespace Mobbi.RacingCars.Tests;

/// <summary>Automated playthrough of the garage: repairs a car, and taps the traffic light until other cars race past.</summary>
sealed class GarageRound() : Round("RaceOn/Garage")
{
    SceneController_BYRC pit = null!;

    protected override Dictionary<string, string> SilentOnPurpose => new()
    {
        ["Car"] = "is rotated by drags; only its parts react to taps",
        ["Air around the car"] = "catches drags that miss the car, and rotates it",
    };

    protected override void Play()
    {
        pit = Require<SceneController_BYRC>();
        if (pit.brokenCar.Object.IsActive) Mend();
        Change(pit.bodyOption, "Another body", static car => car.Body);
        Change(pit.wheelsOption, "Other wheels", static car => car.Wheels);
        Change(pit.characterOption, "Another driver", static car => car.Character);
        Wait(.6f);
        ChangeByTapping(static car => car.Body!, "A tap on the car does the same");

        float angle = pit.turnTable.Transform.EulerAngles.Y;
        Flick(pit.turnTable, .35f);
        Wait(.4f);
        Show("Round and round it goes");
        Assert(MathF.Abs(Angle.Difference(angle, pit.turnTable.Transform.EulerAngles.Y)) > 5, "the turntable did not turn");

        var passes = Watch(() => All<BackgroundCar_BYRC>().Exists(static car => CanSee(car)));
        Until("others race past", passes, () =>
        {
            if (!pit.trafficLight.IsGreen) Tap(pit.trafficLight);
        });
        Reward("others race past", passes);
    }

    void Mend()
    {
        Show("It has come back in pieces");
        Until("it is whole again", () => !pit.brokenCar.Object.IsActive, () =>
        {
            if (!pit.wrench.IsTappable) return;
            if (AnyOf(true, false)) Drag(pit.wrench, onto: pit.wrenchAttachpoint);
            // Another body or other wheels also repair the car.
            else Tap(AnyOf<Target>(pit.wrench, pit.brokenCar, pit.bodyOption, pit.wheelsOption));
            Wait(1);
            Show("The wrench helps");
        });
        Wait(.3f);
        Show("As good as new");
    }

    void Change(UIOption_BYRC option, string caption, Func<CarComponentBuilder, CarComponent?> part)
    {
        var previous = part(pit.carComponentBuilder);
        Until(caption, () => part(pit.carComponentBuilder) != previous, () => Tap(option));
        Wait(.25f);
        Show(caption);
    }

    void ChangeByTapping(Func<CarComponentBuilder, CarComponent> part, string caption)
    {
        var driver = pit.carComponentBuilder.Character;
        var before = (part(pit.carComponentBuilder), driver, pit.carComponentBuilder.Wheels);
        Until(caption, () => (part(pit.carComponentBuilder), pit.carComponentBuilder.Character, pit.carComponentBuilder.Wheels) != before,
            () => Tap(part(pit.carComponentBuilder)));
        Wait(.2f);
        Show(caption);
    }

    void Assert(bool condition, string message)
    {
        if (!condition) throw Failure(message);
    }
}
