namespace Toybox.Toys.Vehicles;

/// <summary>
/// Extension methods that draw the common parts of cars and lorries. Vehicles are drawn from the side, with the x axis pointing forward and
/// the z axis to the side.
/// </summary>
public static class Bodywork
{
    internal static readonly Paint LampPaint = Palette.Milk.WithGlow(1);
    internal static readonly Paint GlassPaint = Palette.Sky.Mix(Palette.Milk, .45f).WithGlow(.6f);

    internal static readonly Colour MetalColour = Palette.Milk.Mix(Palette.Night, .22f);
    internal static readonly Colour DarkColour = Vehicles.Wheels.Rubber;

    /// <summary>Height of the driver's seat above the ground, in units.</summary>
    public const float DriverSeatHeight = 1.1f;
    public const float CabLength = 2.4f;
    public const float CabHeight = 3.85f;

    /// <summary>Height of a vehicle's underside above the ground, in units.</summary>
    public const float UndersideHeight = .6f;

    /// <summary>
    /// Creates the model of a vehicle with joints. Its body is drawn from the side, with the x axis pointing forward. Lengths are in units.
    /// </summary>
    /// <param name="bodyHeight">Height of the body joint above the ground.</param>
    public static RiggedModel CreateVehicleRig(Action<MeshBuilder> drawSide, float bodyHeight = 0)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, new(0, bodyHeight, 0));
        model.AddPart(Joint.Body, CreateSideViewModel(drawSide));
        return model;
    }

    /// <summary>Creates a model with a body joint at the origin and no parts. Lengths are in units.</summary>
    public static RiggedModel CreateStandingRig()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        return model;
    }

    /// <summary>Creates a rigged model with a body that stands on the ground. Moving parts can be added to it.</summary>
    public static RiggedModel CreateStandingRig(Action<MeshBuilder> drawBody)
    {
        var model = CreateStandingRig();
        model.AddPart(Joint.Body, Model.Create(drawBody));
        return model;
    }

    /// <summary>Adds a moving part, such as a lid or a door, to a rigged model. The part has its own joint.</summary>
    /// <param name="pivot">Position of the joint relative to its parent. Also the origin for drawing the part.</param>
    /// <param name="angles">Rotation of the part at rest, as Euler angles in degrees.</param>
    public static void AddMovingPart(this RiggedModel model, Joint joint, Vector3 pivot, Action<MeshBuilder> draw,
        Joint parent = Joint.Body, Vector3 angles = default)
    {
        model.AddBone(joint, parent, pivot, angles);
        model.AddPart(joint, Model.Create(draw));
    }

    /// <summary>Adds a moving part that is drawn in side view: the x axis points to the front of the vehicle.</summary>
    internal static void AddSideViewPart(this RiggedModel model, Joint joint, Vector3 pivot, Action<MeshBuilder> draw,
        Joint parent = Joint.Body)
    {
        model.AddBone(joint, parent, pivot);
        model.AddPart(joint, CreateSideViewModel(draw));
    }

    /// <summary>Creates the model of a vehicle without joints, which is drawn from the side, with the x axis pointing forward.</summary>
    public static Model CreateSideViewModel(Action<MeshBuilder> draw) => Model.Create(mesh =>
    {
        using (mesh.PushTransform(Vector3.Zero, yaw: -90)) draw(mesh);
    });

    /// <summary>Adds two or three axles to a vehicle, with a pair of wheels each.</summary>
    /// <param name="sideOffset">Distance of each wheel from the centre line of the vehicle.</param>
    /// <param name="middleZ">Z coordinate of the middle axle, or null for two axles.</param>
    public static void AddAxles(this RiggedModel model, float sideOffset, float radius, float thickness, Colour rim, float frontZ,
        float backZ, float? middleZ = null)
    {
        var wheel = Model.Create(mesh => mesh.AddWheel(radius, thickness, rim));
        var left = wheel.Mirrored();
        AddAxle(Joint.WheelFrontRight, frontZ);
        AddAxle(Joint.WheelBackRight, backZ);
        if (middleZ is { } z) AddAxle(Joint.WheelMiddleRight, z);

        void AddAxle(Joint rightWheel, float z) =>
            model.AddLimbPair(rightWheel, Joint.Root, new(sideOffset, radius, z), wheel, leftModel: left);
    }

    /// <summary>Extrudes a side profile over the whole width of a vehicle, and adds the solid to the mesh.</summary>
    public static void AddSideProfile(this MeshBuilder mesh, float width, float cornerRadius, float edgeRadius,
        params ReadOnlySpan<Vector2> corners) => mesh.AddExtruded(mesh.RoundedOutline(cornerRadius, corners), width, edgeRadius);

    /// <summary>Adds the left and right side panels of a vehicle to the mesh, with the same holes in both.</summary>
    public static void AddSidePanels(this MeshBuilder mesh, float width, float thickness, float edgeRadius, Outline shape,
        params ReadOnlySpan<Outline> holes)
    {
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.PushTransform(0, 0, side * (width - thickness) / 2)) mesh.AddExtruded(shape, thickness, edgeRadius, holes);
    }

    /// <summary>Creates the side profile of a vehicle's body, with wheel arches in its straight underside.</summary>
    /// <param name="archRadius">Radius of the wheel arches.</param>
    /// <param name="upperCorners">Corners of the upper edge, from the back to the front.</param>
    public static Outline CreateBodyOutline(this MeshBuilder mesh, float cornerRadius, float bottom, float archRadius,
        ReadOnlySpan<float> wheelPositions, params ReadOnlySpan<Vector2> upperCorners)
    {
        // The outline is anticlockwise: from the back along the underside to the front, and back along the upper edge.
        var line = new List<Vector2> { upperCorners[0] with { Y = bottom } };
        foreach (float x in wheelPositions)
            foreach (var direction in Angle.DirectionsBetween(180, 0, mesh.GetStepCount(10, min: 6)))
                line.Add(new Vector2(x, bottom) + direction * archRadius);
        line.Add(upperCorners[^1] with { Y = bottom });
        for (int i = upperCorners.Length - 1; i >= 0; i--) line.Add(upperCorners[i]);
        return mesh.RoundedOutline(cornerRadius, [.. line]);
    }

    /// <summary>Adds the front of a vehicle to the mesh: two round headlights, a grille and a bumper.</summary>
    public static void AddFrontEnd(this MeshBuilder mesh, float x, float height, float sideOffset, Colour bumper, float bumperHeight = .7f,
        float lampSize = .26f)
    {
        foreach (float side in stackalloc[] { -sideOffset, sideOffset }) mesh.AddHeadlamp(new(x, height, side), lampSize);
        if (mesh.Level != DetailLevel.Far) mesh.AddGrille(new(x - .06f, height, 0), sideOffset, lampSize);
        mesh.AddBumper(x, bumperHeight, 2 * sideOffset + 1, bumper);
    }

    static void AddHeadlamp(this MeshBuilder mesh, Vector3 position, float radius)
    {
        // Size of the rim, relative to the lamp.
        const float RimScale = 1.3f;
        mesh.Paint = MetalColour.Mix(Palette.Night, .3f);
        if (mesh.Level != DetailLevel.Far)
            mesh.AddLampDome(position with { X = position.X - .08f }, radius * RimScale, thickness: .1f);
        mesh.Paint = LampPaint;
        mesh.AddLampDome(position, radius, thickness: .14f);
    }

    /// <summary>Adds the grille between the headlights of a vehicle.</summary>
    static void AddGrille(this MeshBuilder mesh, Vector3 position, float lampOffset, float lampRadius)
    {
        // Part of the width that both headlights and the gaps beside them take up, in lamp radii.
        const float WidthOfLamps = 4.2f;
        mesh.Paint = DarkColour;
        Vector3 size = new(.14f, lampRadius * .9f, 2 * lampOffset - lampRadius * WidthOfLamps);
        mesh.AddBox(position.X, position.Y, position.Z, size, edgeRadius: .06f, steps: 1);
    }

    /// <summary>Adds a low dome to the mesh. It faces forward, for example as a headlight.</summary>
    public static void AddLampDome(this MeshBuilder mesh, Vector3 position, float radius, float thickness)
    {
        using (mesh.PushTransform(position, roll: -90))
            mesh.AddRevolved(segments: 20,
                Outline.SmoothOpen(new(radius, -thickness), new(radius * .88f, thickness * .55f), new(0, thickness)));
    }

    public static void AddBumper(this MeshBuilder mesh, float x, float y, float width, Colour colour)
    {
        mesh.Paint = colour;
        mesh.AddBox(x, y, 0, new(.3f, .34f, width), edgeRadius: .14f, mesh.Level == DetailLevel.Near ? 2 : 1);
    }

    /// <summary>Adds a door handle to each side of a vehicle, below the driver's window.</summary>
    public static void AddDoorHandles(this MeshBuilder mesh, float x, float y, float width)
    {
        if (mesh.Level != DetailLevel.Near) return;
        mesh.Paint = MetalColour;
        foreach (float side in stackalloc[] { -width / 2, width / 2 })
            mesh.AddBox(x, y, side, new(.34f, .1f, .12f), edgeRadius: .04f, steps: 1);
    }

    public static void AddTailLamps(this MeshBuilder mesh, float x, float y, float sideOffset)
    {
        mesh.Paint = Palette.Poppy.WithGlow(.8f, coloured: true);
        foreach (float side in stackalloc[] { -sideOffset, sideOffset })
            mesh.AddBox(x, y, side, new(.12f, .34f, .3f), edgeRadius: .06f, steps: 1);
    }

    /// <summary>Adds the warning light of a vehicle to the mesh.</summary>
    public static void AddBeacon(this MeshBuilder mesh, float x, float y, float z, Colour colour, float size = .26f)
    {
        mesh.Paint = DarkColour;
        if (mesh.Level == DetailLevel.Near)
            mesh.AddRevolved(new(x, y, z), segments: 16, Outline.SmoothOpen(new(size * 1.25f, 0), new(size * 1.2f, .1f), new(0, .12f)));
        mesh.Paint = colour.WithGlow(1, coloured: true);
        mesh.AddRevolved(new(x, y + .08f, z), segments: 16,
            Outline.SmoothOpen(new(size, 0), new(size * .95f, size * .9f), new(size * .6f, size * 1.4f), new(0, size * 1.5f)));
    }

    public static void AddTiltedSteeringWheel(this MeshBuilder mesh, float x, float y, float lean = 40)
    {
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = DarkColour;
        mesh.AddTube(radius: .05f, segments: 6, new(x + .35f, y - .3f, 0), new(x, y, 0));
        using (mesh.PushTransform(new Vector3(x, y, 0), roll: lean))
            mesh.AddRevolved(segments: 18, Outline.SmoothOpen(new(.25f, 0), new(.37f, 0), new(.37f, .09f), new(.25f, .09f), new(.25f, 0)));
    }

    /// <summary>Adds a vehicle's seat with a backrest to the mesh.</summary>
    /// <param name="y">Height of the seat, at which a figure sits.</param>
    public static void AddSeat(this MeshBuilder mesh, float x, float y, Colour colour, float width = 1.3f, float backrestHeight = .9f)
    {
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = colour.WithGloss(.4f);
        mesh.AddStandingBox(x, y - .3f, 0, new(1, .3f, width), edgeRadius: .12f, steps: 1);
        mesh.AddStandingBox(x - .56f, y - .3f, 0, new(.24f, .3f + backrestHeight, width), edgeRadius: .11f, steps: 1);
    }

    /// <summary>Adds the body of a van or bus to the mesh, with open windows, a floor and a slightly sloping front.</summary>
    /// <param name="roof">Colour of the roof, or null for none.</param>
    /// <param name="isOpenBehind">Whether to leave out the rear wall.</param>
    public static void AddCoachBody(this MeshBuilder mesh, float backX, float frontX, Colour body, Colour? roof, ReadOnlySpan<float> wheels,
        ReadOnlySpan<(float From, float To)> windows, float width = 2.6f, float height = CabHeight, float sill = 1.95f,
        bool isOpenBehind = false)
    {
        // Up to this height, the front of the vehicle is vertical. Above it, the front leans back.
        const float LeanStart = 1.9f;
        float windowTop = height - .38f;
        mesh.Paint = body;
        var side = mesh.CreateBodyOutline(cornerRadius: .18f, UndersideHeight, archRadius: .9f, wheels,
            new(backX, height), new(frontX - .42f, height), new(frontX, LeanStart));
        mesh.AddSidePanels(width, thickness: .2f, edgeRadius: .08f, side, CreateWindowHoles(windows));
        DrawFront();
        DrawUnderside();
        if (!isOpenBehind) DrawRearWall();
        if (roof is { } roofColour) DrawRoof(roofColour);

        Outline[] CreateWindowHoles(ReadOnlySpan<(float From, float To)> windows)
        {
            var holes = new Outline[windows.Length];
            for (int i = 0; i < windows.Length; i++)
            {
                var (from, to) = windows[i];
                Vector2 lowerFront = new(ClampToFront(to, sill), sill);
                Vector2 upperFront = new(ClampToFront(to, windowTop), windowTop);
                holes[i] = mesh.RoundedOutline(.2f, new(from, sill), lowerFront, upperFront, new(from, windowTop));
            }
            return holes;
        }

        // Keeps a window behind the frame of the windscreen.
        float ClampToFront(float x, float y)
        {
            const float FrameWidth = .25f, Lean = .2f;
            return MathF.Min(x, frontX - FrameWidth - MathF.Max(y - LeanStart, 0) * Lean);
        }

        void DrawFront() => mesh.AddSideProfile(width - .06f, cornerRadius: .16f, edgeRadius: .1f, new(frontX - .3f, UndersideHeight),
            new(frontX + .04f, UndersideHeight), new(frontX + .04f, 1.95f), new(frontX - .3f, 1.95f));

        void DrawUnderside()
        {
            mesh.Paint = DarkColour;
            mesh.AddStandingBox((backX + frontX) / 2, UndersideHeight, 0, new(frontX - backX - .2f, .2f, 1.5f), edgeRadius: .05f, steps: 1);
        }

        void DrawRoof(Colour colour)
        {
            mesh.Paint = colour;
            mesh.AddSideProfile(width + .1f, cornerRadius: .2f, edgeRadius: .16f, new(backX - .08f, height - .12f),
                new(frontX - .3f, height - .12f), new(frontX - .5f, height + .26f), new(backX - .08f, height + .26f));
        }

        void DrawRearWall()
        {
            mesh.Paint = body;
            float half = width / 2 - .1f;
            var wall = mesh.CreateRoundedRectangle(.1f, -half, UndersideHeight, half, height);
            var window = mesh.CreateRoundedRectangle(.2f, -half + .35f, sill, half - .35f, windowTop);
            using (mesh.PushTransform(new Vector3(backX + .1f, 0, 0), yaw: 90))
                mesh.AddExtruded(wall, thickness: .18f, edgeRadius: .07f, window);
        }
    }

    /// <summary>Adds the cab of a lorry to the mesh, for one driver.</summary>
    public static void AddCab(this MeshBuilder mesh, float frontX, Colour body, Colour roof, Colour bumper, float width = 2.6f)
    {
        float back = frontX - CabLength;
        mesh.AddCoachBody(back, frontX, body, roof, wheels: [frontX - 1.2f], windows: [(back + .35f, frontX)], width, isOpenBehind: true);
        mesh.Paint = body;
        mesh.AddStandingBox(back + .08f, UndersideHeight, 0, new(.16f, CabHeight - UndersideHeight, width - .3f),
            edgeRadius: .05f, steps: 1);
        mesh.AddControls(frontX);
        mesh.AddFrontEnd(frontX + .05f, height: 1.35f, width / 2 - .5f, bumper);
    }

    /// <summary>Adds the driver's seat, the steering wheel and the door handles to the mesh.</summary>
    /// <param name="frontX">X coordinate of the front of the vehicle.</param>
    public static void AddControls(this MeshBuilder mesh, float frontX)
    {
        mesh.AddSeat(frontX - 1.55f, DriverSeatHeight, Palette.Night.Mix(Palette.Ocean, .4f));
        mesh.AddTiltedSteeringWheel(frontX - .7f, 1.95f);
        mesh.AddDoorHandles(frontX - 2.05f, 1.72f, width: 2.66f);
    }

    /// <summary>Creates the socket for the driver's seat in a vehicle's cab.</summary>
    /// <param name="frontZ">Z coordinate of the front of the vehicle.</param>
    public static Socket CreateDriverSocket(float frontZ) => CreateSeatSocket(frontZ - 1.5f, DriverSeatHeight);

    public static Socket CreateSeatSocket(float z, float height, string? name = null) =>
        new(SocketKind.Seat, new(0, height, z), ParentJoint: Joint.Body, CustomName: name);

    /// <summary>Draws the same picture on both sides of a vehicle.</summary>
    public static void DrawOnBothSides(this MeshBuilder mesh, float x, float y, float width, Action<MeshBuilder> draw)
    {
        if (mesh.Level == DetailLevel.Far) return;
        using (mesh.PushTransform(x, y, -width / 2)) draw(mesh);
        using (mesh.PushTransform(new Vector3(x, y, width / 2), yaw: 180)) draw(mesh);
    }
}
