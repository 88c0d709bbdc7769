namespace Toybox;

/// <summary>Measures how far a vehicle has driven, so that its wheels rotate by the same distance, regardless of what moves it.</summary>
struct WheelRoll
{
    // Smaller scales are replaced with this value, to avoid a division by zero.
    const float MinScale = .01f;

    Vector3 lastPosition;

    /// <summary>Distance that the vehicle has driven forwards, in its local units.</summary>
    public float Distance { get; private set; }

    /// <summary>Begins at the current position of the vehicle. The distance so far is kept.</summary>
    public void Restart(Transform vehicle) => lastPosition = vehicle.Position;

    /// <summary>Adds the distance that the vehicle has moved since the last call.</summary>
    public void Update(Transform vehicle)
    {
        var offset = vehicle.Position - lastPosition;
        lastPosition = vehicle.Position;
        Add(vehicle, Vector3.Dot(offset, vehicle.Forward));
    }

    /// <summary>Adds a distance in world units.</summary>
    public void Add(Transform vehicle, float distance) => Distance += distance / MathF.Max(vehicle.Scale.Y, MinScale);
}
