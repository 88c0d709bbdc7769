using Mobbi;
using Toybox.Toys.Presents;
using static Toybox.Activities.Tests.Journey;

namespace Toybox.Activities.Tests;

public class BubbleTests
{
    readonly Play play = WashBench.Open();
    readonly BubbleSquirter emitter;
    readonly Vector3 air;

    public BubbleTests()
    {
        emitter = play.Find<BubbleSquirter>("Bubble machine");
        air = emitter.Transform.Position + new Vector3(6, 4, 0);
    }

    int Flying => emitter.Bubbles.Count(static bubble => bubble.Object.IsActive);

    [Fact]
    public void A_tap_blows_ten_that_go_by_themselves()
    {
        play.Tap("Bubble machine").Run(.7f);
        Assert.InRange(Flying, 9, 11);
        play.Run(3);
        Assert.InRange(Flying, 9, 11);
        play.Run(5);
        Assert.Equal(0, Flying);
    }

    [Fact]
    public void A_popped_bubble_pushes_its_neighbour_away()
    {
        var (one, other) = (emitter.Bubbles[0], emitter.Bubbles[1]);
        one.Spawn(default, air);
        other.Spawn(default, air.Add(x: 1.5f));
        play.Run(.2f).Tap(OnScreen(one.Transform.Position));
        Assert.Equal((false, true), (one.Object.IsActive, other.Object.IsActive));
        Assert.True(other.Velocity.X > 1);
    }

    [Theory]
    [InlineData(.5f, 1)]
    [InlineData(1.5f, 0)]
    public void What_it_meets_bursts_it_only_once_it_has_got_away(float age, int left)
    {
        emitter.Bubbles[0].Spawn(default, air);
        play.Run(age).Find("Brush").Transform.Position = emitter.Bubbles[0].Transform.Position;
        play.Run(.2f);
        Assert.Equal(left, Flying);
    }

    [Fact]
    public void On_the_ground_it_bursts_at_once()
    {
        emitter.Bubbles[0].Spawn(default, air with { Y = .5f });
        play.Run(.1f);
        Assert.Equal(0, Flying);
    }
}
