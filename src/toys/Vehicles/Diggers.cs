using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>Models of construction machines on caterpillar tracks. Most have a rotating cab with an arm.</summary>
static class Diggers
{
    const float FloorHeight = 1.45f;

    static readonly Socket driver = new(SocketKind.Seat, new(-.1f, .55f, .3f), ParentJoint: Joint.Turret);

    public static Toy CreateDigger(Colour body, Colour arm)
    {
        var model = CreateBase(body, counterweightLength: 0);
        model.AddSideViewPart(Joint.Boom, new(1.05f, .75f, 1), DrawBoom, Joint.Turret);
        model.AddSideViewPart(Joint.Stick, new(0, 2.6f, 2.85f), DrawStick, Joint.Boom);
        model.AddSideViewPart(Joint.Scoop, new(0, -1.85f, .28f), DrawScoop, Joint.Stick);
        return new()
        {
            Name = "Digger",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(WorkClips.DiggerDigging),
            Sockets = [driver, Socket.Hold("Scoop", new(0, -.95f, -.35f), Joint.Scoop)],
        };

        void DrawBoom(MeshBuilder mesh)
        {
            mesh.Paint = arm;
            mesh.AddSideProfile(width: .5f, cornerRadius: .2f, edgeRadius: .12f,
                new(-.3f, -.3f), new(.3f, -.3f), new(1.2f, 2.05f), new(3.05f, 2.35f), new(3.05f, 2.85f), new(.85f, 2.65f));
            mesh.AddHinge(0, 0, width: .7f);
            mesh.Paint = MetalColour;
            mesh.AddTube(radius: .1f, segments: 8, new(.75f, .35f, 0), new(2, 2.2f, 0));
        }

        void DrawStick(MeshBuilder mesh)
        {
            mesh.Paint = arm;
            mesh.AddSideProfile(width: .42f, cornerRadius: .18f, edgeRadius: .1f,
                new(-.5f, .4f), new(.25f, .25f), new(.45f, -1.9f), new(.12f, -1.95f), new(-.25f, -.1f));
            mesh.AddHinge(0, 0, width: .64f);
        }

        void DrawScoop(MeshBuilder mesh)
        {
            mesh.Paint = MetalColour.Mix(Palette.Night, .25f);
            var side = mesh.RoundedOutline(.2f, new(.15f, .1f), new(.3f, -.6f), new(-.15f, -1.15f), new(-.95f, -1.05f), new(-.3f, .05f));
            mesh.AddSidePanels(width: 1.35f, thickness: .14f, edgeRadius: .06f, side);
            mesh.AddSideProfile(width: 1.3f, cornerRadius: .1f, edgeRadius: .06f, new(.1f, .12f), new(.32f, -.6f), new(-.12f, -1.2f),
                new(-.95f, -1.08f), new(-.92f, -.95f), new(-.2f, -1), new(.12f, -.55f), new(-.1f, .1f));
            mesh.AddHinge(0, 0, width: .6f);
            for (int i = 0; i < 4; i++)
                using (mesh.PushTransform(new Vector3(-1.08f, -1.02f, (i - 1.5f) * .36f), roll: 10))
                    mesh.AddBox(new(.3f, .13f, .16f), edgeRadius: .05f, steps: 1);
        }
    }

    /// <summary>Creates a crane with a hook on a rope. The rope is on <see cref="Joint.Stick"/>.</summary>
    public static Toy CreateCrane(Colour body, Colour arm) =>
        CreateHoist("Crane", body, arm, WorkClips.CraneHoisting, DrawHook, hold: new(0, -1.3f, 0));

    static void DrawHook(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        mesh.AddBox(0, -.35f, 0, new(.6f, .55f, .5f), edgeRadius: .15f);
        mesh.Paint = MetalColour;
        mesh.AddTube(radius: .09f, segments: 8,
            new(0, -.6f, 0), new(.05f, -.85f, 0), new(.32f, -1, 0), new(.3f, -1.32f, 0), new(0, -1.42f, 0), new(-.25f, -1.25f, 0));
    }

    public static Toy CreateWreckingBall(Colour body, Colour arm) =>
        CreateHoist("Wrecking ball", body, arm, WorkClips.WreckingBallSwinging, DrawBall, hold: new(0, -2, 0));

