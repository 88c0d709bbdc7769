using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>3D model of a toy excavator's body, with an arm that reaches over the cab.</summary>
static class ExcavatorTop
{
    static readonly Vector3 shoulder = new(-1, 1.4f, 0);
    static readonly Vector3 elbow = new(2.4f, 3.4f, 0);
    static readonly Vector3 wrist = new(3.05f, 2.5f, 0);

    public static Model Create() => TruckCab.Create(Palette.Honey, roof: Palette.Honey).WithSideViewDetails(static mesh =>
    {
        TruckCab.DrawFront(mesh, trim: Palette.Night);
        mesh.DrawAt(new(-1.4f, .45f, 0), DrawEngine);
        DrawArm(mesh);
        mesh.DrawAt(wrist, DrawBucket);
    });

    // Draws the engine cover with its air vents and the exhaust pipe.
    static void DrawEngine(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey).AddStandingBox(new(1.9f, 1.05f, 1.9f), edgeRadius: .25f, steps: 3);
        mesh.SetPaint(Dark);
        foreach (float x in (float[])[-.5f, -.28f, -.06f])
            mesh.ForBothSides(.96f, z => mesh.AddBox(x, .55f, z, new(.1f, .5f, .06f), edgeRadius: .02f, steps: 1));
        mesh.AddTube(radius: .1f, segments: 8, new(-.6f, .95f, .5f), new(-.6f, 1.65f, .5f), new(-.72f, 1.8f, .5f));
    }

    static void DrawArm(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot)
            .AddTube(radius: .2f, segments: 10, shoulder, new(-1.1f, 2.6f, 0), new(-.3f, 3.75f, 0), new(1.2f, 4, 0), elbow);
        mesh.SetPaint(Dark).AddSphere(elbow, radius: .25f, detail: 5);
        mesh.SetPaint(Palette.Carrot).AddTube(radius: .17f, segments: 10, elbow, wrist);
    }

    static void DrawBucket(MeshBuilder mesh) =>
        mesh.SetPaint(Steel).AddSideProfile(width: 1.15f, cornerRadius: .14f, edgeRadius: .08f,
            new(-.33f, -.1f), new(-.27f, -.78f), new(.25f, -1), new(.67f, -.7f), new(.4f, -.65f), new(.2f, 0));
}
