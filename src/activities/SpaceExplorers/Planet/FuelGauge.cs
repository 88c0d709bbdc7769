namespace Mobbi.SpaceExplorers;

/// <summary>
/// Component for the fuel gauge of the rover. It appears when the rover first uses fuel, and disappears when the player controls an
/// astronaut.
/// </summary>
public sealed class FuelGauge : BatteryGauge
{
    /// <summary>Shows the remaining fuel of the rover. The first call after a reset only makes the gauge appear.</summary>
    /// <param name="progress">From 0 (empty) to 1 (full).</param>
    public void SetFuelAmount(float progress)
    {
        if (!IsShown)
        {
            Sound.RaiseEvent("Fuel_Reveal");
            Show();
            return;
        }
        SetAmount(progress, seconds: .35f);
        if (progress <= lowThreshold) Sound.RaiseEvent("Fuel_Min");
    }

    /// <summary>Refills the fuel gauge, even if it is hidden.</summary>
    public void RefillFuelGauge()
    {
        Sound.RaiseEvent("Fuel_Max");
        Refill();
    }

    public void CallHideFuelGauge()
    {
        if (!IsShown) return;
        Sound.RaiseEvent("Fuel_Reveal");
        Hide();
    }
}
