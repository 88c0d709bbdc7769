using static Mobbi.SpaceShuttle.Audio_SpaceShuttle;

namespace Mobbi.SpaceShuttle;

/// <summary>Whack-a-mole scene with aliens that pop up from craters on a violet planet.</summary>
sealed class AliensScene : SubScene
{
    /// <summary>Names of the sounds that aliens make when they appear, one per colour.</summary>
    static readonly string[] alienVoices =
        [SFX.spsh_alien_blue, SFX.spsh_alien_green, SFX.spsh_alien_purple, SFX.spsh_alien_pink, SFX.spsh_alien_yellow];

    const float AlienSize = 1.7f;

    /// <summary>Local y coordinate of an alien peeking out of its crater, in toy units.</summary>
    const float VisibleHeight = -.5f;

    /// <summary>
    /// Maximum distance at which the ground responds to touch, in toy units. Farther away, a swipe changes the sub-scene.
    /// </summary>
    const float TouchableDepth = 22;

    static readonly (float X, float Z)[] craterPositions =
    [
        (-3.9f, 3.2f), (-1.35f, 3.5f), (1.35f, 3.5f), (3.9f, 3.2f),
        (-2.75f, .5f), (0, .7f), (2.75f, .5f),
        (-1.6f, -2.1f), (1.6f, -2.1f),
    ];

    static readonly Colour ground = new(0x8E62B4);

    /// <summary>Local y coordinate of an alien hiding in its crater, in toy units. Only the tips of its antennae stick out.</summary>
    static readonly float hiddenHeight = .45f - AlienSize * AnimalCatalogue.GetModel("pale alien").RestBounds.Max.Y;

    SceneController_WHAC game = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LightingZone.Lighting = LightingPresets.BlueHour with
        {
            SkyTop = new(0x0E4A5C),
            SkyMiddle = new(0x1E9A9C),
            SkyBottom = new(0x9CE8C8),
            FogColour = new(0x3FB4B4),
            FogRange = new(9, 16),
            Stars = .5f,
            SunLight = new(.95f, .8f, .78f),
            SkyLight = new(.36f, .44f, .6f),
            SideLight = new(.36f, .34f, .5f),
            GroundLight = new(.3f, .2f, .38f),
        };
        LookFrom(new(0, 5.9f, -9.8f), new(0, 1.1f, .1f));
        SetSoundscape(tune: null, ambience: "planet_01");
        AddGround();

        game = AddController<SceneController_WHAC>();
        var manager = Add<MoleManager>();
        game.moleManager = manager;
        manager.confetti = AddConfettiCannons();
        manager.tottle1 = AddFigure<Tottle_WHAC>(Crew.Female, new(-2.65f, 0, 5.7f), yaw: 170, scale: 1.25f);
        manager.tottle2 = AddFigure<Tottle_WHAC>(Crew.Male, new(2.65f, 0, 5.7f), yaw: 190, scale: 1.25f);
        manager.moles = [.. craterPositions.Select((position, i) => AddMole(position.X, position.Z, i))];
        this.AddCrystals();
    }

    void AddGround()
    {
        var sand = Pattern.Sand(ground);
        // The ground behind the crystals fades into the sky. Like the sky, it does not receive touches, so that a swipe there changes the
        // sub-scene.
        Add(new FloorPanel(sand) { BackZ = TouchableDepth });
        Add(new FloorPanel(sand) { Width = 160, FrontZ = TouchableDepth, BackZ = 60, IsSolid = false });
    }

    /// <summary>Adds a crater with its alien.</summary>
    Mole AddMole(float x, float z, int index)
    {
        var rim = AddRim(x, z, index);
        var hole = Add($"Crater {index + 1}", new(x, 0, z));
        hole.Transform.Sizing = Sizing.Toy;
        hole.AddTouchArea(new Vector3(4.2f, .5f, 4.2f), new(0, .25f, 0));
        var alien = Add(Toy.Animal("pale alien"), new(0, hiddenHeight, 0), yaw: FacingCamera - x * 4, AlienSize, hole.Transform);
        alien.MakeCollidersTriggers();
        return hole.Add<Mole>(mole =>
        {
            mole.moleManager = game.moleManager;
            mole.alien = alien.Require<RiggedModelRenderer>();
            mole.crater = rim;
            mole.hiddenHeight = hiddenHeight;
            mole.visibleHeight = VisibleHeight;
            mole.Delay = .5f + .15f * (index % 4);
            mole.redDelay = 1 + .2f * (index % 3);
            mole.tottle = GetNearestTottle(x, index);
            mole.alienVOEvent = alienVoices;
        });
    }

    /// <summary>
    /// Adds the rim of a crater. The rim is a separate object, because a touched object sinks slightly, and the dark hole would otherwise
    /// disappear into the ground.
    /// </summary>
    Transform AddRim(float x, float z, int index)
    {
        var ring = Add($"Ring {index + 1}", new(x, 0, z));
        ring.Transform.Sizing = Sizing.Toy;
        return ring.AddPart("Rim", AlienToys.Crater).Transform;
    }

    Tottle_WHAC GetNearestTottle(float x, int index)
    {
        // The astronauts share the craters in the middle.
        bool isInMiddle = x == 0;
        bool isOnLeftSide = isInMiddle ? index % 2 == 0 : x < 0;
        return isOnLeftSide ? game.moleManager.tottle1 : game.moleManager.tottle2;
    }
}
