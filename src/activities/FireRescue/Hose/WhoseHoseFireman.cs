using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.FireRescue;

/// <summary>The fireman beside the board, or one of the volunteers on the balconies. They react to being sprayed.</summary>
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

    // OnEnabled has already set the initial state, and the figure may have left it since.
    protected override void SetInitialState() { }
}
