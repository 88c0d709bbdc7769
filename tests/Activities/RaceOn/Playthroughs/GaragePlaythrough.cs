namespace Mobbi.RacingCars.Tests;

/// <summary>Automated playthrough of the garage: repairs a car, and taps the traffic light until other cars race past.</summary>
sealed class GaragePlaythrough() : Playthrough("RaceOn/Garage")
{
    SceneController_BYRC controller = null!;

    protected override Dictionary<string, string> UnresponsiveOnPurpose => new()
    {
        ["Air around the car"] = "catches drags that miss the car, and rotates it",
    };

    protected override void Play()
    {
        controller = Require<SceneController_BYRC>();
        if (controller.brokenCar.Object.IsActive) RepairCar();
        ChangePart(controller.bodyOption, static car => car.Body, "Another body");
        ChangePart(controller.wheelsOption, static car => car.Wheels, "Other wheels");
        ChangePart(controller.characterOption, static car => car.Character, "Another driver");
        Wait(.6f);
        ChangeBodyByTappingIt();
        SpinTurntable();
        LetCarsPass();
    }

    void RepairCar()
    {
        TakeScreenshot("It has come back in pieces");
        RepeatUntil("it is whole again", () => !controller.brokenCar.Object.IsActive, () =>
        {
            if (!controller.wrench.IsTappable) return;
            bool usesWrench = PickRandom(true, false);
            if (usesWrench) Drag(controller.wrench, onto: controller.wrenchAttachpoint);
            // A new body or new wheels also repair the car.
            else Tap(PickRandom<Target>(controller.wrench, controller.brokenCar, controller.bodyOption, controller.wheelsOption));
            Wait(1);
            TakeScreenshot("The wrench helps");
        });
        Wait(.3f);
        TakeScreenshot("As good as new");
    }

    /// <summary>Taps a button until the corresponding part of the car has changed.</summary>
    void ChangePart(UIOption_BYRC button, Func<CarComponentBuilder, CarComponent?> getPart, string caption)
    {
        var previousPart = getPart(controller.carComponentBuilder);
        RepeatUntil(caption, () => getPart(controller.carComponentBuilder) != previousPart, () => Tap(button));
        Wait(.25f);
        TakeScreenshot(caption);
    }

    void ChangeBodyByTappingIt()
    {
        const string Caption = "A tap on the car does the same";
        var car = controller.carComponentBuilder;
        var previousParts = (car.Body, car.Character, car.Wheels);
        // The tap may also hit the driver or a wheel of the car, which changes that part instead.
        RepeatUntil(Caption, () => (car.Body, car.Character, car.Wheels) != previousParts, () => Tap(car.Body));
        Wait(.2f);
        TakeScreenshot(Caption);
    }

    void SpinTurntable()
    {
        const float MinRotation = 5;
        float initialAngle = controller.turnTable.Transform.EulerAngles.Y;
        Flick(controller.turnTable, .35f);
        Wait(.4f);
        TakeScreenshot("Round and round it goes");
        float rotation = Angle.Difference(initialAngle, controller.turnTable.Transform.EulerAngles.Y);
        if (MathF.Abs(rotation) <= MinRotation) throw Failure("the turntable did not turn");
    }

    void LetCarsPass()
    {
        var hasCarPassed = Watch(() => FindAll<BackgroundCar_BYRC>().Exists(static car => CanSee(car)));
        RepeatUntil("others race past", hasCarPassed, () =>
        {
            if (!controller.trafficLight.IsGreen) Tap(controller.trafficLight);
        });
        WaitForReward("others race past", hasCarPassed);
    }
}
