namespace Mobbi.Sensors;

/// <summary>
/// Sensor that detects objects in front of its own object by ray casts. The rays form a fan: one points straight ahead, and the same number
/// points to each side.
/// </summary>
public class RaycastSensor : Component
{
    /// <summary>Layer mask for the objects that the sensor detects.</summary>
    public uint layerMask;

    /// <summary>Number of rays that the sensor casts on each side of the forward direction.</summary>
    public int raysPerDirection = 1;

    /// <summary>Angle between the sensor's forward direction and the outermost rays, in degrees.</summary>
    public int maxRayDegrees = 45;

    public float rayLength = 10;

    /// <summary>Height above the sensor's object at which the rays start, in units.</summary>
    public float startVerticalOffset;

    /// <summary>Height above the sensor's object at which the rays end, in units.</summary>
    public float endVerticalOffset;

    /// <summary>Debug colour of rays that hit nothing. Only used by editors, not by the sensor itself.</summary>
    public RgbaColour missColor = RgbaColour.White;

    /// <summary>Debug colour of rays that hit something. Only used by editors, not by the sensor itself.</summary>
    public RgbaColour hitColor = new(1, 0, 0);

    /// <summary>Radius of the gizmo spheres that the editor draws at the hit points, in units. Not used by the sensor itself.</summary>
    public float hitRadius = .5f;

    /// <summary>
    /// Casts all rays and returns their hits: first straight ahead, then for each side from the outermost ray inward. An object that is hit
    /// by several rays is returned several times.
    /// </summary>
    public List<SensorData> CollectSensorData()
    {
        var results = new List<SensorData>();
        CastRay(degrees: 0, results);
        CastSideRays(side: -1, results);
        CastSideRays(side: 1, results);
        return results;
    }

    void CastSideRays(int side, List<SensorData> results)
    {
        for (int i = 0; i < raysPerDirection; i++)
        {
            float degrees = maxRayDegrees - i * (float)maxRayDegrees / raysPerDirection;
            CastRay(side * degrees, results);
        }
    }

    void CastRay(float degrees, List<SensorData> results)
    {
        var rotation = Quaternion.CreateFromAxisAngle(Transform.Up, float.DegreesToRadians(degrees));
        var forward = Vector3.Transform(Transform.Forward, rotation);
        var direction = (forward * rayLength).Add(y: endVerticalOffset - startVerticalOffset).Normalized();
        if (direction == Vector3.Zero) return;
        var ray = new Ray(Transform.Position.Add(y: startVerticalOffset), direction);
        if (Physics.RayCast(ray, rayLength, layerMask) is not { } hit) return;
        results.Add(new()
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
