using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>
/// 3D model of a toy fire engine's body, with a turntable for its ladder. The ladder is a separate object (<see cref="TappableLadder"/>).
/// </summary>
static class FireEngineTop
{
    public static Model Create() => TruckCab.Create(Palette.Poppy, roof: Palette.Milk).WithSideViewDetails(static mesh =>
    {
        TruckCab.DrawFront(mesh, trim: Palette.Honey);
        mesh.SetPaint(Palette.Poppy).AddStandingBox(-1.05f, .4f, 0, new(2.7f, 1.25f, 1.94f), edgeRadius: .2f, steps: 3);
        mesh.DrawOnBothSides(-1.05f, 1, width: 1.95f, DrawSide);
        mesh.DrawAt(new(-.1f, 1.6f, 0), DrawTurntable);
    });

    // Draws one side of the fire engine: three roller shutters, a trim strip below them, and a coiled hose.
    static void DrawSide(MeshBuilder mesh)
    {
        const float ShutterSpacing = .82f;
        mesh.SetPaint(Steel);
        for (int i = -1; i <= 1; i++) mesh.AddBox(i * ShutterSpacing, .08f, 0, new(.7f, .72f, .08f), edgeRadius: .05f, steps: 1);
        mesh.SetPaint(Palette.Honey).AddBox(0, -.42f, -.02f, new(2.6f, .14f, .08f), edgeRadius: .04f, steps: 1);
        using (mesh.PushTransform(-ShutterSpacing, .08f, -.06f)) mesh.AddUprightRing(radius: .2f, thickness: .08f, segments: 16);
    }

    static void DrawTurntable(MeshBuilder mesh) =>
        mesh.SetPaint(Steel).AddRevolved(segments: 20, edgeRadius: .06f, new(0, 0), new(.55f, 0), new(.5f, .2f), new(0, .2f));
}
