using static Mobbi.Cars.WoodenHouse;

namespace Mobbi.Cars;

/// <summary>3D models of the painted wooden toy buildings on the play mat.</summary>
static class PlayMatBuildings
{
    static readonly Colour cream = new(0xFFF4DC);
    static readonly Colour red = new(0xE8604C);
    static readonly Colour blue = new(0x4C93D6);
    static readonly Colour yellow = new(0xF7B93E);

    public static Toy House { get; } = PlayMat.CreateToy("House", new WoodenHouse(Width: 2.5f, WallHeight: 1.7f, red, cream).Draw);

    public static Toy TownHouse { get; } = PlayMat.CreateToy("Town house", static mesh =>
    {
        mesh.DrawAt(new(-.95f, 0, 0), new WoodenHouse(Width: 1.9f, WallHeight: 2.5f, blue, new(0xFFD98A)).Draw);
        mesh.DrawAt(new(1, 0, 0), new WoodenHouse(Width: 2, WallHeight: 1.6f, red, cream).Draw);
    });

    public static Toy FireStation { get; } = PlayMat.CreateToy("Fire station", static mesh =>
    {
        Vector3 garage = new(.55f, 0, 0);
        mesh.DrawAt(garage, DrawGarage);
        mesh.DrawAt(new(-1.85f, 0, .2f), DrawBellTower);
        mesh.DrawAt(garage + new Vector3(0, 3.1f, -.3f), DrawFireSign);
    });

    public static Toy SchoolHouse { get; } = PlayMat.CreateToy("School", static mesh =>
    {
        const float Width = 4.2f;
        const float WallHeight = 1.7f;
        var entrance = new WoodenHouse(Width: 1.7f, WallHeight: 2.3f, red, cream);
        mesh.SetPaint(new Colour(0xFFC95C).WithGloss(.2f)).AddStandingBox(new(Width, WallHeight, 1.8f), edgeRadius: .14f);
        using (mesh.PushTransform(0, WallHeight, 0)) DrawRoof(mesh, Width, height: .9f, blue);
        mesh.ForBothSides(1.55f, x => mesh.DrawAt(new(x, .5f, -.93f), DrawSchoolWindow));
        entrance.Draw(mesh);
    });

    static void DrawGarage(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.25f)).AddStandingBox(new(3.5f, 2.1f, 2), edgeRadius: .14f);
        mesh.SetPaint(Wood).AddStandingBox(0, 2.1f, 0, new(3.8f, .3f, 2.3f), edgeRadius: .1f);
        mesh.ForBothSides(.83f, x => mesh.DrawAt(new(x, 0, -.98f), DrawGarageDoor));
    }

    static void DrawGarageDoor(MeshBuilder mesh)
    {
        const int PanelCount = 4;
        mesh.SetPaint(cream).AddStandingBox(new(1.4f, 1.6f, .2f), edgeRadius: .1f);
        for (int i = 0; i < PanelCount; i++)
        {
            bool isWindow = i == PanelCount - 1;
            mesh.SetPaint(isWindow ? Glass : new Colour(0xC9D3E4));
            mesh.AddStandingBox(0, .08f + i * .36f, -.09f, new(1.16f, .3f, .12f), edgeRadius: .05f);
        }
    }

    static void DrawBellTower(MeshBuilder mesh)
    {
        const float WallHeight = 3.3f;
        Paint darkRed = Palette.Poppy.Mix(Palette.Cocoa, .12f).WithGloss(.25f);
        mesh.SetPaint(darkRed).AddStandingBox(new(1.35f, WallHeight, 1.5f), edgeRadius: .14f);
        mesh.SetPaint(cream).AddStandingBox(0, 2.25f, -.72f, new(.95f, .8f, .14f), edgeRadius: .1f);
        mesh.SetPaint(yellow).AddSphere(new(0, 2.64f, -.86f), new Vector3(.26f, .28f, .14f), detail: 6);
        mesh.SetPaint(yellow.WithGloss(.25f))
            .AddRevolved(new(0, WallHeight, 0), segments: 4, edgeRadius: .06f, new(0, 0), new(1.2f, 0), new(0, 1.15f));
    }

    // Draws the fire station's sign, which shows a flame.
    static void DrawFireSign(MeshBuilder mesh)
    {
        mesh.SetPaint(cream).AddUprightDisc(radius: .78f, thickness: .2f);
        mesh.SetPaint(Palette.Carrot)
            .AddExtruded(new Vector3(0, -.08f, -.25f), Symbols.CreateDrop(mesh, radius: .45f), thickness: .14f, edgeRadius: .05f);
    }

    static void DrawSchoolWindow(MeshBuilder mesh)
    {
        mesh.SetPaint(cream).AddStandingBox(new(.85f, .85f, .1f), edgeRadius: .08f);
        mesh.SetPaint(Glass).AddStandingBox(0, .1f, -.05f, new(.64f, .64f, .1f), edgeRadius: .06f);
    }
}
