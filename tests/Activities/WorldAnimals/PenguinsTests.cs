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
        int pointerId = play.Press(PixelOf(penguin.Transform.Position.Add(y: .6f)));
        play.Move(pointerId, PixelOf(new(0, height + .6f, penguin.overrideZDragCoordinate)), seconds: .6f);
        Assert.DoesNotContain(penguin, game.queueLine.QueueingPenguins);

        play.Release(pointerId).Wait(.5f);

        play.WaitUntil(() => penguin.IsQueueing || penguin.OccupiedStep is not null, timeout: 30);
        Assert.False(penguin.IsInAir);
    }
}
