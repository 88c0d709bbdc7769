namespace Toybox.Core.Tests;

public sealed class CoreExtensionTests
{
    public CoreExtensionTests() => World.Start();

    [Fact]
    public void Every_order_of_a_list_comes_equally_often()
    {
        const int Rounds = 6000;
        var counts = new Dictionary<string, int>();
        for (int i = 0; i < Rounds; i++)
        {
            var list = new List<string> { "a", "b", "c" };
            Assert.Same(list, list.Shuffle());
            string order = string.Concat(list);
            counts[order] = counts.GetValueOrDefault(order) + 1;
        }
        Assert.Equal(6, counts.Count);
        Assert.All(counts.Values, count => Assert.InRange(count, Rounds / 6 * .8, Rounds / 6 * 1.2));
    }

    [Fact]
    public void Arrays_take_turns_each_for_itself()
    {
        string[] one = ["a", "b"];
        string[] other = ["a", "b"];
        Assert.Equal(["a", "b", "a", "a"], [one.Next(), one.Next(), one.Next(), other.Next()]);
        CoreExtensions.ClearNextIndexes();
        Assert.Equal("a", one.Next());
    }

    [Fact]
    public void A_pick_of_nothing_is_nothing()
    {
        Assert.Null(Array.Empty<string>().Pick());
        Assert.Equal(0, ((int[]?)null).Pick());
        Assert.Equal([1, 2, 3], Enumerable.Range(0, 100).Select(_ => new[] { 1, 2, 3 }.Pick()).Distinct().Order());
    }

    [Theory]
    [InlineData("TRUE", true)]
    [InlineData("yes", false)]
    [InlineData("1", false)]
    [InlineData(" true", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    public void Only_true_is_true(string? text, bool expected) => Assert.Equal(expected, CoreExtensions.ToBoolean(text));
}
