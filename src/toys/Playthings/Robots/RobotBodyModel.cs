namespace Toybox.Toys.Playthings;

/// <summary>3D model of a robot's body, for attaching a head, arms and legs.</summary>
static class RobotBodyModel
{
    const float Width = 1.5f;
    const float Height = 1.5f;

    /// <summary>Position of the robot's neck, where its head is attached.</summary>
    public static readonly Vector3 Neck = new(0, Height + .08f, 0);

    /// <summary>Position of the robot's right shoulder, where its arm is attached. The left shoulder is its mirror image.</summary>
    public static readonly Vector3 RightShoulder = new(Width / 2 + .18f, 1.12f, 0);

    /// <summary>Paint for the dark joints between the parts of a robot.</summary>
    public static readonly Paint JointPaint = Palette.Night.Mix(Palette.Sky, .15f);

    /// <summary>Draws a robot's body with a control panel on its front.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour trim)
    {
        mesh.SetPaint(colour).AddStandingBox(new(Width, Height, 1), edgeRadius: .2f, steps: 4);
        mesh.SetPaint(JointPaint).AddCylinder(new(0, Height - .03f, 0), radius: .26f, height: .12f, edgeRadius: .03f, segments: 20);
        foreach (float side in Drawing.BothSides) DrawShoulderJoint(mesh, side);
        DrawControlPanel(mesh, trim);
        mesh.SetPaint(JointPaint).ForBothSides(.38f, x =>
            mesh.AddCylinder(new(x, -.001f, 0), radius: .2f, height: .06f, edgeRadius: .02f, segments: 16));
    }

    static void DrawShoulderJoint(MeshBuilder mesh, float side)
    {
        using var _ = mesh.PushTransform(new Vector3(side * (Width / 2 - .03f), RightShoulder.Y, 0), roll: side * -90);
        mesh.AddCylinder(radius: .2f, height: .1f, edgeRadius: .03f, segments: 18);
    }

    static void DrawControlPanel(MeshBuilder mesh, Colour trim)
    {
        Colour[] lights = [Palette.Poppy, Palette.Honey, Palette.Lime];
        mesh.SetPaint(Palette.Milk).AddBox(0, .92f, -.5f, size: new(1, .7f, .08f), edgeRadius: .03f);
        mesh.SetPaint(trim).AddBox(-.2f, 1.06f, -.56f, size: new(.42f, .24f, .06f), edgeRadius: .025f);
        for (int i = 0; i < lights.Length; i++)
            mesh.SetPaint(lights[i].WithGlow(.8f, coloured: true))
                .AddSphere(new(-.3f + i * .2f, .74f, -.55f), radii: new(.075f, .075f, .05f), detail: 4);
        using (mesh.PushTransform(new Vector3(.3f, .95f, -.56f), scale: .23f)) GearModel.Draw(mesh, toothCount: 8, Palette.Carrot);
    }
}
