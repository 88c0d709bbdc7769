namespace Mobbi.MarketFair;

/// <summary>3D model of the distant fair: round, striped tents with flags.</summary>
static class FairTents
{
    public static readonly Model Model = Model.Create(static mesh =>
    {
        DrawTent(mesh, x: -3.4f, scale: .8f, Palette.Poppy);
        DrawTent(mesh, x: 0, scale: 1.15f, Palette.Ocean);
        DrawTent(mesh, x: 3.8f, scale: .9f, Palette.Poppy);
    });

    static void DrawTent(MeshBuilder mesh, float x, float scale, Colour colour)
    {
        const int StripeCount = 12;
        using var tent = mesh.PushTransform(new Vector3(x, 0, 0), scale: scale);
        for (int i = 0; i < StripeCount; i++)
        {
            mesh.SetPaint((i % 2 == 0 ? colour.Mix(Palette.Milk, .3f) : Palette.Milk).WithGloss(.2f));
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 360f / StripeCount)) DrawStripe(mesh);
        }
        DrawFlag(mesh, colour);
    }

    /// <summary>Adds a stripe of a tent to the mesh: a section of the wall, and the section of the roof above it.</summary>
    static void DrawStripe(MeshBuilder mesh)
    {
        const float WallHeight = 1.6f;
        mesh.AddStandingBox(0, 0, -1.5f, new(.82f, WallHeight, .12f), edgeRadius: .04f);
        mesh.AddTube(3, static t => .42f * (1 - t) + .03f, new(0, WallHeight, -1.35f), new(0, 3, -.05f));
    }

    static void DrawFlag(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Honey).AddTube(radius: .05f, segments: 5, new(0, 2.9f, 0), new(0, 4, 0));
        mesh.SetPaint(colour).AddBox(.4f, 3.78f, 0, new(.8f, .42f, .06f), edgeRadius: .02f);
    }
}
