namespace Mobbi.HomeSweetHome;

/// <summary>State of a sleeping figure that the player cannot wake. When tapped, the figure only yawns.</summary>
sealed class UndisturbedSleepState : SleepingState
{
    protected override void HandleTap(PointerEvent? touchData) => Sound.PlayIfIdle(VO.or_mobbi_kid_yawn, tottle.Transform);

    protected override void HandleDragBegin(PointerEvent? touchData) { }
}
