namespace Mobbi.Sensors;

/// <summary>Looks ahead of its object with a fan of rays: one straight on, and the same number to each side.</summary>
public class RaycastSensor : Component
{
    /// <summary>The layers that it sees.</summary>
    public uint layerMask;

    public int raysPerDirection = 1;

    /// <summary>Degrees from straight on to the outermost rays.</summary>
    public int maxRayDegrees = 45;

    public float rayLength = 10;

    /// <summary>How high above its object the rays begin, and how high they aim at their end.⧉2</summary>
    public float startVerticalOffset;
    public float endVerticalOffset;

    /// <summary>For whoever draws the rays.⧉2</summary>
    public Tint missColor = Tint.White;
    public Tint hitColor = new(1, 0, 0);

    /// <inheritdoc cref="missColor"/>
    public float hitRadius = .5f;

    /// <summary>
    /// What the rays meet now: straight on, then the one side from the outermost ray inward, then the other. What several rays meet is
    /// there several times.
    /// </summary>
    public List<SensorData> CollectSensorData()
    {
        var found = new List<SensorData>();
        CastRay(0, found);
        foreach (int side in stackalloc[] { -1, 1 })
            for (int i = 0; i < raysPerDirection; i++) CastRay(side * (maxRayDegrees - i * (float)maxRayDegrees / raysPerDirection), found);
        return found;
    }

    void CastRay(float degrees, List<SensorData> found)
    {
        var ahead = Vector3.Transform(Transform.Forward, Quaternion.CreateFromAxisAngle(Transform.Up, float.DegreesToRadians(degrees)));
        var direction = (ahead * rayLength).Add(y: endVerticalOffset - startVerticalOffset).Normalized();
        if (direction == Vector3.Zero) return;
        if (Physics.RayCast(new(Transform.Position.Add(y: startVerticalOffset), direction), rayLength, layerMask) is not { } hit) return;
        found.Add(new()
        {
            Distance = hit.Distance,
            Position = hit.Point,
            Name = hit.Object.Name,
            Tag = hit.Object.Tag,
            Layer = hit.Object.Layer,
            Transform = hit.Object.Transform,
        });
    }
}
