namespace Toybox.Toys.Playthings;

/// <summary>3D model of a medal with its ribbon.</summary>
static class MedalModel
{
    /// <summary>Draws an upright medal hanging from a ribbon.</summary>
    /// <param name="place">Character on the medal, usually the winner's place, such as '1'.</param>
    public static void Draw(MeshBuilder mesh, Colour metal, Colour ribbon, char place)
    {
        mesh.SetPaint(ribbon.WithGloss(.2f)).ForBothSides(.2f, x => DrawRibbonEnd(mesh, x));
        using (mesh.PushTransform(0, .42f, .03f)) DrawMetalDisc(mesh, metal, place);
    }

    static void DrawRibbonEnd(MeshBuilder mesh, float x)
    {
        using (mesh.PushTransform(new Vector3(x, 1.05f, 0), roll: x * 110))
            mesh.AddBox(new(.2f, .85f, .05f), edgeRadius: .02f, steps: 1);
    }

    static void DrawMetalDisc(MeshBuilder mesh, Colour metal, char place)
    {
        mesh.SetPaint(metal.Mix(Palette.Carrot, .08f)).AddUprightDisc(radius: .42f, thickness: .12f, edgeRadius: .04f, segments: 30);
        using (mesh.PushTransform(0, -.22f, -.14f))
            mesh.SetPaint(metal.Mix(Palette.Milk, .45f)).AddGlyph(place, height: .46f, thickness: .09f);
    }
}
