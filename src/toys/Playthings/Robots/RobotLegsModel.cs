namespace Toybox.Toys.Playthings;

/// <summary>Models of the lower part of a robot: legs, tracks or a wheel.</summary>
static class RobotLegsModel
{
    static readonly Paint rubber = Palette.Night.Mix(Palette.Straw, .13f).WithGloss(.3f);

    /// <summary>Draws the legs of a robot, or the tracks or the wheel that replace them.</summary>
    /// <param name="style"><see cref="RobotStyle.Walker"/> for two boots, <see cref="RobotStyle.Crawler"/> for two tracks, or <see
    /// cref="RobotStyle.Wheeler"/> for a wheel.</param>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour trim, RobotStyle style)
    {
        switch (style)
        {
            case RobotStyle.Walker:
                DrawBoots(mesh, colour, trim);
                break;
            case RobotStyle.Crawler:
                DrawTracks(mesh, colour, trim);
                break;
            default:
                DrawWheel(mesh, colour, trim);
                break;
        }
    }

    static void DrawBoots(MeshBuilder mesh, Colour colour, Colour trim)
    {
        mesh.ForBothSides(.38f, x =>
        {
            mesh.SetPaint(RobotBodyModel.JointPaint).AddPole(radius: .11f, bottom: .25f, top: .8f, segments: 9, x);
            mesh.SetPaint(colour).AddStandingBox(x, 0, -.06f, size: new(.52f, .34f, .8f), edgeRadius: .13f, steps: 3);
            mesh.SetPaint(trim)
                .AddCylinder(new(x, .68f, 0), radius: .19f, height: .14f, edgeRadius: .03f, segments: 16);
        });
    }

    static void DrawTracks(MeshBuilder mesh, Colour colour, Colour trim)
    {
        mesh.ForBothSides(.5f, x =>
        {
            using var _ = mesh.PushTransform(new Vector3(x, 0, 0), yaw: 90);
            mesh.SetPaint(rubber).AddExtruded(
                mesh.CreateRoundedRectangle(radius: .26f, left: -.72f, bottom: 0, right: .72f, top: .56f),
                thickness: .4f, edgeRadius: .06f);
            mesh.SetPaint(trim);
            float[] wheelPositions = [-.42f, 0, .42f];
            foreach (float wheelX in wheelPositions) DrawTrackWheel(mesh, wheelX);
        });
        mesh.SetPaint(colour).AddStandingBox(0, .3f, 0, size: new(.9f, .52f, .8f), edgeRadius: .12f);
    }

    // Draws both sides of a wheel in a track.
    static void DrawTrackWheel(MeshBuilder mesh, float x)
    {
        var outline = Outline.Circle(default, radius: .17f, mesh.GetStepCount(16, min: 8));
        mesh.ForBothSides(.2f, z =>
        {
            using var _ = mesh.PushTransform(x, .28f, z);
            mesh.AddExtruded(outline, thickness: .06f, edgeRadius: .025f);
        });
    }

    static void DrawWheel(MeshBuilder mesh, Colour colour, Colour trim)
    {
        using (mesh.PushTransform(new Vector3(0, .45f, 0), roll: 90))
        {
            mesh.SetPaint(rubber).AddCentredDisc(radius: .45f, halfThickness: .2f, edgeRadius: .12f, segments: 30);
            mesh.SetPaint(trim).AddCentredDisc(radius: .24f, halfThickness: .24f, edgeRadius: .05f, segments: 22);
        }
        mesh.SetPaint(colour).ForBothSides(.32f, x => mesh.AddTube(radius: .08f, segments: 8, new(x, .45f, 0), new(x * 1.1f, .85f, 0)));
        mesh.AddStandingBox(0, .72f, 0, size: new(.95f, .12f, .6f), edgeRadius: .05f);
    }
}
