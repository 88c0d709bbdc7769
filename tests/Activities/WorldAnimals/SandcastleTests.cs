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

    Brick BuildInFirstBrick()
    {
        var brick = WaitForBrick();
        PutHoleOnPeg(brick.holes[0], Castle.AllPegs.Find(static peg => !peg.IsOccupied)!);
        PressBriefly(brick);
        play.Wait(.1f);
        Assert.True(brick.IsAttached);
        return brick;
    }

    // Shoots a brick out of the bucket, and returns it after it has become the only loose brick.
    Brick ShootBrick(float waitSeconds)
    {
        Bucket.TryShootBrick();
        play.Wait(waitSeconds);
        return Assert.Single(LooseBricks());
    }

    [Fact]
    public void A_brick_that_another_finger_takes_as_it_is_released_is_not_built_in()
    {
        play.WaitUntil(static () => LooseBricks().Count > 0).Wait(2);
        var brick = LooseBricks()[0];
        PutHoleOnPeg(brick.holes[^1], Castle.AllPegs.FindLast(static peg => !peg.IsOccupied)!);
        var position = PixelOf(brick.Transform.Position.Add(y: .5f));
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
        play.WaitUntil(static () => LooseBricks().Count == 1).Wait(.15f);
        var first = LooseBricks()[0];
        Bucket.TryShootBrick();
        play.WaitUntil(static () => LooseBricks().Count == 2).Wait(.05f);

        play.Touch(first.Transform.Position.Add(y: .5f));

        play.Wait(.05f);
        Assert.Null(first.TouchEventData);
    }

    [Fact]
    public void A_flying_brick_can_be_touched_slightly_beside_its_outline()
    {
        static Brick? FlyingBrick() =>
            Scenes.FindAll<Brick>().Find(static brick => !brick.IsAttached && brick.Transform.Scale.X >= 1);
        play.WaitUntil(static () => FlyingBrick() is not null).Wait(.3f);
        var brick = FlyingBrick()!;

        play.Touch(brick.Transform.Position.Add(y: 1.7f));

        play.Wait(.05f);
        Assert.NotNull(brick.TouchEventData);
    }

    [Fact]
    public void A_brick_does_not_fit_where_a_kid_stands_on_the_castle()
    {
        var brick = BrickSystemManager.Instance.SpawnBrickPrefab(Bucket.brickPrefabs[0]);
        var pegPosition = Castle.AllPegs.Find(static peg => !peg.IsOccupied)!.Transform.Position;
        var brickPositions = Array.ConvertAll(brick.holes, hole => pegPosition - (hole.Transform.Position - brick.Transform.Position));
        Assert.Equal(2, brickPositions.Length);
        Assert.True(brick.HasSpaceAt(brickPositions[0]));
        Assert.False(brick.HasSpaceAt(brickPositions[1]));

        // A brick that has fallen over gives the same result, because it is set upright when touched.
        brick.Transform.EulerAngles = new(0, 0, 180);
        Assert.True(brick.HasSpaceAt(brickPositions[0]));
        Assert.False(brick.HasSpaceAt(brickPositions[1]));
    }

    [Fact]
    public void Kids_can_stand_only_on_bricks_inside_the_picture()
    {
        var kid = Bucket.sandCastleKid;
        for (int storey = 0; storey < 5; storey++)
        {
            var brick = BrickSystemManager.Instance.SpawnBrickPrefab(Bucket.brickPrefabs[0]);
            var top = Castle.AllPegs.MaxBy(static peg => peg.Transform.Position.Y)!;
            PutHoleOnPeg(brick.holes[0], top);
            brick.ConnectTo(Castle);
            kid.AddSnapPegs(brick.SnapPegs);
        }
        play.Wait(.1f);

        Assert.All(kid.snapPegs.Where(static peg => peg.IsAvailable),
            static peg => Assert.InRange(PixelOf(peg.Transform.Position.Add(y: .5f)).Y, 0, Screen.Height));
    }
}
