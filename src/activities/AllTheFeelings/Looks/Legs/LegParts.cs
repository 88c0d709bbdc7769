namespace Mobbi.FeelingGood;

/// <summary>Draws parts shared by several leg models: hips, trousers and wheels.</summary>
static class LegParts
{
    /// <summary>Horizontal distance of each leg from the centre of the figure.</summary>
    public const float LegX = .34f;

    public static void AddHips(MeshBuilder mesh, Colour colour) =>
        mesh.SetPaint(colour.WithGloss(.25f)).AddStandingBox(0, .6f, 0, new(1.34f, .5f, .8f), edgeRadius: .16f);

    public static void AddTrousers(MeshBuilder mesh, Colour cloth, Colour shoes, float soleHeight = 0)
    {
        AddHips(mesh, cloth);
        mesh.ForBothSides(LegX, x => mesh.AddStandingBox(x, .16f + soleHeight, 0, new(.54f, .62f - soleHeight, .62f), edgeRadius: .12f));
        mesh.SetPaint(shoes.WithGloss(.5f));
        mesh.ForBothSides(LegX, x => mesh.AddStandingBox(x, soleHeight, .12f, new(.56f, .26f, .9f), edgeRadius: .11f));
    }

    public static void AddWheel(MeshBuilder mesh, Vector3 position, float radius, float width, Colour hub)
    {
        using var _ = mesh.PushTransform(position, roll: 90);
        AddCylinder(segments: 24, edgeRadius: .05f, radius, width / 2, Palette.Night.WithGloss(.2f));
        AddCylinder(segments: 18, edgeRadius: .02f, radius * .6f, width / 2 + .03f, hub.WithGloss(.5f));

        void AddCylinder(int segments, float edgeRadius, float cylinderRadius, float halfWidth, Paint paint) =>
            mesh.SetPaint(paint).AddRevolved(segments, edgeRadius, new(0, -halfWidth), new(cylinderRadius, -halfWidth),
                new(cylinderRadius, halfWidth), new(0, halfWidth));
    }
}
