namespace Mobbi.BeeKeeping;

/// <summary>Builds the meadow's flowers, from which the bee collects pollen.</summary>
static class MeadowFlower
{
    /// <summary>Adds a flower to a chunk of the meadow, for the bee to land on.</summary>
    public static void AddTo(MeadowScene scene, Transform chunk, SceneController_BFLY meadow, float x, float height, bool isPoppy)
    {
        var flower = scene.Add(FlowerModels.CreateStalk(height), new(x, 0, 0), parent: chunk);
        // The flowers are tilted towards the player.
        var head = flower.AddChild("Head", new(0, height, 0), new(-42, 0, 0), scale: 1.3f);
        var petals = head.AddChild("Petals").AddRenderer(isPoppy ? FlowerModels.Poppy : FlowerModels.Cornflower);
        flower.AddTouchArea(2.6f, new(0, height + .1f, 0));
        var attachPoint = scene.AddLandingPlace("Heart", chunk, new(x, (height + .4f) * scene.ToyScale, 0), 160 - 5 * x);
        meadow.bee.attachPoints.Add(attachPoint);
        meadow.flowers.Add(flower.Add<Flower_BFLY>(flowerBehaviour =>
        {
            flowerBehaviour.attachPoint = attachPoint;
            flowerBehaviour.petals = petals;
            var sparkles = scene.Add(ParticleEffect.Sparkles, new(0, .5f, 0), scale: 1.5f, parent: head.Transform);
            flowerBehaviour.flowerEnabledParticles = sparkles.Require<ParticleSystem>();
            flowerBehaviour.pollenCollectedParticles = scene.AddBurst(ParticleEffect.Stars, new(0, .5f, 0), head.Transform);
        }));
    }
}
