using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

/// <summary>Tests for the space on the sandcastle: where bricks fit, and where kids can stand.</summary>
public sealed class SandcastleTests : SandcastleFixture
{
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

    [Fact]
    public void A_brick_is_not_built_in_above_the_picture()
    {
        BuildTower(storeys: 6, Bucket.sandCastleKid);
        var brick = WaitForBrick();
        var start = brick.Transform.Position;
        PutHoleOnPeg(brick.holes[0], Castle.AllPegs.MaxBy(static peg => peg.Transform.Position.Y)!);
        var edge = PixelOf(brick.Transform.Position) with { Y = Screen.Height - 10 };
        brick.Transform.Position = start;

        play.Touch(start.Add(y: GrabHeight)).MoveTo(edge, seconds: .5f).Wait(.2f).Lift();

        play.Wait(.1f);
        Assert.False(brick.IsAttached);
    }

    /// <summary>Builds a tower of bricks on the castle for a kid to stand on.</summary>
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
