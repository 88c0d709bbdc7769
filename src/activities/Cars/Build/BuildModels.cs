namespace Mobbi.Cars;

/// <summary>Models of the workshop, its forecourt and the tree, in toy units.</summary>
static class BuildModels
{
    /// <summary>Position of <see cref="SignWheel"/> above the gate of the workshop.</summary>
    public static readonly Vector3 SignPosition = new(0, 5.85f, -.6f);

    static readonly Colour red = new(0xDD5C4E);
    static readonly Colour cream = new(0xFFF1D6);
    static readonly Colour wood = Palette.Cocoa.Mix(Palette.Straw, .35f);

    /// <summary>Particle effect for the dust behind the wheels of a car.</summary>
    public static readonly ParticleEffect Dust = new("Dust", static system =>
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [cream, Palette.Milk];
        system.PlaysOnStart = false;
        system.Rate = 18;
        system.Shape = EmissionShape.Cone(angle: 40, radius: .2f);
        system.Speed = (.8f, 2);
        system.Size = (.35f, .8f);
        system.Lifetime = (.5f, 1);
        system.Drag = 1.5f;
        system.SizeOverLife = KeyframeCurve.Linear((0, .3f), (.3f, 1), (1, 0));
    });

    /// <summary>Model of a chequered pad with a red border, on which the cars are built.</summary>
    public static readonly Toy Pad = CreateProp("Pad", static mesh =>
    {
        const int Columns = 6;
        const int Rows = 4;
        const float TileSize = .95f;
        const float Border = .5f;
        mesh.Paint = red;
        mesh.AddStandingBox(0, 0, 0, new(Columns * TileSize + Border, .05f, Rows * TileSize + Border), edgeRadius: .02f, steps: 1);
        for (int column = 0; column < Columns; column++)
            for (int row = 0; row < Rows; row++)
            {
                bool isDark = (column + row) % 2 == 0;
                float x = (column - (Columns - 1) / 2f) * TileSize;
                float z = (row - (Rows - 1) / 2f) * TileSize;
                mesh.Paint = isDark ? new Colour(0x4A5580) : Palette.Milk;
                using (mesh.PushTransform(x, .06f, z)) mesh.AddBoxTop(TileSize, TileSize, edgeRadius: .01f);
            }
    });

    /// <summary>
    /// Model of a workshop in a red shed with an open gate. The round plate above the gate is for the <see cref="SignWheel"/>.
    /// </summary>
    public static readonly Toy Workshop = CreateProp("Workshop", static mesh =>
    {
        const float HalfWidth = 6.4f;
        const float EavesHeight = 5.2f;
        const float RidgeHeight = 7.6f;
        const float GateHalfWidth = 3.3f;
        const float WindowOffset = 4.9f;
        const float InteriorWidth = 2 * HalfWidth - .4f;

        DrawWalls();
        DrawBoards();
        DrawGateFrame();
        DrawWindowFrames();
        DrawRoof();
        DrawInterior();
        DrawWorkbench();
        using (mesh.PushTransform(-1.9f, 1.5f, 2)) DrawTyres(mesh);
        DrawTools();
        DrawSignPlate();

        void DrawWalls()
        {
            var wall = mesh.RoundedOutline(.12f, new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, EavesHeight), new(0, RidgeHeight),
                new(-HalfWidth, EavesHeight));
            var gate = mesh.RoundedOutline(.2f, new(-GateHalfWidth, -.2f), new(GateHalfWidth, -.2f), new(GateHalfWidth, 3.6f),
                new(2.5f, 4.35f), new(-2.5f, 4.35f), new(-GateHalfWidth, 3.6f));
            var window = mesh.RoundedOutline(.2f, new(-.75f, 1.7f), new(.75f, 1.7f), new(.75f, 3.2f), new(-.75f, 3.2f));
            mesh.Paint = red;
            mesh.AddExtruded(wall, thickness: .4f, edgeRadius: .08f, gate, window.At(-WindowOffset, 0), window.At(WindowOffset, 0));
        }

        void DrawBoards()
        {
            mesh.Paint = red.Mix(Palette.Night, .12f);
            for (int x = -6; x <= 6; x++)
            {
                bool isBesideGate = MathF.Abs(x) > 3.4f;
                if (isBesideGate) mesh.AddBox(x, EavesHeight / 2, -.21f, new(.05f, EavesHeight - .3f, .04f), edgeRadius: .01f, steps: 1);
            }
        }

        void DrawGateFrame()
        {
            mesh.Paint = cream;
            mesh.ForBothSides(GateHalfWidth + .12f, x => mesh.AddBox(x, 1.85f, -.25f, new(.3f, 3.7f, .2f), edgeRadius: .08f));
            mesh.AddBox(0, 4.5f, -.25f, new(5.4f, .3f, .2f), edgeRadius: .08f);
        }

        void DrawWindowFrames() => mesh.ForBothSides(WindowOffset, x =>
        {
            mesh.AddBox(x, 1.6f, -.28f, new(1.8f, .22f, .3f), edgeRadius: .08f);
            mesh.AddBox(x, 3.3f, -.25f, new(1.7f, .2f, .2f), edgeRadius: .08f);
            mesh.AddBox(x, 2.45f, -.1f, new(.14f, 1.6f, .12f), edgeRadius: .04f, steps: 1);
        });

        void DrawRoof()
        {
            // The panels rise from the eaves to the ridge, and extend a little beyond both.
            const float SlopeAngle = 20.6f;
            const float PanelLength = 7.2f;
            mesh.Paint = new Colour(0x5E6C98);
            foreach (int side in stackalloc[] { -1, 1 })
            {
                var centre = new Vector3(side * HalfWidth / 2, (EavesHeight + RidgeHeight) / 2 + .12f, 1.2f);
                using (mesh.PushTransform(centre, roll: -side * SlopeAngle)) mesh.AddBox(new(PanelLength, .34f, 3.6f), edgeRadius: .14f);
            }
        }

        void DrawInterior()
        {
            mesh.Paint = new Colour(0xF2B878).WithGlow(.15f);
            mesh.AddBox(0, 2.2f, 2.6f, new(InteriorWidth, 4.6f, .2f), edgeRadius: .02f, steps: 1);
            mesh.Paint = new Colour(0xC8A488);
            mesh.AddBox(0, .03f, 1.3f, new(InteriorWidth, .06f, 2.6f), edgeRadius: .01f, steps: 1);
        }

        void DrawWorkbench()
        {
            mesh.Paint = wood;
            mesh.AddBox(1.7f, 1.25f, 2.1f, new(2.6f, .2f, .9f), edgeRadius: .06f);
            mesh.ForBothSides(1.1f, x => mesh.AddBox(1.7f + x, .6f, 2.1f, new(.2f, 1.2f, .7f), edgeRadius: .05f, steps: 1));
            // Toolbox with a handle.
            mesh.Paint = Palette.Ocean;
            mesh.AddBox(1.5f, 1.6f, 2.1f, new(.9f, .5f, .5f), edgeRadius: .1f);
            mesh.Paint = Palette.Honey;
            mesh.AddBox(1.5f, 1.95f, 2.1f, new(.5f, .12f, .12f), edgeRadius: .05f, steps: 1);
        }

        void DrawTools()
        {
            foreach (var (x, colour) in new[] { (.6f, Palette.Poppy), (1.4f, Palette.Honey), (2.2f, Palette.Leaf), (2.9f, Palette.Ocean) })
            {
                mesh.Paint = colour;
                mesh.AddBox(x, 3.1f, 2.45f, new(.16f, .9f, .1f), edgeRadius: .05f, steps: 1);
                mesh.Paint = CarBodyShapes.Steel;
                mesh.AddSphere(new(x, 3.62f, 2.42f), new Vector3(.2f, .16f, .08f), detail: 4);
            }
        }

        void DrawSignPlate()
        {
            mesh.Paint = cream;
            using (mesh.PushTransform(SignPosition.Add(z: .3f))) mesh.AddUprightDisc(radius: 1.1f, thickness: .16f);
        }
    }, CollisionShape.Box(new(12.8f, 5.2f, 1), new(0, 2.6f, .4f)));

    /// <summary>Model of the wheel above the workshop's gate, which rotates around the y axis.</summary>
    public static readonly Toy SignWheel = CreateProp("Sign", static mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, roll: 90)) mesh.AddWheel(radius: .86f, thickness: .42f, Palette.Honey);
        // Coloured spokes make the rotation visible.
        mesh.Paint = Palette.Poppy;
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(new Vector3(0, .24f, 0), yaw: i * 60)) mesh.AddBox(new(1, .08f, .12f), edgeRadius: .03f, steps: 1);
    });

    /// <summary>Model of the bunting strung from the workshop roof to both sides of the screen.</summary>
    public static readonly Toy Bunting = CreateProp("Bunting", static mesh =>
    {
        const int FlagCount = 11;
        const int StringSegments = 12;
        Colour[] flagColours = [Palette.Poppy, Palette.Honey, Palette.Leaf, Palette.Sky];
        mesh.ForBothSides(1, side =>
        {
            Vector3[] line = [.. Enumerable.Range(0, StringSegments + 1).Select(i => GetPointOnString(side, i / (float)StringSegments))];
            mesh.Paint = cream;
            mesh.AddTube(radius: .05f, segments: 6, line);
            for (int i = 0; i < FlagCount; i++)
            {
                mesh.Paint = flagColours[i % flagColours.Length];
                using (mesh.PushTransform(GetPointOnString(side, (i + .6f) / FlagCount)))
                    mesh.AddExtruded(mesh.RoundedOutline(.05f, new(-.4f, 0), new(0, -.95f), new(.4f, 0)), thickness: .06f,
                        edgeRadius: .02f);
            }
        });

        // Returns a point on the sagging string of the bunting, which rises towards the edge of the screen.
        static Vector3 GetPointOnString(float side, float progress)
        {
            float rise = 4.4f * progress * progress;
            float sag = 2.2f * MathF.Sin(MathF.PI * progress);
            return new(side * 17 * progress, 7.9f + rise - sag, -.5f);
        }
    });

    /// <summary>Model of a stack of spare tyres.</summary>
    public static readonly Toy TyreStack = new()
    {
        Name = "Tyres",
        Model = Model.Create(static mesh =>
        {
            for (int i = 0; i < 3; i++)
            {
                float x = i % 2 == 0 ? -.08f : .08f;
                using (mesh.PushTransform(new Vector3(x, .3f + .56f * i, 0), roll: 90))
                    mesh.AddWheel(.85f - .05f * i, thickness: .56f, i == 1 ? Palette.Honey : Palette.Milk);
            }
        }),
        CollisionShapes = [CollisionShape.Box(new(1.8f, 1.8f, 1.8f), new(0, .9f, 0))],
    };

    /// <summary>Position of the seat in the <see cref="Tree"/>.</summary>
    public static readonly Vector3 TreeSeatPosition = new(.1f, 3.55f, -1.2f);

    static readonly Model crown = CreateCrown();

    /// <summary>Model of a tree with a swing in a hollow of its crown.</summary>
    public static readonly Toy Tree = new()
    {
        Name = "Climbing tree",
        Model = Model.Create(static mesh =>
        {
            mesh.AddModel(crown);
            DrawTrunk(mesh);
            DrawSwing(mesh);
            DrawCherries(mesh);
        }),
        CollisionShapes = [CollisionShape.Sphere(2.4f, new(0, 5, .6f)), CollisionShape.Box(new(1, 3, 1), new(0, 1.5f, .2f))],
    };

    static Toy CreateProp(string name, Action<MeshBuilder> draw, params CollisionShape[] solids) =>
        new() { Name = name, Model = Model.Create(draw), CollisionShapes = solids };

    static void DrawTyres(MeshBuilder mesh)
    {
        foreach (var (x, y, rim) in new[] { (-.75f, -.6f, Palette.Milk), (.75f, -.6f, Palette.Honey), (0, .7f, Palette.Poppy) })
            using (mesh.PushTransform(new Vector3(x, y, 0), yaw: 90)) mesh.AddWheel(radius: .72f, thickness: .5f, rim);
    }

    /// <summary>Creates the model of the tree's crown, with a hollow for the seat.</summary>
    static Model CreateCrown()
    {
        Vector3[] outerLeaves = [.. Sdf.PointsOnSphere(13).Select(static direction => direction * new Vector3(1.75f, 1.5f, 1.3f))];
        var foliage = Sdf.SphereCluster(radius: 1, blendDistance: .5f, outerLeaves).UnionWith(.4f, Sdf.Ellipsoid(1.9f, 1.7f, 1.5f));
        var hollow = Sdf.Box(1.35f, 1.5f, 1.3f, cornerRadius: .9f).At(.1f, -.1f, -1.85f);
        // There are also leaves behind the seat, because a smooth hollow would look like a shell.
        Vector3[] innerLeaves =
            [.. Sdf.PointsOnSphere(16).Select(static direction => new Vector3(1.5f * direction.X, 1.5f * direction.Y, -.25f))];
        var shape = foliage.SubtractedBy(1.2f, hollow)
            .UnionWith(.15f, Sdf.SphereCluster(radius: .55f, blendDistance: .12f, innerLeaves)).At(0, 5, 0);
        var shadedArea = Sdf.Box(1.45f, 1.6f, 1.4f, cornerRadius: .95f).At(.1f, 4.9f, -1.75f);
        return ShapeMesher.Build(shape, new Colour(0x6DBB5A).WithGloss(.1f), [new(shadedArea, new Colour(0x5CAA54).WithGloss(.1f))]);
    }

    static void DrawTrunk(MeshBuilder mesh)
    {
        mesh.Paint = wood;
        mesh.AddTube(10, static t => .62f - .25f * MathF.Sin(MathF.PI * MathF.Min(t * .8f, 1)), new(0, -.1f, .2f), new(.05f, 1.4f, .15f),
            new(-.05f, 2.8f, .1f), new(0, 4, .1f));
    }

    static void DrawSwing(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        mesh.AddBox(.1f, 3.45f, -1.1f, new(2.3f, .2f, 1.5f), edgeRadius: .07f);
        mesh.Paint = cream;
        mesh.ForBothSides(.9f, x => mesh.AddTube(radius: .05f, segments: 6, new(x + .1f, 3.5f, -1.6f), new(x * .95f + .1f, 6.5f, 0)));
    }

    static void DrawCherries(MeshBuilder mesh)
    {
        Vector3[] positions =
            [new(-1.9f, 5.7f, -.9f), new(1.85f, 6, -.9f), new(-1.5f, 3.9f, -.9f), new(2.2f, 4.5f, -.8f), new(.2f, 7.1f, -1)];
        mesh.Paint = Palette.Poppy;
        foreach (var position in positions) mesh.AddSphere(position, radius: .24f, detail: 5);
    }
}
