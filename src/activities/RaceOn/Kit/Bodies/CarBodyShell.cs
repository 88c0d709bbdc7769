using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>Creates and paints the shell of a racing car body.</summary>
static class CarBodyShell
{
    /// <summary>Distance greater than any car body, in toy units. Use it for paint regions that are unbounded in a direction.</summary>
    public const float BeyondBody = 9;

    static readonly Shape cockpit = Sdf.Box(.8f, 1, .82f, cornerRadius: .42f).At(0, 1.42f, -SeatOffset);

    /// <summary>Creates a 3D model of a car body with a cockpit for the driver.</summary>
    /// <param name="addDetails">Adds details to the mesh. The x axis points forward.</param>
    /// <param name="paintRegions">Regions of the body in other colours.</param>
    public static Model CreateBody(Shape shape, Colour colour, Colour cockpitColour, Action<MeshBuilder> addDetails,
        params PaintRegion[] paintRegions)
    {
        var flatBottom = Sdf.Above(-.03f);
        var hollowShape = shape.IntersectedWith(.06f, flatBottom).SubtractedBy(.16f, cockpit);
        var cockpitPaint = new PaintRegion(cockpit.Inflated(.15f), cockpitColour.WithGloss(.6f));
        var shell = ShapeMesher.Build(hollowShape, colour.WithGloss(1), [.. paintRegions, cockpitPaint]);
        return Model.Create(mesh =>
        {
            mesh.AddModel(shell);
            using (mesh.PushTransform(Vector3.Zero, yaw: -90)) addDetails(mesh);
        });
    }

    /// <summary>Creates a paint region that covers everything below a height.</summary>
    public static PaintRegion PaintBelow(float height, Colour colour, float gloss = 1) =>
        new(Sdf.Below(height), colour.WithGloss(gloss));

    /// <summary>Creates the shape of a stripe around a car body, for use in a paint region.</summary>
    public static Shape CreateStripe(float halfWidth, float z) =>
        Sdf.Box(BeyondBody, BeyondBody, halfWidth, cornerRadius: .02f).At(0, 0, z);
}
