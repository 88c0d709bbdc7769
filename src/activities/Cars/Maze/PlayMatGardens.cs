namespace Mobbi.Cars;

/// <summary>3D models of the wooden toy trees and the duck pond on the play mat.</summary>
static class PlayMatGardens
{
    /// <summary>Radius of a tree's round crown, and height of the crown's centre, in toy units.</summary>
    const float CrownRadius = 1.1f, CrownHeight = 2.1f;

    static readonly Colour leaf = new(0x5DB565);

    public static Toy Tree { get; } = PlayMat.CreateToy("Tree", static mesh => DrawTree(mesh, leaf));

    public static Toy AppleTree { get; } = PlayMat.CreateToy("Apple tree", static mesh =>
    {
        DrawTree(mesh, new(0x7CC558));
        mesh.Paint = Palette.Poppy;
        foreach (var (x, y) in new[] { (-.55f, 0), (.3f, .4f), (.6f, -.3f), (-.1f, -.4f) })
        {
            float depth = MathF.Sqrt(CrownRadius * CrownRadius - x * x - y * y);
            mesh.AddSphere(new(x, CrownHeight + y, -depth), radius: .2f, detail: 4);
        }
    });

    public static Toy Fir { get; } = PlayMat.CreateToy("Fir", DrawFir);

    public static Toy Grove { get; } = PlayMat.CreateToy("Grove", static mesh =>
    {
        using (mesh.PushTransform(new Vector3(-1.15f, 0, .7f), scale: 1.05f)) DrawTree(mesh, leaf);
        using (mesh.PushTransform(new Vector3(1.1f, 0, .6f), scale: .9f)) DrawTree(mesh, new(0x8ACB57));
        using (mesh.PushTransform(new Vector3(-.05f, 0, -.6f), scale: 1.05f)) DrawFir(mesh);
    });

    public static Toy DuckPond { get; } = PlayMat.CreateToy("Pond", static mesh =>
    {
        DrawWater(mesh);
        foreach (var (x, z) in new[] { (-1.5f, .3f), (-.95f, .75f), (1.4f, -.5f) }) mesh.DrawAt(new(x, .16f, z), DrawWaterLily);
        using (mesh.PushTransform(new Vector3(.1f, .1f, 0), yaw: 50, scale: 1.15f)) mesh.AddModel(Toy.RubberDuck().Model!);
    });

    static void DrawTree(MeshBuilder mesh, Colour crown)
    {
        DrawTrunk(mesh, footRadius: .7f, radius: .19f, height: 1.3f);
        mesh.SetPaint(crown.WithGloss(.2f)).AddSphere(new(0, CrownHeight, 0), CrownRadius, detail: 9);
        mesh.SetPaint(crown.Mix(Palette.Milk, .3f).WithGloss(.2f)).AddSphere(new(-.32f, CrownHeight + .4f, -.36f), radius: .62f, detail: 7);
    }

    static void DrawFir(MeshBuilder mesh)
    {
        DrawTrunk(mesh, footRadius: .66f, radius: .17f, height: .8f);
        for (int tier = 0; tier < 3; tier++)
        {
            mesh.Paint = new Colour(0x3E9C74).Mix(Palette.Milk, tier * .1f).WithGloss(.2f);
            mesh.AddRevolved(new(0, .6f + tier * .72f, 0), segments: 28, edgeRadius: .08f,
                new(0, 0), new(1.05f - tier * .22f, 0), new(0, 1.3f));
        }
        mesh.SetPaint(new Colour(0xF7B93E)).AddSphere(new(0, 3.35f, 0), radius: .17f, detail: 4);
    }

    static void DrawTrunk(MeshBuilder mesh, float footRadius, float radius, float height)
    {
        mesh.SetPaint(WoodenHouse.Wood).AddCylinder(footRadius, height: .16f);
        mesh.AddTube(radius, segments: 10, new(0, .1f, 0), new(0, height, 0));
    }

    static void DrawWater(MeshBuilder mesh)
    {
        using (mesh.PushScale(x: 1.35f))
        {
            mesh.SetPaint(new Colour(0xFFF4DC)).AddCylinder(radius: 1.95f, height: .1f, edgeRadius: .05f, segments: 40);
            mesh.SetPaint(new Colour(0x62BDE8).WithGloss(.6f)).AddCylinder(radius: 1.72f, height: .16f, edgeRadius: .05f, segments: 40);
        }
        mesh.Paint = new Colour(0xBDE8F8).WithGloss(.4f);
        foreach (var (x, z, width) in new[] { (-1.1f, -.9f, .9f), (1.2f, .4f, 1.1f), (.5f, -1.1f, .6f) })
            mesh.AddBox(x, .17f, z, new(width, .03f, .12f), edgeRadius: .01f, steps: 1);
    }

    static void DrawWaterLily(MeshBuilder mesh)
    {
        mesh.SetPaint(leaf).AddCylinder(radius: .34f, height: .07f);
        mesh.SetPaint(Palette.Blossom).AddSphere(new(0, .14f, 0), radius: .13f, detail: 3);
    }
}
