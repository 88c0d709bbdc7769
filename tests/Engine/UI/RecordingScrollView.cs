namespace Toybox.Engine.Tests;

/// <summary>
/// Test double of a scroll view, which records when a drag begins and ends. It overrides the handlers like a scroll view of the app.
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
