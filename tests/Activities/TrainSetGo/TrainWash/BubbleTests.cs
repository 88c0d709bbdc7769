using Mobbi;
using Mobbi.TrainSetGo;
using static Toybox.Activities.Tests.Journey;

namespace Toybox.Activities.Tests;

public class BubbleTests
{
    readonly PlaySession play = WashBench.Open();
    readonly PoppingBubbleController_TWSH emitter;
    readonly Vector3 air;
    int pops;

    public BubbleTests()
    {
        emitter = play.Find<BubbleStation_TWSH>("Bubble machine").bubbleController!;
        emitter.OnPop += () => pops++;
        air = emitter.Transform.Position + new Vector3(6, 4, 0);
    }

    int Flying => emitter.bubbles.Count(static bubble => bubble.Object.IsActive);

    [Fact]
    public void A_tap_blows_ten_that_go_silently_and_the_pool_is_never_outgrown()
    {
        play.Tap("Bubble machine").Run(.7f);
        Assert.InRange(Flying, 9, 11);
        Assert.False(emitter.IsEmitting);
        play.Run(8);
        Assert.Equal((0, 0), (Flying, pops));

        emitter.SpawnBubblesAmount(3);
        play.Run(1);
        Assert.Equal((3, false), (Flying, emitter.IsEmitting));
        emitter.SpawnBubblesContinuously();
        play.Run(2);
        Assert.Equal((emitter.bubbles.Count, 0), (Flying, pops));
    }

    [Fact]
    public void A_popped_bubble_pushes_its_neighbour_away_and_leaves_nothing_behind()
    {
        var bubble = emitter.bubbles[0];
        var other = emitter.bubbles[1];
        bubble.Spawn(air);
        other.Spawn(air.Add(x: 1.5f));
        play.Run(.2f).Tap(OnScreen(air));
        Assert.Equal((1, 1), (Flying, pops));
        Assert.True(other.Velocity.X > 0);
        Assert.NotNull(emitter.Object.Find("Bubble Burst"));
        play.Run(1);
        Assert.Null(emitter.Object.Find("Bubble Burst"));
    }

    [Theory]
    [InlineData(1, .87f)]
    [InlineData(.1f, 86.6f)]
    [InlineData(.001f, 86.6f)]
    public void The_nearer_it_is_the_harder_it_is_pushed_but_never_out_of_the_world(float away, float speed)
    {
        emitter.bubbles[0].Spawn(air.Add(x: away));
        emitter.bubbles[0].Velocity = default;
        emitter.Pop(air, Vector3.One);
        Assert.Equal(speed, emitter.bubbles[0].Velocity.X, speed * .01f);
    }

    [Theory]
    [InlineData(.5f, 0)]
    [InlineData(1.5f, 1)]
    public void What_it_meets_bursts_it_only_once_it_has_got_away(float age, int popped)
    {
        emitter.bubbles[0].Spawn(air);
        play.Run(age).Find("Brush").Transform.Position = air;
        play.Run(.2f);
        Assert.Equal(popped, pops);
    }

    [Fact]
    public void On_the_ground_it_bursts_at_once()
    {
        emitter.bubbles[0].Spawn(air with { Y = .5f });
        play.Run(.1f);
        Assert.Equal((0, 1), (Flying, pops));
    }
}
