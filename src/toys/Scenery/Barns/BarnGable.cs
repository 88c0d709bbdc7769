using static Toybox.Toys.Scenery.Barns;

namespace Toybox.Toys.Scenery;

/// <summary>Model of the gable of a barn, with planks and a round window.</summary>
static class BarnGable
{
    // Height of the bend between the steep lower part and the flat upper part of the gable.
    const float BendHeight = 5.9f;

    const float HalfWidthAtBend = 3.2f;

    public static void Draw(MeshBuilder mesh, Colour walls, Colour trim)
    {
        DrawWalls(mesh, walls);
        DrawPlanks(mesh, walls);
        using (mesh.PushTransform(0, 5.4f, FrontZ - .05f)) DrawRoundWindow(mesh, trim);
    }

    static void DrawWalls(MeshBuilder mesh, Colour walls)
    {
        Vector2[] shape =
        [
            new(-HalfWidth + .02f, EavesHeight), new(HalfWidth - .02f, EavesHeight), new(HalfWidthAtBend, BendHeight),
            new(0, 7.35f), new(-HalfWidthAtBend, BendHeight),
        ];
        var gable = mesh.RoundedOutline(radius: .1f, shape);
        mesh.Paint = walls;
        mesh.AddExtruded(new(0, 0, FrontZ + .4f), gable, thickness: .76f, edgeRadius: .1f);
        mesh.AddExtruded(new(0, 0, BackZ - .4f), gable, thickness: .76f, edgeRadius: .1f);
    }

    static void DrawPlanks(MeshBuilder mesh, Colour walls)
    {
        const int PlankCount = 5;
        const float PlankHeight = .6f, PlankSpacing = .64f;
        for (int plank = 0; plank < PlankCount; plank++)
        {
            float bottom = EavesHeight + .03f + plank * PlankSpacing;
            float top = bottom + PlankHeight;
            float halfGableWidth = top < BendHeight
                ? HalfWidth - (top - EavesHeight) * .56f
                : HalfWidthAtBend - (top - BendHeight) * 2.2f;
            mesh.Paint = walls.Mix(Palette.Night, plank % 2 * .05f);
            mesh.AddStandingBox(0, bottom, FrontZ + .02f, size: new(2 * halfGableWidth - .1f, PlankHeight, .16f), edgeRadius: .06f);
        }
    }

    static void DrawRoundWindow(MeshBuilder mesh, Colour trim)
    {
        var pane = Outline.Circle(default, radius: .6f, segments: 24);
        var outerRim = Outline.Circle(default, radius: .85f, segments: 28);
        var innerRim = Outline.Circle(default, radius: .58f, segments: 28);
        mesh.Paint = WindowsAndDoors.PanePaint;
        mesh.AddExtruded(pane, thickness: .12f, edgeRadius: .03f);
        mesh.Paint = trim;
        mesh.AddExtruded(outerRim, thickness: .36f, edgeRadius: .08f, innerRim);
        mesh.AddBox(new(1.3f, .14f, .3f), edgeRadius: .05f);
        mesh.AddBox(new(.14f, 1.3f, .3f), edgeRadius: .05f);
    }
}
