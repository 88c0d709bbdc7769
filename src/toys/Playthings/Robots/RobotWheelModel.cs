namespace Toybox.Toys.Playthings;

/// <summary>3D model of a robot's undercarriage with a single wheel.</summary>
static class RobotWheelModel
{
    const float WheelRadius = .45f;

    public static void Draw(MeshBuilder mesh, Colour fork, Colour hub)
    {
        using (mesh.PushTransform(new Vector3(0, WheelRadius, 0), roll: 90)) DrawWheel(mesh, hub);
        DrawFork(mesh.SetPaint(fork));
    }

    static void DrawWheel(MeshBuilder mesh, Colour hub)
    {
        mesh.SetPaint(RobotLegsModel.RubberPaint).AddCentredDisc(WheelRadius, halfThickness: .2f, edgeRadius: .12f, segments: 30);
        mesh.SetPaint(hub).AddCentredDisc(radius: .24f, halfThickness: .24f, edgeRadius: .05f, segments: 22);
    }

    /// <summary>Draws the fork that holds a robot's wheel, and the plate above it that carries the body.</summary>
    static void DrawFork(MeshBuilder mesh)
    {
        mesh.ForBothSides(.32f, x => mesh.AddTube(radius: .08f, segments: 8, new(x, WheelRadius, 0), new(x * 1.1f, .85f, 0)));
        mesh.AddStandingBox(0, .72f, 0, size: new(.95f, .12f, .6f), edgeRadius: .05f);
    }
}
