namespace Mobbi.SpaceExplorers;

/// <summary>Fuel tank of the planet rover. Each push of the rover consumes the same amount of fuel.</summary>
sealed class FuelTank
{
    const float Capacity = 8;

    /// <summary>Amount of fuel that the rover uses for one push, or for one second of dragging.</summary>
    const float PushConsumption = .5f;

    float remaining = Capacity;

    public bool IsEmpty => remaining <= 0;

    /// <summary>Whether the fuel level is so low that the rover can be refuelled.</summary>
    public bool IsLow => remaining < .75f * Capacity;

    /// <summary>Fuel level, from 0 (empty) to 1 (full).</summary>
    public float Level => remaining / Capacity;

    public void Use() => remaining = MathF.Max(remaining - PushConsumption, 0);

    public void Fill() => remaining = Capacity;
}
