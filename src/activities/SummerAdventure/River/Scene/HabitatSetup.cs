namespace Mobbi.SummerAdventure;

/// <summary>Adds the kid, the animals and the floating bricks of a habitat.</summary>
static class HabitatSetup
{
    /// <summary>Z coordinate of the kid and the animals, in front of the base plate.</summary>
    public const float FigureDepth = -2.55f;

    /// <summary>Adds the kid, the animals and the bricks of a habitat. They stay inactive until it is the habitat's turn.</summary>
    public static RHHabitatPack AddHabitatPack(this SubScene scene, Habitat habitat)
    {
        var pack = new RHHabitatPack { inspirationalImage = habitat.Draw() };
        var kid = scene.Add(Toy.Person(habitat.Kid), new(-4.6f, 0, FigureDepth), SubScene.FacingCamera);
        pack.kid = AddFigureComponents<RHTottle>(kid);
        for (int i = 0; i < habitat.Animals.Length; i++) pack.animals.Add(scene.AddAnimal(habitat.Animals[i], i));
        foreach (var homeBrick in habitat.Home) pack.spawnableBricks.Add(scene.AddFloatingBrick(homeBrick));
        return pack;
    }

    /// <summary>Adds one of the habitat's animals, next to the previous one.</summary>
    /// <param name="index">Index of the animal in its habitat.</param>
    static RHAnimal AddAnimal(this SubScene scene, string species, int index)
    {
        Vector3 position = new(4.3f + 1.35f * index, 0, FigureDepth + .25f * index);
        float scale = RiverScene.FigureHeight / scene.ToyScale / AnimalCatalogue.GetModel(species).RestBounds.Max.Y;
        return AddFigureComponents<RHAnimal>(scene.Add(Toy.AnimalFigure(species), position, SubScene.FacingCamera, scale));
    }

    /// <summary>Adds the inactive prefab of a floating brick.</summary>
    static RHKiroBrick AddFloatingBrick(this SubScene scene, HomeBrick homeBrick)
    {
        var brick = scene.AddBrick(homeBrick.Shape, homeBrick.Colour);
        scene.AddRipples(brick);
        SubScene.MakeTemplate(brick.Object);
        return brick;
    }

    static void AddRipples(this SubScene scene, RHKiroBrick brick)
    {
        var ripples = brick.Object.AddChild("Rings").Add<BrickWaterParticles>();
        ripples.kiroBrick = brick;
        ripples.surfaceParticles = scene.Add(ParticleEffect.Ripples, parent: ripples.Transform).Require<ParticleSystem>();
        // The ripples are larger than the brick, which covers the area below it.
        ripples.surfaceParticles.Shape = EmissionShape.Box(new(8, 4, 0));
    }

    static T AddFigureComponents<T>(SceneObject body) where T : RHTottle, new()
    {
        body.IsActive = false;
        body.Add<TottleBrick>();
        return body.AddFigure<T>();
    }
}
