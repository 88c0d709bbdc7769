namespace Toybox.Engine.Tests;

public sealed class GameRandomTests
{
    public GameRandomTests() => World.Start(seed: 7);

    [Fact]
    public void Same_seed_gives_the_same_numbers()
    {
        var first = Draw();
        World.Start(seed: 7);
        Assert.Equal(first, Draw());

        World.Start(seed: 8);
        Assert.NotEqual(first, Draw());

        static int[] Draw() => [.. Enumerable.Range(0, 20).Select(_ => GameRandom.Range(0, 1000))];
    }

    [Fact]
    public void Integers_are_uniformly_distributed_without_the_upper_limit()
    {
        var counts = new int[5];
        for (int i = 0; i < 50_000; i++) counts[GameRandom.Range(-2, 3) + 2]++;

        Assert.All(counts, static count => Assert.InRange(count, 9_500, 10_500));
    }

    [Fact]
    public void Empty_range_gives_its_lower_limit() => Assert.Equal(4, GameRandom.Range(4, 4));

    [Fact]
    public void Largest_range_of_integers_does_not_overflow()
    {
        int[] numbers = [.. Enumerable.Range(0, 1000).Select(static _ => GameRandom.Range(int.MinValue, int.MaxValue))];

        Assert.True(numbers.Min() < int.MinValue * .9);
        Assert.True(numbers.Max() > int.MaxValue * .9);
        Assert.DoesNotContain(int.MaxValue, numbers);
    }

    [Fact]
    public void Floats_include_both_limits()
    {
        const int MaxDraws = 100_000_000;
        float min = 1;
        float max = 0;
        for (int i = 0; i < MaxDraws && (min > 0 || max < 1); i++)
        {
            float value = GameRandom.NextValue;
            min = MathF.Min(min, value);
            max = MathF.Max(max, value);
        }

        Assert.Equal(0, min);
        Assert.Equal(1, max);
    }

    [Fact]
    public void Floats_stay_within_a_range() =>
        Assert.All(Enumerable.Range(0, 1000), _ => Assert.InRange(GameRandom.Range(-3, .1f), -3, .1f));
}
