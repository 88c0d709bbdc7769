using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Writes down all that it hears, events in lower case.</summary>
sealed class Toucher : AbstractTouchable
{
    public List<string> told = [];

    public Action<string>? heard;

    public string Told => told.Take();

    protected override void OnCreated()
    {
        base.OnCreated();
        OnTap += _ => Tell("tap");
        OnDragBegin += (_, _) => Tell("drag begin");
        OnDragUpdate += (_, _) => Tell("drag update");
        OnDragEnd += (_, _) => Tell("drag end");
        OnLongPressBegin += _ => Tell("press begin");
        OnLongPressEnd += (_, seconds) => Tell($"press end {seconds:0.##}");
        OnSwipe += (_, distance, type) => Tell($"{type} {distance}".ToLowerInvariant());
        OnTouchBegin += (_, _) => Tell("touch begin");
        OnTouchEnd += (_, _) => Tell("touch end");
    }

    protected override void HandleTap() => Tell("Tap");

    protected override void HandleDragBegin(PointerEvent eventData) => Tell("DragBegin");

    protected override void HandleDragUpdate(PointerEvent eventData) => Tell("DragUpdate");

    protected override void HandleDragEnd(PointerEvent eventData) => Tell("DragEnd");

    protected override void HandleLongPressBegin() => Tell("LongPressBegin");

    protected override void HandleLongPressEnd(float longPressDuration) => Tell($"LongPressEnd {longPressDuration:0.##}");

    protected override void HandleSwipe(float distance, MobbiTouchInputType type) => Tell($"{type} {distance}");

    protected override void HandleTouchBegin(PointerEvent eventData) => Tell("TouchBegin");

    protected override void HandleTouchEnd(PointerEvent eventData) => Tell("TouchEnd");

    void Tell(string what)
    {
        told.Add(what);
        heard?.Invoke(what);
    }
}
