namespace Mobbi.HomeSweetHome;

/// <summary>Sleep from which the player cannot wake the figure. On a tap, it only yawns.</summary>
sealed class UndisturbedSleepState : SleepingState
{
    protected override void HandleTap(PointerEvent? touchData) => Sound.PlayIfIdle(VO.or_mobbi_kid_yawn, tottle.Transform);

    protected override void HandleDragBegin(PointerEvent? touchData) { }
}
