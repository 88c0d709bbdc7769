namespace Mobbi.DoctorDoctor;

/// <summary>Dances on a stool, where there is no room for figures.</summary>
sealed class WR_DiscoDanceLoopSittingState : WR_DiscoDanceLoopState
{
    protected override void HandleTap(PointerEvent? touchData) { }
}
