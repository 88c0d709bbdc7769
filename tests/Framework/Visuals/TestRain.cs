using Mobbi;

namespace Toybox.Framework.Tests;

static class TestRain
{
    /// <summary>Makes an object a cloud that rains when it is tapped.</summary>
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
