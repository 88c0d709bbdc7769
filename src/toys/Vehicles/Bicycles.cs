using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>
/// Models of bicycles, motorbikes, scooters and skateboards. They are wide enough to stand upright without support. Their frames are low,
/// because figures sit with their legs forward.
/// </summary>
static class Bicycles
{
    public static Toy CreateBicycle(Colour frame, Colour trim)
    {
        const float Radius = .72f;
        Vector3 frontHub = new(1.32f, Radius, 0);
        Vector3 rearHub = new(-1.25f, Radius, 0);
        var model = CreateVehicleRig(mesh =>
        {
            DrawFrame(mesh);
            DrawSaddleAndHandlebar(mesh);
            DrawBasketAndBell(mesh);
            DrawStabilisers(mesh, rearHub.X, sideOffset: .95f);
        });
        AddWheel(model, Joint.WheelFrontRight, frontHub.X, Radius, mesh => DrawSpokedWheel(mesh, Radius, trim));
        AddWheel(model, Joint.WheelBackRight, rearHub.X, Radius, mesh => DrawSpokedWheel(mesh, Radius, trim));
        return new()
        {
            Name = "Bicycle",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [CreateSeatSocket(-.5f, height: 1.32f)],
        };

        void DrawFrame(MeshBuilder mesh)
        {
            Vector3 steeringHead = new(1.12f, 1.75f, 0);
            Vector3 forkTop = new(1.1f, 1.75f, 0);
            Vector3 saddle = new(-.5f, 1.2f, 0);
            mesh.Paint = frame;
            mesh.AddTube(radius: .1f, segments: 9, rearHub, new(-.62f, .45f, 0), new(.3f, .42f, 0), new(.95f, 1, 0), steeringHead);
            mesh.AddTube(radius: .09f, segments: 8, new(-.62f, .5f, 0), saddle);
            mesh.AddTube(radius: .08f, segments: 8, frontHub, forkTop);
            mesh.AddTube(radius: .08f, segments: 8, rearHub, new(-.55f, 1.05f, 0));
        }

        void DrawSaddleAndHandlebar(MeshBuilder mesh)
        {
            mesh.Paint = DarkColour;
            mesh.AddStandingBox(-.5f, 1.15f, 0, new(.85f, .2f, .8f), edgeRadius: .1f);
            mesh.AddTube(radius: .07f, segments: 7,
                new(.7f, 1.98f, -.68f), new(1.05f, 1.92f, -.4f), new(1.08f, 1.9f, .4f), new(.7f, 1.98f, .68f));
        }

        void DrawBasketAndBell(MeshBuilder mesh)
        {
            mesh.Paint = trim;
            mesh.AddRevolved(new(1.5f, 1.35f, 0), segments: 18, edgeRadius: .05f,
                new(.25f, 0), new(.44f, .62f), new(.38f, .62f), new(.24f, .1f), new(0, .1f));
            mesh.AddSphere(new(.72f, 2.08f, .5f), radius: .13f, detail: 4);
        }
    }

