namespace Toybox.Toys.Playthings;

/// <summary>Model of a medal with its ribbon.</summary>
static class MedalModel
{
    /// <summary>Draws a medal with its ribbon.</summary>
    /// <param name="place">Character on the medal, usually the winner's place.</param>
    public static void Draw(MeshBuilder mesh, Colour metal, Colour ribbon, char place)
    {
        mesh.ForBothSides(.2f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, 1.05f, 0), roll: x * 110))
                mesh.SetPaint(ribbon.WithGloss(.2f)).AddBox(new(.2f, .85f, .05f), edgeRadius: .02f, steps: 1);
        });
        using var _ = mesh.PushTransform(0, .42f, .03f);
        mesh.SetPaint(metal.Mix(Palette.Carrot, .08f)).AddUprightDisc(radius: .42f, thickness: .12f, edgeRadius: .04f, segments: 30);
        using (mesh.PushTransform(0, -.22f, -.14f))
            mesh.SetPaint(metal.Mix(Palette.Milk, .45f)).AddGlyph(place, height: .46f, thickness: .09f);
    }
}
