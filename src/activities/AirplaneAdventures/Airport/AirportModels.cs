using static Mobbi.AirplaneAdventures.SceneBuilding;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// 3D models of the airport scene: the airliner, the airfield and the terminal's furniture. Cabins and seats face along positive z.
/// </summary>
static class AirportModels
{
    public const float SeatHeight = .8f;
    public const float ToiletHeight = 1.05f;
    public const float PlatformHeight = .3f;
    public const float WalkwayLength = 11;
    public const float WalkwayWidth = 2.3f;
    public const float SlatSpacing = 1.1f;

    const float GlazingWidth = 26;

    // X coordinate of the gate's centre in the terminal's glass wall. Visitors board the airliner through this gate.
    const float GateX = 4.4f;

    public static readonly Colour Teal = new(0x2FB5B0);

    public static readonly Toy Airliner = new()
    {
        Name = "Airliner",
        Colour = Palette.Poppy,
        Model = Model.Create(DrawAirliner),
        Controller = AirportAnimators.Airliner,
        CollisionShapes = [CollisionShape.Box(new(12, 2.1f, 2.8f), new(.3f, 1.5f, 0))],
    };

    public static readonly Toy Seat = CreateProp("Waiting seat", mesh =>
    {
        AddSeatStand(mesh);
        AddSeatAndBackrest(mesh);
        AddArmrests(mesh);
    }, collisionShapes: []);

    public static readonly Toy ToiletCabin = CreateProp("Toilet", mesh =>
    {
        AddBooth(mesh, Palette.Blossom, Palette.Milk.Mix(Palette.Blossom, .25f));
        AddToiletBowl(mesh);
        AddSign(mesh, Palette.Berry.Mix(Palette.Blossom, .3f), AddToiletSymbol);
    }, collisionShapes: []);

    public static readonly Toy XRayCabin = CreateProp("X-ray", mesh =>
    {
        AddBooth(mesh, Palette.Ocean, Palette.Night.Mix(Palette.Ocean, .4f));
        AddLampColumns(mesh);
        AddSign(mesh, Palette.Night, AddBoneSymbol);
    }, collisionShapes: []);

    /// <summary>
    /// Model of the half-height door of the toilet and X-ray cabins. It hides the visitor's body, but not the face. The pivot is the hinge.
    /// </summary>
    public static readonly Model Door = Model.Create(mesh =>
    {
        mesh.AddStandingBox(1.4f, 0, 0, new(2.75f, 2.15f, .2f), edgeRadius: .09f);
        mesh.SetPaint(Palette.Milk).AddSphere(new(2.62f, 1.1f, .16f), radius: .13f, detail: 3);
    });

    public static readonly Model Heart = Model.Create(mesh => mesh.SetPaint(Palette.Milk)
        .AddExtruded(Symbols.CreateHeart(mesh, radius: .5f), thickness: .1f, edgeRadius: .04f));

    public static readonly Model ScanBar =
        Model.Create(mesh => mesh.SetPaint(Palette.Lime.Unlit()).AddBox(new(2.3f, .12f, .08f), edgeRadius: .04f, steps: 1));

    public static readonly Toy Walkway = CreateProp("Walkway", mesh =>
    {
        AddWalkwayBelt(mesh);
        AddWalkwayKerbs(mesh);
        AddWalkwayLandings(mesh);
        AddWalkwayLamps(mesh);
    }, collisionShapes: []);

    public static readonly Model WalkwaySlats = Model.Create(mesh =>
    {
        mesh.Paint = Palette.Sky.WithGloss(.2f);
        for (float x = -WalkwayLength / 2; x < WalkwayLength / 2 - .5f; x += SlatSpacing)
            mesh.AddStandingBox(x, .02f, 0, new(.4f, .09f, WalkwayWidth - .5f), edgeRadius: .04f, steps: 1);
    });

    public static readonly Toy Suitcase = CreateProp("Suitcase", mesh =>
    {
        mesh.AddStandingBox(new(1.5f, 1.1f, .55f), edgeRadius: .18f);
        AddSuitcaseStraps(mesh);
        AddSuitcaseHandle(mesh);
        AddSuitcaseBadges(mesh);
    });

    /// <summary>Frame of the terminal's window front: mullions at the top, and a handrail with a gap for boarding at the bottom.</summary>
    public static readonly Toy GlassWall = CreateProp("Glass wall", mesh =>
    {
        AddMullions(mesh);
        AddHandrail(mesh);
        AddGatePosts(mesh);
        AddBoardingMat(mesh);
    }, collisionShapes: []);

