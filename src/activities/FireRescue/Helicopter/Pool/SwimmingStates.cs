using Mobbi.Tottle.States;

namespace Mobbi.FireRescue;

/// <summary>What guests do in the pool.</summary>
public static class SwimmingStates
{
    /// <summary>Treads water until a finger lifts it out. It does not count as idle: a swimmer is busy.</summary>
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
