namespace Mobbi.ConstructionSite;

/// <summary>3D model of the site cabin beside the maze, with a lit window.</summary>
static class SiteCabin
{
    /// <summary>Size of the cabin without its roof, in units.</summary>
    static readonly Vector3 size = new(3.4f, 2.5f, 1.8f);

    /// <summary>3D model of the site cabin, with a lit window and a door.</summary>
    public static Toy Toy { get; } = SiteModels.CreateProp("Cabin", mesh =>
    {
        DrawCabinWalls(mesh);
        DrawCabinWindow(mesh);
        DrawCabinDoor(mesh);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, 2.45f, 0, new(3.7f, .2f, 2.1f), edgeRadius: .08f);
    });

    static void DrawCabinWalls(MeshBuilder mesh)
    {
        Paint groove = Palette.Lagoon.Mix(Palette.Night, .18f);
        mesh.SetPaint(Palette.Lagoon).AddStandingBox(size, edgeRadius: .12f);
        for (int i = -4; i <= 4; i++)
            mesh.SetPaint(groove).AddStandingBox(i * .38f, .1f, -size.Z / 2, new(.09f, 2.3f, .05f), edgeRadius: .02f, steps: 1);
    }

    static void DrawCabinWindow(MeshBuilder mesh)
    {
        const float CentreX = -.75f;
        Paint litGlass = new Colour(0xFFDF8C).Unlit();
        mesh.SetPaint(Palette.Milk).AddStandingBox(CentreX, .9f, -.92f, new(1.4f, 1.15f, .14f), edgeRadius: .07f);
        mesh.SetPaint(litGlass).AddStandingBox(CentreX, 1, -.98f, new(1.15f, .92f, .1f), edgeRadius: .05f);
    }

    static void DrawCabinDoor(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey).AddStandingBox(.95f, 0, -.92f, new(.95f, 1.95f, .14f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Night).AddSphere(new(.68f, .95f, -1.03f), radius: .07f, detail: 3);
    }
}
