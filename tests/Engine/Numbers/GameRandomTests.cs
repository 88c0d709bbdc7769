namespace Toybox.Engine.Tests;

public sealed class GameRandomTests
{
    public GameRandomTests() => World.Start(seed: 7);

    [Fact]
    public void The_same_seed_gives_the_same_run()
    {
        var first = Draw();
        World.Start(seed: 7);
        Assert.Equal(first, Draw());
        World.Start(seed: 8);
        Assert.NotEqual(first, Draw());

        static int[] Draw() => [.. Enumerable.Range(0, 20).Select(_ => GameRandom.Range(0, 1000))];
    }

    [Fact]
    public void Whole_numbers_leave_the_top_out_and_come_equally_often()
    {
        var counts = new int[5];
        for (int i = 0; i < 50_000; i++) counts[GameRandom.Range(-2, 3) + 2]++;
        Assert.All(counts, count => Assert.InRange(count, 9_500, 10_500));
        Assert.Equal(4, GameRandom.Range(4, 4));
        Assert.InRange(GameRandom.Range(int.MinValue, int.MaxValue), int.MinValue, int.MaxValue - 1);
    }

    [Fact]
    public void Numbers_with_a_point_reach_both_ends()
    {
        float low = 1, height = 0;
        for (int i = 0; i < 100_000_000 && (low > 0 || height < 1); i++)
        {
            low = MathF.Min(low, GameRandom.NextValue);
            height = MathF.Max(height, GameRandom.NextValue);
        }
        Assert.Equal(0, low);
        Assert.Equal(1, height);
        Assert.All(Enumerable.Range(0, 1000), _ => Assert.InRange(GameRandom.Range(-3, .1f), -3, .1f));
    }

    [Fact]
    public void Points_fill_circle_and_ball_evenly()
    {
        int inner = 0;
        int innerBall = 0;
        int up = 0;
        for (int i = 0; i < 20_000; i++)
        {
            float flat = GameRandom.PointInCircle().Length();
            var point = GameRandom.PointInSphere();
            Assert.True(flat <= 1.0001f && point.Length() <= 1.0001f);
            if (flat < .5f) inner++;
            if (point.Length() < .5f) innerBall++;
            if (point.Y > 0) up++;
        }
        Assert.Equal(.25, inner / 20_000.0, .02);
        Assert.Equal(.125, innerBall / 20_000.0, .02);
        Assert.Equal(.5, up / 20_000.0, .02);
    }

    [Fact]
    public void All_orders_of_a_shuffled_list_are_equally_likely()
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
