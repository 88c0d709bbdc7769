namespace Mobbi.Farm;

/// <summary>
/// Models of the bedding, and bricks that are only used in beds. All beds are five pegs wide, and the animal lies between the outer two
/// pegs.
/// </summary>
static class BedParts
{
    public static readonly Vector3 DoorSize = new(3 * Grid.PegSpacing, .62f, .14f);

    /// <summary>Position at the centre of the mattress brick's upper side.</summary>
    public static readonly Vector3 Top = new(0, Grid.LayerHeight, 0);

    /// <summary>Position of the door's hinge on the mattress brick.</summary>
    public static readonly Vector3 Hinge = Top + new Vector3(-DoorSize.X / 2, 0, -Grid.PegSpacing - .1f);

    public static readonly BrickShape Mattress = new("Mattress", "o...o", 1,
        (mesh, size) => mesh.SetPaint(Paint.Tinted).AddStandingBox(new(size, 2 * Grid.PegSpacing - Grid.Gap), Grid.EdgeRadius));
    public static readonly BrickShape Porch = new("Porch", "ooooo", 6, (mesh, size) => mesh.SetPaint(Paint.Tinted)
        .AddExtruded(GetArchwayOutline(mesh, size), 2 * Grid.PegSpacing - Grid.Gap, Grid.EdgeRadius));
    public static readonly BrickShape Gable =
        Roof("Gable",
        (mesh, size) => mesh.RoundedOutline(.16f, new(-size.X / 2, 0), new(size.X / 2, 0), new(size.X / 2, .3f), new(0, size.Y),
            new(-size.X / 2, .3f)), sign: Symbols.CreateHeart);
    public static readonly BrickShape Dome =
        Roof("Dome",
        (mesh, size) =>
        mesh.RoundedOutline(.1f, [.. Angle.DirectionsBetween(0, 180, 12).Select(direction => direction * size with { X = size.X / 2 })]),
            sign: (mesh, radius) => Symbols.CreateStar(mesh, radius * 1.2f));

    /// <summary>Model of the door at the front of the bed. The pivot is the hinge on the left.</summary>
    public static readonly Model Door = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < 6; i++) mesh.AddStandingBox((i + .5f) * DoorSize.X / 6, 0, 0, new(.2f, DoorSize.Y, .1f), .05f, steps: 1);
        mesh.SetPaint(Paint.Tinted);
        foreach (float y in new[] { .08f, DoorSize.Y }) mesh.AddBox(DoorSize.X / 2, y, 0, new(DoorSize.X, .17f, DoorSize.Z + .04f), .07f);
    });

    public static readonly Model Pillow =
        Model.Create(mesh => mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddStandingBox(0, 0, .2f, new(1.7f, .36f, 1), .18f));

    /// <summary>Model of a quilt that covers the back of the sleeping animal.</summary>
    public static readonly Model Quilt = Model.Create(mesh =>
    {
        mesh.SetPaint(Paint.Tinted.WithGloss(.1f)).AddSphere(new(0, 0, 1.25f), new Vector3(1.3f, 1.5f, 1.3f));
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddSphere(new(0, 0, .55f), new Vector3(1.2f, 1.15f, .35f));
    });

    // Returns the outline of an archway, which is slim enough for an animal to fit below it.
    static Outline GetArchwayOutline(MeshBuilder mesh, Vector2 size)
    {
        float outer = size.X / 2;
        float inner = outer - .8f * Grid.PegSpacing;
        var curve = Angle.DirectionsBetween(0, 180, 10)
            .Select(direction => new Vector2(direction.X * inner, size.Y - 1 + direction.Y * .7f));
        Vector2[] outside = [new(outer, 0), new(outer, size.Y), new(-outer, size.Y), new(-outer, 0)];
        return mesh.RoundedOutline(.06f, [new(-inner, 0), .. curve.Reverse(), new(inner, 0), .. outside]);
    }

    static BrickShape Roof(string name, Func<MeshBuilder, Vector2, Outline> side, Func<MeshBuilder, float, Outline> sign) =>
        new(name, ".....", 3, (mesh, size) =>
        {
            mesh.SetPaint(Paint.Tinted).AddExtruded(side(mesh, size), 2 * Grid.PegSpacing - Grid.Gap, Grid.EdgeRadius);
            using (mesh.PushTransform(0, .62f, -Grid.PegSpacing))
                mesh.SetPaint(Palette.Milk.WithGlow(.6f)).AddExtruded(sign(mesh, .36f), .12f, .04f);
        });
}
