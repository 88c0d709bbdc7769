namespace Mobbi.AirplaneAdventures.Tests;

public sealed class SelectionTests : FlightFixture
{
    [Fact]
    public void The_buttons_wiggle_as_a_hint_before_every_flight()
    {
        game.airplane.selection.Clear();
        game.selectionPanel.Show();
        var button = game.selectionPanel.airplaneButtons.buttonTransforms[0];

        play.WaitUntil(() => MathF.Abs(button.LocalRotation.Z) > .05f, timeout: 60);
    }
}
