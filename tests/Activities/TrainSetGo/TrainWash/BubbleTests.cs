using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

public class BubbleTests
{
    readonly PlaySession play = WashTestScene.Open();
    readonly PoppingBubbleController_TWSH emitter;
    readonly Vector3 midair;
    int popCount;

    public BubbleTests()
    {
        emitter = play.Find<BubbleStation_TWSH>("Bubble machine").bubbleController!;
        emitter.OnPop += () => popCount++;
        midair = emitter.Transform.Position + new Vector3(6, 4, 0);
    }

    int FlyingCount => emitter.bubbles.Count(static bubble => bubble.Object.IsActive);

    [Fact]
    public void A_tap_blows_about_ten_bubbles_which_vanish_without_popping()
    {
        play.Tap("Bubble machine").Wait(.7f);
        Assert.InRange(FlyingCount, 9, 11);
        Assert.False(emitter.IsEmitting);
        play.Wait(8);
        Assert.Equal(0, FlyingCount);
        Assert.Equal(0, popCount);
    }

    [Fact]
    public void The_pool_limits_the_number_of_bubbles()
    {
        emitter.SpawnBubblesAmount(3);
        play.Wait(1);
        Assert.Equal(3, FlyingCount);
        Assert.False(emitter.IsEmitting);

        emitter.SpawnBubblesContinuously();
        play.Wait(2);
        Assert.Equal(emitter.bubbles.Count, FlyingCount);
        Assert.Equal(0, popCount);
    }

    [Fact]
    public void A_popping_bubble_pushes_its_neighbour_away_and_its_particles_are_removed()
    {
        var bubble = emitter.bubbles[0];
        var other = emitter.bubbles[1];
        bubble.Spawn(midair);
        other.Spawn(midair.Add(x: 1.5f));
        play.Wait(.2f).Tap(midair);
        Assert.Equal(1, FlyingCount);
        Assert.Equal(1, popCount);
        Assert.True(other.Velocity.X > 0);
        Assert.NotNull(emitter.Object.Find("Bubble Burst"));
        play.Wait(1);

        Assert.Null(emitter.Object.Find("Bubble Burst"));
    }

    [Theory]
    [InlineData(1, .87f)]
    [InlineData(.1f, 86.6f)]
    [InlineData(.001f, 86.6f)]
    public void The_push_on_a_bubble_grows_with_its_nearness_up_to_a_limit(float distance, float speed)
    {
        emitter.bubbles[0].Spawn(midair.Add(x: distance));
        emitter.bubbles[0].Velocity = default;
        emitter.Pop(midair, Vector3.One);

        Assert.Equal(speed, emitter.bubbles[0].Velocity.X, speed * .01f);
    }

    [Theory]
    [InlineData(.5f, 0)]
    [InlineData(1.5f, 1)]
    public void A_bubble_pops_at_an_obstacle_only_a_while_after_it_has_appeared(float age, int expectedPops)
    {
        emitter.bubbles[0].Spawn(midair);
        play.Wait(age).Find("Brush").Transform.Position = midair;
        play.Wait(.2f);

        Assert.Equal(expectedPops, popCount);
    }

    [Fact]
    public void A_bubble_pops_at_once_on_the_ground()
    {
        emitter.bubbles[0].Spawn(midair with { Y = .5f });
        play.Wait(.1f);
        Assert.Equal(0, FlyingCount);
        Assert.Equal(1, popCount);
    }
}
