using Mobbi;

namespace Toybox.Framework.Tests;

static class TestRain
{
    /// <summary>Adds a rain cloud component to an object. The cloud rains when it is tapped.</summary>
    public static RainCloud AddTo(SceneObject sceneObject)
    {
        var drop = new SceneObject(name: "Drop", isActive: false);
        drop.Add<ModelRenderer>();
        drop.Add<RainDrops>();
        var renderer = sceneObject.Add<ModelRenderer>();
        return sceneObject.Add<RainCloud>(cloud =>
        {
            cloud.cloudSprite = renderer;
            cloud.rainDrop = drop;
        });
    }
}
