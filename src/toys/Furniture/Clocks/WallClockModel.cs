namespace Toybox.Toys.Furniture;

/// <summary>3D model of a wall clock.</summary>
static class WallClockModel
{
    /// <summary>Creates the rigged model of a wall clock.</summary>
    public static RiggedModel Create(Colour rim)
    {
        var model = ToyRig.Create(mesh =>
        {
            mesh.SetPaint(rim).AddUprightDisc(radius: 1, thickness: .3f, edgeRadius: .12f, segments: 36);
            using (mesh.PushTransform(0, 0, -.24f)) ClockFace.Draw(mesh, radius: .82f, dialRadius: .66f);
        });
        ClockFace.AddHands(model, new(0, 0, -.36f), radius: .62f);
        return model;
    }
}
