using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class RandomExtensionTests
{
    public RandomExtensionTests() => World.Start();

    [Fact]
    public void Random_numbers_repeat_only_after_all_of_them_were_used()
    {
        var numbers = RandomExtension.GetRandomNumbers(howMany: 7, maxExclusive: 5, allowRepeat: false);
        Assert.Equal([0, 1, 2, 3, 4], numbers.Take(5).Order());
        Assert.Equal(7, numbers.Count);
        Assert.Empty(RandomExtension.GetRandomNumbers(howMany: 3, maxExclusive: 0, allowRepeat: false));
    }

    [Fact]
    public void Random_numbers_can_repeat_earlier_if_that_is_allowed() =>
        Assert.Contains(Enumerable.Range(0, 100), _ => RandomExtension.GetRandomNumbers(5, 5, allowRepeat: true).Distinct().Count() < 5);

    [Fact]
    public void Random_items_repeat_in_the_same_order()
    {
        var log = new LogRecorder();
        string[] items = ["a", "b", "c"];
        var picked = items.PickRandomItems(5);

        Assert.Equal(items, picked.Take(3).Order());
        Assert.Equal(picked[..2], picked[3..]);
        Assert.Empty(items.PickRandomItems(-1));
        Assert.Empty(log.Lines);
    }

    [Fact]
    public void Picking_from_an_empty_list_is_logged()
    {
        var log = new LogRecorder();
        Assert.Empty(Array.Empty<int>().PickRandomItems(2));
        Assert.Equal(["PickRandomItems --> Input list.Count = 0 !!!"], log.Lines);
    }

    [Fact]
    public void Range_of_a_list_is_shuffled_and_the_rest_stays_in_place()
    {
        var firstItems = new HashSet<int>();
        for (int round = 0; round < 100; round++)
        {
            int[] list = [0, 1, 2, 3, 4];
            list.ShuffleRange(1, 3);
            Assert.Equal(0, list[0]);
            Assert.Equal(4, list[4]);
            Assert.Equal([1, 2, 3], list[1..4].Order());
            firstItems.Add(list[1]);
        }

        Assert.Equal(3, firstItems.Count);
    }
}
