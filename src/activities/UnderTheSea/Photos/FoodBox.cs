namespace Mobbi.UnderTheSea;

/// <summary>
/// Creates the box of whale food, which lies on the sea floor while the adult whale is there, and the prefab for its food blocks.
/// </summary>
static class FoodBox
{
    /// <summary>Adds the food box and the prefab for its food blocks.</summary>
    public static WhaleFood AddTo(SubScene scene)
    {
        var box = scene.Add("Food box", new(2, PhotosScene.FloorHeight - 1.5f, -3.94f));
        box.AddTouchArea(.95f);
        var food = box.Add<WhaleFood>();
        food.blockRenderer = box.AddRenderer(PhotoSceneModels.FoodBox);
        food.aSource = box.Add<SoundSource>();
        food.targetIdlePosition = new(0, -6.14f, -3.94f);
        food.pSystemIdle = box.AddParticles(AirBubbles.Stream, new(0, .8f, 0));
        food.pSystem = scene.MakeTemplate("Puffs").AddParticles(AirBubbles.Puff);
        food.foodBlock = CreateBlockTemplate(scene, food);
        return food;
    }

    static SceneObject CreateBlockTemplate(SubScene scene, WhaleFood food)
    {
        var template = scene.MakeTemplate("Food block");
        template.AddTouchArea(.55f);
        var block = template.Add<FeedingBlock>();
        block.Food = food;
        block.blockRenderer = template.AddRenderer(PhotoSceneModels.FoodBlock);
        // The food block is closer to the camera than the waves, so it appears higher than it is.
        block.surfaceLevel = -.6f;
        return template;
    }
}
