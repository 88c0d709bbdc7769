namespace Toybox.Toys.People;

/// <summary>What is worn around the neck: it hides that figures have none.</summary>
public sealed record Neckwear(Model Model)
{
    public static Neckwear Scarf => field ??= new(Model.Of(b =>
    {
        b.Paint = Paint.Tinted.Shine(.2f);
        Wind(b, .15f);
        b.Tube(9, t => .13f + .02f * t, new(.24f, 1.10f, .40f), new(.27f, .82f, .50f), new(.26f, .56f, .50f));
        if (b.Level == DetailLevel.Far) return;
        b.Paint = Palette.Milk.Shine(.2f);
        b.Tube(9, t => .155f, new(.265f, .66f, .50f), new(.26f, .62f, .50f));
    }));

    /// <summary>Tied in front, as sailors, cooks and train drivers wear it.</summary>
    public static Neckwear Kerchief => field ??= new(Model.Of(b =>
    {
        b.Paint = Paint.Tinted.Shine(.3f);
        Wind(b, .085f);
        b.Ball(new(0, 1.04f, .50f), .085f, 3);
        foreach (int side in stackalloc[] { -1, 1 }) b.Tube(6, t => .05f + .05f * t, new(side * .02f, 1.02f, .50f),
            new(side * .16f, .84f, .50f));
    }));

    /// <summary>A clown's.</summary>
    public static Neckwear Ruff => field ??= new(Model.Of(b =>
    {
        b.Paint = Paint.Tinted.Shine(.3f);
        foreach (var way in Angle.Directions(b.Steps(14, 10)))
            b.Ball(new(way.X * .56f, 1.12f, way.Y * .46f), new Vector3(.17f, .10f, .17f), 3);
    }));

    /// <summary>Flowers on a string.</summary>
    public static Neckwear Garland => field ??= new(Model.Of(b =>
    {
        Colour[] colours = [Palette.Blossom, Palette.Honey, Palette.Poppy, Palette.Milk];
        foreach (var (i, way) in Angle.Directions(b.Steps(14, 8)).Index())
        {
            b.Paint = colours[i % colours.Length].Shine(.3f);
            b.Ball(new(way.X * .50f, 1.06f - .18f * MathF.Max(way.Y, 0), way.Y * .48f), .115f, 3);
        }
    }));

    /// <summary>Orange, for everybody in a boat.</summary>
    public static Neckwear Lifejacket => field ??= new(Model.Of(b =>
    {
        b.Paint = Paint.Tinted.Shine(.4f);
        foreach (int side in stackalloc[] { -1, 1 })
        {
            b.Tube(9, t => .17f, new(side * .26f, 1.08f, -.30f), new(side * .44f, 1.10f, .02f), new(side * .30f, .96f, .42f));
            using (b.At(side * .28f, .58f, .50f)) b.Box(new(.48f, .66f, .26f), .11f, 3);
        }
        b.Paint = Palette.Night.Shine(.4f);
        foreach (float y in stackalloc[] { .42f, .72f }) b.Tube(.04f, 6, new(-.50f, y, .62f), new(0, y, .66f), new(.50f, y, .62f));
    }));

    /// <summary>A camera on a strap.</summary>
    public static Neckwear Camera => field ??= new(Model.Of(b =>
    {
        b.Paint = Paint.Tinted.Shine(.3f);
        b.Tube(.035f, 5, new(-.20f, .60f, .54f), new(-.40f, 1.02f, .34f), new(0, 1.16f, -.42f), new(.40f, 1.02f, .34f),
            new(.20f, .60f, .54f));
        b.Paint = Palette.Night.Shine(.6f);
        using (b.At(0, .52f, .58f)) b.Box(new(.50f, .32f, .18f), .05f);
        using (b.At(new Vector3(0, .51f, .66f), pitch: 90)) b.Revolve(14, .03f, new(0, 0), new(.13f, 0), new(.12f, .12f), new(0, .11f));
        b.Paint = Palette.Sky.Shine(1);
        b.Ball(new(0, .51f, .765f), new Vector3(.075f, .075f, .03f), 3);
        b.Paint = Palette.Poppy.Shine(.6f);
        b.Ball(new(.16f, .69f, .58f), .035f, 2);
    }));

    /// <summary>A ring around the neck, where the trunk is narrowest.</summary>
    static void Wind(MeshBuilder b, float thick) =>
        b.Tube(thick, 8, [.. Angle.Fan(0, 360, b.Steps(16, 9)).Select(way => new Vector3(way.X * .47f, 1.10f + .03f * way.Y,
            way.Y * .40f))]);
}
