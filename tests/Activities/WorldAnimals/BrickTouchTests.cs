using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

/// <summary>Tests for touching loose bricks beside the sandcastle.</summary>
public sealed class BrickTouchTests : SandcastleFixture
{
    [Fact]
    public void A_brick_that_another_finger_takes_as_it_is_released_is_not_built_in()
    {
        WaitForLooseBricks(1, thenSeconds: 2);
        var brick = LooseBricks()[0];
        PutHoleOnPeg(brick.holes[^1], LastFreePeg);
        var position = PixelOf(brick.Transform.Position.Add(y: GrabHeight));
        var finger = play.Touch(position);
        play.Wait(.1f);

        Pointers.Release(finger.PointerId);
        play.Touch(position);

        play.Wait(.1f);
        Assert.False(brick.IsAttached);
    }

    [Fact]
    public void A_brick_snaps_to_the_outer_pegs_where_the_player_sees_it()
    {
        // The finger slips up and towards the middle of the screen.
        Vector3 slip = new(-.3f, .3f, 0);
        var brick = WaitForBrick();
        var start = brick.Transform.Position;
        PutHoleOnPeg(brick.holes[^1], LastFreePeg);
        var place = brick.Transform.Position;
        brick.Transform.Position = start;

        play.Touch(start.Add(y: GrabHeight)).MoveTo(place.Add(y: GrabHeight) + slip, seconds: .5f).Wait(.2f).Lift();

        play.Wait(.1f);
        Assert.True(brick.IsAttached);
    }

    [Theory]
    [InlineData(-1, .2f, true)]
    [InlineData(-1.2f, .2f, false)]
    [InlineData(-5, .2f, false)]
    [InlineData(-1, 0, false)]
    public void A_brick_goes_onto_the_pegs_that_it_covers_unless_it_is_put_down_on_the_sand_or_flicked(
        float height, float restSeconds, bool isBuiltIn)
    {
        var brick = WaitForBrick();
        var start = brick.Transform.Position;
        PutHoleOnPeg(brick.holes[^1], LastFreePeg);
        var place = brick.Transform.Position.Add(y: GrabHeight + height);
        brick.Transform.Position = start;

        play.Touch(start.Add(y: GrabHeight)).MoveTo(place, seconds: .25f).Wait(restSeconds).Lift();

        play.Wait(.1f);
        Assert.Equal(isBuiltIn, brick.IsAttached);
    }

    [Theory]
    [InlineData(0, -.8f, false)]
    [InlineData(-.6f, -.8f, false)]
    [InlineData(0, -.3f, true)]
    public void A_brick_that_is_pulled_down_from_the_castle_comes_off_unless_the_finger_only_slips(float x, float y, bool staysOnCastle)
    {
        var brick = WaitForBrick();
        PutHoleOnPeg(brick.holes[^1], LastFreePeg);
        PressBriefly(brick);
        play.Wait(.1f);
        Assert.True(brick.IsAttached);

        var grip = brick.Transform.Position.Add(y: GrabHeight);
        play.Touch(grip).MoveTo(grip.Add(x: x, y: y), seconds: .5f).Lift();

        play.Wait(.1f);
        Assert.Equal(staysOnCastle, brick.IsAttached);
    }

    [Fact]
    public void A_brick_that_sinks_into_the_sand_cannot_be_touched()
    {
        WaitForLooseBricks(1, thenSeconds: .15f);
        var first = LooseBricks()[0];
        // The first brick begins to sink when the next one is shot out of the bucket.
        Bucket.TryShootBrick();
        WaitForLooseBricks(2, thenSeconds: .05f);

        play.Touch(first.Transform.Position.Add(y: GrabHeight));

        play.Wait(.05f);
        Assert.Null(first.TouchEventData);
    }

    [Fact]
    public void A_flying_brick_can_be_touched_slightly_beside_its_outline()
    {
        // Height above the origin of a brick at which a finger just misses it.
        const float HeightAboveBrick = 1.7f;
        play.WaitUntil(static () => FindFlyingBrick() is not null).Wait(.3f);
        var brick = FindFlyingBrick()!;

        play.Touch(brick.Transform.Position.Add(y: HeightAboveBrick));

        play.Wait(.05f);
        Assert.NotNull(brick.TouchEventData);
    }

    void WaitForLooseBricks(int count, float thenSeconds) => play.WaitUntil(() => LooseBricks().Count == count).Wait(thenSeconds);

    /// <summary>Returns a loose brick that has been shot out of the bucket and has reached its full size, or null.</summary>
    static Brick? FindFlyingBrick() => LooseBricks().Find(static brick => brick.Transform.Scale.X >= 1);
}
