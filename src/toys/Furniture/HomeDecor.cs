using static Toybox.Curves;

namespace Toybox.Toys.Furniture;

/// <summary>Lamps, clocks, pictures and other home decoration.</summary>
static class HomeDecor
{
    static readonly Paint glow = Palette.Honey.Mix(Palette.Milk, .5f).Emissive(.85f).Shine(.1f);

    public static void FloorLamp(MeshBuilder mesh, Colour foot, Colour shade)
    {
        mesh.In(foot).Revolve(24, .08f, new(0, 0), new(.62f, 0), new(.58f, .16f), new(.1f, .26f), new(.07f, 3.3f), new(0, 3.3f));
        mesh.In(shade.Mix(Palette.Milk, .25f).Emissive(.7f).Shine(.1f))
            .Turn(new(0, 2.95f, 0), 28, .08f, new(0, .1f), new(.92f, 0), new(.5f, 1.1f), new(0, 1.1f));
        mesh.In(foot).AddTube(.025f, 5, new(.3f, 3, -.2f), new(.3f, 2.5f, -.2f));
        mesh.AddSphere(new(.3f, 2.46f, -.2f), .08f, 3);
    }

    /// <summary>Draws a lamp that hangs down from the origin.</summary>
    public static void CeilingLamp(MeshBuilder mesh, Colour shade)
    {
        mesh.In(Palette.Milk).Turn(new(0, -.16f, 0), 18, .05f, new(0, 0), new(.32f, .08f), new(.32f, .16f), new(0, .16f));
        mesh.AddTube(.035f, 6, new(0, -.1f, 0), new(0, -1.25f, 0));
        mesh.In(shade).Turn(new(0, -2, 0), 30, .07f, new(.95f, 0), new(1, .06f), new(.42f, .74f), new(.16f, .9f), new(0, .9f));
        mesh.In(glow).AddSphere(new(0, -1.88f, 0), .42f, 7);
    }

    public static RiggedModel WallClock(Colour rim)
    {
        var model = Vehicles.Bodywork.CreateStandingRig();
        model.Add(Joint.Body, Model.Create(mesh =>
        {
            mesh.In(rim).Plaque(1, .3f, .12f, 36);
            using (mesh.At(0, 0, -.24f)) mesh.In(Palette.Milk.Shine(.4f)).Plaque(.82f, .08f, .03f, 32);
            Dial(mesh, .66f, -.34f);
        }));
        AddClockHands(model, new(0, 0, -.36f), .62f);
        return model;
    }

    /// <summary>Draws the twelve dots of a clock face. Every third dot is larger.</summary>
    public static void Dial(MeshBuilder mesh, float radius, float z)
    {
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = Palette.Night;
        foreach (var (i, direction) in Angle.Directions(12).Index())
            mesh.AddSphere(new(direction * radius, z), new Vector3(1, 1, .3f) * (i % 3 == 0 ? .075f : .04f), 3);
    }

    /// <summary>Adds a minute hand on <see cref="Joint.Boom"/> and an hour hand on <see cref="Joint.Stick"/>.</summary>
    public static void AddClockHands(RiggedModel model, Vector3 position, float radius, Joint parent = Joint.Body)
    {
        model.AddBone(Joint.Boom, parent, position, new(0, 0, -60));
        model.Add(Joint.Boom, Model.Create(mesh =>
            mesh.In(Palette.Night).Box(0, radius * .42f, -.02f, new(radius * .12f, radius * 1.05f, .05f), .025f)));
        model.AddBone(Joint.Stick, parent, position + new Vector3(0, 0, -.05f), new(0, 0, 55));
        model.Add(Joint.Stick, Model.Create(mesh =>
        {
            mesh.In(Palette.Poppy).Box(0, radius * .28f, -.02f, new(radius * .16f, radius * .75f, .05f), .025f);
            mesh.AddSphere(default, new Vector3(.12f, .12f, .07f) * radius * 1.4f, 4);
        }));
    }

    public static readonly Clip Ticking = Clip.Loop("Ticking", 12, (pose, t) =>
    {
        pose.Turn(Joint.Boom, z: -360 * GetHandTurns(t));
        pose.Turn(Joint.Tail, z: 13 * Swing(t, .5f));
    });

