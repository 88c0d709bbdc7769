namespace Toybox.Toys.Tools;

/// <summary>3D model of a dustpan with a hand brush in it.</summary>
static class DustpanModel
{
    /// <summary>Adds a dustpan with a hand brush in it to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        const float Width = 1.15f;
        mesh.Paint = colour;
        mesh.AddStandingBox(0, 0, 0, size: new(Width, .08f, .9f), edgeRadius: .035f);
        mesh.ForBothSides(.55f, DrawSide);
        mesh.AddStandingBox(0, 0, .43f, size: new(Width, .38f, .09f), edgeRadius: .04f);
        mesh.AddTube(segments: 10, t => .1f - .02f * t, new(0, .3f, 1.2f), new(0, .26f, .8f), new(0, .2f, .45f));
        using (mesh.PushTransform(new Vector3(.1f, .18f, -.15f), yaw: 72)) DrawHandBrush(mesh);

        void DrawSide(float x)
        {
            using (mesh.PushTransform(new Vector3(x, 0, 0), yaw: 90))
            {
                var outline = mesh.RoundedOutline(radius: .05f, new(-.45f, 0), new(.45f, 0), new(.45f, .12f), new(-.45f, .38f));
                mesh.AddExtruded(outline, thickness: .08f, edgeRadius: .035f);
            }
        }
    }

    static void DrawHandBrush(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        mesh.AddBox(.15f, .28f, 0, size: new(.85f, .13f, .24f), edgeRadius: .05f);
        mesh.AddTube(radius: .075f, segments: 8, new(.55f, .3f, 0), new(1.05f, .36f, 0));
        mesh.Paint = Palette.Milk.WithGloss(.1f);
        mesh.AddBox(.12f, .13f, 0, size: new(.78f, .22f, .2f), edgeRadius: .04f);
    }
}
