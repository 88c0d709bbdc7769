using Toybox.Toys.Effects;

namespace Mobbi.Cars;

/// <summary>Extension method that adds bursts of smoke, such as those behind a car.</summary>
static class SmokeBursts
{
    /// <summary>Adds a particle system that emits a short burst of smoke, blown backwards.</summary>
    public static ParticleSystem AddSmoke(this Scene scene, SceneObject parent, Vector3 position, RgbaColour[] colours)
    {
        var cloud = scene.Add(ParticleEffect.Smoke, position, parent: parent.Transform).Require<ParticleSystem>();
        cloud.Transform.LocalEulerAngles = new(-20, -90, 0);
        cloud.StartColourChoices = colours;
        cloud.PlaysOnStart = false;
        cloud.Loops = false;
        cloud.Duration = .8f;
        cloud.Rate = 24;
        cloud.Shape = EmissionShape.Cone(angle: 24, radius: .1f);
        cloud.Speed = (3, 7);
        cloud.Drag = 1.6f;
        cloud.Size = (.8f, 1.7f);
        cloud.Lifetime = (.8f, 1.2f);
        return cloud;
    }
}