    // Returns the rotation of a clock's hand in full turns. The hand jumps by a twelfth each second and overshoots slightly.
    static float GetHandTurns(float t)
    {
        float fraction = t % 1;
        return (MathF.Floor(t) + Keys(fraction, .7f, 0, .82f, 1.15f, .92f, 1)) / 12;
    }

    public static RiggedModel GrandfatherClock(Colour wood, Colour trim)
    {
        var model = Vehicles.Bodywork.CreateStandingRig();
        model.Add(Joint.Body, Model.Create(mesh =>
        {
            mesh.Paint = wood;
            mesh.AddBlock(new(1.7f, .7f, 1.1f), .12f);
            mesh.Extrude(mesh.Closed(.1f, new(-.62f, .6f), new(.62f, .6f), new(.62f, 3.2f), new(-.62f, 3.2f)), .9f, .09f,
                mesh.Closed(.15f, new(-.4f, .85f), new(.4f, .85f), new(.4f, 2.9f), new(-.4f, 2.9f)));
            mesh.Block(0, .7f, .42f, new(1.1f, 2.4f, .1f), .03f, 1);
            mesh.Extrude(mesh.Closed(.22f, new(-.88f, 3), new(.88f, 3), new(.88f, 4.5f), new(.5f, 5), new(-.5f, 5), new(-.88f, 4.5f)),
                1.05f, .13f);
            mesh.In(trim).AddSphere(new(0, 5.12f, 0), .2f, 5);
            using (mesh.At(0, 3.88f, -.5f))
            {
                mesh.Plaque(.74f, .1f, .05f, 32);
                using (mesh.At(0, 0, -.06f)) mesh.In(Palette.Milk.Shine(.4f)).Plaque(.62f, .08f, .03f, 32);
                Dial(mesh, .5f, -.16f);
            }
        }));
        AddClockHands(model, new(0, 3.88f, -.68f), .46f);
        model.AddBone(Joint.Tail, Joint.Body, new(0, 3, .05f));
        model.Add(Joint.Tail, Model.Create(mesh =>
        {
            mesh.In(trim).AddTube(.045f, 6, default, new(0, -1.5f, 0));
            using (mesh.At(0, -1.6f, .06f)) mesh.Plaque(.27f, .12f, .05f, 22);
        }));
        return model;
    }

    /// <summary>Draws an alarm clock with two bells.</summary>
    public static void AlarmClock(MeshBuilder mesh, Colour colour)
    {
        mesh.Both(.42f, x =>
        {
            mesh.In(Palette.Night).AddTube(.08f, 7, new(x * .8f, .35f, 0), new(x * 1.1f, .08f, 0));
            using (mesh.At(new Vector3(x, 1.32f, 0), roll: x * -70))
                mesh.In(Palette.Honey).Revolve(20, Outline.SmoothOpen(new(.34f, 0), new(.3f, .2f), new(.15f, .3f), new(0, .32f)));
        });
        mesh.In(Palette.Milk).AddTube(.05f, 7, new(0, 1.35f, 0), new(0, 1.62f, 0));
        mesh.AddSphere(new(0, 1.64f, 0), .1f, 4);
        using var _ = mesh.At(0, .78f, .25f);
        mesh.In(colour).Plaque(.72f, .5f, .14f, 32);
        using (mesh.At(0, 0, -.46f)) mesh.In(Palette.Milk.Shine(.4f)).Plaque(.56f, .08f, .03f, 28);
        Dial(mesh, .44f, -.55f);
        using (mesh.At(new Vector3(0, 0, -.57f), roll: 62)) mesh.In(Palette.Poppy).Box(0, .11f, 0, new(.08f, .28f, .04f), .02f, 1);
        using (mesh.At(new Vector3(0, 0, -.59f), roll: -58)) mesh.In(Palette.Night).Box(0, .16f, 0, new(.06f, .4f, .04f), .02f, 1);
    }

