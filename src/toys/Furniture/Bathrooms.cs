namespace Toybox.Toys.Furniture;

/// <summary>Models of bathroom furniture with taps, doors and lids that open.</summary>
static class Bathrooms
{
    const float BathWaterHeight = 1.12f;

    static readonly Model tub = ShapeMesher.Build(
        Sdf.Box(2.25f, .95f, 1.2f, cornerRadius: .55f).At(0, .95f, 0)
            .IntersectedWith(.15f, Sdf.HalfSpace(Vector3.UnitY, height: 1.35f))
            .UnionWith(.12f, Sdf.Box(2.32f, .11f, 1.27f, cornerRadius: .1f).At(0, 1.35f, 0))
            .SubtractedBy(.15f, Sdf.Box(1.95f, 1.1f, .92f, cornerRadius: .5f).At(0, 1.45f, 0)),
        Paint.Tinted, paintRegions: null, cellSize: .15f);

    /// <summary>Creates a bath with golden feet. Water runs from its tap while the toy is in its open state.</summary>
    public static Toy CreateBath(Colour colour, bool full)
    {
        var model = Bodywork.CreateStandingRig(mesh =>
        {
            using (mesh.PushTransform(0, .12f, 0)) mesh.AddModel(tub, colour);
            DrawBathFeet(mesh.SetPaint(Palette.Honey));
            if (full) DrawBathFoam(mesh.SetPaint(Palette.Milk.WithGloss(.5f)));
        });
        model.AddWaterTap(new(1.2f, 1.5f, 1.1f), height: .85f, reach: .62f, drop: full ? .95f : 1.25f);
        return new()
        {
            Name = "Bath",
            RiggedModel = model,
            Controller = WaterTaps.CreateController(),
            Pieces = full ? [new(CreateBathWater(), new(0, BathWaterHeight, 0))] : [],
            Sockets = [new(SocketKind.Seat, new(-.55f, .58f, 0), new(0, 180, 0), Joint.Body)],
        };
    }

    static void DrawBathFeet(MeshBuilder mesh)
    {
        foreach (float z in stackalloc[] { -.75f, .75f })
            mesh.ForBothSides(1.6f, x =>
            {
                mesh.AddSphere(new(x, .14f, z), radius: .2f, detail: 5);
                mesh.AddSphere(new(x * .96f, .32f, z * .92f), radius: .22f, detail: 5);
            });
    }

    /// <summary>Draws the foam of a bubble bath. There is a gap where a figure sits.</summary>
    static void DrawBathFoam(MeshBuilder mesh)
    {
        const int OuterBubbles = 18, InnerBubbles = 8;
        var random = new Random(6);
        for (int i = 0; i < OuterBubbles + InnerBubbles; i++)
        {
            var direction = Angle.Direction(i * GroundPlan.GoldenAngle);
            var position = direction * (i < OuterBubbles ? .98f : .55f);
            float size = .13f + random.NextSingle() * .15f;
            bool isWhereBatherSits = position.Y > .3f && MathF.Abs(direction.X) < .4f;
            if (isWhereBatherSits) continue;
            mesh.AddSphere(new(position.X * 1.72f, BathWaterHeight + random.NextSingle() * .12f, position.Y * .72f), size, detail: 3);
        }
    }

    /// <summary>Creates the water surface of a bath: a transparent sheet with rounded corners.</summary>
    static Toy CreateBathWater() => new()
    {
        Name = "Water",
        Role = RenderRole.Transparent,
        Opacity = .6f,
        Colour = Palette.Sky.Mix(Palette.Milk, .25f),
        CollisionShapes = [],
        Model = Model.Create(mesh => mesh.AddFlatPlate(default,
            mesh.CreateRoundedRectangle(.45f, left: -1.9f, bottom: -.88f, right: 1.9f, top: .88f), thickness: .04f, edgeRadius: .015f)),
    };

