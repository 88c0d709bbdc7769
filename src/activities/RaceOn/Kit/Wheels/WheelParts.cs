namespace Mobbi.RacingCars;

/// <summary>
/// Dimensions and parts shared by several racing car wheels. The parts are centred on the y axis, which is the wheel's axle.
/// </summary>
static class WheelParts
{
    public const float Radius = .86f;
    public const float Thickness = .7f;
    public const float HalfThickness = Thickness / 2;

    /// <summary>
    /// Creates a wheel model from a disc drawn flat on the ground. The top of the disc becomes the outer side of the wheel.
    /// </summary>
    public static Model CreateDisc(Action<MeshBuilder> draw) => Model.Create(mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, roll: -90)) draw(mesh);
    });

    public static void AddTyre(MeshBuilder mesh, float radius, float thickness, float edge, int segments)
    {
        using (mesh.PushTransform(0, -HalfThickness, 0)) mesh.AddCylinder(radius, thickness, edge, segments);
    }

    /// <summary>Adds a disc to the outer side of a wheel.</summary>
    /// <param name="offset">Distance of the disc from the outer side. Negative to sink it into the wheel.</param>
    public static void AddOuterDisc(MeshBuilder mesh, float offset, float radius, float height, int segments)
    {
        using (mesh.PushTransform(0, HalfThickness + offset, 0)) mesh.AddCylinder(radius, height, edgeRadius: .04f, segments);
    }
}
