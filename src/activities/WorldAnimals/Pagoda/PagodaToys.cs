using static Toybox.Curves;

namespace Mobbi.WorldAnimals;

using static Toybox.Joint;

/// <summary>Models and animations of the pagoda, its doors, the gong and the stars.</summary>
static class PagodaToys
{
    /// <summary>Number of doors on each storey of the pagoda, from the ground floor up.</summary>
    public static readonly int[] DoorsPerStorey = [5, 4, 3];

    public const float DoorSpacing = 2.5f;
    public const float StoreyHeight = 3.05f;
    public const float GroundHeight = .45f;
    public const float DoorHeight = 2.3f;
    public const float Depth = 1.9f;

    const float DoorWidth = 2;

    /// <summary>Width of each of the two leaves of a door, in toy units. There is a narrow gap between them.</summary>
    const float LeafWidth = DoorWidth / 2 - .03f;

    const float PillarWidth = DoorSpacing - DoorWidth;
    const float LintelHeight = .3f;

    /// <summary>Height of the pagoda's walls and pillars, including the lintels above the doors.</summary>
    const float WallHeight = DoorHeight + LintelHeight;

    // Triggers of a door, which are also the names of its states.
    const string Open = "Open";
    const string Close = "Close";
    const string TapIncentive = "TapIncentive";

    static readonly Colour wallColour = Palette.Berry.Mix(Palette.Poppy, .35f);
    static readonly Colour roofColour = Palette.Poppy.Mix(Palette.Carrot, .12f);
    static readonly Colour goldColour = Palette.Honey.Mix(Palette.Carrot, .25f);
    static readonly Colour leafColour = new(0xF2B53A);

