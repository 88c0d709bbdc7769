namespace Mobbi.WorldAnimals;

/// <summary>Builds the animals and plants of the lake, and the diver.</summary>
sealed class LakeAnimals(SubScene scene, BoatAndFisherman boat, TransitionData viewSettings)
{
    /// <summary>Adds the animals, the plants and the diver to the lake.</summary>
    public void Build(LakeSurface lake)
    {
        AddJumpingFish();
        var diver = AddDiver();
        var crocodile = AddCrocodile(diver, lake);
        AddReeds();
        AddDucks();
        crocodile.log = AddLog();
        scene.Scatter(Toy.Lily(Palette.Blossom), sound: "sfx_flower", scale: 1.3f, (-5.2f, .2f), (1.9f, 5.4f), (-2.3f, 5), (3.9f, -2.1f));
    }

    /// <summary>Adds a floating log with a turtle and a frog.</summary>
    Transform AddLog()
    {
        var log = scene.Add(Toy.Log(), new(-3.9f, -.15f, 3), yaw: 12, scale: 1.5f).AddTapResponse(sound: "sfx_wood_knock");
        scene.Add(Toy.Animal("turtle"), new(-4.2f, .62f, 3), yaw: 160, scale: 1.1f).AddTapResponse(sound: "vo_turtle");
        scene.Add(Toy.Animal("frog"), new(-3.1f, .62f, 2.8f), yaw: 165, scale: .9f).AddTapResponse(sound: "vo_frog", movement: "Jump");
        return log.Transform;
    }

    void AddJumpingFish()
    {
        var fish = SubScene.MakeTemplate(scene.Add(Toy.Animal("fish"), scale: 1.2f).DisableColliders());
        fish.Require<Animator>().Controller = FishingAnimators.JumpingFish;
        boat.jumpingFish = fish.Add<FishJumping>();
        boat.jumpingFish.animator = fish.Require<Animator>();
    }

    Diver AddDiver()
    {
        var toy = scene.Add(Toy.RoundPerson(Characters.Diver), new(-3.5f, 0, -1), scale: 1.25f);
        var diver = toy.Add<Diver>();
        diver.animator = toy.Require<Animator>();
        diver.animator.Controller = FishingAnimators.Diver;
        diver.animator.EventReached += _ => diver.tapCollider.IsEnabled = true;
        diver.tapCollider = toy.Require<Collider>();
        diver.tapCollider.IsEnabled = false;
        diver.fisherMan = boat.fisherman;
        diver.hookTransform = boat.hookTransform;
        diver.headTransform = toy.Require(Joint.Head);
        diver.splasher = toy.Require(Joint.Head).Add<Splasher>();
        diver.splasher.aSource = toy.Add<SoundSource>();
        diver.waterWave = scene.Add(WaterEffects.CreateRings(2.4f)).Require<WaterWave>();
        diver.emergeClip = scene.FindSound("water_bubbles");
        diver.hiClip = scene.FindSound(toy.Require<ProceduralAnimation>().GetSoundName("hello"));
        return diver;
    }

    CameoCroc AddCrocodile(Diver diver, LakeSurface lake)
    {
        var crocodile = scene.AddCrocodile<CameoCroc>(new(4, 0, 2), yaw: 180, lake, scene.FindSound);
        diver.cameoCroc = crocodile;
        crocodile.transitionData = viewSettings;
        crocodile.fisherman = boat.fisherman;
        crocodile.diver = diver;
        crocodile.appearanceTime = 10;
        crocodile.chanceOfAppearance = .1f;
        return crocodile;
    }

    void AddReeds()
    {
        (float X, float Z, float Scale)[] reeds =
        [
            (-6.2f, 1.4f, 1.3f),
            (-5.8f, 3.4f, 1.2f),
            (6.1f, 2.4f, 1.3f),
            (4.6f, 5.6f, 1.3f),
            (-3.6f, 6.2f, 1.3f),
            (0, 7.4f, 1.2f),
        ];
        foreach (var (variant, (x, z, scale)) in reeds.Index())
            scene.Add(FishingToys.CreateReed(variant), new(x, 0, z), scale: scale).Add<Reed>();
    }

    void AddDucks()
    {
        AddDuck("duck", x: 3.3f, z: 4.9f, scale: 1.3f);
        AddDuck("duckling", x: 4.1f, z: 4.3f);
        AddDuck("duckling", x: 4.7f, z: 4.7f);
        AddDuck("duckling", x: 5.3f, z: 4.2f);

        void AddDuck(string species, float x, float z, float scale = 1) =>
            scene.Add(Toy.Animal(species), new(x, -.1f, z), yaw: 245, scale).AddTapResponse(sound: "vo_duck");
    }
}
