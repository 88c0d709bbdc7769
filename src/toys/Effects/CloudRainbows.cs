using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>Adds the objects of a <see cref="CloudRainbow"/> to a scene.</summary>
public static class CloudRainbows
{
    /// <summary>Adds a rainbow with two clouds that can be tapped. All of them are hidden until the rainbow starts.</summary>
    public static T WithRainbow<T>(this SceneObject sceneObject, Model cloud) where T : CloudRainbow, new()
    {
        var rainbow = sceneObject.Add<T>();
        rainbow.cloud1Renderer = AddCloud(-CloudRainbow.FootDistance, rainbow.LeftCloudTap);
        rainbow.cloud2Renderer = AddCloud(CloudRainbow.FootDistance, rainbow.RightCloudTap);
        var arc = RainbowArc.AddTo(sceneObject);
        rainbow.rainbowRenderer = arc;
        arc.Object.Touchable(new(5, 2, .2f), new(0, 2.4f, 0));
        arc.Object.WhenTapped(rainbow.RainbowTapped);
        arc.shape = arc.Require<Collider>();
        arc.shape.IsEnabled = false;
        return rainbow;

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
