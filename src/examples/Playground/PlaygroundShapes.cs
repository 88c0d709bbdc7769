namespace Toybox.Examples;

/// <summary>What stands on this playground and nowhere else.</summary>
static class PlaygroundShapes
{
    /// <summary>A table that is laid for four.</summary>
    public static void PicnicTable(this MeshBuilder builder, Colour wood, Colour cloth, float high)
    {
        builder.Paint = wood.Shine(.5f);
        using (builder.At(0, high - .12f, 0)) builder.Box(new(4.2f, .2f, 1.5f), .08f);
        foreach (float x in stackalloc[] { -1.55f, 1.55f })
        {
            builder.Tube(.1f, 8, new(x, 0, -.62f), new(x, high - .2f, -.1f));
            builder.Tube(.1f, 8, new(x, 0, .62f), new(x, high - .2f, .1f));
            builder.Tube(.08f, 8, new(x, .7f, -.34f), new(x, .7f, .34f));
        }
        builder.Paint = cloth;
        using (builder.At(0, high - .015f, 0)) builder.Box(new(3.6f, .05f, 1.1f), .02f);
        builder.Paint = Palette.Poppy;
        foreach (float x in stackalloc[] { -1.35f, -.45f, .45f, 1.35f })
            using (builder.At(x, high, -.25f)) builder.Turn(20, .02f, new(0, .01f), new(.26f, .01f), new(.36f, .06f), new(.33f, .07f), new(0, .04f));
    }

    /// <summary>Has its grip in its middle, as all things for hands.</summary>
    public static void Muffin(this MeshBuilder builder, Colour icing, Colour paper)
    {
        builder.Paint = paper;
        builder.Turn(16, .02f, new(0, -.11f), new(.11f, -.11f), new(.17f, .06f), new(0, .06f));
        builder.Paint = icing;
        builder.Turn(16, .06f, new(0, .04f), new(.2f, .05f), new(.2f, .12f), new(.1f, .25f), new(0, .27f));
        builder.Paint = Palette.Poppy;
        builder.Ball(new(0, .3f, 0), .055f, 4);
    }

    /// <summary>A bucket of sand that holds the strings of three balloons.</summary>
    public static void BalloonStand(this MeshBuilder builder, Colour pole, Colour foot)
    {
        builder.Paint = foot;
        builder.Turn(22, .07f, new(0, 0), new(.55f, 0), new(.68f, .62f), new(0, .62f));
        builder.Paint = pole;
        builder.Tube(.09f, 10, new(0, .5f, 0), new(0, 1.75f, 0));
        builder.Tube(.08f, 10, new(-.95f, 1.5f, 0), new(0, 1.3f, 0), new(.95f, 1.5f, 0));
        builder.Paint = foot;
        foreach (var (x, y) in stackalloc[] { (-.95f, 1.5f), (0, 1.82f), (.95f, 1.5f) }) builder.Ball(new(x, y, 0), .14f, 4);
    }
}
