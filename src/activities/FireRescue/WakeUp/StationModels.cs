namespace Mobbi.FireRescue;

/// <summary>The station, cut open like a doll's house, told in units of the world.</summary>
static class StationModels
{
    public const float UpperFloor = 4, SlabFront = 3.2f, Wall = 8.4f, LeftWall = -4.9f, RightWall = 5.6f, Top = 7.9f;

    /// <summary>The side wall with the door runs from the back wall toward the viewer, and a little outward.</summary>
    public static readonly Vector3 DoorWall = new(-6.1f, 0, 2);

    /// <summary>Of the doorway.</summary>
    public const float DoorWide = 3.3f, DoorHigh = 3.3f;

    static readonly Colour plaster = new(0xFFD88A), brick = new(0x3C478F), trim = Palette.Milk, honey = Palette.Honey, red = new(0xE23A2E);

    public static readonly Model Shell = Model.Of(b =>
    {
        float middle = (LeftWall + RightWall) / 2;
        b.In(new Colour(0xD89A58)).Box(middle, UpperFloor - .13f, (SlabFront + Wall) / 2, new(RightWall - LeftWall + .5f, .26f, Wall - SlabFront), .04f);
        b.In(trim.Shine(.6f)).Box(middle, UpperFloor - .16f, SlabFront - .04f, new(RightWall - LeftWall + .7f, .4f, .2f), .08f);
        // The gable and its badge.
        b.In(plaster.Shine(.2f)).Both(0, _ => { });
        using (b.At(middle, Top, Wall + .1f))
        {
            b.In(red).Cutout(b.Closed(.3f, new(-6.1f, -.1f), new(6.1f, -.1f), new(6.1f, .25f), new(0, 1.5f), new(-6.1f, .25f)), .5f, .12f);
        }
    });

    public static readonly Model Door = Model.Of(b =>
    {
        using var _ = b.At(0, -DoorHigh, 0);
        b.In(red).Cutout(Shapes.Box(b, DoorWide - .1f, DoorHigh - .06f), .16f, .06f,
            [.. from x in (float[])[-1, 0, 1] select Shapes.Box(b, .78f, .8f, .12f).At(x * .98f, 1.9f)]);
        b.In(new Colour(0xFFE08A).Lit(1)).Box(0, 2.3f, 0, new(DoorWide - .3f, .9f, .04f), .01f);
        b.In(trim);
        foreach (float y in stackalloc[] { .45f, 1.05f, 1.55f }) b.Box(0, y, .08f, new(DoorWide - .4f, .12f, .06f), .03f);
    });

    public static Model Slide(Vector3[] line) => Model.Of(b =>
    {
        b.In(honey);
        Chute(b, line);
    });

    static void Chute(MeshBuilder b, Vector3[] line)
    {
        const float Half = .52f, Rail = .12f;
        var section = b.Closed(.1f, new(-Half - Rail, -.12f), new(Half + Rail, -.12f), new(Half + Rail, .42f), new(Half - Rail / 2, .42f),
            new(Half - .16f, .04f), new(-Half + .16f, .04f), new(-Half + Rail / 2, .42f), new(-Half - Rail, .42f)).Points;
        uint[]? last = null;
        for (int i = 0; i < line.Length; i++)
        {
            var ahead = (line[Math.Min(i + 1, line.Length - 1)] - line[Math.Max(i - 1, 0)]).With(y: 0).Unit();
            var aside = Vector3.Cross(Vector3.UnitY, ahead);
            uint[] ring = [.. section.Select(p => b.Add(line[i] + aside * p.At.X + Vector3.UnitY * p.At.Y, aside * p.Normal.X + Vector3.UnitY * p.Normal.Y))];
            for (int k = 0; last is not null && k < ring.Length; k++)
            {
                int next = (k + 1) % ring.Length;
                b.Quad(last[k], last[next], ring[next], ring[k]);
            }
            last = ring;
        }
    }
}
