using SkiaSharp;

namespace Mobbi.TrainSetGo;

/// <summary>3D models of the train without its bricks. The front of the train is at +x, so that its side faces the camera.</summary>
static class TrainShapes
{
    /// <summary>Centre of the engine's face, relative to the engine.</summary>
    public static readonly Vector3 NosePosition = new(2.96f, 1.98f, 0);

    /// <summary>Position of the charging socket, relative to the engine.</summary>
    public static readonly Vector3 SocketPosition = new(1.62f, .76f, -1.2f);

    /// <summary>Position of the headlight, relative to the engine.</summary>
    public static readonly Vector3 LampPosition = new(2.82f, 3.14f, 0);

    /// <summary>Position of the whistle, which emits steam, relative to the engine.</summary>
    public static readonly Vector3 WhistlePosition = new(2.18f, 3.5f, 0);

    /// <summary>Yaw of the engine's face towards the camera, in degrees. Without it, only one eye would be visible.</summary>
    public const float FaceYaw = 64;

    static readonly Colour iron = Palette.Night.Mix(Palette.Straw, .13f);
    static readonly Colour ink = new(0x3A2A2C);

    public static readonly Model Engine = Model.Create(static mesh =>
    {
        DrawUnderframe(mesh, front: 3.5f);
        mesh.SetPaint(Paint.Tinted).AddStandingBox(2.8f, .74f, 0, new(1.58f, .48f, 1.58f), edgeRadius: .16f);
        mesh.SetPaint(Palette.Honey);
        DrawFaceCollar(mesh);
        DrawWhistle(mesh);
        DrawHeadlight(mesh);
        mesh.ForBothSides(.58f, z => DrawBuffer(mesh, z));
    });

    public static readonly Model Carriage = Model.Create(static mesh =>
    {
        const float HookHeight = .58f;
        DrawUnderframe(mesh, front: 1.95f);
        mesh.SetPaint(iron).AddTube(radius: .1f, segments: 8, new(1.8f, HookHeight, 0), new(2.25f, HookHeight, 0));
        mesh.ForBothSides(.9f, z => mesh.SetPaint(Palette.Milk).AddBox(0, HookHeight, z, new(.8f, .14f, .1f), edgeRadius: .05f, steps: 1));
    });

