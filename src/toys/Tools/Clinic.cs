using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Tools;

/// <summary>Models of friendly equipment for doctors and vets.</summary>
static class Clinic
{
    static readonly Colour mint = Palette.Lagoon.Mix(Palette.Milk, .55f);

    public static void DrawStethoscope(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTube(.05f, 8, new(-.32f, 1.5f, 0), new(-.42f, 1.1f, 0), new(-.2f, .8f, 0), new(0, .62f, 0));
        mesh.AddTube(.05f, 8, new(.32f, 1.5f, 0), new(.42f, 1.1f, 0), new(.2f, .8f, 0), new(0, .62f, 0));
        mesh.AddTube(.06f, 8, new(0, .66f, 0), new(0, .35f, 0), new(.22f, .14f, -.1f), new(.52f, .16f, -.2f));
        mesh.SetPaint(HandTools.Steel).ForBothSides(.32f,
            x => mesh.AddTube(.035f, 7, new(x, 1.46f, 0), new(x * .85f, 1.75f, 0), new(x * .4f, 1.86f, 0)));
        mesh.SetPaint(Palette.Night).ForBothSides(.1f, x => mesh.AddSphere(new(x, 1.87f, 0), .075f, 4));
        using (mesh.PushTransform(new Vector3(.62f, .2f, -.22f), pitch: -35))
        {
            mesh.SetPaint(HandTools.Steel).AddRevolved(24, .03f, new(0, -.05f), new(.2f, -.05f), new(.25f, .03f),
                new(.22f, .1f), new(0, .1f));
            using (mesh.PushTransform(new Vector3(0, .11f, 0),
                pitch: 90)) mesh.SetPaint(Palette.Poppy).AddExtruded(Symbols.CreateHeart(mesh, .12f), .03f, .01f);
        }
    }

