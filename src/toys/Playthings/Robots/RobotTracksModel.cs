namespace Toybox.Toys.Playthings;

/// <summary>3D model of a robot's undercarriage with two tracks.</summary>
static class RobotTracksModel
{
    const float TrackHeight = .56f;
    const float TrackHalfLength = .72f;
    const float TrackThickness = .4f;

    public static void Draw(MeshBuilder mesh, Colour chassis, Colour wheels)
    {
        mesh.ForBothSides(.5f, x =>
        {
            using var _ = mesh.PushTransform(new Vector3(x, 0, 0), yaw: 90);
            DrawTrack(mesh, wheels);
        });
        mesh.SetPaint(chassis).AddStandingBox(0, .3f, 0, size: new(.9f, .52f, .8f), edgeRadius: .12f);
    }

    /// <summary>Draws one of a robot's two tracks, running along the x axis over three wheels.</summary>
    static void DrawTrack(MeshBuilder mesh, Colour wheels)
    {
        var outline =
            mesh.CreateRoundedRectangle(radius: .26f, left: -TrackHalfLength, bottom: 0, right: TrackHalfLength, top: TrackHeight);
        mesh.SetPaint(RobotLegsModel.RubberPaint).AddExtruded(outline, TrackThickness, edgeRadius: .06f);
        mesh.SetPaint(wheels);
        float[] wheelPositions = [-.42f, 0, .42f];
        foreach (float x in wheelPositions) DrawWheel(mesh, x);
    }

    /// <summary>Draws a wheel of a robot's track, as a disc on each side of the track.</summary>
    static void DrawWheel(MeshBuilder mesh, float x)
    {
        var outline = Outline.Circle(default, radius: .17f, mesh.GetStepCount(16, min: 8));
        mesh.ForBothSides(TrackThickness / 2, z =>
            mesh.AddExtruded(new Vector3(x, TrackHeight / 2, z), outline, thickness: .06f, edgeRadius: .025f));
    }
}
