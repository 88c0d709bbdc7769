namespace Toybox.MenuPictures;

/// <summary>
/// Scene of a <see cref="Vignette"/>. The toys are close to the camera, so that they are recognisable in a small picture.
/// </summary>
sealed class VignetteScene(Vignette vignette, bool isWide = false) : Scene
{
    static readonly LightingPreset sea = LightingPresets.Day with
    {
        SkyTop = new(0x1E7FC4), SkyMiddle = new(0x3DB4DE), SkyBottom = new(0x8FE0E6), FogColour = new(0x56BFE0), FogRange = new(3, 46),
        SunLight = new(.86f, 1f, .96f),
    };

    static readonly LightingPreset space = LightingPresets.Dusk with
    {
        SkyTop = new(0x1C2050), SkyMiddle = new(0x3A3480), SkyBottom = new(0x7A56A8), FogColour = new(0x5A4A98),
        SunDirection = LightingPresets.Day.SunDirection, SunLight = new(1f, .94f, .9f), SkyLight = new(.4f, .4f, .6f),
        SideLight = new(.36f, .34f, .5f),
    };

    protected override void Build()
    {
        var camera = Add<Camera>(new(0, 3.5f, -17.4f), "Camera");
        camera.IsMain = true;
        camera.FieldOfView = isWide ? 18 : 20.5f;
        camera.FocusRange = new(0, 400);
        camera.Transform.LocalEulerAngles = new(3.9f, 0, 0);
        var zone = Add<LightingZone>();
        zone.Lighting = vignette.Land switch
        {
            Land.Shore => LightingPresets.Beach,
            Land.SeaBed => sea,
            Land.Space => space,
            Land.Dusk => LightingPresets.Dusk,
            Land.Custom => vignette.CustomBackdrop!.Value.Light,
            _ => LightingPresets.Day,
        };
        SetBackdrop();
        foreach (var prop in vignette.Props) AddProp(prop);
    }

    void SetBackdrop()
    {
        if (vignette.CustomBackdrop is { } own)
        {
            Add(own.Land);
            return;
        }
        this.AddGroundTiles(4, -2, 3, (x, z, progress) => vignette.Land switch
        {
            Land.Shore => Backdrops.Sand(progress),
            Land.SeaBed => Backdrops.SeaBed(progress),
            Land.Snow => Backdrops.Snow(progress),
            Land.Space => Backdrops.MoonDust(progress),
            Land.Street => z <= 0 ? Palette.Night.Mix(Palette.Sky, .34f + progress * .03f) : Backdrops.Grass(progress),
            Land.Room => Palette.Straw.Mix(Palette.Carrot, .1f + progress * .06f),
            _ => Backdrops.Grass(progress),
        });
        switch (vignette.Land)
        {
            case Land.Room:
                this.AddBackdropPart("Wall", Model.Create(mesh =>
                {
                    mesh.Paint = Palette.Sky.Mix(Palette.Milk, .45f).WithGloss(.1f);
                    mesh.AddStandingBox(new(60, 30, 1), .1f);
                }), new(0, 0, 8));
                return;
            case Land.Space:
                for (int i = 0; i < 16; i++)
                {
                    Vector3 position = new(-9.5f + i * 37 % 19 + .3f * i % 1, 4.6f + i * 23 % 9 * .62f, 20);
                    Add(Toy.Star(face: false), position, scale: .2f + i % 3 * .07f);
                }
                this.AddHills(-2.4f, land: Palette.Milk.Mix(Palette.Plum, .5f));
                return;
            case Land.Shore:
                this.AddBackdropPart("Sea", Model.Create(mesh =>
                {
                    mesh.Paint = Palette.Lagoon.Mix(Palette.Sky, .45f).WithGloss(.5f);
                    mesh.AddStandingBox(new(90, 3.2f, 1), .1f);
                }), new(0, 0, 16));
                Add(Toy.Cloud(1), new(4.2f, 6.7f, 30));
                return;
            case Land.Snow: this.AddHills(-1.4f, land: Palette.Milk.Mix(Palette.Sky, .22f)); break;
            case Land.SeaBed: this.AddHills(-1.5f, land: Palette.Lagoon.Mix(Palette.Ocean, .25f)); return;
            default: this.AddHills(-1.2f); break;
        }
        if (vignette.Land == Land.Dusk) Add(Toy.Moon(), new(4.4f, 6.8f, 30), scale: .9f);
        else Add(Toy.Cloud(), new(-3.9f, 6.7f, 30), scale: 1);
    }

    void AddProp(Prop prop)
    {
        var sceneObject = Add(prop.Toy, new(prop.X * (isWide ? 1.25f : .9f), prop.Up, prop.Z), prop.Yaw);
        var bounds = prop.Toy is Toy toy
            ? toy.RiggedModel?.RestBounds ?? toy.Model![DetailLevel.Middle].Bounds
            : Bounds.FromPoints(sceneObject.GetAllInChildren<Renderer>()
                .SelectMany(static renderer => new[] { renderer.Bounds.Min, renderer.Bounds.Max }));
        sceneObject.Transform.LocalScale = new(prop.Height / (bounds.Max.Y - MathF.Max(bounds.Min.Y, 0)));
        if (prop.Animation != "") sceneObject.Get<Animator>()?.SetTrigger(prop.Animation);
    }
}
