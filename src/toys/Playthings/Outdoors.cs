using Toybox.Toys.Vehicles;
using static Toybox.Curves;

namespace Toybox.Toys.Playthings;

/// <summary>For the garden, the playground and the beach.</summary>
static class Outdoors
{
    static readonly Colour wood = Palette.Straw.Mix(Palette.Carrot, .3f);

    static readonly Paint soil = Palette.Cocoa.Shine(.08f);

    /// <summary>A cube of bars with a slide pole.</summary>
    public static void ClimbingFrame(MeshBuilder b, Colour one, Colour two, Colour three)
    {
        const float Half = 1.9f, High = 3.4f;
        foreach (float z in stackalloc[] { -1.1f, 1.1f })
        {
            b.In(one).Both(Half, x => b.Tube(.11f, 10, new(x, .11f, z), new(x, High, z)));
            b.Tube(.11f, 10, new(0, .11f, z), new(0, High, z));
            b.In(two).Tube(.09f, 9, new(-Half, High, z), new(Half, High, z));
            b.Tube(.09f, 9, new(-Half, High * .5f, z), new(Half, High * .5f, z));
        }
        b.In(three);
        for (int i = 0; i < 7; i++) b.Tube(.07f, 8, new(-Half + i * .6f + .1f, High, -1.1f), new(-Half + i * .6f + .1f, High, 1.1f));
        for (int i = 0; i < 5; i++) b.Tube(.07f, 8, new(-Half, .55f + i * .58f, -1.1f), new(-Half, .55f + i * .58f, 1.1f));
        b.In(Palette.Honey).Tube(.07f, 8, new(Half + .75f, .07f, 0), new(Half + .75f, High - .1f, 0), new(Half + .45f, High + .15f, 0),
            new(Half, High, 0));
        b.In(Palette.Milk);
        // A net to climb up in front.
        if (b.Level == DetailLevel.Far) return;
        for (int i = 0; i < 5; i++) b.Tube(.035f, 5, new(.2f + i * .38f, .1f, -1.55f), new(.2f + i * .38f, High * .5f, -1.12f));
        for (int i = 0; i < 4; i++) b.Tube(.035f, 5, new(.05f, .35f + i * .4f, -1.5f + i * .11f),
            new(1.85f, .35f + i * .4f, -1.5f + i * .11f));
    }

