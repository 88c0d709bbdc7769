namespace Mobbi.WorldAnimals.Tests;

/// <summary>Tests for the order in which the bucket beside the sandcastle offers bricks.</summary>
public sealed class BucketTests : SandcastleFixture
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
        PutHoleOnPeg(brick.holes[0], FirstFreePeg);
        PressBriefly(brick);
        play.Wait(.1f);
        Assert.True(brick.IsAttached);
        return brick;
    }

    /// <summary>Shoots a brick out of the bucket, waits, and returns the brick. Fails if there is any other loose brick.</summary>
    Brick ShootBrick(float waitSeconds)
    {
        Bucket.TryShootBrick();
        play.Wait(waitSeconds);
        return Assert.Single(LooseBricks());
    }
}
