using static Mobbi.WorldAnimals.SteppedHill;

namespace Mobbi.WorldAnimals;

/// <summary>Sub-scene in the autumn woods, where a girl climbs a stepped hill among deer, a squirrel and a rabbit.</summary>
sealed class WoodlandScene : SubScene
{
    /// <summary>Z coordinate of characters while dragged, in front of the hill.</summary>
    const float DragZ = -1.7f;

    static readonly AnimatorController deerController = WildAnimators.Animal;

    Climber climber = null!;

    public override float ToyScale => .5f;

    protected override void Build()
    {
        LookFrom(new(0, 3.6f, -13.4f), new(0, 2.35f, 1));
        ViewSettings.overrideFOV = 30;
        LightingZone.Lighting = LightingPresets.Golden;
        var ground = Pattern.Grass(new(0xB4A050), new(0xE0A040));
        var skyline = Skyline.Trees(new(0xE8A848), new(0xD88860)) with { Height = .8f };
        Add(new LandBackdrop(ground, skyline) { BackZ = 13 });
        Add(Weather.CreateLeaves(Palette.Carrot, Palette.Honey, Palette.Poppy));
        SetSoundscape("woods", ambience: "forest");
        Add("Hill").WithModel(SteppedHill.Model);
        AddClimber();
        AddSteps();
        AddClimberSounds();
        AddHerd();
        AddGreatTrees();
        AddSquirrel();
        AddRabbit();
        Scatter(Toy.Mushroom(Palette.Poppy), sound: "sfx_mushroom", scale: .8f, (-3.3f, -1.9f), (5.5f, -1.6f));
        Scatter(Toy.Bush(new(0xC87838)), sound: "sfx_leaves_rustle", scale: .8f, (-6.2f, .6f), (6.3f, .4f));
        Arrived += climber.InviteToPlay;
        Leaving += climber.OnTransitionAway;
    }

    void AddClimber()
    {
        climber = AddRoundPerson<Climber>(Characters.Camper with { Age = Age.Child }, new(-6, 0, DragZ), scale: 1.25f);
        MakeTemplate(climber.Object);
        climber.transitionData = ViewSettings;
    }

    void AddSteps()
    {
        climber.stepTransforms =
            [.. Enumerable.Range(0, LastStep + 1).Select(step => AddMarker($"Step {step}", GetStepPosition(step), yaw: 90))];
        climber.snapPegsOnStepsTrail = [.. Enumerable.Range(1, LastStep - 1)
            .Select(step => AddSnapPeg<BaseSnapPeg>($"Peg {step}", GetStepPosition(step), yaw: 165, isSeat: false))];
        climber.AddSnapPegs(climber.snapPegsOnStepsTrail);
        climber.topPoint = Add("Top", GetStepPosition(TopStep).Add(y: 1));
        climber.camZoomDistace = 9;
    }

    void AddClimberSounds()
    {
        climber.jumpScale = climber.Add<SoundSource>();
        climber.audioScaleClip = [.. Enumerable.Range(1, 6).Select(i => FindSound($"step_note_{i}"))];
        climber.jumpClip = FindSound("jump");
        climber.happyClip = FindVoiceClip("hooray");
        climber.sadClip = FindVoiceClip("disappointed");
    }

    SoundClip FindVoiceClip(string reaction) => FindSound(climber.Require<ProceduralAnimation>().GetSoundName(reaction));

    void AddHerd()
    {
        climber.adultDeer = AddDeer("deer", new(3.1f, 0, DragZ), yaw: 250, scale: 1);
        climber.babyDeer = AddDeer("fawn", new(4.4f, 0, DragZ), yaw: 235, scale: 1.15f);

        Deer AddDeer(string species, Vector3 position, float yaw, float scale)
        {
            var deer = this.AddAnimal<Deer>(species, position, yaw, scale, deerController);
            deer.AddSnapPegs(climber.snapPegsOnStepsTrail);
            deer.jumpAudioClip = FindSound("jump");
            deer.jumpDistance = 1;
            var saddle = deer.RequireInChildren<SocketMarker>(includeInactive: true).Add<BaseSnapPeg>();
            saddle.IsSitPegForHuman = true;
            saddle.IsMountPegForHuman = true;
            climber.AddSnapPegs([saddle]);
            deer.callClip = FindSound("deer");
            return deer;
        }
    }

