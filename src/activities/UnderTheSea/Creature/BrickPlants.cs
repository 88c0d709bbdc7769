namespace Mobbi.UnderTheSea;

/// <summary>Creates the plants that supply extra bricks: a stalk with flowers, and a clump of seaweed.</summary>
static class BrickPlants
{
    /// <summary>Adds the stalk that the player picks flower bricks from.</summary>
    public static void AddFlower(SeaSubScene scene, SoundSource soundSource)
    {
        Vector3 foot = new(-5.6f, CreatureScene.FloorHeight, .2f);
        scene.Add("Stalk", foot).AddRenderer(GardenModels.FlowerStalk);
        var flower = SeaBricks.Add<UnderwaterBuildingBrickFlower>(scene, CreatureBricks.Flower, SeaBricks.Pink);
        flower.spinPSystem = flower.Object.AddParticles(AirBubbles.Stream, new(.9f, .7f, 0));
        flower.spinPSystem.RateOverDistance = 1;
        flower.Object.IsActive = false;

        var spawner = scene.Add<BrickBuildingFlowerSpawner>(foot.Add(y: 1.3f), name: "Flower stalk");
        spawner.Object.AddTouchArea(new(2.2f, 2.2f, 1.8f), new(0, .2f, 0));
        spawner.flowerPrefab = flower.Object;
        spawner.flowerColours = [SeaBricks.Pink, Palette.Sky, Palette.Honey, Palette.Poppy, GardenModels.Mint];
        spawner.aSource = soundSource;
        scene.Arrived += spawner.OnTransitionInComplete;
    }

    /// <summary>Adds the clump of seaweed that the player pulls seaweed bricks from.</summary>
    public static void AddSeaweed(SeaSubScene scene, SoundSource soundSource)
    {
        var brick = SeaBricks.Add<UnderwaterBuildingBrickSeaweedSpawner>(scene, CreatureBricks.Seaweed, GardenModels.Weed);
        brick.look = MoveModelToChild(brick.Object, CreatureBricks.Seaweed.Model);
        brick.Object.IsActive = false;

        var clump = scene.Add("Seaweed clump", new(5.6f, CreatureScene.FloorHeight, .2f)).Build(GardenModels.SeaweedClump);
        clump.AddTouchArea(new Vector3(2, 2.5f, 1), new(0, 1.2f, 0));
        var bubbles = scene.AddBubbleMaker<SeaweedBubbles>(clump, clump.AddChild("Nozzle", new(0, 2.2f, 0)));
        bubbles.animator = clump.Require<Animator>();
        bubbles.aSourceSeaweed = soundSource;
        bubbles.seaweedPrefab = brick.Object;
        bubbles.functionalSceneIndex = scene.SubSceneIndex;
    }

    /// <summary>Moves the model of a seaweed brick to a child object, so that it can grow without resizing the collider.</summary>
    static Transform MoveModelToChild(SceneObject brick, Model model)
    {
        brick.Require<KiroPlasticMaterial>().Remove();
        brick.Require<ModelRenderer>().Remove();
        var renderer = brick.AddChild("Look").AddRenderer(model);
        renderer.Colour = GardenModels.Weed;
        return renderer.Transform;
    }
}
