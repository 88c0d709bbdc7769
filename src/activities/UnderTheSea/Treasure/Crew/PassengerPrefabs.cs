namespace Mobbi.UnderTheSea;

/// <summary>Creates the prefabs for the submarine's passengers: people and a dog.</summary>
/// <param name="pegs">Snap pegs that the passengers can be placed on: the submarine's seats and the places on the pier.</param>
sealed class PassengerPrefabs(SubScene scene, BaseSnapPeg[] pegs)
{
    static readonly AnimatorController personController = AnimalControllers.Person.WithAliases("Unhappy = Sad");
    static readonly AnimatorController dogController = AnimalControllers.Animal.WithAliases("Unhappy = Sad");

    /// <summary>Adds the prefab for a person.</summary>
    public SceneObject AddHuman(Appearance appearance)
    {
        var human = AddPassenger<SubmarineHuman>(Toy.RoundPerson(appearance), personController);
        human.boarding = AddBoarding(human.Object, happy: "vo_character_yay", falling: "vo_character_whee", unhappy: "vo_character_uh_oh");
        human.autoTurnToCamera = false;
        human.hiClip = Sound.GetClip("vo_character_hello");
        human.impatientClips = [Sound.GetClip("vo_character_sigh"), Sound.GetClip("vo_character_hey")];
        return human.Object;
    }

    /// <summary>Adds the prefab for the dog, which shakes itself dry after a swim.</summary>
    public SceneObject AddDog()
    {
        var dog = AddPassenger<SubmarineDog>(Toy.Animal("dog"), dogController);
        dog.boarding = AddBoarding(dog.Object, happy: "dog_bark", falling: "dog_whine", unhappy: "dog_whine");
        dog.shakeOffParticles = dog.Object.AddParticles(ParticleEffect.Splash, new(0, 1, 0));
        return dog.Object;
    }

    T AddPassenger<T>(Toy toy, AnimatorController controller) where T : Animal, new()
    {
        var figure = scene.Add(toy);
        figure.IsActive = false;
        figure.Require<Collider>().IsTrigger = true;
        figure.Require<Animator>().Controller = controller;
        var passenger = figure.AddCharacter<T>();
        passenger.floorLevel = -.45f;
        passenger.AddSnapPegs(pegs);
        return passenger;
    }

    /// <summary>Adds the behaviour shared by all passengers.</summary>
    /// <param name="happy">Name of the sound for a happy reaction.</param>
    /// <param name="falling">Name of the sound for a fall.</param>
    /// <param name="unhappy">Name of the sound for an unhappy reaction.</param>
    static PassengerBoarding AddBoarding(SceneObject figure, string happy, string falling, string unhappy)
    {
        var boarding = figure.Add<PassengerBoarding>();
        boarding.happyClip = Sound.GetClip(happy);
        boarding.ahhClip = Sound.GetClip(falling);
        boarding.unhappyClip = Sound.GetClip(unhappy);
        boarding.waterWave = figure.AddParticles(ParticleEffect.Ripples, new(0, .95f, 0));
        boarding.waterWave.Shape = EmissionShape.Point;
        boarding.waterWave.Size = 3.5f;
        return boarding;
    }
}