    public static void Mirror(MeshBuilder mesh, Colour frame, bool stands)
    {
        float bottom = stands ? .5f : -1.45f;
        int segments = mesh.Steps(28, 14);
        Outline Oval(float x, float y) =>
            Outline.SmoothClosed([.. Angle.Directions(segments).Select(direction => direction * new Vector2(x, y))]).At(0, bottom + 1.45f);
        if (stands)
        {
            mesh.In(frame.Mix(Palette.Night, .12f));
            mesh.Both(1.12f, x =>
            {
                mesh.AddTube(.1f, 9, new(x, .1f, -.55f), new(x, .3f, 0), new(x, .1f, .55f));
                mesh.AddTube(.1f, 9, new(x, .25f, 0), new(x, 2.5f, 0));
                mesh.AddSphere(new(x, 1.95f, 0), .17f, 4);
            });
        }
        mesh.In(frame).Extrude(Oval(1, 1.45f), .26f, .08f, Oval(.78f, 1.23f));
        mesh.In(Palette.Sky.Mix(Palette.Milk, .62f)).Extrude(Oval(.83f, 1.28f), .1f, .02f);
        // Reflections on the glass.
        mesh.In(Palette.Milk.Shine(.3f));
        foreach (var (x, length) in new[] { (-.32f, .9f), (-.02f, 1.25f) })
            using (mesh.At(new Vector3(x + .1f, bottom + 1.6f, -.05f), roll: -35)) mesh.AddBox(new(.12f, length, .03f), .012f, 1);
    }

    /// <summary>Draws a framed picture.</summary>
    /// <param name="motif">0 for hills and a sun, 1 for a boat, 2 for a flower.</param>
    public static void Picture(MeshBuilder mesh, Colour frame, int motif) =>
        mesh.Framed(2.1f, 1.8f, frame, motif == 2 ? Palette.Milk : Palette.Sky, picture => DrawMotif(picture, motif));

    static void DrawMotif(MeshBuilder mesh, int motif)
    {
        switch (motif % 3)
        {
            case 0:
                mesh.In(Palette.Leaf).AddSphere(new(-.3f, -.52f, 0), new Vector3(.62f, .3f, .06f), 6);
                mesh.In(Palette.Lime).AddSphere(new(.42f, -.58f, -.02f), new Vector3(.5f, .26f, .06f), 6);
                mesh.In(Palette.Honey).AddSphere(new(.42f, .32f, 0), new Vector3(.22f, .22f, .06f), 5);
                break;
            case 1:
                var hull = mesh.Closed(.06f, new(-.36f, -.42f), new(.36f, -.42f), new(.55f, -.14f), new(-.55f, -.14f));
                var sail = mesh.Closed(.05f, new(-.32f, -.08f), new(.34f, -.08f), new(0, .6f));
                mesh.In(Palette.Ocean).Box(0, -.5f, 0, new(1.66f, .42f, .06f), .02f, 1);
                mesh.In(Palette.Poppy).Extrude(hull, .1f, .03f);
                mesh.In(Palette.Milk).Extrude(sail, .08f, .03f);
                break;
            default:
                mesh.In(Palette.Poppy).Extrude(Garden.Petals(mesh, 6, .22f, .56f), .1f, .04f);
                mesh.In(Palette.Honey).AddSphere(new(0, 0, -.06f), new Vector3(.2f, .2f, .06f), 5);
                break;
        }
    }

    /// <summary>Draws a pair of curtains on a rod. The rod is at the origin.</summary>
    public static void Curtains(MeshBuilder mesh, float width, float height, Colour cloth)
    {
        mesh.In(Palette.Cocoa.Mix(Palette.Carrot, .3f)).AddTube(.1f, 10, new(-width / 2 - .3f, 0, 0), new(width / 2 + .3f, 0, 0));
        mesh.Both(width / 2 + .4f, x => mesh.In(Palette.Cocoa.Mix(Palette.Carrot, .3f)).AddSphere(new(x, 0, 0), .2f, 5));
        mesh.Both(width / 2 - width * .14f, x =>
        {
            using (mesh.At(x, -.02f, 0)) mesh.Curtain(width * .3f, height, cloth);
            mesh.In(Palette.Milk.Shine(.2f)).Box(x, -height * .6f, 0, new(width * .32f, .18f, .5f), .08f);
        });
    }

