using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

/// <summary>Tests for bricks from the bucket, and for building the sandcastle with them.</summary>
public sealed class SandcastleTests : SandcastleFixture
{
    [Fact]
    public void A_built_in_brick_is_offered_once_more()
    {
        var first = BuildInFirstBrick();

        var second = ShootBrick(waitSeconds: 2);

        Assert.Equal(first.Name, second.Name);
    }

    [Fact]
    public void A_loose_brick_is_replaced_by_another()
    {
        var first = BuildInFirstBrick();
        var second = ShootBrick(waitSeconds: 2);

        var third = ShootBrick(waitSeconds: 4);

        Assert.NotEqual(first.Name, third.Name);
        Assert.True(first.IsAlive);
        Assert.False(second.IsAlive);
    }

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

    // A brick that has fallen over gives the same result as an upright one, because it is set upright when touched.
    [Theory]
    [InlineData(0)]
    [InlineData(180)]
    public void A_brick_does_not_fit_where_a_kid_stands_on_the_castle(float rollAngle)
    {
        var brick = SpawnBrick(0);
        var pegPosition = FirstFreePeg.Transform.Position;
        var brickPositions = Array.ConvertAll(brick.holes, hole => pegPosition - (hole.Transform.Position - brick.Transform.Position));

        brick.Transform.EulerAngles = new(0, 0, rollAngle);

        Assert.Equal([true, false], brickPositions.Select(brick.HasSpaceAt));
    }

    [Fact]
    public void Kids_can_stand_only_on_bricks_inside_the_picture()
    {
        var kid = Bucket.sandCastleKid;
        BuildTower(storeys: 5, kid);
        play.Wait(.1f);

        var availablePegs = kid.snapPegs.Where(static peg => peg.IsAvailable);

        Assert.NotEmpty(availablePegs);
        Assert.All(availablePegs, static peg => Assert.InRange(PixelOf(peg.Transform.Position.Add(y: .5f)).Y, 0, Screen.Height));
    }

    void WaitForLooseBricks(int count, float thenSeconds) => play.WaitUntil(() => LooseBricks().Count == count).Wait(thenSeconds);

    /// <summary>Returns a loose brick that has left the bucket and grown to its full size, or null.</summary>
    static Brick? FindFlyingBrick() => LooseBricks().Find(static brick => brick.Transform.Scale.X >= 1);

    Brick BuildInFirstBrick()
    {
        var brick = WaitForBrick();
        PutHoleOnPeg(brick.holes[0], FirstFreePeg);
        PressBriefly(brick);
        play.Wait(.1f);
        Assert.True(brick.IsAttached);
        return brick;
    }

    /// <summary>Shoots a brick out of the bucket, and returns it after it has become the only loose brick.</summary>
    Brick ShootBrick(float waitSeconds)
    {
        Bucket.TryShootBrick();
        play.Wait(waitSeconds);
        return Assert.Single(LooseBricks());
    }

    /// <summary>Adds bricks on top of the castle, on which a child can stand.</summary>
    static void BuildTower(int storeys, SandcastleKid kid)
    {
        for (int storey = 0; storey < storeys; storey++)
        {
            var brick = SpawnBrick(0);
            PutHoleOnPeg(brick.holes[0], Castle.AllPegs.MaxBy(static peg => peg.Transform.Position.Y)!);
            brick.ConnectTo(Castle);
            kid.AddSnapPegs(brick.SnapPegs);
        }
    }
}
