namespace Mobbi.FireRescue;

/// <summary>Behaviour states of pool guests.</summary>
public static class SwimmingStates
{
    /// <summary>State of a pool guest treading water until the player drags them out. Does not count as idle.</summary>
    public sealed class SwimmingIdleState : AbstractTottleState
    {
        protected override void HandleEnter()
        {
            animator.SetBool(PoolPartyTottle.isSwimmingID, true);
            animator.IsInAir = false;
            animator.IsIdle = false;
            tottle.CanLookAround = true;
        }

        protected override void HandleUpdate(float deltaTime) { }

        protected override void HandleExit() => animator.SetBool(PoolPartyTottle.isSwimmingID, false);

        protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(new DraggingState());
    }
}
