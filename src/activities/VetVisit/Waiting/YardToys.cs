namespace Mobbi.AtTheVet;

/// <summary>
/// Models of the vet's yard: the dog with the slide, the clock tower, the practice, the tree, the rides and the box of treats.
/// </summary>
static class YardToys
{
    /// <summary>Position of the step to the slide, relative to the dog whose tongue is the slide.</summary>
    public static readonly Vector3 SlideStep = new(-2.7f, 1.1f, -.5f);

    /// <summary>Position where figures wait before they slide down, relative to the dog whose tongue is the slide.</summary>
    public static readonly Vector3 SlideTop = new(0, 1.85f, -.3f);

    /// <summary>Control points of the Bézier curve along which figures slide, relative to the dog whose tongue is the slide.</summary>
    public static readonly Vector3[] SlideCurve = [new(0, 1.9f, -.9f), new(0, 1.75f, -1.9f), new(0, .3f, -1.7f), new(0, .3f, -2.9f)];

    /// <summary>Positions on the balcony of the clock tower on which pets sit, relative to the tower's foot.</summary>
    public static readonly Vector3[] TowerPerches = [new(-.75f, 4.35f, -1.2f), new(.75f, 4.35f, -1.2f)];
    /// <summary>Position on the tip of the clock tower on which a bird sits, relative to the tower's foot.</summary>
    public static readonly Vector3 TowerTipPerch = new(0, 9.55f, 0);

    /// <summary>
    /// Positions on the tree on which pets sit, relative to the tree's foot, in this order: for pets on two legs, for pets on four legs,
    /// and for birds.
    /// </summary>
    public static readonly Vector3[] TreePerches = [new(-1, 4.6f, -.95f), new(1, 4.35f, -.95f), new(0, 5.35f, -.2f)];

    static readonly Colour fur = new(0xF0B060);
    static readonly Colour lightFur = fur.Mix(Palette.Milk, .55f);
    static readonly Colour darkFur = new(0xB8743C);
    static readonly Colour mouthColour = new(0xA03048);
    static readonly Colour tongueColour = new(0xFF8CA0);
    static readonly Colour brickColour = new(0xE8A896);
    static readonly Colour lightBlue = new(0x9CD2F0);
    static readonly Colour cream = new(0xFFF2DC);

    public static Toy Dog { get; } = SvgPictures.CreateToy("Dog slide", DrawDog);
    public static Toy Tower { get; } = SvgPictures.CreateToy("Clock tower", DrawTower);
    public static Toy Practice { get; } = SvgPictures.CreateToy("Practice", DrawPractice);
    public static Toy Tree { get; } = SvgPictures.CreateToy("Tree in a tub", DrawTree);
    public static Toy TreatsBox { get; } = SvgPictures.CreateToy("Box of treats", DrawTreatsBox);

    static readonly Toy duck = SvgPictures.CreateToy("Duck to ride", static mesh => DrawRide(mesh, Palette.Honey, DrawDuckHead));
    static readonly Toy fish = SvgPictures.CreateToy("Fish to ride", static mesh => DrawRide(mesh, Palette.Lagoon, DrawFishHead));

    /// <summary>Configures the particle system of the leaves that fall when the tree is shaken.</summary>
    public static void ConfigureFallingLeaves(ParticleSystem system)
    {
        ParticleEffect.Confetti.Configure(system);
        system.Bursts.Clear();
        system.PlaysOnStart = false;
        system.Loops = true;
        system.Rate = 16;
        system.Shape = EmissionShape.Cone(angle: 70, radius: 1);
        system.Speed = (.4f, 1.4f);
        system.StartColourChoices = [Palette.Leaf, Palette.Lime];
    }

    /// <summary>Returns the model of a spring rider, an animal on a spring that children can ride.</summary>
    /// <param name="isFish">True for a fish, false for a duck.</param>
    public static Toy GetRide(bool isFish) => isFish ? fish : duck;

    static void DrawDog(MeshBuilder mesh)
    {
        DrawDogHead(mesh);
        foreach (float side in (float[])[-1, 1])
        {
            DrawDogHeadSide(mesh, side);
            DrawDogEye(mesh, side);
            DrawDogPaw(mesh, side);
        }
        DrawDogForeheadAndNose(mesh);
        DrawDogChin(mesh);
        DrawSlideStep(mesh);
        DrawTongue(mesh);
    }

    static void DrawDogHead(MeshBuilder mesh)
    {
        mesh.SetPaint(fur).AddSphere(new(0, 4.5f, 1.5f), new Vector3(2.9f, 2.45f, 1.9f), detail: 16);
        mesh.SetPaint(mouthColour).AddSphere(new(0, 3.1f, .35f), new Vector3(1.75f, 1.75f, .5f), detail: 12);
    }