    /// <summary>Creates a wash basin with a tap. The animator trigger "Open" turns the water on, and "Close" turns it off.</summary>
    public static Toy CreateBasin(Colour colour)
    {
        var model = Bodywork.CreateStandingRig(mesh =>
        {
            DrawPedestal(mesh.SetPaint(colour));
            using (mesh.PushScale(x: 1.3f)) mesh.DrawAt(new(0, 1.1f, -.05f), DrawBowl);
            mesh.AddStandingBox(0, 1.42f, .62f, new(1.7f, .27f, .5f), edgeRadius: .11f, steps: 3);
        });
        model.AddWaterTap(new(0, 1.66f, .66f), height: .6f, reach: .52f, drop: .68f);
        return new()
        {
            Name = "Wash basin",
            RiggedModel = model,
            Controller = WaterTaps.CreateController(),
            Sockets = [Socket.Hold("Basin", new(0, 1.35f, -.05f)), Socket.Hold("Soap", new(.68f, 1.69f, .6f))],
        };

        static void DrawPedestal(MeshBuilder mesh) => mesh.AddRevolved(segments: 26, edgeRadius: .08f,
            new(0, 0), new(.55f, 0), new(.5f, .14f), new(.26f, .35f), new(.24f, 1), new(.4f, 1.2f), new(0, 1.2f));

        static void DrawBowl(MeshBuilder mesh) => mesh.AddRevolved(segments: 34, edgeRadius: .06f,
            new(0, 0), new(.35f, 0), new(.72f, .4f), new(.78f, .55f), new(.66f, .58f), new(.55f, .4f), new(.2f, .22f), new(0, .2f));
    }

