namespace Mobbi.SpaceExplorers;

/// <summary>
/// How far the rover gets. It comes into the picture when fuel is first used, and leaves when the child plays with somebody else.
/// </summary>
public sealed class FuelGauge : BatteryGauge
{
    /// <summary>The first amount after a reset only shows it.</summary>
    public void SetFuelAmount(float progress)
    {
        if (!IsShown)
        {
            Sound.Fire("Fuel_Reveal");
            Show();
            return;
        }
        SetAmount(progress, .35f);
        if (progress <= lowThreshold) Sound.Fire("Fuel_Min");
    }

    /// <summary>Also while it is hidden: it comes back full.</summary>
    public void RefillFuelGauge()
    {
        Sound.Fire("Fuel_Max");
        Refill();
    }

    public void CallHideFuelGauge()
    {
        if (!IsShown) return;
        Sound.Fire("Fuel_Reveal");
        Hide();
    }
}