    // Draws one side of the dog's head: the muzzle, the lips, which hang down beside the mouth, and the ear.
    static void DrawDogHeadSide(MeshBuilder mesh, float side)
    {
        DrawDogMuzzle(mesh, side);
        DrawDogJowl(mesh, side);
        DrawDogEar(mesh, side);
    }

    static void DrawDogMuzzle(MeshBuilder mesh, float side) =>
        mesh.SetPaint(lightFur).AddSphere(new(side * 1.05f, 4.85f, -.15f), new Vector3(1.25f, .8f, .8f), detail: 12);

    static void DrawDogJowl(MeshBuilder mesh, float side) =>
        mesh.SetPaint(fur).AddSphere(new(side * 2.05f, 3.1f, .6f), new Vector3(.75f, 1.7f, .9f), detail: 11);

    static void DrawDogEar(MeshBuilder mesh, float side) =>
        mesh.SetPaint(darkFur).AddSphere(new(side * 2.95f, 4.3f, 1.3f), new Vector3(.62f, 1.9f, 1), detail: 12);

    static void DrawDogEye(MeshBuilder mesh, float side)
    {
        mesh.SetPaint(Palette.Milk).AddSphere(new(side * 1.1f, 6, -.05f), new Vector3(.55f, .62f, .3f), detail: 9);
        mesh.SetPaint(Palette.Night).AddSphere(new(side * 1.02f, 5.95f, -.28f), new Vector3(.32f, .4f, .16f), detail: 8);
        mesh.SetPaint(Palette.Milk).AddSphere(new(side * 1.02f + .12f, 6.1f, -.42f), radius: .11f, detail: 4);
    }

    static void DrawDogPaw(MeshBuilder mesh, float side)
    {
        mesh.SetPaint(fur).AddSphere(new(side * 3, .5f, -1), new Vector3(.85f, .55f, 1.15f), detail: 9);
        for (int toe = -1; toe <= 1; toe++)
        {
            Vector3 position = new(side * 3 + toe * .45f, .42f, -1.95f + .08f * toe * toe);
            mesh.SetPaint(lightFur).AddSphere(position, new Vector3(.25f, .3f, .25f), detail: 6);
        }
    }

    static void DrawDogForeheadAndNose(MeshBuilder mesh)
    {
        mesh.SetPaint(darkFur).AddSphere(new(0, 6.75f, .9f), new Vector3(1.2f, .5f, 1.1f), detail: 9);
        mesh.SetPaint(Palette.Night).AddSphere(new(0, 5.42f, -.75f), new Vector3(.72f, .48f, .42f), detail: 10);
        mesh.SetPaint(Palette.Milk).AddSphere(new(.2f, 5.6f, -1.08f), new Vector3(.18f, .1f, .08f), detail: 4);
    }

    // Draws the dog's chin, which lies on the ground.
    static void DrawDogChin(MeshBuilder mesh) =>
        mesh.SetPaint(lightFur).AddSphere(new(0, .95f, .2f), new Vector3(2.3f, .95f, 1.15f), detail: 12);

    static void DrawSlideStep(MeshBuilder mesh) => mesh.SetPaint(Palette.Leaf).AddRevolved(SlideStep with { Y = 0 }, segments: 24,
        edgeRadius: .12f, new(0, 0), new(.75f, 0), new(.75f, SlideStep.Y), new(0, SlideStep.Y));

    // Draws the dog's tongue, which is the slide. It consists of tubes side by side, and the outer tubes are raised as rims.
    static void DrawTongue(MeshBuilder mesh)
    {
        const int TubesPerSide = 5;
        const float TubeSpacing = .19f;
        const int SlidePointCount = 15;
        Vector3 startInMouth = new(0, 1.85f, .2f);
        var slidePoints = Enumerable.Range(0, SlidePointCount).Select(static i => GetSlidePoint(i / (SlidePointCount - 1f)));
        Vector3[] path = [startInMouth, .. slidePoints];
        for (int i = -TubesPerSide; i <= TubesPerSide; i++)
        {
            bool isRim = Math.Abs(i) == TubesPerSide;
            float radius = isRim ? .2f : .17f;
            Vector3 offset = new(TubeSpacing * i, isRim ? .04f : -.2f, 0);
            mesh.SetPaint(i == 0 ? tongueColour.Mix(mouthColour, .25f) : tongueColour);
            mesh.AddTube(radius, segments: 8, [.. path.Select(point => point + offset)]);
        }
    }

