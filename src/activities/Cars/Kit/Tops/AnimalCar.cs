using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>
/// Creates animal-shaped bodies for small toy cars, with one open seat and a face. Faces are drawn in a front view, with the z axis
/// pointing forward.
/// </summary>
static class AnimalCar
{
    public static readonly Shape RoundBody = Sdf.Ellipsoid(1.05f, 1.15f, CarBase.SmallHalfLength + .05f).At(0, .25f, 0)
        .IntersectedWith(.1f, Sdf.Below(1.28f)).CutAtDeck();

    static readonly Shape seat = Sdf.Box(.66f, 1, .72f, cornerRadius: .5f).At(0, 1.55f, -.3f);

    /// <summary>Creates the model of an animal-shaped car body with an open seat and a face.</summary>
    /// <param name="regions">Areas of the body in other paints.</param>
    public static Model Create(Shape body, Colour colour, Colour seatColour, Action<MeshBuilder> drawFace, params PaintRegion[] regions)
    {
        var seatRegion = new PaintRegion(seat.Inflated(.05f), seatColour.WithGloss(.6f));
        var shell = ShapeMesher.Build(body.SubtractedBy(.16f, seat), colour.WithGloss(1), [.. regions, seatRegion]);
        return Model.Create(mesh =>
        {
            mesh.AddModel(shell);
            drawFace(mesh);
            using (mesh.PushTransform(Vector3.Zero, yaw: -90)) mesh.AddSteeringWheel(.35f, 1.35f);
        });
    }

    /// <summary>Creates a paint region for the animal's belly, which is the part of the body below the given height.</summary>
    public static PaintRegion CreateBelly(float height, Colour colour) => new(Sdf.Below(height), colour.WithGloss(1));

    /// <summary>Adds a pair of eyes to the mesh. They look slightly outwards.</summary>
    /// <param name="position">Position of the right eye.</param>
    /// <param name="yaw">Outward yaw of each eye, in degrees.</param>
    public static void DrawEyes(MeshBuilder mesh, Vector3 position, float radius, float yaw = 38) =>
        mesh.ForBothSides(1, side => mesh.AddEye(position with { X = side * position.X }, radius, Palette.Milk, side * yaw));

    /// <summary>Adds a symmetrical mouth to the mesh.</summary>
    /// <param name="rightHalf">Points from the middle of the mouth to its right corner.</param>
    public static void DrawMouth(MeshBuilder mesh, float radius, params Vector3[] rightHalf)
    {
        var leftHalf = rightHalf.Skip(1).Reverse().Select(static point => point with { X = -point.X });
        mesh.AddTube(radius, segments: 6, [.. leftHalf, .. rightHalf]);
    }
}
