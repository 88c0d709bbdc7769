namespace Mobbi.SpaceExplorers;

/// <summary>Fuel tank of the planet rover. The fuel gauge above the rover shows its level.</summary>
sealed class FuelTank(PlanetRover rover)
{
    const float Capacity = 8;

    /// <summary>Amount of fuel below which the rover can be refuelled.</summary>
    const float LowLevel = .75f * Capacity;

    /// <summary>Amount of fuel that the rover uses for one push, or for one second of dragging.</summary>
    const float PushConsumption = .5f;

    /// <summary>Interval at which the rover uses fuel during a drag, in seconds.</summary>
    const float DragInterval = 1;

    float remaining = Capacity;
    float nextDragUseTime;

    public bool IsEmpty => remaining <= 0;

    /// <summary>Fills the tank and hides the fuel gauge.</summary>
    public void Reset()
    {
        remaining = Capacity;
        rover.fuelGauge.Reset();
    }

    /// <summary>Consumes the fuel for one push.</summary>
    public void Use()
    {
        remaining = MathF.Max(remaining - PushConsumption, 0);
        rover.fuelGauge.SetFuelAmount(remaining / Capacity);
    }

    /// <summary>Consumes fuel at regular intervals. Must be called once per frame while the player drags the rover.</summary>
    public void UseForDrag()
    {
        if (Time.Now < nextDragUseTime) return;
        nextDragUseTime = (float)Time.Now + DragInterval;
        Use();
    }

    /// <summary>Refills the tank and the fuel gauge if the fuel is below <see cref="LowLevel"/>.</summary>
    public void RefillIfLow()
    {
        if (remaining >= LowLevel) return;
        remaining = Capacity;
        rover.fuelGauge.RefillFuelGauge();
    }
}
