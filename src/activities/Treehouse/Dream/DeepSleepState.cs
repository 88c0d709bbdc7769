namespace Mobbi.Treehouse;

/// <summary>Sleeps until play wakes it. A finger does not.</summary>
public sealed class DeepSleepState : SleepingState
{
    protected override void HandleTap(PointerEvent? touchData) { }

    protected override void HandleDragBegin(PointerEvent? touchData) { }
}
