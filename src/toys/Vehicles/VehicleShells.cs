using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>
/// Creates the shapes of vehicles with a hollow hull and large round windows, through which all passengers are visible. The z axis points
/// forward.
/// </summary>
static class VehicleShells
{
    /// <summary>Returns the hull of a vehicle, which is hollow above its floor and has openings for windows.</summary>
    public static Shape HollowOut(this Shape skin, float thickness, float floor, params Shape[] windows)
    {
        var room = skin.Inflated(-thickness).IntersectedWith(.1f, Sdf.HalfSpace(-Vector3.UnitY, -floor));
        return skin.SubtractedBy(.05f, room).SubtractedBy(.16f, Sdf.SmoothUnion(0, windows));
    }

    /// <summary>Creates a cylinder that cuts a round window into both sides of a vehicle's hull.</summary>
    public static Shape CreatePorthole(float radius, float y, float z) =>
        Sdf.Cylinder(radius, halfHeight: 4, cornerRadius: .05f).Rotated(z: 90).At(0, y, z);

    /// <summary>Creates a cylinder that cuts a round window into the front of a vehicle's hull.</summary>
    public static Shape CreateFrontPorthole(float radius, float y, float z) =>
        Sdf.Cylinder(radius, halfHeight: 2, cornerRadius: .05f).Rotated(x: 90).At(0, y, z + 2);

    /// <summary>Creates a rounded box that cuts an opening into both sides of a vehicle's hull.</summary>
    public static Shape CreateSideOpening(float halfWidth, float halfHeight, float cornerRadius, float y, float z) =>
        Sdf.Box(4, halfHeight, halfWidth, cornerRadius).At(0, y, z);

    /// <summary>Creates round window frames on the surface of a vehicle's hull.</summary>
    public static Model CreateWindowRims(Shape skin, Colour colour, float thickness, params WindowRim[] rims) =>
        Model.Create(mesh =>
        {
            mesh.Paint = colour;
            foreach (var (y, z, radius) in rims)
            {
                if (z is { } centreZ)
                {
                    AddSideRim(-1, y, centreZ, radius);
                    AddSideRim(1, y, centreZ, radius);
                }
                else AddFrontRim(y, radius);
            }

            void AddFrontRim(float y, float radius) =>
                AddRim(radius, offset => skin.FindSurfacePoint(new(offset.X, y + offset.Y, 0), Vector3.UnitZ));

            void AddSideRim(float side, float y, float z, float radius) =>
                AddRim(radius, offset => skin.FindSurfacePoint(new(0, y + offset.Y, z + offset.X), new(side, 0, 0)));

            void AddRim(float radius, Func<Vector2, Vector3> findPointOnSkin)
            {
                var directions = Angle.DirectionsBetween(0, 360, mesh.GetStepCount(20, min: 12));
                mesh.AddTube(thickness, segments: 8, [.. directions.Select(direction => findPointOnSkin(direction * radius))]);
            }
        });

    /// <summary>Round window frame on a vehicle's hull.</summary>
    /// <param name="Y">Height of the window's centre.</param>
    /// <param name="Z">Z coordinate of a window that is on both sides of the vehicle, or null for a window at the front.</param>
    public readonly record struct WindowRim(float Y, float? Z, float Radius)
    {
        /// <summary>Creates the frame of a window at the front of the vehicle.</summary>
        public static WindowRim OnBow(float y, float radius) => new(y, Z: null, radius);
    }

    /// <summary>Creates a paint region that paints the frame around a window onto a vehicle's hull.</summary>
    public static PaintRegion CreateWindowFrame(Shape window, float width, Colour colour) =>
        new(window.Inflated(width), colour.WithGloss(1));

    public static Toy CreateSubmarine(Colour hull, Colour trim)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        AddHull();
        model.AddPart(Joint.Body, CreateSideViewModel(mesh =>
        {
            DrawFins(mesh);
            mesh.AddBumper(.1f, .2f, width: 2.6f, Palette.Milk);
            mesh.AddBumper(-1.3f, .2f, width: 2.6f, Palette.Milk);
        }));
        model.AddBone(Joint.Neck, Joint.Body, new(0, 4.3f, -.4f));
        model.AddPart(Joint.Neck, CreateSideViewModel(DrawPeriscope));
        model.AddBone(Joint.TailRotor, Joint.Body, new(0, 1.95f, -3.55f));
        model.AddPart(Joint.TailRotor, Model.Create(mesh => DrawShipPropeller(mesh, radius: .75f, Palette.Honey)));
        return new()
        {
            Name = "Submarine",
            RiggedModel = model,
            IdleClip = WorkClips.SubmarineDiving,
            Sockets = [CreateSeatSocket(.95f, height: 1), CreateSeatSocket(-1, height: 1, name: "Back seat")],
        };

