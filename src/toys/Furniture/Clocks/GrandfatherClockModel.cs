namespace Toybox.Toys.Furniture;

/// <summary>3D model of a grandfather clock with a pendulum.</summary>
static class GrandfatherClockModel
{
    const float Height = 5;

    /// <summary>Creates the rigged model of a grandfather clock with a pendulum.</summary>
    public static RiggedModel Create(Colour wood, Colour trim)
    {
        const float FaceHeight = 3.88f;
        var model = ToyRig.Create(mesh =>
        {
            DrawCase(mesh.SetPaint(wood));
            mesh.SetPaint(trim).AddSphere(new(0, Height + .12f, 0), radius: .2f, detail: 5);
            using var _ = mesh.PushTransform(0, FaceHeight, -.5f);
            mesh.AddUprightDisc(radius: .74f, thickness: .1f, edgeRadius: .05f, segments: 32);
            using (mesh.PushTransform(0, 0, -.06f)) ClockFace.Draw(mesh, radius: .62f, dialRadius: .5f);
        });
        ClockFace.AddHands(model, new(0, FaceHeight, -.68f), radius: .46f);
        model.AddMovingPart(ClockFace.Pendulum, new(0, 3, .05f), mesh => DrawPendulum(mesh.SetPaint(trim)));
        return model;
    }

    /// <summary>
    /// Adds the case of the grandfather clock to the mesh: the base, the middle section for the pendulum, and the top section with the
    /// clock face.
    /// </summary>
    static void DrawCase(MeshBuilder mesh)
    {
        mesh.AddStandingBox(new(1.7f, .7f, 1.1f), edgeRadius: .12f);

        var middle = mesh.CreateRoundedRectangle(.1f, left: -.62f, bottom: .6f, right: .62f, top: 3.2f);
        var window = mesh.CreateRoundedRectangle(.15f, left: -.4f, bottom: .85f, right: .4f, top: 2.9f);
        mesh.AddExtruded(middle, thickness: .9f, edgeRadius: .09f, window);
        mesh.AddStandingBox(0, .7f, .42f, size: new(1.1f, 2.4f, .1f), edgeRadius: .03f, steps: 1);

        const float TopHalfWidth = .88f;
        var top = mesh.CreateSymmetricOutline(radius: .22f, new(TopHalfWidth, 3), new(TopHalfWidth, Height - .5f), new(.5f, Height));
        mesh.AddExtruded(top, thickness: 1.05f, edgeRadius: .13f);
    }

    static void DrawPendulum(MeshBuilder mesh)
    {
        mesh.AddTube(radius: .045f, segments: 6, default, new(0, -1.5f, 0));
        using (mesh.PushTransform(0, -1.6f, .06f)) mesh.AddUprightDisc(radius: .27f, thickness: .12f, edgeRadius: .05f, segments: 22);
    }
}
