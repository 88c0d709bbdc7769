namespace Mobbi.WinterHoliday;

/// <summary>Sub-scene of the frozen lake at sunset, seen from above, with four skaters.</summary>
sealed class IceScene : SubScene
{
    /// <summary>Minimum distance of the skaters from the centre of the lake, in units.</summary>
    const float InnerRadius = 1.3f;

    /// <summary>Maximum distance of the skaters from the centre of the lake, in units.</summary>
    const float OuterRadius = 3.4f;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 6.2f, -10.3f), new(0, .95f, .1f));
        LightingZone.Lighting = LightingPresets.Sunset with
        {
            SunDirection = Vector3.Normalize(new(.75f, .62f, -.35f)), SunLight = new(1.25f, .8f, .52f), SkyLight = new(.48f, .4f, .58f),
            SideLight = new(.44f, .36f, .5f), GroundLight = new(.34f, .24f, .3f), FogRange = new(18, 60),
        };
        LightingZone.ShadowBounds = new(new(-17, -1, -13), new(17, 9, 16));
        SetSoundscape("lake", around: "wind");
        AddLand();

        var game = AddController<SkateController>();
        game.frozenLake = Add<FrozenLake>(name: "Lake");
        game.frozenLake.innerRadius = InnerRadius;
        game.frozenLake.outerRadius = OuterRadius;
        game.skaters =
        [
            AddSkater<Skater>(Characters.IceSkater, new(-2, 0, -1.4f), 90),
            AddSkater<Skater>(SnowCharacters.Children[0], new(2.2f, 0, -.9f), 0),
            AddSkater<Skater>(SnowCharacters.Children[1], new(0, 0, 2.4f), 270),
            AddSkater<ClumsySkater>(Clumsy, new(-2.2f, 0, 1.5f), 180),
        ];
        var sleigh = this.AddSleigh<SantaGroundSleigh>(new(0, 0, 5.5f), .8f, game);
        sleigh.takeOffPoint = AddMarker("Where it takes off", new(0, 0, 5.5f));
        sleigh.takeOffHeightMultiplier = 5;
        var trail = AddBurst(ParticleEffect.Sparkles, new(0, 1, 0), sleigh.Transform, scale: 1.5f);
        trail.PlaysOnStart = true;
        trail.Rate = 40;
        trail.SizeFactor = 2.5f;
        sleigh.pSystem = [trail];
    }

    static Appearance Clumsy => SnowCharacters.WithWinterClothes(Characters.Grandfather, Palette.Poppy, Palette.Leaf, Hat.Bobble);

    T AddSkater<T>(Appearance appearance, Vector3 position, float yaw) where T : Skater, new()
    {
        var body = Add(Toy.RoundPerson(appearance), position, yaw, scale: 1.4f);
        body.Require<Animator>().Controller = SkateMoves.Skater;
        foreach (var leg in new[] { Joint.LegRight, Joint.LegLeft })
            body.Require(leg).Object.AddChild("Skate", new(0, -.36f, 0)).AddRenderer(IceModels.Blade);
        return body.AddCharacter<T>(skater =>
        {
            skater.autoTurnToCamera = false;
            skater.excitedClips = [body.GetVoiceClip("whee"), body.GetVoiceClip("woohoo")];
            skater.joyClips = [body.GetVoiceClip("laugh"), body.GetVoiceClip("giggle")];
            skater.loosingBallanceClips = [body.GetVoiceClip("uh_oh"), body.GetVoiceClip("startled")];
            skater.skateStrokeClips = [WinterSounds.Book.GetClip("stroke")];
            skater.skateLoopClip = WinterSounds.Book.GetClip("glide_loop");
            skater.jumpClip = Sound.GetClip("character_jump");
            skater.footStepAudioClips = [];
        });
    }

    void AddLand()
    {
        Add(new LandBackdrop(Pattern.Snow(new(0xFFD8DC)), Skyline.Firs(new(0x6C4C90), new(0xA868A0))) { BackZ = 22 }, new(0, -.05f, 0));
        var lake = Add("Ice");
        lake.Transform.Sizing = Sizing.Toy;
        lake.AddRenderer(IceModels.CreateLake(2 * OuterRadius + 1.5f));
        lake.AddTouchArea(new Vector3(4 * OuterRadius + 3, .1f, 4 * OuterRadius + 3));
        lake.Add<PlayingField>();
        foreach (var (x, z, size) in ((float, float, float)[])
        [
            (-6.6f, 2.3f, 1.25f), (-5.5f, 3.7f, 1.1f), (-3.8f, 7.4f, 1.25f), (3.9f, 7.5f, 1.2f), (5.6f, 3.6f, 1.25f), (6.8f, 2.1f, 1.1f),
            (-7.7f, 7.3f, 1.4f), (7.9f, 7.4f, 1.4f), (-6.5f, -2.1f, .9f), (6.6f, -2.3f, .95f),
        ])
            Add(Toy.SnowFir(), new(x, 0, z), 33 * x, size).AddTapResponse("sfx_snow");
        var kiosk = Add("Cocoa", new(0, 0, 6.9f));
        kiosk.Transform.Sizing = Sizing.Toy;
        kiosk.AddRenderer(IceModels.Kiosk);
        kiosk.AddTouchArea(new Vector3(5, 4.4f, 3), new(0, 2.2f, 0));
        kiosk.AddTapResponse("vo_character_mum_hello");
        Add(Toy.FairyLights(width: 8), new(-3.5f, 1.9f, 4.9f), yaw: 12).DisableColliders();
        Add(Toy.FairyLights(width: 8), new(3.5f, 1.9f, 4.9f), yaw: -12).DisableColliders();
        foreach (float x in new[] { -4, 4 }) Add(Toy.LampPost(), new(x, 0, 3.6f), yaw: 0, scale: .8f).AddTapResponse("sfx_switch_light");
    }
}
