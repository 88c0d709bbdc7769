namespace Toybox.Toys.Playthings;

/// <summary>Model of the head of a robot, with lamps as eyes.</summary>
static class RobotHeadModel
{
    /// <summary>Draws the head of a robot, with lamps as eyes.</summary>
    /// <param name="style"><see cref="RobotStyle.Walker"/> for a rounded box, <see cref="RobotStyle.Crawler"/> for a dome, or <see
    /// cref="RobotStyle.Wheeler"/> for a box with a single eye.</param>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour trim, RobotStyle style)
    {
        mesh.Paint = colour;
        if (style == RobotStyle.Crawler) DrawDomeSkull(mesh);
        else DrawBoxSkull(mesh, edgeRadius: style == RobotStyle.Walker ? .2f : .1f);
        DrawFace(mesh, style);
        mesh.Paint = trim;
        DrawEars(mesh);
        DrawAntenna(mesh);
    }

    static void DrawDomeSkull(MeshBuilder mesh) => mesh.AddRevolved(segments: 30, mesh.CreateSmoothProfile(
        new(0, 0), new(.6f, 0), new(.65f, .05f), new(.64f, .35f), new(.5f, .75f), new(.22f, .95f), new(0, .97f)));

    static void DrawBoxSkull(MeshBuilder mesh, float edgeRadius) =>
        mesh.AddStandingBox(new(1.2f, .95f, .95f), edgeRadius, steps: 3);

    /// <summary>Draws the face of a robot: a dark screen with glowing eyes, and a smile below it.</summary>
    static void DrawFace(MeshBuilder mesh, RobotStyle style)
    {
        bool isDome = style == RobotStyle.Crawler;
        float front = isDome ? -.55f : -.46f;
        mesh.SetPaint(RobotBodyModel.JointPaint).AddBox(0, .52f, front, size: new(.95f, .46f, .14f), edgeRadius: .07f, steps: 3);
        mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f).WithGlow(1, coloured: true));
        if (style == RobotStyle.Wheeler) mesh.AddSphere(new(0, .53f, front - .07f), radii: new(.19f, .17f, .05f), detail: 5);
        else mesh.ForBothSides(.22f, x => mesh.AddSphere(new(x, .55f, front - .07f), radii: new(.11f, .12f, .05f), detail: 4));
        mesh.SetPaint(Palette.Milk);
        mesh.AddSmile(new(0, .2f, front - (isDome ? .06f : .02f)), halfWidth: .14f, thickness: .022f);
    }

    static void DrawEars(MeshBuilder mesh)
    {
        foreach (float side in Drawing.BothSides)
            using (mesh.PushTransform(new Vector3(side * .58f, .5f, 0), roll: side * -90))
                mesh.AddRevolved(segments: 18, edgeRadius: .04f, new(0, 0), new(.19f, 0), new(.14f, .12f), new(0, .13f));
    }

    static void DrawAntenna(MeshBuilder mesh)
    {
        mesh.SetPaint(RobotBodyModel.JointPaint).AddPole(radius: .035f, bottom: .9f, top: 1.25f, segments: 6);
        mesh.SetPaint(Palette.Poppy.WithGlow(1, coloured: true)).AddSphere(new(0, 1.32f, 0), radius: .11f, detail: 5);
    }
}
