using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Prefabs of the engine bricks for the train. Their models are side views, with the front of the train on the right.</summary>
static class EngineBricks
{
    static readonly Colour brass = Palette.Honey;

    public static readonly TrainBrick Boiler = new("Boiler", pegs: "ooo", layers: 4, DrawBoiler) { Sound = SFX.tsg_train_choochoo };

    public static readonly TrainBrick Cab =
        new("Cab", pegs: "oo", layers: 6, static (mesh, size) => CarriageBricks.DrawCabin(mesh, size, 0))
    {
        IsHollow = true, Seats = [CarriageBricks.GetInnerSeatPosition(0)],
    };

    public static readonly TrainBrick Chimney = new("Chimney", pegs: ".", layers: 3, DrawChimney) { Sound = "sfx_steam_puff" };

    public static readonly TrainBrick Bell =
        new("Bell", pegs: ".", layers: 2, DrawBell) { Colour = Palette.Poppy, Sound = SFX.tsg_loader_bell };

    public static readonly TrainBrick Lantern =
        new("Lantern", pegs: ".", layers: 2, DrawLantern) { Colour = Palette.Ocean, Sound = SFX.rem_brick_starlight };

    public static readonly TrainBrick Roof = new("Roof", pegs: "..", layers: 1, static (mesh, size) => DrawCanopy(mesh, size, scallops: 3));

    public static readonly TrainBrick LongRoof =
        new("Long roof", pegs: ".....", layers: 1, static (mesh, size) => DrawCanopy(mesh, size, scallops: 7));

    /// <summary>Adds a horizontal cylinder along the train to the mesh, such as a boiler or a tank.</summary>
    /// <param name="axisHeight">Height of the cylinder's axis.</param>
    /// <param name="edge">Radius of the rounded edges at both ends.</param>
    public static void DrawLyingCylinder(MeshBuilder mesh, float radius, float axisHeight, float length, float edge)
    {
        using (mesh.PushTransform(new Vector3(-length / 2, axisHeight, 0), roll: -90))
            mesh.AddRevolved(28, edge, new(0, 0), new(radius, 0), new(radius, length), new(0, length));
    }

    /// <summary>Adds a hoop around a horizontal cylinder to the mesh.</summary>
    /// <param name="position">Centre of the hoop, on the axis of the cylinder.</param>
    public static void DrawHoop(MeshBuilder mesh, Vector3 position, float cylinderRadius)
    {
        const float HalfWidth = .1f;
        float inner = cylinderRadius - .05f;
        float outer = cylinderRadius + .07f;
        using (mesh.PushTransform(position, roll: -90))
            mesh.AddRevolved(segments: 28, edgeRadius: .05f, new(inner, -HalfWidth), new(outer, -HalfWidth), new(outer, HalfWidth),
                new(inner, HalfWidth));
    }

    static void DrawBoiler(MeshBuilder mesh, Vector2 size)
    {
        const float Radius = .9f;
        const float AxisHeight = .92f;
        mesh.AddStandingBox(new(size.X, .36f, 1.56f), Grid.EdgeRadius);
        mesh.AddStandingBox(0, size.Y - .6f, 0, new(size.X - .06f, .6f, 1.34f), edgeRadius: .16f);
        DrawLyingCylinder(mesh, Radius, AxisHeight, length: size.X, edge: .2f);
        mesh.ForBothSides(.76f, x => DrawHoop(mesh.SetPaint(brass), new(x, AxisHeight, 0), Radius));
        using (mesh.PushTransform(0, AxisHeight, -Radius))
            mesh.SetPaint(Palette.Milk).AddExtruded(Symbols.CreateStar(mesh, radius: .42f), thickness: .2f, edgeRadius: .05f);
    }

    static void DrawChimney(MeshBuilder mesh, Vector2 size)
    {
        mesh.AddBrick(width: 1, depth: 2, height: .26f, hasPegs: false);
        mesh.AddRevolved(segments: 22, edgeRadius: .07f, new(.32f, .2f), new(.27f, .42f), new(.27f, .68f), new(.5f, 1.12f), new(0, 1.12f));
        // Rim of the chimney.
        mesh.SetPaint(Palette.Night).AddRevolved(segments: 22, edgeRadius: .06f, new(.45f, 1.08f), new(.56f, 1.08f), new(.56f, size.Y),
            new(.4f, size.Y), new(.36f, 1.2f), new(0, 1.2f));
    }

    static void DrawBell(MeshBuilder mesh, Vector2 size)
    {
        Vector3[] yoke =
        [
            new(-.35f, .15f, .2f), new(-.35f, .75f, .1f), new(-.2f, 1.02f, 0),
            new(.2f, 1.02f, 0), new(.35f, .75f, .1f), new(.35f, .15f, .2f),
        ];
        var profile =
            mesh.CreateSmoothProfile(new(0, .34f), new(.34f, .32f), new(.33f, .4f), new(.23f, .56f), new(.19f, .84f), new(0, .98f));
        mesh.AddBrick(width: 1, depth: 2, height: .18f, hasPegs: false);
        mesh.AddTube(radius: .06f, segments: 8, yoke);
        mesh.SetPaint(brass).AddRevolved(20, profile);
        // Clapper of the bell.
        mesh.SetPaint(Palette.Night).AddSphere(new(0, .3f, 0), radius: .09f, detail: 3);
    }

    static void DrawLantern(MeshBuilder mesh, Vector2 size)
    {
        mesh.AddBrick(width: 1, depth: 2, height: .22f, hasPegs: false);
        // Cap of the lantern, with a ring as its handle.
        mesh.AddRevolved(segments: 16, edgeRadius: .04f, new(.36f, .76f), new(.38f, .84f), new(.1f, 1.02f), new(0, 1.02f));
        using (mesh.PushTransform(0, 1.08f, 0)) mesh.AddUprightRing(radius: .11f, thickness: .035f, segments: 12);
        mesh.SetPaint(brass.WithGlow(.7f, coloured: true)).AddSphere(new(0, .52f, 0), new Vector3(.32f, .36f, .32f), detail: 6);
    }

    // Adds a low domed canopy with a scalloped edge to the mesh.
    static void DrawCanopy(MeshBuilder mesh, Vector2 size, int scallops)
    {
        const float HalfDepth = 1.14f;
        float width = size.X + .26f;
        var dome = Angle.DirectionsBetween(0, 180, mesh.GetStepCount(10, min: 5))
            .Select(direction => new Vector2(direction.X * HalfDepth, .1f + direction.Y * .5f));
        var profile = mesh.RoundedOutline(.05f, [new(HalfDepth, 0), .. dome, new(-HalfDepth, 0)]);
        using (mesh.PushTransform(Vector3.Zero, yaw: 90)) mesh.AddExtruded(profile, width, edgeRadius: .12f);
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < scallops; i++)
        {
            float x = ((i + .5f) / scallops - .5f) * (width - .1f);
            mesh.AddSphere(new(x, .06f, .06f - HalfDepth), new Vector3(width / scallops / 2, .17f, .09f), detail: 4);
        }
    }
}
