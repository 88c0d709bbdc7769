using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Constellation scene, in which the player connects stars on a clear night, seen from a hill.</summary>
sealed class StarsScene : SubScene
{
    /// <summary>Height of the constellations' centre, in units.</summary>
    const float PictureHeight = 2.95f;

    SceneController_CNST game = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.Night with
        {
            SkyTop = new(0x0B0F3C), SkyMiddle = new(0x1C1F66), SkyBottom = new(0x4A3F96),
            FogColour = new(0x2A2A70), Stars = .3f, SkyGlow = default,
            SunLight = new(.6f, .66f, .95f), SkyLight = new(.2f, .24f, .5f), SideLight = new(.2f, .22f, .44f), Vignette = .2f,
        };
        LookFrom(new(0, .85f, -8.6f), new(0, 2.33f, 0));
        SetSoundscape("stargazing", ambience: "night");
        Add(new LandBackdrop(Pattern.Grass(new(0x25305E)), Skyline.Hills(new(0x1D2552), new(0x2B3070)) with { Height = .16f })
        {
            FrontZ = -24,
            BackZ = 3.4f,
        });

        game = AddController<SceneController_CNST>();
        AddSky();
        AddBrick();
        AddWatchers();
    }

    void AddSky()
    {
        // The touch area leaves out the edges of the ground, where the player can swipe to the next sub-scene.
        var sky = Add("Sky", new(0, PictureHeight, 0));
        sky.AddTouchArea(new Vector3(14, 4.2f, .1f), new(0, .35f, 0));
        var gazing = sky.Add<StarGazingController>();
        game.starGazingController = gazing;
        game.sky = sky.Add<StarGazingInput>(input =>
        {
            input.CNST = game;
            input.lineRendererPrefab = CreateLineTemplate("Line", width: .075f, order: 0);
            input.dragUpdateParticleEffect = AddBurst(ParticleEffect.Sparkles, default, sky.Transform, scale: .6f);
            input.connectionParticleEffect = AddBurst(ParticleEffect.Stars, default, sky.Transform, scale: .55f, seconds: .4f);
            input.coolSound = SFX.spsh_constellation_connect_01;
            input.coolerSound = SFX.spsh_constellation_star_connect;
            input.confetti = AddConfettiCannons();
        });
        // The preview is behind the lines that the player has drawn, so that they keep their colour.
        var preview = CreateLineTemplate("Preview line", width: .035f, order: -1);
        gazing.levels = [.. StarPicture.All.Select(picture => this.AddConstellation(picture, sky.Transform, preview))];
    }

    SceneObject CreateLineTemplate(string name, float width, int order)
    {
        var line = Add(name);
        line.Add<LineRenderer>(renderer =>
        {
            renderer.Width = width;
            renderer.SortingOrder = order;
        });
        return MakeTemplate(line);
    }

    void AddBrick()
    {
        var starBrick = Add(StarBrick.Prefab, new(2.35f, 0, -.3f), yaw: -12, scale: .72f);
        var flashingStar = starBrick.Require<FlashingStar>();
        game.starBrick = starBrick.Add<StarGazingTappableBrick>(brick =>
        {
            brick.starGazingController = game.starGazingController;
            brick.lightBrick = flashingStar.lamps[0];
            brick.starBrick = flashingStar.stars[0];
            brick.glowRenderer = starBrick.AddChild("Halo", new(.5f, 2.2f, .9f)).AddRenderer(ParticleArt.Glow, new(6));
            brick.glowParticles = AddBurst(ParticleEffect.Sparkles, new(0, 2.3f, -.6f), starBrick.Transform, scale: 1.2f, seconds: 1);
        });
    }

    void AddWatchers()
    {
        game.sky.tottle1 = AddFigure<Tottle_WHAC>(Crew.Female with { Hat = null }, new(-2.9f, 0, .2f), yaw: 150, scale: .8f);
        game.sky.tottle2 = AddFigure<Tottle_WHAC>(Crew.Male with { Hat = null }, new(-1.1f, 0, .5f), yaw: 200, scale: .8f);
        var telescope = Add("Telescope", new(-2.1f, 0, 1.5f), scale: .85f);
        telescope.Transform.Sizing = Sizing.Toy;
        telescope.WithModel(StarToys.Telescope);
        telescope.AddTouchArea(new Vector3(1.8f, 2.8f, 1.4f), new(0, 1.4f, 0));
        telescope.AddTapResponse(sound: "sfx_metal_knock");
    }
}
