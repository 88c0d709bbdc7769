using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleShells;

namespace Toybox.Toys.Vehicles;

/// <summary>Models of spacecraft and a planetary rover.</summary>
static class Spacecraft
{
    /// <summary>Creates a rocket that stands on its fins and faces the camera. Its pilot sits at a large, round window.</summary>
    public static Toy CreateRocket(Colour body, Colour trim)
    {
        const float WindowHeight = 3.95f, WindowZ = -2.2f;
        var model = CreateStandingRig();
        model.AddPart(Joint.Body, CreateHull());
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawFins(mesh);
            DrawNozzle(mesh);
            mesh.Paint = Palette.Honey;
            mesh.AddSphere(new(0, 7.85f, 0), radius: .24f, detail: 5);
        }));
        return new()
        {
            Name = "Rocket",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [new(SocketKind.Seat, new(0, 2.6f, .15f), new(0, 180, 0), Joint.Body)],
            Lamps = [(new(0, WindowHeight, WindowZ), 1.4f)],
        };

        // Creates the hollow hull, with an opening for the window.
        Model CreateHull()
        {
            Shape skin = Sdf.Ellipsoid(1.8f, 3.6f, 1.8f).At(0, 4.15f, 0)
                .IntersectedWith(.25f, Sdf.HalfSpace(-Vector3.UnitY, height: -1.15f));
            Shape window = Sdf.Cylinder(radius: 1, halfHeight: 2, cornerRadius: .05f).Rotated(x: 90).At(0, WindowHeight, WindowZ);
            Shape floor = Sdf.HalfSpace(-Vector3.UnitY, height: -2.55f);
            Shape ceiling = Sdf.HalfSpace(Vector3.UnitY, height: 5.5f);
            Shape cabin = Sdf.Ellipsoid(1.42f, 3.2f, 1.42f).At(0, 4.15f, 0).IntersectedWith(.1f, floor).IntersectedWith(.1f, ceiling);
            PaintRegion[] regions =
            [
                new(Sdf.HalfSpace(-Vector3.UnitY, height: -5.9f), trim.WithGloss(1)),
                new(Sdf.HalfSpace(Vector3.UnitY, height: 1.9f), trim.WithGloss(1)),
                CreateWindowFrame(window, width: .26f, Palette.Honey),
            ];
            return ShapeMesher.Build(skin.SubtractedBy(.05f, cabin).SubtractedBy(.16f, window), body.WithGloss(1), regions, cellSize: .13f);
        }

        static void DrawNozzle(MeshBuilder mesh)
        {
            mesh.Paint = DarkColour;
            mesh.AddRevolved(new(0, .55f, 0), segments: 22, edgeRadius: .06f, new(.9f, 0), new(1, 0), new(.6f, .75f), new(0, .75f));
        }

        void DrawFins(MeshBuilder mesh)
        {
            var fin = mesh.RoundedOutline(.3f,
                new(1, 1.3f), new(2.3f, 0), new(2.75f, 0), new(2.7f, 1.6f), new(1.55f, 3.4f), new(1.2f, 3.4f));
            mesh.Paint = trim;
            for (int i = 0; i < 4; i++)
                using (mesh.PushTransform(Vector3.Zero, yaw: 45 + i * 90))
                    mesh.AddExtruded(fin, thickness: .34f, edgeRadius: .15f);
        }
    }

    /// <summary>Creates a space shuttle with a window for each of its two pilots.</summary>
    public static Toy CreateShuttle(Colour trim)
    {
        const float FloorHeight = 1.15f;
        var model = CreateStandingRig();
        AddHull();
        model.AddPart(Joint.Body, CreateSideViewModel(mesh =>
        {
            DrawWingsAndTail(mesh);
            DrawEngines(mesh);
            DrawLandingGear(mesh);
            mesh.DrawOnBothSides(-1.9f, 2.35f, width: 3.02f, DrawStar);
        }));
        AddWheels();
        return new()
        {
            Name = "Shuttle",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [CreateSeatSocket(2.15f, height: FloorHeight), CreateSeatSocket(.3f, height: FloorHeight, name: "Back seat")],
        };

        void AddHull()
        {
            const float PortholeHeight = 2.5f;
            float[] portholes = [2.3f, .45f];
            Shape[] windows = [.. portholes.Select(z => CreatePorthole(radius: .84f, PortholeHeight, z))];
            WindowRim[] rims = [.. portholes.Select(z => new WindowRim(PortholeHeight, z, Radius: .88f))];
            var solidHull = CreateHullShape();
            var hull = solidHull.HollowOut(thickness: .34f, FloorHeight, windows);
            model.AddPart(Joint.Body, ShapeMesher.Build(hull, Palette.Milk.WithGloss(1), GetPaintRegions(), cellSize: .18f));
            model.AddPart(Joint.Body, CreateWindowRims(solidHull, trim, thickness: .13f, rims));
        }

        static Shape CreateHullShape() => Sdf.Ellipsoid(1.6f, 1.7f, 2.4f).At(0, 2.35f, 2)
            .UnionWith(.5f, Sdf.Box(1.5f, 1.5f, 2.9f, cornerRadius: 1).At(0, 2.3f, -1.4f));

        static PaintRegion[] GetPaintRegions()
        {
            var windscreen = Sdf.Box(1, .4f, 1.5f, cornerRadius: .3f).At(0, 2.95f, 4.9f);
            return
            [
                new(Sdf.HalfSpace(Vector3.UnitY, height: 1.25f), DarkColour.WithGloss(.8f)),
                new(Sdf.HalfSpace(-Vector3.UnitZ, height: -3.85f), DarkColour.WithGloss(.8f)),
                new(windscreen, GlassPaint),
            ];
        }

        void DrawStar(MeshBuilder mesh)
        {
            mesh.Paint = trim;
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .6f), thickness: .14f, edgeRadius: .05f);
        }

        void AddWheels()
        {
            const float Radius = .36f;
            var wheel = Model.Create(mesh => mesh.AddWheel(Radius, thickness: .34f, Palette.Milk));
            model.AddWheels(Joint.WheelBackRight, sideOffset: 1.2f, forwardOffset: -1.8f, Radius, wheel);
            model.AddWheels(Joint.WheelFrontRight, sideOffset: .24f, forwardOffset: 3, Radius, wheel);
        }

        void DrawWingsAndTail(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            Aircraft.DrawWing(mesh, x: -1.6f, y: 1.15f, reach: 4, depth: 4.4f, sweep: .3f, thickness: .3f);
            mesh.Paint = trim;
            var tailFin = mesh.RoundedOutline(.25f, new(-.5f, 0), new(1.4f, 0), new(-.2f, 2.1f), new(-1.1f, 2.1f));
            mesh.AddExtruded(new Vector3(-3.6f, 3.5f, 0), tailFin, thickness: .3f, edgeRadius: .14f);
        }

        void DrawEngines(MeshBuilder mesh)
        {
            mesh.Paint = DarkColour;
            foreach (var (y, z) in new[] { (2.1f, -.7f), (2.1f, .7f), (3.1f, 0f) })
                using (mesh.PushTransform(new Vector3(-4.2f, y, z), roll: 90))
                    mesh.AddRevolved(segments: 20, edgeRadius: .05f,
                        new(0, 0), new(.36f, 0), new(.55f, .65f), new(.44f, .65f), new(.3f, .2f), new(0, .2f));
        }

        void DrawLandingGear(MeshBuilder mesh)
        {
            mesh.Paint = MetalColour;
            foreach (var (x, z) in new[] { (3, 0f), (-1.8f, -1.2f), (-1.8f, 1.2f) })
                mesh.AddStandingBox(x, .3f, z, new(.18f, .8f, .18f), edgeRadius: .05f, steps: 1);
        }
    }

    /// <summary>Creates a rover with six wheels, two seats and an antenna.</summary>
    public static Toy CreateRover(Colour body, Colour trim)
    {
        var model = CreateVehicleRig(mesh =>
        {
            DrawChassis(mesh);
            mesh.AddSeat(1.05f, 1.95f, trim);
            mesh.AddSeat(-.6f, 1.95f, trim);
            DrawFrame(mesh);
            mesh.AddTiltedSteeringWheel(1.9f, 2.35f);
            mesh.Paint = body;
            mesh.AddSideProfile(width: 1.9f, cornerRadius: .25f, edgeRadius: .2f,
                new(2.1f, 1.5f), new(3, 1.5f), new(2.9f, 2.1f), new(2.15f, 2.2f));
            DrawSolarPanels(mesh);
            mesh.Paint = LampPaint;
            foreach (float z in stackalloc[] { -.7f, .7f }) mesh.AddLampDome(new(2.98f, 1.35f, z), radius: .22f, thickness: .12f);
        });
        model.AddAxles(sideOffset: 1.45f, radius: .62f, thickness: .62f, trim, 2.05f, -2.05f, middleZ: 0);
        // The rover's camera has two lenses on a short neck, and looks around.
        model.AddSideViewPart(Joint.Neck, new(0, 2.15f, 2.6f), DrawCamera);
        model.AddSideViewPart(Joint.Turret, new(0, 1.65f, -1.45f), DrawAntenna);
        return new()
        {
            Name = "Rover",
            RiggedModel = model,
            IdleClip = WorkClips.RoverSearching,
            Sockets = [CreateSeatSocket(1, height: 1.95f), CreateSeatSocket(-.55f, height: 1.95f, name: "Back seat")],
        };

        void DrawChassis(MeshBuilder mesh)
        {
            mesh.Paint = body;
            mesh.AddSideProfile(width: 2.2f, cornerRadius: .3f, edgeRadius: .22f,
                new(-2.9f, .95f), new(2.6f, .95f), new(3.1f, 1.3f), new(2.7f, 1.65f), new(-2.9f, 1.65f));
            mesh.Paint = trim;
            mesh.AddSidePanels(width: 2.3f, thickness: .14f, edgeRadius: .06f,
                mesh.CreateRoundedRectangle(radius: .08f, -2.7f, 1.2f, 2.8f, 1.4f));
        }

        void DrawFrame(MeshBuilder mesh)
        {
            mesh.Paint = MetalColour;
            foreach (float z in stackalloc[] { -.95f, .95f })
            {
                mesh.AddTube(radius: .08f, segments: 7, new(2.35f, 1.5f, z), new(2.05f, 3, z), new(.4f, 3.1f, z * 1.1f));
                mesh.AddTube(radius: .1f, segments: 7, new(-2, .95f, z * 1.2f), new(0, 1.15f, z * 1.2f), new(2, .95f, z * 1.2f));
            }
            mesh.AddTube(radius: .08f, segments: 7, new(2.05f, 3, -.95f), new(2.05f, 3, .95f));
        }

        void DrawSolarPanels(MeshBuilder mesh)
        {
            mesh.Paint = MetalColour;
            mesh.AddStandingBox(-2.1f, 1.5f, 0, new(.3f, .5f, .3f), edgeRadius: .06f, steps: 1);
            mesh.Paint = Palette.Ocean;
            using (mesh.PushTransform(new Vector3(-2.1f, 2, 0), roll: 14)) mesh.AddBox(new(1.3f, .12f, 2.9f), edgeRadius: .05f);
            mesh.Paint = Palette.Sky;
            for (int i = 0; i < 3; i++)
                using (mesh.PushTransform(new Vector3(-2.1f, 2.05f, (i - 1) * .92f), roll: 14))
                    mesh.AddBox(new(1.1f, .1f, .78f), edgeRadius: .03f, steps: 1);
        }

        void DrawCamera(MeshBuilder mesh)
        {
            mesh.Paint = MetalColour;
            mesh.AddTube(radius: .08f, segments: 7, default, new(0, .4f, 0));
            mesh.Paint = trim;
            mesh.AddBox(0, .58f, 0, new(.42f, .42f, 1), edgeRadius: .16f);
            foreach (float z in stackalloc[] { -.24f, .24f })
            {
                mesh.Paint = Palette.Milk;
                mesh.AddLampDome(new(.24f, .6f, z), radius: .19f, thickness: .08f);
                mesh.Paint = Palette.Night;
                mesh.AddLampDome(new(.3f, .6f, z), radius: .11f, thickness: .05f);
            }
        }

        void DrawAntenna(MeshBuilder mesh)
        {
            mesh.Paint = MetalColour;
            mesh.AddTube(radius: .08f, segments: 7, default, new(0, 2.4f, 0));
            using (mesh.PushTransform(new Vector3(.05f, 2.5f, 0), roll: -58))
            {
                mesh.Paint = Palette.Milk;
                mesh.AddRevolved(segments: 24, edgeRadius: .05f,
                    new(0, 0), new(.5f, .08f), new(.95f, .42f), new(.9f, .5f), new(.48f, .2f), new(0, .12f));
                mesh.AddTube(radius: .04f, segments: 5, new(0, .1f, 0), new(0, .75f, 0));
                mesh.Paint = Palette.Poppy.WithGlow(.8f, coloured: true);
                mesh.AddSphere(new(0, .8f, 0), radius: .13f, detail: 4);
            }
        }
    }

    /// <summary>Creates a flying saucer with a glass dome for one figure and a ring of lamps.</summary>
    public static Toy CreateFlyingSaucer(Colour body, Colour trim)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddMovingPart(Joint.Body, new(0, 1, 0), mesh =>
        {
            DrawHull(mesh);
            DrawLegs(mesh);
        }, Joint.Root);
        model.AddMovingPart(Joint.Rotor, new(0, .48f, 0), DrawLamps);
        var dome = new Toy
        {
            Name = "Dome",
            Role = RenderRole.Transparent,
            Opacity = .28f,
            Colour = Palette.Sky,
            CollisionShapes = [],
            Model = Model.Create(mesh =>
                mesh.AddRevolved(segments: 30, Outline.Arc(new(1.62f, 2.35f), mesh.GetStepCount(14, min: 6), from: .5f, to: 1))),
        };
        return new()
        {
            Name = "Flying saucer",
            RiggedModel = model,
            IdleClip = WorkClips.BalloonFloating,
            Sockets = [new(SocketKind.Seat, new(0, .68f, -.2f), new(0, 180, 0), Joint.Body)],
            Pieces = [new(dome, new(0, 1.1f, 0), Joint.Body)],
        };

        void DrawHull(MeshBuilder mesh)
        {
            mesh.Paint = body;
            mesh.AddRevolved(segments: 36, edgeRadius: .14f, new(0, -.35f), new(1.2f, -.35f), new(3.3f, .35f), new(3.3f, .6f),
                new(1.75f, 1.05f), new(1.6f, 1.05f), new(1.5f, .5f), new(0, .5f));
            mesh.Paint = trim;
            mesh.AddRevolved(new(0, .98f, 0), segments: 30, edgeRadius: .08f,
                new(1.55f, 0), new(1.85f, 0), new(1.85f, .2f), new(1.55f, .2f), new(1.55f, 0));
            mesh.AddRevolved(new(0, -.6f, 0), segments: 24, edgeRadius: .1f, new(0, 0), new(.75f, 0), new(1.1f, .35f), new(0, .35f));
        }

        void DrawLegs(MeshBuilder mesh)
        {
            mesh.Paint = DarkColour;
            foreach (float yaw in stackalloc[] { 60f, 180, 300 })
                using (mesh.PushTransform(Vector3.Zero, yaw: yaw))
                {
                    mesh.AddTube(radius: .09f, segments: 7, new(1, -.2f, 0), new(1.7f, -.85f, 0));
                    mesh.AddSphere(new(1.75f, -.88f, 0), new Vector3(.24f, .12f, .24f), detail: 4);
                }
        }

        void DrawLamps(MeshBuilder mesh)
        {
            Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime];
            foreach (var (i, direction) in Angle.Directions(12).Index())
            {
                mesh.Paint = colours[i % colours.Length].WithGlow(1, coloured: true);
                mesh.AddSphere((direction * 3.28f).AtHeight(0), radius: .23f, detail: 4);
            }
        }
    }
}