        void AddHull()
        {
            const float SideWindowHeight = 2.25f, FrontWindowZ = 1.05f, RearWindowZ = -.95f, BowWindowHeight = 2.15f;
            // Width of the smooth transition between the hull and the tower.
            const float Blend = .35f;
            Shape tower = Sdf.Box(.75f, .7f, 1.05f, cornerRadius: .5f).At(0, 3.85f, -.3f);
            Shape skin = Sdf.Ellipsoid(1.65f, 1.8f, 3.3f).At(0, 1.95f, 0).UnionWith(Blend, tower);
            Shape frontWindow = CreatePorthole(radius: .85f, SideWindowHeight, FrontWindowZ);
            Shape rearWindow = CreatePorthole(radius: .85f, SideWindowHeight, RearWindowZ);
            Shape bowWindow = CreateFrontPorthole(radius: .72f, BowWindowHeight, z: 1.2f);
            Shape hollowHull = skin.HollowOut(thickness: .36f, floor: .95f, frontWindow, rearWindow);
            PaintRegion[] regions = [new(Sdf.HalfSpace(Vector3.UnitY, height: 1.02f), trim.WithGloss(1)), new(bowWindow, GlassPaint)];
            model.AddPart(Joint.Body, ShapeMesher.Build(hollowHull, hull.WithGloss(1), regions));
            model.AddPart(Joint.Body, CreateWindowRims(skin, Palette.Milk, thickness: .15f,
                new(SideWindowHeight, FrontWindowZ, Radius: .92f),
                new(SideWindowHeight, RearWindowZ, Radius: .92f),
                WindowRim.OnBow(BowWindowHeight, radius: .74f)));
        }

        void DrawFins(MeshBuilder mesh)
        {
            mesh.Paint = trim;
            var fin = mesh.RoundedOutline(.2f, new(-.75f, .35f), new(.35f, .2f), new(.1f, 1.1f), new(-.75f, 1.35f));
            foreach (float angle in stackalloc[] { 0f, 90, 180, 270 })
                using (mesh.PushTransform(new Vector3(-2.95f, 1.95f, 0), pitch: angle))
                    mesh.AddExtruded(fin, thickness: .2f, edgeRadius: .09f);
        }

