namespace Mobbi.SpaceExplorers;

/// <summary>Tank of the rover, which lasts for a fixed number of pushes.</summary>
sealed class FuelTank
{
    const float Capacity = 8;

    /// <summary>Amount of fuel that the rover uses for one push, or for one second of dragging.</summary>
    const float PushConsumption = .5f;

    float remaining = Capacity;

    public bool IsEmpty => remaining <= 0;

    /// <summary>Whether there is space for enough fuel to make refuelling worthwhile.</summary>
    public bool IsLow => remaining < .75f * Capacity;

    /// <summary>From 0 (empty) to 1 (full).</summary>
    public float Level => remaining / Capacity;

    public void Use() => remaining = MathF.Max(remaining - PushConsumption, 0);

    public void Fill() => remaining = Capacity;
}
