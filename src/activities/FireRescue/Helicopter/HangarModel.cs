namespace Mobbi.FireRescue;

/// <summary>3D model of the airfield's open hangar, with helmets on its back wall.</summary>
static class HangarModel
{
    const float GateX = 3.1f;
    const float GateSideHeight = 3.7f;
    const float GateTopX = 2;
    const float GateTopHeight = 4.6f;

    public static readonly Toy Toy = new() { Name = "Hangar", Model = Model.Create(Draw) };

    static void Draw(MeshBuilder mesh)
    {
        DrawShell(mesh);
        DrawGateFrame(mesh);
        DrawBackWall(mesh);
        DrawHelmet(mesh, -2, AirfieldModels.Red);
        DrawHelmet(mesh, 0, Palette.Honey);
        DrawHelmet(mesh, 2, AirfieldModels.Red);
    }

    static void DrawShell(MeshBuilder mesh)
    {
        const float Length = 4;
        var outside = Outline.RoundedClosed(radius: .3f, steps: 4, new(-4, 0), new(4, 0), new(4, 4.2f), new(2.6f, 5.6f),
            new(-2.6f, 5.6f), new(-4, 4.2f));
        var inside = Outline.RoundedClosed(radius: .4f, steps: 4,
            new(-GateX, -1), new(GateX, -1), new(GateX, GateSideHeight), new(GateTopX, GateTopHeight), new(-GateTopX, GateTopHeight),
            new(-GateX, GateSideHeight));
        mesh.Paint = AirfieldModels.Red.WithGloss(.4f);
        using (mesh.PushTransform(0, 0, 1.6f)) mesh.AddExtruded(outside, Length, edgeRadius: .15f, inside);
    }

    static void DrawGateFrame(MeshBuilder mesh)
    {
        const float Z = -.45f;
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.AddTube(radius: .2f, segments: 8,
            new(-GateX, 0, Z), new(-GateX, GateSideHeight, Z), new(-GateTopX, GateTopHeight, Z),
            new(GateTopX, GateTopHeight, Z), new(GateX, GateSideHeight, Z), new(GateX, 0, Z));
    }

    static void DrawBackWall(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0x7C4A44).WithGloss(.1f);
        using (mesh.PushTransform(0, 0, 3.5f)) mesh.AddStandingBox(new(7.4f, 5, .2f), edgeRadius: .05f, steps: 1);
    }

    static void DrawHelmet(MeshBuilder mesh, float x, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.8f);
        mesh.AddSphere(new(x, 3, 3.1f), new Vector3(.55f, .4f, .3f), detail: 6);
        mesh.AddSphere(new(x, 2.85f, 3.1f), new Vector3(.72f, .1f, .4f), detail: 5);
    }
}
