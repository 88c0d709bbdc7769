namespace Toybox.Examples;

/// <summary>What stands on this playground and nowhere else.</summary>
static class PlaygroundShapes
{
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