    static void DrawBall(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night.Mix(Palette.Milk, .12f);
        mesh.AddSphere(new(0, -.95f, 0), radius: 1, detail: 9);
        mesh.Paint = MetalColour;
        var ring = Angle.DirectionsBetween(0, 360, steps: 8)
            .Select(direction => new Vector3(direction.X, direction.Y, 0) * .2f + new Vector3(0, .16f, 0));
        mesh.AddTube(radius: .1f, segments: 8, [.. ring]);
    }

    public static Toy CreateBulldozer(Colour body, Colour blade)
    {
        var model = new RiggedModel { UnitSize = 1 };
        AddCrawler(model, halfWidth: 2.6f);
        model.AddSideViewPart(Joint.Body, new(0, .95f, 0), mesh =>
        {
            DrawEngine(mesh);
            DrawCanopy(mesh);
            mesh.AddSeat(-.85f, .85f, Palette.Night);
            mesh.AddTiltedSteeringWheel(-.05f, 1.6f);
            mesh.AddBeacon(-.77f, 3.65f, 0, Palette.Carrot);
        }, Joint.Root);
        model.AddSideViewPart(Joint.Boom, new(0, .25f, .6f), DrawBlade);
        return new()
        {
            Name = "Bulldozer",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(WorkClips.BulldozerPushing, idle: RideClips.Chugging),
            Sockets = [new(SocketKind.Seat, new(0, .85f, -.8f), ParentJoint: Joint.Body)],
        };

        void DrawEngine(MeshBuilder mesh)
        {
            mesh.Paint = body;
            mesh.AddSideProfile(width: 1.9f, cornerRadius: .3f, edgeRadius: .22f,
                new(.2f, 0), new(2.5f, 0), new(2.45f, 1.25f), new(.2f, 1.5f));
            mesh.AddSideProfile(width: 2.1f, cornerRadius: .2f, edgeRadius: .16f,
                new(-1.9f, 0), new(.4f, 0), new(.4f, .5f), new(-1.9f, .75f));
            mesh.Paint = DarkColour;
            mesh.AddTube(radius: .13f, segments: 9, new(1.7f, 1.2f, .55f), new(1.7f, 2.2f, .55f));
            for (int i = 0; i < 3; i++) mesh.AddBox(2.46f, .35f + i * .26f, 0, new(.12f, .12f, 1.2f), edgeRadius: .05f, steps: 1);
        }

        void DrawCanopy(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            foreach (float x in stackalloc[] { -1.75f, .2f })
                foreach (float z in stackalloc[] { -.85f, .85f }) mesh.AddTube(radius: .09f, segments: 8, new(x, .4f, z), new(x, 3.45f, z));
            mesh.Paint = body;
            mesh.AddBox(-.77f, 3.5f, 0, new(2.5f, .32f, 2.2f), edgeRadius: .15f);
        }

        void DrawBlade(MeshBuilder mesh)
        {
            mesh.Paint = blade;
            Vector2 centre = new(4.35f, .1f);
            int steps = mesh.GetStepCount(8, min: 3);
            var front = Angle.DirectionsBetween(150, 215, steps).Select(direction => centre + direction * 1.45f);
            var back = Angle.DirectionsBetween(215, 150, steps).Select(direction => centre + direction * 1.7f);
            mesh.AddSideProfile(width: 4.1f, cornerRadius: .06f, edgeRadius: .08f, [.. front, .. back]);
            mesh.Paint = MetalColour;
            foreach (float z in stackalloc[] { -1.66f, 1.66f }) mesh.AddBox(1.4f, -.1f, z, new(2.9f, .26f, .2f), edgeRadius: .09f);
        }
    }

