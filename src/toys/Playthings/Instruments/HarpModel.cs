namespace Toybox.Toys.Playthings;

/// <summary>Model of a harp.</summary>
static class HarpModel
{
    /// <summary>Adds a harp to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        DrawFrame(mesh, colour);
        DrawStrings(mesh);
    }

    static void DrawFrame(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTaperedTube(startRadius: .17f, endRadius: .12f, segments: 12,
            new(-.75f, .25f, 0), new(-.45f, 1.2f, 0), new(-.1f, 2.2f, 0));
        mesh.AddTube(radius: .11f, segments: 10, new(-.1f, 2.2f, 0), new(.2f, 2.5f, 0), new(.55f, 2.35f, 0), new(.85f, 2.65f, 0));
        mesh.AddTube(radius: .09f, segments: 10, new(.82f, 2.62f, 0), new(.8f, .25f, 0));
        mesh.AddCrossbar(radius: .14f, left: -.78f, right: .8f, segments: 10, y: .16f);
        mesh.AddSphere(new(.86f, 2.68f, 0), radius: .17f, detail: 5);
    }

    static void DrawStrings(MeshBuilder mesh)
    {
        if (mesh.Level == DetailLevel.Far) return;
        for (int i = 0; i < 8; i++)
        {
            float x = -.28f + i * .125f;
            Vector3 foot = new(x, MathF.Min(.28f, (x + .75f) * 1.05f + .2f), 0);
            Vector3 top = new(x, GetFrameHeight(x), 0);
            mesh.SetPaint(i % 3 == 0 ? Palette.Poppy : Palette.Milk).AddTube(radius: .014f, segments: 4, foot, top);
        }
    }

    // Returns the height of the frame above the strings: it rises steeply up to the corner of the harp, and is wavy to its right.
    static float GetFrameHeight(float x)
    {
        const float CornerX = -.1f;
        return x < CornerX ? 2.2f - (CornerX - x) * 2.8f : 2.3f + .17f * MathF.Sin((x - CornerX) * 5);
    }
}
