namespace Mobbi.SpaceExplorers;

/// <summary>
/// Fuel gauge of the rover. Appears when the rover first uses fuel, and disappears when the player switches to an astronaut.
/// </summary>
public sealed class FuelGauge : BatteryGauge
{
    /// <summary>Sets the fuel level shown on the gauge. The first call after a reset only makes the gauge appear.</summary>
    /// <param name="progress">Fuel level from 0 (empty) to 1 (full).</param>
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

    /// <summary>Refills the fuel gauge, even while it is hidden.</summary>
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
