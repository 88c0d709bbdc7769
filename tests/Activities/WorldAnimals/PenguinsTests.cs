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
}
