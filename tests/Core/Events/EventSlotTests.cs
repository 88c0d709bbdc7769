using Quillmark.Events;

namespace Toybox.Core.Tests;

public sealed class EventSlotTests
{
    readonly List<string> events = [];

    [Fact]
    public void A_listener_is_called_as_often_as_it_was_added()
    {
        var slot = new EventSlot();
        void Tell() => events.Add("a");
        slot.RemoveListener(Tell);
        slot.AddListener(Tell);
        slot.AddListener(Tell);
        slot.Trigger();
        slot.RemoveListener(Tell);
        slot.Trigger();
        Assert.Equal(3, events.Count);
    }

    [Fact]
    public void Those_without_arguments_come_first()
    {
        var one = new EventSlot<int>();
        one.AddListener(value => events.Add($"{value}"));
        one.AddListener(() => events.Add("plain"));
        one.Trigger();
        one.Trigger(5);
        Assert.Equal(["plain", "plain", "5"], events);

        var two = new EventSlot<int, string>();
        two.AddListener((number, text) => events.Add(text + number));
        two.Trigger(1, "x");
        Assert.Equal("x1", events[^1]);
    }

    [Fact]
    public void Listeners_may_come_and_go_while_they_are_called()
    {
        var slot = new EventSlot();
        slot.AddListener(Once);
        slot.AddListener(() => events.Add("next"));
        slot.Trigger();
        slot.Trigger();
        Assert.Equal(["once", "next", "new", "next", "new"], events);

        void Once()
        {
            events.Add("once");
            slot.RemoveListener(Once);
            slot.AddListener(() => events.Add("new"));
        }
    }

    [Fact]
    public void An_error_goes_to_whoever_triggers()
    {
        var slot = new EventSlot();
        slot.AddListener(() => throw new FormatException());
        slot.AddListener(() => events.Add("never"));
        Assert.Throws<FormatException>(slot.Trigger);
        Assert.Empty(events);
    }
}
