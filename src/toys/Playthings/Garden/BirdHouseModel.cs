namespace Toybox.Toys.Playthings;

/// <summary>Model of a bird house on a post.</summary>
static class BirdHouseModel
{
    /// <summary>Draws a bird house on a post.</summary>
    public static void Draw(MeshBuilder mesh, Colour walls, Colour roof)
    {
        mesh.SetPaint(Materials.VarnishedPine).AddTube(radius: .08f, segments: 8, new(0, .08f, 0), new(0, 1.5f, 0));
        using var _ = mesh.PushTransform(0, 1.45f, 0);
        mesh.SetPaint(walls).AddExtruded(
            mesh.RoundedOutline(.05f, new(-.5f, 0), new(.5f, 0), new(.5f, .8f), new(0, 1.25f), new(-.5f, .8f)),
            thickness: .85f, edgeRadius: .08f);
        mesh.SetPaint(Palette.Night).AddDot(new(0, .62f, -.42f), -Vector3.UnitZ, radius: .2f, detail: 5);
        mesh.SetPaint(Materials.VarnishedPine).AddTube(radius: .035f, segments: 6, new(0, .3f, -.35f), new(0, .3f, -.68f));
        mesh.SetPaint(roof);
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(new Vector3(side * .36f, 1.07f, -.04f), roll: side * -42))
                mesh.AddBox(new(.98f, .12f, 1.15f), edgeRadius: .05f);
        mesh.SetPaint(Palette.Milk)
            .AddExtruded(new(0, .95f, -.44f), Symbols.CreateHeart(mesh, radius: .1f), thickness: .05f, edgeRadius: .015f);
    }
}