    public static readonly Toy DeparturesBoard = CreateProp("Departures", mesh =>
    {
        mesh.SetPaint(Palette.Night).AddBox(new(6, 2.5f, .3f), edgeRadius: .14f);
        Colour[] countries = [Palette.Blossom, Palette.Honey, Palette.Sky];
        for (int i = 0; i < countries.Length; i++) AddFlightRow(mesh, i, countries[i]);
    });

    public static readonly Toy RunwayMarks = CreateProp("Runway marks", mesh =>
    {
        for (int i = -9; i <= 9; i++)
            mesh.SetPaint(Palette.Milk.WithGloss(.1f)).AddStandingBox(i * 5, 0, 0, new(2.6f, .04f, .5f), edgeRadius: .02f, steps: 1);
    }, collisionShapes: []);

    public static readonly Toy WindsockPole = CreateProp("Windsock", mesh => mesh.SetPaint(Palette.Milk)
        .AddTube(radius: .12f, segments: 8, default, new(0, 5, 0)), [CollisionShape.Box(new(4, 5, 1), new(-1.2f, 3.4f, 0))]);

    /// <summary>Model of a windsock without its pole. The pivot is the open end, and the sock extends along the y axis.</summary>
    public static readonly Model Windsock = Model.Create(mesh =>
    {
        for (int i = 0; i < 5; i++)
        {
            float radius = .55f - i * .07f;
            mesh.SetPaint((i % 2 == 0 ? Palette.Poppy : Palette.Milk).WithGloss(.1f));
            mesh.AddRevolved(new Vector3(0, i * .55f, 0), segments: 14, edgeRadius: .02f, new(0, 0), new(radius, 0),
                new(.48f - i * .07f, .55f), new(0, .55f));
        }
    });

    static void DrawAirliner(MeshBuilder mesh)
    {
        mesh.AddModel(Hulls.Skin);
        mesh.Paint = Paint.Tinted;
        AddWingsAndTail(mesh);
        AddTailBadge(mesh);
        AddEngines(mesh);
        mesh.AddCushions(Palette.Ocean);
        AddBackSeats(mesh);
        AddPortholes(mesh);
        mesh.AddUndercarriage(Palette.Milk);
    }

    static void AddBooth(MeshBuilder mesh, Colour frame, Colour lining)
    {
        mesh.SetPaint(lining).AddStandingBox(new(3.3f, PlatformHeight, 2.6f), edgeRadius: .1f);
        mesh.AddStandingBox(0, 0, -1.2f, new(3.2f, 4.5f, .2f), edgeRadius: .08f);
        mesh.SetPaint(frame).ForBothSides(1.58f, x => mesh.AddStandingBox(x, 0, 0, new(.36f, 4.6f, 2.5f), edgeRadius: .16f));
        mesh.AddStandingBox(0, 4.4f, -.5f, new(3.6f, .4f, 1.7f), edgeRadius: .18f);
    }

