namespace Mobbi.WorldAnimals;

/// <summary>Sub-scene with penguins that slide across the ice into the pond.</summary>
sealed class PenguinsScene : SubScene
{
    static readonly Colour violet = new(0xCFC4F0);

    PenguinsGameController game = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 4.8f, -13), new(0, 1.35f, .5f));
        ViewSettings.overrideFOV = 29;
        LightingZone.Lighting = LightingPresets.Snow with
        {
            SkyTop = new(0xA99BE0),
            SkyMiddle = violet,
            SkyBottom = new(0xFBE6F0),
            FogColour = new(0xE2DCF6),
        };
        SetSoundscape("waddle", ambience: "ice");
        Add(Skyline.Mountains(new(0xD8E6FA), new(0xC4C0EE)) with { Height = .55f }, new(0, 0, 10));
        AddIce();
        game = Add<PenguinsGameController>();
        game.oneShotsAudioSource = game.Add<SoundSource>();
        AddLines();
        AddPenguins();
        AddPond();
    }

    void AddIce()
    {
        const float FrontZ = PenguinToys.LaneZ - .65f;
        const float BackZ = PenguinToys.LaneZ + .65f;
        Add("Slide").WithModel(PenguinToys.Slide);
        Add("Stairs").WithModel(PenguinToys.Stairs);
        AddFloe("Queue floe",
            new(-9, -2.4f), new(-.9f, -2.4f), new(-.6f, -1.2f), new(-1.6f, -.2f), new(-3.2f, -.1f), new(-3.2f, 2.2f), new(-9, 2.2f));
        AddFloe("Skittle floe", new(1.2f, FrontZ), new(5.2f, FrontZ), new(5.2f, BackZ), new(1.2f, BackZ));
        Add(Toy.Iceberg(size: .7f), new(6.6f, -.2f, 4.4f)).AddTapResponse(sound: "sfx_ice");
        AddFloe("Snowman floe", new(.1f, 3.6f), new(2.3f, 3.6f), new(2.5f, 5), new(.3f, 5));
        Add(Toy.Snowman(Palette.Carrot), new(1.25f, PenguinToys.IceHeight, 4.3f), yaw: 185, scale: .8f).AddTapResponse(sound: "sfx_snow");
    }

    void AddFloe(string name, params Vector2[] corners) => Add(name).WithModel(PenguinToys.CreateFloe(corners));

    void AddLines()
    {
        const float Ground = PenguinToys.IceHeight;
        const float LaneZ = PenguinToys.LaneZ;
        game.queueLine = AddLine("Queue", new(-1.1f, Ground, -1.7f), new(-3.1f, Ground, -1.7f), new(-4.6f, Ground, LaneZ));
        game.queueLine.steps = [.. PenguinToys.Steps.Select((position, i) => AddMarker($"Step {i + 1}", position, yaw: 90).Add<Step>())];
        game.skittleLine = AddLine("Skittles", new(1.85f, Ground, LaneZ), new(4.6f, Ground, LaneZ));
        game.slideLine = Add<SlideLine>(name: "Slide path");
        game.slideLine.wayPoints = [.. PenguinToys.SlidePath.Select((point, i) => AddSlidePoint(i + 1, point.Position, point.Slope))];
    }

    QueueLine AddLine(string name, params Vector3[] points)
    {
        var line = Add<QueueLine>(name: name);
        line.wayPoints = [.. points.Select((point, i) => AddMarker($"{name} waypoint {i + 1}", point))];
        return line;
    }

    Transform AddSlidePoint(int number, Vector3 position, float slope) =>
        Add($"Way down {number}", position, new(slope, 90, 0)).Transform;

    void AddPenguins()
    {
        game.adultPenguin = AddPenguinTemplate("penguin", scale: 1.55f, fur: new(0x42589A));
        game.babyPenguin = AddPenguinTemplate("penguin chick", scale: 1.7f, fur: new(0xA8B4D4));
    }

    SceneObject AddPenguinTemplate(string species, float scale, Colour fur)
    {
        var toy = MakeTemplate(Add(Toy.Animal(species), scale: scale));
        toy.Recolour(fur);
        var penguin = toy.AddCharacter<Penguin>();
        penguin.animator = toy.Require<Animator>();
        penguin.animator.Controller = PenguinAnimators.Penguin;
        // There is no floor above the water, so that a penguin that the player drops above the pond falls into it.
        penguin.floorLevel = -1;
        penguin.walkToHangHeight = 0;
        penguin.swimAcceleration = 11;
        penguin.squaks = [FindSound("penguin_1"), FindSound("penguin_2")];
        penguin.chatters = [FindSound("penguin_chatter_1"), FindSound("penguin_chatter_2")];
        penguin.jumpClips = [FindSound("jump")];
        penguin.knockDownClips = [FindSound("skittle_1"), FindSound("skittle_2")];
        penguin.slideClips = [FindSound("penguinslide")];
        toy.Add<Splasher>();
        penguin.wake = Add(ParticleEffect.Ripples, parent: toy.Transform).Require<ParticleSystem>();
        penguin.wake.Prewarms = false;
        penguin.wake.PlaysOnStart = false;
        return toy;
    }

    void AddPond()
    {
        var lake = this.AddLake(new(0, 0, -1.5f), new(60, 24), new(0x4CC4D4), new(0x2A8CA8), depth: 1.9f, opacity: .72f);
        var pond = lake.Add<PondSurface>();
        pond.crocodile = this.AddCrocodile<Crocodile>(new(2.9f, 0, -2.2f), yaw: 190, lake, FindSound, scale: 1.5f);
    }
}