    public static Toy CreateMotorbike(Colour body, Colour trim)
    {
        const float Radius = .8f;
        Vector3 frontHub = new(1.75f, Radius, 0);
        var model = CreateVehicleRig(mesh =>
        {
            DrawBody(mesh);
            DrawSeatAndHandlebar(mesh);
            DrawForkAndExhausts(mesh);
            mesh.Paint = LampPaint;
            mesh.AddLampDome(new(1.3f, 2.05f, 0), radius: .27f, thickness: .14f);
            mesh.Paint = trim;
            mesh.AddBox(-2.15f, 1.45f, 0, new(.6f, .55f, .85f), edgeRadius: .12f);
        });
        AddWheel(model, Joint.WheelFrontRight, frontHub.X, Radius, mesh => DrawFatWheel(mesh, Radius, trim));
        AddWheel(model, Joint.WheelBackRight, forwardOffset: -1.6f, Radius, mesh => DrawFatWheel(mesh, Radius, trim));
        return new()
        {
            Name = "Motorbike",
            RiggedModel = model,
            IdleClip = RideClips.Chugging,
            Sockets = [CreateSeatSocket(-.45f, height: 1.6f)],
        };

        void DrawBody(MeshBuilder mesh)
        {
            mesh.Paint = body;
            mesh.AddSideProfile(width: .95f, cornerRadius: .3f, edgeRadius: .24f,
                new(-2, 1.1f), new(-1, .55f), new(.55f, .45f), new(.75f, .8f), new(-.1f, .95f), new(-.3f, 1.3f), new(-1.9f, 1.5f));
            DrawLegShield(mesh);
            DrawFrontMudguard(mesh);
        }

        static void DrawLegShield(MeshBuilder mesh) => mesh.AddSideProfile(width: 1.25f, cornerRadius: .2f, edgeRadius: .14f,
            new(.72f, .6f), new(.95f, .6f), new(1.35f, 1.5f), new(1.12f, 2.35f), new(.85f, 2.35f), new(1.05f, 1.5f));

        void DrawFrontMudguard(MeshBuilder mesh)
        {
            var arch = Angle.RingSector(inner: 1, outer: 1.18f, 20, 130, mesh.GetStepCount(8, min: 4));
            Vector2 centre = new(frontHub.X, frontHub.Y);
            mesh.AddSideProfile(width: .8f, cornerRadius: .1f, edgeRadius: .14f, [.. arch.Select(point => point + centre)]);
        }

        void DrawSeatAndHandlebar(MeshBuilder mesh)
        {
            mesh.Paint = DarkColour;
            mesh.AddStandingBox(-1.05f, 1.35f, 0, new(1.75f, .26f, .95f), edgeRadius: .12f);
            mesh.AddTube(radius: .08f, segments: 8,
                new(.55f, 2.5f, -.8f), new(.95f, 2.42f, -.4f), new(.95f, 2.42f, .4f), new(.55f, 2.5f, .8f));
        }

        void DrawForkAndExhausts(MeshBuilder mesh)
        {
            mesh.Paint = MetalColour;
            mesh.AddTube(radius: .1f, segments: 8, new(1.05f, 2.1f, 0), frontHub);
            foreach (float z in stackalloc[] { -.55f, .55f })
                mesh.AddTube(segments: 8, t => .12f + .06f * t, new(-.2f, .5f, z), new(-1.3f, .5f, z), new(-2.2f, .7f, z));
        }
    }

    /// <summary>Creates a kick scooter.</summary>
    public static Toy CreateScooter(Colour deck, Colour trim)
    {
        const float Radius = .36f;
        var model = CreateVehicleRig(mesh =>
        {
            mesh.Paint = deck;
            mesh.AddBox(-.15f, .42f, 0, new(2.2f, .2f, 1), edgeRadius: .09f);
            mesh.AddTube(radius: .11f, segments: 9, new(.85f, .42f, 0), new(1.2f, .6f, 0), new(1.1f, 2.35f, 0));
            mesh.Paint = trim;
            mesh.AddTube(radius: .09f, segments: 8, new(1.05f, 2.35f, -.65f), new(1.1f, 2.35f, .65f));
            mesh.Paint = DarkColour;
            mesh.AddBox(-.2f, .53f, 0, new(1.6f, .04f, .7f), edgeRadius: .02f, steps: 1);
            foreach (float z in stackalloc[] { -.62f, .62f })
                mesh.AddSphere(new(1.06f, 2.35f, z), new Vector3(.13f, .13f, .2f), detail: 4);
        });
        AddWheel(model, Joint.WheelFrontRight, forwardOffset: 1.25f, Radius, mesh => DrawFatWheel(mesh, Radius, trim, thickness: .4f));
        AddWheel(model, Joint.WheelBackRight, forwardOffset: -1.25f, Radius, mesh => DrawFatWheel(mesh, Radius, trim, thickness: .4f));
        return new()
        {
            Name = "Scooter",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [new(SocketKind.Stand, new(0, .54f, -.15f), ParentJoint: Joint.Body)],
        };
    }

