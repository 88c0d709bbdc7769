namespace Toybox.ToyBook;

/// <summary>Scene with a single toy in front of a plain background, for its picture in the catalogue.</summary>
sealed class Page(Toy toy) : Scene
{
    protected override void Build()
    {
        var box = toy.RiggedModel?.RestBounds ?? toy.Model![DetailLevel.Middle].Bounds;
        foreach (var piece in toy.Pieces)
            if (piece.Toy.Model is { } model)
                box = new(Vector3.Min(box.Min, model[DetailLevel.Middle].Bounds.Min + piece.Position),
                    Vector3.Max(box.Max, model[DetailLevel.Middle].Bounds.Max + piece.Position));
        bool drives = toy.RiggedModel is not null && box.Max.Z - box.Min.Z > 1.4f * (box.Max.X - box.Min.X);
        float yaw = drives ? 118 : toy.HasProceduralAnimation ? 160 : -12;
        var centre = Vector3.Transform(box.Centre, Angle.Euler(0, yaw, 0));
        Add(toy, new(-centre.X, 0, -centre.Z), yaw);

        var camera = Add<Camera>(name: "Camera");
        camera.IsMain = true;
        camera.FieldOfView = 20;
        camera.NearPlane = .1f;
        camera.FarPlane = 1000;
        camera.FocusRange = new(0, 1000);
        float reach = box.Radius / MathF.Sin(float.DegreesToRadians(camera.FieldOfView / 2)) * .86f;
        camera.Transform.LocalEulerAngles = new(9, 0, 0);
        camera.Transform.Position = new Vector3(0, box.Centre.Y, 0) - camera.Transform.Forward * reach;
        camera.Background = Palette.Milk;
        var zone = Add<LightingZone>();
        zone.ShadowBounds = new(new(-box.Radius * 1.3f, -1, -box.Radius * 1.3f), new(box.Radius * 1.3f, box.Max.Y + 1, box.Radius * 1.3f));
        zone.Lighting = LightingPresets.Day with { SkyTop = Palette.Milk, SkyMiddle = Palette.Milk, SkyBottom = Palette.Milk,
            FogColour = Palette.Milk, FogRange = new(900, 999) };
    }
}