    public static void DrawThermometer(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddExtruded(mesh.RoundedOutline(.13f, new(-.14f, .28f), new(.14f, .28f), new(.14f, 1.5f),
            new(-.14f, 1.5f)), .13f, .05f);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, .19f, 0), .19f, 6);
        mesh.AddTube(.045f, 7, new(0, .25f, -.06f), new(0, 1.05f, -.06f));
        mesh.SetPaint(Palette.Night);
        if (mesh.Level != DetailLevel.Far)
            for (int i = 0; i < 5; i++) mesh.AddBox(.085f, .52f + i * .19f, -.065f, new(i % 2 == 0 ? .07f : .045f, .02f, .02f), .008f, 1);
        mesh.SetPaint(Palette.Milk).AddSphere(new(-.06f, .25f, -.16f), new Vector3(.04f, .05f, .03f), 2);
    }

    public static void DrawPlaster(MeshBuilder mesh, Colour colour)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .06f, 0), pitch: 90);
        mesh.SetPaint(colour.WithGloss(.2f)).AddExtruded(mesh.RoundedOutline(.28f, new(-.75f, -.28f), new(.75f, -.28f), new(.75f, .28f),
            new(-.75f, .28f)), .1f,
            .045f);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddBox(0, 0, -.05f, new(.46f, .44f, .08f), .03f);
        mesh.SetPaint(Palette.Poppy);
        using (mesh.PushTransform(0, 0, -.1f)) mesh.AddExtruded(Symbols.CreateHeart(mesh, .13f), .04f, .015f);
        mesh.SetPaint(colour.Mix(Palette.Cocoa, .25f));
        if (mesh.Level != DetailLevel.Far)
            foreach (float y in stackalloc[] { -.1f, .1f })
                mesh.ForBothSides(.5f, x =>
                {
                    mesh.AddSphere(new(x - .06f, y, -.05f), .022f, 2);
                    mesh.AddSphere(new(x + .06f, y, -.05f), .022f, 2);
                });
    }

    public static void DrawBandage(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.08f)).AddRevolved(28, .05f, new(0, 0), new(.4f, 0), new(.4f, .42f), new(0, .42f));
        mesh.SetPaint(Palette.Straw.Mix(Palette.Cocoa, .12f).WithGloss(.05f)).AddTube(.018f, 4, [.. Enumerable.Range(0, 26).Select(i =>
            new Vector3(Angle.Direction(i * 50).X * (.04f + i * .0125f), .42f, Angle.Direction(i * 50).Y * (.04f + i * .0125f)))]);
        mesh.SetPaint(Palette.Milk.WithGloss(.08f)).AddBox(-.55f, .21f, -.38f, new(1.1f, .4f, .05f), .02f, 1);
        mesh.SetPaint(Palette.Poppy);
        using (mesh.PushTransform(-.78f, .21f, -.42f)) mesh.AddExtruded(Symbols.CreatePlus(mesh, .12f, .08f), .04f, .015f);
    }

    /// <summary>Draws a thick syringe with a smile, and with a ball instead of a needle.</summary>
    public static void DrawSyringe(MeshBuilder mesh, Colour juice)
    {
        mesh.SetPaint(juice.WithGloss(.9f)).AddRevolved(new(0, .34f, 0), 24, .06f, new(0, 0), new(.2f, 0), new(.2f, .5f), new(0, .5f));
        mesh.SetPaint(Palette.Milk).AddRevolved(new(0, .8f, 0), 24, .04f, new(0, 0), new(.21f, 0), new(.21f, .22f), new(0, .22f));
        mesh.AddBox(0, 1.02f, 0, new(.62f, .09f, .26f), .04f);
        mesh.AddTube(.06f, 8, new(0, 1, 0), new(0, 1.36f, 0));
        mesh.AddRevolved(new(0, 1.34f, 0), 20, .03f, new(0, 0), new(.19f, 0), new(.19f, .09f), new(0, .09f));
        mesh.AddRevolved(new(0, .16f, 0), 16, .03f, new(0, 0), new(.07f, 0), new(.16f, .2f), new(0, .2f));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, .1f, 0), .1f, 4);
        mesh.SetPaint(Palette.Night).ForBothSides(.075f, x => mesh.AddSphere(new(x, .66f, -.195f), new Vector3(.03f, .04f, .02f), 3));
        mesh.AddSmile(new(0, .57f, -.2f), .07f, .015f);
    }

    /// <summary>Draws a height chart that looks like a giraffe.</summary>
    public static void DrawHeightMeasure(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.3f)).AddStandingBox(0, 0, .1f, new(.85f, 3.9f, .16f), .07f);
        mesh.SetPaint(Palette.Sky).AddStandingBox(0, 0, -.1f, new(1.2f, .14f, .9f), .06f);
        Colour[] bands = [Palette.Poppy, Palette.Milk, Palette.Lagoon, Palette.Milk, Palette.Carrot, Palette.Milk, Palette.Plum];
        for (int i = 0; i < 12; i++)
            mesh.SetPaint(i % 3 == 0 ? Palette.Poppy : Palette.Cocoa).AddBox(-.26f + (i % 3 == 0 ? .04f : 0), .5f + i * .24f, .01f,
                new(i % 3 == 0 ? .3f : .2f, .045f, .04f), .015f, 1);
        // Draw the head at the end of the long neck.
        mesh.SetPaint(Palette.Honey.Mix(Palette.Carrot, .2f).WithGloss(.3f))
            .AddMetaballs([new(.05f, 4.1f, .05f, .42f), new(-.28f, 4, -.02f, .3f), new(-.45f, 3.95f, -.02f, .24f)], .2f, 8);
        mesh.ForBothSides(.15f, x =>
        {
            mesh.AddTube(.045f, 6, new(.15f + x, 4.4f, .05f), new(.17f + x * 1.3f, 4.72f, .05f));
            mesh.AddSphere(new(.17f + x * 1.3f, 4.75f, .05f), .09f, 3);
        });
        mesh.SetPaint(Palette.Night).AddSphere(new(-.05f, 4.2f, -.35f), .06f, 3);
        mesh.AddSphere(new(-.58f, 4, -.18f), .03f, 2);
        foreach (var (x, y, size) in new[] { (.25f, 1.15f, .14f), (.2f, 2.1f, .17f), (.28f, 2.9f, .13f), (.22f, 3.45f, .12f) })
            mesh.SetPaint(Palette.Carrot.Mix(Palette.Cocoa, .25f)).AddSphere(new(x, y, .02f), new Vector3(size, size * 1.15f, .025f), 4);
        mesh.SetPaint(bands[2]).AddBox(0, 2.45f, -.28f, new(.7f, .09f, .85f), .04f);
    }

    /// <summary>Draws an eye chart with pictures instead of letters.</summary>
    public static void DrawEyeChart(MeshBuilder mesh)
    {
        mesh.SetPaint(HandTools.Steel).AddTube(.05f, 7, new(0, .1f, .2f), new(0, 1.1f, .12f));
        mesh.SetPaint(mint).AddRevolved(new(0, 0, .2f), 24, .05f, new(0, 0), new(.55f, 0), new(.5f, .1f), new(0, .12f));
        using var _ = mesh.PushTransform(0, 1, 0);
        mesh.SetPaint(mint).AddExtruded(mesh.RoundedOutline(.14f, new(-.85f, 0), new(.85f, 0), new(.85f, 2.3f), new(-.85f, 2.3f)), .14f,
            .05f);
        mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddBox(0, 1.15f, -.05f, new(1.5f, 2.1f, .1f), .04f);
        void Sign(float x, float y, float size, int kind)
        {
            using var __ = mesh.PushTransform(x, y, -.11f);
            mesh.SetPaint(kind switch { 0 => Palette.Poppy, 1 => Palette.Ocean, 2 => Palette.Carrot, _ => Palette.Leaf });
            mesh.AddExtruded(kind switch { 0 => Symbols.CreateHeart(mesh, size), 1 => Symbols.CreateStar(mesh, size), 2 =>
                Outline.Circle(default, size * .85f, mesh.GetStepCount(20, 10)), _ => Garden.CreatePetals(mesh, 5, size * .45f, size) },
                .05f, .018f);
        }
        Sign(0, 1.78f, .3f, 0);
        foreach (int i in (ReadOnlySpan<int>)[-1, 1]) Sign(i * .33f, 1.16f, .2f, i + 2);
        if (mesh.Level == DetailLevel.Far) return;
        for (int i = -1; i < 2; i++) Sign(i * .42f, .7f, .14f, (i + 3) % 4);
        for (int i = 0; i < 4; i++) Sign((i - 1.5f) * .32f, .36f, .09f, i);
    }

    /// <summary>Draws an X-ray screen that shows the bones of a hand.</summary>
    public static void DrawXRay(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour);
        mesh.ForBothSides(1.05f, x =>
        {
            mesh.AddStandingBox(x, 0, 0, new(.24f, 3, .3f), .1f);
            mesh.AddStandingBox(x, 0, 0, new(.34f, .16f, 1.2f), .07f);
        });
        mesh.AddExtruded(mesh.RoundedOutline(.2f, new(-1.2f, .9f), new(1.2f, .9f), new(1.2f, 3.4f), new(-1.2f, 3.4f)), .3f, .1f);
        mesh.SetPaint(Palette.Night.Mix(Palette.Ocean, .35f)).AddBox(0, 2.15f, -.12f, new(2, 2.1f, .14f), .06f);
        using (mesh.PushTransform(0, 2.1f, -.21f))
        {
            mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .6f).WithGlow(.8f, coloured: true));
            for (int i = 0; i < 5; i++)
            {
                float lean = (i - 2) * 17f - (i == 0 ? 22 : 0);
                float length = i == 0 ? .5f : .78f - MathF.Abs(i - 2.3f) * .06f;
                using (mesh.PushTransform(new Vector3((i - 2) * .09f, -.25f + (i == 0 ? -.1f : 0), 0), roll: -lean))
                    foreach (var (from, to) in new[] { (.1f, .42f), (.5f, .74f), (.82f, 1f) })
                        mesh.AddTube(.05f, 6, new(0, from * length * 1.2f, 0), new(0, to * length * 1.2f, 0));
            }
            mesh.AddSphere(new(-.06f, -.36f, 0), new Vector3(.1f, .08f, .04f), 4);
            mesh.AddSphere(new(.1f, -.36f, 0), new Vector3(.09f, .08f, .04f), 4);
            mesh.ForBothSides(.08f, x => mesh.AddTube(.055f, 6, new(x, -.52f, 0), new(x, -.9f, 0)));
        }
        mesh.SetPaint(Palette.Lime.WithGlow(1, coloured: true)).AddSphere(new(1, 1.05f, -.17f), .07f, 3);
    }

    /// <summary>Draws a medicine bottle with a spoon.</summary>
    public static void DrawMedicine(MeshBuilder mesh, Colour juice)
    {
        mesh.SetPaint(juice.WithGloss(.9f)).AddRevolved(24, .09f, new(0, 0), new(.3f, 0), new(.3f, .58f), new(.13f, .72f), new(0, .72f));
        mesh.SetPaint(Palette.Milk).AddRevolved(new(0, .7f, 0), 20, .03f, new(0, 0), new(.18f, 0), new(.17f, .2f), new(0, .2f));
        mesh.AddBox(0, .34f, -.28f, new(.34f, .3f, .08f), .03f);
        using (mesh.PushTransform(0, .34f, -.33f)) mesh.SetPaint(Palette.Poppy).AddExtruded(Symbols.CreatePlus(mesh, .1f, .065f), .03f,
            .01f);
        using (mesh.PushTransform(new Vector3(.62f, 0, -.1f), yaw: -20, scale: .75f)) Crockery.DrawSpoon(mesh, Palette.Sky);
    }

    public static Toy CreateBag(Colour colour, Colour sign, string name)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            Storage.OpenBox(mesh.SetPaint(colour.WithGloss(.5f)), 1.6f, .82f, .85f, .13f);
            using (mesh.PushTransform(0, .42f, -.43f))
            {
                mesh.SetPaint(Palette.Milk).AddUprightDisc(.27f, .05f, .02f, 24);
                using (mesh.PushTransform(0, 0, -.06f)) mesh.SetPaint(sign).AddExtruded(Symbols.CreatePlus(mesh, .17f, .11f), .04f, .015f);
            }
            mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddRevolved(new(-.4f, .15f, 0), 18, .04f, new(0, 0), new(.25f, 0),
                new(.25f, .5f), new(0, .5f));
            mesh.SetPaint(Palette.Poppy).AddRevolved(new(.1f, .15f, .1f), 14, .05f, new(0, 0), new(.15f, 0), new(.15f, .55f), new(0, .55f));
            mesh.SetPaint(Palette.Honey).AddRevolved(new(.48f, .15f, -.05f), 14, .05f, new(0, 0), new(.17f, 0), new(.17f, .48f),
                new(0, .48f));
        }));
        model.AddBone(Joint.Lid, Joint.Body, new(0, .84f, .4f));
        model.AddPart(Joint.Lid, Model.Create(mesh =>
        {
            using var _ = mesh.PushTransform(0, 0, -.4f);
            mesh.SetPaint(colour.Mix(Palette.Milk, .12f).WithGloss(.5f)).AddStandingBox(new(1.66f, .22f, .92f), .1f, 3);
            mesh.SetPaint(Palette.Night).AddTube(.05f, 8, new(-.3f, .2f, 0), new(-.25f, .42f, 0), new(.25f, .42f, 0), new(.3f, .2f, 0));
            mesh.SetPaint(Palette.Honey).AddBox(0, .08f, -.46f, new(.2f, .18f, .08f), .03f);
        }));
        return new()
        {
            Name = name, RiggedModel = model, Controller = WorkControllers.CreateOpening(RideClips.Parked, .7f, (pose, open) =>
                pose.Rotate(Joint.Lid, x: 106 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .15f, 0), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, .42f, -.4f), ParentJoint: Joint.Lid, CustomName: "Grip")],
        };
    }

    public static void DrawClipboard(MeshBuilder mesh, Colour board)
    {
        mesh.SetPaint(board.WithGloss(.4f)).AddExtruded(mesh.RoundedOutline(.1f, new(-.5f, 0), new(.5f, 0), new(.5f, 1.4f),
            new(-.5f, 1.4f)), .1f, .04f);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddBox(0, .64f, -.045f, new(.84f, 1.14f, .05f), .015f, 1);
        mesh.SetPaint(HandTools.Steel).AddBox(0, 1.3f, -.08f, new(.42f, .16f, .1f), .04f);
        if (mesh.Level == DetailLevel.Far) return;
        foreach (var (i, colour) in new[] { Palette.Leaf, Palette.Leaf, Palette.Honey, Palette.Sky }.Index())
        {
            mesh.SetPaint(colour).AddSphere(new(-.27f, 1 - i * .25f, -.08f), new Vector3(.065f, .065f, .025f), 3);
            mesh.SetPaint(Palette.Night.Mix(Palette.Milk, .4f)).AddBox(.08f, 1 - i * .25f, -.075f, new(.42f, .05f, .02f), .008f, 1);
        }
    }

    /// <summary>Draws an instrument with a lamp for looking into ears and eyes.</summary>
    public static void DrawOtoscope(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(18,
            mesh.CreateSmoothProfile(new(0, 0), new(.1f, .02f), new(.12f, .12f), new(.09f, .4f), new(.1f, .65f)));
        mesh.AddSphere(new(0, .78f, 0), .19f, 6);
        using (mesh.PushTransform(new Vector3(-.1f, .8f, 0), roll: 90))
            mesh.SetPaint(Palette.Night).AddRevolved(16, .02f, new(0, 0), new(.14f, 0), new(.05f, .32f), new(0, .32f));
        mesh.SetPaint(Palette.Honey.Mix(Palette.Milk, .4f).WithGlow(1)).AddSphere(new(-.42f, .8f, 0), .055f, 3);
    }

    public static void DrawKneeHammer(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(Palette.Milk).AddRevolved(14,
            mesh.CreateSmoothProfile(new(0, 0), new(.06f, .02f), new(.075f, .1f), new(.05f, .5f), new(.05f, .85f)));
        using (mesh.PushTransform(new Vector3(0, .95f, 0), pitch: 90))
            mesh.SetPaint(colour).AddExtruded(mesh.RoundedOutline(.09f, new(-.28f, -.1f), new(.28f, -.1f), new(.1f, .17f), new(-.1f, .17f)),
                .2f, .08f);
    }

    /// <summary>Draws a round germ with a grumpy face.</summary>
    public static void DrawGerm(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.WithGloss(.4f)).AddMetaballs([new(0, .55f, 0, .42f), new(.16f, .42f, 0, .34f), new(-.16f, .42f, 0, .34f)], .2f,
            9, 0);
        foreach (var direction in new Vector2[] { new(-.75f, .65f), new(-.28f, .96f), new(.28f, .96f), new(.75f, .65f), new(.98f, .05f),
            new(-.98f, .05f) })
        {
            mesh.AddTube(.045f, 6, new(direction.X * .36f, .5f + direction.Y * .36f, 0),
                new(direction.X * .56f, .5f + direction.Y * .56f, 0));
            mesh.AddSphere(new(direction.X * .58f, .5f + direction.Y * .58f, 0), .085f, 4);
        }
        foreach (var (x, size) in new[] { (-.14f, .15f), (.17f, .12f) })
        {
            mesh.SetPaint(Palette.Milk).AddSphere(new(x, .6f, -.32f), size, 5);
            mesh.SetPaint(Palette.Night).AddSphere(new(x * .85f, .59f, -.33f - size * .72f), size * .45f, 4);
        }
        mesh.SetPaint(Palette.Night).AddTube(.022f, 5, new(-.13f, .34f, -.42f), new(-.04f, .385f, -.45f), new(.05f, .34f, -.45f),
            new(.14f, .39f, -.42f));
    }

    /// <summary>Draws an examination couch.</summary>
    public static void DrawCouch(MeshBuilder mesh, Colour cloth)
    {
        mesh.SetPaint(HandTools.Steel);
        foreach (float z in stackalloc[] { -.6f, .6f }) mesh.ForBothSides(1.7f,
            x => mesh.AddTube(.07f, 8, new(x, .07f, z), new(x * .94f, 1, z)));
        mesh.AddBox(0, 1, 0, new(3.9f, .14f, 1.5f), .06f);
        mesh.SetPaint(cloth.WithGloss(.35f)).AddStandingBox(.55f, 1.06f, 0, new(2.9f, .34f, 1.7f), .15f, 3);
        using (mesh.PushTransform(new Vector3(-1.2f, 1.22f, 0), roll: -28)) mesh.AddBox(-.35f, .02f, 0, new(1.2f, .32f, 1.7f), .14f, 3);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddBox(.55f, 1.41f, 0, new(2.7f, .03f, .95f), .01f, 1);
    }

    // For pets

    public static void DrawPetBasket(MeshBuilder mesh, Colour wicker, Colour cushion)
    {
        for (int i = 0; i < 3; i++)
        {
            mesh.Paint = wicker.Mix(i % 2 == 0 ? Palette.Milk : Palette.Cocoa, .12f).WithGloss(.25f);
            using (mesh.PushTransform(0, .14f + i * .23f, .02f * i))
            using (mesh.PushScale(z: .8f))
                mesh.AddTube(.14f, 10, [.. Angle.DirectionsBetween(i == 2 ? -58 : -90, i == 2 ? 238 : 270, 26)
                    .Select(direction => new Vector3(direction.X * (1.05f + i * .04f), 0, direction.Y * (1.05f + i * .04f)))]);
        }
        using (mesh.PushScale(z: .8f)) mesh.SetPaint(cushion.WithGloss(.1f)).AddRevolved(30, .14f, new(0, 0), new(.98f, 0), new(.98f, .3f),
            new(0, .38f));
    }

    /// <summary>Creates a pet carrier with a door that opens.</summary>
    public static Toy CreateCarrier(Colour colour, Colour door)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.SetPaint(colour);
            foreach (float z in stackalloc[] { -.72f })
                using (mesh.PushTransform(0, 0, z))
                    mesh.AddExtruded(mesh.RoundedOutline(.24f, new(-.85f, 0), new(.85f, 0), new(.85f, 1.3f), new(-.85f, 1.3f)),
                        .16f, .06f, mesh.RoundedOutline(.18f, new(-.6f, .18f), new(.6f, .18f), new(.6f, 1.12f), new(-.6f, 1.12f)));
            mesh.ForBothSides(.78f, x =>
            {
                using (mesh.PushTransform(new Vector3(x, 0, .1f), yaw: 90))
                    mesh.AddExtruded(mesh.RoundedOutline(.2f, new(-.85f, 0), new(.85f, 0), new(.85f, 1.3f), new(-.85f, 1.3f)),
                        .14f, .05f,
                        [.. Enumerable.Range(0, mesh.Level == DetailLevel.Far ? 0 : 3).Select(i => mesh.RoundedOutline(.05f, new(-.5f
                        + i * .38f, .62f), new(-.26f + i * .38f, .62f), new(-.26f + i * .38f, 1.04f), new(-.5f + i * .38f, 1.04f)))]);
            });
            mesh.AddStandingBox(0, 0, .1f, new(1.6f, .16f, 1.6f), .06f);
            mesh.AddStandingBox(0, 1.18f, .1f, new(1.6f, .16f, 1.75f), .07f);
            mesh.AddStandingBox(0, .05f, .9f, new(1.6f, 1.2f, .12f), .05f);
            mesh.SetPaint(door).AddTube(.07f, 8, new(0, 1.3f, -.35f), new(0, 1.55f, -.28f), new(0, 1.55f, .45f), new(0, 1.3f, .52f));
            mesh.SetPaint(Palette.Blossom.WithGloss(.1f)).AddStandingBox(0, .14f, .1f, new(1.4f, .14f, 1.4f), .06f);
        }));
        model.AddBone(Joint.DoorRight, Joint.Body, new(.62f, .15f, -.78f));
        model.AddPart(Joint.DoorRight, Model.Create(mesh =>
        {
            using var _ = mesh.PushTransform(-.62f, 0, 0);
            mesh.SetPaint(door);
            foreach (float y in stackalloc[] { .05f, .5f, .95f }) mesh.AddTube(.04f, 7, new(-.58f, y, 0), new(.6f, y, 0));
            for (int i = 0; i < 5; i++) mesh.AddTube(.035f, 6, new((i - 2) * .28f, .04f, 0), new((i - 2) * .28f, .96f, 0));
        }));
        return new()
        {
            Name = "Pet carrier", RiggedModel = model, Controller = WorkControllers.CreateOpening(RideClips.Parked, .7f, (pose, open) =>
                pose.Rotate(Joint.DoorRight, y: -110 * open)),
            Sockets = [new(SocketKind.Hold, new(0, .28f, .1f), new(0, 180, 0), Joint.Body, "Inside"),
                new(SocketKind.Hold, new(0, 1.55f, .1f), ParentJoint: Joint.Body, CustomName: "Grip")],
        };
    }

    /// <summary>Draws a wide collar that stops a pet from licking itself.</summary>
    public static void DrawCollar(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.Mix(Palette.Milk, .5f).WithGloss(.8f)).AddRevolved(30, .02f, new(.3f, 0), new(.34f, 0), new(.78f, .62f),
            new(.74f, .62f),
            new(.3f, .04f));
        mesh.SetPaint(colour).AddRevolved(28, .03f, new(.29f, 0), new(.37f, 0), new(.37f, .12f), new(.29f, .12f));
    }

    public static void DrawPetBrush(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddSphere(new(0, .42f, 0), new Vector3(.42f, .13f, .27f), 7);
        mesh.AddTube(.05f, 8, new(-.3f, .46f, 0), new(-.2f, .72f, 0), new(.2f, .72f, 0), new(.3f, .46f, 0));
        mesh.SetPaint(Palette.Milk);
        for (int x = 0; x < 6; x++)
            for (int z = 0; z < 3; z++)
                mesh.AddTube(.028f, 5, new((x - 2.5f) * .115f, .36f, (z - 1) * .14f), new((x - 2.5f) * .125f, .03f, (z - 1) * .16f));
    }
}
