using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>Extension method that adds a <see cref="CloudRainbow"/> to a scene.</summary>
public static class CloudRainbows
{
    /// <summary>Adds a tappable rainbow with two clouds, hidden until the animation starts.</summary>
    public static T AddRainbow<T>(this SceneObject sceneObject, Model cloud) where T : CloudRainbow, new()
    {
        var rainbow = sceneObject.Add<T>();
        rainbow.leftCloudRenderer = AddCloud(-CloudRainbow.FootDistance, rainbow.HandleLeftCloudTap);
        rainbow.rightCloudRenderer = AddCloud(CloudRainbow.FootDistance, rainbow.HandleRightCloudTap);
        var arc = RainbowArc.AddTo(sceneObject);
        rainbow.rainbowArc = arc;
        arc.Object.AddTouchArea(new(5, 2, .2f), new(0, 2.4f, 0));
        arc.Object.AddTapHandler(rainbow.HandleRainbowTap);
        arc.shape = arc.Require<Collider>();
        arc.shape.IsEnabled = false;
        return rainbow;

        ModelRenderer AddCloud(float x, Action onTap)
        {
            var renderer = sceneObject.AddChild("Cloud", new(x, -.5f, -.4f)).AddChild("Look").AddRenderer(cloud);
            renderer.Object.IsActive = false;
            renderer.Object.AddTouchArea(new(2.8f, 1.5f, 1), new(0, .6f, 0));
            renderer.Object.AddTapHandler(onTap);
            return renderer;
        }
    }
}
