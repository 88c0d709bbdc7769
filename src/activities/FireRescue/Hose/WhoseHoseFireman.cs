using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.FireRescue;

/// <summary>The fireman beside the board, and the volunteers on the balconies: they giggle when they get wet.</summary>
sealed class WhoseHoseFireman : MobbiTottle, IHitByWaterHandler
{
    public bool isVolunteer;

    SprayReaction spray = null!;

    public void SetGroundLevel(float value) => groundLevel = value;

    public void HandleHitByWater()
    {
        WhoseHoseSceneController.Instance.ResetTimeout();
        spray.Hit();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        spray = new(this);
    }

    protected override void OnEnabled() => TrySetState(new IdleState());

    // It has been idle since it was switched on, and may be on its way by now.
    protected override void SetInitialState() { }
}
