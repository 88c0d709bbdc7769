namespace Mobbi.Farm;

/// <summary>Bricks that only beds use, and the bedding. Every bed is five pegs wide; the animal lies between the outer two.</summary>
static class BedParts
{
    public static readonly Vector3 DoorSize = new(3 * Grid.Pitch, .62f, .14f);

    /// <summary>Positions on the mattress brick: the middle of its top, and the hinge of the door.</summary>
    public static readonly Vector3 Top = new(0, Grid.Layer, 0), Hinge = Top + new Vector3(-DoorSize.X / 2, 0, -Grid.Pitch - .1f);

    public static readonly BrickShape
        Mattress = new("Mattress", "o...o", 1, (b, size) => b.In(Paint.Tinted).Block(new(size, 2 * Grid.Pitch - Grid.Gap), Grid.Edge)),
        Porch = new("Porch", "ooooo", 6, (b, size) => b.In(Paint.Tinted).Extrude(Archway(b, size), 2 * Grid.Pitch - Grid.Gap, Grid.Edge)),
        Gable = Roof("Gable", (b, size) => b.Closed(.16f, new(-size.X / 2, 0), new(size.X / 2, 0), new(size.X / 2, .3f), new(0, size.Y),
            new(-size.X / 2, .3f)), sign: Symbols.Heart),
        Dome = Roof("Dome", (b, size) => b.Closed(.1f, [.. Angle.Fan(0, 180, 12).Select(way => way * size with { X = size.X / 2 })]),
            sign: (b, radius) => Symbols.Star(b, radius * 1.2f));

    /// <summary>The door at the front of the bed, with its origin at the hinge on the left.</summary>
    public static readonly Model Door = Model.Of(b =>
    {
        b.In(Palette.Milk);
        for (int i = 0; i < 6; i++) b.Block((i + .5f) * DoorSize.X / 6, 0, 0, new(.2f, DoorSize.Y, .1f), .05f, 1);
        b.In(Paint.Tinted);
        foreach (float y in new[] { .08f, DoorSize.Y }) b.Box(DoorSize.X / 2, y, 0, new(DoorSize.X, .17f, DoorSize.Z + .04f), .07f);
    });

    public static readonly Model Pillow = Model.Of(b => b.In(Palette.Milk.Shine(.1f)).Block(0, 0, .2f, new(1.7f, .36f, 1), .18f));

    /// <summary>The quilt, shaped like a heap over the back of the sleeping animal.</summary>
    public static readonly Model Quilt = Model.Of(b =>
    {
        b.In(Paint.Tinted.Shine(.1f)).Ball(new(0, 0, 1.25f), new Vector3(1.3f, 1.5f, 1.3f));
        b.In(Palette.Milk.Shine(.1f)).Ball(new(0, 0, .55f), new Vector3(1.2f, 1.15f, .35f));
    });

    // Slim enough for an animal to fit below it.
    static Outline Archway(MeshBuilder b, Vector2 size)
    {
        float outer = size.X / 2, inner = outer - .8f * Grid.Pitch;
        var curve = Angle.Fan(0, 180, 10).Select(way => new Vector2(way.X * inner, size.Y - 1 + way.Y * .7f));
        Vector2[] outside = [new(outer, 0), new(outer, size.Y), new(-outer, size.Y), new(-outer, 0)];
        return b.Closed(.06f, [new(-inner, 0), .. curve.Reverse(), new(inner, 0), .. outside]);
    }

    static BrickShape Roof(string name, Func<MeshBuilder, Vector2, Outline> side, Func<MeshBuilder, float, Outline> sign) =>
        new(name, ".....", 3, (b, size) =>
        {
            b.In(Paint.Tinted).Extrude(side(b, size), 2 * Grid.Pitch - Grid.Gap, Grid.Edge);
            using (b.At(0, .62f, -Grid.Pitch)) b.In(Palette.Milk.Emissive(.6f)).Extrude(sign(b, .36f), .12f, .04f);
        });
}
