namespace Mobbi.FireRescue;

/// <summary>Fire station telephone. A tap calls the pizza baker.</summary>
sealed class WakeUpPizzaPhone : AbstractTappable
{
    protected override void HandleTap()
    {
        Object.TriggerAnimation("Wobble");
        WakeUpSceneController.Firehouse.PlayAudio("phone_ring");
        WakeUpSceneController.Firehouse.ResetTimeout();
        WakeUpSceneController.Firehouse.CallThePizzaDude();
    }
}
