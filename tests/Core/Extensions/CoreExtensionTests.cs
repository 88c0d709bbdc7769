namespace Toybox.Core.Tests;

public sealed class CoreExtensionTests
{
    public CoreExtensionTests() => World.Start();

    [Fact]
    public void Shuffle_gives_all_orders_with_the_same_probability()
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
    public void Next_returns_the_items_of_an_array_in_turn()
    {
        string[] first = ["a", "b"];
        string[] second = ["a", "b"];
        Assert.Equal(["a", "b", "a", "a"], [first.Next(), first.Next(), first.Next(), second.Next()]);

        CoreExtensions.ClearNextIndexes();
        Assert.Equal("a", first.Next());
    }

    [Fact]
    public void Pick_returns_a_random_item_or_the_default_of_an_empty_array()
    {
        Assert.Null(Array.Empty<string>().Pick());
        Assert.Equal(0, ((int[]?)null).Pick());
        Assert.Equal([1, 2, 3], Enumerable.Range(0, 100).Select(_ => new[] { 1, 2, 3 }.Pick()).Distinct().Order());
    }

    [Fact]
    public void Word_true_is_converted_to_true() => Assert.True(CoreExtensions.ToBoolean("TRUE"));

    [Theory]
    [InlineData("yes")]
    [InlineData("1")]
    [InlineData(" true")]
    [InlineData("")]
    [InlineData(null)]
    public void Any_other_text_is_converted_to_false(string? text) => Assert.False(CoreExtensions.ToBoolean(text));
}