    public static RiggedModel Fireplace(Colour stone, Colour shelf)
    {
        var model = Vehicles.Bodywork.CreateStandingRig();
        model.Add(Joint.Body, Model.Create(mesh =>
        {
            var arch = mesh.Closed(.1f, [new(1.05f, .3f), .. Angle.DirectionsBetween(0, 180, mesh.Steps(12, 6)).Select(direction =>
                direction * 1.05f + new Vector2(0, 1.35f)), new(-1.05f, .3f)]);
            mesh.In(stone.Shine(.35f)).Extrude(mesh.Closed(.12f, new(-2, 0), new(2, 0), new(2, 3), new(-2, 3)), 1.2f, .1f, arch);
            mesh.In(Palette.Night.Shine(0)).Block(0, .1f, .55f, new(2.6f, 2.6f, .12f), .02f, 1);
            int bricks = mesh.Level == DetailLevel.Far ? 0 : 9;
            for (int i = 0; i < bricks; i++)
            {
                mesh.Paint = stone.Mix(i % 2 == 0 ? Palette.Milk : Palette.Poppy, .28f).Shine(.35f);
                using (mesh.At(0, 1.35f, -.64f)) mesh.Extrude(mesh.Closed(.05f, Angle.RingSector(1.1f, 1.5f, 180f * i / bricks + 1,
                    180f * (i + 1) / bricks - 1, mesh.Steps(3))), .16f, .05f);
            }
            mesh.In(shelf).Block(0, 2.95f, -.08f, new(4.5f, .28f, 1.6f), .12f, 3);
            mesh.Block(0, 0, -.2f, new(4.4f, .24f, 1.9f), .1f);
            mesh.In(Palette.Cocoa.Shine(.3f)).AddTube(.17f, 9, new(-.6f, .42f, -.1f), new(.6f, .42f, -.02f));
            mesh.AddTube(.17f, 9, new(-.5f, .44f, .28f), new(.55f, .44f, .2f));
            mesh.In(Palette.Cocoa.Mix(Palette.Straw, .3f).Shine(.3f)).AddTube(.15f, 9, new(-.45f, .7f, .2f), new(.4f, .68f, -.1f));
        }));
        model.AddBone(Joint.Rotor, Joint.Body, new(0, .68f, .06f));
        model.Add(Joint.Rotor, Model.Create(mesh => Flames(mesh, .85f)));
        return model;
    }

    /// <summary>Draws three nested flames.</summary>
    public static void Flames(MeshBuilder mesh, float size)
    {
        foreach (var (colour, scale, z) in new[] { (Palette.Poppy, 1f, 0f), (Palette.Carrot, .74f, -.16f), (Palette.Honey, .48f, -.3f) })
        {
            mesh.Paint = colour.Mix(Palette.Carrot, .1f).Emissive(.6f, coloured: true);
            if (colour == Palette.Honey) mesh.Paint = colour.Emissive(1);
            using (mesh.At(new Vector3(0, 0, z * size), scale: size * scale))
            using (mesh.Scaled(z: .5f))
            {
                mesh.Revolve(20, Outline.SmoothOpen(new(0, 0), new(.36f, .04f), new(.52f, .3f), new(.42f, .68f), new(.2f, 1.05f),
                    new(.06f, 1.4f), new(0, 1.45f)));
                if (mesh.Level != DetailLevel.Far)
                    foreach (float x in stackalloc[] { -.46f, .46f })
                        using (mesh.At(new Vector3(x, .02f, 0), roll: x * -30, scale: .56f))
                            mesh.Revolve(14, Outline.SmoothOpen(new(0, 0), new(.36f, .04f), new(.5f, .3f), new(.36f, .75f),
                                new(.08f, 1.3f), new(0, 1.35f)));
            }
        }
    }

    public static readonly Clip Flickering = Clip.Loop("Flickering", 2, (pose, t) =>
    {
        pose.Scale(Joint.Rotor, 1 + .05f * Swing(t, 3), 1 + .1f * Swing(t, 2.5f, .2f) + .05f * Swing(t, 5), 1);
        pose.Turn(Joint.Rotor, z: 3 * Swing(t, 1.5f));
    });

