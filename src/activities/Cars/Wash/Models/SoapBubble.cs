using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Soap bubble that pops when tapped, or after it has floated up for a while.</summary>
static class SoapBubble
{
    public static InteractiveToy Prefab { get; } = new("Soap bubble", static sceneObject => sceneObject.Add<CarWashBubble>(bubble =>
    {
        bubble.bubbleDisplay = AddSkin(sceneObject);
        bubble.tapCollider = sceneObject.Add<SphereCollider>(static ball =>
        {
            ball.Radius = 1.1f;
            ball.IsTrigger = true;
        });
        bubble.popParticles = ParticleEffect.Splash.Instantiate(sceneObject.Transform, isActive: false).Require<ParticleSystem>();
        bubble.popParticles.PlaysOnStart = true;
        bubble.emissionRange = 3;
        bubble.finalScaleMultiplier = (.2f, .55f);
        bubble.floatUpDistance = (3, 6);
    }));

    static SceneObject AddSkin(SceneObject bubble)
    {
        var skin = bubble.AddChild("Skin");
        skin.Add<SpriteRenderer>(static sprite =>
        {
            sprite.Texture = ParticleArt.Bubble;
            sprite.Size = new(2);
            sprite.FacesCamera = true;
        });
        return skin;
    }
}
