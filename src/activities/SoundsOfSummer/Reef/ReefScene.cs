namespace Mobbi.SoundsOfSummer;

/// <summary>Deep teal water with shafts of light: six who sing, around a chest on the sand.</summary>
sealed class ReefScene : SubScene
{
    const float DiverDepth = 1.2f;
    const float OffscreenX = 9.5f;

    static readonly AnimatorController swimmer = AnimalMoves.Animal.WithAliases("swimSpeed = walkSpeed");

    SceneController_UNDE reef = null!;

    public override float ToySize => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 3.1f, -12.2f), new(0, 2.85f, 0));
        LightingZone.Lighting = LightingPresets.OpenSea with
        {
            SunLight = new(.95f, 1, .86f), SkyLight = new(.24f, .5f, .54f), SideLight = new(.28f, .5f, .52f),
            GroundLight = new(.12f, .3f, .3f),
            SkyTop = new(0x2CA6A4), SkyMiddle = new(0x0C6A7C), SkyBottom = new(0x083F56), FogColour = new(0x0A5064), FogRange = new(5, 32),
            LightShafts = .75f, Vignette = .35f,
        };
        SetSoundscape(null, around: "underwater");
        reef = AddController<SceneController_UNDE>();
        Add(new SeaBackdrop
        {
            Ground = Pattern.Sand(new(0x6FB0A6)),
            Reef = Skyline.Reef(new(0x14717E), new(0x0E5A6C)),
            Weed = new(),
            Back = 9,
        });
        Chest();
        AddCreatures();
        Diver();
    }

    void Chest()
    {
        var chest = Add(Toy.TreasureChest(), new(0, 0, .3f), scale: 2.15f);
        reef.treasureChest = chest.Add<TreasureChest_UNDE>(it => it.particles =
            [Burst(AirBubbles.Stream, new(0, 1, 0), chest.Transform), Burst(ParticleEffect.Sparkles, new(0, 1.3f, 0), chest.Transform)]);
        reef.treasureChest.particles[0].Rate = 14;
    }

    void AddCreatures()
    {
        var canvas = AddCanvas("Dots", new(1280, 720), distance: 6);
        reef.canvas = canvas.Object;
        var manager = reef.sequenceManager = Add<SequenceManager_UNDE>(name: "Song");
        manager.breadcrumbParent = canvas.Rect.Add("Row", new(700, 100), new(0, -22), new(.5f, 1));
        manager.initialCreatures =
        [
            AddSinger(ReefToys.Coral, "Coral", new(-3.75f, 0, .3f), 1.6f, new(0xFF8A70), 1),
            AddSinger(Toy.Animal("starfish"), "Starfish", new(-1.8f, 0, -1.5f), 1.75f, new(0xFFDC50), 3, room: .6f),
            AddSinger(ReefToys.Flower, "Sea flower", new(3.35f, 0, .1f), 1.55f, new(0xC58CFF), 5),
        ];
        manager.additionalCreatures =
        [
            AddGuest("turtle", new(-3.2f, 3.35f, 0), -1, 2.1f, new(0x7CF0A0), 6),
            AddGuest("whale calf", new(0, 3.65f, .4f), -1, 2.4f, new(0x7CC4FF), 2),
            AddGuest("clownfish", new(3.2f, 3.35f, 0), 1, 2.2f, new(0xFFA060), 8),
        ];
        canvas.Object.IsActive = false;
    }

    SequenceCreature_UNDE AddGuest(string species, Vector3 position, float side, float scale, Colour colour, int key)
    {
        var singer = AddSinger(Toy.Animal(species), species, position, scale, colour, key);
        var body = singer.highlight.creatureObject;
        var animator = body.Object.RequireBelow<Animator>();
        animator.Controller = swimmer;
        singer.creatureMovement = singer.Add<CreatureMovement_UNDE>(it =>
        {
            it.animator = animator;
            it.rotationObject = body.Parent!;
            it.targetPosition = position;
            it.startingPosition = position with { X = side * OffscreenX };
            it.startingRotation = new(0, side * -90, 0);
            it.targetRotation = new(0, FacingCamera + side * 24, 0);
        });
        return singer;
    }

    /// <param name="room">How much of it a finger means, and the glow covers: less for who is small, or it would hide its
    /// neighbour.</param>
    SequenceCreature_UNDE AddSinger(Toy toy, string name, Vector3 position, float scale, Colour colour, int key, float room = 1)
    {
        string[] notes = ["C", "D", "E", "F", "G", "A", "B", "C"];
        var whole = Add(name, position);
        var heading = whole.AddChild("Heading", default, new(0, FacingCamera, 0));
        var body = heading.AddChild("Body");
        var visual = Add(toy, yaw: 0, scale: scale, parent: body.Transform).Untouchable();
        // Models without joints are made to face the viewer as they stand.
        if (toy.Puppet is null) visual.Transform.LocalAngles = new(0, 180, 0);
        room *= scale;
        var centre = new Vector3(0, .62f * room, 0);
        var size = new Vector3(1.5f * room, 1.35f * room, .8f);
        whole.Touchable(size, centre);
        // Lower, the ground would cut off the shine of those who stand on it.
        float height = position.Y > 0 ? centre.Y : .95f * room;
        var glow = whole.AddChild("Glow", new(0, height, -.75f * room))
            .Add<Glow>(light => (light.Colour, light.Radius) = (colour, 1.3f * room));
        return whole.Add<SequenceCreature_UNDE>(it =>
        {
            it.sequenceManager = reef.sequenceManager;
            it.soundEffect = SFX.NoteName(KeyMode.steeldrum, key, notes[key - 1], 1);
            it.touchInput = whole.Add<MobbiTouchInput>();
            it.touchInput.OnPlainTouch += it.HandlePressed;
            it.highlight = whole.Add<Highlight_UNDE>(light =>
            {
                light.glow = glow;
                light.creatureObject = body.Transform;
                light.particles = Burst(ParticleEffect.Sparkles, centre with { Z = -.75f * room }, whole.Transform,
                    scale: room, seconds: .8f);
            });
            var dot = reef.canvas.Require<UiRoot>().Rect.Add($"Dot of the {name}", new(98));
            it.breadcrumbPrefab = dot.Add<BreadcrumbItem_UNDE>(crumb =>
            {
                crumb.image = dot.Add<UiImage>();
                crumb.image.ReceivesTouches = false;
                crumb.emptySprite = ReefToys.CreateDot(toy, colour, isFilled: false, 0);
                crumb.filledSprite = ReefToys.CreateDot(toy, colour, isFilled: true, toy.Puppet is null ? 0 : 160);
            });
            AddTemplate(dot.Object);
        });
    }

    void Diver()
    {
        var appearance = Characters.Leo.DressedAs(Characters.Diver) with
        {
            Cloth = Palette.Honey, Trousers = Palette.Honey, Trim = Palette.Night,
        };
        var person = Add(Toy.RoundPerson(appearance), new(1.75f, 2.1f, DiverDepth), 225, 1.4f, name: "Diver");
        var diver = reef.diver = person.WithDiver<MaleDiver_UNDE>(floorLevel: 1,
        [
            Mark("Left", new(-1.75f, 2.1f, DiverDepth)), Mark("Middle", new(.2f, 2.3f, DiverDepth)),
            Mark("Right", new(1.75f, 2.1f, DiverDepth)),
        ]);
        diver.zPos = DiverDepth;
        diver.hiClip = Sound.Clip("vo_character_wave");
        diver.laughClip = Sound.Clip(VO.character_laugh);
        diver.fartClip = Sound.Clip(VO.character_farts);
        diver.fartPSystem = Burst(AirBubbles.Puff, new(0, -.7f, -.6f), person.Transform);
        diver.ticklePSystem = Burst(AirBubbles.Puff, new(0, .6f, .8f), person.Transform);
        var swimming = person.Require<DiverSwimming>();
        swimming.maxHeight = 5.6f;
        swimming.dragAngleOffset = 100;
        swimming.fastBubbleTime = 1.65f;
        swimming.swimBubbleTime = 1.65f;
        swimming.slowBubbleTime = 4;
    }
}
