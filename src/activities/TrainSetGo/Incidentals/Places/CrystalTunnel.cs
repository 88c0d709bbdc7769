using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>
/// A cave through a hill. Its front wall is mostly windows, so that a train which stops inside can still be seen and touched; its mouths
/// are turned a little to the viewer.
/// </summary>
static class CrystalTunnel
{
    // How far the walls are from the rails, and how far each reaches along them.
    const float Aside = 2.6f, Front = 7.6f, Back = 11.4f, Roof = 7.2f;

    static readonly Colour rock = Palette.Milk.Mix(Palette.Plum, .22f).Mix(Palette.Night, .2f), dark = Palette.Night.Mix(Palette.Plum, .7f),
        grass = Palette.Lime.Mix(Palette.Leaf, .5f);

    public static void Furnish(WaysideGround ground)
    {
        ground.Lay("Cave", cave);
        ground.Lay("Hill", hill);
        ground.Overhang(Front + Back);
        ground.Trigger(radius: 17).Sounds(SFX.tsg_train_choochoo_tunnel);
        ground.Trigger().Sounds(SFX.tsg_tunnel).Riders(TottleAnimations.Fret_Train);

        foreach (var (x, colour) in new[] { (-6.2f, Palette.Sky), (-3.6f, Palette.Blossom), (.8f, Palette.Honey), (4.2f, Palette.Sky),
            (6.4f, Palette.Blossom) })
            Crystal(new(x, 0, 1.9f), 1.2f, colour);
        Crystal(new(6.4f, 0, -5.6f), .8f, Palette.Plum.Mix(Palette.Blossom, .4f));
        ground.Animal("bat", new(0, 4, -1.9f), 180, 1.2f);
        ground.Animal("mole", new(-3.2f, 0, -6), 165, 1.2f);
        ground.Prop(Toy.Wheelbarrow(), new(-6, 0, -5.8f), 70);
        ground.Animal("goat", new(-5.4f, 9, -.8f), 140, 1);
        foreach (var (x, y, size) in new[] { (3f, 9.4f, .4f), (5.2f, 9, .5f), (7.4f, 8.4f, .4f) })
            ground.Plant(Toy.Fir(), new(x, y, 0), size);
        ground.Prop(Toy.Boulder(rock), new(9, 0, -4.6f), sound: "sfx_boulder_ontap");
        ground.Plant(Toy.Bush(), new(-9.4f, 0, -4.4f), .9f);
        foreach (var (x, y) in new[] { (-7.2f, 6.8f), (-2.5f, 6.3f), (2.5f, 6.6f), (7f, 6.5f) })
            ground.Plant(Toy.Bush(kind: x < 0 ? 1 : 0), new(x, y, -Aside - .2f), .5f);
        foreach (float x in (float[])[0, 1.1f, 2.6f]) ground.Plant(Toy.Flower(Palette.Milk), new(x, 0, -6.4f - x % 1));

        void Crystal(Vector3 at, float scale, Colour colour) =>
            ground.Prop(new() { Name = "Crystal", Model = crystal, Colour = colour }, at, scale: scale, sound: "sfx_crystal_chime");
    }

    static readonly Model cave = Model.Of(b =>
    {
        const float Window = 4.9f;
        b.Paint = dark.Shine(0);
        using (b.At(0, 0, Aside + .2f)) b.Block(new(2 * Back, Roof, .4f), .05f, 1);
        b.Paint = dark.Mix(rock, .3f).Shine(0);
        using (b.At(Vector3.Zero, pitch: 90))
            b.Cutout(Outline.Closed(.01f, 0, new(-Front, -Aside), new(Front, -Aside), new(Back, Aside), new(-Back, Aside)), .08f, .02f);
        using (b.At(0, 0, -Aside))
        {
            Wall(b, Front, 1.85f, 4.3f, -Window, 0, Window);
            foreach (float x in (float[])[-Window, 0, Window])
                using (b.At(x, 0, 0)) Arch(b, 1.85f, 4.3f, .58f);
        }
        float half = new Vector2(Back - Front, 2 * Aside).Length() / 2, turn = float.RadiansToDegrees(MathF.Atan2(2 * Aside, Back - Front));
        foreach (float side in (float[])[-1, 1])
            using (b.At(side * (Front + Back) / 2, 0, 0, side * -turn))
            {
                Wall(b, half + .35f, half - .6f, 4.3f, 0);
                Arch(b, half - .6f, 4.3f, .75f);
            }
    });

