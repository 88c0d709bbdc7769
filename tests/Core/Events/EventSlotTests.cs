using Quillmark.Events;

namespace Toybox.Core.Tests;

public sealed class EventSlotTests
{
    readonly List<string> events = [];

    [Fact]
    public void Listener_is_called_as_often_as_it_was_added()
    {
        var slot = new EventSlot();
        void AddEvent() => events.Add("a");
        slot.RemoveListener(AddEvent);
        slot.AddListener(AddEvent);
        slot.AddListener(AddEvent);
        slot.Trigger();
        slot.RemoveListener(AddEvent);
        slot.Trigger();

        Assert.Equal(3, events.Count);
    }

    [Fact]
    public void Listeners_without_parameters_are_called_first()
    {
        var slot = new EventSlot<int>();
        slot.AddListener(value => events.Add($"{value}"));
        slot.AddListener(() => events.Add("plain"));
        slot.Trigger();
        slot.Trigger(5);
        Assert.Equal(["plain", "plain", "5"], events);
    }

    [Fact]
    public void Listener_can_have_two_parameters()
    {
        var slot = new EventSlot<int, string>();
        slot.AddListener((number, text) => events.Add(text + number));

        slot.Trigger(1, "x");

        Assert.Equal(["x1"], events);
    }

    [Fact]
    public void Listeners_can_be_added_and_removed_during_a_call()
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
    public void Exception_in_a_listener_reaches_the_caller()
    {
        var slot = new EventSlot();
        slot.AddListener(() => throw new FormatException());
        slot.AddListener(() => events.Add("never"));

        Assert.Throws<FormatException>(slot.Trigger);
        Assert.Empty(events);
    }
}
