using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleShells;

namespace Toybox.Toys.Vehicles;

/// <summary>Models of a small propeller plane and an airliner.</summary>
static class Aircraft
{
    /// <summary>Creates a small plane with two open seats and a propeller.</summary>
    public static Toy CreatePlane(Colour body, Colour wings)
    {
        var model = CreateStandingRig();
        model.AddPart(Joint.Body, CreateFuselage(body, wings));
        model.AddPart(Joint.Body, CreateSideViewModel(mesh =>
        {
            DrawWingsAndTail(mesh);
            DrawLandingGear(mesh);
            DrawWindscreens(mesh);
            mesh.DrawOnBothSides(-1.95f, 2.25f, width: 1.3f, DrawStar);
        }));
        model.AddMovingPart(Joint.Rotor, new(0, 1.85f, 3.5f), mesh => DrawPropeller(mesh, radius: 1.5f));
        AddWheels(model);
        return new()
        {
            Name = "Plane",
            RiggedModel = model,
            IdleClip = WorkClips.PlaneFlying,
            Sockets = [CreateSeatSocket(.85f, height: 1.62f), CreateSeatSocket(-.85f, height: 1.62f, name: "Back seat")],
        };

        void DrawWingsAndTail(MeshBuilder mesh)
        {
            mesh.Paint = wings;
            DrawWing(mesh, x: .75f, y: 1.3f, reach: 4.6f, depth: 1.7f);
            DrawWing(mesh, x: -3.2f, y: 2.3f, reach: 1.7f, depth: 1);
            var tailFin = mesh.RoundedOutline(.25f, new(-.65f, 0), new(.55f, 0), new(.1f, 1.35f), new(-.7f, 1.5f));
            mesh.AddExtruded(new Vector3(-3.2f, 2.5f, 0), tailFin, thickness: .24f, edgeRadius: .11f);
        }

        static void DrawStar(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Honey;
            using var _ = mesh.PushTransform(Vector3.Zero, yaw: 7);
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .38f), thickness: .16f, edgeRadius: .05f);
        }

        void DrawLandingGear(MeshBuilder mesh)
        {
            mesh.Paint = MetalColour;
            foreach (float z in stackalloc[] { -1.05f, 1.05f })
                mesh.AddTube(radius: .09f, segments: 7, new(-.2f, 1.1f, z * .6f), new(-.2f, .42f, z));
            mesh.AddTube(radius: .09f, segments: 7, new(2.5f, 1.2f, 0), new(2.5f, .5f, 0));
        }

        void DrawWindscreens(MeshBuilder mesh)
        {
            mesh.Paint = GlassPaint;
            var windscreen = mesh.RoundedOutline(.2f, new(-.55f, -.2f), new(.55f, -.2f), new(.38f, .45f), new(-.38f, .45f));
            foreach (float x in stackalloc[] { 1.72f, .05f })
                using (mesh.PushTransform(new Vector3(x, 2.95f, 0), yaw: 90))
                    mesh.AddExtruded(windscreen, thickness: .1f, edgeRadius: .04f);
        }
    }

    static Model CreateFuselage(Colour body, Colour trim)
    {
        var solidFuselage = Sdf.Ellipsoid(1.25f, 1.2f, 2.6f).At(0, 1.85f, .9f)
            .UnionWith(.7f, Sdf.Capsule(new(0, 2, -.5f), new(0, 2.35f, -3.3f), radius: 1, endRadius: .34f));
        Shape fuselage = solidFuselage.SubtractedBy(.12f, CreateCockpit(z: .95f)).SubtractedBy(.12f, CreateCockpit(z: -.75f));
        PaintRegion[] trimRegions =
        [
            new(Sdf.HalfSpace(Vector3.UnitY, height: 1.5f), trim.WithGloss(1)),
            new(Sdf.HalfSpace(-Vector3.UnitZ, height: -2.7f), trim.WithGloss(1)),
        ];
        return ShapeMesher.Build(fuselage, body.WithGloss(1), trimRegions);

        static Shape CreateCockpit(float z) => Sdf.Ellipsoid(.85f, 1.5f, .72f).At(0, 3, z);
    }

    static void AddWheels(RiggedModel model)
    {
        const float Radius = .42f;
        var wheel = Model.Create(mesh => mesh.AddWheel(Radius, thickness: .34f, Palette.Honey));
        var leftWheel = wheel.Mirrored();
        model.AddLimbPair(Joint.WheelBackRight, Joint.Root, new(1.05f, Radius, -.2f), wheel, leftModel: leftWheel);
        model.AddLimbPair(Joint.WheelFrontRight, Joint.Root, new(.22f, Radius, 2.5f), wheel, leftModel: leftWheel);
    }

    /// <summary>Creates an airliner whose passengers sit at large, round windows.</summary>
    public static Toy CreateAirliner(Colour stripe, Colour tail)
    {
        const float WindowHeight = 2.95f;
        float[] seatPositions = [2.5f, .65f, -1.2f];
        var model = CreateStandingRig();
        AddHull();
        model.AddPart(Joint.Body, CreateSideViewModel(mesh =>
        {
            DrawWingsAndTail(mesh);
            DrawEngines(mesh);
            DrawLandingGear(mesh);
        }));
        AddWheels();
        return new()
        {
            Name = "Airliner",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [.. seatPositions.Select((z, i) => CreateSeatSocket(z - .15f, height: 1.5f, i == 0 ? null : $"Seat {i + 1}"))],
        };

        void AddHull()
        {
            var cabin = Sdf.Capsule(new(0, 2.8f, 3.2f), new(0, 2.8f, -1.2f), radius: 1.7f, endRadius: 1.7f);
            var rear = Sdf.Capsule(new(0, 2.8f, -1.2f), new(0, 3.6f, -5), radius: 1.7f, endRadius: .4f);
            var skin = cabin.UnionWith(.3f, rear);
            var windscreen = Sdf.Box(1.3f, .45f, 1.5f, cornerRadius: .3f).At(0, 3.3f, 5.5f);
            var stripeRegion = Sdf.Box(9, .16f, 9, cornerRadius: .01f).At(0, 1.98f, 0);
            Shape[] windows = [.. seatPositions.Select(z => CreatePorthole(radius: .84f, WindowHeight, z))];
            var hull = skin.HollowOut(thickness: .34f, floor: 1.5f, windows);
            PaintRegion[] regions = [new(stripeRegion, stripe.WithGloss(1)), new(windscreen, GlassPaint)];
            model.AddPart(Joint.Body, ShapeMesher.Build(hull, Palette.Milk.WithGloss(1), regions, cellSize: .18f));
            WindowRim[] rims = [.. seatPositions.Select(z => new WindowRim(WindowHeight, z, Radius: .88f))];
            model.AddPart(Joint.Body, CreateWindowRims(skin, stripe, thickness: .12f, rims));
        }

        void AddWheels()
        {
            const float Radius = .4f;
            var wheel = Model.Create(mesh => mesh.AddWheel(Radius, thickness: .4f, Palette.Milk));
            model.AddWheels(Joint.WheelBackRight, sideOffset: 1.1f, forwardOffset: -.9f, Radius, wheel);
            model.AddWheels(Joint.WheelFrontRight, sideOffset: .26f, forwardOffset: 3.4f, Radius, wheel);
        }

        void DrawWingsAndTail(MeshBuilder mesh)
        {
            mesh.Paint = stripe;
            DrawWing(mesh, x: .2f, y: 1.7f, reach: 5.4f, depth: 2.1f, sweep: 1.6f);
            DrawWing(mesh, x: -4.4f, y: 3.6f, reach: 2, depth: 1.1f, sweep: .7f);
            mesh.Paint = tail;
            var tailFin = mesh.RoundedOutline(.25f, new(-.6f, 0), new(1.1f, 0), new(-.2f, 2.2f), new(-1, 2.2f));
            mesh.AddExtruded(new Vector3(-4.4f, 3.7f, 0), tailFin, thickness: .28f, edgeRadius: .13f);
        }

        void DrawEngines(MeshBuilder mesh)
        {
            mesh.Paint = tail;
            foreach (float z in stackalloc[] { -2.7f, 2.7f })
                using (mesh.PushTransform(new Vector3(.4f, 1.15f, z), roll: -90))
                    mesh.AddRevolved(segments: 22, edgeRadius: .1f,
                        new(0, -1), new(.35f, -1), new(.55f, -.2f), new(.55f, .7f), new(.42f, .7f), new(.4f, .4f), new(0, .4f));
        }

        void DrawLandingGear(MeshBuilder mesh)
        {
            mesh.Paint = MetalColour;
            mesh.AddStandingBox(3.4f, .3f, 0, new(.2f, 1, .2f), edgeRadius: .05f, steps: 1);
            foreach (float z in stackalloc[] { -.9f, .9f })
                mesh.AddStandingBox(-.9f, .3f, z, new(.2f, 1.2f, .2f), edgeRadius: .05f, steps: 1);
        }
    }

    // Draws the pair of flat wings of a plane or a space shuttle.
    internal static void DrawWing(MeshBuilder mesh, float x, float y, float reach, float depth, float sweep = .35f, float thickness = .26f)
    {
        using var _ = mesh.PushTransform(new Vector3(x, y, 0), pitch: 90);
        float rootBack = -depth / 2;
        float tipBack = rootBack - sweep;
        float tipFront = tipBack + depth * .62f;
        var outline = mesh.RoundedOutline(.4f,
            new(tipBack, -reach), new(tipFront, -reach), new(depth / 2, 0), new(tipFront, reach), new(tipBack, reach), new(rootBack, 0));
        mesh.AddExtruded(outline, thickness, edgeRadius: thickness * .45f);
    }

    static void DrawPropeller(MeshBuilder mesh, float radius)
    {
        mesh.Paint = Palette.Honey;
        using (mesh.PushTransform(Vector3.Zero, pitch: 90))
            mesh.AddRevolved(segments: 20, Outline.SmoothOpen(new(.4f, -.15f), new(.36f, .2f), new(.2f, .45f), new(0, .55f)));
        mesh.Paint = Palette.Milk;
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(new Vector3(0, side * radius * .55f, .12f), yaw: side * 18))
                mesh.AddSphere(default, new Vector3(.2f, radius * .5f, .07f), detail: 6);
    }
}
