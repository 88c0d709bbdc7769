namespace Mobbi.Cars;

/// <summary>Models that only the car wash uses, and the appearance of its attendant.</summary>
static class WashModels
{
    public static readonly Colour Aqua = new(0x8EDDD8);
    public static readonly Colour Pink = new(0xF7A8BC);
    public static readonly Colour Cream = new(0xFCEEDD);

    static readonly Colour lagoon = Aqua.Mix(Palette.Lagoon, .45f);

    /// <summary>Length of the strips in the gate's curtain, and height of their hinges, in toy units.</summary>
    public const float CurtainHeight = 4.4f;

    /// <summary>Appearance of the car wash attendant, who wears a yellow raincoat.</summary>
    public static readonly Appearance Attendant = new()
    {
        Name = "Attendant", Girth = 1.08f, SkinColour = Skin.Olive, Hair = Hair.Short, HairColour = HairColour.Grey,
        Beard = FaceAccessory.Moustache, Hat = Caps.Cap, HatColour = Palette.Honey, Garment = Garment.Jacket, ClothColour = Palette.Honey,
        TrimColour = Palette.Milk, TrouserColour = Palette.Lagoon, ShoeColour = Palette.Poppy, Face = Face.Happy,
    };

    static readonly Model[] strips = [CreateStrip(Pink), CreateStrip(Palette.Milk)];

