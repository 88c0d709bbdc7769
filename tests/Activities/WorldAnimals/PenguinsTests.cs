using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

public sealed class PenguinsTests
{
    [Theory]
    [InlineData(0), InlineData(2)]
    public void A_penguin_that_is_dropped_over_the_pond_returns_to_a_queue(float height)
    {
        var play = Open("Penguins");
        var game = PenguinsGameController.Instance!;
        var penguin = game.queueLine.QueueingPenguins[0];
        var finger = play.Touch(penguin.Transform.Position.Add(y: .6f))
            .MoveTo(new Vector3(0, height + .6f, penguin.overrideZDragCoordinate), seconds: .6f);
        Assert.DoesNotContain(penguin, game.queueLine.QueueingPenguins);

        finger.Lift().Wait(.5f);

        play.WaitUntil(() => penguin.IsQueueing || penguin.OccupiedStep is not null, timeout: 30);
        Assert.False(penguin.IsInAir);
    }

    [Fact]
    public void A_penguin_that_a_finger_follows_down_the_slide_still_falls_into_the_pond()
    {
        var play = Open("Penguins");
        var steps = PenguinsGameController.Instance!.queueLine.steps;
        play.WaitUntil(() => steps[^1].Occupant is not null, timeout: 60);
        var penguin = steps[^1].Occupant!;
        play.Tap(GetMiddle()).WaitUntil(() => penguin.SlideSpeed > 0);

        var finger = play.Touch(GetMiddle());
        while (penguin.IsSliding) finger.MoveTo(GetMiddle(), seconds: 0);
        finger.MoveTo(finger.Position.Add(x: -.1f * Screen.Height));

        Assert.False(penguin.IsDragged);

        Vector3 GetMiddle() => penguin.Transform.Position.Add(y: .4f);
    }
}