    /// <summary>3D model of a train wheel with a radius of 1 unit. It turns about the z axis.</summary>
    public static readonly Model Wheel = Model.Create(static mesh =>
    {
        DrawRim(mesh);
        DrawSpokes(mesh);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.2f), new Vector3(.28f, .28f, .18f), detail: 3);
    });

    /// <summary>3D model of the engine's charging socket. Separate from the engine's body, so that it never gets muddy.</summary>
    public static readonly Model PowerSocket = Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Lime).AddBox(0, 0, .14f, new(.76f, .76f, .3f), edgeRadius: .14f);
        mesh.SetPaint(Palette.Milk).AddSphere(default, new Vector3(.28f, .28f, .06f), detail: 4);
        mesh.ForBothSides(.11f, x => mesh.SetPaint(ink).AddSphere(new(x, 0, -.04f), new Vector3(.055f, .1f, .03f), detail: 2));
    });

    /// <summary>3D model of the headlight bulb, shown while the light is on.</summary>
    public static readonly Model Bulb = Model.Create(mesh => mesh.AddSphere(LampDirection * .12f, radius: .28f, detail: 4));

    /// <summary>Texture of the headlight beam. It widens and fades from left to right.</summary>
    public static readonly Texture Beam = Texture.FromDrawing(width: 256, height: 128, canvas =>
    {
        using var fading = SKShader.CreateLinearGradient(new(0, 0), new(250, 0),
            [SKColors.White.WithAlpha(230), SKColors.White.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3);
        using var paint = new SKPaint { Shader = fading, MaskFilter = blur, IsAntialias = true };
        using var cone = SKPath.ParseSvgPathData("M4 54L256 8V120L4 74Z");
        canvas.DrawPath(cone, paint);
    });

    /// <summary>3D model of the engine's face, which blinks and looks around.</summary>
    public static Toy Face { get; } = new()
    {
        Name = "Face", RiggedModel = BuildFace(), Controller = EngineAnimators.Face, HasProceduralAnimation = true, CollisionShapes = [],
    };

    static Vector3 LampDirection => Vector3.Transform(Vector3.UnitX, Angle.Euler(0, FaceYaw / 2, 0));

    // Adds the longitudinal beam of a train cart to the mesh, with a hook at the back.
    static void DrawUnderframe(MeshBuilder mesh, float front)
    {
        const float Back = -1.95f;
        const float HookX = -2.2f;
        const float HookHeight = .58f;
        mesh.SetPaint(Paint.Tinted).AddStandingBox((Back + front) / 2, .4f, 0, new(front - Back, .36f, 1.76f), edgeRadius: .14f);
        mesh.SetPaint(iron).AddTube(radius: .1f, segments: 8, new(Back, HookHeight, 0), new(HookX, HookHeight, 0));
        mesh.SetPaint(Palette.Honey).AddSphere(new(HookX, HookHeight, 0), radius: .2f, detail: 4);
    }

    static void DrawFaceCollar(MeshBuilder mesh)
    {
        using (mesh.PushTransform(NosePosition with { X = 2.02f }, roll: -90))
            mesh.AddCylinder(radius: .9f, height: .32f, edgeRadius: .08f);
    }

    static void DrawWhistle(MeshBuilder mesh)
    {
        const float PipeRadius = .1f;
        const float BowlRadius = .19f;
        mesh.AddRevolved(WhistlePosition with { Y = 2.8f }, segments: 14, edgeRadius: .04f,
            new(PipeRadius, 0), new(PipeRadius, .4f), new(BowlRadius, .48f), new(BowlRadius, .72f), new(PipeRadius, .72f), new(0, .6f));
    }

    static void DrawHeadlight(MeshBuilder mesh)
    {
        mesh.AddTube(radius: .08f, segments: 6, new(2.2f, 2.8f, 0), new(2.5f, LampPosition.Y, 0));
        using (mesh.PushTransform(LampPosition, yaw: FaceYaw / 2, roll: -90))
            mesh.AddRevolved(segments: 18, edgeRadius: .05f, new(0, -.42f), new(.2f, -.36f), new(.32f, -.1f), new(.34f, .12f),
                new(.26f, .12f), new(0, .1f));
        mesh.SetPaint(Palette.Straw).AddSphere(LampPosition + LampDirection * .1f, radius: .24f, detail: 4);
    }

    static void DrawBuffer(MeshBuilder mesh, float z)
    {
        using var front = mesh.PushTransform(new Vector3(3.45f, .62f, z), roll: -90);
        mesh.SetPaint(iron).AddRevolved(segments: 10, edgeRadius: .02f, new(.11f, 0), new(.11f, .3f));
        mesh.SetPaint(Palette.Honey)
            .AddRevolved(segments: 16, edgeRadius: .06f, new(0, .26f), new(.27f, .26f), new(.27f, .4f), new(0, .46f));
    }

    // Adds the geometry of the iron rim of a train wheel, and the coloured disc inside it.
    static void DrawRim(MeshBuilder mesh)
    {
        using var axle = mesh.PushTransform(Vector3.Zero, pitch: 90);
        mesh.SetPaint(iron.WithGloss(.5f)).AddRevolved(segments: 24, edgeRadius: .08f, new(0, -.1f), new(.72f, -.1f), new(.78f, -.24f),
            new(1, -.24f), new(1, .24f), new(0, .24f));
        mesh.SetPaint(Paint.Tinted).AddRevolved(segments: 20, edgeRadius: .05f, new(0, -.16f), new(.76f, -.16f), new(.76f, 0));
    }

    static void DrawSpokes(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(new Vector3(0, 0, -.17f), roll: i * 60))
                mesh.AddBox(new(1.5f, .15f, .12f), edgeRadius: .05f, steps: 1);
    }

    static RiggedModel BuildFace()
    {
        const float HeadSize = .92f;
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.AddBone(Joint.Head, Joint.Body, default);
        var head = new AnimalHead
        {
            Size = HeadSize, SkullSize = new(1, .92f, .92f), SnoutSize = default, NoseColour = Palette.Honey, SmileWidth = 0,
            EyeDirection = new(.38f, .24f, .88f), EyeSize = .23f,
        };
        head.AddTo(model, Palette.Poppy);
        model.AddPart(Joint.Head, Model.Create(static mesh => mesh.AddEngineSmile(HeadSize)));
        return model;
    }
}
