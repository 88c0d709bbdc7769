using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>
/// Test double for a touchable object that records the calls of its touch handlers (<c>DragBegin</c>) and its touch events (<c>drag
/// begin</c>) in order.
/// </summary>
sealed class TouchRecorder : AbstractTouchable
{
    readonly List<string> events = [];

    /// <summary>Called for each recorded handler call or event, with its name.</summary>
    public Action<string>? recorded;

    /// <summary>Returns the handler calls and events recorded since the last call, and clears the list.</summary>
    public string TakeEvents() => events.JoinAndClear();

    protected override void OnCreated()
    {
        base.OnCreated();
        OnTap += _ => Record("tap");
        OnDragBegin += (_, _) => Record("drag begin");
        OnDragUpdate += (_, _) => Record("drag update");
        OnDragEnd += (_, _) => Record("drag end");
        OnLongPressBegin += _ => Record("press begin");
        OnLongPressEnd += (_, seconds) => Record($"press end {seconds:0.##}");
        OnSwipe += (_, distance, type) => Record($"{type} {distance}".ToLowerInvariant());
        OnTouchBegin += (_, _) => Record("touch begin");
        OnTouchEnd += (_, _) => Record("touch end");
    }

    protected override void HandleTap() => Record("Tap");

    protected override void HandleDragBegin(PointerEvent eventData) => Record("DragBegin");

    protected override void HandleDragUpdate(PointerEvent eventData) => Record("DragUpdate");

    protected override void HandleDragEnd(PointerEvent eventData) => Record("DragEnd");

    protected override void HandleLongPressBegin() => Record("LongPressBegin");

    protected override void HandleLongPressEnd(float longPressDuration) => Record($"LongPressEnd {longPressDuration:0.##}");

    protected override void HandleSwipe(float distance, MobbiTouchInputType type) => Record($"{type} {distance}");

    protected override void HandleTouchBegin(PointerEvent eventData) => Record("TouchBegin");

    protected override void HandleTouchEnd(PointerEvent eventData) => Record("TouchEnd");

    void Record(string entry)
    {
        events.Add(entry);
        recorded?.Invoke(entry);
    }
}
