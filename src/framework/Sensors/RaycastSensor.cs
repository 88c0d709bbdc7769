namespace Mobbi.Sensors;

/// <summary>
/// Detects objects in front of its own object by casting a fan of rays: one straight ahead, and the same number on each side.
/// </summary>
public class RaycastSensor : Component
{
    /// <summary>Layer mask of the objects that the sensor detects.</summary>
    public uint layerMask;

    /// <summary>Number of rays on each side of the sensor's forward ray.</summary>
    public int raysPerDirection = 1;

    /// <summary>Angle between the sensor's forward ray and the outermost rays, in degrees.</summary>
    public int maxRayDegrees = 45;

    public float rayLength = 10;

    /// <summary>Height of the rays' start points above the sensor's object, in world units.</summary>
    public float startVerticalOffset;

    /// <summary>Height of the rays' end points above the sensor's object, in world units.</summary>
    public float endVerticalOffset;

    /// <summary>Gizmo colour for rays that hit nothing. Only used by editors, not by the sensor itself.</summary>
    public RgbaColour missColor = RgbaColour.White;

    /// <summary>Gizmo colour for rays that hit something. Only used by editors, not by the sensor itself.</summary>
    public RgbaColour hitColor = new(1, 0, 0);

    /// <summary>
    /// Radius of the gizmo spheres at the rays' hit points, in world units. Only used by editors, not by the sensor itself.
    /// </summary>
    public float hitRadius = .5f;

    /// <summary>
    /// Casts all rays, and returns their hits. The forward ray comes first, and then each side from the outermost ray inward. An object hit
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
