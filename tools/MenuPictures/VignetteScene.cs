namespace Toybox.MenuPictures;

/// <summary>
/// Scene for the picture of an activity in the menu, as described by a <see cref="Vignette"/>. Shows the models in close-up, so that they
/// are recognisable in a small picture.
/// </summary>
sealed class VignetteScene(Vignette vignette, bool isWide = false) : Scene
{
    protected override void Build()
    {
        var camera = Add<Camera>(new(0, 3.5f, -17.4f), name: "Camera");
        camera.IsMain = true;
        camera.FieldOfView = isWide ? 18 : 20.5f;
        camera.FocusRange = new(0, 400);
        camera.Transform.LocalEulerAngles = new(3.9f, 0, 0);
        AddLand(Add<LightingZone>());
        foreach (var prop in vignette.Props) AddProp(prop);
    }

    void AddLand(LightingZone zone)
    {
        if (vignette.PuzzleBackdrop is { } puzzle)
        {
            zone.Lighting = puzzle.Light;
            Add(puzzle.Backdrop);
            return;
        }
        zone.Lighting = VignetteLand.GetLighting(vignette.Land);
        VignetteLand.AddTo(this, vignette.Land);
    }

    void AddProp(Prop prop)
    {
        float spacing = isWide ? 1.25f : .9f;
        var sceneObject = Add(prop.Toy, new(prop.X * spacing, prop.Up, prop.Z), prop.Yaw);
        var bounds = prop.Toy is Toy toy ? toy.GetRestBounds() : GetBoundsOfRenderers(sceneObject);
        sceneObject.Transform.LocalScale = new(bounds.GetScaleForHeight(prop.Height));
        if (prop.Animation != "") sceneObject.Get<Animator>()?.SetTrigger(prop.Animation);
    }

    static Bounds GetBoundsOfRenderers(SceneObject sceneObject) => Bounds.FromPoints(sceneObject.GetAllInChildren<Renderer>()
        .SelectMany(static renderer => new[] { renderer.Bounds.Min, renderer.Bounds.Max }));
}
