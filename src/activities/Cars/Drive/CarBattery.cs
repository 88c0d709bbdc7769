using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Charge of the car's battery. An on-screen gauge shows it while the car needs charging.</summary>
sealed class CarBattery(DB_SceneController scene)
{
    /// <summary>Charge level while the car does not need charging, from 0 to 1.</summary>
    const float NormalCharge = .4f;

    const float LowCharge = .1f;

    BatteryGauge Gauge => scene.fuelGauge;

    /// <summary>Gradually returns the battery to its normal charge level.</summary>
    public void ReturnToNormal(float seconds) => Gauge.SetAmount(NormalCharge, seconds);

    /// <summary>Shows the gauge, and lets its charge level drop.</summary>
    public void ShowLowCharge()
    {
        Gauge.Show();
        Sound.RaiseEvent("mobbi_item_appears");
        Gauge.SetAmount(LowCharge, seconds: 2.8f);
    }

    /// <summary>Coroutine that waits for the attendant to plug in the cable, and then charges the battery.</summary>
    public IEnumerator<Wait> Charge()
    {
        const float PlugInSeconds = 3;
        const float ChargingSeconds = 5.5f;
        yield return Wait.Seconds(PlugInSeconds);
        Gauge.SetAmount(1, ChargingSeconds);
        yield return Wait.Seconds(ChargingSeconds);
        Sound.RaiseEvent("ChargeComplete");
    }
}
