using static Toybox.Curves;

namespace Mobbi.WorldAnimals;

using static Toybox.Joint;

/// <summary>Models and animations of the pagoda, its doors, the gong and the stars.</summary>
static class PagodaToys
{
    /// <summary>Number of doors on each storey, from the ground floor up.</summary>
    public static readonly int[] DoorsPerStorey = [5, 4, 3];

    public const float DoorSpacing = 2.5f;
    public const float StoreyHeight = 3.05f;
    public const float GroundHeight = .45f;
    public const float DoorHeight = 2.3f;
    public const float Depth = 1.9f;

    const float DoorWidth = 2;
    const float PillarWidth = DoorSpacing - DoorWidth;
    const float LintelHeight = .3f;

    static readonly Colour wall = Palette.Berry.Mix(Palette.Poppy, .35f);
    static readonly Colour roof = Palette.Poppy.Mix(Palette.Carrot, .12f);
    static readonly Colour gold = Palette.Honey.Mix(Palette.Carrot, .25f);
    static readonly Colour leafColour = new(0xF2B53A);

    /// <summary>Model of the pagoda, with an opening for each door.</summary>
    public static readonly Toy Pagoda = new()
    {
        Name = "Pagoda",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = new Colour(0x8C7FA8).WithGloss(.2f);
            mesh.AddStandingBox(0, 0, Depth / 2, new(DoorsPerStorey[0] * DoorSpacing + 1.6f, GroundHeight, Depth + 1.6f), .14f);
            foreach (var (row, doors) in DoorsPerStorey.Index())
                using (mesh.PushTransform(0, GroundHeight + row * StoreyHeight, 0))
                    DrawStorey(mesh, doors, row == DoorsPerStorey.Length - 1);
        }),
    };

    public static readonly AnimatorController DoorController = new("Pagoda door",
        new AnimatorLayer("All", WhenTriggered("Open", ObjectClips.Open with { Events = [(.05f, "Open"), (.17f, "Ajar")] }) with
        {
            BlendSeconds = .05f,
            HoldSeconds = float.PositiveInfinity,
        },
        OnRequest(ObjectClips.Close with { Events = [(.24f, "Shut")] }, called: "Close"),
        // The doors open far enough to show the light behind them. A smaller movement toward the camera would be invisible.
        WhenTriggered("TapIncentive", Clip.Once("Rattling", 1, static (pose, t) =>
        {
            float amount = InterpolateKeys(t, 0, 0, .08f, 1, .6f, 1, 1, 0);
            pose.RotatePair(DoorRight, y: -38 * MathF.Abs(SineWave(t, 2)) * amount);
            pose.Squash(Root, .06f * SineWave(t, 4) * amount);
        })),
        Else(ObjectClips.Resting))
    {
        // Only an open door can close.
        Transitions = [new("Shutting", "Open", "Close") { Trigger = "Close", BlendSeconds = .05f }],
    })
    {
        Triggers = ["Open", "Close", "TapIncentive"],
    };

    public static readonly Toy Door = new()
    {
        Name = "Door",
        RiggedModel = BuildDoor(),
        Controller = DoorController,
        CollisionShapes = [CollisionShape.Box(new(DoorWidth, DoorHeight, .5f), new(0, DoorHeight / 2, -.25f))],
    };

    public static readonly Toy GongFrame = new()
    {
        Name = "Gong frame",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = wall;
            foreach (float side in stackalloc[] { -1.25f, 1.25f })
            {
                mesh.AddTube(.15f, 8, new(side, 0, 0), new(side, 3.1f, 0));
                mesh.AddStandingBox(side, 0, 0, new(.5f, .24f, 1.3f), .1f);
            }
            mesh.Paint = roof;
            mesh.AddTube(.17f, 8, new(-1.75f, 3.2f, 0), new(-1.3f, 3.02f, 0), new(1.3f, 3.02f, 0), new(1.75f, 3.2f, 0));
        }),
    };

    /// <summary>Model of the gong with its cord. The origin is at the top, around which the gong swings.</summary>
    public static readonly Toy GongDisc = new()
    {
        Name = "Gong",
        CollisionShapes = [CollisionShape.Box(new(2.3f, 2.4f, .6f), new(0, -1.25f, 0))],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Straw;
            foreach (float side in stackalloc[] { -.5f, .5f }) mesh.AddTube(.04f, 5, new(side, 0, 0), new(side, -.45f, 0));
            using var _ = mesh.PushTransform(new Vector3(0, -1.3f, 0), pitch: -90);
            mesh.Paint = gold.WithGloss(1);
            mesh.AddRevolved(36, .05f, new(0, -.1f), new(1.06f, -.1f), new(1.06f, .1f), new(.9f, .14f), new(.84f, .06f), new(.42f, .06f),
                new(.3f, .2f), new(0, .24f));
        }),
        Controller = new("Gong", new AnimatorLayer("All", WhenTriggered("Gong", Clip.Once("Ringing", 2.6f, static (pose, t) =>
            {
                pose.Rotate(Root, x: 30 * MathF.Sin(9 * t) * MathF.Exp(-1.4f * t), z: 3 * SineWave(t, 11) * MathF.Exp(-3 * t));
            })),
            Else(ObjectClips.Resting)))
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
            mesh.AddTube(.08f, 8, new(0, 0, -.2f), new(0, 0, .8f));
            mesh.Paint = Palette.Milk;
            mesh.AddSphere(new(0, 0, .9f), new Vector3(.22f, .22f, .26f), detail: 5);
        }),
    };

    /// <summary>Creates the model of a star for <see cref="StarTwinkle"/>, which shows it at up to three times its size.</summary>
    public static Toy CreateStar(Colour colour) => new()
    {
        Name = "Star",
        Model = Model.Create(mesh => mesh.AddStar(colour, face: true, radius: .4f)),
        CollisionShapes = [CollisionShape.Sphere(.62f, default)],
    };

    static RiggedModel BuildDoor()
    {
        var door = new RiggedModel { UnitSize = 1 };
        var leaf = Model.Create(static mesh =>
        {
            const float Width = DoorWidth / 2 - .03f;
            mesh.Paint = leafColour;
            mesh.AddStandingBox(-Width / 2, .02f, 0, new(Width, DoorHeight - .06f, .16f), .07f);
            mesh.Paint = roof;
            mesh.AddStandingBox(-Width / 2, .25f, -.06f, new(Width - .3f, .62f, .12f), .05f);
            mesh.AddStandingBox(-Width / 2, 1.3f, -.06f, new(Width - .3f, .7f, .12f), .05f);
            mesh.Paint = Palette.Milk;
            using (mesh.PushTransform(new Vector3(-Width + .14f, 1.1f, -.12f), pitch: 90)) mesh.AddFlatRing(.13f, .05f, segments: 16);
        });
        door.AddLimbPair(DoorRight, Root, new(DoorWidth / 2, 0, 0), leaf, left: leaf.Mirrored());
        return door;
    }

    static void DrawStorey(MeshBuilder mesh, int doors, bool isTop)
    {
        float half = doors * DoorSpacing / 2;
        mesh.Paint = wall;
        for (int i = 0; i <= doors; i++)
            mesh.AddStandingBox(i * DoorSpacing - half, 0, .1f, new(PillarWidth + .04f, DoorHeight + LintelHeight, .5f), .1f);
        mesh.AddStandingBox(0, DoorHeight, .1f, new(2 * half, LintelHeight, .44f), .08f);
        mesh.AddStandingBox(0, -.1f, Depth / 2, new(2 * half, .12f, Depth), .05f);
        foreach (float side in stackalloc[] { -half, half })
            mesh.AddStandingBox(side, 0, Depth / 2, new(.3f, DoorHeight + LintelHeight, Depth), .08f);
        // The back wall is made of illuminated paper.
        mesh.Paint = new Colour(0xE89A48).WithGlow(.42f, coloured: true);
        mesh.AddStandingBox(0, 0, Depth, new(2 * half, DoorHeight + LintelHeight, .2f), .05f);
        mesh.Paint = gold;
        for (int i = 0; i <= doors; i++) mesh.AddSphere(new(i * DoorSpacing - half, DoorHeight + .08f, -.17f), .13f, detail: 4);
        using (mesh.PushTransform(0, DoorHeight + .2f, .4f)) DrawRoof(mesh, half + .35f, isTop ? 1.5f : .62f);
        if (!isTop) return;
        mesh.Paint = gold.WithGloss(1);
        mesh.AddRevolved(new(0, DoorHeight + 1.6f, .4f), 20, .05f, new(.34f, 0), new(.12f, .18f), new(.3f, .42f),
            new(.05f, .75f), new(0, 1));
    }

    /// <summary>Draws a roof with upturned corners.</summary>
    static void DrawRoof(MeshBuilder mesh, float half, float height)
    {
        Outline Shape(float grow) => mesh.RoundedOutline(.12f, new(-half - .5f - grow, .62f + grow), new(-half + .2f, -grow),
            new(half - .2f, -grow), new(half + .5f + grow, .62f + grow), new(half - .5f, .5f + grow),
            new((half - .7f) * (height > 1 ? .45f : 1), height + grow), new((.7f - half) * (height > 1 ? .45f : 1), height + grow),
            new(.5f - half, .5f + grow));
        mesh.Paint = gold;
        using (mesh.PushTransform(0, 0, .1f)) mesh.AddExtruded(Shape(.07f), 1.7f, .06f);
        mesh.Paint = roof;
        mesh.AddExtruded(Shape(0), 1.75f, .1f);
    }
}
