using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class ObservableEventTests
{
    readonly List<string> events = [];

    public ObservableEventTests() => World.Start();

    [Fact]
    public void Clicks_reach_all_subscribers_until_the_object_is_destroyed()
    {
        var cup = new SceneObject(name: "Cup").Add<TapRelay>();
        var clicks = cup.OnPointerClickAsObservable();
        Assert.Null(cup.Object.Get<ReactivePointerClicked>());

        clicks.Subscribe(_ => events.Add("1"), _ => events.Add("end"));
        clicks.Subscribe(_ => events.Add("2"));
        Assert.Single(cup.Object.GetAll<ReactivePointerClicked>()).OnPointerClick(new());

        cup.Object.Destroy();
        World.Step();
        Assert.Equal(["1", "2", "end"], events);
    }

    [Fact]
    public void Adding_a_range_raises_an_event_for_each_item()
    {
        ReactiveList<int> list = [1];
        ReactiveList<int> range = [2, 3];
        list.Added.Subscribe(item => events.Add($"{item}"));
        list.AddRange(range);
        Assert.Equal([1, 2, 3], list);
        Assert.Equal(["2", "3"], events);
    }
}
