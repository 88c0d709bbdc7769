using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>Puts up what a <see cref="CloudRainbow"/> consists of.</summary>
public static class CloudRainbows
{
    /// <summary>With its two clouds and its bow, all unseen, and with places to tap on each.</summary>
    public static T WithRainbow<T>(this SceneObject sceneObject, Model cloud) where T : CloudRainbow, new()
    {
        var show = sceneObject.Add<T>();
        show.cloud1Renderer = AddCloud(-CloudRainbow.FootDistance, show.LeftCloudTap);
        show.cloud2Renderer = AddCloud(CloudRainbow.FootDistance, show.RightCloudTap);
        var bow = show.rainbowRenderer = RainbowArc.AddTo(sceneObject);
        bow.Object.Touchable(new(5, 2, .2f), new(0, 2.4f, 0));
        bow.Object.WhenTapped(show.RainbowTapped);
        bow.shape = bow.Require<Collider>();
        bow.shape.IsEnabled = false;
        return show;

        ModelRenderer AddCloud(float x, Action tapped)
        {
            var renderer = sceneObject.AddChild("Cloud", new(x, -.5f, -.4f)).AddChild("Look").AddRenderer(cloud);
            renderer.Object.IsActive = false;
            renderer.Object.Touchable(new(2.8f, 1.5f, 1), new(0, .6f, 0));
            renderer.Object.WhenTapped(tapped);
            return renderer;
        }
    }
}