    static Vector3 GetSlidePoint(float progress) =>
        Paths.WayPath.Bezier.GetPoint(SlideCurve[0], SlideCurve[1], SlideCurve[2], SlideCurve[3], progress);

    static void DrawTree(MeshBuilder mesh)
    {
        DrawTubAndTrunk(mesh);
        DrawTreetop(mesh);
        DrawFruit(mesh);
    }

    static void DrawTubAndTrunk(MeshBuilder mesh)
    {
        mesh.SetPaint(lightBlue)
            .AddRevolved(default, segments: 24, edgeRadius: .1f, new(0, 0), new(.85f, 0), new(1.05f, 1.1f), new(0, 1.1f));
        mesh.SetPaint(new Colour(0x9A6A46)).AddTube(radius: .2f, segments: 8, new(0, 1, 0), new(.08f, 2.2f, 0), new(0, 3.4f, 0));
    }

    static void DrawTreetop(MeshBuilder mesh)
    {
        (Vector3 Position, float Radius)[] tufts =
        [
            (new(-.95f, 3.9f, -.35f), .75f),
            (new(.95f, 3.7f, -.35f), .75f),
            (new(.1f, 4.75f, -.1f), .75f),
            (new(0, 3.4f, -.75f), .7f),
        ];
        mesh.SetPaint(new Colour(0x74C04E)).AddSphere(new(0, 3.9f, 0), new Vector3(1.5f, 1.35f, 1.2f), detail: 13);
        mesh.SetPaint(new Colour(0x86CE5C));
        foreach (var (position, radius) in tufts) mesh.AddSphere(position, radius, detail: 10);
    }

    static void DrawFruit(MeshBuilder mesh)
    {
        Vector2[] positions = [new(-.6f, 4.35f), new(.65f, 4.1f), new(-.1f, 3.5f), new(-1.2f, 3.6f), new(1.15f, 3.4f)];
        mesh.SetPaint(Palette.Poppy);
        foreach (var position in positions) mesh.AddSphere(new(position, -1.15f), radius: .17f, detail: 6);
    }

