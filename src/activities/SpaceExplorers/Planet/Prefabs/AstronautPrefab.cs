namespace Mobbi.SpaceExplorers;

/// <summary>Astronaut who explores the planet on foot: a man, a woman or a pug.</summary>
static class AstronautPrefab
{
    /// <summary>World-space z coordinate of the lane that the astronaut walks along.</summary>
    const float LaneZ = -1.1f;

    static readonly AnimatorController controller = AnimalControllers.Person
        .WithAliases("DoEarFlick_L = EarFlickLeft", "DoEarFlick_R = EarFlickRight")
        .With("Explorer",
            AnimatorState.While("isFloating", WeightlessClips.Floating),
            AnimatorState.While("leap = 1", SpaceClips.Tucked),
            AnimatorState.While("leap = 2", SpaceClips.Spread),
            AnimatorState.While("leap = 3", SpaceClips.Whirling));

    /// <summary>Adds an astronaut to the planet.</summary>
    public static T AddTo<T>(SubScene scene, PlanetMissionController game, PilotType type) where T : WalkingAstronaut, new()
    {
        var root = scene.Add($"{type} explorer");
        var figure = scene.Add(Toy.RoundPerson(Crew.GetAppearance(type)), yaw: 180, parent: root.Transform);
        figure.DisableColliders();
        figure.Require<Animator>().Controller = controller;
        var astronaut = root.AddExplorer<T>(game, LaneZ, touchSize: new(2.2f, 3.8f, 1.6f), touchHeight: 1.9f);
        astronaut.animator = figure.Require<Animator>();
        astronaut.characterHead = figure.AddHeadController<MobbiCharacterHead>();
        astronaut.meshGroup = figure.Transform;
        if (type != PilotType.Pug) astronaut.humanFace = figure.AddFaceController<MobbiHumanFace>();
        if (astronaut is PugWalkingAstronaut pug)
        {
            pug.animalEars = figure.Add<MobbiAnimalEars>();
            figure.Add<MobbiAnimalEyes>().animator = pug.animator;
        }
        return astronaut;
    }
}
