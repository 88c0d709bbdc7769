namespace Mobbi.FireRescue;

/// <summary>What stands about at the tower and answers to fingers.</summary>
static class TowerToys
{
    /// <summary>A thick white jet.</summary>
    public static ParticleEffect Foam { get; } = new("Foam", static system =>
    {
        ParticleEffect.Smoke.Configure(system);
        system.PlaysOnStart = false;
        system.StartColours = [Palette.Milk, Palette.Milk.Mix(Palette.Sky, .25f)];
        system.Rate = 90;
        system.Shape = EmissionShape.Cone(9, .05f);
        system.Speed = (3.4f, 4.6f);
        system.Size = (.5f, 1.1f);
        system.Lifetime = (.4f, .7f);
        system.Drag = 1;
        system.Wander = 0;
    });

    public static RT_Hydrant Hydrant(SubScene scene, Vector3 position, Transform parent)
    {
        var bubble = scene.Add("Bubble", parent: parent);
        bubble.IsActive = false;
        var skin = bubble.AddChild("Skin").Add<SpriteRenderer>(static skin =>
        {
            skin.Texture = ParticleArt.Bubble;
            skin.Size = new(2);
            skin.FacesCamera = true;
        });
        bubble.Add<SphereCollider>(static ball => ball.Radius = 1.2f);
        bubble.Add<HydrantBubble>(made =>
        {
            made.bubbleDisplay = skin.Object;
            made.tapCollider = bubble.Get<Collider>();
            made.emissionRange = .25f;
            made.finalScaleMultiplier = (.12f, .3f);
            made.floatUpDistance = (1.2f, 3);
            made.floatUpDuration = (2.5f, 4);
        });
        var hydrant = scene.Add(Toy.Hydrant(Palette.Ocean), position, scale: 1.25f, parent: parent);
        return hydrant.Add<RT_Hydrant>(it =>
        {
            it.bubblesLeft = Nozzle(-.6f);
            it.bubblesRight = Nozzle(.6f);
        });

        GameObjectParticleBurstEmitter Nozzle(float x)
        {
            var emitter = scene.Add("Nozzle", position.Add(x: x, y: .6f, z: -.1f), parent: parent).Add<GameObjectParticleBurstEmitter>();
            emitter.particlePrefab = bubble;
            emitter.emissionDelay = .12f;
            return emitter;
        }
    }

    public static RT_Pizza Pizza(SubScene scene)
    {
        var pizza = scene.Add(Toy.Pizza(), scale: .95f);
        pizza.IsActive = false;
        pizza.Add<Food>(static food =>
        {
            food.color1 = Palette.Poppy;
            food.color2 = Palette.Honey;
        });
        return pizza.Add<RT_Pizza>(static prop => prop.holdPosition = HoldPosition.BothHands);
    }

    public static RT_Alarm Alarm(SubScene scene, Vector3 position)
    {
        var siren = scene.Add(new Toy { Name = "Siren", Model = TowerArt.Siren }, position);
        var rings = scene.Add(ParticleEffect.Stars, position.Add(y: .35f)).Require<ParticleSystem>();
        rings.Loops = true;
        rings.Rate = 14;
        rings.StartColours = [Palette.Poppy, Palette.Honey];
        return siren.Add<RT_Alarm>(alarm => alarm.alarmParticles = rings);
    }
}
