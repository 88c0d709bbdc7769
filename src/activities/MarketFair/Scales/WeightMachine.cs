namespace Mobbi.MarketFair;

/// <summary>3D models for the weights of the scale, and for the smiling machine that dispenses them, in toy units.</summary>
static class WeightMachine
{
    public const float WeightWidth = 3;
    public const float WeightHeight = .66f;

    /// <summary>Height of the opening on top of the machine, where weights come out, in toy units.</summary>
    public const float Height = 2.5f;

    /// <summary>3D model of a weight, in the colour set by its renderer.</summary>
    public static readonly Model Weight = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted).AddStandingBox(new(WeightWidth, WeightHeight - .02f, 2), edgeRadius: .13f, steps: 3);
        foreach (float x in stackalloc[] { -.8f, .8f })
            mesh.AddRevolved(new(x, WeightHeight - .04f, 0), segments: 16, edgeRadius: .05f, new(0, 0), new(.34f, 0),
                new(.34f, .16f), new(0, .16f));
        mesh.SetPaint(Palette.Milk.WithGloss(.4f));
        using (mesh.PushTransform(0, WeightHeight / 2, -1))
            mesh.AddExtruded(Garden.CreatePetals(mesh, 5, inner: .07f, outer: .22f), thickness: .08f, edgeRadius: .03f);
    });

    public static readonly Model Body = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.5f)).AddStandingBox(new(3.9f, Height - .5f, 2.6f), edgeRadius: .3f, steps: 3);
        mesh.SetPaint(Palette.Night.Mix(Palette.Ocean, .3f)).AddStandingBox(new(4.2f, .36f, 2.9f), edgeRadius: .12f);
        mesh.DrawAt(new(0, .98f, -1.32f), AddFace);
    });

    /// <summary>3D model of the rim around the machine's opening, in the colour set by its renderer.</summary>
    public static readonly Model Rim = Model.Create(static mesh =>
    {
        const float Y = Height - .42f;
        mesh.SetPaint(Paint.Tinted);
        mesh.ForBothSides(1.28f, z => mesh.AddBox(0, Y, z, new(4.1f, .62f, .42f), edgeRadius: .17f, steps: 3));
        mesh.ForBothSides(1.84f, x => mesh.AddBox(x, Y, 0, new(.42f, .62f, 2.6f), edgeRadius: .17f, steps: 3));
    });

    /// <summary>Adds the machine's face to a mesh: eyes, a smile and rosy cheeks.</summary>
    static void AddFace(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night).ForBothSides(.55f, x => mesh.AddSphere(new(x, .32f, 0), new Vector3(.17f, .23f, .07f), detail: 5));
        var smile = Angle.DirectionsBetween(205, 335, steps: 8)
            .Select(static direction => new Vector3(direction.X * .5f, .1f + direction.Y * .36f, -.02f));
        mesh.AddTube(radius: .06f, segments: 6, [.. smile]);
        mesh.SetPaint(Palette.Blossom);
        mesh.ForBothSides(1.08f, x => mesh.AddSphere(new(x, -.02f, .02f), new Vector3(.24f, .16f, .06f), detail: 4));
    }
}
