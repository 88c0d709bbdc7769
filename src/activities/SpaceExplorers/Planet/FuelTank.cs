namespace Mobbi.SpaceExplorers;

/// <summary>Fuel tank of the rover. Its level is shown on the fuel gauge above the rover.</summary>
sealed class FuelTank(PlanetRover rover)
{
    const float Capacity = 8;

    /// <summary>Fuel level below which the rover can be refuelled.</summary>
    const float LowLevel = .75f * Capacity;

    /// <summary>Fuel consumed per push, or per second of dragging.</summary>
    const float PushConsumption = .5f;

    /// <summary>Interval between fuel deductions during a drag, in seconds.</summary>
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

    /// <summary>Consumes the fuel for one push, and updates the fuel gauge.</summary>
    public void Use()
    {
        remaining = MathF.Max(remaining - PushConsumption, 0);
        rover.fuelGauge.SetFuelAmount(remaining / Capacity);
    }

    /// <summary>Consumes fuel at regular intervals. Must be called every frame while the player drags the rover.</summary>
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
