namespace Mobbi.HomeSweetHome;

/// <summary>State of a sleeping figure whom the player cannot wake. On a tap, the figure only yawns.</summary>
sealed class UndisturbedSleepState : SleepingState
{
    protected override void HandleTap(PointerEvent? touchData) => Sound.PlayIfIdle(VO.or_mobbi_kid_yawn, tottle.Transform);

    protected override void HandleDragBegin(PointerEvent? touchData) { }
}
