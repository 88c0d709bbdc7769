using static Mobbi.TrainSetGo.Audio_TrainSetGo;
using static Mobbi.TrainSetGo.TottleReactionsIncidental_TSG;

namespace Mobbi.TrainSetGo;

/// <summary>
/// A cave through a hill. Its front wall is mostly windows, so that a train which stops inside can still be seen and touched; its mouths are
/// turned a little to the viewer.
/// </summary>
static class CrystalTunnel
{
    // How far the walls are from the rails, and how far each reaches along them.
    const float Aside = 2.6f, Front = 7.6f, Back = 11.4f, Roof = 7.6f;

    static readonly Colour rock = Palette.Milk.Mix(Palette.Plum, .22f).Mix(Palette.Night, .2f), dark = Palette.Night.Mix(Palette.Plum, .3f);

    public static void Furnish(WaysideGround ground)
    {
        ground.Lay("Cave", cave);
        ground.Lay("Hill", hill);
        ground.Overhang(Front + Back);
        ground.Trigger(radius: 17).Sounds(SFX.tsg_train_choochoo_tunnel);
        ground.Trigger().Sounds(SFX.tsg_tunnel).Riders(TottleAnimations.Fret_Train);

        foreach (var (x, colour) in new[] { (-6.2f, Palette.Sky), (-3.6f, Palette.Blossom), (.8f, Palette.Honey), (4.2f, Palette.Sky), (6.4f, Palette.Blossom) })
            Crystal(new(x, 0, 1.9f), 1.2f, colour);
        Crystal(new(6.4f, 0, -5.6f), .8f, Palette.Plum.Mix(Palette.Blossom, .4f));
        ground.Animal("bat", new(-.6f, 3.6f, 1.9f), 180);
        ground.Animal("mole", new(-3.2f, 0, -6), 165);
        ground.Prop(Toy.Wheelbarrow(), new(-6, 0, -5.8f), 70);
        ground.Animal("goat", new(-6.5f, 8.9f, -1.2f), 140, .8f);
        foreach (var (x, y, size) in new[] { (4f, 9.2f, .4f), (6.2f, 8.8f, .5f), (8.4f, 8.4f, .36f) }) ground.Plant(Toy.Fir(), new(x, y, 0), size);
        ground.Prop(Toy.Boulder(rock), new(9, 0, -4.6f), sound: "sfx_boulder_ontap");
        ground.Plant(Toy.Bush(), new(-9.4f, 0, -4.4f), .9f);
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
                Wall(b, half + .2f, half - .6f, 4.3f, 0);
                Arch(b, half - .6f, 4.3f, .75f);
            }
    });

    static void Wall(MeshBuilder b, float half, float radius, float spring, params float[] openings)
    {
        var foot = openings.SelectMany(x => Angle.Fan(180, 0, 8).Select(way => way * (radius + .2f) + new Vector2(x, spring))
            .Prepend(new(x - radius - .2f, 0)).Append(new(x + radius + .2f, 0)));
        b.Paint = rock.Mix(dark, .25f).Shine(.2f);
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
            using (b.At((i % 2 * 2 - 1) * (radius + thick / 2), i / 2 * spring / Courses, 0)) b.Block(new(thick, spring / Courses, .9f), .09f, 1);
        }

        void Shade(int stone) => b.Paint = rock.Mix(Palette.Milk, stone % 2 == 0 ? .5f : .25f).Shine(.3f);
    }

    static readonly Model hill = Model.Of(b =>
    {
        b.Paint = Palette.Lime.Mix(Palette.Leaf, .35f).Shine(.15f);
        using (b.At(0, Roof + .2f, .4f))
        using (b.Stretched(4, .75f, 1.6f))
            b.Blob([new(0, .3f, 0, 2.4f), new(-1.3f, 0, .1f, 1.8f), new(1.3f, 0, .1f, 1.8f)], .4f, 12, floor: -.7f);
        b.Paint = Palette.Lime.Mix(Palette.Leaf, .55f).Shine(.15f);
        using (b.At(0, 0, Aside + 4.2f))
        using (b.Stretched(4, 2.7f, 1))
            b.Blob([new(0, .5f, 0, 3.6f), new(-1.9f, .6f, -.6f, 2.7f), new(1.9f, .6f, -.6f, 2.7f)], .4f, 12, floor: 0);
    });

    static readonly Model crystal = Model.Of(b =>
    {
        b.Paint = Paint.Tinted.Lit(1, coloured: true);
        foreach (var (roll, size) in new[] { (4f, 1f), (32f, .68f), (-30f, .76f) })
            using (b.At(Vector3.Zero, roll: roll, scale: size)) b.Turn(6, .03f, new(.2f, 0), new(.42f, 1.6f), new(0, 2.2f));
    });
}
