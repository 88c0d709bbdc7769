namespace Mobbi.Cars.Tests;

/// <summary>Automated playthrough of the car wash: scrubs a car with the brush and with the bare finger, then rinses it.</summary>
sealed class CarWashPlaythrough() : Playthrough("Cars/Wash")
{
    protected override void Play()
    {
        var wash = Require<CarWashController>();
        var car = RepeatUntil("a dirty car is in the bay",
            () => wash.currentCar is { top: { IsReadyToWash: true, IsClean: false } } dirtyCar ? dirtyCar : null);
        var top = car.top;
        var sparkled = Watch(() => car.top.sparkleEmitter.IsPlaying);
        var body = ((Target)top).Named("the car");
        TakeScreenshot("What a dirty car!");
        if (top.DirtAmount > .7f) Rub(wash.brush, over: body, "the brush has done its part", () => top.DirtAmount < .65f);
        if (top.DirtAmount > .4f) Rub(body, over: body, "a finger has done its part", () => top.DirtAmount < .35f);
        RepeatUntil("the water has washed off the rest", () => top.IsClean, () =>
        {
            if (CanTouch(wash.attendant)) Steer(wash.attendant, HighAndLow, "all is clean", () => top.IsClean);
        });
        WaitForReward("it sparkles", sparkled);
        Wait(1);
        TakeScreenshot("As good as new");
        WaitUntil("the next car comes", () => wash.currentCar is { } next && next != car);

        // Target that moves up and down beside the car, so that the water from the attendant's hose reaches the whole car.
        Target HighAndLow() => Target.Beside(top, -3, 2.2f + (float)Math.Sin(2 * Time.Now)).Named("the car");
    }
}
