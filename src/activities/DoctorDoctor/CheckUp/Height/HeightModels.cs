namespace Mobbi.DoctorDoctor;

/// <summary>The height chart of bricks, its stick and its buttons.</summary>
static class HeightModels
{
    public static void Chart(MeshBuilder b)
    {
        const float Each = .55f;
        Colour[] colours = [Palette.Ocean, Palette.Sky, Palette.Lagoon, Palette.Lime, Palette.Honey, Palette.Milk, Palette.Blossom,
            Palette.Plum];
        foreach (var (i, colour) in colours.Index())
        {
            using var _ = b.At(0, i * Each, 0);
            b.In(colour).Brick(2, 1, Each, pegs: i == colours.Length - 1);
            b.In(Palette.Night).Box(-.5f, Each / 2, -.4f, new(.45f, .06f, .04f), .015f, 1);
        }
        // The star is as high as a child's head.
        using (b.At(.2f, 2.75f, -.44f)) b.In(Palette.Carrot).Extrude(Symbols.Star(b, .42f), .1f, .04f);
        b.In(Palette.Milk).Block(1.95f, 0, 0, new(.3f, 3.4f, .3f), .1f);
        b.Block(.8f, 0, 0, new(3.4f, .14f, 1.1f), .06f);
    }

    public static void Stick(MeshBuilder b)
    {
        b.In(Palette.Poppy).Box(0, .1f, 0, new(1.95f, .42f, 1.15f), .14f);
        b.Box(-1.3f, .02f, -.1f, new(1.2f, .2f, .9f), .09f);
        b.In(Palette.Milk).Both(.28f, x => b.Ball(new(x, .14f, -.56f), .13f, 4));
        b.In(Palette.Night).Both(.28f, x => b.Ball(new(x - .03f, .14f, -.66f), .06f, 3));
    }

    public static void Arrow(MeshBuilder b, float turn, Colour colour)
    {
        b.In(colour).Plaque(.75f, .25f, .1f);
        using (b.At(new Vector3(0, 0, -.28f), roll: turn))
            b.In(Palette.Milk).Extrude(b.Closed(.08f, new(-.45f, -.25f), new(.45f, -.25f), new(0, .48f)), .12f, .04f);
    }
}
