using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>Adds a tunnel through a hill. Large openings on the near side let the player see and touch the train inside.</summary>
static class CrystalTunnel
{
    // Distance from the middle of the track to each wall of the tunnel, in units.
    const float WallOffset = 2.6f;

    // Half the length of the tunnel's hill along the track, in units.
    const float HalfLength = 12.4f;

    const float Height = 8.9f;

    static readonly Colour stone = Palette.Milk.Mix(Palette.Plum, .22f);
    static readonly Colour dark = Palette.Night.Mix(Palette.Plum, .7f);
    static readonly Colour grass = Palette.Lime.Mix(Palette.Leaf, .5f);

    public static void Build(WaysideGround ground)
    {
        (float X, Colour Colour)[] crystals = [(-6.2f, Palette.Sky), (-2.4f, Palette.Blossom), (2.4f, Palette.Honey), (6.2f, Palette.Sky)];
        ground.Object.AddPart("Hill", hill);
        ground.AddOverhang(2 * HalfLength - 4);
        ground.AddTrigger(radius: 17, sound: SFX.tsg_train_choochoo_tunnel);
        ground.AddTrigger(sound: SFX.tsg_tunnel, riderAnimation: TottleAnimations.Fret_Train);
        foreach (var (x, colour) in crystals)
            ground.AddTappableToy(new() { Name = "Crystal", Model = crystal, Colour = colour }, new(x, 0, 1.9f), scale: 1.2f);
        ground.AddTappableToy(Toy.Animal("bat"), new(0, 4.6f, -1.9f), yaw: 180, scale: 1.2f);
        ground.AddTappableToy(Toy.Animal("mole"), new(-7, 0, -6), yaw: 165, scale: 1.2f);
        ground.AddTappableToy(Toy.Animal("goat"), new(-5.6f, 7.8f, -WallOffset), yaw: 140);
    }

    // Model of the hill with the tunnel: a closed wall behind the track, the floor, and a wall with three arches in front of the track.
    static readonly Model hill = Model.Create(static mesh =>
    {
        const float ArchSpacing = 6.5f;
        const float ArchRadius = 2.65f;
        float[] archPositions = [-ArchSpacing, 0, ArchSpacing];
        var outline = Angle.DirectionsBetween(0, 180, steps: 24).Select(static direction => new Vector2(HalfLength, Height) * direction);
        var side = mesh.RoundedOutline(.3f, [.. outline]);
        Outline[] openings = [.. archPositions.Select(x => CreateArch(mesh, x, ArchRadius))];

        mesh.SetPaint(dark.WithGloss(0)).AddExtruded(new(0, 0, WallOffset + .4f), side, thickness: .6f, edgeRadius: .05f);
        mesh.SetPaint(dark.Mix(stone, .2f).WithGloss(0))
            .AddStandingBox(0, 0, 0, new(2 * HalfLength - 2, .1f, 2 * WallOffset), edgeRadius: .02f);
        mesh.SetPaint(grass.WithGloss(.15f)).AddExtruded(new(0, 0, -WallOffset), side, thickness: .9f, edgeRadius: .3f, openings);
        mesh.SetPaint(stone.WithGloss(.3f));
        foreach (var (x, opening) in archPositions.Zip(openings))
        {
            var frame = CreateArch(mesh, x, ArchRadius + .5f);
            mesh.AddExtruded(new(0, 0, -WallOffset - .3f), frame, thickness: .9f, edgeRadius: .12f, opening);
        }
    });

    static readonly Model crystal = Model.Create(static mesh =>
    {
        (float Roll, float Scale)[] shards = [(4, 1), (32, .68f), (-30, .76f)];
        mesh.SetPaint(Paint.Tinted.WithGlow(1, coloured: true));
        foreach (var (roll, scale) in shards)
            using (mesh.PushTransform(Vector3.Zero, roll: roll, scale: scale))
                mesh.AddRevolved(segments: 6, edgeRadius: .03f, new(.2f, 0), new(.42f, 1.6f), new(0, 2.2f));
    });

    static Outline CreateArch(MeshBuilder mesh, float x, float radius)
    {
        const float SpringHeight = 3.4f;

        // The opening of the tunnel reaches almost to the ground, so that no sill is visible.
        const float Bottom = .05f;
        var curve = Angle.DirectionsBetween(0, 180, mesh.GetStepCount(20, min: 10))
            .Select(direction => new Vector2(x, SpringHeight) + direction * radius);
        return mesh.RoundedOutline(.05f, [new(x + radius, Bottom), .. curve, new(x - radius, Bottom)]);
    }
}
