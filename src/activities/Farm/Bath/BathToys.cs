namespace Mobbi.Farm;

/// <summary>Models and particle effects of the farm's bath scene.</summary>
static class BathToys
{
    /// <summary>Width of the shed's doorway, in toy units.</summary>
    public const float DoorWidth = 3.6f;

    /// <summary>Height of the shed's doorway, in toy units.</summary>
    public const float DoorHeight = 4.4f;

    public static readonly Colour Mud = new(0x6A4226);
    public static readonly Colour Water = new(0x8FE0F0);

    static readonly Colour boards = new(0xF4E0B0);
    static readonly Colour wood = new(0xC08850);
    static readonly Colour turquoise = new(0x20B8C0);

    /// <summary>Model of the shed without its door. The pivot is in the doorway, and the shed extends behind it.</summary>
    public static readonly Toy Shed = new() { Name = "Shed", CollisionShapes = [], Model = Model.Create(DrawShed) };

    /// <summary>Model of the shed's door. The pivot is the hinge on the right.</summary>
    public static readonly Toy ShedDoor = new() { Name = "Shed door", Model = Model.Create(DrawShedDoor) };

    public static readonly Toy Puddle = new()
    {
        Name = "Mud puddle",
        CollisionShapes = [CollisionShape.Box(new(6.6f, .5f, 5), new(0, .2f, 0))],
        Model = Model.Create(DrawPuddle),
    };

    public static readonly Toy MudWave = new() { Name = "Wave", CollisionShapes = [], Model = Model.Create(DrawMudWave) };

    /// <summary>Model of the trough, which is filled with water up to a height of 1.5 toy units.</summary>
    public static readonly Toy Trough = new()
    {
        Name = "Trough",
        CollisionShapes = [CollisionShape.Box(new(6.4f, 1.7f, 3.6f), new(0, .85f, 0))],
        Model = Model.Create(DrawTrough),
    };

    /// <summary>Model of the wooden step beside the trough, 0.3 toy units high.</summary>
    public static readonly Toy Step = new() { Name = "Exit step", CollisionShapes = [], Model = Model.Create(DrawStep) };

    /// <summary>Model of the barrel on which the bucket stands, 3 toy units high.</summary>
    public static readonly Toy RainBarrel = new() { Name = "Rain barrel", Model = Model.Create(DrawRainBarrel) };

    public static readonly Toy Bucket = new()
    {
        Name = "Bucket",
        RiggedModel = CreateFullBucket(),
        Controller = BathAnimators.Bucket,
        CollisionShapes = [CollisionShape.Sphere(.95f, new(0, .7f, 0))],
        Sockets = [new(SocketKind.Hold, new(0, .5f, 0), ParentJoint: Joint.Body, CustomName: "Rim")],
    };

    public static readonly ParticleEffect Pour = new("Poured water", system =>
    {
        ParticleEffect.Fountain.Configure(system);
        system.Prewarms = false;
        system.Rate = 0;
        system.Shape = EmissionShape.Cone(angle: 14, radius: .35f);
        system.Speed = (1, 2);
        system.Size = (.3f, .55f);
        system.Lifetime = .75f;
        system.Gravity = 26;
    });

