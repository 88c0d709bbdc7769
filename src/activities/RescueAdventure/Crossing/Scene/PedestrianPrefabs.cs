namespace Mobbi.RescueAdventure;

/// <summary>Adds the inactive prefabs of the people and animals who cross the road.</summary>
static class PedestrianPrefabs
{
    /// <summary>Adds the prefabs of the regular pedestrians.</summary>
    public static SceneObject[] AddUsualPedestrians(this SubScene scene) =>
    [
        scene.AddPerson(Characters.Amara),
        scene.AddPerson(Characters.Leo),
        scene.AddPerson(Characters.Grandmother),
        scene.AddPerson(Characters.Ravi),
        scene.AddPerson(Characters.Swimmer),
        scene.AddAnimal("duck", voice: "duck_quack"),
        scene.AddAnimal("pug", voice: "pug_bark", "EarFlickLeft", "EarFlickRight"),
    ];

    /// <summary>Adds the prefabs of the rare pedestrians, who appear only occasionally.</summary>
    public static SceneObject[] AddRarePedestrians(this SubScene scene) =>
    [
        scene.AddPerson(Characters.Pirate),
        scene.AddAnimal("penguin", voice: "penguin"),
        scene.AddPerson(Characters.Astronaut),
    ];

    static SceneObject AddPerson(this SubScene scene, Appearance appearance)
    {
        var pedestrian = scene.AddRoundPerson<Pedestrian>(appearance, animatorController: RescueAnimators.Pedestrian);
        pedestrian.Object.Layer = PathFollowingPedestrian.PedestrianObstacle;
        pedestrian.impatientAudio = [scene.FindSound("vo_character_sigh"), scene.FindSound("vo_character_disappointed")];
        pedestrian.getAttentionAudio = [scene.FindSound("vo_character_calling"), scene.FindSound("vo_character_hello")];
        pedestrian.positiveAudio = [scene.FindSound("vo_character_yay"), scene.FindSound("vo_character_laugh")];
        pedestrian.startledAudio = scene.FindSound("vo_character_startled");
        pedestrian.pathFollower = pedestrian.Add<PathFollowingPedestrian>();
        return SubScene.MakeTemplate(pedestrian.Object);
    }

    /// <param name="voice">Name prefix of the animal's sounds, such as "duck_quack".</param>
    /// <param name="celebrates">Animator triggers for the animal's celebration. If empty, the default animation is used.</param>
    static SceneObject AddAnimal(this SubScene scene, string species, string voice, params string[] celebrates)
    {
        var toy = scene.Add(Toy.Animal(species), scale: 1.15f);
        toy.Require<Animator>().Controller = RescueAnimators.PedestrianAnimal;
        toy.Layer = PathFollowingPedestrian.PedestrianObstacle;
        toy.AddCharacter<PedestrianAnimal>(animal =>
        {
            animal.positiveAudio = [scene.FindSound($"{voice}_01"), scene.FindSound($"{voice}_02")];
            animal.getAttentionAudio = animal.positiveAudio;
            animal.impatientAudio = animal.positiveAudio;
            if (celebrates.Length > 0) animal.celebrateAnimations = celebrates;
            animal.pathFollower = toy.Add<PathFollowingPedestrian>();
        });
        return SubScene.MakeTemplate(toy);
    }
}
