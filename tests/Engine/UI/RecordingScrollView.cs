namespace Toybox.Engine.Tests;

/// <summary>
/// Test scroll view that records the start and end of each drag. Overrides the event handlers like the scroll views of the app.
/// </summary>
sealed class RecordingScrollView : UiScrollView
{
    public List<string> events = [];

    public override void OnDragBegin(PointerEvent pointer)
    {
        events.Add("begin");
        base.OnDragBegin(pointer);
    }

    public override void OnDragEnd(PointerEvent pointer)
    {
        events.Add("end");
        base.OnDragEnd(pointer);
    }
}
