using static Toybox.Curves;

namespace Toybox.Toys.Scenery;

/// <summary>Models of the buildings of a small town, which face the camera. Buildings in which people work are open at the front.</summary>
static class Houses
{
    static readonly Paint white = Palette.Milk.WithGloss(.6f);

    static readonly Clip ringing =
        Clip.Loop("Ringing", seconds: 6, (pose, t) => pose.Rotate(Joint.Turret, z: t < 3 ? 26 * SineWave(t, 1) * MathF.Min(3 - t, 1) : 0));

    static readonly Clip scanning = Clip.Loop("Scanning", seconds: 6, (pose, t) => pose.Rotate(Joint.Rotor, y: t * 60));

    static readonly Clip scrubbing = Clip.Loop("Scrubbing", seconds: 2, (pose, t) =>
    {
        pose.RotatePair(Joint.ArmRight, y: t * 360);
        pose.Rotate(Joint.Rotor, z: t * 360);
    });

    static readonly Clip milling = Clip.Loop("Milling", seconds: 12, (pose, t) => pose.Rotate(Joint.Rotor, z: -t * 30));

    /// <summary>Draws a cottage with a chimney, shutters and window boxes. The roof slopes down towards the front.</summary>
    public static void DrawCottage(MeshBuilder mesh, Colour walls, Colour roof, Colour door)
    {
        const float HalfWidth = 3.1f;
        const float Depth = 4;
        const float EavesHeight = 3.4f;
        const float RoofHeight = 2;
        mesh.Paint = walls.WithGloss(.4f);
        var gable = mesh.RoundedOutline(.12f, new(-Depth / 2, 0), new(Depth / 2, 0), new(Depth / 2, EavesHeight),
            new(0, EavesHeight + RoofHeight), new(-Depth / 2, EavesHeight));
        using (mesh.PushTransform(Vector3.Zero, yaw: -90)) mesh.AddExtruded(gable, 2 * HalfWidth, edgeRadius: .12f);
        DrawRoof(mesh, HalfWidth + .35f, Depth, EavesHeight, RoofHeight, roof);
        mesh.Paint = walls.Mix(Palette.Night, .12f).WithGloss(.4f);
        mesh.AddStandingBox(new(2 * HalfWidth + .2f, .32f, Depth + .2f), edgeRadius: .1f);
        using (mesh.PushTransform(1.9f, EavesHeight + .6f, .6f)) DrawChimney(mesh);
        using (mesh.PushTransform(0, .75f, -Depth / 2)) Towns.DrawEntrance(mesh, door);
        foreach (float x in stackalloc[] { -1.95f, 1.95f })
            using (mesh.PushTransform(x, 1.3f, -Depth / 2)) DrawCottageWindow(mesh, door);
    }

    static void DrawCottageWindow(MeshBuilder mesh, Colour shutters)
    {
        const float Width = 1.15f, Height = 1.25f;
        Towns.DrawWindow(mesh, Width, Height);
        DrawShutters(mesh, Width, Height, shutters);
        DrawFlowerBox(mesh, width: 1.35f);
    }

    static void DrawChimney(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy.Mix(Palette.Cocoa, .45f).WithGloss(.4f);
        mesh.AddStandingBox(new(.75f, 1.9f, .75f), edgeRadius: .09f);
        mesh.Paint = Palette.Milk;
        mesh.AddStandingBox(0, 1.8f, 0, new(.95f, .22f, .95f), edgeRadius: .09f);
    }

