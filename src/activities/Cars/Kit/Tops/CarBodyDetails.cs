using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>Extension methods that add details to a car body: a steering wheel, a windscreen, slats and eyes.</summary>
static class CarBodyDetails
{
    /// <summary>
    /// Adds a steering wheel and a dashboard to a car body, in the side view of <see cref="CarBodyShapes.WithSideViewDetails"/>.
    /// </summary>
    public static void AddSteeringWheel(this MeshBuilder mesh, float x, float y) => mesh.AddTiltedSteeringWheel(x, y, lean: 55);

    /// <summary>Adds a framed windscreen to a car body, in the side view of <see cref="CarBodyShapes.WithSideViewDetails"/>.</summary>
    /// <param name="halfWidth">Half the width of the windscreen.</param>
    /// <param name="lean">Backward tilt of the windscreen, in degrees.</param>
    public static void AddWindscreen(this MeshBuilder mesh, float x, float y, float height, Paint frame, float halfWidth = .8f,
        float lean = 14)
    {
        const float FrameWidth = .13f;
        float topSide = halfWidth * .86f;
        using (mesh.PushTransform(new Vector3(x, y, 0), yaw: 90))
        using (mesh.PushTransform(Vector3.Zero, pitch: -lean))
        {
            var rim = mesh.RoundedOutline(.26f, new(-halfWidth, -.1f), new(halfWidth, -.1f), new(topSide, height), new(-topSide, height));
            var pane = mesh.RoundedOutline(.2f, new(-halfWidth + FrameWidth, .03f), new(halfWidth - FrameWidth, .03f),
                new(topSide - FrameWidth, height - FrameWidth), new(-topSide + FrameWidth, height - FrameWidth));
            mesh.Paint = frame;
            mesh.AddExtruded(rim, thickness: .14f, edgeRadius: .05f, pane);
            mesh.Paint = Glass;
            mesh.AddExtruded(pane, thickness: .04f, edgeRadius: 0);
        }
    }

    /// <summary>Adds a row of identical, evenly spaced slats to the mesh, such as a radiator grille.</summary>
    /// <param name="centre">Centre of the row.</param>
    /// <param name="spacing">Offset from one slat to the next.</param>
    public static void AddSlats(this MeshBuilder mesh, int count, Vector3 centre, Vector3 spacing, Vector3 size)
    {
        var first = centre - spacing * (count - 1) / 2;
        for (int i = 0; i < count; i++)
            using (mesh.PushTransform(first + i * spacing)) mesh.AddBox(size, edgeRadius: .03f, steps: 1);
    }

    /// <summary>Adds a round eye to an animal-shaped car. A yaw of 0 degrees makes it look straight ahead.</summary>
    public static void AddEye(this MeshBuilder mesh, Vector3 position, float radius, Colour white, float yaw = 0)
    {
        mesh.Paint = white;
        mesh.AddSphere(position, radius);
        using (mesh.PushTransform(position, yaw: yaw))
        {
            mesh.Paint = Dark;
            mesh.AddSphere(new(0, radius * .12f, radius * .62f), new Vector3(radius * .55f, radius * .62f, radius * .45f), detail: 5);
            // Reflected light in the pupil.
            mesh.Paint = Palette.Milk.Unlit();
            mesh.AddSphere(new(radius * .16f, radius * .36f, radius * .98f), radius * .17f, detail: 3);
        }
    }
}
