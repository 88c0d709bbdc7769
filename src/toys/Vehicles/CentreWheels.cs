using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>3D models of wheels on the centre line of a vehicle, such as a bicycle, motorbike or scooter.</summary>
static class CentreWheels
{
    /// <summary>Adds a wheel with its own joint to the centre line of a vehicle. The wheel touches the ground.</summary>
    public static void AddCentreWheel(this RiggedModel model, Joint joint, float forwardOffset, float radius, Action<MeshBuilder> draw)
    {
        model.AddMovingPart(joint, new(0, radius, forwardOffset), draw, Joint.Root);
    }

    /// <summary>Adds the thick wheel of a motorbike or scooter to the mesh, with a hub on each side.</summary>
    public static void AddFatWheel(this MeshBuilder mesh, float radius, Colour rim, float thickness = .5f)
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

    /// <summary>Adds the thin, spoked wheel of a bicycle to the mesh.</summary>
    public static void AddSpokedWheel(this MeshBuilder mesh, float radius, Colour trim)
    {
        const float TyreThickness = .11f;
        mesh.Paint = DarkColour.WithGloss(.35f);
        mesh.AddHoop(radius - TyreThickness, TyreThickness);
        mesh.Paint = trim;
        mesh.AddSphere(default, radii: new(.2f, .14f, .14f), detail: 4);
        if (mesh.Level == DetailLevel.Far) return;
        mesh.AddSpokes(radius - .15f, thickness: .03f);
    }

    /// <summary>Adds a hoop around the x axis to the mesh, such as the tyre of a bicycle.</summary>
    public static void AddHoop(this MeshBuilder mesh, float radius, float thickness)
    {
        var points = Angle.DirectionsBetween(0, 360, steps: 10).Select(direction => new Vector3(0, direction.X, direction.Y) * radius);
        mesh.AddTube(thickness, segments: 7, [.. points]);
    }

    /// <summary>Adds the spokes of a wheel that rotates around the x axis.</summary>
    public static void AddSpokes(this MeshBuilder mesh, float length, float thickness)
    {
        foreach (var direction in Angle.Directions(6, startAngle: 17))
            mesh.AddTube(thickness, segments: 4, default, new(0, direction.X * length, direction.Y * length));
    }
}
