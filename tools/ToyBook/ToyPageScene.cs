namespace Toybox.ToyBook;

/// <summary>Scene with a single model in front of a plain background, for its picture in the catalogue.</summary>
sealed class ToyPageScene(Toy toy) : Scene
{
    // Rotations of the model, in degrees.
    const float SideViewYaw = 118;
    const float FrontViewYaw = 160;
    const float SlightlyTurnedYaw = -12;

    protected override void Build()
    {
        var bounds = GetBoundsWithPieces();
        float yaw = GetYaw(bounds);
        var centre = Vector3.Transform(bounds.Centre, Angle.Euler(0, yaw, 0));
        Add(toy, new(-centre.X, 0, -centre.Z), yaw);
        AddCamera(bounds);
        AddLighting(bounds);
    }

    void AddLighting(Bounds bounds)
    {
        var zone = Add<LightingZone>();
        float shadowRadius = bounds.Radius * 1.3f;
        zone.ShadowBounds = new(new(-shadowRadius, -1, -shadowRadius), new(shadowRadius, bounds.Max.Y + 1, shadowRadius));
        zone.Lighting = LightingPresets.Day with
        {
            SkyTop = Palette.Milk,
            SkyMiddle = Palette.Milk,
            SkyBottom = Palette.Milk,
            FogColour = Palette.Milk,
            FogRange = new(900, 999),
        };
    }

    Bounds GetBoundsWithPieces()
    {
        var bounds = toy.RiggedModel?.RestBounds ?? toy.Model![DetailLevel.Middle].Bounds;
        foreach (var piece in toy.Pieces)
        {
            if (piece.Toy.Model is not { } model) continue;
            var pieceBounds = model[DetailLevel.Middle].Bounds;
            bounds = new(Vector3.Min(bounds.Min, pieceBounds.Min + piece.Position),
                Vector3.Max(bounds.Max, pieceBounds.Max + piece.Position));
        }
        return bounds;
    }

    /// <summary>
    /// Returns the yaw angle at which a model is easiest to recognise. Long rigged models, such as vehicles, are shown from the side.
    /// </summary>
    float GetYaw(Bounds bounds)
    {
        float width = bounds.Max.X - bounds.Min.X;
        float length = bounds.Max.Z - bounds.Min.Z;
        if (toy.RiggedModel is not null && length > 1.4f * width) return SideViewYaw;
        return toy.HasProceduralAnimation ? FrontViewYaw : SlightlyTurnedYaw;
    }

    void AddCamera(Bounds bounds)
    {
        var camera = Add<Camera>(name: "Camera");
        camera.IsMain = true;
        camera.FieldOfView = 20;
        camera.NearPlane = .1f;
        camera.FarPlane = 1000;
        camera.FocusRange = new(0, 1000);
        camera.Background = Palette.Milk;
        float distance = bounds.Radius / MathF.Sin(float.DegreesToRadians(camera.FieldOfView / 2)) * .86f;
        camera.Transform.LocalEulerAngles = new(9, 0, 0);
        camera.Transform.Position = new Vector3(0, bounds.Centre.Y, 0) - camera.Transform.Forward * distance;
    }
}
