using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class ExtensionTests
{
    public ExtensionTests() => World.Start();

    [Fact]
    public void With_and_Add_change_only_the_given_components()
    {
        Vector3 position = new(1, 2, 3);
        Assert.Equal(new(1, 5, 3), position.With(y: 5));
        Assert.Equal(new(1, 2, 2), position.Add(z: -1));
        Assert.Equal(new(0, 2), new Vector2(1, 2).With(x: 0));
        Assert.Equal(new(1, 4), new Vector2(1, 2).Add(y: 2));
        Assert.Equal(new(.1f, .2f, .3f, Alpha: 0), new RgbaColour(.1f, .2f, .3f).With(a: 0));
    }

    [Fact]
    public void Quaternion_is_scaled_in_all_of_its_components() =>
        Assert.Equal(new(-1, -2, -3, -4), new Quaternion(1, 2, 3, 4).ScaleBy(-1));

    [Fact]
    public void Children_count_as_active_only_if_all_their_parents_are_active()
    {
        var parent = new SceneObject(name: "Parent");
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
    public void Single_elements_have_a_default_for_an_empty_sequence()
    {
        Assert.Equal(1, Numbers().FirstElement());
        Assert.Equal(3, Numbers().LastElement());
        Assert.Equal([1, 2, 3], Enumerable.Range(0, 100).Select(_ => Numbers().RandomElement()).Distinct().Order());

        string[] empty = [];
        Assert.Equal("a", empty.FirstElement(defaultValue: "a"));
        Assert.Equal("b", empty.LastElement(defaultValue: "b"));
        Assert.Equal("c", empty.RandomElement(defaultValue: "c"));
        Assert.Null(empty.RandomElement());

        static IEnumerable<int> Numbers()
        {
            for (int i = 1; i <= 3; i++) yield return i;
        }
    }

    [Fact]
    public void Words_are_joined_with_a_separator() => Assert.Equal("x-y", new[] { "x", "y" }.Join("-"));

    [Fact]
    public void Sequence_is_emitted_at_intervals_for_a_number_of_rounds()
    {
        var events = new List<string>();
        var stream = new[] { "a", "b", "c" }.SetInterval(intervalInSeconds: 1, delayInSeconds: .5f, loopCount: 2);
        World.Simulate(1);
        stream.Subscribe(item => events.Add($"{item} {Time.Now - 1:0.0}"), _ => events.Add("end"));
        var stopped = stream.Subscribe(_ => events.Add("never"));
        World.Simulate(.4f);
        stopped.Dispose();
        World.Simulate(10);
        Assert.Equal(["a 0.5", "b 1.5", "c 2.5", "a 3.5", "b 4.5", "c 5.5", "end"], events);

        events.Clear();
        Array.Empty<string>().SetInterval(intervalInSeconds: 1, delayInSeconds: 1, loopCount: 1)
            .Subscribe(item => events.Add(item ?? "none"), _ => events.Add("end"));
        Assert.Equal(["none", "end"], events);

        events.Clear();
        new[] { "a", "b" }.SetInterval(intervalInSeconds: 0, delayInSeconds: 0, loopCount: 1)
            .Subscribe(item => events.Add(item!), _ => events.Add("end"));
        World.Simulate(.1f);
        Assert.Equal(["a", "b", "end"], events);
    }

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

    [Fact]
    public void Value_can_be_passed_through_a_chain_of_functions()
    {
        var values = new List<int>();
        Assert.Equal("6", 3.With(values.Add).When(value => value > 5, values.Add).Map(value => $"{value * 2}"));
        Assert.Equal([3], values);
    }
}
