namespace Toybox;

/// <summary>
/// Odometer of a vehicle: measures the distance driven, which determines the rotation of the wheels. Works regardless of what moves the
/// vehicle.
/// </summary>
struct WheelRoll
{
    // Minimum scale of the vehicle, to avoid a division by zero.
    const float MinScale = .01f;

    Vector3 lastPosition;

    /// <summary>Distance driven forwards, in the vehicle's local units.</summary>
    public float Distance { get; private set; }

    /// <summary>Resumes measuring from the vehicle's current position, for example after it has been moved without driving.</summary>
    public void Restart(Transform vehicle) => lastPosition = vehicle.Position;

    /// <summary>Adds the distance that the vehicle has driven since the last call.</summary>
    public void Update(Transform vehicle)
    {
        var offset = vehicle.Position - lastPosition;
        lastPosition = vehicle.Position;
        Add(vehicle, Vector3.Dot(offset, vehicle.Forward));
    }

    /// <summary>Adds a distance driven, in world units.</summary>
    public void Add(Transform vehicle, float distance) => Distance += distance / MathF.Max(vehicle.Scale.Y, MinScale);
}