        void DrawPeriscope(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddTube(radius: .13f, segments: 10, new(0, 0, 0), new(0, .75f, 0), new(.12f, 1, 0), new(.5f, 1.02f, 0));
            mesh.Paint = LampPaint;
            mesh.AddSphere(new(.56f, 1.02f, 0), new Vector3(.08f, .15f, .15f), detail: 4);
        }
    }

    /// <summary>Draws a ship's propeller that turns around the z axis.</summary>
    public static void DrawShipPropeller(MeshBuilder mesh, float radius, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddSphere(default, new Vector3(.2f, .2f, .3f), detail: 5);
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(Vector3.Zero, roll: i * 120))
            using (mesh.PushTransform(new Vector3(0, radius * .55f, 0), yaw: 25))
                mesh.AddSphere(default, new Vector3(radius * .3f, radius * .5f, .07f), detail: 5);
    }

    public static Toy CreateHelicopter(Colour body, Colour trim) => new Helicopter(body, trim).Create();

    sealed class Helicopter(Colour body, Colour trim)
    {
        public Toy Create()
        {
            var model = new RiggedModel { UnitSize = 1 };
            model.AddBone(Joint.Body, Joint.Root, default);
            model.AddPart(Joint.Body, CreateCabin());
            model.AddPart(Joint.Body, CreateSideViewModel(mesh =>
            {
                DrawTail(mesh);
                DrawSkids(mesh);
            DrawMast(mesh);
            mesh.AddTiltedSteeringWheel(1.6f, 1.9f);
            DrawHeadlight(mesh);
            }));
            model.AddBone(Joint.Rotor, Joint.Body, new(0, 4.5f, .45f));
            model.AddPart(Joint.Rotor, Model.Create(DrawRotor));
            model.AddBone(Joint.TailRotor, Joint.Body, new(.25f, 3.5f, -4.35f));
            model.AddPart(Joint.TailRotor, Model.Create(DrawTailRotor));
            return new()
            {
                Name = "Helicopter",
                RiggedModel = model,
                Controller = WorkControllers.CreateWorking(WorkClips.HelicopterIdling, WorkClips.HelicopterHovering),
                Sockets = [CreateSeatSocket(.8f, height: 1.1f), CreateSeatSocket(-.75f, height: 1.1f, name: "Back seat")],
            };
        }

        Model CreateCabin()
        {
            Shape floor = Sdf.HalfSpace(-Vector3.UnitY, height: -.75f);
            Shape tailBoom = Sdf.Capsule(new(0, 3, -1), new(0, 3.45f, -4.3f), radius: .55f, endRadius: .24f);
            Shape skin = Sdf.Ellipsoid(1.5f, 1.75f, 2.35f).At(0, 2.35f, .55f).IntersectedWith(.25f, floor).UnionWith(.5f, tailBoom);
            Shape door = CreateSideOpening(halfWidth: 1.3f, halfHeight: .88f, cornerRadius: .6f, y: 2.55f, z: .05f);
            Shape windscreen = Sdf.Box(.78f, .72f, 2, cornerRadius: .45f).At(0, 2.6f, 3.6f);
            PaintRegion[] regions =
            [
                new(Sdf.HalfSpace(Vector3.UnitY, height: 1.3f), trim.WithGloss(1)),
                new(Sdf.HalfSpace(Vector3.UnitZ, height: -3.3f), trim.WithGloss(1)),
                CreateWindowFrame(windscreen, width: .14f, trim),
                new(windscreen, GlassPaint),
            ];
            return ShapeMesher.Build(skin.HollowOut(thickness: .36f, floor: 1, door), body.WithGloss(1), regions);
        }

        static void DrawMast(MeshBuilder mesh)
        {
            mesh.Paint = DarkColour;
            mesh.AddTube(radius: .16f, segments: 9, new(.45f, 3.9f, 0), new(.45f, 4.5f, 0));
        }

        static void DrawHeadlight(MeshBuilder mesh)
        {
            mesh.Paint = LampPaint;
            mesh.AddSphere(new(2.55f, 1.35f, 0), radius: .22f, detail: 5);
        }

        void DrawTail(MeshBuilder mesh)
        {
            mesh.Paint = trim;
            using (mesh.PushTransform(-4.25f, 3.5f, 0))
                mesh.AddExtruded(
                    mesh.RoundedOutline(.18f, new(-.55f, 1.15f), new(-.1f, 1.15f), new(.6f, 0), new(-.1f, -.5f), new(-.45f, -.5f)),
                    thickness: .24f, edgeRadius: .1f);
            mesh.AddBox(-3.3f, 3.3f, 0, new(.55f, .14f, 2), edgeRadius: .06f);
        }

        void DrawSkids(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            foreach (float side in stackalloc[] { -1.15f, 1.15f })
            {
                mesh.AddTube(radius: .13f, segments: 8, new(-1.5f, .13f, side), new(1.9f, .13f, side), new(2.35f, .4f, side));
                foreach (float x in stackalloc[] { -.5f, 1.4f })
                    mesh.AddTube(radius: .09f, segments: 7, new(x, .15f, side), new(x, .95f, side * .6f));
            }
        }

        void DrawRotor(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Honey;
            mesh.AddSphere(new(0, .08f, 0), new Vector3(.34f, .2f, .34f), detail: 5);
            foreach (float yaw in stackalloc[] { 25f, 115 })
                using (mesh.PushTransform(new Vector3(0, .05f, 0), yaw: yaw))
                {
                    mesh.Paint = Palette.Milk;
                    mesh.AddBox(new(6.6f, .09f, .46f), edgeRadius: .04f);
                    mesh.Paint = Palette.Poppy;
                    foreach (float end in stackalloc[] { -3.05f, 3.05f })
                        mesh.AddBox(end, 0, 0, new(.5f, .11f, .48f), edgeRadius: .05f, steps: 1);
                }
        }

        void DrawTailRotor(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Honey;
            mesh.AddSphere(default, radius: .14f, detail: 4);
            mesh.Paint = Palette.Milk;
            foreach (float angle in stackalloc[] { 20f, 110 })
                using (mesh.PushTransform(new Vector3(.08f, 0, 0), pitch: angle))
                    mesh.AddBox(new(.07f, 1.7f, .24f), edgeRadius: .03f, steps: 1);
        }
    }
}
