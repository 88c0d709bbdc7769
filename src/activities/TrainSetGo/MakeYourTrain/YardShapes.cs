namespace Mobbi.TrainSetGo;

/// <summary>Models for the building yard. They are paler than the bricks, so that the player's train stands out.</summary>
static class YardShapes
{
    /// <summary>Position of the lever, relative to the loading pillar.</summary>
    public static readonly Vector3 LeverPosition = new(.1f, 3.7f, -.78f);

    /// <summary>Position of the lowest brick in the loading pillar, relative to the pillar.</summary>
    public static readonly Vector3 LoadPosition = new(1.4f, 4.2f, 0);

    /// <summary>Position of the container into which the bricks fall, relative to the loading pillar.</summary>
    public static readonly Vector3 SkipPosition = new(1.4f, .5f, 0);

    static readonly Colour wall = Palette.Plum.Mix(Palette.Sky, .3f).Mix(Palette.Milk, .6f);
    static readonly Colour slate = Palette.Plum.Mix(Palette.Milk, .2f);
    static readonly Colour iron = Palette.Night.Mix(Palette.Milk, .25f);
    static readonly Colour timber = Palette.Cocoa.Mix(Palette.Carrot, .45f);

    /// <summary>Model of an engine shed with two gables side by side, each with a gate.</summary>
    public static readonly Toy Shed = new() { Name = "Engine shed", Model = Model.Create(DrawShed) };

    public static readonly Toy WaterTower = new() { Name = "Water tower", Model = Model.Create(DrawWaterTower) };

    public static readonly Toy Pillar = new() { Name = "Loading pillar", Model = Model.Create(DrawPillar) };

    /// <summary>
    /// Model of the lever of the loading pillar. Its front faces away from the camera, so it has to be turned by 180 degrees.
    /// </summary>
    public static readonly Toy Lever = new()
    {
        Name = "Lever", CollisionShapes = [CollisionShape.Sphere(.9f, new(0, .9f, 0))], Model = Model.Create(DrawLever),
    };

    /// <summary>Position of the outlet, relative to the water tower.</summary>
    public static Vector3 SpoutPosition => new(-2.2f, 3.8f, -.6f);

    static void DrawShed(MeshBuilder mesh) => mesh.ForBothSides(3.5f * Grid.PegSpacing, x =>
    {
        using var _ = mesh.PushTransform(x, 0, 0);
        DrawGable(mesh);
    });

