namespace Mobbi.UnderTheSea;

/// <summary>Creates the prefabs for the large animals that visit the photo scene.</summary>
static class CameoTemplates
{
    /// <summary>Creates the prefab for the adult whale, with its water spout and belch bubbles.</summary>
    public static SceneObject CreateAdultWhale(SeaSubScene scene)
    {
        var template = scene.MakeTemplate("Whale");
        template.AddFish(SeaCreatures.AdultWhale, scale: 1.4f);
        template.AddTouchArea(new(2.6f, 3.1f, 5.6f), new(0, 0, .2f));
        DiverShadow.AddTo(template, size: 7);
        var whale = template.Add<AdultWhaleCameo>();
        whale.surfaceLevel = 0;
        whale.mouthPoint = template.AddChild("Mouth", new(0, -.6f, 2.4f)).Transform;
        whale.squirtingWater = template.AddChild("Spout", new(0, 1.5f, .8f)).AddRenderer(PhotoSceneModels.Fountain).Transform;
        var belch = scene.Add("Belch");
        whale.belchBubbles = scene.AddBubbleMaker<BelchBubbles>(belch, belch);
        whale.belchBubbles.squirter.squirtRate = 16;
        return template;
    }

    /// <summary>Creates the prefab for the baby whale, which can circle the diver.</summary>
    public static SceneObject CreateBabyWhale(SubScene scene, SnapHappyDiver diver)
    {
        var template = scene.MakeTemplate("Calf");
        template.AddFish(SeaCreatures.BabyWhale, scale: 1);
        template.AddTouchArea(1.6f);
        DiverShadow.AddTo(template, size: 4);
        var babyWhale = template.Add<BabyWhaleCameo>();
        babyWhale.floorLevel = PhotosScene.FloorHeight + 1;
        var points = scene.Add<BabyWhaleCirclePoints>();
        points.snapHappyDiverHip = diver.Transform;
        babyWhale.circleCentre = points.Object.AddChild("Circle centre", new(0, -.3f, .2f)).Transform;
        var bubbles = template.AddParticles(AirBubbles.Stream, new(0, .3f, -1.6f));
        bubbles.RateOverDistance = 1;
        babyWhale.pSystem = [bubbles];
        babyWhale.pSystemFart = template.AddParticles(AirBubbles.Puff, new(0, -.2f, -1.1f));
        babyWhale.pSystemFart.Delay = .5f;
        return template;
    }

    /// <summary>Creates the prefab for the bossy fish, with the stars that appear above it when it is dizzy.</summary>
    public static SceneObject CreateBossyFish(SubScene scene)
    {
        var template = scene.MakeTemplate("Bossy fish");
        var fish = template.Add<BossyFishCameo>();
        fish.animator = template.AddFish(SeaCreatures.BossyFish, scale: 2.4f);
        template.AddTouchArea(1.45f);
        DiverShadow.AddTo(template, size: 3);
        fish.pSystem = [template.AddParticles(AirBubbles.Stream, new(0, .2f, -1.3f))];
        fish.ParticleChange(1);
        fish.pSystemFart = template.AddParticles(AirBubbles.Puff, new(0, -.2f, -.9f));
        fish.pSystemDizzy = template.AddParticles(ParticleEffect.Stars, new(0, .8f, 0));
        return template;
    }
}