    static readonly Model flyModel = Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Night;
        mesh.AddSphere(default, new Vector3(.34f, .3f, .46f), detail: 4);
        // Wings and eyes.
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(.3f, x => mesh.AddSphere(new(x, .26f, -.05f), new Vector3(.3f, .08f, .2f), detail: 3));
        mesh.ForBothSides(.14f, x => mesh.AddSphere(new(x, .08f, -.4f), radius: .13f, detail: 3));
    });

    public static ParticleEffect Flies { get; } = new("Flies", static flies =>
    {
        flies.Model = flyModel;
        flies.Rate = 3.2f;
        flies.MaxParticles = 9;
        flies.Prewarms = true;
        flies.SimulatesInWorld = false;
        flies.Shape = EmissionShape.Box(new(2.4f, 4.6f, 1.4f));
        flies.Speed = 0;
        flies.Size = (.2f, .28f);
        flies.Lifetime = (2, 3.4f);
        flies.Wander = 2.6f;
        flies.RockingDegrees = 25;
        flies.RotationSpeed = (-160, 160);
        flies.SizeOverLife = KeyframeCurve.Linear((0, 0), (.12f, 1), (.88f, 1), (1, 0));
    });

    /// <summary>
    /// Models of the snail, the flower and the mushroom that live in the dirt of a car, in the order in which they jump off.
    /// "PositionAlongCar" is the relative position between the rear end (-1) and the front end (1).
    /// </summary>
    public static IEnumerable<(Toy Toy, float PositionAlongCar, float Size)> Stowaways =>
    [
        (Toy.Animal("snail"), .88f, .6f),
        (Toy.Flower(Palette.Blossom), -.6f, 1),
        (Toy.Mushroom(), .58f, .6f),
    ];

    /// <summary>Model of a shallow puddle on the floor of the car wash.</summary>
    public static Toy Puddle { get; } = new()
    {
        Name = "Puddle",
        Role = RenderRole.Backdrop,
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Aqua.Mix(Palette.Lagoon, .3f).WithGloss(1);
            foreach (var (x, z, size) in new[] { (0, 0, 1), (.9f, .15f, .7f), (-.8f, -.1f, .55f) })
                mesh.AddSphere(new(x, 0, z), new Vector3(size, .03f, size * .5f));
        }),
    };

    /// <summary>Model of a scrubbing brush with its bristles along the z axis.</summary>
    public static Toy Brush { get; } = CreateProp("Brush", static mesh =>
    {
        mesh.Paint = Palette.Plum.WithGloss(.9f);
        mesh.AddBox(0, 0, -.16f, new(1.7f, .62f, .34f), edgeRadius: .16f);
        // Handle.
        mesh.AddTube(radius: .13f, segments: 10, new(-.55f, 0, -.3f), new(-.45f, 0, -.68f), new(0, 0, -.78f), new(.45f, 0, -.68f),
            new(.55f, 0, -.3f));
        DrawBristles();

        void DrawBristles()
        {
            mesh.Paint = Palette.Milk.WithGloss(.1f);
            for (int row = -1; row <= 1; row++)
                for (int column = -4; column <= 4; column++)
                    mesh.AddTube(radius: .07f, segments: 5, new(column * .18f, row * .19f, 0), new(column * .195f, row * .22f, .36f));
        }
    });

    /// <summary>Model of the hose's nozzle, which points along the z axis.</summary>
    public static Model Nozzle { get; } = Model.Create(static mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: 90);
        mesh.Paint = Palette.Honey.WithGloss(1);
        mesh.AddRevolved(segments: 16, edgeRadius: .04f, new(0, -.3f), new(.15f, -.3f), new(.19f, .1f), new(.13f, .4f),
            new(.19f, .58f), new(0, .58f));
        // Grip ring.
        mesh.Paint = Palette.Poppy;
        mesh.AddRevolved(segments: 16, edgeRadius: .03f, new(.1f, -.05f), new(.24f, -.05f), new(.24f, .08f), new(.1f, .08f));
    });

    /// <summary>Model of a water tap with a hose reel, whose centre is at a height of 1.25.</summary>
    public static Toy WaterTap { get; } = CreateProp("Tap", static mesh =>
    {
        const float ReelHeight = 1.25f;
        mesh.Paint = Palette.Milk;
        mesh.AddStandingBox(new(.6f, 2.1f, .5f), edgeRadius: .16f);
        mesh.Paint = lagoon;
        mesh.AddSphere(new(0, ReelHeight, -.3f), new Vector3(.4f, .4f, .22f), detail: 5);
        DrawCoiledHose();

        void DrawCoiledHose()
        {
            const int Turns = 3;
            const int StepsPerTurn = 12;
            var line = new Vector3[Turns * StepsPerTurn + 1];
            for (int i = 0; i < line.Length; i++)
            {
                var centre = new Vector3(0, ReelHeight, -.3f - .17f * i / StepsPerTurn);
                line[i] = centre + new Vector3(Angle.Direction(360f * i / StepsPerTurn - 90), 0) * .62f;
            }
            mesh.Paint = Palette.Poppy.WithGloss(.6f);
            mesh.AddTube(radius: .1f, segments: 7, line);
        }
    });

    /// <summary>
    /// Model of the car wash's gate, with a curtain between two rotating brushes, and a sign with a drop of water above it.
    /// </summary>
    public static Toy Gate { get; } = CreateProp("Gate", static mesh =>
    {
        const float SignHeight = CurtainHeight + .5f;
        mesh.ForBothSides(2.3f, x => DrawRoller(mesh, new(x, 0, 0)));
        mesh.Paint = lagoon;
        mesh.AddStandingBox(0, CurtainHeight, 0, new(5.8f, .85f, 1.1f), edgeRadius: .3f);
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.AddSphere(new(0, SignHeight, -.8f), new Vector3(.92f, .92f, .16f), detail: 10);
        mesh.Paint = Palette.Sky.WithGloss(1);
        using (mesh.PushTransform(0, SignHeight, -.95f)) mesh.AddRevolved(segments: 20, edgeRadius: .02f, CreateDropProfile());
    });

    /// <summary>Creates the profile of a drop of water, from the bottom to the top.</summary>
    static Vector2[] CreateDropProfile()
    {
        const int Steps = 12;
        var profile = new Vector2[Steps + 1];
        for (int i = 0; i <= Steps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / Steps);
            // The second sine makes the drop pointed at the top.
            float taper = MathF.Sin((Steps - i) * MathF.PI / (2 * Steps));
            profile[i] = new(.46f * sin * taper, .55f * -cos);
        }
        return profile;
    }

    /// <summary>Adds a rotating brush of the car wash's gate to the mesh: strands that wind around a pole.</summary>
    static void DrawRoller(MeshBuilder mesh, Vector3 foot)
    {
        const int Strands = 6;
        for (int i = 0; i < Strands; i++)
        {
            mesh.Paint = (i % 2 == 0 ? lagoon : Palette.Milk).WithGloss(.05f);
            mesh.AddTube(radius: .24f, segments: 6, CreateStrand(i / (float)Strands));
        }

        // Creates the line of a strand of the rotating brush. The start is an angle, as a fraction of a full turn.
        Vector3[] CreateStrand(float start)
        {
            const int Steps = 12;
            const float Turns = 1.25f;
            const float Radius = .34f;
            const float Height = CurtainHeight + .1f;
            var line = new Vector3[Steps + 1];
            for (int step = 0; step <= Steps; step++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * (start + Turns * step / Steps));
                line[step] = foot + new Vector3(Radius * cos, Height * step / Steps, Radius * sin);
            }
            return line;
        }
    }

    /// <summary>Returns the model of a strip of the gate's curtain. The colours alternate.</summary>
    public static Model GetCurtainStrip(int number) => strips[number % strips.Length];

    public static Toy Cabinet { get; } = CreateProp("Cabinet", static mesh =>
    {
        mesh.Paint = Palette.Milk;
        // Base, top, side walls and back wall.
        mesh.AddStandingBox(0, 0, 0, new(2.1f, .5f, 1.2f), edgeRadius: .1f);
        mesh.AddStandingBox(0, 1.4f, 0, new(2.1f, .3f, 1.2f), edgeRadius: .1f);
        mesh.ForBothSides(.95f, x => mesh.AddStandingBox(x, .3f, 0, new(.22f, 1.3f, 1.2f), edgeRadius: .06f));
        mesh.AddStandingBox(0, .3f, .5f, new(2, 1.3f, .15f), edgeRadius: .04f);
    });

    public static Model Drawer { get; } = Model.Create(static mesh =>
    {
        mesh.Paint = Aqua.Mix(Palette.Lagoon, .5f);
        mesh.AddBox(0, 0, -.2f, new(1.66f, .86f, .2f), edgeRadius: .08f);
        mesh.AddBox(0, -.34f, .3f, new(1.5f, .12f, .9f), edgeRadius: .04f);
        // Knob.
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(new(0, 0, -.36f), radius: .13f, detail: 4);
    });

    /// <summary>Prefab of a soap bubble that pops when tapped, or after it has floated up for a while.</summary>
    public static InteractiveToy SoapBubble { get; } = new("Soap bubble", static sceneObject => sceneObject.Add<CarWashBubble>(bubble =>
    {
        bubble.bubbleDisplay = AddSkin(sceneObject);
        bubble.tapCollider = sceneObject.Add<SphereCollider>(static ball =>
        {
            ball.Radius = 1.1f;
            ball.IsTrigger = true;
        });
        bubble.popParticles = ParticleEffect.Splash.Instantiate(sceneObject.Transform, isActive: false).Require<ParticleSystem>();
        bubble.popParticles.PlaysOnStart = true;
        bubble.emissionRange = 3;
        bubble.finalScaleMultiplier = (.2f, .55f);
        bubble.floatUpDistance = (3, 6);
    }));

    static SceneObject AddSkin(SceneObject bubble)
    {
        var skin = bubble.AddChild("Skin");
        skin.Add<SpriteRenderer>(static sprite =>
        {
            sprite.Texture = ParticleArt.Bubble;
            sprite.Size = new(2);
            sprite.FacesCamera = true;
        });
        return skin;
    }

    static Model CreateStrip(Colour colour) => Model.Create(mesh =>
    {
        mesh.Paint = colour.WithGloss(.7f);
        mesh.AddBox(0, -CurtainHeight / 2, 0, new(.47f, CurtainHeight, .1f), edgeRadius: .045f, steps: 1);
    });

    static Toy CreateProp(string name, Action<MeshBuilder> draw) => new() { Name = name, Model = Model.Create(draw) };
}
