namespace Mobbi.Cars.Tests;

/// <summary>Base class for tests of the desert drive. Each test starts at the car's first stop.</summary>
public abstract class DesertFixture
{
    protected readonly PlaySession play;
    protected readonly DB_SceneController controller;

    protected DesertFixture()
    {
        CarsSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("Cars/Drive"))
            .WaitUntil(static () => SubSceneSession.Current is { HasArrived: true });
        controller = DB_SceneController.Instance!;
        Assert.NotNull(controller.car.Driver.Seat);
        play.WaitUntil(() => !controller.car.IsDriving).Wait(1.5f);
    }

    /// <summary>
    /// Waits for a condition while the car is driving. Keeps resetting the idle timer, because an idle timeout would stop the car.
    /// </summary>
    protected void DriveUntil(Func<bool> condition) => play.WaitUntil(() =>
    {
        if (Time.FrameCount % 240 == 0) controller.ResetTimeout();
        return condition();
    });

    /// <summary>Waits until the car brakes for the next station.</summary>
    protected void WaitUntilCarBrakes() => DriveUntil(() => !controller.car.IsDriving);

    protected void Tap(IPointerClick click)
    {
        click.OnPointerClick(new());
        play.Wait(.1f);
    }
}
