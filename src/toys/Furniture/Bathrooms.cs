using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Furniture;

/// <summary>Models of bathroom furniture with taps, doors and lids that open.</summary>
static class Bathrooms
{
    // Joints of the shower.
    const Joint WaterJoint = Joint.Scoop;
    const Joint LeftTapJoint = Joint.HandLeft;
    const Joint RightTapJoint = Joint.HandRight;

    static readonly Model tub = ShapeMesher.Build(
        Sdf.Box(2.25f, .95f, 1.2f, cornerRadius: .55f).At(0, .95f, 0)
            .IntersectedWith(.15f, Sdf.HalfSpace(Vector3.UnitY, height: 1.35f))
            .UnionWith(.12f, Sdf.Box(2.32f, .11f, 1.27f, cornerRadius: .1f).At(0, 1.35f, 0))
            .SubtractedBy(.15f, Sdf.Box(1.95f, 1.1f, .92f, cornerRadius: .5f).At(0, 1.45f, 0)),
        Paint.Tinted, paintRegions: null, cellSize: .15f);

    /// <summary>Creates a bath with golden feet. Water runs from its tap while the toy is in its open state.</summary>
    public static Toy CreateBath(Colour colour, bool full)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            using (mesh.PushTransform(0, .12f, 0)) mesh.AddModel(tub, colour);
            DrawBathFeet(mesh);
            if (!full) return;
            DrawBathFoam(mesh);
        }));
        Kitchens.AddTap(model, new(1.2f, 1.5f, 1.1f), height: .85f, .62f, full ? .95f : 1.25f);
        return new()
        {
            Name = "Bath", RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .5f, Kitchens.PoseTap),
            Pieces = full ? [new(CreateWaterSurface(halfWidth: 1.9f, .88f), new(0, 1.12f, 0))] : [],
            Sockets = [new(SocketKind.Seat, new(-.55f, .58f, 0), new(0, 180, 0), Joint.Body)],
        };
    }

    static void DrawBathFeet(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey);
        foreach (float z in stackalloc[] { -.75f, .75f })
            mesh.ForBothSides(1.6f, x =>
            {
                mesh.AddSphere(new(x, .14f, z), radius: .2f, detail: 5);
                mesh.AddSphere(new(x * .96f, .32f, z * .92f), radius: .22f, detail: 5);
            });
    }

    static void DrawBathFoam(MeshBuilder mesh)
    {
        // Directions at multiples of this angle, in degrees, are evenly spread around a circle.
        const float GoldenAngle = 137.5f;
        mesh.SetPaint(Palette.Milk.WithGloss(.5f));
        var random = new Random(6);
        for (int i = 0; i < 26; i++)
        {
            var direction = Angle.Direction(i * GoldenAngle);
            float radius = i < 18 ? .98f : .55f;
            float size = .13f + random.NextSingle() * .15f;
            bool isWhereBatherSits = direction.Y * radius > .3f && MathF.Abs(direction.X) < .4f;
            if (isWhereBatherSits) continue;
            mesh.AddSphere(new(direction.X * radius * 1.72f, 1.12f + random.NextSingle() * .12f, direction.Y * radius * .72f),
                size, detail: 3);
        }
    }

    /// <summary>Creates the water surface of a bath: a transparent sheet with rounded corners.</summary>
    static Toy CreateWaterSurface(float halfWidth, float halfDepth) => new()
    {
        Name = "Water",
        Role = RenderRole.Transparent,
        Opacity = .6f,
        Colour = Palette.Sky.Mix(Palette.Milk, .25f),
        CollisionShapes = [],
        Model = Model.Create(mesh =>
        {
            using var _ = mesh.PushTransform(Vector3.Zero, pitch: 90);
            mesh.AddExtruded(
                mesh.RoundedOutline(.45f,
                    new(-halfWidth, -halfDepth), new(halfWidth, -halfDepth), new(halfWidth, halfDepth),
                    new(-halfWidth, halfDepth)),
                thickness: .04f, edgeRadius: .015f);
        }),
    };

    /// <summary>Creates a shower. Its water runs while the toy is in its open state.</summary>
    public static Toy CreateShower(Colour tray, Colour curtain)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawShowerTray(mesh, tray);
            DrawShowerHead(mesh);
            DrawShowerCurtain(mesh, curtain);
        }));
        AddShowerTap(model, LeftTapJoint, x: -.3f, Palette.Poppy);
        AddShowerTap(model, RightTapJoint, x: .3f, Palette.Ocean);
        model.AddBone(WaterJoint, Joint.Body, new(0, 4.1f, .05f), scale: new(HiddenParts.Scale));
        model.AddPart(WaterJoint, Model.Create(DrawShowerWater));
        return new()
        {
            Name = "Shower", RiggedModel = model,
            Sockets = [new(SocketKind.Stand, new(0, .26f, 0), new(0, 180, 0), Joint.Body)],
            // The front of the shower has no collider, so that the player can touch a figure in it.
            CollisionShapes =
            [
                CollisionShape.Box(new(2.7f, .4f, 2.5f), new(0, .2f, 0)),
                CollisionShape.Box(new(2.7f, 4.7f, .3f), new(0, 2.35f, 1.1f)),
            ],
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .5f, (pose, open) =>
            {
                pose.RotatePair(RightTapJoint, z: 90 * open);
                pose.ScaleHiddenPart(WaterJoint, open, open);
            }),
        };
    }

    static void AddShowerTap(RiggedModel model, Joint joint, float x, Colour colour)
    {
        model.AddBone(joint, Joint.Body, new(x, 1.9f, 1.1f));
        model.AddPart(joint, Model.Create(mesh => DrawShowerTap(mesh, colour)));
    }

    static void DrawShowerTray(MeshBuilder mesh, Colour tray)
    {
        Storage.DrawOpenBox(mesh.SetPaint(Palette.Milk), width: 2.7f, height: .4f, depth: 2.5f, thickness: .22f);
        mesh.SetPaint(tray).AddStandingBox(0, .05f, 0, new(2.3f, .2f, 2.1f), edgeRadius: .05f);
    }

    static void DrawShowerHead(MeshBuilder mesh)
    {
        mesh.SetPaint(Kitchens.Steel).AddTube(radius: .08f, segments: 9, new(0, .4f, 1.1f), new(0, 4.2f, 1.1f), new(0, 4.6f, .85f),
            new(0, 4.65f, .2f), new(0, 4.45f, .05f));
        mesh.SetPaint(Palette.Honey).AddRevolved(new(0, 4.1f, .05f), segments: 26, edgeRadius: .05f,
            new(0, 0), new(.55f, 0), new(.5f, .14f), new(.12f, .36f), new(0, .36f));
        mesh.SetPaint(Palette.Night);
        if (mesh.Level == DetailLevel.Near)
            foreach (var (i, direction) in Angle.Directions(10).Index())
                mesh.AddSphere(new(direction.X * .38f, 4.1f, .05f + direction.Y * .38f), radius: .035f, detail: 2);
    }

    static void DrawShowerCurtain(MeshBuilder mesh, Colour curtain)
    {
        mesh.SetPaint(Kitchens.Steel)
            .AddTube(radius: .06f, segments: 8, new(-1.3f, 4.35f, 1.15f), new(-1.3f, 4.35f, -1.1f), new(1.3f, 4.35f, -1.1f));
        mesh.AddTube(radius: .06f, segments: 8, new(1.3f, 4.35f, -1.1f), new(1.3f, 4.35f, 1.15f));
        mesh.SetPaint(Kitchens.Steel).AddTube(radius: .07f, segments: 8, new(-1.3f, .3f, 1.15f), new(-1.3f, 4.35f, 1.15f));
        mesh.AddTube(radius: .07f, segments: 8, new(1.3f, .3f, 1.15f), new(1.3f, 4.35f, 1.15f));
        using (mesh.PushTransform(new Vector3(-1.28f, 4.3f, -.2f), yaw: 90)) mesh.AddCurtain(width: 1.75f, height: 3.6f, curtain, folds: 5);
    }

    static void DrawShowerTap(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddUprightDisc(radius: .17f, thickness: .2f, edgeRadius: .05f, segments: 18);
        mesh.SetPaint(Palette.Milk).AddBox(0, 0, -.22f, new(.24f, .06f, .06f), edgeRadius: .025f, steps: 1);
    }

    static void DrawShowerWater(MeshBuilder mesh)
    {
        mesh.Paint = Kitchens.Water;
        foreach (var (i, direction) in Angle.Directions(9).Index())
            for (int k = 0; k < 5; k++)
            {
                float radius = .34f + k * .07f;
                float y = -.35f - k * .75f - i % 3 * .22f;
                mesh.AddSphere(new(direction.X * radius, y, direction.Y * radius), new Vector3(.045f, .15f, .045f), detail: 3);
            }
    }

    public static Toy CreateBasin(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            mesh.SetPaint(colour).AddRevolved(segments: 26, edgeRadius: .08f,
                new(0, 0), new(.55f, 0), new(.5f, .14f), new(.26f, .35f), new(.24f, 1), new(.4f, 1.2f), new(0, 1.2f));
            using (mesh.PushScale(x: 1.3f))
                mesh.AddRevolved(new(0, 1.1f, -.05f), segments: 34, edgeRadius: .06f,
                    new(0, 0), new(.35f, 0), new(.72f, .4f), new(.78f, .55f), new(.66f, .58f), new(.55f, .4f), new(.2f, .22f),
                    new(0, .2f));
            mesh.AddStandingBox(0, 1.42f, .62f, new(1.7f, .27f, .5f), edgeRadius: .11f, steps: 3);
        }));
        Kitchens.AddTap(model, new(0, 1.66f, .66f), height: .6f, .52f, drop: .68f);
        return new()
        {
            Name = "Wash basin", RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(RideClips.Still, seconds: .5f, Kitchens.PoseTap),
            Sockets =
            [
                new(SocketKind.Hold, new(0, 1.35f, -.05f), ParentJoint: Joint.Body, CustomName: "Basin"),
                new(SocketKind.Hold, new(.68f, 1.69f, .6f), ParentJoint: Joint.Body, CustomName: "Soap"),
            ],
        };
    }

    public static Toy CreateToilet(Colour colour, Colour seat)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawToiletBowl(mesh, colour, seat);
            DrawCistern(mesh, colour);
        }));
        model.AddBone(Joint.Lid, Joint.Body, new(0, 1.02f, .56f));
        model.AddPart(Joint.Lid, Model.Create(mesh => DrawToiletLid(mesh, seat)));
        return new()
        {
            Name = "Toilet", RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .6f, (pose, open) => pose.Rotate(Joint.Lid, x: 98 * open)),
            Sockets = [new(SocketKind.Seat, new(0, .98f, -.1f), new(0, 180, 0), Joint.Body)],
        };
    }

    static void DrawToiletBowl(MeshBuilder mesh, Colour colour, Colour seat)
    {
        using (mesh.PushScale(z: 1.18f))
        {
            mesh.SetPaint(colour).AddRevolved(new(0, 0, -.1f), segments: 32, edgeRadius: .07f,
                new(0, 0), new(.52f, 0), new(.48f, .15f), new(.42f, .4f), new(.72f, .74f), new(.76f, .86f), new(.55f, .88f),
                new(.4f, .62f), new(0, .5f));
            mesh.SetPaint(Kitchens.Water).AddRevolved(new(0, .56f, -.1f), segments: 20, edgeRadius: .01f, new(.42f, 0), new(0, .02f));
            mesh.SetPaint(seat);
            using (mesh.PushTransform(0, .93f, -.1f))
            using (mesh.PushScale(y: .45f)) mesh.AddFlatRing(radius: .63f, thickness: .16f, segments: 30);
        }
    }

    static void DrawCistern(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(0, 0, .72f, new(.8f, .9f, .6f), edgeRadius: .14f, steps: 3);
        mesh.AddStandingBox(0, .85f, .95f, new(1.5f, 1.2f, .6f), edgeRadius: .15f, steps: 3);
        mesh.AddStandingBox(0, 2, .95f, new(1.62f, .18f, .72f), edgeRadius: .08f);
        mesh.SetPaint(Palette.Honey)
            .AddRevolved(new(0, 2.16f, .95f), segments: 16, edgeRadius: .04f, new(0, 0), new(.16f, 0), new(.15f, .09f), new(0, .1f));
    }

    static void DrawToiletLid(MeshBuilder mesh, Colour seat)
    {
        using var _ = mesh.PushTransform(new Vector3(0, .05f, -.7f), pitch: 90);
        var outline = Angle.Directions(mesh.GetStepCount(32, min: 14))
            .Select(direction => new Vector2(direction.X * .78f, direction.Y * .92f + (direction.Y > 0 ? -.08f * direction.Y : 0)));
        mesh.SetPaint(seat.Mix(Palette.Milk, .12f)).AddExtruded(Outline.SmoothClosed([.. outline]), thickness: .12f, edgeRadius: .055f);
    }

    public static void DrawPotty(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 30, edgeRadius: .07f,
            new(0, 0), new(.62f, 0), new(.52f, .2f), new(.56f, .5f), new(.68f, .6f), new(.64f, .68f), new(.44f, .62f),
            new(.4f, .2f), new(0, .16f));
        using (mesh.PushTransform(new Vector3(0, .55f, .55f), pitch: 14))
            mesh.AddExtruded(
                mesh.RoundedOutline(.25f, new(-.5f, 0), new(.5f, 0), new(.4f, .62f), new(-.4f, .62f)),
                thickness: .16f, edgeRadius: .07f,
                Symbols.CreateHeart(mesh, radius: .14f).At(0, .36f));
    }

    /// <summary>Creates a washing machine with clothes that spin behind its round window.</summary>
    public static Toy CreateWashingMachine(Colour colour)
    {
        const float Width = Kitchens.Width;
        const float Height = Kitchens.Height;
        const float Depth = Kitchens.Depth;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(DrawBody));
        model.AddBone(Joint.Rotor, Joint.Body, new(0, .86f, -Depth / 2 + .14f));
        model.AddPart(Joint.Rotor, Model.Create(DrawSpinningClothes));
        model.AddBone(Joint.DoorRight, Joint.Body, new(.74f, .86f, -Depth / 2 - .03f));
        model.AddPart(Joint.DoorRight, Model.Create(DrawPorthole));
        return new()
        {
            Name = "Washing machine", RiggedModel = model,
            Sockets =
            [
                new(SocketKind.Hold, new(0, .5f, -.5f), ParentJoint: Joint.Body, CustomName: "Inside"),
                new(SocketKind.Hold, new(0, Height, 0), ParentJoint: Joint.Body, CustomName: "Top"),
            ],
            Controller = WorkControllers.CreateWorking(RideClips.Still, Clip.Loop("Washing machine", seconds: 2, (pose, t) =>
            {
                pose.Rotate(Joint.Rotor, z: 180 * t);
                pose.Rotate(Joint.Body, z: .6f * Curves.SineWave(t, 6));
            })),
        };

        void DrawBody(MeshBuilder mesh)
        {
            mesh.SetPaint(colour);
            using (mesh.PushTransform(0, 0, -Depth / 2 + .12f))
                mesh.AddExtruded(
                    mesh.RoundedOutline(.1f,
                        new(-Width / 2, .04f), new(Width / 2, .04f), new(Width / 2, Height), new(-Width / 2, Height)),
                    thickness: .24f, edgeRadius: .08f,
                    Outline.Circle(new(0, .86f), radius: .64f, mesh.GetStepCount(32, min: 14)));
            mesh.AddStandingBox(0, .04f, .2f, new(Width - .04f, Height - .06f, Depth - .4f), edgeRadius: .08f);
            DrawControls(mesh);
            using (mesh.PushTransform(0, .86f, -Depth / 2 + .26f))
                mesh.SetPaint(Kitchens.Dark).AddUprightDisc(radius: .66f, thickness: .04f, edgeRadius: .01f, segments: 24);
        }

        void DrawControls(MeshBuilder mesh)
        {
            mesh.SetPaint(Palette.Milk.Mix(Palette.Sky, .35f))
                .AddStandingBox(0, Height - .4f, -Depth / 2 - .01f, new(Width - .14f, .32f, .1f), edgeRadius: .04f);
            using (mesh.PushTransform(.72f, Height - .24f, -Depth / 2 - .06f))
                mesh.SetPaint(Palette.Poppy).AddUprightDisc(radius: .13f, thickness: .12f, edgeRadius: .04f, segments: 18);
            mesh.SetPaint(Palette.Honey);
            for (int i = 0; i < 3; i++)
                mesh.AddSphere(new(-.85f + i * .22f, Height - .24f, -Depth / 2 - .06f), radius: .06f, detail: 3);
        }
    }

    static void DrawSpinningClothes(MeshBuilder mesh)
    {
        Colour[] clothes = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Milk, Palette.Blossom];
        foreach (var (i, direction) in Angle.Directions(5).Index())
            mesh.SetPaint(clothes[i].WithGloss(.1f)).AddMetaballs(
                [new(direction.X * .34f, direction.Y * .34f, 0, .2f),
                    new(direction.X * .34f + .13f, direction.Y * .34f - .05f, 0, .13f),
                    new(direction.X * .34f - .08f, direction.Y * .34f + .12f, 0, .13f)],
                blendDistance: .1f, detail: 5);
    }

    static void DrawPorthole(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(-.74f, 0, 0);
        mesh.SetPaint(Kitchens.Steel).AddUprightRing(radius: .66f, thickness: .11f, segments: 32);
        mesh.SetPaint(Palette.Ocean).AddBox(-.72f, 0, -.08f, new(.16f, .34f, .14f), edgeRadius: .06f);
    }

    /// <summary>Creates a wall cabinet with shelves behind a mirrored door.</summary>
    public static Toy CreateCabinet(Colour colour)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawCabinetBody(mesh, colour)));
        model.AddBone(Joint.DoorRight, Joint.Body, new(.92f, .04f, -.33f));
        model.AddPart(Joint.DoorRight, Model.Create(mesh => DrawMirrorDoor(mesh, colour)));
        return new()
        {
            Name = "Bathroom cabinet", RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: .7f, (pose, open) => pose.Rotate(Joint.DoorRight, y: -110 * open)),
            Sockets =
            [
                new(SocketKind.Hold, new(0, .14f, 0), ParentJoint: Joint.Body, CustomName: "Low shelf"),
                new(SocketKind.Hold, new(0, 1.12f, 0), ParentJoint: Joint.Body, CustomName: "High shelf"),
            ],
        };
    }

    static void DrawCabinetBody(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour);
        mesh.ForBothSides(.88f, x => mesh.AddStandingBox(x, 0, 0, new(.14f, 2.1f, .6f), edgeRadius: .06f));
        foreach (float y in stackalloc[] { 0, .98f, 1.96f }) mesh.AddStandingBox(0, y, 0, new(1.9f, .14f, .6f), edgeRadius: .06f);
        mesh.AddStandingBox(0, .05f, .25f, new(1.8f, 2, .1f), edgeRadius: .03f, steps: 1);
        DrawBottles(mesh);
    }

    static void DrawBottles(MeshBuilder mesh)
    {
        (float X, float Y, float Height, Colour Colour)[] bottles =
        [
            (-.5f, .14f, .5f, Palette.Poppy),
            (-.05f, .14f, .35f, Palette.Honey),
            (.45f, .14f, .6f, Palette.Sky),
            (-.4f, 1.12f, .45f, Palette.Lime),
            (.25f, 1.12f, .55f, Palette.Blossom),
        ];
        foreach (var (x, y, height, colour) in bottles)
            mesh.SetPaint(colour)
                .AddRevolved(new(x, y, 0), segments: 14, edgeRadius: .05f, new(0, 0), new(.15f, 0), new(.15f, height), new(0, height));
    }

    static void DrawMirrorDoor(MeshBuilder mesh, Colour colour)
    {
        const float HalfWidth = .92f, Height = 2.02f;
        using var _ = mesh.PushTransform(-HalfWidth, 0, 0);
        Outline DoorShape(float inset) => mesh.RoundedOutline(.12f,
            new(-HalfWidth + inset, inset), new(HalfWidth - inset, inset), new(HalfWidth - inset, Height - inset),
            new(-HalfWidth + inset, Height - inset));
        mesh.SetPaint(colour).AddExtruded(DoorShape(0), thickness: .14f, edgeRadius: .05f, DoorShape(.2f));
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .62f)).AddExtruded(DoorShape(.16f), thickness: .06f, edgeRadius: .02f);
        mesh.SetPaint(Palette.Milk.WithGloss(.3f));
        foreach (var (x, length) in new[] { (-.25f, .5f), (0f, .75f) })
            using (mesh.PushTransform(new Vector3(x, 1.25f, -.035f), roll: -35))
                mesh.AddBox(new(.08f, length, .02f), edgeRadius: .008f, steps: 1);
        mesh.SetPaint(Palette.Honey).AddSphere(new(-.82f, 1, -.1f), radius: .08f, detail: 4);
    }
}
