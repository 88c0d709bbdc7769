namespace Mobbi.WorldAnimals;

/// <summary>Builds the fisherman's boat, with the fisherman, his bin and their sounds.</summary>
sealed class FishingBoat(SubScene scene)
{
    BoatAndFisherman boat = null!;

    /// <summary>Adds the boat to the lake and returns it.</summary>
    public BoatAndFisherman Build()
    {
        var hull = scene.Add("Boat", new(.2f, 0, 1.2f), new(0, 225, 0));
        boat = hull.Add<BoatAndFisherman>();
        hull.AddTouchArea(new Vector3(1.9f, 1, 3.3f), new(0, .35f, 0));
        // The fisherman and his bin, but not the air above the bow, through which the player sees the animals on the lake.
        hull.AddTouchArea(new Vector3(.9f, 1.15f, 2), new(0, 1.4f, -.4f));
        var bobbing = hull.AddChild("Bobbing").Transform;
        bobbing.Add<BobPhysics>(physics =>
        {
            physics.sinkLevel = -.12f;
            physics.zGimbalTransform = bobbing;
            physics.xGimbalTransform = bobbing;
            physics.verticalMovementTransform = bobbing;
        });
        scene.Add(FishingToys.Boat, scale: 1.12f, parent: bobbing);
        AddFisherman(bobbing);
        new FishingLine(scene, boat).Build();
        AddBin(bobbing);
        AddSounds();
        return boat;
    }

    void AddFisherman(Transform parent)
    {
        using var _ = scene.WithParent(parent);
        var fisherman =
            scene.AddRoundPerson<Fisherman>(Characters.Fisher, new(0, .4f, .1f), yaw: 0, scale: 1.3f, FishingAnimators.Fisherman);
        fisherman.Object.DisableColliders();
        fisherman.floorLevel = -5;
        boat.fisherman = fisherman;
        boat.animator = fisherman.Require<Animator>();
        boat.animator.SetBool("isSitting", true);
    }

    void AddBin(Transform parent)
    {
        var toy = scene.Add(Toy.Bin(Palette.Ocean), new(0, .35f, -1.1f), scale: 1.2f, parent: parent).DisableColliders();
        var bin = toy.Add<FishermansBin>();
        boat.fishermansBin = bin;
        bin.refHoleTransform = toy.AddChild("Hole", new(0, 1.2f, 0)).Transform;
        bin.animator = toy.GetOrAdd<Animator>();
        bin.animator.Controller = FishingAnimators.Bin;
        bin.aSource = toy.Add<SoundSource>();
        bin.shakeClip = scene.FindSound("bucket_rattle");
    }

    void AddSounds()
    {
        boat.oneShotAudioSource = boat.Add<SoundSource>();
        boat.mainAudioSource = boat.Add<SoundSource>();
        boat.castingLineClip = scene.FindSound("swish");
        boat.idleHummingClip = FindVoiceClip("humming");
        boat.whistlingClip = scene.FindSound("whistle_idle");
        boat.pullCatchClip = scene.FindSound("reel_ratchet");
        boat.successClip = scene.FindSound("mini_success");
        boat.struggleClips = [scene.FindSound("struggle_splash_1"), scene.FindSound("struggle_splash_2")];
        boat.struggleEndClip = scene.FindSound("water_bubbles");
        boat.satisfactionClip = FindVoiceClip("cheer");
        boat.surpriseClip = FindVoiceClip("gasp");
        boat.disgustClip = FindVoiceClip("yuck");
        boat.laughClip = FindVoiceClip("laugh");
        boat.fartClip = scene.FindSound("fart");
        boat.reedClip = scene.FindSound("reed_rustle");
        boat.collectClips = [FindVoiceClip("yay"), FindVoiceClip("laugh"), FindVoiceClip("hooray")];
    }

    SoundClip FindVoiceClip(string reaction) =>
        scene.FindSound(boat.fisherman.Require<ProceduralAnimation>().GetSoundName(reaction));
}