    static void DrawGable(MeshBuilder mesh)
    {
        const float HalfWidth = 3.5f * Grid.PegSpacing;
        const float EavesHeight = 5 * Grid.BrickHeight;
        const float RidgeHeight = EavesHeight + 1.7f;
        const float EavesX = HalfWidth + .25f;
        const float Depth = 3.4f;
        var house = mesh.RoundedOutline(.1f,
            new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, EavesHeight), new(0, RidgeHeight), new(-HalfWidth, EavesHeight));
        var roof = mesh.RoundedOutline(.14f,
            new(-EavesX, EavesHeight - .2f), new(0, RidgeHeight - .05f), new(EavesX, EavesHeight - .2f),
            new(EavesX, EavesHeight + .25f), new(0, RidgeHeight + .45f), new(-EavesX, EavesHeight + .25f));
        mesh.AddWall(width: 7, height: 5, wall, interlock: false);
        using (mesh.PushTransform(0, 0, Depth / 2)) mesh.SetPaint(wall).AddExtruded(house, Depth + .6f, edgeRadius: .08f);
        using (mesh.PushTransform(0, 0, Depth / 2 - .2f))
            mesh.SetPaint(slate.WithGloss(.6f)).AddExtruded(roof, Depth + 1.2f, edgeRadius: .14f);
        DrawGate(mesh);
        using (mesh.PushTransform(0, EavesHeight + .5f, -.32f)) DrawRoundWindow(mesh);
    }

    static void DrawRoundWindow(MeshBuilder mesh)
    {
        const float Radius = .48f;
        mesh.SetPaint(Palette.Milk).AddUprightRing(Radius, thickness: .1f, segments: 18);
        mesh.SetPaint(WindowsAndDoors.PanePaint).AddUprightDisc(Radius, thickness: .05f, edgeRadius: .02f, segments: 18);
    }

    // Adds an arched gate of the engine shed to the mesh, made of planks and with two door knobs.
    static void DrawGate(MeshBuilder mesh)
    {
        const float Radius = 1.75f;
        const float SpringHeight = 2.4f;
        var frameColour = Palette.Milk;
        var doorColour = Palette.Plum.Mix(Palette.Milk, .28f);
        using (mesh.PushTransform(0, 0, -.4f))
            mesh.SetPaint(frameColour).AddExtruded(CreateArch(Radius + .28f), thickness: .3f, edgeRadius: .08f);
        using (mesh.PushTransform(0, 0, -.5f))
            mesh.SetPaint(doorColour.WithGloss(.4f)).AddExtruded(CreateArch(Radius), thickness: .2f, edgeRadius: .05f);
        mesh.SetPaint(slate);
        for (int joint = -2; joint <= 2; joint++)
        {
            float x = joint * Radius / 3;
            float height = SpringHeight + MathF.Sqrt(Radius * Radius - x * x) - .04f;
            float width = joint == 0 ? .1f : .04f;
            mesh.AddStandingBox(x, 0, -.6f, new(width, height, .04f), edgeRadius: .01f, steps: 1);
        }
        mesh.SetPaint(Palette.Honey).ForBothSides(.24f, x => mesh.AddSphere(new(x, 1.9f, -.66f), radius: .11f, detail: 3));

        Outline CreateArch(float radius)
        {
            var curve = Angle.DirectionsBetween(0, 180, mesh.GetStepCount(12, min: 6))
                .Select(direction => new Vector2(0, SpringHeight) + direction * radius);
            return mesh.RoundedOutline(.05f, [new(-radius, 0), new(radius, 0), .. curve]);
        }
    }

    static void DrawWaterTower(MeshBuilder mesh)
    {
        const float TankRadius = 1.35f;
        const float TankBottom = 3.7f;
        const float TankTop = TankBottom + 2;
        const float TankHeight = TankTop - TankBottom;
        DrawTrestle(mesh, TankBottom);
        DrawTank();
        DrawTankRoof();
        DrawSpout();

        void DrawTank()
        {
            using (mesh.PushTransform(0, TankBottom - .2f, 0)) mesh.AddCylinder(TankRadius + .2f, height: .24f);
            mesh.SetPaint(Palette.Sky).AddRevolved(new(0, TankBottom, 0), segments: 24, edgeRadius: .2f,
                new(0, 0), new(TankRadius, 0), new(TankRadius, TankHeight), new(0, TankHeight));
            mesh.SetPaint(Palette.Milk);
            foreach (float y in stackalloc[] { TankBottom + .3f, TankTop - .35f })
                using (mesh.PushTransform(0, y, 0)) mesh.AddFlatRing(TankRadius, thickness: .07f);
            using (mesh.PushTransform(0, TankBottom + .85f, -TankRadius))
                mesh.AddExtruded(Symbols.CreateDrop(mesh, radius: .26f), thickness: .2f, edgeRadius: .05f);
        }

        // The roof has a ball on top.
        void DrawTankRoof()
        {
            mesh.SetPaint(Palette.Poppy).AddRevolved(new(0, TankTop, 0), segments: 24, edgeRadius: .1f,
                new(0, 0), new(TankRadius + .3f, 0), new(.1f, 1), new(0, 1));
            mesh.SetPaint(Palette.Honey).AddSphere(new(0, TankTop + 1.05f, 0), radius: .18f, detail: 4);
        }

        void DrawSpout() => mesh.AddTube(radius: .17f, segments: 8, new(-TankRadius + .1f, TankBottom + .6f, -.3f),
            new(-TankRadius - .5f, TankBottom + .7f, -.5f), new(-TankRadius - .8f, TankBottom + .5f, -.6f), SpoutPosition);
    }

    // Adds the trestle of the water tower to the mesh: four inclined legs, with a diagonal brace on each of the two sides.
    static void DrawTrestle(MeshBuilder mesh, float height)
    {
        mesh.SetPaint(timber.WithGloss(.3f));
        mesh.ForBothSides(1, x => mesh.ForBothSides(1, z => DrawLeg(x, z)));
        mesh.ForBothSides(1,
            x => mesh.AddTube(radius: .08f, segments: 6, new(1.08f * x, .8f, -1.08f), new(-.88f * x, height - .4f, -.88f)));

        void DrawLeg(float x, float z) =>
            mesh.AddTube(radius: .14f, segments: 8, new(1.15f * x, 0, 1.15f * z), new(.85f * x, height, .85f * z));
    }

    static void DrawPillar(MeshBuilder mesh)
    {
        const float Top = 6.7f;
        DrawStripedPost(mesh);
        mesh.SetPaint(Palette.Honey).AddStandingBox(.75f, Top, 0, new(3, .36f, 1.4f), edgeRadius: .14f);
        using (mesh.PushTransform(LeverPosition with { Z = -.58f })) mesh.AddUprightDisc(radius: .5f, thickness: .12f);
        // Two bars of the loading pillar on either side of the stack of bricks.
        mesh.SetPaint(iron);
        mesh.ForBothSides(.55f, x => mesh.AddTube(radius: .06f, segments: 6, LoadPosition + new Vector3(x, -.2f, 0),
            LoadPosition with { X = LoadPosition.X + x, Y = Top }));
        DrawSkip(mesh);
    }

    static void DrawStripedPost(MeshBuilder mesh)
    {
        Vector3 blockSize = new(1.2f, Grid.BrickHeight - Grid.Gap, 1.2f);
        for (int i = 0; i < 7; i++)
        {
            mesh.SetPaint(i % 2 == 0 ? slate : Palette.Milk);
            using (mesh.PushTransform(0, i * Grid.BrickHeight, 0)) mesh.AddStandingBox(blockSize, Grid.EdgeRadius);
        }
    }

    // Adds the geometry of the container into which the bricks of the loading pillar fall.
    static void DrawSkip(MeshBuilder mesh)
    {
        const float Height = 1.7f;
        mesh.SetPaint(Palette.Ocean).AddRevolved(SkipPosition with { Y = 0 }, segments: 18, edgeRadius: .08f,
            new(0, 0), new(.65f, 0), new(.95f, Height), new(.8f, Height), new(.55f, .3f), new(0, .3f));
        using (mesh.PushTransform(SkipPosition with { Y = Height })) mesh.SetPaint(Palette.Milk).AddFlatRing(radius: .88f, thickness: .11f);
    }

    static void DrawLever(MeshBuilder mesh)
    {
        mesh.SetPaint(iron).AddTube(radius: .11f, segments: 8, default, new(0, 1.2f, .1f));
        mesh.AddSphere(default, radius: .24f, detail: 4);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 1.3f, .12f), radius: .38f, detail: 6);
    }
}
