namespace Toybox.Toys.Playthings;

/// <summary>3D model of a lavender bush.</summary>
static class LavenderModel
{
    /// <summary>Draws a lavender bush of five flowering stems and two leaves.</summary>
    public static void Draw(MeshBuilder mesh, Colour petals)
    {
        const int StemsPerSide = 2;
        const float StemSpacing = .13f;
        for (int i = -StemsPerSide; i <= StemsPerSide; i++) DrawStem(mesh, petals, i + StemsPerSide, lean: i * StemSpacing);
        mesh.Paint = Palette.Leaf;
        foreach (float side in Drawing.BothSides) DrawLeaf(mesh, side);
    }

    /// <summary>Draws a flowering lavender stem. Neighbouring stems differ in height and depth.</summary>
    /// <param name="index">Index of the stem, from the left.</param>
    /// <param name="lean">How far the stem leans to the right.</param>
    static void DrawStem(MeshBuilder mesh, Colour petals, int index, float lean)
    {
        Vector3 foot = new(lean * .4f, 0, 0);
        Vector3 top = new(lean * 1.5f, .75f + index % 3 * .16f, index % 2 * .1f);
        mesh.SetPaint(Palette.Leaf.Mix(Palette.Lime, .2f)).AddTube(radius: .025f, segments: 5, foot, top);
        DrawBlossoms(mesh, petals, top, lean);
    }

    /// <summary>Draws a lavender flower spike, with blossoms that get smaller and paler towards the top.</summary>
    static void DrawBlossoms(MeshBuilder mesh, Colour petals, Vector3 stemTop, float lean)
    {
        const int BlossomCount = 5;
        const float BlossomSpacing = .09f;
        for (int i = 0; i < BlossomCount; i++)
        {
            float radius = .085f - i * .01f;
            var position = stemTop + new Vector3(lean * i * .06f, i * BlossomSpacing, 0);
            mesh.Paint = petals.Mix(Palette.Milk, i * .07f);
            mesh.AddSphere(position, radii: new(radius, .065f, radius), detail: 3);
        }
    }

    static void DrawLeaf(MeshBuilder mesh, float side)
    {
        using (mesh.PushTransform(new Vector3(0, .1f, 0), roll: side * 36))
            mesh.AddSphere(new(side * .2f, .05f, 0), radii: new(.2f, .045f, .06f), detail: 3);
    }
}
