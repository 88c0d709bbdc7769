namespace Mobbi.SpaceShuttle;

/// <summary>3D models for the constellation sub-scene.</summary>
static class StarToys
{
    /// <summary>3D model of a telescope on a tripod, pointing at the constellations.</summary>
    public static readonly Model Telescope = Model.Create(static mesh =>
    {
        const float TripodHeight = 1.55f;
        DrawTripod(mesh, TripodHeight);
        using (mesh.PushTransform(new Vector3(0, TripodHeight + .2f, 0), roll: -52)) DrawTube(mesh);
    });

    static void DrawTripod(MeshBuilder mesh, float height)
    {
        mesh.SetPaint(new Colour(0xC98A52));
        foreach (var direction in Angle.Directions(3, startAngle: 30))
            mesh.AddTube(radius: .07f, segments: 8, new(0, height, 0), new(direction.X * .6f, 0, direction.Y * .6f));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, height, 0), radius: .17f, detail: 5);
    }

    // Draws the tube of the telescope along the y axis, with two red rings.
    static void DrawTube(MeshBuilder mesh)
    {
        Vector2[] tubeProfile =
        [
            new(0, -.9f), new(.15f, -.9f), new(.15f, -.2f), new(.22f, -.2f),
            new(.24f, 1.1f), new(.2f, 1.1f), new(.2f, 1), new(0, 1),
        ];
        mesh.SetPaint(new Colour(0xF6F1E6).WithGloss(.9f)).AddRevolved(segments: 26, edgeRadius: .03f, tubeProfile);
        mesh.SetPaint(Palette.Poppy.WithGloss(.8f));
        mesh.AddRevolved(segments: 26, edgeRadius: .03f, new(.2f, -.24f), new(.27f, -.24f), new(.27f, -.08f), new(.2f, -.08f));
        mesh.AddRevolved(segments: 26, edgeRadius: .03f, new(.2f, .94f), new(.3f, .94f), new(.3f, 1.16f), new(.2f, 1.16f));
    }
}