    static void DrawTreatsBox(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Poppy).AddStandingBox(0, 0, 0, new(2.2f, 1.5f, 1.7f), edgeRadius: .16f);
        DrawLabelWithBone(mesh);
        DrawTreat(mesh, x: -.6f, z: .2f, yaw: 20);
        DrawTreat(mesh, x: 0, z: -.2f, yaw: -40);
        DrawTreat(mesh, x: .6f, z: .1f, yaw: 65);
        DrawTreat(mesh, x: .2f, z: .45f, yaw: 10);
        DrawTreat(mesh, x: -.4f, z: -.45f, yaw: 80);
    }

    static void DrawLabelWithBone(MeshBuilder mesh)
    {
        const float BoneY = .78f;
        const float BoneZ = -.95f;
        mesh.SetPaint(Palette.Milk).AddBox(0, .78f, -.86f, new(1.5f, .9f, .08f), edgeRadius: .2f);
        mesh.SetPaint(Palette.Honey).AddTube(radius: .13f, segments: 8, new(-.32f, BoneY, BoneZ), new(.32f, BoneY, BoneZ));
        foreach (float side in (float[])[-1, 1])
            foreach (float up in (float[])[-1, 1]) mesh.AddSphere(new(side * .4f, BoneY + up * .12f, BoneZ), radius: .17f, detail: 6);
    }

    // Draws a bone that sticks out of the box of treats.
    static void DrawTreat(MeshBuilder mesh, float x, float z, float yaw)
    {
        using var _ = mesh.PushTransform(new Vector3(x, 1.55f, z), yaw: yaw, roll: 12);
        mesh.SetPaint(new Colour(0xE8B070)).AddTube(radius: .12f, segments: 6, new(-.3f, 0, 0), new(.3f, 0, 0));
        foreach (float side in (float[])[-1, 1]) mesh.AddSphere(new(side * .36f, .03f, 0), radius: .18f, detail: 5);
    }

    static void DrawTower(MeshBuilder mesh)
    {
        DrawTowerSteps(mesh);
        DrawTowerWalls(mesh);
        DrawTowerBalcony(mesh);
        DrawTowerClockAndRoof(mesh);
    }

    static void DrawTowerSteps(MeshBuilder mesh)
    {
        mesh.SetPaint(cream).AddStandingBox(0, 0, -.2f, new(5, .55f, 3.4f), edgeRadius: .12f);
        mesh.AddStandingBox(0, .55f, -.2f, new(4.6f, .6f, 2.6f), edgeRadius: .12f);
    }

    static void DrawTowerWalls(MeshBuilder mesh)
    {
        const float BrickSpacing = .72f;
        const float RowHeight = .36f;
        // The balcony covers the rows between these.
        int[] rowsBesideBalcony = [0, 1, 2, 3, 6, 7, 8];
        mesh.SetPaint(brickColour).AddStandingBox(0, 1.1f, 0, new(2.5f, 6.2f, 2.2f), edgeRadius: .14f);
        mesh.SetPaint(brickColour.Mix(Palette.Milk, .2f));
        foreach (int row in rowsBesideBalcony)
        {
            for (int column = -1; column <= 1; column++)
            {
                bool hasLightBrick = (row + column) % 2 == 0;
                if (!hasLightBrick) continue;
                mesh.AddBox(column * BrickSpacing, 1.7f + row * RowHeight, -1.09f, new(.56f, .2f, .06f), edgeRadius: .03f);
            }
        }
    }

    static void DrawTowerBalcony(MeshBuilder mesh)
    {
        mesh.SetPaint(cream).AddStandingBox(0, 4.05f, -.55f, new(3.5f, .3f, 2.6f), edgeRadius: .08f);
        mesh.SetPaint(lightBlue);
        for (int bar = -3; bar <= 3; bar++) mesh.AddStandingBox(bar * .54f, 4.35f, -1.75f, new(.14f, .5f, .1f), edgeRadius: .04f);
        mesh.SetPaint(cream).AddBox(0, 4.9f, -1.75f, new(3.5f, .14f, .16f), edgeRadius: .05f);
    }

    static void DrawTowerClockAndRoof(MeshBuilder mesh)
    {
        mesh.SetPaint(cream).AddStandingBox(0, 7.2f, 0, new(3, .35f, 2.7f), edgeRadius: .1f);
        using (mesh.PushTransform(new Vector3(0, 6.05f, -1.1f), scale: 1.12f)) mesh.AddClock(lightBlue);
        mesh.SetPaint(lightBlue).AddRevolved(new(0, 7.5f, 0), segments: 4, edgeRadius: .1f, new(0, 0), new(2, 0), new(0, 2));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 9.45f, 0), radius: .2f, detail: 6);
    }

    static void DrawPractice(MeshBuilder mesh)
    {
        DrawPracticeWalls(mesh);
        DrawDoorway(mesh);
        DrawPracticeCornice(mesh);
        DrawLitWindow(mesh);
        DrawAwning(mesh);
        DrawPawSign(mesh);
    }

    // Draws the walls of the vet's practice as blocks around the open doorway.
    static void DrawPracticeWalls(MeshBuilder mesh)
    {
        mesh.SetPaint(brickColour).AddStandingBox(-2.6f, 0, .4f, new(2.6f, 7.6f, .8f), edgeRadius: .1f);
        mesh.AddStandingBox(3.9f, 0, .4f, new(5.2f, 7.6f, .8f), edgeRadius: .1f);
        mesh.AddStandingBox(0, 4.3f, .4f, new(2.8f, 3.3f, .8f), edgeRadius: .1f);
    }

    static void DrawDoorway(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0x5E3A44)).AddStandingBox(0, 0, 1.2f, new(3.2f, 4.6f, .2f), edgeRadius: .05f);
        mesh.SetPaint(cream).AddStandingBox(-1.35f, 0, -.05f, new(.28f, 4.4f, .3f), edgeRadius: .08f);
        mesh.AddStandingBox(1.35f, 0, -.05f, new(.28f, 4.4f, .3f), edgeRadius: .08f);
        mesh.AddStandingBox(0, 4.3f, -.05f, new(3, .3f, .34f), edgeRadius: .08f);
    }

    static void DrawPracticeCornice(MeshBuilder mesh) =>
        mesh.SetPaint(cream).AddStandingBox(1.3f, 7.5f, .3f, new(10.8f, .4f, 1.3f), edgeRadius: .1f);

    static void DrawLitWindow(MeshBuilder mesh) =>
        mesh.SetPaint(new Colour(0xFFE9A8)).AddBox(-2.9f, 5.9f, -.03f, new(2.4f, 1.9f, .06f), edgeRadius: .04f);

    static void DrawAwning(MeshBuilder mesh)
    {
        const float StripeWidth = .5f;
        for (int stripe = 0; stripe < 7; stripe++)
        {
            using var _ = mesh.PushTransform(new Vector3(-1.5f + StripeWidth * stripe, 5.15f, -.5f), pitch: 24);
            mesh.SetPaint(stripe % 2 == 0 ? lightBlue : Palette.Milk).AddBox(0, 0, 0, new(StripeWidth, .14f, 1.5f), edgeRadius: .05f);
        }
    }

    static void DrawPawSign(MeshBuilder mesh)
    {
        mesh.SetPaint(cream).AddExtruded(Outline.Circle(new(0, 6.45f), radius: .85f, segments: 28), thickness: .3f, edgeRadius: .08f);
        mesh.SetPaint(lightBlue).AddSphere(new(0, 6.25f, -.2f), new Vector3(.36f, .3f, .12f), detail: 7);
        for (int toe = 0; toe < 4; toe++)
        {
            float y = toe is 1 or 2 ? 6.82f : 6.62f;
            mesh.AddSphere(new(-.42f + .28f * toe, y, -.2f), new Vector3(.13f, .18f, .1f), detail: 6);
        }
    }

    // Draws a spring rider, an animal on a spring that children can ride. The origin is at the upper end of the spring.
    static void DrawRide(MeshBuilder mesh, Colour colour, Action<MeshBuilder, Colour> drawHead)
    {
        DrawSpring(mesh);
        DrawRideBody(mesh, colour);
        drawHead(mesh, colour);
    }

    static void DrawSpring(MeshBuilder mesh)
    {
        const float Bottom = -.78f;
        const float Radius = .32f;
        const float RadiansPerStep = .785f;
        const float RisePerStep = .022f;
        mesh.SetPaint(new Colour(0x9AA6B8));
        mesh.AddRevolved(default, segments: 20, edgeRadius: .05f, new(0, -.9f), new(.75f, -.9f), new(.75f, Bottom), new(0, Bottom));
        mesh.AddTube(radius: .07f, segments: 6, [.. Enumerable.Range(0, 33).Select(GetCoilPoint)]);

        static Vector3 GetCoilPoint(int step)
        {
            float angle = step * RadiansPerStep;
            return new(Radius * MathF.Cos(angle), Bottom + step * RisePerStep, Radius * MathF.Sin(angle));
        }
    }

    // Draws the body of a spring rider with its saddle and handlebar.
    static void DrawRideBody(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddSphere(new(0, .45f, 0), new Vector3(1.05f, .62f, .6f), detail: 12);
        mesh.SetPaint(colour.Mix(Palette.Night, .2f)).AddSphere(new(-.1f, .98f, 0), new Vector3(.55f, .14f, .42f), detail: 8);
        mesh.SetPaint(Palette.Milk).AddTube(radius: .08f, segments: 6, new(.5f, 1.25f, -.55f), new(.5f, 1.25f, .55f));
    }

    // Draws the head of the duck spring rider, and also its wings and tail.
    static void DrawDuckHead(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddSphere(new(.95f, 1.25f, 0), radius: .52f, detail: 10);
        mesh.SetPaint(Palette.Carrot).AddSphere(new(1.5f, 1.15f, 0), new Vector3(.32f, .12f, .26f), detail: 7);
        foreach (float side in (float[])[-1, 1])
        {
            mesh.SetPaint(Palette.Night).AddSphere(new(1.2f, 1.4f, side * .36f), radius: .1f, detail: 5);
            mesh.SetPaint(colour.Mix(Palette.Carrot, .35f)).AddSphere(new(-.1f, .5f, side * .56f), new Vector3(.5f, .3f, .12f), detail: 7);
        }
        mesh.SetPaint(colour).AddSphere(new(-1.05f, .75f, 0), new Vector3(.32f, .3f, .3f), detail: 7);
    }

    // Draws the head of the fish spring rider, and also its fins.
    static void DrawFishHead(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddSphere(new(.7f, .7f, 0), new Vector3(.7f, .62f, .56f), detail: 10);
        mesh.SetPaint(Palette.Blossom).AddSphere(new(1.36f, .55f, 0), new Vector3(.14f, .2f, .22f), detail: 6);
        mesh.SetPaint(Palette.Carrot).AddSphere(new(-1.25f, .85f, 0), new Vector3(.3f, .55f, .12f), detail: 8);
        mesh.AddSphere(new(.1f, 1.1f, 0), new Vector3(.5f, .3f, .08f), detail: 7);
        foreach (float side in (float[])[-1, 1])
        {
            mesh.SetPaint(Palette.Milk).AddSphere(new(.95f, .95f, side * .42f), radius: .19f, detail: 6);
            mesh.SetPaint(Palette.Night).AddSphere(new(1.02f, .96f, side * .56f), radius: .1f, detail: 5);
        }
    }
}
