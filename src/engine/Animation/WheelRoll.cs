namespace Toybox;

/// <summary>
/// Measures the distance that a vehicle has driven, from which the rotation of its wheels is calculated. Works regardless of what moves the
/// vehicle.
/// </summary>
struct WheelRoll
{
    // Minimum scale of the vehicle, to avoid a division by zero.
    const float MinScale = .01f;

    Vector3 lastPosition;

    /// <summary>Distance that the vehicle has driven forwards, in its local units.</summary>
    public float Distance { get; private set; }

    /// <summary>
    /// Continues the measurement at the current position of the vehicle, for example after it has been moved without driving.
    /// </summary>
    public void Restart(Transform vehicle) => lastPosition = vehicle.Position;

    /// <summary>Adds the distance that the vehicle has moved since the last call.</summary>
    public void Update(Transform vehicle)
    {
        var offset = vehicle.Position - lastPosition;
        lastPosition = vehicle.Position;
        Add(vehicle, Vector3.Dot(offset, vehicle.Forward));
    }

    /// <summary>Adds a distance, which is given in world units.</summary>
    public void Add(Transform vehicle, float distance) => Distance += distance / MathF.Max(vehicle.Scale.Y, MinScale);
}
