namespace Mobbi.FeelingGood;

/// <summary>
/// Models for the body parts of the giant figure. They face +z, with the origin at the bottom. Legs and bodies have a peg on top, to which
/// the next part is attached.
/// </summary>
static class BodyPartModels
{
    public const float LegsHeight = 1.12f;
    public const float BodyHeight = 1.12f;

    // Distance between the centre of the giant figure and each of its legs, in units.
    const float LegX = .34f;

    static readonly Colour steel = new(0xA9BCD0);
    static readonly Colour robotBlue = new(0x4E7FC4);
    static readonly Colour berry = new(0xE2364A);
    static readonly Colour teddy = new(0xB77B47);
    static readonly Colour fur = new(0xEFC995);

    public static readonly Model[] Legs =
    [
        CreateLegs(static mesh => AddTrousers(mesh, Palette.Ocean, Palette.Poppy)),
        CreateLegs(DrawDuckLegs),
        CreateLegs(DrawRollerSkates),
        CreateLegs(DrawSpring),
        CreateLegs(DrawDinosaurLegs),
        CreateLegs(DrawFlowerPot),
        CreateLegs(DrawWellingtonBoots),
        CreateLegs(DrawUnicycle),
    ];

    public static readonly Model[] Bodies =
    [
        CreateBody(DrawStripedJumper),
        CreateBody(DrawRobot),
        CreateBody(DrawStrawberry),
        CreateBody(DrawPenguin),
        CreateBody(DrawBalletDancer),
        CreateBody(DrawBee),
        CreateBody(DrawTeddyBear),
        CreateBody(DrawAstronaut),
    ];

    /// <summary>Models of the giant figure's hairstyles, some with a hat. Like the heads, they have their origin at the neck.</summary>
    public static readonly RiggedModel[] Hairstyles =
    [
        CreateHair(Hair.Afro, HairColour.Dark),
        CreateHair(Hair.Bunches, HairColour.Ginger),
        CreateHair(Hair.Quiff, new(0x2FA8D8)),
        CreateHair(Hair.Curly, new(0xF06AA8)),
        CreateHair(Hair.Short, HairColour.Brown, Hat.Crown, Palette.Honey),
        CreateHair(Hair.Plaits, HairColour.Blond),
        CreateHair(Hair.Short, HairColour.Black, Hat.Chef, Palette.Milk),
        CreateHair(Hair.Waves, new(0x8A5CC8), Hat.Party, Palette.Lime),
    ];

    public static RiggedModel CreateHead(Feeling feeling)
    {
        var model = CreateHeadRig();
        FigureBuilder.AddHead(model, new() { SkinColour = feeling.SkinColour, Face = feeling.Face });
        return model;
    }

