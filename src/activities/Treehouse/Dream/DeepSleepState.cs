namespace Mobbi.Treehouse;

/// <summary>State of a figure whose sleep taps and drags cannot interrupt. Only code can end it.</summary>
public sealed class DeepSleepState : SleepingState
{
    protected override void HandleTap(PointerEvent? touchData) { }

    protected override void HandleDragBegin(PointerEvent? touchData) { }
}