    /// <summary>Creates a crane-like machine with a load that hangs from its boom on a rope.</summary>
    /// <param name="hold">Position at which other objects can be attached, relative to the lower end of the rope.</param>
    static Toy CreateHoist(string name, Colour body, Colour arm, Clip work, Action<MeshBuilder> drawLoad, Vector3 hold)
    {
        Vector3 ropeEnd = new(0, -3.3f, 0);
        var model = CreateBase(body, counterweightLength: .55f);
        var tip = new Vector2(3.3f, 5.2f);
        model.AddSideViewPart(Joint.Boom, new(1, .5f, .9f), mesh => DrawCraneBoom(mesh, tip, arm), Joint.Turret);
        model.AddSideViewPart(Joint.Stick, new(0, tip.Y, tip.X + .1f), mesh =>
        {
            mesh.Paint = DarkColour;
            mesh.AddTube(radius: .05f, segments: 6, default, ropeEnd);
            mesh.DrawAt(ropeEnd, drawLoad);
        }, Joint.Boom);
        return new()
        {
            Name = name,
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(work),
            Sockets = [driver, Socket.Hold("Hook", ropeEnd + hold, Joint.Stick)],
        };
    }

    // Draws the boom of a crane, which consists of two rails that converge towards the tip, with struts between them.
    static void DrawCraneBoom(MeshBuilder mesh, Vector2 tip, Colour colour)
    {
        const int StrutCount = 7;
        Vector2 direction = Vector2.Normalize(tip);
        Vector2 normal = new(-direction.Y, direction.X);
        mesh.Paint = colour;
        foreach (float side in stackalloc[] { -1f, 1f })
            mesh.AddTube(radius: .14f, segments: 8, GetRailPoint(0, side), GetRailPoint(1, side));
        for (int i = 0; i < StrutCount; i++)
        {
            float side = i % 2 == 0 ? -1 : 1;
            Vector3 start = GetRailPoint((i + .2f) / StrutCount, side);
            Vector3 end = GetRailPoint((i + 1.2f) / StrutCount, -side);
            mesh.AddTube(radius: .08f, segments: 6, start, end);
        }
        mesh.AddHinge(0, 0, width: .8f);
        DrawPulley(mesh, tip);

        // Returns a point on one of the two rails. progress: 0 at the foot of the boom, 1 at its tip.
        Vector3 GetRailPoint(float progress, float side) => new(tip * progress + normal * side * (.42f - .2f * progress), 0);
    }

    static void DrawPulley(MeshBuilder mesh, Vector2 position)
    {
        mesh.Paint = Palette.Poppy;
        using (mesh.PushTransform(new Vector3(position, 0), pitch: 90))
            mesh.AddRevolved(segments: 20, edgeRadius: .06f, new(0, -.16f), new(.36f, -.16f), new(.36f, .16f), new(0, .16f));
    }

    static RiggedModel CreateBase(Colour body, float counterweightLength)
    {
        var model = new RiggedModel { UnitSize = 1 };
        AddCrawler(model, halfWidth: 2.3f);
        model.AddBone(Joint.Body, Joint.Root, new(0, FloorHeight, 0));
        model.AddBone(Joint.Turret, Joint.Body, default);
        model.AddPart(Joint.Turret, CreateSideViewModel(mesh =>
        {
            DrawEngine(mesh);
            DrawCab(mesh);
            mesh.AddBeacon(-.4f, 3.3f, .32f, Palette.Carrot);
            mesh.Paint = LampPaint;
            mesh.AddLampDome(new(1.34f, .75f, .85f), radius: .2f, thickness: .1f);
        }));
        return model;

        void DrawEngine(MeshBuilder mesh)
        {
            mesh.Paint = DarkColour;
            mesh.AddRevolved(segments: 22, edgeRadius: .05f, new(1, -.3f), new(1, .05f), new(0, .05f));
            mesh.Paint = body;
            mesh.AddSideProfile(width: 3, cornerRadius: .25f, edgeRadius: .16f,
                new(-1.9f - counterweightLength, .05f), new(1.3f, .05f), new(1.3f, .4f), new(-1.9f - counterweightLength, .4f));
            mesh.AddSideProfile(width: 2.9f, cornerRadius: .35f, edgeRadius: .25f,
                new(-2 - counterweightLength, .3f), new(-.75f, .3f), new(-.75f, 1.85f), new(-1.9f - counterweightLength, 1.6f));
            mesh.Paint = DarkColour;
            mesh.AddTube(radius: .13f, segments: 9, new(-1.4f, 1.5f, -.9f), new(-1.4f, 2.4f, -.9f));
        }

        void DrawCab(MeshBuilder mesh)
        {
            // The cab is beside the arm of the machine.
            mesh.Paint = body;
            var wall = mesh.RoundedOutline(.2f, new(-.85f, .2f), new(1.25f, .2f), new(1.25f, 1.2f), new(.95f, 3.1f), new(-.85f, 3.1f));
            var window = mesh.RoundedOutline(.18f, new(-.6f, 1.05f), new(1.02f, 1.05f), new(.75f, 2.8f), new(-.6f, 2.8f));
            using (mesh.PushTransform(0, 0, .32f)) mesh.AddSidePanels(width: 2.05f, thickness: .17f, edgeRadius: .07f, wall, window);
            mesh.Paint = Palette.Milk;
            using (mesh.PushTransform(0, 0, .32f))
                mesh.AddSideProfile(width: 2.15f, cornerRadius: .16f, edgeRadius: .12f,
                    new(-1, 3.02f), new(1.1f, 3.02f), new(.95f, 3.32f), new(-.95f, 3.32f));
        }
    }

