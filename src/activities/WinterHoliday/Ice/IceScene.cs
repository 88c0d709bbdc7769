namespace Mobbi.WinterHoliday;

/// <summary>Sub-scene of the frozen lake at sunset, seen from above, with four skaters.</summary>
sealed class IceScene : SubScene
{
    /// <summary>Minimum distance of the skaters from the centre of the lake, in units.</summary>
    const float InnerRadius = 1.3f;

    /// <summary>Maximum distance of the skaters from the centre of the lake, in units.</summary>
    const float OuterRadius = 3.4f;

    static Appearance ClumsySkaterAppearance =>
        SnowCharacters.WithWinterClothes(Characters.Grandfather, Palette.Poppy, Palette.Leaf, StoryHats.Bobble);

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 6.2f, -10.3f), new(0, .95f, .1f));
        LightingZone.Lighting = CreateLighting();
        LightingZone.ShadowBounds = new(new(-17, -1, -13), new(17, 9, 16));
        SetSoundscape("lake", ambience: "wind");
        AddLand();

        var controller = AddController<SkateController>();
        controller.frozenLake = Add<FrozenLake>(name: "Lake");
        controller.frozenLake.innerRadius = InnerRadius;
        controller.frozenLake.outerRadius = OuterRadius;
        controller.frozenLake.iceRadius = OuterRadius + .4f;
        controller.skaters =
        [
            AddSkater<Skater>(Characters.IceSkater, new(-2, 0, -1.4f), yaw: 90),
            AddSkater<Skater>(SnowCharacters.Children[0], new(2.2f, 0, -.9f), yaw: 0),
            AddSkater<Skater>(SnowCharacters.Children[1], new(0, 0, 2.4f), yaw: 270),
            AddSkater<ClumsySkater>(ClumsySkaterAppearance, new(-2.2f, 0, 1.5f), yaw: 180),
        ];
        AddSantaSleigh(controller);
    }

    static LightingPreset CreateLighting() => LightingPresets.Sunset with
    {
        SunDirection = Vector3.Normalize(new(.75f, .62f, -.35f)),
        SunLight = new(1.25f, .8f, .52f),
        SkyLight = new(.48f, .4f, .58f),
        SideLight = new(.44f, .36f, .5f),
        GroundLight = new(.34f, .24f, .3f),
        FogRange = new(18, 60),
    };

    void AddSantaSleigh(SkateController controller)
    {
        Vector3 takeOffPoint = new(0, 0, 5.5f);
        var sleigh = this.AddSleigh<SantaGroundSleigh>(takeOffPoint, scale: .8f, controller);
        sleigh.takeOffPoint = AddMarker("Take-off point", takeOffPoint);
        sleigh.takeOffHeightMultiplier = 5;
        var trail = AddBurst(ParticleEffect.Sparkles, new(0, 1, 0), sleigh.Transform, scale: 1.5f);
        trail.PlaysOnStart = true;
        trail.Rate = 40;
        trail.SizeFactor = 2.5f;
        sleigh.pSystem = [trail];
    }

    T AddSkater<T>(Appearance appearance, Vector3 position, float yaw) where T : Skater, new()
    {
        var body = Add(Toy.RoundPerson(appearance), position, yaw, scale: 1.4f);
        body.Require<Animator>().Controller = SkateAnimators.Skater;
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
        AddIce();
        AddFir(x: -6.6f, z: 2.3f, scale: 1.25f);
        AddFir(x: -5.5f, z: 3.7f, scale: 1.1f);
        AddFir(x: -3.8f, z: 7.4f, scale: 1.25f);
        AddFir(x: 3.9f, z: 7.5f, scale: 1.2f);
        AddFir(x: 5.6f, z: 3.6f, scale: 1.25f);
        AddFir(x: 6.8f, z: 2.1f, scale: 1.1f);
        AddFir(x: -7.7f, z: 7.3f, scale: 1.4f);
        AddFir(x: 7.9f, z: 7.4f, scale: 1.4f);
        AddFir(x: -6.5f, z: -2.1f, scale: .9f);
        AddFir(x: 6.6f, z: -2.3f, scale: .95f);
        this.AddCocoaKiosk(new(0, 0, 6.9f));
        Add(Toy.FairyLights(width: 8), new(-3.5f, 1.9f, 4.9f), yaw: 12).DisableColliders();
        Add(Toy.FairyLights(width: 8), new(3.5f, 1.9f, 4.9f), yaw: -12).DisableColliders();
        Add(Toy.LampPost(), new(-4, 0, 3.6f), scale: .8f).AddTapResponse(sound: "sfx_switch_light");
        Add(Toy.LampPost(), new(4, 0, 3.6f), scale: .8f).AddTapResponse(sound: "sfx_switch_light");

        void AddFir(float x, float z, float scale) =>
            Add(Toy.SnowFir(), new(x, 0, z), yaw: 33 * x, scale).AddTapResponse(sound: "sfx_snow");
    }

    void AddIce()
    {
        const float LakeRadius = 2 * OuterRadius + 1.5f;
        var ice = Add("Ice");
        ice.Transform.Sizing = Sizing.Toy;
        ice.AddRenderer(IceModels.CreateLake(LakeRadius));
        ice.AddTouchArea(new Vector3(2 * LakeRadius, .1f, 2 * LakeRadius));
        ice.Add<PlayingField>();
    }
}
