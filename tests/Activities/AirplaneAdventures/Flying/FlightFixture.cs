namespace Mobbi.AirplaneAdventures.Tests;

/// <summary>Base class for tests of the plane's flight. Each test starts on the runway, with a plane and a pilot already chosen.</summary>
public abstract class FlightFixture
{
    protected readonly PlaySession play;
    protected readonly FH_SceneController game;
    protected readonly Airplane plane;
    protected readonly Vector2 lowPoint = new(.8f * Screen.Width, .3f * Screen.Height);
    protected readonly Vector2 highPoint = new(.8f * Screen.Width, .8f * Screen.Height);

    protected FlightFixture()
    {
        AirplaneAdventuresSet.Register();
        play = PlaySession.Open("AirplaneAdventures/Flying");
        game = play.Find<FH_SceneController>(nameof(FH_SceneController));
        plane = game.airplane;
        game.starController.starCloudCollectableCollider.IsEnabled = false;
        play.Wait(1).Tap("Colours 1").Wait(2).Tap("Pilots 1").Wait(1);
    }

    protected void TakeOff() => play.Touch(lowPoint).MoveTo(highPoint).Lift().WaitUntil(() => plane.IsInAir);
}
