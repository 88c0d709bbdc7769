namespace Toybox.Toys.Food;

/// <summary>3D model of an onion.</summary>
static class OnionModel
{
    /// <summary>Adds an onion to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour skin)
    {
        Vector2[] bulb = [new(0, .02f), new(.3f, 0), new(.75f, .22f), new(1, .75f), new(.88f, 1.2f), new(.45f, 1.56f)];
        Vector2[] neck = [new(.17f, 1.85f), new(.15f, 2.2f), new(0, 2.25f)];
        mesh.SetPaint(skin).AddRevolved(segments: 28, mesh.CreateSmoothProfile([.. bulb, .. neck]));
        mesh.SetPaint(Palette.Straw).AddTube(radius: .03f, segments: 4, new(0, .03f, 0), new(.3f, .02f, -.2f));
        if (mesh.Level != DetailLevel.Far) DrawStripes(mesh.SetPaint(skin.Mix(Palette.Cocoa, .3f)));

        static void DrawStripes(MeshBuilder mesh)
        {
            // Points of a stripe just above the skin, from the bottom to the top.
            (float Radius, float Y)[] stripe = [(.76f, .22f), (1.005f, .75f), (.89f, 1.2f), (.46f, 1.57f), (.17f, 1.9f)];
            foreach (var direction in Angle.Directions(8))
                mesh.AddTube(radius: .025f, segments: 4, [.. stripe.Select(point => direction.AtRadius(point.Radius, point.Y))]);
        }
    }
}
