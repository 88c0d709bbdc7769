namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add scrolling clouds to the sky.</summary>
static class ScrollingClouds
{
    /// <summary>X coordinate at which clouds wrap around to the other side of the sky.</summary>
    public const float WrapX = 56;

    public static void AddClouds(this Scene scene, FH_SceneController game)
    {
        const int Count = 16;
        for (int i = 0; i < Count; i++)
        {
            float x = WrapX * (2f * i / Count - 1);
            float y = 11 + i * 11 % 29;
            float z = 38 + i * 7 % 20;
            var cloud = scene.AddCloud(game, new(x, y, z), parallax: 11 / z);
            cloud.scaleVariance = .25f;
            var model = i % 2 == 0 ? CloudModels.Cloud : CloudModels.SmallCloud;
            cloud.cloudGroup.AddChild("Cloud", scale: i % 4 == 0 ? 2.8f : 1.9f).AddRenderer(model, RenderRole.Backdrop);
        }
    }

    /// <summary>Adds a scrolling cloud without a model. The caller adds the model to <see cref="ParalaxingCloud.cloudGroup"/>.</summary>
    /// <param name="parallax">Scroll speed of the cloud, as a multiple of the plane's speed.</param>
    public static ParalaxingCloud AddCloud(this Scene scene, FH_SceneController game, Vector3 position, float parallax)
    {
        var cloud = scene.Add<ParalaxingCloud>(position);
        cloud.game = game;
        cloud.paralaxSpeed = parallax;
        cloud.cloudGroup = cloud.Object.AddChild("Group");
        return cloud;
    }
}
