namespace Mobbi.SpaceExplorers;

/// <summary>How far the rover gets. It comes into the picture when fuel is first used, and leaves when the child plays with somebody else.</summary>
public sealed class FuelGauge : Gauge
{
    /// <summary>The first amount after a reset only shows it.</summary>
    public void SetFuelAmount(float share)
    {
        if (!IsShown)
        {
            Sound.Fire("Fuel_Reveal");
            Show();
            return;
        }
        SetAmount(share, .35f);
        if (share <= .05f) Sound.Fire("Fuel_Min");
    }

    public void RefillFuelGauge()
    {
        if (!IsShown) return;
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