    /// <summary>Its sheet gives when it works.</summary>
    public static Toy Trampoline(Colour rim, Colour legs)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(legs);
            foreach (var way in Angle.Directions(6, from: 30)) b.Tube(.07f, 8, new(way.X * 1.75f, .07f, way.Y * 1.75f),
                new(way.X * 1.6f, .78f, way.Y * 1.6f));
            using (b.At(0, .84f, 0)) using (b.Stretched(y: .55f)) b.In(rim.Shine(.3f)).Ring(1.72f, .22f, 36);
        }));
        toy.AddBone(Joint.Turret, Joint.Body, new(0, .84f, 0));
        toy.Add(Joint.Turret, Model.Of(b =>
        {
            b.In(Palette.Night.Shine(.15f)).Revolve(34, .01f, new(0, -.03f), new(1.6f, 0), new(0, .03f));
            using (b.At(new Vector3(0, .035f, 0), pitch: 90)) b.In(Palette.Honey.Shine(.2f)).Extrude(Symbols.Star(b, .6f), .02f, .006f);
        }));
        return new()
        {
            Name = "Trampoline", Puppet = toy, Sockets = [new(SocketKind.Stand, new(0, .03f, 0), new(0, 180, 0), Joint.Turret)],
            Controller = WorkMoves.Working(RideClips.Parked, Clip.Loop("Trampoline", 1, (pose, t) =>
                pose.Move(Joint.Turret, y: -.3f * MathF.Max(Swing(t, 1), 0)))),
        };
    }

    /// <summary>Two rings of air and a floor.</summary>
    public static void PaddlingPool(MeshBuilder b, Colour one, Colour other)
    {
        foreach (var (y, colour) in new[] { (.26f, one), (.62f, other) }) { using (b.At(0, y, 0)) b.In(colour).Ring(1.75f, .25f, 40); }
        b.In(Palette.Sky.Shine(.6f)).Revolve(34, .01f, new(0, 0), new(1.7f, 0), new(1.7f, .06f), new(0, .06f));
        b.In(Palette.Milk);
        foreach (var way in Angle.Directions(8, from: 22)) b.Dot(new(way.X * 2, .28f, way.Y * 2), new(way.X, 0, way.Y), .13f, 3);
    }

    public static void DeckChair(MeshBuilder b, Colour one, Colour other)
    {
        b.In(wood.Shine(.4f));
        b.Both(.82f, x => { b.Tube(.06f, 8, new(x, .06f, -1.05f), new(x, 2.3f, 1.25f));
            b.Tube(.06f, 8, new(x * .9f, .06f, 1.05f), new(x * .9f, 1.15f, -.85f)); });
        b.Tube(.06f, 8, new(-.82f, 2.28f, 1.23f), new(.82f, 2.28f, 1.23f));
        b.Tube(.06f, 8, new(-.74f, 1.12f, -.82f), new(.74f, 1.12f, -.82f));
        // Cloth that hangs from bar to bar.
        Vector3[] line = [new(0, 1.13f, -.85f), new(0, .82f, -.45f), new(0, .66f, .05f), new(0, .95f, .5f), new(0, 1.6f, .85f),
            new(0, 2.28f, 1.2f)];
        int parts = b.Level == DetailLevel.Far ? 3 : 7;
        for (int i = 0; i < parts; i++)
        {
            float x = (i - (parts - 1) / 2f) * 1.4f / parts;
            b.Paint = (i % 2 == 0 ? one : other).Shine(.1f);
            using (b.At(x, 0, 0)) using (b.Stretched(x: 1.4f / parts / .07f)) b.Tube(.036f, 4, line);
        }
    }

    /// <summary>Between two posts. Rocks at "IsWorking".</summary>
    public static Toy Hammock(Colour one, Colour other)
    {
        const float Half = 2.6f;
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            b.In(wood.Shine(.4f)).Both(Half, x => { b.Tube(.11f, 10, new(x * .72f, .11f, 0), new(x * 1.04f, 2.2f, 0));
                b.Tube(.1f, 9, new(x * .6f, .1f, -.75f), new(x * .6f, .1f, .75f)); });
            b.Tube(.1f, 9, new(-Half * .72f, .12f, 0), new(Half * .72f, .12f, 0));
        }));
        toy.AddBone(Joint.Turret, Joint.Body, new(0, 2.1f, 0));
        toy.Add(Joint.Turret, Model.Of(b =>
        {
            for (int i = 0; i < 7; i++)
            {
                float z = (i - 3) * .22f;
                b.In((i % 2 == 0 ? one : other).Shine(.1f));
                using (b.Stretched(z: 2)) b.Tube(.06f, 6, new(-1.9f, -.55f, z * .36f), new(-1, -1.12f + MathF.Abs(z) * .25f, z * .5f),
                    new(0, -1.3f + MathF.Abs(z) * .3f, z * .5f), new(1, -1.12f + MathF.Abs(z) * .25f, z * .5f), new(1.9f, -.55f, z * .36f));
                b.In(Palette.Milk).Both(1.9f, x => b.Tube(.02f, 4, new(x, -.55f, z * .72f), new(x * 1.38f, .02f, 0)));
            }
        }));
        return new()
        {
            Name = "Hammock", Puppet = toy, Sockets = [new(SocketKind.Seat, new(0, -1.2f, -.05f), new(0, 180, 0), Joint.Turret)],
            Controller = WorkMoves.Working(RideClips.Parked, Clip.Loop("Hammock", 3, (pose, t) =>
                pose.Turn(Joint.Turret, x: 16 * Swing(t, 1 / 3f)))),
        };
    }

    public static void RubberRing(MeshBuilder b, Colour one, Colour other)
    {
        for (int i = 0; i < 8; i++)
            using (b.At(0, .27f, 0)) b.In(i % 2 == 0 ? one : other).Tube(.27f, 14,
                [.. Angle.Fan(i * 45, i * 45 + 45, 4).Select(way => new Vector3(way.X * .78f, 0, way.Y * .78f))]);
    }

    public static void AirBed(MeshBuilder b, Colour one, Colour other)
    {
        for (int i = 0; i < 6; i++) b.In(i % 2 == 0 ? one : other).Box((i - 2.5f) * .44f + .2f, .2f, 0, new(.48f, .36f, 1.7f), .17f, 3);
        b.In(one).Box(-1.45f, .26f, 0, new(.75f, .46f, 1.7f), .21f, 3);
        b.In(Palette.Milk).Turn(new(-1.45f, .46f, .6f), 12, .02f, new(0, 0), new(.07f, 0), new(.07f, .09f), new(0, .09f));
    }

    public static void Surfboard(MeshBuilder b, Colour one, Colour other)
    {
        Outline Board(float size) => Outline.Curve([.. Angle.Directions(b.Steps(34, 16), from: 90).Select(way =>
            new Vector2(way.X * .52f * size * (1 - .22f * way.Y), 1.65f + way.Y * 1.62f * (size > .9f ? 1 : .92f)))]);
        b.In(one).Extrude(Board(1), .14f, .06f);
        b.In(other).Box(0, 1.65f, -.065f, new(.1f, 2.9f, .03f), .012f, 1);
        using (b.At(0, 2.2f, -.08f)) b.Extrude(Garden.Petals(b, 5, .12f, .28f), .04f, .015f);
        using (b.At(new Vector3(0, .35f, .14f), yaw: 90)) b.In(Palette.Night).Extrude(b.Closed(.04f, new(-.08f, -.16f), new(-.08f, .16f),
            new(.2f, -.14f)), .05f, .02f);
    }

    /// <summary>With a little fish that will be let go.</summary>
    public static void FishingRod(MeshBuilder b, Colour colour)
    {
        b.In(colour).Tube(10, t => .07f - .045f * t, new(.6f, .08f, 0), new(.2f, 1.2f, 0), new(-.2f, 2.1f, 0), new(-.6f, 2.6f, 0));
        b.In(Palette.Night).Tube(.085f, 9, new(.62f, .09f, 0), new(.48f, .5f, 0));
        using (b.At(.42f, .62f, -.12f)) b.In(Palette.Honey).Plaque(.13f, .14f, .04f, 18);
        b.In(Palette.Milk).Tube(.012f, 4, new(-.6f, 2.6f, 0), new(-.64f, 1.6f, 0), new(-.62f, .85f, 0));
        b.In(Palette.Poppy).Ball(new(-.63f, 1.3f, 0), .09f, 4);
        b.In(Palette.Sky).Ball(new(-.62f, .62f, 0), new Vector3(.13f, .22f, .09f), 5);
        using (b.At(new Vector3(-.62f, .38f, 0))) b.Extrude(b.Closed(.04f, new(-.14f, -.12f), new(0, .08f), new(.14f, -.12f),
            new(0, -.05f)), .06f, .02f);
        b.In(Palette.Night).Ball(new(-.58f, .7f, -.08f), .022f, 2);
    }

    public static void ButterflyNet(MeshBuilder b, Colour rim, Colour net)
    {
        b.In(wood.Shine(.4f)).Tube(.05f, 8, new(0, .05f, 0), new(0, 1.6f, 0));
        b.In(rim); using (b.At(0, 2, 0)) b.Hoop(.42f, .045f, 26);
        using (b.At(new Vector3(0, 2, .02f), pitch: 90))
            b.In(net.Mix(Palette.Milk, .35f).Shine(.05f)).Revolve(24, b.Bend(new(.4f, 0), new(.38f, .25f), new(.27f, .6f), new(.12f, .85f),
                new(0, .9f)));
    }

    /// <summary>Stones, logs, and flames that flicker.</summary>
    public static Toy Campfire()
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b =>
        {
            foreach (var (i, way) in Angle.Directions(9).Index())
                b.In(Palette.Milk.Mix(Palette.Night, .28f + i % 3 * .06f).Shine(.25f)).Ball(new(way.X * .95f, .13f, way.Y * .95f),
                    new Vector3(.27f, .2f, .24f), 4);
            for (int i = 0; i < 5; i++)
            {
                var way = Angle.Direction(i * 72 + 10);
                b.In(Palette.Cocoa.Mix(Palette.Carrot, i % 2 * .2f).Shine(.3f)).Tube(.12f, 8, new(way.X * .72f, .14f, way.Y * .72f),
                    new(way.X * .05f, .72f, way.Y * .05f));
                b.In(Palette.Straw.Shine(.2f)).Ball(new(way.X * .76f, .13f, way.Y * .76f), .1f, 3);
            }
        }));
        toy.AddBone(Joint.Rotor, Joint.Body, new(0, .38f, 0));
        toy.Add(Joint.Rotor,
            Model.Of(b =>
            {
                HomeDecor.Flames(b, .95f);
                using (b.At(Vector3.Zero, yaw: 90)) if (b.Level == DetailLevel.Near) HomeDecor.Flames(b, .8f);
            }));
        return new() { Name = "Campfire", Puppet = toy, IdleClip = HomeDecor.Flickering, Lamps = [(new(0, .95f, -.9f), 2.4f)] };
    }

    /// <summary>To carry through the night.</summary>
    public static void Lantern(MeshBuilder b, Colour metal)
    {
        b.Lantern(metal);
        b.In(metal).Tube(.03f, 6, new(-.26f, .5f, 0), new(-.3f, .95f, 0), new(-.2f, 1.13f, 0), new(0, 1.2f, 0), new(.2f, 1.13f, 0),
            new(.3f, .95f, 0), new(.26f, .5f, 0));
        foreach (var way in Angle.Directions(4, from: 45)) b.Tube(.025f, 5, new(way.X * .21f, .06f, way.Y * .21f),
            new(way.X * .21f, .58f, way.Y * .21f));
    }

    public static void Rucksack(MeshBuilder b, Colour colour, Colour trim)
    {
        b.In(colour.Shine(.2f)).Block(0, .02f, 0, new(1.1f, 1.35f, .7f), .3f, 4);
        b.In(trim.Shine(.2f)).Block(0, .12f, -.3f, new(.82f, .55f, .34f), .15f, 3);
        using (b.At(new Vector3(0, 1.08f, -.12f), pitch: 8)) b.Box(new(1.08f, .42f, .78f), .18f, 3);
        b.In(Palette.Honey).Box(0, .88f, -.5f, new(.13f, .2f, .06f), .025f);
        b.Box(0, .5f, -.49f, new(.5f, .05f, .05f), .02f, 1);
        b.In(trim.Mix(Palette.Night, .2f).Shine(.2f)).Both(.34f, x => b.Tube(.075f, 7, new(x, 1.2f, .28f), new(x * 1.15f, .95f, .55f),
            new(x * 1.15f, .5f, .55f), new(x, .2f, .3f)));
        b.Tube(.05f, 7, new(-.14f, 1.3f, .2f), new(-.1f, 1.5f, .2f), new(.1f, 1.5f, .2f), new(.14f, 1.3f, .2f));
        using (b.At(new Vector3(-.62f, 1.52f, .05f), roll: -90)) b.In(Palette.Lime.Shine(.1f)).Revolve(20, .08f, new(0, 0), new(.19f, 0),
            new(.19f, 1.24f), new(0, 1.24f));
    }

    /// <summary>Plump enough to vanish in.</summary>
    public static void SleepingBag(MeshBuilder b, Colour colour, Colour lining)
    {
        b.In(colour.Shine(.2f)).Block(.45f, 0, 0, new(2.7f, .95f, 1.8f), .4f, 4);
        b.In(colour.Mix(Palette.Milk, .2f).Shine(.2f));
        for (int i = 0; i < 4; i++) b.Block(-.4f + i * .55f, -.01f, 0, new(.1f, .98f, 1.84f), .05f);
        b.In(lining.Shine(.1f)).Block(-1.35f, 0, 0, new(1.3f, .3f, 1.75f), .14f, 3);
        b.In(Palette.Milk.Shine(.1f)).Box(-1.4f, .38f, 0, new(.95f, .3f, 1.4f), .14f, 3);
        b.In(lining.Shine(.1f)).Block(-.85f, 0, 0, new(.3f, .98f, 1.86f), .14f, 3);
    }

    public static void Binoculars(MeshBuilder b, Colour colour)
    {
        b.Both(.24f, x =>
        {
            using var _ = b.At(new Vector3(x, .24f, .38f), pitch: -90);
            b.In(colour).Revolve(22, .03f, new(0, 0), new(.15f, 0), new(.16f, .3f), new(.23f, .5f), new(.23f, .8f), new(0, .78f));
            b.In(Palette.Night).Turn(new(0, -.05f, 0), 20, .02f, new(0, 0), new(.17f, 0), new(.17f, .12f), new(0, .12f));
            b.In(Palette.Sky.Mix(Palette.Milk, .3f)).Turn(new(0, .78f, 0), 18, .01f, new(0, 0), new(.19f, 0), new(0, .04f));
        });
        b.In(colour.Mix(Palette.Night, .3f)).Box(0, .28f, .05f, new(.3f, .16f, .32f), .05f);
        b.In(Palette.Honey); using (b.At(0, .38f, .05f)) b.Revolve(14, .02f, new(0, 0), new(.07f, 0), new(.07f, .08f), new(0, .08f));
    }

    public static void DivingMask(MeshBuilder b, Colour colour)
    {
        b.In(colour).Extrude(b.Closed(.2f, new(-.55f, .1f), new(-.14f, .06f), new(0, .22f), new(.14f, .06f), new(.57f, .08f),
            new(.64f, .66f), new(-.64f, .66f)), .26f, .045f,
            b.Closed(.14f, new(-.44f, .2f), new(-.17f, .18f), new(-.04f, .34f), new(.04f, .34f), new(.17f, .18f), new(.44f, .2f),
                new(.46f, .51f), new(-.46f, .51f)));
        b.In(Palette.Sky.Mix(Palette.Milk, .4f)).Box(0, .36f, .02f, new(1, .4f, .06f), .02f, 1);
        b.In(Palette.Night).Tube(.05f, 7, new(-.58f, .4f, 0), new(-.5f, .4f, .45f), new(0, .4f, .7f), new(.5f, .4f, .45f),
            new(.58f, .4f, 0));
        b.In(colour.Mix(Palette.Milk, .25f)).Tube(.07f, 9, new(.3f, .1f, -.2f), new(.6f, .08f, -.12f), new(.74f, .3f, 0),
            new(.74f, 1.15f, .05f));
        b.In(Palette.Poppy).Tube(.08f, 9, new(.74f, 1.02f, .045f), new(.74f, 1.18f, .05f));
    }

    public static void Flippers(MeshBuilder b, Colour colour) => b.Both(.36f, x =>
    {
        using var _ = b.At(new Vector3(x, .09f, 0), pitch: 90, yaw: x * 14);
        b.In(colour).Extrude(b.Closed(.09f, new(-.15f, .5f), new(-.32f, -.62f), new(-.1f, -.56f), new(0, -.68f), new(.1f, -.56f),
            new(.32f, -.62f), new(.15f, .5f)), .1f, .04f);
        b.In(colour.Mix(Palette.Night, .25f)); foreach (float side in stackalloc[] { -.13f, 0,
            .13f }) using (b.At(new Vector3(side, -.15f, -.06f), roll: side * 45)) b.Box(new(.04f, .72f, .06f), .02f, 1);
        b.Ball(new(0, .45f, -.06f), new Vector3(.17f, .3f, .16f), 5);
    });

    public static void Anchor(MeshBuilder b, Colour colour)
    {
        b.In(colour).Tube(.09f, 10, new(0, .12f, 0), new(0, 1.45f, 0));
        using (b.At(0, 1.62f, 0)) b.Hoop(.17f, .06f, 18);
        b.Tube(.075f, 9, new(-.4f, 1.25f, 0), new(.4f, 1.25f, 0));
        b.Tube(.09f, 10, [.. Angle.Fan(-165, -15, 8).Select(way => new Vector3(way.X * .68f, .78f + way.Y * .68f, 0))]);
        b.Both(1, side => { using (b.At(new Vector3(side * .69f, .68f, 0), roll: side * 18)) b.Extrude(b.Closed(.04f, new(-.18f, -.05f),
            new(.18f, -.05f), new(0, .28f)), .16f, .06f); });
    }

    /// <summary>A snail's house or a long horn.</summary>
    public static void Shell(MeshBuilder b, Colour colour, int kind)
    {
        if (kind == 0)
        {
            b.In(colour).Tube(12, t => .05f + .24f * t * t + .05f * t, [.. Enumerable.Range(0, 22).Select(i =>
                { float t = i / 21f; var way = Angle.Direction(i * 42 + 30); return new Vector3(way.X * .42f * t, .34f + way.Y * .34f * t,
                -.16f + .18f * t); })]);
            return;
        }
        using var _ = b.At(new Vector3(-.6f, .24f, 0), roll: -78);
        for (int i = 0; i < 7; i++) b.In(colour.Mix(Palette.Milk, i % 2 * .4f)).Ball(new(0, .1f + i * .16f - i * i * .006f, 0),
            new Vector3(.27f - i * .034f, .14f, .27f - i * .034f), 5);
        b.In(Palette.Blossom.Mix(Palette.Milk, .3f)).Ball(new(-.08f, -.02f, -.06f), new Vector3(.18f, .1f, .18f), 4);
    }

    public static void Barbecue(MeshBuilder b, Colour colour)
    {
        b.In(HandTools.Steel); foreach (var way in Angle.Directions(3, from: 90)) b.Tube(.05f, 7, new(way.X * .62f, .05f, way.Y * .62f),
            new(way.X * .34f, 1.1f, way.Y * .34f));
        b.In(colour).Turn(new(0, .95f, 0), 32, b.Bend(new(0, 0), new(.4f, .05f), new(.68f, .25f), new(.78f, .5f), new(.7f, .48f),
            new(.4f, .3f), new(0, .3f)));
        b.In(Palette.Poppy.Emissive(.9f, coloured: true)).Turn(new(0, 1.28f, 0), 22, .03f, new(0, 0), new(.6f, 0),
            new(.5f, .06f), new(0, .07f));
        b.In(HandTools.Steel); for (int i = -3; i < 4; i++) { float half = MathF.Sqrt(.52f - i * i * .048f);
            b.Tube(.02f, 4, new(i * .2f, 1.46f, -half), new(i * .2f, 1.46f, half)); }
        using (b.At(new Vector3(-.15f, 1.44f, -.1f), scale: .24f, yaw: 30)) Food.Meals.Sausage(b);
        using (b.At(new Vector3(.12f, 1.44f, .22f), scale: .24f, yaw: 24)) Food.Meals.Sausage(b);
    }

    /// <summary>A table with its two benches.</summary>
    public static void PicnicTable(MeshBuilder b, Colour top)
    {
        b.In(top.Shine(.4f)); for (int i = 0; i < 5; i++) b.Box(0, 1.55f, (i - 2) * .37f, new(3.9f, .16f, .34f), .06f);
        foreach (float z in stackalloc[] { -1.55f, 1.55f }) for (int i = 0; i < 2; i++) b.Box(0, .78f, z + (i - .5f) * .37f,
            new(3.9f, .14f, .34f), .06f);
        b.In(top.Mix(Palette.Cocoa, .3f).Shine(.4f)).Both(1.35f, x =>
        {
            b.Tube(.1f, 8, new(x, .1f, -1.25f), new(x, 1.45f, -.45f)); b.Tube(.1f, 8, new(x, .1f, 1.25f), new(x, 1.45f, .45f));
            b.Box(x, .65f, 0, new(.18f, .16f, 3.6f), .06f); b.Box(x, 1.42f, 0, new(.18f, .14f, 1.8f), .05f);
        });
    }

    // For birds and other guests

    public static void BirdHouse(MeshBuilder b, Colour walls, Colour roof)
    {
        b.In(wood.Shine(.4f)).Tube(.08f, 8, new(0, .08f, 0), new(0, 1.5f, 0));
        using var _ = b.At(0, 1.45f, 0);
        b.In(walls).Extrude(b.Closed(.05f, new(-.5f, 0), new(.5f, 0), new(.5f, .8f), new(0, 1.25f), new(-.5f, .8f)), .85f, .08f);
        b.In(Palette.Night).Dot(new(0, .62f, -.42f), -Vector3.UnitZ, .2f, 5);
        b.In(wood.Shine(.4f)).Tube(.035f, 6, new(0, .3f, -.35f), new(0, .3f, -.68f));
        b.In(roof); foreach (float side in stackalloc[] { -1f, 1f }) using (b.At(new Vector3(side * .36f, 1.07f, -.04f),
            roll: side * -42)) b.Box(new(.98f, .12f, 1.15f), .05f);
        using (b.At(0, .95f, -.44f)) b.In(Palette.Milk).Extrude(Symbols.Heart(b, .1f), .05f, .015f);
    }

    public static void BirdTable(MeshBuilder b, Colour roof)
    {
        b.In(wood.Shine(.4f)).Tube(.08f, 8, new(0, .08f, 0), new(0, 1.6f, 0));
        b.Both(.45f, x => b.Tube(.06f, 7, new(x, .06f, x), new(0, .6f, 0)));
        b.Both(.45f, x => b.Tube(.06f, 7, new(x, .06f, -x), new(0, .6f, 0)));
        using (b.At(0, 1.58f, 0)) Storage.Trough(b, 1.5f, .2f, 1.1f, .1f);
        foreach (float z in stackalloc[] { -.42f, .42f }) b.In(wood.Shine(.4f)).Both(.6f, x =>
            b.Tube(.045f, 6, new(x, 1.65f, z), new(x, 2.35f, z)));
        b.In(roof); foreach (float side in stackalloc[] { -1f, 1f }) using (b.At(new Vector3(side * .42f, 2.55f, 0),
            roll: side * -30)) b.Box(new(1.05f, .11f, 1.35f), .045f);
        b.In(Palette.Honey); var random = new Random(3); for (int i = 0; i < 14;
            i++) b.Ball(new(random.NextSingle() * 1.1f - .55f, 1.73f, random.NextSingle() * .7f - .35f), .05f, 2);
    }

    /// <summary>With three eggs.</summary>
    public static void Nest(MeshBuilder b, Colour eggs)
    {
        for (int i = 0; i < 26; i++)
        {
            float turn = i * 137.5f, high = .1f + i % 4 * .085f, radius = .52f + i % 4 * .04f;
            b.Paint = Palette.Cocoa.Mix(Palette.Straw, .2f + i % 5 * .12f).Shine(.1f);
            b.Tube(.05f, 5, [.. Angle.Fan(turn, turn + 75, 4).Select((way, k) =>
                new Vector3(way.X * radius, high + (k % 2 * .04f), way.Y * radius))]);
        }
        b.In(Palette.Cocoa.Mix(Palette.Straw, .3f).Shine(.1f)).Revolve(24, b.Bend(new(0, .02f), new(.35f, .02f), new(.56f, .2f),
            new(.5f, .34f), new(.3f, .16f), new(0, .12f)));
        foreach (var (i, way) in Angle.Directions(3, from: 30).Index()) using (b.At(new Vector3(way.X * .18f, .16f, way.Y * .18f),
            roll: way.X * -22, pitch: way.Y * 22, scale: .2f)) Food.Meals.Egg(b, eggs.Mix(Palette.Milk, i * .15f));
    }

    /// <summary>Turns in the wind.</summary>
    public static Toy Pinwheel(Colour one, Colour two)
    {
        var toy = Bodywork.Standing();
        toy.Add(Joint.Body, Model.Of(b => b.In(Palette.Milk).Tube(.045f, 7, new(0, .05f, 0), new(0, 1.5f, 0))));
        toy.AddBone(Joint.Rotor, Joint.Body, new(0, 1.45f, -.1f));
        toy.Add(Joint.Rotor, Model.Of(b =>
        {
            for (int i = 0; i < 6; i++)
                using (b.At(Vector3.Zero, roll: i * 60)) using (b.At(new Vector3(0, 0, -.02f), yaw: 16))
                    b.In((i % 2 == 0 ? one : two).Shine(.4f)).Extrude(b.Closed(.05f, new(0, 0), new(.32f, .2f), new(.3f, .58f),
                        new(0, .64f)), .05f, .02f);
            b.In(Palette.Honey).Ball(new(0, 0, -.07f), .1f, 4);
        }));
        return new() { Name = "Pinwheel", Puppet = toy, IdleClip = Clip.Loop("Pinwheel", 3, (pose, t) =>
            pose.Turn(Joint.Rotor, z: -240 * t)) };
    }

    /// <summary>A small person with a large hat.</summary>
    public static void Gnome(MeshBuilder b, Colour coat, Colour hat)
    {
        b.In(Palette.Cocoa).Both(.2f, x => b.Ball(new(x, .12f, -.1f), new Vector3(.18f, .13f, .26f), 4));
        b.In(coat).Revolve(26, b.Bend(new(0, .1f), new(.42f, .12f), new(.46f, .3f), new(.4f, .65f), new(.22f, .9f), new(0, .92f)));
        b.In(Palette.Night).Turn(new(0, .38f, 0), 26, .02f, new(.35f, 0), new(.475f, 0), new(.47f, .1f), new(.35f, .1f));
        b.In(Palette.Honey).Box(0, .43f, -.46f, new(.14f, .13f, .06f), .025f);
        b.In(coat).Both(.42f, x => b.Tube(.1f, 8, new(x * .85f, .78f, 0), new(x * 1.2f, .52f, -.12f)));
        var skin = Palette.Straw.Mix(Palette.Carrot, .3f).Shine(.3f);
        b.In(skin).Both(.52f, x => b.Ball(new(x, .46f, -.16f), .1f, 4));
        b.Ball(new(0, 1.08f, 0), .3f, 7);
        b.In(Palette.Milk.Shine(.2f)).Blob([new(0, .92f, -.18f, .22f), new(-.16f, 1, -.14f, .16f), new(.16f, 1, -.14f, .16f),
            new(0, .7f, -.26f, .12f), new(0, .56f, -.3f, .05f)], .1f, 8);
        b.In(skin).Ball(new(0, 1.09f, -.33f), .085f, 4);
        b.In(Palette.Night).Both(.12f, x => b.Ball(new(x, 1.18f, -.27f), new Vector3(.035f, .045f, .03f), 3));
        b.In(hat).Turn(new(0, 1.2f, 0), 24, .05f, new(.2f, 0), new(.36f, -.02f), new(.34f, .1f), new(.05f, .95f), new(0, .96f));
    }

    // What grows

    public static void FlowerPot(MeshBuilder b, Colour pot)
    {
        b.In(pot).Revolve(26, .05f, new(0, 0), new(.36f, 0), new(.48f, .62f), new(.55f, .64f), new(.55f, .82f), new(.44f, .82f),
            new(.42f, .7f));
        b.In(soil).Turn(new(0, .68f, 0), 22, .02f, new(.46f, 0), new(.2f, .06f), new(0, .07f));
    }

    /// <summary>From a heap of soil (0) to a bud (3).</summary>
    public static void Seedling(MeshBuilder b, int stage, Colour bud)
    {
        b.In(soil).Ball(new(0, .01f, 0), new Vector3(.36f, .13f, .36f), 6);
        if (stage < 1) { b.In(Palette.Straw).Ball(new(.05f, .14f, -.05f), new Vector3(.06f, .045f, .05f), 3); return; }
        float high = .12f + stage * .24f;
        b.In(Palette.Lime.Mix(Palette.Leaf, .3f)).Tube(.04f, 7, new(0, .08f, 0), new(.03f, high * .6f, 0), new(0, high, 0));
        for (int i = 0; i < stage; i++)
            b.Both(1, side => { using (b.At(new Vector3(0, high - i * .22f, 0), roll: side * (34 - i * 6),
                yaw: i * 70)) b.Ball(new(side * (.16f + i * .03f), 0, 0), new Vector3(.18f + i * .03f, .04f, .1f), 4); });
        if (stage > 2) b.In(bud).Turn(new(0, high - .02f, 0), 16, b.Bend(new(0, 0), new(.1f, .04f), new(.12f, .14f), new(.05f, .28f),
            new(0, .3f)));
    }

    public static void SeedPacket(MeshBuilder b, Colour flower)
    {
        b.In(Palette.Straw.Mix(Palette.Milk, .4f).Shine(.15f)).Extrude(b.Closed(.04f, new(-.42f, 0), new(.42f, 0), new(.42f, 1.1f),
            new(-.42f, 1.1f)), .14f, .05f);
        b.In(Palette.Leaf.Shine(.15f)).Box(0, 1.02f, 0, new(.86f, .2f, .16f), .05f);
        using (b.At(new Vector3(0, .12f, -.08f), scale: .62f)) b.Flower(flower, Palette.Honey, .75f);
        b.In(Palette.Cocoa); foreach (var (x, z) in new[] { (.55f, -.25f), (.68f, -.1f), (.6f, -.42f) }) b.Ball(new(x, .035f, z),
            new Vector3(.05f, .035f, .035f), 2);
    }

    static void Stem(MeshBuilder b, float high, int leaves = 2)
    {
        b.In(Palette.Leaf).Tube(.05f, 7, new(0, 0, 0), new(.03f, high * .5f, 0), new(0, high, 0));
        for (int i = 0; i < leaves; i++) { float side = i % 2 * 2 - 1; using (b.At(new Vector3(0, high * (.25f + i * .2f), 0),
            roll: side * 30, yaw: i * 40)) b.Ball(new(side * .2f, 0, 0), new Vector3(.22f, .05f, .1f), 4); }
    }

    public static void Daisy(MeshBuilder b, Colour petals)
    {
        Stem(b, .95f);
        using var _ = b.At(new Vector3(0, 1, -.05f), pitch: 24);
        b.In(petals); for (int i = 0; i < 11; i++) using (b.At(Vector3.Zero, roll: i * 360f / 11)) b.Ball(new(0, .3f, 0),
            new Vector3(.085f, .19f, .04f), 4);
        b.In(Palette.Honey).Ball(new(0, 0, -.04f), new Vector3(.17f, .17f, .1f), 5);
    }

    public static void Rose(MeshBuilder b, Colour petals)
    {
        Stem(b, 1);
        b.In(Palette.Leaf); foreach (var way in Angle.Directions(5)) b.Ball(new(way.X * .14f, .97f, way.Y * .14f),
            new Vector3(.13f, .04f, .13f), 3);
        for (int ring = 0; ring < 3; ring++)
            foreach (var way in Angle.Directions(5 - ring, from: ring * 40))
            {
                b.Paint = petals.Mix(Palette.Night, ring * .06f).Shine(.4f);
                float reach = .2f - ring * .07f;
                using (b.At(new Vector3(way.X * reach, 1.16f + ring * .05f, way.Y * reach),
                    yaw: -float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)))) using (b.At(Vector3.Zero,
                    roll: -16 + ring * 8)) b.Ball(default, new Vector3(.075f, .2f, .19f - ring * .03f), 5);
            }
        b.In(petals.Mix(Palette.Night, .12f).Shine(.4f)).Ball(new(0, 1.22f, 0), new Vector3(.09f, .17f, .09f), 4);
    }

    public static void Daffodil(MeshBuilder b)
    {
        Stem(b, 1, 0);
        b.In(Palette.Leaf); b.Both(.12f, x => { using (b.Stretched(z: .5f)) b.Tube(7, t => .075f * (1 - t * .7f), new(x * .5f, 0, 0),
            new(x * 1.5f, .5f, 0), new(x * 2.8f, .85f, 0)); });
        using var _ = b.At(new Vector3(0, 1.05f, -.06f), pitch: 16);
        b.In(Palette.Honey); for (int i = 0; i < 6; i++) using (b.At(Vector3.Zero, roll: i * 60)) b.Ball(new(0, .24f, 0),
            new Vector3(.14f, .2f, .05f), 4);
        using (b.At(Vector3.Zero, pitch: -90)) b.In(Palette.Carrot).Revolve(18, .02f, new(.08f, 0), new(.13f, .2f), new(.19f, .27f),
            new(.13f, .26f), new(.06f, .08f), new(0, .08f));
    }

    public static void Lavender(MeshBuilder b, Colour petals)
    {
        for (int i = 0; i < 5; i++)
        {
            float x = (i - 2) * .13f, high = .75f + i % 3 * .16f;
            b.In(Palette.Leaf.Mix(Palette.Lime, .2f)).Tube(.025f, 5, new(x * .4f, 0, 0), new(x * 1.5f, high, i % 2 * .1f));
            for (int k = 0; k < 5; k++) b.In(petals.Mix(Palette.Milk, k * .07f)).Ball(new(x * 1.5f + x * k * .06f, high + k * .09f,
                i % 2 * .1f), new Vector3(.085f - k * .01f, .065f, .085f - k * .01f), 3);
        }
        b.In(Palette.Leaf).Both(.2f, x => { using (b.At(new Vector3(0, .1f, 0), roll: x * 180)) b.Ball(new(x, .05f, 0),
            new Vector3(.2f, .045f, .06f), 3); });
    }

    public static void Bluebell(MeshBuilder b, Colour petals)
    {
        b.In(Palette.Leaf).Tube(.045f, 7, new(0, 0, 0), new(.02f, .7f, 0), new(-.08f, 1.15f, 0), new(-.38f, 1.25f, 0));
        b.Both(.12f, x => { using (b.Stretched(z: .5f)) b.Tube(7, t => .07f * (1 - t * .7f), new(x * .5f, 0, 0), new(x * 1.6f, .4f, 0),
            new(x * 3, .62f, 0)); });
        foreach (var (x, y, z) in new[] { (-.4f, 1.24f, 0f), (-.2f, 1.2f, -.12f), (.06f, 1, -.1f), (-.16f, .84f, .02f) })
        {
            b.In(Palette.Leaf).Tube(.02f, 4, new(MathF.Max(x, -.1f), y + .02f, 0), new(x, y, z));
            b.In(petals).Turn(new(x, y - .27f, z), 16, b.Bend(new(.08f, .04f), new(.15f, 0), new(.12f, .08f), new(.1f, .2f),
                new(.04f, .27f), new(0, .28f)));
        }
    }
}
