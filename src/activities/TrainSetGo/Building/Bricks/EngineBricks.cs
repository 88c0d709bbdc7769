using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Prefabs of the bricks for the train's engine. Their models are drawn in side view, with the front of the train on the right.
/// </summary>
static class EngineBricks
{
    static readonly Colour brass = Palette.Honey;

    public static readonly TrainBrick Boiler = new("Boiler", "ooo", 4, static (mesh, size) =>
    {
        const float Radius = .9f, Axis = .92f;
        mesh.AddStandingBox(new(size.X, .36f, 1.56f), Grid.EdgeRadius);
        mesh.AddStandingBox(0, size.Y - .6f, 0, new(size.X - .06f, .6f, 1.34f), .16f);
        using (mesh.PushTransform(new Vector3(-size.X / 2, Axis, 0), roll: -90))
            mesh.AddRevolved(28, .2f, new(0, 0), new(Radius, 0), new(Radius, size.X), new(0, size.X));
        mesh.ForBothSides(.76f, x => AddBand(mesh.SetPaint(brass), new(x, Axis, 0), Radius));
        using (mesh.PushTransform(0, Axis, -Radius)) mesh.SetPaint(Palette.Milk).AddExtruded(Symbols.CreateStar(mesh, .42f), .2f, .05f);
    })
    { Sound = SFX.tsg_train_choochoo };

    public static readonly TrainBrick Cab = new("Cab", "oo", 6, static (mesh, size) => CarriageBricks.Cabin(mesh, size, 0))
    { IsHollow = true, Seats = [CarriageBricks.GetInnerSeatPosition(0)] };

    public static readonly TrainBrick Chimney = new("Chimney", ".", 3, static (mesh, size) =>
    {
        mesh.AddBrick(1, 2, height: .26f, pegs: false);
        mesh.AddRevolved(22, .07f, new(.32f, .2f), new(.27f, .42f), new(.27f, .68f), new(.5f, 1.12f), new(0, 1.12f));
        mesh.SetPaint(Palette.Night)
            .AddRevolved(22, .06f, new(.45f, 1.08f), new(.56f, 1.08f), new(.56f, size.Y), new(.4f, size.Y), new(.36f, 1.2f), new(0, 1.2f));
    })
    { Sound = "sfx_steam_puff" };

    public static readonly TrainBrick Bell = new("Bell", ".", 2, static (mesh, _) =>
    {
        mesh.AddBrick(1, 2, height: .18f, pegs: false);
        mesh.AddTube(.06f, 8, new(-.35f, .15f, .2f), new(-.35f, .75f, .1f), new(-.2f, 1.02f, 0), new(.2f, 1.02f, 0), new(.35f, .75f, .1f),
            new(.35f, .15f, .2f));
        mesh.SetPaint(brass).AddRevolved(20,
            mesh.CreateSmoothProfile(new(0, .34f), new(.34f, .32f), new(.33f, .4f), new(.23f, .56f), new(.19f, .84f), new(0, .98f)));
        mesh.SetPaint(Palette.Night).AddSphere(new(0, .3f, 0), .09f, detail: 3);
    })
    { Colour = Palette.Poppy, Sound = SFX.tsg_loader_bell };

    public static readonly TrainBrick Lantern = new("Lantern", ".", 2, static (mesh, _) =>
    {
        mesh.AddBrick(1, 2, height: .22f, pegs: false);
        mesh.AddRevolved(16, .04f, new(.36f, .76f), new(.38f, .84f), new(.1f, 1.02f), new(0, 1.02f));
        using (mesh.PushTransform(0, 1.08f, 0)) mesh.AddUprightRing(.11f, .035f, segments: 12);
        mesh.SetPaint(brass.WithGlow(.7f, coloured: true)).AddSphere(new(0, .52f, 0), new Vector3(.32f, .36f, .32f), detail: 6);
    })
    { Colour = Palette.Ocean, Sound = SFX.rem_brick_starlight };

    public static readonly TrainBrick Roof = new("Roof", "..", 1, static (mesh, size) => AddCanopy(mesh, size, 3));

    public static readonly TrainBrick LongRoof = new("Long roof", ".....", 1, static (mesh, size) => AddCanopy(mesh, size, 7));

    /// <summary>Adds a hoop around a horizontal boiler.</summary>
    public static void AddBand(MeshBuilder mesh, Vector3 position, float radius)
    {
        using (mesh.PushTransform(position, roll: -90))
            mesh.AddRevolved(28, .05f, new(radius - .05f, -.1f), new(radius + .07f, -.1f), new(radius + .07f, .1f),
                new(radius - .05f, .1f));
    }

    // Adds a low domed canopy with a scalloped edge.
    static void AddCanopy(MeshBuilder mesh, Vector2 size, int scallops)
    {
        const float Eaves = 1.14f;
        float width = size.X + .26f;
        var dome = Angle.DirectionsBetween(0, 180, mesh.GetStepCount(10, min: 5))
            .Select(direction => new Vector2(direction.X * Eaves, .1f + direction.Y * .5f));
        using (mesh.PushTransform(Vector3.Zero, yaw: 90))
            mesh.AddExtruded(mesh.RoundedOutline(.05f, [new(Eaves, 0), .. dome, new(-Eaves, 0)]), width, .12f);
        mesh.Paint = Palette.Milk;
        for (int i = 0; i < scallops; i++)
            mesh.AddSphere(new(((i + .5f) / scallops - .5f) * (width - .1f), .06f, .06f - Eaves),
                new Vector3(width / scallops / 2, .17f, .09f), detail: 4);
    }
}
