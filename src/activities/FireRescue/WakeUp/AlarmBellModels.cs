namespace Mobbi.FireRescue;

/// <summary>3D models of the fire station's alarm bell, in world units.</summary>
static class AlarmBellModels
{
    /// <summary>3D model of the alarm bell, facing the camera.</summary>
    public static readonly Model Bell = Model.Create(mesh =>
    {
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: -90);
        mesh.SetPaint(Palette.Honey).AddRevolved(36,
            mesh.CreateSmoothProfile(new(.66f, .1f), new(.7f, .16f), new(.62f, .3f), new(.42f, .46f), new(.16f, .53f), new(0, .54f)));
        mesh.SetPaint(Palette.Milk).AddFlatRing(radius: .7f, thickness: .06f, segments: 32);
        mesh.SetPaint(StationModels.Red)
            .AddRevolved(new(0, .52f, 0), segments: 16, edgeRadius: .05f, new(0, 0), new(.17f, 0), new(.17f, .12f), new(0, .12f));
    });

    /// <summary>3D model of the alarm bell's round backplate with the clapper, hanging from the ceiling.</summary>
    public static readonly Model Plate = Model.Create(mesh =>
    {
        const float Width = .92f;
        mesh.SetPaint(Palette.Milk)
            .ForBothSides(.45f, x => mesh.AddTube(radius: .055f, segments: 8, new(x, .6f, .05f), new(x, 1.2f, .05f)));
        using (mesh.PushTransform(Vector3.Zero, pitch: -90))
        {
            mesh.SetPaint(StationModels.Red)
                .AddRevolved(segments: 40, edgeRadius: .05f, new(0, 0), new(Width, 0), new(Width, .12f), new(0, .12f));
            mesh.SetPaint(Palette.Milk).AddFlatRing(Width, thickness: .07f, segments: 40);
        }
        mesh.SetPaint(Palette.Milk).AddTube(radius: .05f, segments: 6, new(0, .95f, -.05f), new(0, .84f, -.3f));
        mesh.AddSphere(new(0, .8f, -.32f), radius: .16f, detail: 5);
    });
}