    void AddGreatTrees()
    {
        Add(WoodlandToys.CreateGreatTree(lean: .5f), new(-5.2f, 0, 2.2f)).AddTapResponse(sound: "sfx_leaves_rustle");
        Add(WoodlandToys.CreateGreatTree(lean: -.5f), new(5.2f, 0, 2.2f)).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    void AddSquirrel()
    {
        var squirrel = this.AddAnimal<Squirrel>("squirrel", scale: 1.15f);
        squirrel.jumpClip = FindSound("animal_jump");
        squirrel.callClip = FindSound("squirrel");
        Vector3 left = new(-4.95f, 4.2f, 2);
        Vector3 right = left with { X = 4.95f };
        squirrel.treeTopSnapPegs = [AddSnapPeg<BaseSnapPeg>("Left tree top", left, isSeat: false),
            AddSnapPeg<BaseSnapPeg>("Right tree top", right, isSeat: false)];
        squirrel.obstacles = [climber.adultDeer.Transform, climber.babyDeer.Transform];
        squirrel.paths = AddPathsOverHill(left, right);
    }

    /// <summary>Adds the squirrel's paths: down the left tree, over the back of the hill, and up the right tree.</summary>
    SquirrelPath[] AddPathsOverHill(Vector3 leftTreeTop, Vector3 rightTreeTop)
    {
        const int StepsPerSide = 3;
        Vector3[] slope =
            [.. Enumerable.Range(TopStep - StepsPerSide, 2 * StepsPerSide + 1).Select(static step => GetStepPosition(step).Add(z: .4f))];
        Vector3 start = slope[0];
        Vector3 top = slope[StepsPerSide];
        Vector3 end = slope[^1];
        return
        [
            AddPath("Left tree descent", yaw: 110, leftTreeTop, new(-4.1f, 2.7f, 1.6f), start),
            AddPath("Hill steps", yaw: 90, slope),
            AddPath("Hill leaps", yaw: 90, start, top, end),
            AddPath("Right tree climb", yaw: 70, end, new(4.1f, 2.7f, 1.6f), rightTreeTop),
        ];
    }

    void AddRabbit()
    {
        var rabbit = this.AddAnimal<Rabbit>("rabbit", scale: 1.1f);
        rabbit.jumpClip = FindSound("rabbit_hop");
        rabbit.munchClip = FindSound("rabbit_munch");
        rabbit.sniffClip = FindSound("rabbit");
        rabbit.textures = [new(0xC9A27C), new(0xF2E8DC), new(0x8C7468), new(0xB8B4C0)];
        rabbit.paths = [AddBurrow(1, x: -2), AddBurrow(2, x: -.4f), AddBurrow(3, x: 1.2f)];
    }

    /// <summary>Adds a burrow for the rabbit, with the path from its inside to the clearing in front of it.</summary>
    SquirrelPath AddBurrow(int number, float x)
    {
        const float Z = -2.1f;
        Add(WoodlandToys.Burrow, new(x, 0, Z));
        Vector3 inside = new(x, -1.1f, Z);
        Vector3 peeking = new(x, -.38f, Z);
        Vector3 halfOutside = new(x * .8f - .08f, 0, Z - .55f);
        Vector3 outside = new(-.4f + .25f * x, 0, Z - 1);
        return AddPath($"Burrow {number}", FacingCamera, inside, peeking, halfOutside, outside);
    }

    SquirrelPath AddPath(string name, float yaw, params Vector3[] points)
    {
        var path = Add<SquirrelPath>(name: name);
        path.wayPoints = [.. points.Select((point, i) => AddMarker($"{name} waypoint {i + 1}", point, yaw))];
        return path;
    }
}
