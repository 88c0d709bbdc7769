namespace Toybox.Toys.Food;

/// <summary>3D model of a leek.</summary>
static class LeekModel
{
    /// <summary>Adds a leek to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddTube(segments: 14, t => .3f - .04f * MathF.Sin(t * 3), new(-1.5f, .32f, 0), new(-.2f, .3f, 0));
        mesh.SetPaint(Palette.Lime.Mix(Palette.Milk, .35f)).AddTube(radius: .29f, segments: 14, new(-.25f, .3f, 0), new(.45f, .32f, 0));
        DrawLeaf(tip: new(1.85f, .9f, 0), Palette.Leaf);
        DrawLeaf(tip: new(1.85f, .45f, -.5f), Palette.Leaf.Mix(Palette.Lime, .2f));
        DrawLeaf(tip: new(1.85f, .5f, .55f), Palette.Leaf.Mix(Palette.Lime, .35f));
        mesh.SetPaint(Palette.Straw);
        foreach (float z in stackalloc[] { -.14f, 0, .14f })
            mesh.AddTube(radius: .025f, segments: 4, new(-1.75f, .3f, z * .4f), new(-2.05f, .2f + MathF.Abs(z), z * 1.6f));

        void DrawLeaf(Vector3 tip, Colour colour) =>
            mesh.SetPaint(colour.WithGloss(.5f)).AddTaperedTube(startRadius: .27f, endRadius: .11f, segments: 9,
                new(.4f, .32f, 0), new(1.05f, .4f + (tip.Y - .4f) * .6f, tip.Z * .6f), tip);
    }
}