    public static void Television(MeshBuilder mesh, Colour colour)
    {
        mesh.In(colour).Block(0, .3f, 0, new(3, 2.3f, 1.1f), .3f, 4);
        mesh.Both(.95f, x => mesh.In(Palette.Night).AddTube(.09f, 8, new(x, .45f, 0), new(x * 1.2f, .09f, 0)));
        mesh.In(Palette.Night.Shine(.6f)).Box(-.3f, 1.46f, -.5f, new(2.05f, 1.75f, .2f), .1f);
        mesh.In(Palette.Sky.Emissive(.6f, coloured: true)).Box(-.3f, 1.46f, -.56f, new(1.85f, 1.55f, .16f), .07f);
        using (mesh.At(-.3f, 1.46f, -.65f))
        {
            mesh.In(Palette.Lime.Emissive(.6f, coloured: true)).AddSphere(new(-.2f, -.62f, 0), new Vector3(.66f, .34f, .05f), 6);
            mesh.In(Palette.Honey.Emissive(.6f, coloured: true)).AddSphere(new(.5f, .36f, 0), new Vector3(.2f, .2f, .05f), 5);
            mesh.In(Palette.Milk.Emissive(.6f, coloured: true)).AddSphere(new(-.4f, .34f, 0), new Vector3(.3f, .13f, .05f), 4);
        }
        foreach (var (y, dial) in new[] { (2f, Palette.Honey), (1.45f, Palette.Poppy) })
            using (mesh.At(1.1f, y, -.5f)) mesh.In(dial).Plaque(.17f, .18f, .05f, 18);
        mesh.In(Palette.Night);
        if (mesh.Level != DetailLevel.Far)
            for (int i = 0; i < 3; i++) mesh.Box(1.1f, .8f + i * .16f, -.54f, new(.42f, .07f, .08f), .03f, 1);
        mesh.In(Palette.Milk);
        mesh.Both(.62f, x =>
        {
            mesh.AddTube(.04f, 6, new(x * .1f, 2.55f, 0), new(x, 3.35f, 0));
            mesh.AddSphere(new(x, 3.38f, 0), .1f, 4);
        });
    }

    public static void Radio(MeshBuilder mesh, Colour colour)
    {
        mesh.In(colour).AddBlock(new(2.2f, 1.3f, .75f), .22f, 4);
        mesh.In(Palette.Milk).AddTube(.07f, 8, new(-.8f, 1.25f, 0), new(-.75f, 1.6f, 0), new(.75f, 1.6f, 0), new(.8f, 1.25f, 0));
        mesh.Both(.58f, x =>
        {
            using (mesh.At(x, .62f, -.34f)) mesh.In(Palette.Night.Mix(Palette.Sky, .2f).Shine(.2f)).Plaque(.4f, .1f, .04f, 24);
            using (mesh.At(x, .62f, -.42f)) mesh.In(Palette.Milk.Shine(.5f)).Plaque(.16f, .07f, .03f, 18);
        });
        mesh.In(Palette.Honey).Box(0, 1.06f, -.38f, new(.7f, .18f, .08f), .03f);
        mesh.In(Palette.Milk).AddTube(.03f, 6, new(.9f, 1.25f, .15f), new(1.35f, 2.3f, .15f));
        mesh.AddSphere(new(1.36f, 2.33f, .15f), .08f, 3);
    }