    /// <summary>Creates a toilet whose lid can be opened.</summary>
    public static Toy CreateToilet(Colour colour, Colour seat)
    {
        var model = Bodywork.CreateStandingRig(mesh =>
        {
            using (mesh.PushScale(z: 1.18f)) mesh.DrawAt(new(0, 0, -.1f), mesh => DrawToiletBowl(mesh, colour, seat));
            DrawCistern(mesh, colour);
        });
        model.AddMovingPart(Joint.Lid, new(0, 1.02f, .56f), mesh => DrawToiletLid(mesh.SetPaint(seat.Mix(Palette.Milk, .12f))));
        return new()
        {
            Name = "Toilet",
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .6f, (pose, open) => pose.Rotate(Joint.Lid, x: 98 * open)),
            Sockets = [new(SocketKind.Seat, new(0, .98f, -.1f), new(0, 180, 0), Joint.Body)],
        };
    }

    static void DrawToiletBowl(MeshBuilder mesh, Colour colour, Colour seat)
    {
        Vector2[] outside = [new(0, 0), new(.52f, 0), new(.48f, .15f), new(.42f, .4f), new(.72f, .74f), new(.76f, .86f)];
        Vector2[] inside = [new(.55f, .88f), new(.4f, .62f), new(0, .5f)];
        mesh.SetPaint(colour).AddRevolved(segments: 32, edgeRadius: .07f, [.. outside, .. inside]);
        mesh.SetPaint(Kitchens.Water).AddRevolved(new(0, .56f, 0), segments: 20, edgeRadius: .01f, new(.42f, 0), new(0, .02f));
        mesh.SetPaint(seat);
        using (mesh.PushTransform(0, .93f, 0))
        using (mesh.PushScale(y: .45f)) mesh.AddFlatRing(radius: .63f, thickness: .16f, segments: 30);
    }

    static void DrawCistern(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, 0, .72f, new(.8f, .9f, .6f), edgeRadius: .14f, steps: 3);
        mesh.AddStandingBox(0, .85f, .95f, new(1.5f, 1.2f, .6f), edgeRadius: .15f, steps: 3);
        mesh.AddStandingBox(0, 2, .95f, new(1.62f, .18f, .72f), edgeRadius: .08f);
        mesh.SetPaint(Palette.Honey)
            .AddRevolved(new(0, 2.16f, .95f), segments: 16, edgeRadius: .04f, new(0, 0), new(.16f, 0), new(.15f, .09f), new(0, .1f));
    }

    static void DrawToiletLid(MeshBuilder mesh)
    {
        const float HalfLength = .92f, ShorterHalf = .84f;
        var outline = Angle.Directions(mesh.GetStepCount(32, min: 14))
            .Select(direction => direction * new Vector2(.78f, direction.Y > 0 ? ShorterHalf : HalfLength));
        mesh.AddFlatPlate(new(0, .05f, -.7f), Outline.SmoothClosed([.. outline]), thickness: .12f, edgeRadius: .055f);
    }

    /// <summary>Draws a potty with a heart-shaped hole in its backrest.</summary>
    public static void DrawPotty(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 30, edgeRadius: .07f,
            new(0, 0), new(.62f, 0), new(.52f, .2f), new(.56f, .5f), new(.68f, .6f), new(.64f, .68f), new(.44f, .62f),
            new(.4f, .2f), new(0, .16f));
        var backrest = mesh.RoundedOutline(.25f, new(-.5f, 0), new(.5f, 0), new(.4f, .62f), new(-.4f, .62f));
        var heart = Symbols.CreateHeart(mesh, radius: .14f).At(0, .36f);
        using (mesh.PushTransform(new Vector3(0, .55f, .55f), pitch: 14))
            mesh.AddExtruded(backrest, thickness: .16f, edgeRadius: .07f, heart);
    }

    /// <summary>Creates a wall cabinet with shelves behind a mirrored door.</summary>
    public static Toy CreateCabinet(Colour colour)
    {
        const float LowShelf = .14f, HighShelf = 1.12f;
        var model = Bodywork.CreateStandingRig(mesh =>
        {
            DrawCabinetBody(mesh.SetPaint(colour));
            DrawBottle(mesh, new(-.5f, LowShelf, 0), height: .5f, Palette.Poppy);
            DrawBottle(mesh, new(-.05f, LowShelf, 0), height: .35f, Palette.Honey);
            DrawBottle(mesh, new(.45f, LowShelf, 0), height: .6f, Palette.Sky);
            DrawBottle(mesh, new(-.4f, HighShelf, 0), height: .45f, Palette.Lime);
            DrawBottle(mesh, new(.25f, HighShelf, 0), height: .55f, Palette.Blossom);
        });
        model.AddMovingPart(Joint.DoorRight, new(.92f, .04f, -.33f), mesh => DrawMirrorDoor(mesh, colour));
        return new()
        {
            Name = "Bathroom cabinet",
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) => pose.Rotate(Joint.DoorRight, y: -110 * open)),
            Sockets = [Socket.Hold("Low shelf", new(0, LowShelf, 0)), Socket.Hold("High shelf", new(0, HighShelf, 0))],
        };

        static void DrawBottle(MeshBuilder mesh, Vector3 position, float height, Colour colour) =>
            mesh.SetPaint(colour).AddCylinder(position, radius: .15f, height, edgeRadius: .05f, segments: 14);
    }

    static void DrawCabinetBody(MeshBuilder mesh)
    {
        mesh.ForBothSides(.88f, x => mesh.AddStandingBox(x, 0, 0, new(.14f, 2.1f, .6f), edgeRadius: .06f));
        foreach (float y in stackalloc[] { 0, .98f, 1.96f }) mesh.AddStandingBox(0, y, 0, new(1.9f, .14f, .6f), edgeRadius: .06f);
        mesh.AddStandingBox(0, .05f, .25f, new(1.8f, 2, .1f), edgeRadius: .03f, steps: 1);
    }

    static void DrawMirrorDoor(MeshBuilder mesh, Colour colour)
    {
        const float HalfWidth = .92f, Height = 2.02f;
        using var _ = mesh.PushTransform(-HalfWidth, 0, 0);
        mesh.SetPaint(colour).AddExtruded(CreateOutline(inset: 0), thickness: .14f, edgeRadius: .05f, CreateOutline(inset: .2f));
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .62f)).AddExtruded(CreateOutline(inset: .16f), thickness: .06f, edgeRadius: .02f);
        DrawReflections(mesh.SetPaint(Palette.Milk.WithGloss(.3f)));
        mesh.SetPaint(Palette.Honey).AddSphere(new(-.82f, 1, -.1f), radius: .08f, detail: 4);

        Outline CreateOutline(float inset) =>
            mesh.CreateRoundedRectangle(.12f, left: inset - HalfWidth, bottom: inset, right: HalfWidth - inset, top: Height - inset);

        static void DrawReflections(MeshBuilder mesh)
        {
            foreach (var (x, length) in new[] { (-.25f, .5f), (0f, .75f) })
                using (mesh.PushTransform(new Vector3(x, 1.25f, -.035f), roll: -35))
                    mesh.AddBox(new(.08f, length, .02f), edgeRadius: .008f, steps: 1);
        }
    }
}
