namespace Mobbi.NumberTrain;

/// <summary>
/// 3D models of the wheels and underframe shared by the engine and the carriages. Modelled in side view, with the x axis pointing forwards.
/// </summary>
static class Undercarriage
{
    /// <summary>Radius of the train's wheels, in units.</summary>
    public const float WheelRadius = .34f;

    /// <summary>Dark grey colour of the train's iron parts.</summary>
    public static readonly Colour Iron = Palette.Night.Mix(Palette.Straw, .12f);

    /// <summary>3D model of a wheelset: two wheels on an axle along the x axis. The spokes make the rotation visible.</summary>
    public static readonly Model Wheels = Model.Create(static mesh =>
    {
        DrawWheel(mesh, side: -1);
        DrawWheel(mesh, side: 1);
    });

    /// <summary>Adds the underframe of the engine or a carriage to a mesh, between two x coordinates.</summary>
    public static void AddUnderframe(this MeshBuilder mesh, float startX, float endX)
    {
        float centreX = (startX + endX) / 2;
        float length = endX - startX;
        mesh.SetPaint(Iron);
        mesh.AddStandingBox(centreX, .36f, 0, new(length, .2f, .84f), edgeRadius: .06f);
        mesh.SetPaint(Palette.Honey);
        mesh.AddStandingBox(centreX, .5f, 0, new(length + .06f, .1f, 1.1f), edgeRadius: .04f);
    }

    /// <summary>Adds one of a wheelset's two wheels to a mesh.</summary>
    /// <param name="side">-1 for the left wheel, or 1 for the right wheel.</param>
    static void DrawWheel(MeshBuilder mesh, int side)
    {
        const float HalfTrackWidth = .475f;
        using var _ = mesh.PushTransform(new Vector3(side * HalfTrackWidth, 0, 0), roll: -90 * side);
        DrawTyre(mesh);
        // Spokes and rim.
        mesh.SetPaint(Paint.Tinted);
        for (int i = 0; i < 3; i++)
            using (mesh.PushTransform(0, .07f, 0, yaw: i * 60)) mesh.AddBox(new(.5f, .05f, .07f), edgeRadius: .02f, steps: 1);
        mesh.AddRevolved(segments: 16, edgeRadius: .02f, new(.24f, .04f), new(.29f, .04f), new(.29f, .11f), new(.24f, .11f));
        // Hub.
        mesh.SetPaint(Palette.Honey);
        mesh.AddSphere(new(0, .1f, 0), radius: .07f, detail: 3);
    }

    static void DrawTyre(MeshBuilder mesh)
    {
        mesh.SetPaint(Iron.WithGloss(.5f));
        mesh.AddRevolved(segments: 24, edgeRadius: .03f,
            new(0, -.06f), new(WheelRadius * 1.12f, -.06f), new(WheelRadius * 1.1f, -.02f), new(WheelRadius, 0),
            new(WheelRadius, .09f), new(.27f, .09f), new(.25f, .04f), new(0, .04f));
    }
}
