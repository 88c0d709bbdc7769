namespace Toybox.MenuPictures;

/// <summary>
/// Scene for the picture of an activity in the menu, as described by a <see cref="Vignette"/>. The models are close to the camera, so that
/// they are recognisable in a small picture.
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
        var camera = Add<Camera>(new(0, 3.5f, -17.4f), name: "Camera");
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
        AddBackdrop();
        foreach (var prop in vignette.Props) AddProp(prop);
    }

    void AddBackdrop()
    {
        if (vignette.CustomBackdrop is { } custom)
        {
            Add(custom.Backdrop);
            return;
        }
        this.AddGroundTiles(halfWidth: 4, firstRow: -2, lastRow: 3, GetGroundColour);
        switch (vignette.Land)
        {
            case Land.Room:
                AddWall();
                break;
            case Land.Space:
                AddStars();
                this.AddHills(height: -2.4f, land: Palette.Milk.Mix(Palette.Plum, .5f));
                break;
            case Land.Shore:
                AddSea();
                Add(Toy.Cloud(kind: 1), new(4.2f, 6.7f, 30));
                break;
            case Land.SeaBed:
                this.AddHills(height: -1.5f, land: Palette.Lagoon.Mix(Palette.Ocean, .25f));
                break;
            case Land.Snow:
                this.AddHills(height: -1.4f, land: Palette.Milk.Mix(Palette.Sky, .22f));
                AddCloud();
                break;
            case Land.Dusk:
                this.AddHills(height: -1.2f);
                Add(Toy.Moon(), new(4.4f, 6.8f, 30), scale: .9f);
                break;
            default:
                this.AddHills(height: -1.2f);
                AddCloud();
                break;
        }
    }

    Colour GetGroundColour(int x, int z, float progress) => vignette.Land switch
    {
        Land.Shore => Backdrops.Sand(progress),
        Land.SeaBed => Backdrops.SeaBed(progress),
        Land.Snow => Backdrops.Snow(progress),
        Land.Space => Backdrops.MoonDust(progress),
        Land.Street when z <= 0 => Palette.Night.Mix(Palette.Sky, .34f + progress * .03f),
        Land.Room => Palette.Straw.Mix(Palette.Carrot, .1f + progress * .06f),
        _ => Backdrops.Grass(progress),
    };

    void AddWall() => this.AddBackdropPart("Wall", Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .45f).WithGloss(.1f);
        mesh.AddStandingBox(new(60, 30, 1), edgeRadius: .1f);
    }), new(0, 0, 8));

    void AddSea() => this.AddBackdropPart("Sea", Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Lagoon.Mix(Palette.Sky, .45f).WithGloss(.5f);
        mesh.AddStandingBox(new(90, 3.2f, 1), edgeRadius: .1f);
    }), new(0, 0, 16));

    void AddStars()
    {
        for (int i = 0; i < 16; i++)
        {
            Vector3 position = new(-9.5f + i * 37 % 19 + .3f * i % 1, 4.6f + i * 23 % 9 * .62f, 20);
            Add(Toy.Star(face: false), position, scale: .2f + i % 3 * .07f);
        }
    }

    void AddCloud() => Add(Toy.Cloud(), new(-3.9f, 6.7f, 30));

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
