namespace Mobbi.HomeSweetHome;

/// <summary>Sleeps on under a finger, and only mumbles.</summary>
sealed class UndisturbedSleepState : SleepingState
{
    protected override void HandleTap(PointerEvent? touchData) => Sound.PlayIfIdle(VO.or_mobbi_kid_yawn, tottle.Transform);

    protected override void HandleDragBegin(PointerEvent? touchData) { }
}
