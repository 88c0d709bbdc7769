namespace Mobbi.HomeSweetHome;

/// <summary>Sleeping state that the player cannot interrupt. The figure only yawns when tapped.</summary>
sealed class UndisturbedSleepState : SleepingState
{
    protected override void HandleTap(PointerEvent? touchData) => Sound.PlayIfIdle(VO.or_mobbi_kid_yawn, tottle.Transform);

    protected override void HandleDragBegin(PointerEvent? touchData) { }
}