    static RiggedModel CreateHeadRig()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Head, Joint.Root, default);
        return model;
    }

    static RiggedModel CreateHair(Hair hair, Colour colour, Hat? hat = null, Colour hatColour = default)
    {
        var model = CreateHeadRig();
        model.AddPart(Joint.Head, hair.Rim, colour);
        if (hat is null) model.AddPart(Joint.Head, hair.Crown, colour);
        else
        {
            model.AddPart(Joint.Head, hat.Model, hatColour);
            if (hat.Details is { } rest) model.AddPart(Joint.Head, rest, hatColour);
        }
        return model;
    }

    static Model CreateLegs(Action<MeshBuilder> draw) => CreateWithPeg(draw, LegsHeight);

    static Model CreateBody(Action<MeshBuilder> draw) => CreateWithPeg(draw, BodyHeight);

    static Model CreateWithPeg(Action<MeshBuilder> draw, float height) => Model.Create(mesh =>
    {
        draw(mesh);
        mesh.SetPaint(Palette.Honey.WithGloss(.5f))
            .AddRevolved(new(0, height - .2f, 0), segments: 22, edgeRadius: .05f, new(0, 0), new(.3f, 0), new(.3f, .34f), new(0, .34f));
    });

    static void AddHips(MeshBuilder mesh, Colour colour) =>
        mesh.SetPaint(colour.WithGloss(.25f)).AddStandingBox(0, .6f, 0, new(1.34f, .5f, .8f), edgeRadius: .16f);

    static void AddTrousers(MeshBuilder mesh, Colour cloth, Colour shoes, float soleHeight = 0)
    {
        AddHips(mesh, cloth);
        mesh.ForBothSides(LegX, x => mesh.AddStandingBox(x, .16f + soleHeight, 0, new(.54f, .62f - soleHeight, .62f), edgeRadius: .12f));
        mesh.SetPaint(shoes.WithGloss(.5f));
        mesh.ForBothSides(LegX, x => mesh.AddStandingBox(x, soleHeight, .12f, new(.56f, .26f, .9f), edgeRadius: .11f));
    }

    static void AddChest(MeshBuilder mesh, Colour colour) =>
        mesh.SetPaint(colour.WithGloss(.2f)).AddStandingBox(0, 0, 0, new(1.4f, 1.08f, .82f), edgeRadius: .2f);

    static void AddArms(MeshBuilder mesh, Colour sleeve, Colour hand, Vector3 elbow, Vector3 wrist, float thickness = .17f)
    {
        mesh.SetPaint(sleeve.WithGloss(.2f));
        mesh.ForBothSides(1,
            side => mesh.AddTube(thickness, segments: 11, new(.6f * side, .84f, 0), Mirror(elbow, side), Mirror(wrist, side)));
        mesh.SetPaint(hand.WithGloss(.3f));
        var palm = wrist + .3f * Vector3.Normalize(wrist - elbow) * thickness;
        mesh.ForBothSides(1, side => mesh.AddSphere(Mirror(palm, side), thickness * 1.3f, detail: 8));

        static Vector3 Mirror(Vector3 point, float side) => point with { X = point.X * side };
    }

    static void AddWheel(MeshBuilder mesh, Vector3 position, float radius, float width, Colour hub)
    {
        using var _ = mesh.PushTransform(position, roll: 90);
        AddCylinder(segments: 24, edgeRadius: .05f, radius, width / 2, Palette.Night.WithGloss(.2f));
        AddCylinder(segments: 18, edgeRadius: .02f, radius * .6f, width / 2 + .03f, hub.WithGloss(.5f));

        void AddCylinder(int segments, float edgeRadius, float cylinderRadius, float halfWidth, Paint paint) =>
            mesh.SetPaint(paint).AddRevolved(segments, edgeRadius, new(0, -halfWidth), new(cylinderRadius, -halfWidth),
                new(cylinderRadius, halfWidth), new(0, halfWidth));
    }

    static void DrawDuckLegs(MeshBuilder mesh)
    {
        AddHips(mesh, Palette.Honey);
        AddDuckFeet(mesh);
    }

    static void AddDuckFeet(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot.WithGloss(.4f));
        mesh.ForBothSides(LegX, x =>
        {
            mesh.AddTube(radius: .12f, segments: 9, new(x, .7f, 0), new(x, .1f, 0));
            for (int toe = -1; toe <= 1; toe++)
                mesh.AddTube(9, t => .13f - .03f * t, new(x, .1f, -.05f), new(x + .24f * toe, .1f, .62f));
            mesh.AddSphere(new(x, .07f, .3f), new Vector3(.24f, .06f, .3f), detail: 6);
        });
    }

    static void DrawRollerSkates(MeshBuilder mesh)
    {
        AddTrousers(mesh, Palette.Plum, Palette.Milk, soleHeight: .2f);
        mesh.ForBothSides(LegX, x =>
        {
            foreach (float z in stackalloc[] { -.14f, .34f })
                AddWheel(mesh, new(x, .13f, z), radius: .13f, width: .42f, Palette.Honey);
        });
    }

    static void DrawSpring(MeshBuilder mesh)
    {
        AddHips(mesh, Palette.Lime);
        AddCoil(mesh);
        AddBase(mesh);
    }

    static void AddCoil(MeshBuilder mesh)
    {
        const int Points = 61;
        var coil = Enumerable.Range(0, Points).Select(static i =>
        {
            var (sin, cos) = MathF.SinCos(i / 60f * 4 * MathF.Tau);
            return new Vector3(.4f * cos, .12f + i / 60f * .56f, .4f * sin);
        });
        mesh.SetPaint(steel.WithGloss(.7f)).AddTube(radius: .07f, segments: 9, [.. coil]);
    }

    static void AddBase(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Poppy.WithGloss(.4f)).AddStandingBox(0, 0, .04f, new(1.2f, .14f, .95f), edgeRadius: .06f);

    static void DrawDinosaurLegs(MeshBuilder mesh)
    {
        var green = new Colour(0x4FB06A);
        AddHips(mesh, green);
        AddDinosaurFeet(mesh, green);
        AddClaws(mesh);
        // Belly of the dinosaur.
        mesh.SetPaint(green.Mix(Palette.Honey, .5f)).AddSphere(new(0, .72f, .3f), new Vector3(.42f, .3f, .13f), detail: 6);
    }

    static void AddDinosaurFeet(MeshBuilder mesh, Colour green)
    {
        mesh.SetPaint(green.WithGloss(.3f));
        mesh.ForBothSides(.37f, x =>
        {
            mesh.AddStandingBox(x, .08f, 0, new(.56f, .7f, .62f), edgeRadius: .2f);
            mesh.AddSphere(new(x, .15f, .22f), new Vector3(.34f, .17f, .4f), detail: 7);
        });
    }

    static void AddClaws(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f));
        mesh.ForBothSides(.37f, x =>
        {
            for (int claw = -1; claw <= 1; claw++)
                mesh.AddSphere(new(x + .2f * claw, .09f, .58f - .05f * claw * claw), radius: .085f, detail: 5);
        });
    }

    static void DrawFlowerPot(MeshBuilder mesh)
    {
        var clay = new Colour(0xD4764A);
        var rim = clay.Mix(Palette.Milk, .15f);
        mesh.SetPaint(clay.WithGloss(.15f))
            .AddRevolved(segments: 28, edgeRadius: .06f, new(0, 0), new(.5f, 0), new(.72f, .78f), new(0, .78f));
        mesh.SetPaint(rim.WithGloss(.2f))
            .AddRevolved(segments: 28, edgeRadius: .07f, new(0, .72f), new(.84f, .72f), new(.84f, 1.02f), new(0, 1.02f));
        // Soil in the flower pot.
        mesh.SetPaint(Palette.Cocoa)
            .AddRevolved(segments: 24, edgeRadius: .05f, new(0, .9f), new(.74f, .9f), new(.74f, 1.08f), new(0, 1.08f));
    }

    static void DrawWellingtonBoots(MeshBuilder mesh)
    {
        AddHips(mesh, Palette.Sky);
        AddBareKnees(mesh);
        AddWellingtons(mesh);
    }

    static void AddBareKnees(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xE0A070).WithGloss(.2f));
        mesh.ForBothSides(.33f, x => mesh.AddTube(radius: .17f, segments: 10, new(x, .75f, 0), new(x, .3f, 0)));
    }

    static void AddWellingtons(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.6f));
        mesh.ForBothSides(.33f, x =>
        {
            mesh.AddRevolved(new(x, .02f, 0), segments: 18, edgeRadius: .05f, new(0, 0), new(.27f, 0), new(.29f, .5f), new(0, .5f));
            mesh.AddSphere(new(x, .15f, .24f), new Vector3(.27f, .17f, .36f), detail: 7);
        });
    }

    static void DrawUnicycle(MeshBuilder mesh)
    {
        AddHips(mesh, robotBlue);
        mesh.SetPaint(steel.WithGloss(.6f));
        mesh.ForBothSides(.36f, x => mesh.AddTube(radius: .08f, segments: 8, new(x, .75f, 0), new(x, .4f, 0)));
        AddWheel(mesh, new(0, .4f, 0), radius: .4f, width: .5f, Palette.Poppy);
    }

    static void DrawStripedJumper(MeshBuilder mesh)
    {
        AddChest(mesh, Palette.Poppy);
        mesh.SetPaint(Palette.Milk);
        foreach (float y in stackalloc[] { .2f, .52f, .84f }) mesh.AddStandingBox(0, y, 0, new(1.44f, .14f, .86f), edgeRadius: .06f);
        AddArms(mesh, Palette.Poppy, Palette.Milk, new(1.02f, .5f, .05f), new(1.16f, .1f, .2f));
    }

    static void DrawRobot(MeshBuilder mesh)
    {
        mesh.SetPaint(robotBlue.Mix(Palette.Milk, .2f).WithGloss(.5f)).AddStandingBox(0, 0, 0, new(1.5f, 1.08f, .9f), edgeRadius: .07f);
        AddHeartbeatScreen(mesh);
        AddRobotButtons(mesh);
        AddArms(mesh, steel, Palette.Honey, new(1.12f, .78f, .05f), new(1.2f, 1.2f, .15f));
    }

    static void AddHeartbeatScreen(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night).AddStandingBox(0, .46f, .3f, new(.94f, .46f, .36f), edgeRadius: .05f);
        Vector2[] heartbeat = [new(-.38f, .68f), new(-.16f, .68f), new(-.06f, .84f), new(.06f, .56f), new(.14f, .68f), new(.38f, .68f)];
        mesh.SetPaint(Palette.Lime)
            .AddTube(radius: .045f, segments: 7, Array.ConvertAll(heartbeat, static point => new Vector3(point, .5f)));
    }

    static void AddRobotButtons(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Lime];
        for (int i = 0; i < colours.Length; i++)
            mesh.SetPaint(colours[i].WithGloss(.6f)).AddSphere(new(.32f * (i - 1), .24f, .45f), radius: .11f, detail: 6);
    }

    static void DrawStrawberry(MeshBuilder mesh)
    {
        mesh.SetPaint(berry.WithGloss(.5f)).AddRevolved(segments: 30, edgeRadius: .12f, new(0, 0), new(.42f, 0), new(.76f, .5f),
            new(.74f, .86f), new(.4f, 1.06f), new(0, 1.06f));
        AddStrawberrySeeds(mesh);
        AddStrawberryLeaves(mesh);
        AddArms(mesh, Palette.Leaf, Palette.Leaf, new(1.02f, .8f, .1f), new(1.3f, .62f, .2f));
    }

    static void AddStrawberrySeeds(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        Vector3[] seeds =
        [
            new(-.36f, .74f, .66f), new(.02f, .74f, .76f), new(.4f, .74f, .64f),
            new(-.2f, .46f, .69f), new(.22f, .46f, .69f),
            new(0, .2f, .56f),
        ];
        foreach (var seed in seeds) mesh.AddSphere(seed, new Vector3(.045f, .07f, .035f), detail: 4);
    }

    static void AddStrawberryLeaves(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf.WithGloss(.2f));
        foreach (var direction in Angle.Directions(7))
        {
            Vector3 stem = new(direction.X * .2f, 1.08f, direction.Y * .2f);
            Vector3 middle = new(direction.X * .6f, 1.02f, direction.Y * .6f);
            Vector3 tip = new(direction.X * .82f, .84f, direction.Y * .82f);
            mesh.AddTube(7, static t => .13f * (1 - .75f * t), stem, middle, tip);
        }
    }

    static void DrawPenguin(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(.3f)).AddSphere(new(0, .54f, 0), new Vector3(.76f, .58f, .52f), detail: 10);
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, .44f, .07f), new Vector3(.66f, .49f, .52f), detail: 10);
        AddBowTie(mesh);
        AddFlippers(mesh);
    }

    static void AddBowTie(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.4f));
        mesh.ForBothSides(.19f, x => mesh.AddSphere(new(x, .93f, .47f), new Vector3(.19f, .14f, .09f), detail: 6));
        mesh.AddSphere(new(0, .93f, .5f), radius: .09f, detail: 5);
    }

    static void AddFlippers(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.WithGloss(.3f));
        mesh.ForBothSides(1, side =>
            mesh.AddTube(9, static t => .2f - .1f * t,
                new(side * .62f, .86f, 0), new(side * .98f, .6f, .02f), new(side * 1.3f, .46f, .05f)));
    }

    static void DrawBalletDancer(MeshBuilder mesh)
    {
        AddChest(mesh, Palette.Blossom);
        AddTutu(mesh);
        AddTutuTrim(mesh);
        AddArms(mesh, Palette.Blossom, Palette.Milk, new(1.08f, .96f, .05f), new(1, 1.4f, .1f));
    }

    static void AddTutu(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Blossom, .35f));
        mesh.AddRevolved(new(0, .06f, 0), segments: 34, edgeRadius: .05f,
            new(0, .3f), new(.6f, .28f), new(1.22f, .04f), new(1.24f, .12f), new(.6f, .42f), new(0, .42f));
    }

    static void AddTutuTrim(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Blossom.Mix(Palette.Berry, .25f));
        foreach (var direction in Angle.Directions(16))
            mesh.AddSphere(new(direction.X * 1.2f, .14f, direction.Y * 1.2f), radius: .1f, detail: 5);
    }

    static void DrawBee(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGloss(.4f)).AddSphere(new(0, .54f, 0), new Vector3(.78f, .57f, .6f), detail: 10);
        AddBeeStripes(mesh);
        AddBeeWings(mesh);
        AddArms(mesh, Palette.Night, Palette.Night, new(.98f, .42f, .12f), new(.86f, .2f, .42f));
    }

    static void AddBeeStripes(MeshBuilder mesh)
    {
        const float StripeHeight = .16f;
        const float StripeThickness = .025f;
        mesh.SetPaint(Palette.Night);
        foreach (float y in stackalloc[] { .32f, .72f })
        {
            float radius = GetBellyRadius(y) + StripeThickness;
            using (mesh.PushTransform(new Vector3(0, y - StripeHeight / 2, 0)))
            using (mesh.PushScale(.78f * radius, 1, .6f * radius))
                mesh.AddRevolved(segments: 30, edgeRadius: .03f, new(0, 0), new(1, 0), new(1, StripeHeight), new(0, StripeHeight));
        }
    }

    // Returns the radius of the bee's belly at a height, as a fraction of its widest radius.
    static float GetBellyRadius(float y)
    {
        const float BellyY = .54f;
        const float SquaredBellyHalfHeight = .325f;
        return MathF.Sqrt(1 - (y - BellyY) * (y - BellyY) / SquaredBellyHalfHeight);
    }

    static void AddBeeWings(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xDFF4FF).WithGloss(.7f));
        mesh.ForBothSides(1, side =>
        {
            using var _ = mesh.PushTransform(new Vector3(side * .95f, .92f, -.42f), roll: -28 * side);
            mesh.AddSphere(default, new Vector3(.52f, .3f, .06f), detail: 8);
        });
    }

    static void DrawTeddyBear(MeshBuilder mesh)
    {
        mesh.SetPaint(teddy.WithGloss(.1f)).AddSphere(new(0, .54f, 0), new Vector3(.8f, .6f, .6f), detail: 10);
        mesh.SetPaint(fur).AddSphere(new(0, .48f, .2f), new Vector3(.52f, .42f, .46f), detail: 9);
        AddHeart(mesh);
        AddTeddyArms(mesh);
    }

    static void AddHeart(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy.WithGloss(.4f));
        using (mesh.PushTransform(new Vector3(0, .5f, .64f), pitch: -6))
        {
            using (mesh.PushTransform(Vector3.Zero, roll: 45)) mesh.AddBox(new(.26f, .26f, .12f), edgeRadius: .05f);
            mesh.ForBothSides(.092f, x => mesh.AddSphere(new(x, .092f, 0), new Vector3(.13f, .13f, .06f), detail: 7));
        }
    }

    static void AddTeddyArms(MeshBuilder mesh)
    {
        mesh.SetPaint(teddy.WithGloss(.1f));
        mesh.ForBothSides(1, side =>
            mesh.AddTube(radius: .22f, segments: 11, new(side * .6f, .84f, 0), new(side, .62f, .1f), new(side * 1.08f, .4f, .24f)));
        mesh.SetPaint(fur);
        mesh.ForBothSides(1.08f, x => mesh.AddSphere(new(x, .34f, .3f), radius: .2f, detail: 7));
    }

    static void DrawAstronaut(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f)).AddStandingBox(0, 0, 0, new(1.5f, 1.08f, .88f), edgeRadius: .26f);
        mesh.SetPaint(Palette.Carrot.WithGloss(.4f)).AddStandingBox(0, .1f, 0, new(1.54f, .15f, .92f), edgeRadius: .07f);
        AddControlPanel(mesh);
        AddArms(mesh, Palette.Milk, Palette.Carrot, new(1.1f, .6f, .1f), new(1.34f, .9f, .3f), thickness: .21f);
    }

    static void AddControlPanel(MeshBuilder mesh)
    {
        mesh.SetPaint(steel.WithGloss(.4f)).AddStandingBox(0, .42f, .3f, new(.78f, .42f, .34f), edgeRadius: .08f);
        mesh.SetPaint(Palette.Poppy.WithGloss(.6f)).AddSphere(new(-.2f, .63f, .47f), radius: .09f, detail: 5);
        mesh.SetPaint(Palette.Sky.WithGloss(.6f)).AddSphere(new(.04f, .63f, .47f), radius: .09f, detail: 5);
        mesh.SetPaint(Palette.Honey.WithGloss(.6f)).AddSphere(new(.26f, .63f, .47f), radius: .07f, detail: 5);
    }
}