    /// <summary>Model of the pagoda, with an opening for each door.</summary>
    public static readonly Toy Pagoda = new()
    {
        Name = "Pagoda",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            DrawPlinth(mesh);
            foreach (var (storey, doorCount) in DoorsPerStorey.Index())
                using (mesh.PushTransform(0, GroundHeight + storey * StoreyHeight, 0))
                    DrawStorey(mesh, doorCount, isTop: storey == DoorsPerStorey.Length - 1);
        }),
    };

    // The doors rattle with a large angle, which shows the light behind them. A smaller movement towards the camera would be invisible.
    static readonly Clip rattling = Clip.Once("Rattling", seconds: 1, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.08f, 1), (.6f, 1), (1, 0));
        pose.RotatePair(DoorRight, y: -38 * MathF.Abs(SineWave(t, 2)) * amount);
        pose.Squash(Root, .06f * SineWave(t, 4) * amount);
    });

    static readonly Clip ringing = Clip.Once("Ringing", seconds: 2.6f, static (pose, t) =>
    {
        float swing = 30 * MathF.Sin(9 * t) * MathF.Exp(-1.4f * t);
        float tremble = 3 * SineWave(t, 11) * MathF.Exp(-3 * t);
        pose.Rotate(Root, x: swing, z: tremble);
    });

    static readonly Clip opening = ObjectClips.Open with { Events = [(.05f, "Open"), (.17f, "Ajar")] };

    static readonly Clip closing = ObjectClips.Close with { Events = [(.24f, "Shut")] };

    static readonly AnimatorState openState =
        WhenTriggered(Open, opening) with { BlendSeconds = .05f, HoldSeconds = float.PositiveInfinity };

    // Only an open door can close.
    static readonly AnimatorTransition openToClose = new("Shutting", From: Open, To: Close) { Trigger = Close, BlendSeconds = .05f };

    static readonly AnimatorLayer doorLayer =
        new("All", openState, OnRequest(closing, name: Close), WhenTriggered(TapIncentive, rattling), Else(ObjectClips.Resting))
        {
            Transitions = [openToClose],
        };

    public static readonly AnimatorController DoorController = new("Pagoda door", doorLayer)
    {
        Triggers = [Open, Close, TapIncentive],
    };

    public static readonly Toy Door = new()
    {
        Name = "Door",
        RiggedModel = CreateDoorModel(),
        Controller = DoorController,
        CollisionShapes = [CollisionShape.Box(new(DoorWidth, DoorHeight, .5f), new(0, DoorHeight / 2, -.25f))],
    };

    public static readonly Toy GongFrame = new()
    {
        Name = "Gong frame",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = wallColour;
            DrawGongPost(mesh, x: -1.25f);
            DrawGongPost(mesh, x: 1.25f);
            mesh.Paint = roofColour;
            mesh.AddTube(radius: .17f, segments: 8, new(-1.75f, 3.2f, 0), new(-1.3f, 3.02f, 0), new(1.3f, 3.02f, 0), new(1.75f, 3.2f, 0));
        }),
    };

    /// <summary>Model of the gong with its cord. The origin is at the top, around which the gong swings.</summary>
    public static readonly Toy GongDisc = new()
    {
        Name = "Gong",
        CollisionShapes = [CollisionShape.Box(new(2.3f, 2.4f, .6f), new(0, -1.25f, 0))],
        Model = Model.Create(static mesh =>
        {
            DrawGongCords(mesh);
            DrawGongDisc(mesh);
        }),
        Controller = new("Gong", new AnimatorLayer("All", WhenTriggered("Gong", ringing), Else(ObjectClips.Resting)))
        {
            Triggers = ["Gong"],
        },
    };

    public static readonly Toy Mallet = new()
    {
        Name = "Mallet",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            // The colour is light, so that the mallet is visible in front of the monkey's fur at night.
            mesh.Paint = Palette.Honey;
            mesh.AddTube(radius: .08f, segments: 8, new(0, 0, -.2f), new(0, 0, .8f));
            mesh.Paint = Palette.Milk;
            mesh.AddSphere(new(0, 0, .9f), new Vector3(.22f, .22f, .26f), detail: 5);
        }),
    };

    /// <summary>Creates the model of a star for <see cref="StarTwinkle"/>, which shows it at up to three times its size.</summary>
    public static Toy CreateStar(Colour colour) => new()
    {
        Name = "Star",
        Model = Model.Create(mesh => mesh.AddStar(colour, hasFace: true, radius: .4f)),
        CollisionShapes = [CollisionShape.Sphere(radius: .62f, default)],
    };

    static RiggedModel CreateDoorModel()
    {
        var door = new RiggedModel { UnitSize = 1 };
        var rightLeaf = Model.Create(DrawDoorLeaf);
        door.AddLimbPair(DoorRight, Root, new(DoorWidth / 2, 0, 0), rightLeaf, leftModel: rightLeaf.Mirrored());
        return door;
    }

    static void DrawDoorLeaf(MeshBuilder mesh)
    {
        const float PanelWidth = LeafWidth - .3f;
        mesh.Paint = leafColour;
        mesh.AddStandingBox(-LeafWidth / 2, .02f, 0, new(LeafWidth, DoorHeight - .06f, .16f), edgeRadius: .07f);
        mesh.Paint = roofColour;
        mesh.AddStandingBox(-LeafWidth / 2, .25f, -.06f, new(PanelWidth, .62f, .12f), edgeRadius: .05f);
        mesh.AddStandingBox(-LeafWidth / 2, 1.3f, -.06f, new(PanelWidth, .7f, .12f), edgeRadius: .05f);
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(new Vector3(-LeafWidth + .14f, 1.1f, -.12f), pitch: 90))
            mesh.AddFlatRing(radius: .13f, thickness: .05f, segments: 16);
    }

    static void DrawPlinth(MeshBuilder mesh)
    {
        float width = DoorsPerStorey[0] * DoorSpacing;
        mesh.Paint = new Colour(0x8C7FA8).WithGloss(.2f);
        mesh.AddStandingBox(0, 0, Depth / 2, new(width + 1.6f, GroundHeight, Depth + 1.6f), edgeRadius: .14f);
    }

    static void DrawStorey(MeshBuilder mesh, int doorCount, bool isTop)
    {
        float halfWidth = doorCount * DoorSpacing / 2;
        DrawWalls(mesh, doorCount, halfWidth);
        DrawLitBackWall(mesh, halfWidth);
        DrawPillarOrnaments(mesh, doorCount, halfWidth);
        using (mesh.PushTransform(0, DoorHeight + .2f, .4f)) DrawRoof(mesh, halfWidth + .35f, isTop);
        if (isTop) DrawSpire(mesh);
    }

    static float GetPillarX(int pillar, float halfWidth) => pillar * DoorSpacing - halfWidth;

    static void DrawWalls(MeshBuilder mesh, int doorCount, float halfWidth)
    {
        mesh.Paint = wallColour;
        for (int pillar = 0; pillar <= doorCount; pillar++)
            mesh.AddStandingBox(GetPillarX(pillar, halfWidth), 0, .1f, new(PillarWidth + .04f, WallHeight, .5f), edgeRadius: .1f);
        // The lintel, the floor and the side walls.
        mesh.AddStandingBox(0, DoorHeight, .1f, new(2 * halfWidth, LintelHeight, .44f), edgeRadius: .08f);
        mesh.AddStandingBox(0, -.1f, Depth / 2, new(2 * halfWidth, .12f, Depth), edgeRadius: .05f);
        foreach (float x in stackalloc[] { -halfWidth, halfWidth })
            mesh.AddStandingBox(x, 0, Depth / 2, new(.3f, WallHeight, Depth), edgeRadius: .08f);
    }

    /// <summary>Adds the back wall behind a door, which is made of illuminated paper.</summary>
    static void DrawLitBackWall(MeshBuilder mesh, float halfWidth)
    {
        mesh.Paint = new Colour(0xE89A48).WithGlow(.42f, coloured: true);
        mesh.AddStandingBox(0, 0, Depth, new(2 * halfWidth, WallHeight, .2f), edgeRadius: .05f);
    }

    static void DrawPillarOrnaments(MeshBuilder mesh, int doorCount, float halfWidth)
    {
        mesh.Paint = goldColour;
        for (int pillar = 0; pillar <= doorCount; pillar++)
            mesh.AddSphere(new(GetPillarX(pillar, halfWidth), DoorHeight + .08f, -.17f), radius: .13f, detail: 4);
    }

    static void DrawSpire(MeshBuilder mesh)
    {
        mesh.Paint = goldColour.WithGloss(1);
        mesh.AddRevolved(new(0, DoorHeight + 1.6f, .4f), segments: 20, edgeRadius: .05f,
            new(.34f, 0), new(.12f, .18f), new(.3f, .42f), new(.05f, .75f), new(0, 1));
    }

    /// <summary>Adds a roof of the pagoda, with a golden edge.</summary>
    static void DrawRoof(MeshBuilder mesh, float halfWidth, bool isTop)
    {
        const float EdgeWidth = .07f;
        mesh.Paint = goldColour;
        using (mesh.PushTransform(0, 0, .1f))
            mesh.AddExtruded(CreateRoofOutline(mesh, halfWidth, isTop, margin: EdgeWidth), thickness: 1.7f, edgeRadius: .06f);
        mesh.Paint = roofColour;
        mesh.AddExtruded(CreateRoofOutline(mesh, halfWidth, isTop, margin: 0), thickness: 1.75f, edgeRadius: .1f);
    }

    /// <summary>Creates the outline of a pagoda roof from the front, with upturned corners. The highest roof has a short ridge.</summary>
    /// <param name="margin">Width by which the outline is enlarged on all sides.</param>
    static Outline CreateRoofOutline(MeshBuilder mesh, float halfWidth, bool isTop, float margin)
    {
        // Height of the upturned corners, which are level with the ridge of a lower roof.
        const float TipHeight = .62f;
        float height = isTop ? 1.5f : TipHeight;
        float halfRidge = (halfWidth - .7f) * (isTop ? .45f : 1);
        float tip = halfWidth + .5f + margin;
        float eaves = halfWidth - .2f;
        float bend = halfWidth - .5f;
        return mesh.RoundedOutline(.12f,
            new(-tip, TipHeight + margin),
            new(-eaves, -margin),
            new(eaves, -margin),
            new(tip, TipHeight + margin),
            new(bend, .5f + margin),
            new(halfRidge, height + margin),
            new(-halfRidge, height + margin),
            new(-bend, .5f + margin));
    }

    static void DrawGongPost(MeshBuilder mesh, float x)
    {
        mesh.AddTube(radius: .15f, segments: 8, new(x, 0, 0), new(x, 3.1f, 0));
        mesh.AddStandingBox(x, 0, 0, new(.5f, .24f, 1.3f), edgeRadius: .1f);
    }

    static void DrawGongCords(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw;
        foreach (float x in stackalloc[] { -.5f, .5f }) mesh.AddTube(radius: .04f, segments: 5, new(x, 0, 0), new(x, -.45f, 0));
    }

    static void DrawGongDisc(MeshBuilder mesh)
    {
        ReadOnlySpan<Vector2> profile =
        [
            new(0, -.1f), new(1.06f, -.1f), new(1.06f, .1f), new(.9f, .14f), new(.84f, .06f), new(.42f, .06f), new(.3f, .2f), new(0, .24f),
        ];
        mesh.Paint = goldColour.WithGloss(1);
        using (mesh.PushTransform(new Vector3(0, -1.3f, 0), pitch: -90)) mesh.AddRevolved(segments: 36, edgeRadius: .05f, profile);
    }
}
