namespace Mobbi.AnimalNurturing;

/// <summary>3D models of the pets: bear, cat and elephant. Their heads are large, so that their faces are easy to see.</summary>
static class Pets
{
    /// <summary>Width of the pets' printed faces, as a multiple of the head's radius.</summary>
    const float FaceWidth = 1.95f;

    static readonly Colour cream = new(0xF2D3A0);
    static readonly Colour snow = new(0xEDEFF2);
    static readonly Colour night = new(0x3A262A);
    static readonly Colour pink = new(0xF08CA0);
    static readonly Colour palePink = new(0xF2B4C0);

    static readonly Biped bear = new()
    {
        Body = new(.78f, .80f, .68f),
        LegLength = .22f,
        LegThickness = .30f,
        ArmLength = .74f,
        ArmThickness = .23f,
        BodyColour = new(0xB06A38),
        BellyColour = cream,
        Head = new()
        {
            Size = 1.12f,
            SkullSize = new(1.08f, .94f, .90f),
            SnoutSize = new(.40f, .28f, .14f),
            SnoutDrop = .38f,
            MuzzleColour = cream,
            Ear = Ear.Round,
            EarSize = .9f,
            InnerEarColour = cream,
            HasPrintedFace = true,
        },
        Extras = [CreateNose(new(0, -.18f, 1.02f), new(.17f, .12f, .10f), night)],
    };

    static readonly Biped cat = new()
    {
        Body = new(.68f, .76f, .60f),
        LegLength = .24f,
        LegThickness = .25f,
        ArmLength = .70f,
        ArmThickness = .19f,
        BodyColour = new(0xF0A24C),
        BellyColour = snow,
        FootColour = snow,
        Tail = TailShape.Slim,
        TailTipColour = snow,
        Head = new()
        {
            Size = 1.12f,
            SkullSize = new(1.12f, .90f, .88f),
            SnoutSize = new(.36f, .22f, .10f),
            SnoutDrop = .42f,
            MuzzleColour = snow,
            Ear = Ear.Pointed,
            EarSize = .95f,
            InnerEarColour = pink,
            HasPrintedFace = true,
        },
        Extras =
        [
            CreateNose(new(0, -.20f, .97f), new(.11f, .08f, .08f), pink),
            new(Joint.Head, DrawWhiskers),
        ],
    };

    static readonly Biped elephant = new()
    {
        Body = new(.84f, .82f, .74f),
        LegLength = .20f,
        LegThickness = .34f,
        ArmLength = .68f,
        ArmThickness = .25f,
        BodyColour = new(0x8FB2D6),
        BellyColour = new(0xC4DAEE),
        FootColour = new(0xDDE8F4),
        Tail = TailShape.Tuft,
        Head = new()
        {
            Size = 1.10f,
            SkullSize = new(1.04f, .96f, .90f),
            SnoutSize = default,
            Ear = Ear.Fan,
            InnerEarColour = palePink,
            HasPrintedFace = true,
        },
        Extras = [CreateTrunk()],
    };

    static readonly AnimatorController controller =
        FigureControllers.Figure.With("Pet", AnimatorState.While("IsSleeping", PetClips.Sleeping) with { BlendSeconds = .6f });

    static readonly IPrefab[] prefabs = [CreatePet("Bear", bear), CreatePet("Cat", cat), CreatePet("Elephant", elephant)];

    public static IPrefab GetPrefab(PetType pet) => prefabs[(int)pet];

    static ExtraPart CreateNose(Vector3 position, Vector3 size, Colour colour) => new(Joint.Head, mesh =>
    {
        mesh.Paint = colour.WithGloss(.8f);
        mesh.AddSphere(position, size, detail: 5);
    });

    static void DrawWhiskers(MeshBuilder mesh)
    {
        const int WhiskersPerSide = 2;
        mesh.Paint = snow;
        foreach (float side in stackalloc[] { -1f, 1f })
            for (int i = 0; i < WhiskersPerSide; i++)
            {
                // The whiskers start inside the cheeks, so that no gap is visible when the cat turns its head.
                Vector3 root = new(side * .62f, -.34f - .12f * i, .62f - .08f * i);
                Vector3 tip = new(side * 1.30f, -.26f - .22f * i, .78f);
                mesh.AddTube(radius: .018f, segments: 5, root, tip);
            }
    }

    /// <summary>Creates the elephant's trunk, which is raised to one side so that it does not hide the mouth.</summary>
    static ExtraPart CreateTrunk()
    {
        var trunk = Sdf.CapsuleChain(radius: .20f, endRadius: .14f, new(0, -.14f, .80f), new(.08f, -.22f, 1.12f), new(.36f, -.30f, 1.34f),
            new(.72f, -.28f, 1.34f), new(.98f, -.06f, 1.26f), new(1.02f, .18f, 1.22f));
        PaintRegion tip = new(Sdf.Sphere(.20f).At(1.03f, .32f, 1.22f), palePink.WithGloss(.3f));
        return new(Joint.Head, trunk, Paint.Tinted.WithGloss(.3f), regions: tip);
    }

    /// <summary>Creates a pet prefab with a printed face.</summary>
    static Toy CreatePet(string name, Biped plan)
    {
        var model = plan.Build();
        var head = model.Parts.First(static part => part.Joint == Joint.Head).Model;
        float faceSize = FaceWidth * plan.Head.Size;
        var faceMesh = head.CutFront(point => new(.5f - point.X / faceSize, .48f - point.Y / faceSize));
        model.PrintedFace = new(faceMesh, PetFaces.Open, PetFaces.Shut);
        model.FaceIndex = (int)Expression.Unimpressed;
        return new()
        {
            Name = name,
            RiggedModel = model,
            Controller = controller,
            HasProceduralAnimation = true,
            CollisionShapes = CreateCollisionShapes(model.RestBounds),
        };
    }

    /// <summary>
    /// Returns the touch area of a pet, which is narrow at the body and wide at the head. It is flat, because a deeper area would also
    /// catch taps on the wall beside the pet.
    /// </summary>
    static CollisionShape[] CreateCollisionShapes(Bounds bounds)
    {
        const float BodyWidth = 1.8f;
        float neckHeight = .4f * bounds.Max.Y;
        float headWidth = bounds.Max.X - bounds.Min.X;
        return [CreateSlab(BodyWidth, 0, neckHeight), CreateSlab(headWidth, neckHeight, bounds.Max.Y)];
    }

    static CollisionShape CreateSlab(float width, float bottom, float top) =>
        CollisionShape.Box(new(width, top - bottom, .5f), new(0, (bottom + top) / 2, 0));
}
