namespace Toybox.Toys.Playthings;

/// <summary>3D model of a robot's arm, hanging down from the shoulder at the origin.</summary>
static class RobotArmModel
{
    const float ElbowY = -.45f;
    const float WristY = -.9f;

    /// <summary>Draws a robot's arm, hanging down from the shoulder at the origin.</summary>
    /// <param name="style"><see cref="RobotStyle.Walker"/> for a claw, <see cref="RobotStyle.Crawler"/> for a hand, or
    /// <see cref="RobotStyle.Wheeler"/> for a spanner.</param>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour trim, RobotStyle style)
    {
        DrawShoulder(mesh.SetPaint(colour));
        DrawFlexibleTube(mesh.SetPaint(RobotBodyModel.JointPaint));
        DrawForearm(mesh.SetPaint(colour));
        mesh.SetPaint(trim);
        switch (style)
        {
            case RobotStyle.Walker:
                DrawClaw(mesh);
                break;
            case RobotStyle.Crawler:
                DrawHand(mesh);
                break;
            case RobotStyle.Wheeler:
                DrawSpanner(mesh);
                break;
        }
    }

    static void DrawShoulder(MeshBuilder mesh) => mesh.AddSphere(default, radius: .21f, detail: 6);

    static void DrawFlexibleTube(MeshBuilder mesh)
    {
        mesh.AddTube(radius: .1f, segments: 9, default, new(0, ElbowY, 0));
        for (int i = 0; i < 4; i++)
            mesh.AddCylinder(new(0, -.2f - i * .085f, 0), radius: .13f, height: .045f, edgeRadius: .015f, segments: 14);
    }

    static void DrawForearm(MeshBuilder mesh) =>
        mesh.AddTaperedCylinder(new(0, WristY, 0), bottomRadius: .18f, topRadius: .14f, height: .42f, edgeRadius: .05f, segments: 18);

    static void DrawClaw(MeshBuilder mesh)
    {
        foreach (float side in Drawing.BothSides)
            mesh.AddTube(radius: .065f, segments: 8,
                new(side * .06f, WristY + .02f, 0), new(side * .24f, -1.02f, 0), new(side * .2f, -1.25f, 0), new(side * .06f, -1.33f, 0));
    }

    static void DrawHand(MeshBuilder mesh)
    {
        mesh.AddSphere(new(0, WristY - .15f, 0), radius: .2f, detail: 5);
        for (int finger = -1; finger <= 1; finger++)
            mesh.AddTube(radius: .06f, segments: 7, new(finger * .1f, -1.12f, -.02f), new(finger * .15f, -1.32f, -.04f));
    }

    static void DrawSpanner(MeshBuilder mesh)
    {
        // The outline of an upright spanner. It is turned over, so that its open end points down.
        var outline = mesh.RoundedOutline(radius: .07f,
            new(-.12f, 0), new(.12f, 0), new(.29f, .2f), new(.31f, .4f), new(.15f, .55f), new(.14f, .3f), new(-.14f, .3f),
            new(-.15f, .55f), new(-.31f, .4f), new(-.29f, .2f));
        using (mesh.PushTransform(new Vector3(0, WristY + .08f, 0), roll: 180, scale: .8f))
            mesh.AddExtruded(outline, thickness: .16f, edgeRadius: .06f);
    }
}