    /// <summary>Creates a shop with an open front and a counter, behind which the seller stands.</summary>
    /// <param name="wares">Items on the counter and on the shelves.</param>
    public static Toy CreateShop(string name, Colour walls, Colour stripe, Action<MeshBuilder> drawSign, Wares wares)
    {
        const float HalfWidth = 3;
        const float Depth = 3.6f;
        const float Height = 4.9f;
        return new()
        {
            Name = name,
            Model = Model.Create(mesh =>
            {
                DrawWalls(mesh);
                DrawCounter(mesh);
                DrawShelves(mesh);
                mesh.Paint = Palette.Straw.Mix(Palette.Honey, .3f).WithGloss(.2f);
                mesh.AddStandingBox(new(2 * HalfWidth - .6f, .08f, Depth - .4f), edgeRadius: .03f, steps: 1);
                using (mesh.PushTransform(0, 1.2f, -Depth / 2 - .02f)) DrawInRow(mesh, wares.Count, wares.Spacing, wares.Draw);
                using (mesh.PushTransform(0, Height - .18f, -Depth / 2 - .1f)) mesh.AddAwning(2 * HalfWidth + .2f, depth: 1.25f, 9, stripe);
                using (mesh.PushTransform(new Vector3(0, Height + .3f, -.4f), scale: 1.15f)) drawSign(mesh);
            }),
            Sockets =
            [
                new(SocketKind.Stand, new(0, .08f, .35f), new(0, 180, 0), CustomName: "Seller"),
                new(SocketKind.Hold, new(-1.2f, 1.2f, -1.8f), CustomName: "Counter"),
            ],
            Lamps = [(new(0, 3, -2.3f), 2)],
        };

        void DrawWalls(MeshBuilder mesh)
        {
            mesh.Paint = walls.WithGloss(.45f);
            mesh.AddStandingBox(0, 0, Depth / 2 - .15f, new(2 * HalfWidth, Height, .3f), edgeRadius: .1f);
            foreach (float side in stackalloc[] { -1f, 1f })
            {
                mesh.AddStandingBox(side * (HalfWidth - .16f), 0, 0, new(.32f, Height, Depth), edgeRadius: .1f);
                mesh.AddStandingBox(side * (HalfWidth - .35f), 0, -Depth / 2 + .05f, new(.7f, Height, .36f), edgeRadius: .12f);
            }
            mesh.AddStandingBox(0, Height - .7f, -Depth / 2 + .05f, new(2 * HalfWidth, .7f, .36f), edgeRadius: .12f);
            mesh.Paint = white;
            mesh.AddStandingBox(0, Height - .05f, 0, new(2 * HalfWidth + .35f, .4f, Depth + .35f), edgeRadius: .14f);
        }

        void DrawCounter(MeshBuilder mesh)
        {
            mesh.Paint = stripe;
            mesh.AddStandingBox(0, 0, -Depth / 2 + .2f, new(2 * HalfWidth - 1.2f, 1.05f, .7f), edgeRadius: .12f);
            mesh.Paint = white;
            mesh.AddStandingBox(0, 1.02f, -Depth / 2 + .1f, new(2 * HalfWidth - 1, .18f, 1), edgeRadius: .08f);
        }

        void DrawShelves(MeshBuilder mesh)
        {
            // The interior of the shop is bright and luminous, because little light reaches it.
            mesh.Paint = Palette.Carrot.Mix(Palette.Milk, .6f).WithGlow(.35f).WithGloss(.1f);
            mesh.AddStandingBox(0, .1f, Depth / 2 - .34f, new(2 * HalfWidth - .7f, Height - .3f, .1f), edgeRadius: .03f, steps: 1);
            foreach (float x in stackalloc[] { -1.85f, 1.85f })
                using (mesh.PushTransform(x, 2.35f, Depth / 2 - .75f))
                {
                    mesh.Paint = white;
                    mesh.AddStandingBox(new(1.5f, .14f, .7f), edgeRadius: .05f, steps: 1);
                    using (mesh.PushTransform(new Vector3(0, .14f, 0), scale: .8f)) DrawInRow(mesh, count: 2, spacing: .9f, wares.Draw);
                }
        }
    }

    /// <summary>Draws the goods of a shop in a row that is centred on the origin. From a distance, they are left out.</summary>
    static void DrawInRow(MeshBuilder mesh, int count, float spacing, Action<MeshBuilder, int> drawItem)
    {
        if (mesh.Level == DetailLevel.Far) return;
        for (int i = 0; i < count; i++)
            using (mesh.PushTransform((i - (count - 1) / 2f) * spacing, 0, 0)) drawItem(mesh, i);
    }

