namespace Toybox.Toys.Tools;

/// <summary>Model of a coil of rope with a loose end.</summary>
static class RopeModel
{
    /// <summary>Draws a coil of rope with a loose end.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.15f);
        for (int i = 0; i < 4; i++)
            using (mesh.PushTransform(i % 2 * .04f, .09f + i * .15f, 0))
                mesh.AddFlatRing(.55f - i % 2 * .03f, thickness: .09f, segments: 24);
        mesh.AddTube(radius: .09f, segments: 9, new(.45f, .54f, -.3f), new(.62f, .3f, -.55f), new(.85f, .09f, -.6f),
            new(1.15f, .09f, -.45f));
        mesh.Paint = colour.Mix(Palette.Cocoa, .35f).WithGloss(.15f);
        mesh.AddTube(radius: .1f, segments: 8, new(1.08f, .1f, -.48f), new(1.2f, .1f, -.42f));
    }
}
