namespace Toybox.Toys.Vehicles;

/// <summary>
/// Extension methods that draw the common parts of cars and lorries. Vehicles are drawn from the side, with the x axis pointing forward and
/// the z axis to the side.
/// </summary>
public static class Bodywork
{
    internal static readonly Paint LampPaint = Palette.Milk.Emissive(1);
    internal static readonly Paint Glass = Palette.Sky.Mix(Palette.Milk, .45f).Emissive(.6f);

    internal static readonly Colour Metal = Palette.Milk.Mix(Palette.Night, .22f);
    internal static readonly Colour Dark = Vehicles.Wheels.Rubber;

    /// <summary>
    /// Creates a model with joints whose body is drawn from the side, with the x axis pointing forward. Lengths are in units.
    /// </summary>
    /// <param name="springs">Height of the body joint above the ground.</param>
    public static RiggedModel CreateVehicleRig(Action<MeshBuilder> side, float springs = 0)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, new(0, springs, 0));
        model.Add(Joint.Body, SideViewModel(side));
        return model;
    }

    /// <summary>Creates a model with a body joint at the origin and no parts. Lengths are in units.</summary>
    public static RiggedModel CreateStandingRig()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        return model;
    }

    /// <summary>Creates a model that is drawn from the side, with the x axis pointing forward.</summary>
    public static Model SideViewModel(Action<MeshBuilder> draw) => Model.Create(mesh =>
    {
        using (mesh.At(Vector3.Zero, yaw: -90)) draw(mesh);
    });

    /// <summary>Adds two or three axles, with a pair of wheels each.</summary>
    /// <param name="sideOffset">Distance of each wheel from the centre line of the vehicle.</param>
    /// <param name="middle">Z coordinate of the middle axle, or null for two axles.</param>
    public static void AddAxles(this RiggedModel model, float sideOffset, float radius, float thickness, Colour rim, float front,
        float back, float? middle = null)
    {
        var wheel = Model.Create(mesh => mesh.Wheel(radius, thickness, rim));
        var left = wheel.Mirrored();
        model.AddPair(Joint.WheelFrontRight, Joint.Root, new(sideOffset, radius, front), wheel, left: left);
        model.AddPair(Joint.WheelBackRight, Joint.Root, new(sideOffset, radius, back), wheel, left: left);
        if (middle is { } middleZ) model.AddPair(Joint.WheelMiddleRight, Joint.Root, new(sideOffset, radius, middleZ), wheel, left: left);
    }

    /// <summary>Draws a shape that is given as a side view and extends over the whole width of a vehicle.</summary>
    public static void Slab(this MeshBuilder mesh, float width, float round, float edge, params ReadOnlySpan<Vector2> corners) =>
        mesh.Extrude(mesh.Closed(round, corners), width, edge);

    /// <summary>Draws the left and the right side panel of a vehicle, with the same holes in both.</summary>
    public static void Sides(this MeshBuilder mesh, float width, float thickness, float edge, Outline shape,
        params ReadOnlySpan<Outline> holes)
    {
        foreach (float side in stackalloc[] { -1f, 1f })
            using (mesh.At(0, 0, side * (width - thickness) / 2)) mesh.Extrude(shape, thickness, edge, holes);
    }

    /// <summary>Returns the side view of a vehicle's body, with wheel arches in its straight underside.</summary>
    /// <param name="radius">Radius of the wheel arches.</param>
    /// <param name="top">Corners of the upper edge, from the back to the front.</param>
    public static Outline BodyOutline(this MeshBuilder mesh, float round, float low, float radius, ReadOnlySpan<float> wheels,
        params ReadOnlySpan<Vector2> top)
    {
        // The outline is counter-clockwise: from the back along the underside to the front, and back along the upper edge.
        var line = new List<Vector2> { top[0] with { Y = low } };
        foreach (float x in wheels)
            foreach (var direction in Angle.DirectionsBetween(180, 0, mesh.Steps(10, 6)))
                line.Add(new Vector2(x, low) + direction * radius);
        line.Add(top[^1] with { Y = low });
        for (int i = top.Length - 1; i >= 0; i--) line.Add(top[i]);
        return mesh.Closed(round, [.. line]);
    }

    /// <summary>Draws the front of a vehicle: two round headlights, a grille and a bumper.</summary>
    public static void Face(this MeshBuilder mesh, float x, float height, float sideOffset, Colour bumper, float low = .7f,
        float size = .26f)
    {
        foreach (float side in stackalloc[] { -sideOffset, sideOffset })
        {
            mesh.Paint = Metal.Mix(Palette.Night, .3f);
            if (mesh.Level != DetailLevel.Far) mesh.Button(new(x - .08f, height, side), size * 1.3f, .1f);
            mesh.Paint = LampPaint;
            mesh.Button(new(x, height, side), size, .14f);
        }
        if (mesh.Level != DetailLevel.Far)
        {
            mesh.Paint = Dark;
            using (mesh.At(x - .06f, height, 0)) mesh.AddBox(new(.14f, size * .9f, 2 * sideOffset - size * 4.2f), .06f, 1);
        }
        mesh.Bumper(x, low, 2 * sideOffset + 1, bumper);
    }

    /// <summary>Draws a low dome that faces forward, for example as a headlight.</summary>
    public static void Button(this MeshBuilder mesh, Vector3 position, float radius, float thickness)
    {
        using (mesh.At(position, roll: -90))
            mesh.Revolve(20, Outline.SmoothOpen(new(radius, -thickness), new(radius * .88f, thickness * .55f), new(0, thickness)));
    }

    public static void Bumper(this MeshBuilder mesh, float x, float y, float width, Colour colour)
    {
        mesh.Paint = colour;
        using (mesh.At(x, y, 0)) mesh.AddBox(new(.3f, .34f, width), .14f, mesh.Level == DetailLevel.Near ? 2 : 1);
    }

    /// <summary>Draws a door handle on each side, below the driver's window.</summary>
    public static void Handles(this MeshBuilder mesh, float x, float y, float width)
    {
        if (mesh.Level != DetailLevel.Near) return;
        mesh.Paint = Metal;
        foreach (float side in stackalloc[] { -width / 2, width / 2 })
            using (mesh.At(x, y, side))
                mesh.AddBox(new(.34f, .1f, .12f), .04f, 1);
    }

    public static void TailLamps(this MeshBuilder mesh, float x, float y, float sideOffset)
    {
        mesh.Paint = Palette.Poppy.Emissive(.8f, coloured: true);
        foreach (float side in stackalloc[] { -sideOffset, sideOffset })
            using (mesh.At(x, y, side)) mesh.AddBox(new(.12f, .34f, .3f), .06f, 1);
    }

    /// <summary>Draws a warning light.</summary>
    public static void Beacon(this MeshBuilder mesh, float x, float y, float z, Colour colour, float size = .26f)
    {
        mesh.Paint = Dark;
        if (mesh.Level == DetailLevel.Near)
            using (mesh.At(x, y, z))
                mesh.Revolve(16, Outline.SmoothOpen(new(size * 1.25f, 0), new(size * 1.2f, .1f), new(0, .12f)));
        mesh.Paint = colour.Emissive(1, coloured: true);
        using (mesh.At(x, y + .08f, z))
            mesh.Revolve(16, Outline.SmoothOpen(new(size, 0), new(size * .95f, size * .9f), new(size * .6f, size * 1.4f),
                new(0, size * 1.5f)));
    }

    public static void SteeringWheel(this MeshBuilder mesh, float x, float y, float lean = 40)
    {
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = Dark;
        mesh.AddTube(.05f, 6, new(x + .35f, y - .3f, 0), new(x, y, 0));
        using (mesh.At(new Vector3(x, y, 0), roll: lean))
            mesh.Revolve(18, Outline.SmoothOpen(new(.25f, 0), new(.37f, 0), new(.37f, .09f), new(.25f, .09f), new(.25f, 0)));
    }

    /// <summary>Draws a seat with a backrest.</summary>
    /// <param name="y">Height of the seat, at which a figure sits.</param>
    public static void Seat(this MeshBuilder mesh, float x, float y, Colour colour, float width = 1.3f, float back = .9f)
    {
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = colour.Shine(.4f);
        using (mesh.At(x, y - .3f, 0)) mesh.AddBlock(new(1, .3f, width), .12f, 1);
        using (mesh.At(x - .56f, y - .3f, 0)) mesh.AddBlock(new(.24f, .3f + back, width), .11f, 1);
    }

    /// <summary>Height of the driver's seat.</summary>
    public const float DriverHeight = 1.1f;
    public const float CabLength = 2.4f;
    public const float CabHeight = 3.85f;

    /// <summary>Height of a vehicle's underside.</summary>
    public const float Low = .6f;

    /// <summary>Draws a vehicle's body with open windows, a floor and a slightly sloping front.</summary>
    /// <param name="roof">Colour of the roof, or null for none.</param>
    /// <param name="isOpenBehind">Whether to leave out the rear wall.</param>
    public static void Coach(this MeshBuilder mesh, float back, float front, Colour body, Colour? roof, ReadOnlySpan<float> wheels,
        ReadOnlySpan<(float From, float To)> windows, float width = 2.6f, float height = CabHeight, float sill = 1.95f,
        bool isOpenBehind = false)
    {
        // Above the window sill, the front leans back.
        float ClampToFront(float x, float y) => MathF.Min(x, front - .25f - MathF.Max(y - 1.9f, 0) * .2f);
        var holes = new List<Outline>();
        float top = height - .38f;
        foreach (var (from, to) in windows)
        {
            Vector2 lowerFront = new(ClampToFront(to, sill), sill);
            Vector2 upperFront = new(ClampToFront(to, top), top);
            holes.Add(mesh.Closed(.2f, new(from, sill), lowerFront, upperFront, new(from, top)));
        }
        mesh.Paint = body;
        mesh.Sides(width, .2f, .08f,
            mesh.BodyOutline(.18f, Low, .9f, wheels, new(back, height), new(front - .42f, height), new(front, 1.9f)),
            [.. holes]);
        mesh.Slab(width - .06f, .16f, .1f, new(front - .3f, Low), new(front + .04f, Low), new(front + .04f, 1.95f),
            new(front - .3f, 1.95f));
        mesh.Paint = Dark;
        using (mesh.At((back + front) / 2, Low, 0)) mesh.AddBlock(new(front - back - .2f, .2f, 1.5f), .05f, 1);
        if (!isOpenBehind)
        {
            mesh.Paint = body;
            float half = width / 2 - .1f;
            var wall = mesh.Closed(.1f, new(-half, Low), new(half, Low), new(half, height), new(-half, height));
            var window = mesh.Closed(.2f, new(-half + .35f, sill), new(half - .35f, sill), new(half - .35f, top), new(-half + .35f, top));
            using (mesh.At(new Vector3(back + .1f, 0, 0), yaw: 90)) mesh.Extrude(wall, .18f, .07f, window);
        }
        if (roof is not { } colour) return;
        mesh.Paint = colour;
        mesh.Slab(width + .1f, .2f, .16f, new(back - .08f, height - .12f), new(front - .3f, height - .12f), new(front - .5f, height + .26f),
            new(back - .08f, height + .26f));
    }

    /// <summary>Draws the cab of a lorry, for one driver.</summary>
    public static void Cab(this MeshBuilder mesh, float front, Colour body, Colour roof, Colour bumper, float width = 2.6f)
    {
        float back = front - CabLength;
        mesh.Coach(back, front, body, roof, [front - 1.2f], [(back + .35f, front)], width, isOpenBehind: true);
        mesh.Paint = body;
        using (mesh.At(back + .08f, Low, 0)) mesh.AddBlock(new(.16f, CabHeight - Low, width - .3f), .05f, 1);
        mesh.Controls(front);
        mesh.Face(front + .05f, 1.35f, width / 2 - .5f, bumper);
    }

    /// <summary>Draws the driver's seat, the steering wheel and the door handles.</summary>
    /// <param name="front">X coordinate of the front of the vehicle.</param>
    public static void Controls(this MeshBuilder mesh, float front)
    {
        mesh.Seat(front - 1.55f, DriverHeight, Palette.Night.Mix(Palette.Ocean, .4f));
        mesh.SteeringWheel(front - .7f, 1.95f);
        mesh.Handles(front - 2.05f, 1.72f, 2.66f);
    }

    /// <summary>Returns the socket for the driver's seat in a cab.</summary>
    /// <param name="front">Z coordinate of the front of the vehicle.</param>
    public static Socket Driver(float front) => SeatSocket(front - 1.5f, DriverHeight);

    public static Socket SeatSocket(float z, float height, string? name = null) =>
        new(SocketKind.Seat, new(0, height, z), ParentJoint: Joint.Body, CustomName: name);

    /// <summary>Draws the same picture on both sides of a vehicle.</summary>
    public static void Signs(this MeshBuilder mesh, float x, float y, float width, Action<MeshBuilder> draw)
    {
        if (mesh.Level == DetailLevel.Far) return;
        using (mesh.At(x, y, -width / 2)) draw(mesh);
        using (mesh.At(new Vector3(x, y, width / 2), yaw: 180)) draw(mesh);
    }
}
