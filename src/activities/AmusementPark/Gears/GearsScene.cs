using Toybox.Toys.Sounds;

namespace Mobbi.AmusementPark;

/// <summary>Gear puzzle scene in an engine shed: a board with pegs, a tray of gears, and a train that the gears push.</summary>
sealed class GearsScene : ParkSubScene
{
    GearsPuzzleController game = null!;

    protected override void Build()
    {
        LookFrom(new(0, 3.52f, -11.8f), new(0, 3.52f, 0));
        SetSoundscape("clockwork", ambience: "shed");
        LightingZone.Lighting = LightingPresets.RoomByLamp;
        Add(new RoomBackdrop(Pattern.Slabs(new(0x9A8C98)), Pattern.Plain(new(0xE9D3BE))) { WallZ = 3.4f, HasSkirting = false });
        AddScenery();
        game = AddController<GearsPuzzleController>();
        game.levelSettings =
        [
            new(RedGears: 1, YellowGears: 0, DistractorPegs: 0),
            new(RedGears: 1, YellowGears: 2, DistractorPegs: 0),
            new(RedGears: 1, YellowGears: 1, DistractorPegs: 0),
            new(RedGears: 1, YellowGears: 2, DistractorPegs: 1),
            new(RedGears: 1, YellowGears: 3, DistractorPegs: 1),
            new(RedGears: 1, YellowGears: 4, DistractorPegs: 1),
        ];
        game.oneShotAudio = game.Object.Add<SoundSource>();
        game.gearClickAudio = FindSound("gear_click");
        AddFireworks();
        new PuzzleBoardBuilder(this, game).Build();
        GearPrefabs gears = new(this);
        game.largeGearPrefab = gears.AddLargeGear();
        game.smallGearPrefab = gears.AddSmallGear(GearSizes.Colours[0]);
        new GearTrayBuilder(this, game, gears).Build();
        game.train = new RailwayBuilder(this).Build();
        AddSmoke();
    }

    void AddScenery()
    {
        // The tray hides the mechanic as soon as it appears.
        Add(Toy.Person(Characters.Mechanic), new(4.1f, 0, .85f), yaw: FacingCamera + 45, scale: 1.5f)
            .AddTapResponse(sound: "vo_character_laugh");
        Add(Toy.Spanner(ParkToys.Brass), new(4.1f, 3.1f, 1.55f), yaw: FacingCamera, scale: 1.8f).AddTapResponse(sound: "sfx_metal_knock");
        Add(Toy.PottedPlant(), new(-5.75f, 0, .6f), scale: .8f).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    void AddFireworks()
    {
        var fireworks = Add<CelebrationEffect>(name: "Fireworks");
        game.fireworkEmitter = fireworks;
        fireworks.emissionDelay = .1f;
        fireworks.transitionData = ViewSettings;
    }

    /// <summary>Adds the clouds that hide the board and the tray, but not the train, while the level changes.</summary>
    void AddSmoke() => game.smokeParticles = [.. Enumerable.Range(0, 20).Select(AddSmokeCloud)];

    SpriteRenderer AddSmokeCloud(int index)
    {
        const int Columns = 5;
        const float ColumnWidth = 1.75f;
        const float RowHeight = .9f;
        // Offset from the centre of the board to the centre of the clouds, because the tray is on the right.
        const float TrayOffset = .75f;
        int column = index % Columns;
        int row = index / Columns;
        float x = GearSizes.BoardLeft + TrayOffset + (column - Columns / 2) * ColumnWidth;
        // Even the lowest clouds are above the floor, which would otherwise cut them off.
        float y = 1.25f + row * RowHeight;
        float z = -1.2f - .05f * (index % 3);
        return MakeTemplate(Add("Puff", new(x, y, z))).AddRenderer(GearToys.Puff, new(2.3f), order: index);
    }
}
