using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>
/// Automated playthrough of the train ride: uses the driving controls, drives to the next station, and opens the barriers on the way.
/// </summary>
sealed class WayPlaythrough() : Playthrough("TrainSetGo/Way")
{
    Barrier_TSG? BarrierAhead => Scenes.FindAll<Barrier_TSG>().Find(barrier => CanTouch(barrier));

    protected override SceneNavigator CreateNavigator() => new TrainStationNavigator(SceneName, station: null);

    protected override void Play()
    {
        if (CanDrive()) Tap("Light button");
        if (CanDrive()) Hold("Go", seconds: 2);
        if (CanDrive() && CanTouch("Stop"))
        {
            Tap("Stop");
            WaitUntil("the train stands", () => Train.sSpeed == 0 || !MainScene.IsDrivingInterfaceShown);
        }
        if (Scenes.FindAll<IncidentalBird_TSG>().Find(bird => CanTouch(bird)) is { } bird) Tap(bird);
        RepeatUntil("it comes to a station", () => !IsInScene, () =>
        {
            if (CanDrive()) Hold("Go", "something is in the way", () => !MainScene.IsDrivingInterfaceShown, timeout: 90);
            else if (IsInScene && BarrierAhead is { } barrier) Tap(barrier);
        });
        WaitForReward("the train stops there", () => MathF.Abs(Train.VisibleSpeed) < .01f);
    }

    // Waits until the driving controls of the train have appeared. Returns false if they are hidden.
    bool CanDrive()
    {
        WaitUntil("the desk is up", () => !MainScene.IsDrivingInterfaceShown || CanTouch("Go"));
        return MainScene.IsDrivingInterfaceShown;
    }
}
