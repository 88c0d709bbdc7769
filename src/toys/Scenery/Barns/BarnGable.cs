using static Toybox.Toys.Scenery.Barns;

namespace Toybox.Toys.Scenery;

/// <summary>3D model of a barn's gable, with planks and a round window.</summary>
static class BarnGable
{
    // Outline of the barn's gable. It has a steep lower part from the eaves to the bend, and a flat upper part up to the ridge.
    const float BendHeight = 5.9f;
    const float HalfWidthAtBend = 3.2f;
    const float RidgeHeight = 7.35f;

    public static void Draw(MeshBuilder mesh, Colour walls, Colour trim)
    {
        DrawWalls(mesh.SetPaint(walls));
        DrawPlanks(mesh, walls);
        using (mesh.PushTransform(0, 5.4f, FrontZ - .05f)) DrawRoundWindow(mesh, trim);
    }

    /// <summary>Draws the gable walls at the front and back of the barn.</summary>
    static void DrawWalls(MeshBuilder mesh)
    {
        const float HalfWidthAtEaves = HalfWidth - .02f;
        const float Inset = .4f;
        var gable = mesh.RoundedOutline(radius: .1f,
            new(-HalfWidthAtEaves, EavesHeight), new(HalfWidthAtEaves, EavesHeight), new(HalfWidthAtBend, BendHeight),
            new(0, RidgeHeight), new(-HalfWidthAtBend, BendHeight));
        float[] positions = [FrontZ + Inset, BackZ - Inset];
        foreach (float z in positions) mesh.AddExtruded(new(0, 0, z), gable, thickness: .76f, edgeRadius: .1f);
    }

    static void DrawPlanks(MeshBuilder mesh, Colour walls)
    {
        const int PlankCount = 5;
        const float PlankHeight = .6f, PlankSpacing = .64f;
        for (int plank = 0; plank < PlankCount; plank++)
        {
            float bottom = EavesHeight + .03f + plank * PlankSpacing;
            float width = 2 * GetHalfWidth(bottom + PlankHeight) - .1f;
            mesh.Paint = walls.Mix(Palette.Night, plank % 2 * .05f);
            mesh.AddStandingBox(0, bottom, FrontZ + .02f, size: new(width, PlankHeight, .16f), edgeRadius: .06f);
        }
    }

    /// <summary>Returns half the width of the gable at a height above the ground.</summary>
    static float GetHalfWidth(float height)
    {
        // Decrease of the half width per unit of height. Depends on the corners of the outline.
        const float LowerTaper = .56f;
        const float UpperTaper = 2.2f;
        return height < BendHeight
            ? HalfWidth - (height - EavesHeight) * LowerTaper
            : HalfWidthAtBend - (height - BendHeight) * UpperTaper;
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