    static void Wall(MeshBuilder b, float half, float radius, float spring, params float[] openings)
    {
        var foot = openings.SelectMany(x => Angle.Fan(180, 0, 8).Select(way => way * (radius + .2f) + new Vector2(x, spring))
            .Prepend(new(x - radius - .2f, 0)).Append(new(x + radius + .2f, 0)));
        b.Paint = grass.Shine(.15f);
        b.Cutout(Outline.Closed(.01f, 0, [new(-half, 0), .. foot, new(half, 0), new(half, Roof), new(-half, Roof)]), .5f, .02f);
    }

    static void Arch(MeshBuilder b, float radius, float spring, float thick)
    {
        const int Stones = 7, Courses = 4;
        for (int i = 0; i < Stones; i++)
        {
            Shade(i);
            var wedge = Angle.Band(radius, radius + thick, 180f * i / Stones, 180f * (i + 1) / Stones, 2);
            using (b.At(0, spring, 0)) b.Cutout(Outline.Closed(.07f, 1, wedge), .9f, .09f);
        }
        for (int i = 0; i < 2 * Courses; i++)
        {
            Shade(i / 2);
            using (b.At((i % 2 * 2 - 1) * (radius + thick / 2), i / 2 * spring / Courses, 0))
                b.Block(new(thick, spring / Courses, .9f), .09f, 1);
        }

        void Shade(int stone) => b.Paint = rock.Mix(Palette.Milk, stone % 2 == 0 ? .5f : .25f).Shine(.3f);
    }

    // A dome that rises from the top of the walls, and a mound behind it.
    static readonly Model hill = Model.Of(b =>
    {
        const int Rings = 6;
        const float Out = .3f, High = 2.9f;
        b.Paint = grass.Shine(.15f);
        var rim = Outline.Closed(.5f, 3, new(-Front - Out, -Aside - Out), new(Front + Out, -Aside - Out), new(Back + 2 * Out, Aside + Out),
            new(-Back - 2 * Out, Aside + Out)).Points;
        for (int ring = 0; ring < Rings; ring++)
            for (int i = 0; i < rim.Count; i++)
                b.Quad(Corner(i, ring), Corner(i + 1, ring), Corner(i + 1, ring + 1), Corner(i, ring + 1));
        b.Paint = grass.Mix(Palette.Leaf, .4f).Shine(.15f);
        using (b.At(0, 0, Aside + 4.2f))
        using (b.Stretched(3.6f, 2.7f, 1))
            b.Blob([new(0, .3f, 0, 3.6f), new(-1.9f, .6f, -.6f, 2.7f), new(1.9f, .6f, -.6f, 2.7f)], .4f, 12, floor: 0);

        uint Corner(int point, int ring)
        {
            var (at, normal) = rim[point % rim.Count];
            var (up, across) = MathF.SinCos(ring * MathF.PI / 2 / Rings);
            return b.Add(new(at.X * across, Roof + High * up, float.Lerp(1, at.Y, across)), new(normal.X * across, up, normal.Y * across));
        }
    });

    static readonly Model crystal = Model.Of(b =>
    {
        b.Paint = Paint.Tinted.Lit(1, coloured: true);
        foreach (var (roll, size) in new[] { (4f, 1f), (32f, .68f), (-30f, .76f) })
            using (b.At(Vector3.Zero, roll: roll, scale: size)) b.Turn(6, .03f, new(.2f, 0), new(.42f, 1.6f), new(0, 2.2f));
    });
}
