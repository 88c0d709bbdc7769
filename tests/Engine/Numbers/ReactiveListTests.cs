using R3;

namespace Toybox.Engine.Tests;

public sealed class ReactiveListTests
{
    [Fact]
    public void Reactive_list_reports_its_changes()
    {
        var events = new List<string>();
        var list = new ReactiveList<string> { "a" };
        list.Added.Subscribe(item => events.Add("+" + item));
        list.Removed.Subscribe(item => events.Add("-" + item));
        list.CountChanged.Subscribe(count => events.Add($"{count}"));
        list.Add("b");
        list[0] = "c";
        list.Remove("b");
        list.Clear();
        list.Clear();

        Assert.Equal(["+b", "2", "-a", "+c", "-b", "1", "-c", "0"], events);
    }
}