    static void AddSign(MeshBuilder mesh, Colour plate, Action<MeshBuilder> addSymbol)
    {
        using (mesh.PushTransform(new Vector3(0, 5.3f, .2f), pitch: 90)) mesh.SetPaint(plate).AddCylinder(radius: .7f, height: .16f);
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(0, 5.3f, .4f)) addSymbol(mesh);
    }

    static void AddSeatStand(MeshBuilder mesh)
    {
        mesh.SetPaint(PlaneParts.Metal).AddCylinder(radius: .6f, height: .12f);
        mesh.AddTube(radius: .16f, segments: 8, new(0, .1f, 0), new(0, .5f, 0));
    }

    static void AddSeatAndBackrest(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot).AddStandingBox(0, SeatHeight - .35f, .1f, new(1.9f, .35f, 1.7f), edgeRadius: .16f);
        mesh.AddStandingBox(0, SeatHeight - .2f, -.85f, new(1.9f, 1.7f, .34f), edgeRadius: .16f);
    }

    static void AddArmrests(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk)
            .ForBothSides(.98f, x => mesh.AddTube(radius: .08f, segments: 7, new(x, 1.4f, -.8f), new(x, 1.38f, .35f), new(x, .65f, .55f)));
    }

    static void AddToiletBowl(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddRevolved(new Vector3(0, PlatformHeight, .05f), segments: 20, edgeRadius: .1f,
            new(0, 0), new(.45f, 0), new(.4f, .25f), new(.72f, .62f), new(0, .62f));
        // Cistern of the toilet.
        mesh.AddStandingBox(0, .9f, -.85f, new(1.5f, 1.3f, .5f), edgeRadius: .14f);
        // Toilet seat.
        using (mesh.PushTransform(0, ToiletHeight - .08f, .05f)) mesh.SetPaint(Palette.Sky).AddFlatRing(radius: .6f, thickness: .13f);
    }

    static void AddToiletSymbol(MeshBuilder mesh)
    {
        mesh.AddBox(.3f, .16f, 0, new(.24f, .62f, .12f), edgeRadius: .05f, steps: 1);
        mesh.AddBox(-.04f, -.12f, 0, new(.84f, .24f, .12f), edgeRadius: .05f, steps: 1);
        mesh.AddBox(.1f, -.32f, 0, new(.36f, .3f, .12f), edgeRadius: .05f, steps: 1);
    }

    static void AddLampColumns(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Lime.Unlit()).ForBothSides(1.58f, x =>
        {
            for (int i = 0; i < 4; i++) mesh.AddSphere(new(x, 1 + i, 1.25f), radius: .12f, detail: 3);
        });
    }

    static void AddBoneSymbol(MeshBuilder mesh)
    {
        // Shaft of the bone, then two knobs at each end.
        mesh.AddTube(radius: .09f, segments: 7, new(-.28f, -.18f, 0), new(.28f, .18f, 0));
        mesh.ForBothSides(1, end => mesh.ForBothSides(.09f,
            offset => mesh.AddSphere(new(end * .32f - offset * .6f, end * .2f + offset, 0), radius: .13f, detail: 3)));
    }

    static void AddWalkwayBelt(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Night.Mix(Palette.Ocean, .35f).WithGloss(.2f))
            .AddStandingBox(new(WalkwayLength, .08f, WalkwayWidth), edgeRadius: .03f, steps: 1);
    }

    static void AddWalkwayKerbs(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey).ForBothSides(WalkwayWidth / 2,
            z => mesh.AddStandingBox(0, 0, z, new(WalkwayLength + 1, .22f, .26f), edgeRadius: .1f));
    }

    static void AddWalkwayLandings(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .15f)).ForBothSides(WalkwayLength / 2,
            x => mesh.AddStandingBox(x, 0, 0, new(1.4f, .16f, WalkwayWidth), edgeRadius: .06f, steps: 1));
    }

    static void AddWalkwayLamps(MeshBuilder mesh)
    {
        // The walkway has lamps instead of handrails, so that visitors can step on from any side.
        for (int i = -5; i <= 5; i++)
            mesh.SetPaint((i % 2 == 0 ? Palette.Poppy : Palette.Milk).Unlit())
                .ForBothSides(WalkwayWidth / 2, z => mesh.AddSphere(new(i * SlatSpacing, .2f, z), radius: .13f, detail: 3));
    }

    static void AddSuitcaseStraps(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Milk).ForBothSides(.42f, x => mesh.AddStandingBox(x, -.01f, 0, new(.14f, 1.13f, .6f), edgeRadius: .06f));

    static void AddSuitcaseHandle(MeshBuilder mesh) => mesh.SetPaint(Palette.Night)
        .AddTube(radius: .07f, segments: 7, new(-.25f, 1.05f, 0), new(-.18f, 1.3f, 0), new(.18f, 1.3f, 0), new(.25f, 1.05f, 0));

    static void AddSuitcaseBadges(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Honey).ForBothSides(.28f, z => mesh.AddDot(new(0, .55f, z), new(0, 0, z), radius: .2f));

    static void AddMullions(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddBox(13, 9, 0, new(GlazingWidth, .2f, .2f), edgeRadius: .06f, steps: 1);
        for (int i = 1; i < 6; i++) mesh.AddStandingBox(i * GlazingWidth / 6, 9, 0, new(.18f, 3, .18f), edgeRadius: .05f, steps: 1);
    }

    static void AddHandrail(MeshBuilder mesh)
    {
        const float Height = 1.1f, PostDistance = 2.6f;
        AddSection(0, PostDistance);
        AddSection(6.2f, GlazingWidth);

        void AddSection(float start, float end)
        {
            mesh.SetPaint(Palette.Milk).AddTube(radius: .09f, segments: 8, new(start, Height, 0), new(end, Height, 0));
            for (float x = start; x <= end; x += PostDistance) mesh.AddTube(radius: .07f, segments: 6, new(x, 0, 0), new(x, Height, 0));
        }
    }

    static void AddGatePosts(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Honey).ForBothSides(1.8f, x => mesh.AddStandingBox(GateX + x, 0, 0, new(.4f, 1.5f, .4f), edgeRadius: .16f));

    static void AddBoardingMat(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Poppy.WithGloss(.1f)).AddStandingBox(GateX, 0, -.4f, new(3, .06f, 3.4f), edgeRadius: .03f, steps: 1);

    static void AddFlightRow(MeshBuilder mesh, int row, Colour country)
    {
        float y = .72f - row * .72f;
        // Flag, destination and status of the flight.
        mesh.SetPaint(country.Unlit()).AddSphere(new(-2.3f, y, -.15f), new Vector3(.24f, .24f, .08f), detail: 3);
        mesh.SetPaint(Palette.Milk.WithGloss(.1f));
        bool hasShortDestination = row % 2 == 1;
        float centreX = hasShortDestination ? -.65f : -.3f;
        float width = hasShortDestination ? 2.1f : 2.8f;
        mesh.AddBox(centreX, y, -.16f, new(width, .22f, .06f), edgeRadius: .03f, steps: 1);
        mesh.SetPaint(Palette.Lime.Unlit()).AddBox(2.1f, y, -.16f, new(.9f, .22f, .06f), edgeRadius: .03f, steps: 1);
    }

    static void AddWingsAndTail(MeshBuilder mesh)
    {
        mesh.AddWings(x: .9f, y: 1.35f, halfSpan: 4.1f, chord: 2.7f, sweep: 1.2f);
        mesh.AddWings(x: 7.1f, y: 3.1f, halfSpan: 2.1f, chord: 1.3f, sweep: .6f);
        mesh.AddFin(7, 3.1f);
    }

    static void AddTailBadge(MeshBuilder mesh) =>
        mesh.SetPaint(Palette.Milk).ForBothSides(.18f, z => mesh.AddDot(new(7.4f, 4.6f, z), new(0, 0, z), radius: .42f));

    static void AddEngines(MeshBuilder mesh)
    {
        mesh.ForBothSides(2.3f, z =>
        {
            using var _ = mesh.PushTransform(new Vector3(.9f, .8f, z), roll: 90);
            mesh.SetPaint(Palette.Milk)
                .AddRevolved(segments: 18, edgeRadius: .1f, new(0, -.7f), new(.35f, -.7f), new(.56f, 0), new(.56f, 1.1f), new(0, 1.1f));
            // Inlet of the engine.
            mesh.SetPaint(Palette.Honey).AddRevolved(segments: 18, edgeRadius: .06f, new(0, 1), new(.6f, 1), new(.6f, 1.3f), new(0, 1.4f));
        });
    }

    static void AddBackSeats(MeshBuilder mesh)
    {
        foreach (float x in (float[])[3.7f, 5.3f])
        {
            mesh.SetPaint(Palette.Ocean.WithGloss(.3f)).AddStandingBox(x, 3.25f, 0, new(1.3f, .45f, 1.4f), edgeRadius: .15f, steps: 1);
            mesh.AddStandingBox(x + .62f, 3.3f, .1f, new(.22f, 1.2f, 1.2f), edgeRadius: .1f, steps: 1);
        }
    }

    static void AddPortholes(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Sky.Mix(Palette.Ocean, .4f);
        for (int i = 0; i < 7; i++) mesh.AddDot(new(-3.6f + i, 2.3f, -1.48f), -Vector3.UnitZ, radius: .24f);
    }

    // A nested class, so that the hull is initialised before the models above, which use it.
    static class Hulls
    {
        static readonly PaintRegion[] paintRegions =
        [
            // Belly of the airliner.
            new(Sdf.HalfSpace(Vector3.UnitY, height: 1.75f), Paint.Tinted),
            // Cockpit window.
            new(Sdf.Box(.55f, .3f, 1.3f, cornerRadius: .25f).At(-5.2f, 2.9f, 0), Palette.Ocean.WithGloss(1)),
        ];

        public static readonly Model Skin =
            ShapeMesher.Build(PlaneParts.CreateFuselage(new(7.6f, 3.1f, 0)), Palette.Milk.WithGloss(1), paintRegions, cellSize: .16f);
    }
}
