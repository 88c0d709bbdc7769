namespace Mobbi.Treehouse;

/// <summary>Sleeping state that ignores taps and drags. Only code can end it.</summary>
public sealed class DeepSleepState : SleepingState
{
    protected override void HandleTap(PointerEvent? touchData) { }

    protected override void HandleDragBegin(PointerEvent? touchData) { }
}
