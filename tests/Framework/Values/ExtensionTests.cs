using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class ExtensionTests
{
    public ExtensionTests() => World.Start();

    [Fact]
    public void Only_the_parts_that_are_given_change()
    {
        Vector3 position = new(1, 2, 3);
        Assert.Equal(new(1, 5, 3), position.With(y: 5));
        Assert.Equal(new(1, 2, 2), position.Add(z: -1));
        Assert.Equal(new(0, 2), new Vector2(1, 2).With(x: 0));
        Assert.Equal(new(1, 4), new Vector2(1, 2).Add(y: 2));
        Assert.Equal(new(.1f, .2f, .3f, 0), new RgbaColour(.1f, .2f, .3f).With(a: 0));
        Assert.Equal(new(-1, -2, -3, -4), new Quaternion(1, 2, 3, 4).ScaleBy(-1));
    }

    [Fact]
    public void Children_count_as_active_only_if_they_are_seen()
    {
        var parent = new SceneObject("Parent");
        Assert.False(parent.Transform.HasActiveChildren());
        var child = parent.AddChild("Child");
        Assert.True(parent.Transform.HasActiveChildren());
        parent.IsActive = false;
        Assert.False(parent.Transform.HasActiveChildren());
        parent.IsActive = true;
        child.IsActive = false;
        Assert.False(parent.Transform.HasActiveChildren());
    }

    [Fact]
    public void Single_elements_have_an_answer_for_an_empty_sequence()
    {
        Assert.Equal(1, Numbers().FirstElement());
        Assert.Equal(3, Numbers().LastElement());
        Assert.Equal([1, 2, 3], Enumerable.Range(0, 100).Select(_ => Numbers().RandomElement()).Distinct().Order());
        string[] none = [];
        Assert.Equal("a", none.FirstElement("a"));
        Assert.Equal("b", none.LastElement("b"));
        Assert.Equal("c", none.RandomElement("c"));
        Assert.Null(none.RandomElement());
        Assert.Equal("x-y", new[] { "x", "y" }.Join("-"));

        static IEnumerable<int> Numbers()
        {
            for (int i = 1; i <= 3; i++) yield return i;
        }
    }

    [Fact]
    public void A_sequence_is_told_over_time_for_so_many_rounds()
    {
        var told = new List<string>();
        var stream = new[] { "a", "b", "c" }.SetInterval(1, .5f, 2);
        World.Simulate(1);
        stream.Subscribe(item => told.Add($"{item} {Time.Now - 1:0.0}"), _ => told.Add("end"));
        var stopped = stream.Subscribe(_ => told.Add("never"));
        World.Simulate(.4f);
        stopped.Dispose();
        World.Simulate(10);
        Assert.Equal(["a 0.5", "b 1.5", "c 2.5", "a 3.5", "b 4.5", "c 5.5", "end"], told);

        told.Clear();
        Array.Empty<string>().SetInterval(1, 1, 1).Subscribe(item => told.Add(item ?? "none"), _ => told.Add("end"));
        Assert.Equal(["none", "end"], told);

        told.Clear();
        new[] { "a", "b" }.SetInterval(0, 0, 1).Subscribe(item => told.Add(item!), _ => told.Add("end"));
        World.Simulate(.1f);
        Assert.Equal(["a", "b", "end"], told);
    }

    [Fact]
    public void Numbers_are_all_different_for_as_long_as_there_are_new_ones()
    {
        var numbers = RandomExtension.GetRandomNumbers(7, 5, allowRepeat: false);
        Assert.Equal([0, 1, 2, 3, 4], numbers.Take(5).Order());
        Assert.Equal(7, numbers.Count);
        Assert.Empty(RandomExtension.GetRandomNumbers(3, 0, allowRepeat: false));
        Assert.True(RandomExtension.GetRandomNumbers(50, 5, allowRepeat: true).Take(5).Distinct().Count() <= 5);
    }

    [Fact]
    public void Items_are_picked_in_any_order_and_then_in_the_same_order_again()
    {
        var errors = new List<string>();
        Action<Log.Line> note = line => errors.Add(line.Text);
        Log.LineWritten += note;
        string[] items = ["a", "b", "c"];
        var picked = items.PickRandomItems(5);
        Assert.Equal(items, picked.Take(3).Order());
        Assert.Equal(picked[..2], picked[3..]);
        Assert.Empty(items.PickRandomItems(-1));
        Assert.Empty(errors);
        Assert.Empty(Array.Empty<int>().PickRandomItems(2));
        Assert.Equal(["PickRandomItems --> Input list.Count = 0 !!!"], errors);
        Log.LineWritten -= note;
    }

    [Fact]
    public void A_part_of_a_list_is_mixed_and_the_rest_stays()
    {
        var firsts = new HashSet<int>();
        for (int round = 0; round < 100; round++)
        {
            int[] list = [0, 1, 2, 3, 4];
            list.ShuffleRange(1, 3);
            Assert.Equal(0, list[0]);
            Assert.Equal(4, list[4]);
            Assert.Equal([1, 2, 3], list[1..4].Order());
            firsts.Add(list[1]);
        }
        Assert.Equal(3, firsts.Count);
    }

    [Fact]
    public void A_value_can_be_used_on_the_way()
    {
        var heard = new List<int>();
        Assert.Equal("6", 3.With(heard.Add).When(value => value > 5, heard.Add).Map(value => $"{value * 2}"));
        Assert.Equal([3], heard);
    }
}
