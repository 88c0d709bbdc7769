namespace Mobbi.FireRescue;

/// <summary>Telephone that calls the pizza baker when it is tapped.</summary>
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
