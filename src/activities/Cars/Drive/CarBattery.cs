using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Charge of the car's battery, which a gauge on the screen shows while the car needs charging.</summary>
sealed class CarBattery(DB_SceneController scene)
{
    /// <summary>Charge except when the car needs charging, from 0 to 1.</summary>
    const float NormalCharge = .4f;

    const float LowCharge = .1f;

    BatteryGauge Gauge => scene.fuelGauge;

    /// <summary>Returns to the normal charge gradually.</summary>
    public void ReturnToNormal(float seconds) => Gauge.SetAmount(NormalCharge, seconds);

    /// <summary>Shows the gauge, on which the charge drops.</summary>
    public void ShowLowCharge()
    {
        Gauge.Show();
        Sound.RaiseEvent("mobbi_item_appears");
        Gauge.SetAmount(LowCharge, seconds: 2.8f);
    }

    /// <summary>Coroutine that fills the battery once the attendant has plugged in the cable.</summary>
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
