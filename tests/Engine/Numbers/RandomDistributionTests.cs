namespace Toybox.Engine.Tests;

public sealed class RandomDistributionTests
{
    const int PointCount = 20_000;

    public RandomDistributionTests() => World.Start(seed: 7);

    [Fact]
    public void Points_are_uniformly_distributed_in_a_circle()
    {
        var points = Enumerable.Range(0, PointCount).Select(_ => GameRandom.PointInCircle()).ToList();

        Assert.All(points, static point => Assert.True(point.Length() <= 1.0001f));
        Assert.Equal(.25, GetFraction(points, static point => point.Length() < .5f), .02);
    }

    [Fact]
    public void Points_are_uniformly_distributed_in_a_sphere()
    {
        var points = Enumerable.Range(0, PointCount).Select(_ => GameRandom.PointInSphere()).ToList();

        Assert.All(points, static point => Assert.True(point.Length() <= 1.0001f));
        Assert.Equal(.125, GetFraction(points, static point => point.Length() < .5f), .02);
        Assert.Equal(.5, GetFraction(points, static point => point.Y > 0), .02);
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

    static double GetFraction<T>(List<T> points, Func<T, bool> condition) => points.Count(condition) / (double)points.Count;
}