    // Adds caterpillar tracks to a construction machine. Their wheels turn, but the tracks themselves do not move.
    static void AddCrawler(RiggedModel model, float halfWidth)
    {
        const float Radius = .62f;
        model.AddPart(Joint.Root, CreateSideViewModel(DrawTracks));
        var wheel = Model.Create(mesh =>
        {
            using var _ = mesh.PushTransform(Vector3.Zero, roll: -90);
            mesh.Paint = Palette.Honey;
            mesh.AddRevolved(segments: 20, edgeRadius: .05f, new(.44f, 0), new(.42f, .1f), new(.24f, .1f), new(.2f, .05f), new(0, .05f));
        });
        var left = wheel.Mirrored();
        model.AddLimbPair(Joint.WheelFrontRight, Joint.Root, new(1.64f, Radius, halfWidth - Radius), wheel, leftModel: left);
        model.AddLimbPair(Joint.WheelMiddleRight, Joint.Root, new(1.64f, Radius, 0), wheel, leftModel: left);
        model.AddLimbPair(Joint.WheelBackRight, Joint.Root, new(1.64f, Radius, Radius - halfWidth), wheel, leftModel: left);

        void DrawTracks(MeshBuilder mesh)
        {
            mesh.Paint = DarkColour.WithGloss(.35f);
            float end = halfWidth - Radius;
            int steps = mesh.GetStepCount(10, min: 4);
            var front = Angle.DirectionsBetween(-90, 90, steps).Select(direction => direction * Radius + new Vector2(end, Radius));
            var back = Angle.DirectionsBetween(90, 270, steps).Select(direction => direction * Radius + new Vector2(-end, Radius));
            Vector2[] belt = [.. front, .. back];
            foreach (float side in stackalloc[] { -1.25f, 1.25f })
            {
                using (mesh.PushTransform(0, 0, side)) mesh.AddExtruded(mesh.RoundedOutline(.05f, belt), thickness: .8f, edgeRadius: .12f);
                if (mesh.Level == DetailLevel.Far) continue;
                int treads = (int)(halfWidth * 3.4f);
                for (int i = 0; i < treads; i++)
                {
                    float x = (i + .5f - treads / 2f) * 2 * end / treads;
                    mesh.AddBox(x, .06f, side, new(.2f, .12f, .84f), edgeRadius: .05f, steps: 1);
                    mesh.AddBox(x, 2 * Radius - .02f, side, new(.2f, .12f, .84f), edgeRadius: .05f, steps: 1);
                }
            }
            mesh.AddStandingBox(0, .4f, 0, new(1.8f, .7f, 1.9f), edgeRadius: .1f, steps: 1);
        }
    }

    static void AddHinge(this MeshBuilder mesh, float x, float y, float width)
    {
        mesh.Paint = MetalColour;
        using (mesh.PushTransform(new Vector3(x, y, 0), pitch: 90))
            mesh.AddRevolved(segments: 16, edgeRadius: .05f,
                new(0, -width / 2), new(.2f, -width / 2), new(.2f, width / 2), new(0, width / 2));
    }
}
