namespace Toybox.Toys.Playthings;

/// <summary>3D model of a robot's head with lamps for eyes.</summary>
static class RobotHeadModel
{
    // Z coordinates at which the face of a box-shaped and of a dome-shaped head begins.
    const float BoxFrontZ = -.46f;
    const float DomeFrontZ = -.55f;

    /// <summary>Draws a robot's head with lamps for eyes.</summary>
    /// <param name="style"><see cref="RobotStyle.Walker"/> for a rounded box, <see cref="RobotStyle.Crawler"/> for a dome, or
    /// <see cref="RobotStyle.Wheeler"/> for a box with a single eye.</param>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour trim, RobotStyle style)
    {
        mesh.Paint = colour;
        switch (style)
        {
            case RobotStyle.Walker:
                DrawWalkerHead(mesh);
                break;
            case RobotStyle.Crawler:
                DrawCrawlerHead(mesh);
                break;
            case RobotStyle.Wheeler:
                DrawWheelerHead(mesh);
                break;
        }
        mesh.Paint = trim;
        DrawEars(mesh);
        DrawAntenna(mesh);
    }

    static void DrawWalkerHead(MeshBuilder mesh)
    {
        DrawBoxSkull(mesh, edgeRadius: .2f);
        DrawScreen(mesh, BoxFrontZ);
        DrawTwoEyes(mesh, BoxFrontZ);
        DrawSmile(mesh, BoxFrontZ - .02f);
    }

    static void DrawCrawlerHead(MeshBuilder mesh)
    {
        DrawDomeSkull(mesh);
        DrawScreen(mesh, DomeFrontZ);
        DrawTwoEyes(mesh, DomeFrontZ);
        DrawSmile(mesh, DomeFrontZ - .06f);
    }

    static void DrawWheelerHead(MeshBuilder mesh)
    {
        DrawBoxSkull(mesh, edgeRadius: .1f);
        DrawScreen(mesh, BoxFrontZ);
        DrawSingleEye(mesh, BoxFrontZ);
        DrawSmile(mesh, BoxFrontZ - .02f);
    }

    static void DrawBoxSkull(MeshBuilder mesh, float edgeRadius) =>
        mesh.AddStandingBox(new(1.2f, .95f, .95f), edgeRadius, steps: 3);

    static void DrawDomeSkull(MeshBuilder mesh) => mesh.AddRevolved(segments: 30, mesh.CreateSmoothProfile(
        new(0, 0), new(.6f, 0), new(.65f, .05f), new(.64f, .35f), new(.5f, .75f), new(.22f, .95f), new(0, .97f)));

    /// <summary>Draws the dark screen on a robot's face, behind its glowing eyes.</summary>
    static void DrawScreen(MeshBuilder mesh, float z) =>
        mesh.SetPaint(RobotBodyModel.JointPaint).AddBox(0, .52f, z, size: new(.95f, .46f, .14f), edgeRadius: .07f, steps: 3);

    static void DrawTwoEyes(MeshBuilder mesh, float screenZ) => SetEyePaint(mesh)
        .ForBothSides(.22f, x => mesh.AddSphere(new(x, .55f, screenZ - .07f), radii: new(.11f, .12f, .05f), detail: 4));

    static void DrawSingleEye(MeshBuilder mesh, float screenZ) =>
        SetEyePaint(mesh).AddSphere(new(0, .53f, screenZ - .07f), radii: new(.19f, .17f, .05f), detail: 5);

    static MeshBuilder SetEyePaint(MeshBuilder mesh) => mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .5f).WithGlow(1, coloured: true));

    static void DrawSmile(MeshBuilder mesh, float z) =>
        mesh.SetPaint(Palette.Milk).AddSmile(new(0, .2f, z), halfWidth: .14f, thickness: .022f);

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
