using Toybox.Toys.Effects;
using Toybox.Toys.Thoughts;

namespace Mobbi.Cars;

/// <summary>Extension methods that add the player's car and its effects to the desert road.</summary>
static class PlayerCar
{
    /// <summary>X coordinate of the car's front end.</summary>
    public const float FrontEndX = CarX + 1.45f;

    /// <summary>X coordinate of the car.</summary>
    const float CarX = -1.9f;

    public static C_PanVan AddPlayerCar(this Scene scene)
    {
        var car = scene.Add<C_PanVan>(new(CarX, .04f, 0), name: "Car");
        var body = car.Object.AddChild("Body");
        car.anim = car.Add<C_PanVanAnim>();
        var animator = body.Add<Animator>();
        animator.Controller = DriveAnimators.Car;
        car.anim.animator = animator;
        scene.AddEffects(car, body);
        car.thoughtBubble = scene.Add("Thought").AddThoughtBubble<PictureBubble>(width: 1.7f, cloudOffset: new(1.3f, .85f));
        var (_, carBase, carTop) = CarSelector.GetPlayerDefinedCar();
        car.SetParts(new(carBase, carTop));
        car.Add<PhysicsBody>().IsDynamic = false;
        return car;
    }

    /// <summary>Adds the flies that surround the car when it is very dirty.</summary>
    public static ParticleSystem AddFlies(this Scene scene, SceneObject parent)
    {
        var flies = scene.Add(ParticleEffect.Sparkles, new(0, 1.7f, 0), parent: parent.Transform).Require<ParticleSystem>();
        flies.PlaysOnStart = false;
        flies.Model = ParticleArt.Crumb;
        flies.StartColourChoices = [Palette.Night];
        flies.Rate = 7;
        flies.Size = (.12f, .17f);
        flies.Speed = .4f;
        flies.Wander = 3;
        flies.Lifetime = (1.2f, 2);
        return flies;
    }

    static void AddEffects(this Scene scene, C_PanVan car, SceneObject body)
    {
        car.rainbowBoost = body.AddChild("Rainbow").Add<RainbowTrail>();
        car.rainbowBoost.length = 12;
        car.rainbowBoost.width = 2.2f;
        car.fartParticle = scene.AddSmoke(body, new(-1.5f, .45f, 0), [Palette.Lime, Palette.Lime.Mix(Palette.Honey, .5f)]);
        car.wheelDustParticles = [scene.AddWheelDust(body)];
    }

    static ParticleSystem AddWheelDust(this Scene scene, SceneObject body)
    {
        var dust = scene.AddSmoke(body, new(-1.2f, .1f, -.5f), [new Colour(0xF8D8A4), new Colour(0xE8B878)]);
        dust.Loops = true;
        dust.Rate = 7;
        dust.Size = (.25f, .6f);
        dust.Speed = (1.5f, 3);
        return dust;
    }
}
