namespace Toybox.Toys.Playthings;

/// <summary>Parts shared by several percussion instruments.</summary>
static class DrumParts
{
    /// <summary>Draws the body of a drum: its shell, its drumhead and two rims.</summary>
    public static void DrawShell(MeshBuilder mesh, float radius, float height, Colour shellColour, Colour rimColour)
    {
        Vector2[] shell = [new(0, .04f), new(radius, .04f), new(radius, height - .04f), new(0, height - .04f)];
        Vector2[] drumhead = [new(0, 0), new(radius * .97f, 0), new(radius * .95f, .05f), new(0, .05f)];
        mesh.SetPaint(shellColour).AddRevolved(segments: 34, edgeRadius: .03f, shell);
        mesh.SetPaint(Palette.Milk.WithGloss(.25f)).AddRevolved(new(0, height - .06f, 0), segments: 34, edgeRadius: .02f, drumhead);
        mesh.Paint = rimColour;
        DrawRim(mesh, radius, y: .06f);
        DrawRim(mesh, radius, y: height - .07f);
    }

    static void DrawRim(MeshBuilder mesh, float shellRadius, float y)
    {
        using (mesh.PushTransform(0, y, 0)) mesh.AddFlatRing(shellRadius + .01f, thickness: .06f, segments: 30);
    }

    /// <summary>Draws a drumstick or beater with a coloured tip.</summary>
    public static void DrawStick(MeshBuilder mesh, Vector3 from, Vector3 to, Colour tip)
    {
        mesh.SetPaint(Materials.VarnishedPine).AddTube(radius: .035f, segments: 7, from, to);
        mesh.SetPaint(tip).AddSphere(to, radius: .08f, detail: 4);
    }
}
