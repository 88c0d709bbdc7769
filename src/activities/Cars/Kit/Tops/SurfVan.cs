using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>3D model of a toy surf van's body, with waves on its sides, orange curtains, and a roof rack for a surfboard.</summary>
static class SurfVan
{
    public static Model Create()
    {
        var sideWindow = CreateSideWindow(back: -1.95f, front: -.35f, bottom: 1.35f, top: 2.4f, cornerRadius: .32f);
        var body = VanBody.Create(Palette.Lagoon.Mix(Palette.Sky, .35f), Palette.Milk, beltHeight: 1.08f, sideWindow);
        return body.WithSideViewDetails(static mesh =>
        {
            VanBody.DrawFront(mesh, trim: Palette.Milk);
            mesh.DrawOnBothSides(0, .3f, width: 1.99f, DrawWaves);
            mesh.ForBothSides(.78f, z => mesh.DrawAt(new(-1.15f, 1.9f, z), DrawCurtains));
            mesh.DrawAt(new(-.5f, VanBody.RoofHeight + .02f, 0), DrawRoofRack);
        });
    }

    static void DrawWaves(MeshBuilder mesh)
    {
        const float WaveLength = .78f;
        mesh.Paint = Palette.Milk;
        for (int i = -2; i <= 2; i++)
            using (mesh.PushTransform(i * WaveLength, 0, 0))
                mesh.AddTube(radius: .07f, segments: 6,
                    new(-.34f, .1f, 0), new(-.14f, .32f, 0), new(.16f, .34f, 0), new(.26f, .16f, 0), new(.44f, .1f, 0));
    }

    static void DrawCurtains(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Carrot).ForBothSides(.61f, x => mesh.AddBox(x, 0, 0, new(.34f, 1.05f, .1f), edgeRadius: .05f, steps: 1));

    static void DrawRoofRack(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Carrot).ForBothSides(.9f, x => mesh.AddBox(x, 0, 0, new(.14f, .12f, 1.7f), edgeRadius: .05f, steps: 1));
}
