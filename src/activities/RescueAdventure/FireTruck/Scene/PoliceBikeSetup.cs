namespace Mobbi.RescueAdventure;

/// <summary>Adds the police bike with its rider, whom the player can spray with water.</summary>
static class PoliceBikeSetup
{
    /// <summary>Physics layer of the police bike, which the fire engine's water jet can hit.</summary>
    public const int PoliceLayer = 25;

    /// <summary>Adds the police bike off-screen, in its own lane.</summary>
    public static PoliceBike AddPoliceBike(this SubScene scene, FireTruckSceneController game)
    {
        var root = scene.Add("PoliceBike_Parent_Script", new(-12, 0, CountryRoad.PoliceLaneZ));
        var bikeHolder = root.AddChild("Bike");
        var bike = scene.Add(Toy.Motorbike(Palette.Ocean, Palette.Milk), yaw: 90, scale: 1.15f, parent: bikeHolder.Transform);
        bike.Require<Animator>().Controller = RescueAnimators.Bike;
        var rider = scene.AddRider(bike);
        AddWaterDetector(root);
        return root.Add<PoliceBike>(policeBike =>
        {
            policeBike.game = game;
            policeBike.bikeChild = bikeHolder;
            policeBike.animator = bike.Require<Animator>();
            policeBike.policeman = rider.AddCharacter<PolicemanOnBike>();
            policeBike.splash = scene.AddBurst(ParticleEffect.Splash, new(-.35f, 1.3f, -.4f), bikeHolder.Transform, seconds: .3f);
            policeBike.arrivePosition = scene.AddMarker("Police bike target", new(4.7f, 0, CountryRoad.PoliceLaneZ), yaw: 0);
            policeBike.aSourceOneShotMan = rider.Require<SoundSource>();
            scene.AddBikeSounds(policeBike);
        });
    }

    static void AddBikeSounds(this SubScene scene, PoliceBike policeBike)
    {
        policeBike.aSourceOneShotBike = policeBike.Object.Add<SoundSource>();
        policeBike.aSourceLoopBike = policeBike.Object.AddChild("Engine").AddSoundLoop(scene.FindSound("motorbike_engine_loop"));
        policeBike.aSourceLoopBike.Pitch = 1.45f;
        policeBike.revClip = scene.FindSound("motorbike_rev");
        policeBike.greetingClip = scene.FindSound("vo_character_hello");
        policeBike.cheerClip = scene.FindSound("vo_character_woohoo");
        policeBike.policemanHitByWaterSounds = [scene.FindSound("vo_character_gasp"), scene.FindSound("vo_character_laugh")];
    }

    static SceneObject AddRider(this SubScene scene, SceneObject bike)
    {
        var rider = scene.Add(Toy.RoundPerson(Characters.PoliceOfficer), scale: .88f, parent: bike.Require("Seat").Transform);
        var animator = rider.Require<Animator>();
        animator.Controller = RescueAnimators.Rider;
        animator.SetBool("isDriving", true);
        return rider;
    }

    /// <summary>Adds the trigger collider that detects water on the police bike. It is oversized to make aiming easier.</summary>
    static void AddWaterDetector(SceneObject bike)
    {
        var skin = bike.AddChild("Skin");
        skin.Layer = PoliceLayer;
        skin.WithBoxCollider(new(2.4f, 2.4f, 4.4f), new(0, 1.2f, -1), isTrigger: true);
    }
}
