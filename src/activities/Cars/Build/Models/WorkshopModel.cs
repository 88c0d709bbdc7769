using static Mobbi.Cars.Props;

namespace Mobbi.Cars;

/// <summary>3D model of the workshop: a red shed with an open gate and tools inside.</summary>
static class WorkshopModel
{
    public static readonly Colour Red = new(0xDD5C4E);
    public static readonly Colour Cream = new(0xFFF1D6);
    public static readonly Colour Wood = Palette.Cocoa.Mix(Palette.Straw, .35f);

    const float HalfWidth = 6.4f;
    const float EavesHeight = 5.2f;
    const float RidgeHeight = 7.6f;
    const float GateHalfWidth = 3.3f;
    const float WindowOffset = 4.9f;

    public static readonly Toy Toy = CreateProp("Workshop", static mesh =>
    {
        DrawWalls(mesh);
        DrawBoards(mesh);
        DrawGateFrame(mesh);
        DrawWindowFrames(mesh);
        DrawRoof(mesh);
        WorkshopInterior.Draw(mesh, width: 2 * HalfWidth - .4f);
        WorkshopSign.DrawPlate(mesh);
    }, [CollisionShape.Box(new(12.8f, 5.2f, 1), new(0, 2.6f, .4f))]);

    static void DrawWalls(MeshBuilder mesh)
    {
        var wall = mesh.RoundedOutline(.12f, new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, EavesHeight), new(0, RidgeHeight),
            new(-HalfWidth, EavesHeight));
        var gate = mesh.RoundedOutline(.2f, new(-GateHalfWidth, -.2f), new(GateHalfWidth, -.2f), new(GateHalfWidth, 3.6f),
            new(2.5f, 4.35f), new(-2.5f, 4.35f), new(-GateHalfWidth, 3.6f));
        var window = mesh.RoundedOutline(.2f, new(-.75f, 1.7f), new(.75f, 1.7f), new(.75f, 3.2f), new(-.75f, 3.2f));
        mesh.Paint = Red;
        mesh.AddExtruded(wall, thickness: .4f, edgeRadius: .08f, gate, window.At(-WindowOffset, 0), window.At(WindowOffset, 0));
    }

    static void DrawBoards(MeshBuilder mesh)
    {
        mesh.Paint = Red.Mix(Palette.Night, .12f);
        for (int x = -6; x <= 6; x++)
        {
            bool isBesideGate = MathF.Abs(x) > 3.4f;
            if (isBesideGate) mesh.AddBox(x, EavesHeight / 2, -.21f, new(.05f, EavesHeight - .3f, .04f), edgeRadius: .01f, steps: 1);
        }
    }

    static void DrawGateFrame(MeshBuilder mesh)
    {
        mesh.Paint = Cream;
        mesh.ForBothSides(GateHalfWidth + .12f, x => mesh.AddBox(x, 1.85f, -.25f, new(.3f, 3.7f, .2f), edgeRadius: .08f));
        mesh.AddBox(0, 4.5f, -.25f, new(5.4f, .3f, .2f), edgeRadius: .08f);
    }

    static void DrawWindowFrames(MeshBuilder mesh) => mesh.ForBothSides(WindowOffset, x =>
    {
        mesh.AddBox(x, 1.6f, -.28f, new(1.8f, .22f, .3f), edgeRadius: .08f);
        mesh.AddBox(x, 3.3f, -.25f, new(1.7f, .2f, .2f), edgeRadius: .08f);
        mesh.AddBox(x, 2.45f, -.1f, new(.14f, 1.6f, .12f), edgeRadius: .04f, steps: 1);
    });

    static void DrawRoof(MeshBuilder mesh)
    {
        // The panels rise from the eaves to the ridge, and extend a little beyond both.
        const float SlopeAngle = 20.6f;
        const float PanelLength = 7.2f;
        mesh.Paint = new Colour(0x5E6C98);
        foreach (int side in stackalloc[] { -1, 1 })
        {
            var centre = new Vector3(side * HalfWidth / 2, (EavesHeight + RidgeHeight) / 2 + .12f, 1.2f);
            using (mesh.PushTransform(centre, roll: -side * SlopeAngle)) mesh.AddBox(new(PanelLength, .34f, 3.6f), edgeRadius: .14f);
        }
    }
}
