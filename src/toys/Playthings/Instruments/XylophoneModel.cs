namespace Toybox.Toys.Playthings;

/// <summary>3D model of a xylophone with eight coloured bars and a beater.</summary>
static class XylophoneModel
{
    /// <summary>Draws a xylophone that lies on the ground, with its longest bar on the left.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        DrawFrame(mesh.SetPaint(Materials.VarnishedPine));
        for (int i = 0; i < ColourSequences.Notes.Length; i++)
            DrawBar(mesh, x: -1 + i * .285f, depth: 1.6f - i * .1f, ColourSequences.Notes[i]);
        DrumParts.DrawStick(mesh, new(.95f, .48f, -.75f), new(-.1f, .46f, -.28f), Palette.Poppy);
    }

    static void DrawFrame(MeshBuilder mesh)
    {
        var outside = mesh.RoundedOutline(radius: .1f, new(-1.2f, -.55f), new(1.2f, -.3f), new(1.2f, .3f), new(-1.2f, .55f));
        var inside = mesh.RoundedOutline(radius: .08f, new(-1, -.28f), new(1, -.1f), new(1, .1f), new(-1, .28f));
        using (mesh.PushTransform(new Vector3(0, .14f, 0), pitch: 90))
            mesh.AddExtruded(outside, thickness: .2f, edgeRadius: .07f, inside);
    }

    static void DrawBar(MeshBuilder mesh, float x, float depth, Colour colour)
    {
        mesh.SetPaint(colour).AddBox(x, .32f, 0, size: new(.235f, .12f, depth), edgeRadius: .05f);
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(.38f * depth, nailZ => mesh.AddSphere(new(x, .385f, nailZ), radii: new(.04f, .025f, .04f), detail: 3));
    }
}
