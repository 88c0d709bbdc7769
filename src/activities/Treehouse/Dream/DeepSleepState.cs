namespace Mobbi.Treehouse;

/// <summary>Sleeping state that only code can end. Taps and drags do not wake the figure.</summary>
public sealed class DeepSleepState : SleepingState
{
    protected override void HandleTap(PointerEvent? touchData) { }

    protected override void HandleDragBegin(PointerEvent? touchData) { }
}
