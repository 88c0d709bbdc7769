namespace Mobbi.Farm;

/// <summary>Particle effect for the suds on the bathing animals, and prefab of the soap bubbles from the washing trough.</summary>
static class SoapEffects
{
    /// <summary>Particle effect for the suds on a bathing animal. The suds move with the animal.</summary>
    public static readonly ParticleEffect Foam = new("Lather", system =>
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [Palette.Milk, Palette.Milk.Mix(Palette.Sky, .25f)];
        system.SimulatesInWorld = false;
        system.Shape = EmissionShape.Hemisphere(radius: .5f, isHollow: true);
        system.Speed = .1f;
        system.Size = (.3f, .55f);
        system.Lifetime = .6f;
        system.SizeOverLife = FarmEffects.FadeInAndOut;
    });

    /// <summary>Soap bubble prefab. The model is oversized, because the emitter scales it down to about a tenth.</summary>
    public static readonly InteractiveToy SoapBubble = new("Soap bubble", sceneObject => sceneObject.Add<WashingBubble>(bubble =>
    {
        AddBubbleSkin(bubble);
        AddBubbleTapArea(bubble);
        AddBubblePuff(bubble);
    }));

    static void AddBubbleSkin(WashingBubble bubble)
    {
        const float Diameter = 13;
        bubble.bubbleDisplay = bubble.Object.AddChild("Skin");
        bubble.bubbleDisplay.Add<SpriteRenderer>(skin =>
        {
            skin.Texture = ParticleArt.Bubble;
            skin.Size = new(Diameter);
            skin.FacesCamera = true;
        });
        bubble.anim = bubble.bubbleDisplay.Add<Animator>(animator => animator.Controller = BathAnimators.Bubble);
    }

    // Adds the collider that receives taps on a soap bubble. It is a little larger than the bubble.
    static void AddBubbleTapArea(WashingBubble bubble)
    {
        const float Radius = 7;
        bubble.tapCollider = bubble.Object.Add<SphereCollider>(collider =>
        {
            collider.Radius = Radius;
            collider.IsTrigger = true;
        });
    }

    static void AddBubblePuff(WashingBubble bubble)
    {
        const float Scale = 9;
        var puff = ParticleEffect.Splash.Instantiate(bubble.Transform, isActive: false);
        puff.Transform.LocalScale = new(Scale);
        bubble.popParticles = puff.Require<ParticleSystem>();
        bubble.popParticles.PlaysOnStart = true;
    }
}