    /// <summary>Creates a building with a roller door that is large enough for all vehicles, such as a fire station.</summary>
    /// <param name="extras">Draws additional parts of the building.</param>
    public static Toy CreateStation(string name, Colour walls, Colour door, float height, Action<MeshBuilder> extras,
        Action<MeshBuilder>? sign = null)
    {
        const float HalfWidth = 3;
        const float HalfGateWidth = 1.95f;
        const float Depth = 5;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawWalls(mesh);
            DrawTrim(mesh);
            mesh.Paint = Palette.Milk.Mix(Palette.Night, .25f).WithGloss(.3f);
            mesh.AddStandingBox(new(2 * HalfWidth - .5f, .06f, Depth - .3f), edgeRadius: .02f, steps: 1);
            extras(mesh);
            if (sign is not null) using (mesh.PushTransform(0, height + .78f, -Depth / 2 - .28f)) sign(mesh);
        }));
        model.AddBone(Joint.Lid, Joint.Body, new(0, height, -Depth / 2 + .08f));
        model.AddPart(Joint.Lid, Model.Create(DrawDoor));
        Vector3 besideGate = new(HalfWidth - HalfGateWidth, height + 1.5f, Depth);
        return new()
        {
            Name = name,
            RiggedModel = model,
            Controller =
                WorkControllers.CreateOpenable(RideClips.Still, seconds: 1.5f, (pose, open) => pose.Scale(Joint.Lid, 1, 1 - .9f * open, 1)),
            Sockets = [new(SocketKind.Hold, new(0, .06f, .2f), new(0, 180, 0), CustomName: "Parking")],
            CollisionShapes =
            [
                CollisionShape.Box(besideGate, new(-(HalfWidth + HalfGateWidth) / 2, height / 2 + .75f, 0)),
                CollisionShape.Box(besideGate, new((HalfWidth + HalfGateWidth) / 2, height / 2 + .75f, 0)),
                CollisionShape.Box(new(2 * HalfWidth, 1.7f, Depth), new(0, height + .85f, 0)),
            ],
        };

        void DrawWalls(MeshBuilder mesh)
        {
            mesh.Paint = walls.WithGloss(.45f);
            foreach (float side in stackalloc[] { -1f, 1f })
            {
                mesh.AddStandingBox(side * (HalfWidth + HalfGateWidth) / 2, 0, -Depth / 2,
                    new(HalfWidth - HalfGateWidth, height + 1.5f, .5f), edgeRadius: .14f);
                mesh.AddStandingBox(side * (HalfWidth - .17f), 0, 0, new(.34f, height + 1.3f, Depth), edgeRadius: .1f);
            }
            mesh.AddStandingBox(0, height, -Depth / 2, new(2 * HalfWidth, 1.5f, .5f), edgeRadius: .14f);
            mesh.AddStandingBox(0, 0, Depth / 2 - .17f, new(2 * HalfWidth, height + 1.3f, .34f), edgeRadius: .1f, steps: 1);
        }

        void DrawTrim(MeshBuilder mesh)
        {
            mesh.Paint = white;
            mesh.AddStandingBox(0, height + 1.4f, 0, new(2 * HalfWidth + .4f, .36f, Depth + .6f), edgeRadius: .14f);
            mesh.AddStandingBox(0, height - .05f, -Depth / 2 - .1f, new(2 * HalfGateWidth + .5f, .26f, .5f), edgeRadius: .09f);
            foreach (float side in stackalloc[] { -1f, 1f })
                mesh.AddStandingBox(side * (HalfGateWidth + .12f), 0, -Depth / 2 - .1f, new(.26f, height, .5f), edgeRadius: .09f);
        }

        void DrawDoor(MeshBuilder mesh)
        {
            const int Slats = 6;
            for (int i = 0; i < Slats; i++)
            {
                mesh.Paint = door.Mix(Palette.Milk, i % 2 * .1f);
                mesh.AddStandingBox(0, .03f + i * (height - .05f) / Slats - height, 0,
                    new(2 * HalfGateWidth + .1f, (height - .05f) / Slats - .02f, .2f), edgeRadius: .08f);
            }
            mesh.Paint = Bodywork.GlassPaint;
            foreach (float x in stackalloc[] { -1.2f, 0, 1.2f })
                mesh.AddBox(x, (height - .05f) * 3.5f / Slats + .03f - height, -.1f, new(.8f, height / Slats - .28f, .08f),
                    edgeRadius: .03f, steps: 1);
        }
    }

    public static Toy CreateFireStation() =>
        CreateStation("Fire station", Palette.Poppy, Palette.Milk.Mix(Palette.Sky, .3f), height: 5.4f, DrawHoseTower,
            mesh => mesh.AddSymbolPlate(.62f, Palette.Honey, Palette.Poppy, (mesh, radius) => Symbols.CreateDrop(mesh, radius * .8f)));

    /// <summary>Draws the tower in which the hoses of a fire station dry.</summary>
    static void DrawHoseTower(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(4.1f, 0, .6f);
        mesh.Paint = Palette.Poppy.WithGloss(.45f);
        mesh.AddStandingBox(new(2.2f, 8.6f, 2.4f), edgeRadius: .14f);
        using (mesh.PushTransform(0, 8.5f, 0)) DrawBellRoof(mesh);
        foreach (float y in stackalloc[] { 1.6f, 4, 6.3f })
            using (mesh.PushTransform(0, y, -1.2f)) Towns.DrawWindow(mesh, width: .95f, height: 1.2f);
    }

    /// <summary>Draws the top of a fire station's hose tower: a pointed roof on four posts, with a bell below it.</summary>
    static void DrawBellRoof(MeshBuilder mesh)
    {
        mesh.Paint = white;
        mesh.AddStandingBox(new(2.6f, .3f, 2.8f), edgeRadius: .12f);
        foreach (float x in stackalloc[] { -.9f, .9f })
            foreach (float z in stackalloc[] { -1f, 1f }) mesh.AddStandingBox(x, .2f, z, new(.24f, 1.3f, .24f), edgeRadius: .07f, steps: 1);
        mesh.Paint = Palette.Honey;
        mesh.AddRevolved(new(0, .55f, 0), segments: 20, edgeRadius: .05f, new(.55f, 0), new(.4f, .35f), new(.3f, .75f), new(0, .85f));
        mesh.Paint = Palette.Night.Mix(Palette.Ocean, .3f);
        using (mesh.PushTransform(0, 1.45f, 0)) mesh.AddCrystal(radius: 1.95f, height: 1.25f, sides: 4, top: .06f, edgeRadius: .08f);
    }

    public static Toy CreatePoliceStation() => CreateStation("Police station", Palette.Sky, Palette.Ocean, height: 4.6f, mesh =>
    {
        mesh.Paint = Palette.Milk.Mix(Palette.Sky, .3f).WithGloss(.45f);
        mesh.AddStandingBox(-4.6f, 0, .3f, new(3.4f, 5, 4.2f), edgeRadius: .14f);
        mesh.Paint = Palette.Ocean;
        mesh.AddStandingBox(-4.6f, 4.9f, .3f, new(3.8f, .34f, 4.6f), edgeRadius: .14f);
        using (mesh.PushTransform(-4.6f, .75f, -1.8f)) Towns.DrawEntrance(mesh, Palette.Ocean);
        using (mesh.PushTransform(-4.6f, 3.1f, -1.8f)) Towns.DrawWindow(mesh, width: 1.8f, height: 1.2f);
        mesh.AddBeacon(-4.6f, 5.22f, -.8f, Palette.Ocean, size: .45f);
    }, mesh => mesh.AddSymbolPlate(.62f, Palette.Ocean, Palette.Honey, (mesh, radius) => Symbols.CreateStar(mesh, radius * 1.15f)));

    public static Toy CreateGarage(Colour walls, Colour door) =>
        CreateStation("Garage", walls, door, height: 4.5f, DrawTyreStacks, DrawSpanner);

    static void DrawTyreStacks(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night.WithGloss(.4f);
        foreach (float x in stackalloc[] { -2.45f, 2.45f })
            for (int i = 0; i < 3; i++)
                using (mesh.PushTransform(new Vector3(x, .2f + i * .3f, -2.95f), yaw: i * 40))
                    mesh.AddRevolved(segments: 20, edgeRadius: .1f,
                        new(.2f, -.14f), new(.42f, -.14f), new(.42f, .14f), new(.2f, .14f), new(.2f, -.14f));
    }

    static void DrawSpanner(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        using var _ = mesh.PushTransform(Vector3.Zero, roll: 62);
        var spanner = mesh.RoundedOutline(.06f, new(-.11f, -.8f), new(.11f, -.8f), new(.11f, .5f), new(.32f, .68f), new(.3f, 1),
            new(.12f, .88f), new(.12f, .72f), new(-.12f, .72f), new(-.12f, .88f), new(-.3f, 1), new(-.32f, .68f), new(-.11f, .5f));
        mesh.AddExtruded(spanner, thickness: .16f, edgeRadius: .06f);
    }

    /// <summary>Draws a public building with many windows, a wide door under a canopy, and a sign above it.</summary>
    /// <param name="bays">Number of windows side by side.</param>
    public static void DrawPublicBuilding(MeshBuilder mesh, int bays, int storeys, Colour walls, Colour trim, Action<MeshBuilder> drawSign)
    {
        const float BayWidth = 1.75f;
        const float StoreyHeight = 2.5f;
        const float Depth = 3.6f;
        float width = bays * BayWidth + .5f;
        float height = storeys * StoreyHeight + .5f;
        mesh.Paint = walls.WithGloss(.45f);
        mesh.AddStandingBox(new(width, height, Depth), edgeRadius: .16f);
        mesh.Paint = trim.WithGloss(.5f);
        mesh.AddStandingBox(0, height - .06f, 0, new(width + .4f, .36f, Depth + .4f), edgeRadius: .14f);
        for (int storey = 1; storey < storeys; storey++)
            mesh.AddStandingBox(0, storey * StoreyHeight + .32f, 0, new(width + .1f, .16f, Depth + .1f), edgeRadius: .06f, steps: 1);
        int middle = bays / 2;
        for (int storey = 0; storey < storeys; storey++) DrawWindows(storey);
        using (mesh.PushTransform((middle - (bays - 1) / 2f) * BayWidth, 0, -Depth / 2))
        {
            DrawCanopiedDoor(mesh, trim);
            using (mesh.PushTransform(0, height + .3f, .45f)) drawSign(mesh);
        }

        void DrawWindows(int storey)
        {
            for (int i = 0; i < bays; i++)
            {
                bool isDoor = storey == 0 && i == middle;
                if (isDoor) continue;
                using var _ = mesh.PushTransform((i - (bays - 1) / 2f) * BayWidth, storey * StoreyHeight + .78f, -Depth / 2);
                Towns.DrawWindow(mesh, width: 1.25f, height: 1.5f);
            }
        }
    }

    static void DrawCanopiedDoor(MeshBuilder mesh, Colour trim)
    {
        mesh.Paint = white;
        mesh.AddStandingBox(0, 0, -.04f, new(1.75f, 2.35f, .24f), edgeRadius: .08f);
        mesh.Paint = WindowsAndDoors.PanePaint;
        foreach (float x in stackalloc[] { -.37f, .37f })
            mesh.AddStandingBox(x, .1f, -.14f, new(.64f, 2, .1f), edgeRadius: .04f, steps: 1);
        mesh.Paint = trim;
        mesh.AddStandingBox(0, 2.35f, -.55f, new(2.5f, .24f, 1.4f), edgeRadius: .1f);
        foreach (float x in stackalloc[] { -1.1f, 1.1f })
            mesh.AddTube(radius: .08f, segments: 8, new(x, 0, -1.1f), new(x, 2.4f, -1.1f));
    }

    public static Toy CreateHospital() => new()
    {
        Name = "Hospital",
        Lamps = [(new(0, 6.9f, -1.9f), 1.6f)],
        Model = Model.Create(mesh => DrawPublicBuilding(mesh, bays: 5, storeys: 2, Palette.Milk, Palette.Lagoon, DrawHeartSign)),
    };

    static void DrawHeartSign(MeshBuilder mesh)
    {
        mesh.Paint = white;
        mesh.AddStandingBox(0, 0, -.8f, new(2.6f, 2.3f, .5f), edgeRadius: .16f);
        mesh.Paint = Palette.Poppy.WithGlow(.8f, coloured: true);
        using (mesh.PushTransform(0, 1.15f, -1.1f))
            mesh.AddExtruded(Symbols.CreateHeart(mesh, radius: .85f), thickness: .2f, edgeRadius: .08f);
    }

    /// <summary>Creates a school with a bell that rings.</summary>
    public static Toy CreateSchool(Colour walls)
    {
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(
            mesh => DrawPublicBuilding(mesh, bays: 5, storeys: 2, walls, Palette.Milk, DrawBellTower)));
        model.AddBone(Joint.Turret, Joint.Body, new(0, 8.95f, -1.05f));
        model.AddPart(Joint.Turret, Model.Create(DrawBell));
        return new() { Name = "School", RiggedModel = model, Controller = WorkControllers.CreateWorking(RideClips.Still, ringing) };

        void DrawBellTower(MeshBuilder mesh)
        {
            mesh.Paint = walls.WithGloss(.45f);
            mesh.AddStandingBox(0, -.1f, -1.5f, new(2.3f, 1.9f, 1.8f), edgeRadius: .14f);
            using (mesh.PushTransform(new Vector3(0, .95f, -2.48f), scale: .78f)) mesh.AddClock(Palette.Poppy);
            mesh.Paint = white;
            mesh.AddStandingBox(0, 1.75f, -1.5f, new(2.6f, .24f, 2.1f), edgeRadius: .1f);
            foreach (float x in stackalloc[] { -.85f, .85f })
                foreach (float z in stackalloc[] { -2.2f, -.8f })
                    mesh.AddStandingBox(x, 1.9f, z, new(.2f, 1.35f, .2f), edgeRadius: .07f, steps: 1);
            mesh.Paint = Palette.Poppy;
            using (mesh.PushTransform(0, 3.2f, -1.5f)) mesh.AddCrystal(radius: 1.75f, height: 1.1f, sides: 4, top: .06f, edgeRadius: .08f);
        }

        void DrawBell(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Honey;
            mesh.AddRevolved(segments: 22,
                Outline.SmoothOpen(new(.5f, -1), new(.44f, -.85f), new(.32f, -.5f), new(.28f, -.25f), new(0, -.1f)));
            mesh.AddRevolved(segments: 22, edgeRadius: .04f, new(.36f, -1.02f), new(.53f, -1.02f), new(.53f, -.9f), new(.36f, -.9f));
            mesh.AddSphere(new(0, -1.05f, 0), radius: .14f, detail: 4);
        }
    }

    /// <summary>Creates a control tower with a rotating antenna. A controller can stand behind the windows.</summary>
    public static Toy CreateAirportTower(Colour trim)
    {
        const float Height = 6;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawShaft(mesh);
            DrawCabin(mesh);
            using (mesh.PushTransform(0, .75f, -1.62f)) Towns.DrawEntrance(mesh, trim);
        }));
        model.AddBone(Joint.Rotor, Joint.Body, new(0, Height + 3.75f, 0));
        model.AddPart(Joint.Rotor, Model.Create(DrawAntenna));
        return new()
        {
            Name = "Airport tower",
            RiggedModel = model,
            IdleClip = scanning,
            Sockets = [new(SocketKind.Stand, new(0, Height + .1f, -.4f), new(0, 180, 0), CustomName: "Controller")],
            Lamps = [(new(0, Height + 2, -2.6f), 2)],
        };

        void DrawShaft(MeshBuilder mesh)
        {
            mesh.Paint = white;
            mesh.AddRevolved(segments: 26, edgeRadius: .12f,
                new(1.75f, 0), new(1.6f, .5f), new(.95f, 2.2f), new(.95f, Height - 1), new(1.9f, Height), new(0, Height));
            mesh.Paint = trim;
            foreach (float y in stackalloc[] { 2.4f, 3.4f, 4.4f })
                mesh.AddRevolved(new(0, y, 0), segments: 26, edgeRadius: .05f,
                    new(.93f, 0), new(1.04f, 0), new(1.04f, .45f), new(.93f, .45f));
        }

        void DrawCabin(MeshBuilder mesh)
        {
            mesh.Paint = trim;
            mesh.AddRevolved(new(0, Height - .05f, 0), segments: 30, edgeRadius: .1f,
                new(0, 0), new(2.35f, 0), new(2.45f, .85f), new(2.2f, .85f), new(2.1f, .15f), new(0, .15f));
            mesh.Paint = white;
            foreach (var direction in Angle.Directions(8, startAngle: 22.5f))
                mesh.AddTube(radius: .07f, segments: 7, new(direction.X * 2.28f, Height + .7f, direction.Y * 2.28f),
                    new(direction.X * 2.42f, Height + 3.1f, direction.Y * 2.42f));
            mesh.Paint = trim;
            mesh.AddRevolved(new(0, Height + 3.05f, 0), segments: 30, edgeRadius: .16f,
                new(0, 0), new(2.75f, 0), new(2.6f, .36f), new(.6f, .75f), new(0, .75f));
        }

        void DrawAntenna(MeshBuilder mesh)
        {
            mesh.Paint = Bodywork.MetalColour;
            mesh.AddTube(radius: .1f, segments: 8, default, new(0, .7f, 0));
            mesh.Paint = Palette.Honey;
            using (mesh.PushTransform(new Vector3(0, .95f, 0), pitch: -14))
                mesh.AddExtruded(mesh.CreateRoundedRectangle(radius: .12f, -1.1f, -.35f, 1.1f, .35f), thickness: .2f, edgeRadius: .09f);
        }
    }

    /// <summary>Creates a car wash with spinning brushes. Cars drive through it along the x axis.</summary>
    public static Toy CreateCarWash(Colour frame, Colour brushes)
    {
        const float HalfGateWidth = 2.1f, Height = 5.3f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawFrame(mesh);
            DrawDropsAndFoam(mesh);
        }));
        var brush = Model.Create(mesh => DrawBrush(mesh, height: 3.8f, brushes));
        model.AddLimbPair(Joint.ArmRight, Joint.Body, new(1.35f, .4f, HalfGateWidth - .45f), brush);
        model.AddBone(Joint.Rotor, Joint.Body, new(0, Height - .55f, 0));
        model.AddPart(Joint.Rotor, Model.Create(mesh =>
        {
            using (mesh.PushTransform(new Vector3(0, 0, -1.6f), pitch: 90)) DrawBrush(mesh, height: 3.2f, brushes);
        }));
        return new()
        {
            Name = "Car wash",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(RideClips.Still, scrubbing),
            Sockets = [new(SocketKind.Hold, new(0, .08f, -.2f), new(0, 90, 0), CustomName: "Car")],
            CollisionShapes =
            [
                CollisionShape.Box(new(6.2f, .7f, 2 * HalfGateWidth + 1), new(0, Height + .3f, 0)),
                CollisionShape.Box(new(5.8f, Height, .5f), new(0, Height / 2, HalfGateWidth)),
            ],
        };

        void DrawFrame(MeshBuilder mesh)
        {
            mesh.Paint = frame;
            foreach (float x in stackalloc[] { -2.7f, 2.7f })
                foreach (float z in stackalloc[] { -HalfGateWidth, HalfGateWidth })
                    mesh.AddStandingBox(x, 0, z, new(.42f, Height, .42f), edgeRadius: .14f);
            mesh.Paint = white;
            mesh.AddStandingBox(0, Height - .05f, 0, new(6.2f, .6f, 2 * HalfGateWidth + .9f), edgeRadius: .2f);
            mesh.Paint = Palette.Sky.Mix(Palette.Ocean, .3f).WithGloss(.7f);
            mesh.AddStandingBox(new(6.4f, .08f, 2 * HalfGateWidth + .6f), edgeRadius: .03f, steps: 1);
        }

        void DrawDropsAndFoam(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Ocean;
            foreach (var (x, size) in new[] { (-1f, .42f), (0f, .62f), (.95f, .36f) })
                using (mesh.PushTransform(x, Height + .5f + size, -HalfGateWidth))
                    mesh.AddExtruded(Symbols.CreateDrop(mesh, size), thickness: .3f, edgeRadius: .12f);
            mesh.Paint = white;
            foreach (var (x, y, size) in new[] { (-1.75f, .2f, .34f), (-2.2f, .1f, .24f), (1.65f, .2f, .38f), (2.15f, .15f, .25f) })
                mesh.AddSphere(new(x, Height + .5f + y, -HalfGateWidth), size, detail: 5);
        }
    }

    static void DrawBrush(MeshBuilder mesh, float height, Colour colour)
    {
        mesh.Paint = Bodywork.MetalColour;
        mesh.AddTube(radius: .1f, segments: 7, new(0, -.2f, 0), new(0, height + .2f, 0));
        int rings = mesh.Level == DetailLevel.Far ? 1 : 7;
        float ringHeight = height / rings;
        for (int i = 0; i < rings; i++)
        {
            mesh.Paint = colour.Mix(Palette.Milk, i % 2 * .35f).WithGloss(.1f);
            using (mesh.PushTransform(new Vector3(0, (i + .5f) * ringHeight, 0), yaw: i * 25))
            using (mesh.PushTransform(Vector3.Zero, pitch: 90))
                mesh.AddExtruded(Garden.CreatePetals(mesh, count: 8, inner: .42f, outer: .68f), ringHeight - .03f, edgeRadius: .1f);
        }
    }

    /// <summary>Creates a filling station with a fuel pump and a charging point, each with a hose that can be held.</summary>
    public static Toy CreateFillingStation(Colour roof, Colour pump) => new()
    {
        Name = "Filling station",
        Model = Model.Create(mesh => DrawFillingStation(mesh, roof, pump)),
        CollisionShapes =
        [
            CollisionShape.Box(new(8, .9f, 4.6f), new(0, 5.4f, -.6f)),
            CollisionShape.Box(new(3.4f, 2.8f, 1), new(0, 1.5f, 0)),
            CollisionShape.Box(new(.5f, 5, .5f), new(-2.9f, 2.5f, 0)),
            CollisionShape.Box(new(.5f, 5, .5f), new(2.9f, 2.5f, 0)),
        ],
        Sockets =
        [
            new(SocketKind.Hold, new(-1.75f, 1.5f, -.3f), CustomName: "Nozzle"),
            new(SocketKind.Hold, new(1.75f, 1.5f, -.3f), CustomName: "Plug"),
        ],
        Lamps = [(new(0, 4.6f, -1.5f), 2.4f)],
    };

    static void DrawFillingStation(MeshBuilder mesh, Colour roof, Colour pump)
    {
        const float Height = 5;
        mesh.Paint = Palette.Milk.Mix(Palette.Night, .22f).WithGloss(.3f);
        mesh.AddStandingBox(new(7, .2f, 2.4f), edgeRadius: .08f);
        mesh.Paint = white;
        foreach (float x in stackalloc[] { -2.9f, 2.9f }) mesh.AddStandingBox(x, .15f, 0, new(.5f, Height, .5f), edgeRadius: .14f);
        mesh.AddStandingBox(0, Height, -.6f, new(8, .8f, 4.6f), edgeRadius: .25f);
        mesh.Paint = roof;
        mesh.AddStandingBox(0, Height + .22f, -.6f, new(8.1f, .36f, 4.7f), edgeRadius: .12f);
        using (mesh.PushTransform(0, Height + 1.45f, -2.3f))
            mesh.AddSymbolPlate(.8f, roof, Palette.Milk, static (mesh, radius) => Symbols.CreateDrop(mesh, radius * .75f));
        using (mesh.PushTransform(-1.1f, .2f, 0))
            DrawPump(mesh, pump, Symbols.CreateDrop(mesh, radius: .15f), symbolOffset: -.08f, hoseSide: -1);
        using (mesh.PushTransform(1.1f, .2f, 0))
            DrawPump(mesh, Palette.Leaf, CreateLightningBolt(mesh), symbolOffset: 0, hoseSide: 1);
    }

    /// <summary>Draws a fuel pump or a charging point with its hose.</summary>
    /// <param name="symbolOffset">Height of the symbol's origin above the middle of the display.</param>
    /// <param name="hoseSide">-1 for a hose on the left side, 1 for one on the right side.</param>
    static void DrawPump(MeshBuilder mesh, Colour colour, Outline symbol, float symbolOffset, float hoseSide)
    {
        mesh.Paint = colour;
        mesh.AddStandingBox(new(1.15f, 2.5f, .8f), edgeRadius: .2f);
        mesh.Paint = white;
        mesh.AddStandingBox(0, 1.45f, -.38f, new(.85f, .7f, .12f), edgeRadius: .06f);
        mesh.Paint = Palette.Honey.WithGlow(.8f, coloured: true);
        using (mesh.PushTransform(0, 1.8f + symbolOffset, -.47f)) mesh.AddExtruded(symbol, thickness: .08f, edgeRadius: .03f);
        DrawHose(mesh, hoseSide);
    }

    static Outline CreateLightningBolt(MeshBuilder mesh) => mesh.RoundedOutline(.02f,
        new(-.08f, -.28f), new(.16f, .06f), new(.02f, .06f), new(.1f, .28f), new(-.16f, -.04f), new(-.02f, -.04f));

    /// <summary>Draws the hose of a fuel pump or a charging point, with its nozzle.</summary>
    /// <param name="side">-1 for the left side of the pump, 1 for the right side.</param>
    static void DrawHose(MeshBuilder mesh, float side)
    {
        mesh.Paint = Palette.Night;
        mesh.AddTube(radius: .07f, segments: 7, new(side * .5f, 2, 0), new(side * .95f, 1.7f, -.1f), new(side * .9f, .6f, -.15f),
            new(side * .68f, .7f, -.2f), new(side * .66f, 1.2f, -.25f));
        mesh.AddBox(side * .68f, 1.35f, -.3f, new(.2f, .42f, .3f), edgeRadius: .08f);
    }

    /// <summary>Creates a windmill with rotating sails.</summary>
    public static Toy CreateWindmill(Colour walls, Colour roof, Colour cloth)
    {
        const float Scale = 1.7f;
        var model = Bodywork.CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            using (mesh.PushTransform(Vector3.Zero, scale: Scale)) mesh.AddMillTower(walls, roof);
            using (mesh.PushTransform(0, 3.9f, -1.55f)) Towns.DrawRoundWindow(mesh);
        }));
        model.AddBone(Joint.Rotor, Joint.Body, new Vector3(0, 3.5f, -1.25f) * Scale);
        model.AddPart(Joint.Rotor, Model.Create(mesh =>
        {
            using (mesh.PushTransform(Vector3.Zero, scale: Scale)) mesh.AddMillSails(cloth);
        }));
        return new()
        {
            Name = "Windmill",
            RiggedModel = model,
            IdleClip = milling,
            CollisionShapes = [CollisionShape.Capsule(radius: 1.8f, height: 7.5f, new(0, 3.75f, 0))],
        };
    }

    static void DrawRoof(MeshBuilder mesh, float halfWidth, float depth, float eaves, float rise, Colour roof)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, yaw: -90);
        mesh.Paint = roof.WithGloss(.5f);
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            Vector2 foot = new(side * (depth / 2 + .45f), eaves - .42f);
            Vector2 top = new(0, eaves + rise - .02f);
            Vector2 up = new(0, .42f);
            mesh.AddExtruded(mesh.RoundedOutline(.14f, foot, top, top + up, foot + up), 2 * halfWidth, edgeRadius: .14f);
        }
    }

    static void DrawShutters(MeshBuilder mesh, float width, float height, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.5f);
        foreach (float side in stackalloc[] { -1f, 1f })
            mesh.AddStandingBox(side * (width / 2 + .27f), 0, -.06f, new(.42f, height, .14f), edgeRadius: .05f);
    }

    static void DrawFlowerBox(MeshBuilder mesh, float width)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .3f).WithGloss(.4f);
        mesh.AddStandingBox(0, -.42f, -.26f, new(width, .3f, .36f), edgeRadius: .08f);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = Palette.Leaf;
        mesh.AddBox(0, -.14f, -.26f, new(width - .1f, .2f, .3f), edgeRadius: .09f, steps: 1);
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Blossom, Palette.Milk];
        for (int i = 0; i < 4; i++)
        {
            mesh.Paint = colours[i];
            mesh.AddSphere(new((i - 1.5f) * width / 4, -.02f, -.32f), radius: .14f, detail: 4);
        }
    }
}
