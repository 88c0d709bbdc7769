using Toybox.Toys.Household;

namespace Mobbi.FireRescue;

/// <summary>Methods for creating the interactive objects of the rescue training.</summary>
static class TowerObjects
{
    /// <summary>Particle effect for the thick white foam from a fire extinguisher.</summary>
    public static ParticleEffect Foam { get; } = new("Foam", static system =>
    {
        ParticleEffect.Smoke.Configure(system);
        system.PlaysOnStart = false;
        system.StartColourChoices = [Palette.Milk, Palette.Milk.Mix(Palette.Sky, .25f)];
        system.Rate = 90;
        system.Shape = EmissionShape.Cone(angle: 9, radius: .05f);
        system.Speed = (3.4f, 4.6f);
        system.Size = (.5f, 1.1f);
        system.Lifetime = (.4f, .7f);
        system.Drag = 1;
        system.Wander = 0;
    });

    public static RT_Hydrant AddHydrant(SubScene scene, Vector3 position, Transform parent)
    {
        var bubble = AddBubbleTemplate(scene, parent);
        var hydrant = scene.Add(Toy.Hydrant(Palette.Ocean), position, scale: 1.25f, parent: parent);
        return hydrant.Add<RT_Hydrant>(newHydrant =>
        {
            newHydrant.bubblesLeft = AddNozzle(-.6f);
            newHydrant.bubblesRight = AddNozzle(.6f);
        });

        GameObjectParticleBurstEmitter AddNozzle(float x)
        {
            var emitter = scene.Add("Nozzle", position.Add(x: x, y: .6f, z: -.1f), parent: parent).Add<GameObjectParticleBurstEmitter>();
            emitter.particlePrefab = bubble;
            emitter.emissionDelay = .12f;
            return emitter;
        }
    }

    static SceneObject AddBubbleTemplate(SubScene scene, Transform parent)
    {
        var bubble = scene.Add("Bubble", parent: parent);
        bubble.IsActive = false;
        var hydrantBubble = bubble.AddPoppableBubble<HydrantBubble>(width: 2);
        hydrantBubble.emissionRange = .25f;
        hydrantBubble.finalScaleMultiplier = (.12f, .3f);
        hydrantBubble.floatUpDistance = (1.2f, 3);
        hydrantBubble.floatUpDuration = (2.5f, 4);
        return bubble;
    }

    public static RT_Pizza AddPizzaTemplate(SubScene scene)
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

    public static RT_Alarm AddAlarm(SubScene scene, Vector3 position)
    {
        var siren = scene.Add(new Toy { Name = "Siren", Model = TowerModels.Siren }, position);
        var stars = scene.Add(ParticleEffect.Stars, position.Add(y: .35f)).Require<ParticleSystem>();
        stars.Loops = true;
        stars.Rate = 14;
        stars.StartColourChoices = [Palette.Poppy, Palette.Honey];
        return siren.Add<RT_Alarm>(alarm => alarm.alarmParticles = stars);
    }
}
