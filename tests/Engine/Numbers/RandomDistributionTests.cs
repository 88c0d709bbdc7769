namespace Toybox.Engine.Tests;

public sealed class RandomDistributionTests
{
    public RandomDistributionTests() => World.Start(seed: 7);

    [Fact]
    public void Points_are_uniformly_distributed_in_circle_and_sphere()
    {
        const int Count = 20_000;
        int innerCircleCount = 0;
        int innerSphereCount = 0;
        int upperHalfCount = 0;
        for (int i = 0; i < Count; i++)
        {
            float radius = GameRandom.PointInCircle().Length();
            var point = GameRandom.PointInSphere();
            Assert.True(radius <= 1.0001f);
            Assert.True(point.Length() <= 1.0001f);
            if (radius < .5f) innerCircleCount++;
            if (point.Length() < .5f) innerSphereCount++;
            if (point.Y > 0) upperHalfCount++;
        }

        Assert.Equal(.25, innerCircleCount / (double)Count, .02);
        Assert.Equal(.125, innerSphereCount / (double)Count, .02);
        Assert.Equal(.5, upperHalfCount / (double)Count, .02);
    }

    [Fact]
    public void Shuffle_gives_all_orders_with_the_same_probability()
    {
        var counts = new Dictionary<string, int>();
        for (int i = 0; i < 24_000; i++)
        {
            var list = "abcd".ToArray();
            GameRandom.Shuffle(list);
            string order = new(list);
            counts[order] = counts.GetValueOrDefault(order) + 1;
        }

        Assert.Equal(24, counts.Count);
        Assert.All(counts.Values, count => Assert.InRange(count, 850, 1150));
    }
}