    /// <summary>Creates a skateboard with four small wheels.</summary>
    public static Toy CreateSkateboard(Colour deck, Colour wheels)
    {
        var model = CreateVehicleRig(mesh =>
        {
            mesh.Paint = deck;
            mesh.AddSideProfile(width: 1.1f, cornerRadius: .05f, edgeRadius: .08f, new(-1.6f, .62f), new(-1.05f, .42f), new(1.05f, .42f),
                new(1.6f, .62f), new(1.55f, .78f), new(1, .58f), new(-1, .58f), new(-1.55f, .78f));
            mesh.Paint = MetalColour;
            foreach (float x in stackalloc[] { -.85f, .85f }) mesh.AddBox(x, .32f, 0, new(.2f, .24f, .7f), edgeRadius: .06f, steps: 1);
        });
        model.AddAxles(sideOffset: .42f, radius: .23f, thickness: .22f, wheels, .85f, -.85f);
        return new()
        {
            Name = "Skateboard",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [new(SocketKind.Stand, new(0, .58f, 0), ParentJoint: Joint.Body)],
        };
    }

    static void AddWheel(RiggedModel model, Joint joint, float forwardOffset, float radius, Action<MeshBuilder> wheel)
    {
        model.AddBone(joint, Joint.Root, new(0, radius, forwardOffset));
        model.AddPart(joint, Model.Create(wheel));
    }

    // Draws the thick wheel of a motorbike or scooter, with a hub on both sides.
    static void DrawFatWheel(MeshBuilder mesh, float radius, Colour rim, float thickness = .5f)
    {
        using var _ = mesh.PushTransform(Vector3.Zero, roll: -90);
        float halfThickness = thickness / 2;
        mesh.Paint = DarkColour.WithGloss(.35f);
        mesh.AddRevolved(segments: 26, edgeRadius: .14f * radius,
            new(0, -halfThickness * .7f), new(radius * .6f, -halfThickness), new(radius, -halfThickness),
            new(radius, halfThickness), new(radius * .6f, halfThickness), new(0, halfThickness * .7f));
        mesh.Paint = rim;
        foreach (float side in stackalloc[] { -1f, 1f })
        {
            var hub = Outline.SmoothOpen(new(radius * .56f, side * halfThickness * .8f),
                new(radius * .45f, side * (halfThickness + .04f)), new(0, side * (halfThickness + .06f)));
            mesh.AddRevolved(segments: 20, hub);
        }
    }

    static void DrawSpokedWheel(MeshBuilder mesh, float radius, Colour trim)
    {
        float hoopRadius = radius - .11f;
        var hoop = Angle.DirectionsBetween(0, 360, steps: 10).Select(direction => new Vector3(0, direction.X, direction.Y) * hoopRadius);
        mesh.Paint = DarkColour.WithGloss(.35f);
        mesh.AddTube(radius: .11f, segments: 7, [.. hoop]);
        mesh.Paint = trim;
        mesh.AddSphere(default, new Vector3(.2f, .14f, .14f), detail: 4);
        if (mesh.Level == DetailLevel.Far) return;
        foreach (var direction in Angle.Directions(6, startAngle: 17))
            mesh.AddTube(radius: .03f, segments: 4, default, new(0, direction.X * (radius - .15f), direction.Y * (radius - .15f)));
    }

    // Draws the stabilisers of a child's bicycle: small wheels at the sides that keep it upright.
    static void DrawStabilisers(MeshBuilder mesh, float x, float sideOffset)
    {
        foreach (float side in stackalloc[] { -sideOffset, sideOffset })
        {
            mesh.Paint = MetalColour;
            mesh.AddTube(radius: .05f, segments: 6, new(x, .72f, 0), new(x, .3f, side * .85f));
            mesh.Paint = DarkColour;
            using (mesh.PushTransform(new Vector3(x, .2f, side * .9f), pitch: 90))
                mesh.AddRevolved(segments: 16, edgeRadius: .04f, new(0, -.07f), new(.2f, -.07f), new(.2f, .07f), new(0, .07f));
        }
    }
}
