namespace Mobbi.SoundsOfSummer;

/// <summary>Reef sub-scene: deep teal water with shafts of light, and six sea creatures singing around a treasure chest.</summary>
sealed class ReefScene : SubScene
{
    /// <summary>Z coordinate of the diver's swimming plane.</summary>
    const float DiverDepth = 1.2f;

    SceneController_UNDE controller = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 3.1f, -12.2f), new(0, 2.85f, 0));
        LightingZone.Lighting = LightingPresets.OpenSea with
        {
            SunLight = new(.95f, 1, .86f),
            SkyLight = new(.24f, .5f, .54f),
            SideLight = new(.28f, .5f, .52f),
            GroundLight = new(.12f, .3f, .3f),
            SkyTop = new(0x2CA6A4),
            SkyMiddle = new(0x0C6A7C),
            SkyBottom = new(0x083F56),
            FogColour = new(0x0A5064),
            FogRange = new(5, 32),
            LightShafts = .75f,
            Vignette = .35f,
        };
        SetSoundscape(tune: null, ambience: "underwater");
        controller = AddController<SceneController_UNDE>();
        Add(new SeaBackdrop
        {
            Ground = Pattern.Sand(new(0x6FB0A6)),
            Reef = Skyline.Reef(new(0x14717E), new(0x0E5A6C)),
            Weed = new(),
            ReefZ = 9,
        });
        AddTreasureChest();
        new SingingCreatures(this, controller).Build();
        AddDiver();
    }

    void AddTreasureChest()
    {
        var chest = Add(Toy.TreasureChest(), new(0, 0, .3f), scale: 2.15f);
        controller.treasureChest = chest.Add<TreasureChest_UNDE>(treasure =>
        {
            var bubbles = AddBurst(AirBubbles.Stream, new(0, 1, 0), chest.Transform);
            bubbles.Rate = 14;
            treasure.particles = [bubbles, AddBurst(ParticleEffect.Sparkles, new(0, 1.3f, 0), chest.Transform)];
        });
    }

    void AddDiver()
    {
        var appearance = Characters.Leo.DressedAs(Characters.Diver) with
        {
            ClothColour = Palette.Honey, TrouserColour = Palette.Honey, TrimColour = Palette.Night,
        };
        var person = Add(Toy.RoundPerson(appearance), new(1.75f, 2.1f, DiverDepth), yaw: 225, scale: 1.4f, name: "Diver");
        var diver = person.AddDiver<MaleDiver_UNDE>(floorLevel: 1,
        [
            AddMarker("Left", new(-1.75f, 2.1f, DiverDepth)),
            AddMarker("Middle", new(.2f, 2.3f, DiverDepth)),
            AddMarker("Right", new(1.75f, 2.1f, DiverDepth)),
        ]);
        controller.diver = diver;
        diver.zPos = DiverDepth;
        diver.hiClip = Sound.GetClip("vo_character_wave");
        diver.laughClip = Sound.GetClip(VO.character_laugh);
        diver.fartClip = Sound.GetClip(VO.character_farts);
        diver.fartParticles = AddBurst(AirBubbles.Puff, new(0, -.7f, -.6f), person.Transform);
        diver.tickleParticles = AddBurst(AirBubbles.Puff, new(0, .6f, .8f), person.Transform);
        var swimming = person.Require<DiverSwimming>();
        swimming.maxHeight = 5.6f;
        swimming.dragAngleOffset = 100;
        swimming.bubbleIntervals = new(FastDrag: 1.65f, SlowDrag: 4, Swimming: 1.65f);
    }
}
