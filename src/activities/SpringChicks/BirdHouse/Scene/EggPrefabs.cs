using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Creates the prefabs for the eggs and the birds that hatch from them.</summary>
static class EggPrefabs
{
    const float LooseZ = BirdHouseScene.LooseZ;

    /// <summary>Adds the egg prefabs, and returns them in spawning order.</summary>
    public static EggBrick_TWET[] AddEggPrefabs(this SubScene scene) =>
    [
        scene.AddEgg(scene.AddBird("budgie", scale: 1.35f), shell: new(0x9CDDE2), spots: Palette.Milk),
        scene.AddEgg(scene.AddBird("duckling", scale: 1.35f), shell: new(0xFFC6D2), spots: Palette.Honey),
        scene.AddEgg(scene.AddBird("parrot", scale: 1.15f), shell: Palette.Milk, spots: new(0x8FD16A)),
        scene.AddEgg(scene.AddBird("owl", scale: 1.1f), shell: new(0xFFE0B0), spots: Palette.Carrot),
    ];

    static EggBrick_TWET AddEgg(this SubScene scene, BirdBrick_TWET bird, Colour shell, Colour spots)
    {
        const float Size = .62f;
        var egg = scene.MakeTemplate("Egg");
        AddBrickProp<UprightProp>(egg);
        var model = egg.AddChild("Model", new(0, Size * EggToys.Height, 0), scale: Size);
        return egg.Add<EggBrick_TWET>(eggBrick =>
        {
            eggBrick.baseTypeID = BuildComponent.BaseType.Misc;
            eggBrick.eggModelTransform = model.Transform;
            eggBrick.shells = model.WithShells(shell, spots);
            eggBrick.birdPrefab = bird;
            eggBrick.crackParticle = scene.AddBurst(ParticleEffect.Stars, new(0, 0, -1), model.Transform, scale: 2.4f);
        });
    }

    static BirdBrick_TWET AddBird(this SubScene scene, string species, float scale)
    {
        var bird = scene.MakeTemplate("Bird");
        AddBrickProp<BrickBuildingProp_TWET>(bird);
        var model = bird.AddChild("Model");
        scene.Add(Toy.Animal(species), default, SubScene.FacingCamera, scale, model.Transform).DisableColliders();
        return bird.Add<BirdBrick_TWET>(birdBrick =>
        {
            birdBrick.baseTypeID = BuildComponent.BaseType.Misc;
            birdBrick.birdModelTransform = model.Transform;
            birdBrick.looseDepth = LooseZ;
        });
    }

    // Makes an egg or a bird draggable, as a prop with the size of a brick with a single peg. A bird therefore fits wherever its egg was.
    static void AddBrickProp<T>(SceneObject sceneObject) where T : BrickBuildingProp, new()
    {
        const float HalfWidth = .38f;
        const float Bottom = .03f;
        const float Height = 1.15f;
        sceneObject.Add<Silhouette>(static side =>
            side.Corners = [new(-HalfWidth, Bottom), new(HalfWidth, Bottom), new(HalfWidth, Height), new(-HalfWidth, Height)]);
        sceneObject.WithBoxCollider(new(1, Height, 1), new(0, Height / 2, 0));
        sceneObject.Add<T>(static prop =>
        {
            prop.draggingPlane = new(0, 0, LooseZ);
            prop.holdPosition = HoldPosition.BothHands;
        });
    }
}
