namespace Mobbi.FireRescue;

/// <summary>Calls for pizza.</summary>
sealed class WakeUpPizzaPhone : AbstractTappable
{
    protected override void HandleTap()
    {
        Object.Animate("Wobble");
        WakeUpSceneController.Firehouse.PlayAudio("phone_ring");
        WakeUpSceneController.Firehouse.ResetTimeout();
        WakeUpSceneController.Firehouse.CallThePizzaDude();
    }
}
