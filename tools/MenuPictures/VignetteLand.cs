namespace Toybox.MenuPictures;

/// <summary>Ground, background and lighting for the vignettes, depending on their <see cref="Land"/>.</summary>
static class VignetteLand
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

    public static LightingPreset GetLighting(Land land) => land switch
    {
        Land.Shore => LightingPresets.Beach,
        Land.SeaBed => sea,
        Land.Space => space,
        Land.Dusk => LightingPresets.Dusk,
        _ => LightingPresets.Day,
    };

    public static void AddTo(Scene scene, Land land)
    {
        scene.AddGroundTiles(halfWidth: 4, firstRow: -2, lastRow: 3, (_, z, progress) => GetGroundColour(land, z, progress));
        switch (land)
        {
            case Land.Room:
                AddWall(scene);
                break;
            case Land.Space:
                AddStars(scene);
                scene.AddHills(height: -2.4f, land: Palette.Milk.Mix(Palette.Plum, .5f));
                break;
            case Land.Shore:
                AddSea(scene);
                scene.Add(Toy.Cloud(kind: 1), new(4.2f, 6.7f, 30));
                break;
            case Land.SeaBed:
                scene.AddHills(height: -1.5f, land: Palette.Lagoon.Mix(Palette.Ocean, .25f));
                break;
            case Land.Snow:
                scene.AddHills(height: -1.4f, land: Palette.Milk.Mix(Palette.Sky, .22f));
                AddCloud(scene);
                break;
            case Land.Dusk:
                scene.AddHills(height: -1.2f);
                scene.Add(Toy.Moon(), new(4.4f, 6.8f, 30), scale: .9f);
                break;
            default:
                scene.AddHills(height: -1.2f);
                AddCloud(scene);
                break;
        }
    }

    static Colour GetGroundColour(Land land, int z, float progress) => land switch
    {
        Land.Shore => GroundColours.MixSand(progress),
        Land.SeaBed => GroundColours.MixSeaBed(progress),
        Land.Snow => GroundColours.MixSnow(progress),
        Land.Space => GroundColours.MixMoonDust(progress),
        Land.Street when z <= 0 => Palette.Night.Mix(Palette.Sky, .34f + progress * .03f),
        Land.Room => Palette.Straw.Mix(Palette.Carrot, .1f + progress * .06f),
        _ => GroundColours.MixGrass(progress),
    };

    static void AddWall(Scene scene) => scene.AddBackdropPart("Wall", Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Sky.Mix(Palette.Milk, .45f).WithGloss(.1f);
        mesh.AddStandingBox(new(60, 30, 1), edgeRadius: .1f);
    }), new(0, 0, 8));

    static void AddSea(Scene scene) => scene.AddBackdropPart("Sea", Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Lagoon.Mix(Palette.Sky, .45f).WithGloss(.5f);
        mesh.AddStandingBox(new(90, 3.2f, 1), edgeRadius: .1f);
    }), new(0, 0, 16));

    static void AddStars(Scene scene)
    {
        for (int i = 0; i < 16; i++)
        {
            // Distributes the stars irregularly over a grid of 19 columns and 9 rows.
            int column = i * 37 % 19;
            int row = i * 23 % 9;
            float offset = .3f * i % 1;
            scene.Add(Toy.Star(hasFace: false), new(-9.5f + column + offset, 4.6f + row * .62f, 20), scale: .2f + i % 3 * .07f);
        }
    }

    static void AddCloud(Scene scene) => scene.Add(Toy.Cloud(), new(-3.9f, 6.7f, 30));
}
