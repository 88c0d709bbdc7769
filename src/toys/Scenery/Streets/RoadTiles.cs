namespace Toybox.Toys.Scenery;

/// <summary>3D models of square ground tiles with a section of a road or river.</summary>
static class RoadTiles
{
    static readonly Colour asphalt = Palette.Night.Mix(Palette.Milk, .42f);

    public static void DrawRoad(MeshBuilder mesh, TileShape shape)
    {
        mesh.Paint = asphalt.WithGloss(.25f);
        TileBed.Draw(mesh, shape, TileBed.HalfTile - .02f, bottom: 0, RoadMarkings.Height);
        mesh.Paint = Palette.Milk.WithGloss(.4f);
        RoadMarkings.Draw(mesh, shape);
    }

    public static void DrawRiver(MeshBuilder mesh, TileShape shape, Colour water)
    {
        mesh.Paint = Palette.Straw.Mix(Palette.Honey, .1f).WithGloss(.2f);
        TileBed.Draw(mesh, shape, TileBed.HalfTile - .02f, bottom: 0, thickness: .1f);
        mesh.Paint = water.WithGloss(1);
        TileBed.Draw(mesh, shape, TileBed.HalfTile - .45f, bottom: .03f, thickness: .1f);
        if (shape is TileShape.Straight or TileShape.Stripes) DrawRipplesAndStones(mesh, water);
    }

    static void DrawRipplesAndStones(MeshBuilder mesh, Colour water)
    {
        mesh.Paint = water.Mix(Palette.Milk, .5f).WithGloss(.8f);
        foreach (var (x, z, width) in new[] { (-1f, .7f, .9f), (.8f, .2f, .7f), (-.4f, -.5f, .8f), (1.1f, -.9f, .6f) })
            using (mesh.PushTransform(x, .13f, z)) mesh.AddSphere(default, radii: new(width / 2, .025f, .07f), detail: 3);
        mesh.Paint = Palette.Milk.Mix(Palette.Night, .3f).WithGloss(.3f);
        foreach (var (x, z) in new[] { (-1.5f, 1.72f), (.3f, 1.78f), (1.45f, -1.75f), (-.6f, -1.74f) })
            mesh.AddSphere(new(x, .08f, z), radii: new(.24f, .14f, .17f), detail: 4);
    }
}