    /// <summary>Particle effect for the foam on a bathing animal. The foam moves with the animal.</summary>
    public static readonly ParticleEffect Foam = new("Lather", system =>
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [Palette.Milk, Palette.Milk.Mix(Palette.Sky, .25f)];
        system.SimulatesInWorld = false;
        system.Shape = EmissionShape.Hemisphere(radius: .5f, isHollow: true);
        system.Speed = .1f;
        system.Size = (.3f, .55f);
        system.Lifetime = .6f;
        system.SizeOverLife = FarmEffects.FadeInAndOut;
    });

    /// <summary>Prefab of a soap bubble. The model is large, because the emitter scales it to about a tenth.</summary>
    public static readonly InteractiveToy SoapBubble = new("Soap bubble", sceneObject => sceneObject.Add<WashingBubble>(bubble =>
    {
        AddBubbleSkin(bubble);
        AddBubbleTapArea(bubble);
        AddBubblePuff(bubble);
    }));

    static void AddBubbleSkin(WashingBubble bubble)
    {
        const float Diameter = 13;
        bubble.bubbleDisplay = bubble.Object.AddChild("Skin");
        bubble.bubbleDisplay.Add<SpriteRenderer>(skin =>
        {
            skin.Texture = ParticleArt.Bubble;
            skin.Size = new(Diameter);
            skin.FacesCamera = true;
        });
        bubble.anim = bubble.bubbleDisplay.Add<Animator>(animator => animator.Controller = BathAnimators.Bubble);
    }

    // Adds the collider that receives taps on a soap bubble. It is a little larger than the bubble.
    static void AddBubbleTapArea(WashingBubble bubble)
    {
        const float Radius = 7;
        bubble.tapCollider = bubble.Object.Add<SphereCollider>(collider =>
        {
            collider.Radius = Radius;
            collider.IsTrigger = true;
        });
    }

    static void AddBubblePuff(WashingBubble bubble)
    {
        const float Scale = 6;
        var puff = ParticleEffect.Splash.Instantiate(bubble.Transform, isActive: false);
        puff.Transform.LocalScale = new(Scale);
        bubble.popParticles = puff.Require<ParticleSystem>();
        bubble.popParticles.PlaysOnStart = true;
    }

    static void DrawShed(MeshBuilder mesh)
    {
        const float WallHeight = 4.9f;
        const float MiddleZ = 2.4f;
        DrawShedFront(mesh, WallHeight);
        mesh.ForBothSides(2.65f, x => mesh.AddStandingBox(x, 0, MiddleZ, new(.3f, WallHeight, 4.8f), edgeRadius: .08f));
        mesh.Paint = Palette.Cocoa.WithGloss(0);
        mesh.AddStandingBox(0, 0, 4.7f, new(5.4f, 5, .2f), edgeRadius: .05f);
        mesh.Paint = Palette.Straw.WithGloss(0);
        mesh.AddStandingBox(0, 0, MiddleZ, new(5.2f, .06f, 4.6f), edgeRadius: .02f);
        DrawShedRoof(mesh);
        DrawShedWindow(mesh);
    }

    // Adds the front wall of the shed, with its gable and doorway, to the mesh.
    static void DrawShedFront(MeshBuilder mesh, float wallHeight)
    {
        const float HalfWidth = 2.8f;
        const float Bottom = -.3f;
        const float RidgeHeight = 6.6f;
        Vector2[] gable =
        [
            new(-HalfWidth, Bottom), new(HalfWidth, Bottom), new(HalfWidth, wallHeight), new(0, RidgeHeight), new(-HalfWidth, wallHeight),
        ];
        var doorway = Symbols.CreateRectangle(mesh, DoorWidth, DoorHeight);
        mesh.Paint = boards.WithGloss(.2f);
        mesh.AddExtruded(mesh.RoundedOutline(.1f, gable), thickness: .3f, edgeRadius: .08f, doorway);
    }

    static void DrawShedRoof(MeshBuilder mesh)
    {
        const float Slope = -31;
        mesh.Paint = Palette.Plum.Mix(Palette.Sky, .35f);
        mesh.ForBothSides(1.55f, x =>
        {
            using var half = mesh.PushTransform(new Vector3(x, 5.85f, 2.1f), roll: MathF.Sign(x) * Slope);
            mesh.AddBox(new(4.1f, .4f, 5.6f), edgeRadius: .16f);
        });
    }

    static void DrawShedWindow(MeshBuilder mesh)
    {
        using var gable = mesh.PushTransform(0, 5.35f, -.16f);
        mesh.SetPaint(Palette.Cocoa).AddUprightDisc(radius: .42f, thickness: .08f);
    }

    static void DrawShedDoor(MeshBuilder mesh)
    {
        const int BoardCount = 4;
        const float MiddleX = -DoorWidth / 2;
        for (int i = 0; i < BoardCount; i++)
        {
            float x = -(i + .5f) * DoorWidth / BoardCount;
            mesh.Paint = Palette.Carrot.Mix(Palette.Honey, i % 2 * .2f);
            mesh.AddStandingBox(x, .05f, 0, new(DoorWidth / BoardCount, DoorHeight, .24f), edgeRadius: .1f);
        }

        mesh.Paint = Palette.Milk;
        foreach (float y in new[] { .7f, DoorHeight - .6f })
            mesh.AddBox(MiddleX, y, -.16f, new(DoorWidth - .2f, .4f, .16f), edgeRadius: .07f);

        mesh.Paint = Palette.Poppy;
        using (mesh.PushTransform(MiddleX, 2.35f, -.14f))
            mesh.AddExtruded(Symbols.CreateHeart(mesh, radius: .65f), thickness: .16f, edgeRadius: .06f);

        Vector3 knob = new(-DoorWidth + .4f, 2.1f, -.3f);
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(knob, radius: .24f);
    }

    static void DrawPuddle(MeshBuilder mesh)
    {
        mesh.Paint = Mud.WithGloss(1);
        mesh.AddSphere(default, new Vector3(3.2f, .3f, 2.5f), detail: 10);

        mesh.Paint = Mud.Mix(Palette.Carrot, .12f).WithGloss(.8f);
        foreach (var (i, direction) in Angle.Directions(13).Index())
        {
            Vector3 rim = new(direction.X * 3, 0, direction.Y * 2.35f);
            mesh.AddSphere(rim, new Vector3(.85f, .3f + i % 3 * .07f, .7f));
        }

        (float X, float Z, float Size)[] splashes = [(-3.3f, -2.6f, .45f), (2.2f, -3.3f, .55f), (3.3f, -2.7f, .3f), (-1.4f, -3.6f, .3f)];
        foreach (var (x, z, size) in splashes) mesh.AddSphere(new(x, 0, z), new Vector3(size * 1.3f, .12f, size));
    }

    static void DrawMudWave(MeshBuilder mesh)
    {
        using var oval = mesh.PushScale(z: .78f);
        mesh.Paint = Mud.Mix(Palette.Carrot, .2f).WithGloss(1);
        mesh.AddRevolved(28, Outline.SmoothOpen(new(3, 0), new(2.7f, .2f), new(2.3f, 0)));
    }

    static void DrawTrough(MeshBuilder mesh)
    {
        const int Segments = 36;
        const float InnerRadius = 2.85f;
        const float RimRadius = 3.3f;
        using var oval = mesh.PushScale(z: .62f);

        Vector2[] basin = [new(0, 0), new(2.7f, 0), new(3.1f, 1.7f), new(InnerRadius, 1.7f), new(2.8f, 1.4f), new(0, 1.4f)];
        mesh.SetPaint(turquoise).AddRevolved(Segments, edgeRadius: .14f, basin);

        Vector2[] rim =
        [
            new(InnerRadius, 1.6f), new(RimRadius, 1.6f), new(RimRadius, 1.9f), new(InnerRadius, 1.9f), new(InnerRadius, 1.6f),
        ];
        mesh.SetPaint(Palette.Milk).AddRevolved(Segments, edgeRadius: .12f, rim);

        Vector2[] stripe = [new(2.7f, .5f), new(2.9f, .5f), new(2.95f, .75f), new(2.7f, .75f)];
        mesh.SetPaint(turquoise.Mix(Palette.Milk, .45f)).AddRevolved(Segments, edgeRadius: .05f, stripe);

        Vector2[] water = [new(2.9f, 1.45f), new(2.9f, 1.5f), new(0, 1.5f)];
        mesh.SetPaint(Water.WithGloss(1)).AddRevolved(Segments, edgeRadius: .01f, water);
    }

    static void DrawStep(MeshBuilder mesh)
    {
        for (int board = -2; board <= 2; board++)
        {
            mesh.Paint = Palette.Honey.Mix(wood, .35f + (board & 1) * .15f);
            mesh.AddStandingBox(board * .72f, 0, 0, new(.66f, .3f, 3), edgeRadius: .1f);
        }
    }

    static void DrawRainBarrel(MeshBuilder mesh)
    {
        Vector2[] staves = [new(0, 0), new(1.15f, 0), new(1.4f, 1), new(1.4f, 2), new(1.15f, 3), new(0, 3)];
        mesh.SetPaint(wood.WithGloss(.3f)).AddRevolved(segments: 24, edgeRadius: .15f, staves);
        DrawHoop(mesh, y: .85f);
        DrawHoop(mesh, y: 1.95f);
    }

    static void DrawHoop(MeshBuilder mesh, float y)
    {
        Vector2[] profile = [new(1.3f, y), new(1.45f, y), new(1.45f, y + .22f), new(1.3f, y + .22f)];
        mesh.SetPaint(Palette.Cocoa).AddRevolved(segments: 24, edgeRadius: .04f, profile);
    }

    static RiggedModel CreateFullBucket()
    {
        var model = FarmToys.CreateTiltingRig(Toy.Bucket(Palette.Poppy, Palette.Honey), pivotHeight: .6f);
        model.AddPart(Joint.Body, Model.Create(mesh => mesh.SetPaint(Water).AddSphere(new(0, .34f, 0), new Vector3(.54f, .05f, .54f))));
        return model;
    }
}
