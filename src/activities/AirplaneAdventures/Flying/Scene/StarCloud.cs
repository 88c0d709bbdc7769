namespace Mobbi.AirplaneAdventures;

/// <summary>Extension method that adds the cloud carrying the next collectable star.</summary>
static class StarCloud
{
    public static void AddStarCloud(this Scene scene, StarController stars)
    {
        var cloud = scene.AddCloud(stars.game, new(50, 8, StarController.zSpawnPosition), parallax: .45f);
        cloud.Transform.LocalScale = new(StarController.collectableStarCloudScale);
        cloud.Appearing += stars.MoveNearPlane;
        cloud.cloudGroup.AddChild("Cloud", new(-.1f, -.85f, .15f), scale: .34f).AddRenderer(CloudModels.Cloud, RenderRole.Backdrop);
        AddStar(cloud.cloudGroup, stars.game);
        stars.starCloudCollectableParticle = scene.Add(ParticleEffect.Sparkles, scale: .75f, parent: cloud.cloudGroup.Transform);
        // The collider is deep enough to reach the plane, which is closer to the camera than the cloud.
        stars.starCloudCollectableCollider = cloud.Object.AddTouchArea(new(1.1f, 1.2f, 3), new(0, -.1f, 0));
        stars.starCloudCollectable = cloud.Transform;
    }

    static void AddStar(SceneObject cloud, FH_SceneController game)
    {
        var root = cloud.AddChild("Star");
        var star = root.Add<CollectableStar>();
        star.game = game;
        star.starRenderer = root.AddChild("Look", new(0, -.65f, -.2f), scale: .9f).AddRenderer(Toy.Star().Model!);
        star.animator = root.Add<Animator>();
        star.animator.Controller = FlyingAnimators.SkyStar;
    }
}
