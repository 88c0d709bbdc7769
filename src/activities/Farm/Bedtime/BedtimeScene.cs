using Toybox.Toys.Thoughts;
using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Sub-scene of the farm at bedtime. From front to back: loose bricks, a child who watches, tractor lane, base plate by lantern light, and
/// the sheep's path to the fence. The sky above is kept free for the stars.
/// </summary>
sealed class BedtimeScene : SubScene
{
    // Z coordinate of the row of loose bricks at the front of the scene.
    internal const float BrickRowZ = -2.8f;
    // The child is dragged along this line, and must fit between the loose bricks and the tractor.
    internal const float OnlookerZ = -1.3f;
    internal const float LaneZ = .5f;
    internal const float PlateRowZ = 2.5f;
    internal const float SheepPathZ = 7.7f;

    TimeForBedSceneController controller = null!;

    // Larger than in the other scenes, because bricks have a fixed size.
    public override float ToyScale => .7f;

    protected override void Build()
    {
        // High enough for the sheep to be visible above the tallest loose brick.
        LookFrom(new(0, 8.2f, -20), new(0, 2.9f, 1));
        ViewSettings.overrideFOV = 26;
        // Deep enough for the far end of the fence.
        var land = new LandBackdrop(Pattern.Grass(), Skyline.Firs() with { Height = .5f }) { BackZ = 19.5f };
        var sky = this.AddLand(land, LightingPresets.Sunset);
        SetSoundscape("bedtime", ambience: "night");
        AddScenery();

        var sleepers = SleeperDefinition.All.ToList();
        controller = AddController<TimeForBedSceneController>();
        controller.sfxAudioAsset = AddSounds(name: "Effects").WithIds(AudioSFX.All)
            .WithIds(sleepers.SelectMany(sleeper => new[] { sleeper.Footsteps, sleeper.DreamAudio }));
        controller.voAudioAsset = AddSounds(name: "Voices").WithIds(AudioVO.All)
            .WithIds(sleepers.SelectMany(sleeper => new[] { sleeper.Yawn, sleeper.Settle, sleeper.Snore }));
        controller.animalChoices = [.. sleepers.Select(sleeper => sleeper.CreatePrefab())];
        // The animal waits behind all bricks that the player drops beside the base plate, because it would otherwise receive taps on them.
        controller.idlePosition = AddMarker("Waiting position", new(-5.5f, 0, PlateRowZ + 2.7f));
        controller.cameraRefPosition = ViewSettings.cameraRef;
        controller.view = Add<NightView>();
        controller.view.sky = sky;

        var field = this.AddField();
        controller.secondaryCharacterController = field;
        controller.buildController = this.AddBedPlot(field.sleepinngFarmer);
        controller.tractor = this.AddTractor();
        AddThought();
        controller.dream = this.AddDream();
        controller.stars = this.AddStars();
    }

    void AddScenery()
    {
        Add(Weather.Fireflies);
        Add(Quilt.Toy, new(0, 0, BrickRowZ));
        Scatter(Toy.Tree(), sound: "sfx_leaves_rustle", scale: 1.2f, (-8.6f, 9.5f), (12.5f, 10));
        Add(Toy.Stump(), new(2.6f, 0, PlateRowZ), scale: 1).AddTapResponse(sound: "sfx_wood_knock");
        Add(Toy.Lantern(Palette.Honey), new(2.6f, .57f, PlateRowZ), scale: 1.4f).AddTapResponse(sound: "sfx_bell");

        // Light of the lantern, at a position that illuminates the bricks well.
        var light = Add<Glow>(new(-1, 5.5f, -4.5f), name: "Lamplight");
        light.Radius = 0;
        light.Range = 24;
        light.Intensity = 1.15f;
    }

    void AddThought()
    {
        var bubble = Add("Thought").AddThoughtBubble<ThoughtBubble>(width: 4.2f, cloudOffset: new(.5f, 2.3f), puffCount: 3);
        controller.thoughtBubble = bubble;
        bubble.growSeconds = .5f;
        bubble.puffSound = null;
        bubble.AddLargeCopy<LargeBubble>();
    }
}