    /// <summary>Draws an old-fashioned telephone with a dial.</summary>
    public static void Telephone(MeshBuilder mesh, Colour colour)
    {
        mesh.In(colour).Extrude(mesh.Closed(.2f, new(-.85f, 0), new(.85f, 0), new(.55f, .85f), new(-.55f, .85f)), 1.1f, .16f);
        using (mesh.At(new Vector3(0, .42f, -.55f), pitch: 8))
        {
            mesh.In(Palette.Milk).Plaque(.36f, .08f, .03f, 24);
            mesh.In(colour.Mix(Palette.Night, .25f));
            if (mesh.Level != DetailLevel.Far) foreach (var direction in Angle.Directions(8))
                mesh.AddSphere(new(direction * .25f, -.09f), new Vector3(.055f, .055f, .03f), 2);
        }
        mesh.In(colour).AddTube(.13f, 10, new(-.72f, 1.05f, 0), new(-.4f, 1.22f, 0), new(.4f, 1.22f, 0), new(.72f, 1.05f, 0));
        mesh.Both(.8f, x => mesh.Turn(new(x, .82f, 0), 18, .07f, new(0, 0), new(.27f, 0), new(.25f, .26f), new(.1f, .36f), new(0, .36f)));
        mesh.In(Palette.Milk).AddTube(.05f, 6, [.. Enumerable.Range(0, 14).Select(i =>
            new Vector3(.85f + i * .05f, .2f + .1f * MathF.Sin(i * 1.7f), .1f * MathF.Cos(i * 1.7f)))]);
    }

    public static void Vase(MeshBuilder mesh, Colour colour)
    {
        mesh.In(colour).Revolve(26, mesh.SmoothProfile(new(0, 0), new(.28f, 0), new(.32f, .03f), new(.5f, .4f), new(.46f, .7f),
            new(.24f, 1), new(.32f, 1.2f), new(.22f, 1.18f), new(0, .9f)));
        mesh.In(colour.Mix(Palette.Milk, .5f)).Turn(new(0, .45f, 0), 24, .03f, new(.47f, 0), new(.52f, 0), new(.52f, .1f), new(.47f, .1f));
        foreach (var (lean, height, petals) in new[] { (-24f, .8f, Palette.Blossom), (4f, 1.1f, Palette.Poppy),
            (26f, .75f, Palette.Honey) })
            using (mesh.At(new Vector3(0, .9f, 0), roll: -lean))
                mesh.Flower(petals, petals == Palette.Honey ? Palette.Carrot : Palette.Honey, height);
    }

    /// <summary>Draws a book that either lies open or stands closed.</summary>
    public static void Book(MeshBuilder mesh, Colour cover, bool open)
    {
        if (!open)
        {
            mesh.In(cover).AddBlock(new(1, 1.35f, .34f), .07f);
            mesh.In(Palette.Milk.Shine(.2f)).Block(.06f, .05f, 0, new(.94f, 1.25f, .24f), .03f, 1);
            using (mesh.At(0, .78f, -.17f)) mesh.In(Palette.Honey).Extrude(Scenery.Symbols.Star(mesh, .3f), .07f, .03f);
            return;
        }
        mesh.In(cover).AddBlock(new(2, .07f, 1.4f), .03f);
        mesh.Both(.48f, x =>
        {
            using (mesh.At(new Vector3(x, .1f, 0), roll: x * 12))
                mesh.In(Palette.Milk.Shine(.2f)).AddBox(new(.94f, .12f, 1.28f), .05f);
        });
        using (mesh.At(new Vector3(-.5f, .17f, .05f), pitch: 90, roll: 6))
            mesh.In(Palette.Poppy).Extrude(Scenery.Symbols.Heart(mesh, .26f), .05f, .02f);
        mesh.In(Palette.Ocean.Shine(.2f));
        for (int i = 0; i < 4; i++) mesh.Box(.5f, .19f, .36f - i * .24f, new(i == 3 ? .4f : .62f, .03f, .09f), .012f, 1);
    }

    public static void Rug(MeshBuilder mesh, float width, float depth, Colour colour, Colour other)
    {
        mesh.In(colour.Shine(.05f)).AddBlock(new(width, .1f, depth), .05f);
        mesh.In(other.Shine(.05f)).AddBlock(new(width - .5f, .13f, depth - .5f), .04f);
        mesh.In(colour.Shine(.05f)).AddBlock(new(width - .9f, .15f, depth - .9f), .04f);
        mesh.In(Palette.Milk.Shine(.05f));
        int fringes = mesh.Level == DetailLevel.Far ? 0 : (int)(depth / .3f);
        for (int i = 0; i < fringes; i++)
            mesh.Both(width / 2 + .12f, x => mesh.Box(x, .04f, (i + .5f) * depth / fringes - depth / 2, new(.3f, .07f, .15f), .03f, 1));
    }
}
