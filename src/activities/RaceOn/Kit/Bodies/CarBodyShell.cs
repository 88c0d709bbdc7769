using static Mobbi.RacingCars.CarDimensions;

namespace Mobbi.RacingCars;

/// <summary>Creates the shell of a car body from a shape, and paints it.</summary>
static class CarBodyShell
{
    /// <summary>Distance that reaches beyond any car body, for paint regions that are unbounded in a direction. In toy units.</summary>
    public const float BeyondBody = 9;

    static readonly Shape cockpit = Sdf.Box(.8f, 1, .82f, cornerRadius: .42f).At(0, 1.42f, -SeatOffset);

    /// <summary>Creates the model of a car body with a cockpit for the driver.</summary>
    /// <param name="addDetails">Adds the details, in a coordinate system whose x axis points forward.</param>
    /// <param name="paintRegions">Regions in other colours.</param>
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

    /// <summary>Creates a paint region for the part of a car body below a height.</summary>
    public static PaintRegion PaintBelow(float height, Colour colour, float gloss = 1) =>
        new(Sdf.Below(height), colour.WithGloss(gloss));

    /// <summary>Creates the shape of a stripe around a body, for a paint region.</summary>
    public static Shape CreateStripe(float halfWidth, float z) =>
        Sdf.Box(BeyondBody, BeyondBody, halfWidth, cornerRadius: .02f).At(0, 0, z);
}
