using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>Extension methods that add hoses and water jets.</summary>
public static class Hoses
{
    /// <summary>Turns an object into the free end of a hose or cable.</summary>
    /// <param name="anchor">Fixed end of the hose, which leaves it along the z axis.</param>
    /// <example section="Washing and doctor" seen="Cars/Wash">
    /// `end.AddHose&lt;BezierHose&gt;(tap, colour)`, and `Add("Jet").AddWaterJet()` for the water
    /// </example>
    public static T AddHose<T>(this SceneObject end, Transform anchor, Colour colour,
        Action<T>? configure = null) where T : BezierHose, new()
    {
        end.Add<LineRenderer>(line =>
        {
            line.Colour = colour;
            line.IsTube = true;
        });
        return end.Add<T>(hose =>
        {
            hose.hoseAnchor = anchor;
            configure?.Invoke(hose);
        });
    }

    /// <summary>
    /// Turns an object into a water jet that splashes on impact. The owner must call <see cref="WaterStream.UpdateStream"/> every frame,
    /// with the nozzle from which the water flows.
    /// </summary>
    /// <param name="width">Width of the jet at the nozzle. The far end is almost twice as wide.</param>
    public static WaterStream AddWaterJet(this SceneObject sceneObject, float width = .24f, Action<WaterStream>? configure = null)
    {
        sceneObject.Add<LineRenderer>(line =>
        {
            line.Width = width;
            line.EndWidth = 1.9f * width;
            line.Colour = new(.62f, .88f, 1, Alpha: .92f);
            line.IsTube = true;
        });
        var drops = ParticleEffect.Splash.Instantiate(sceneObject.Transform).Require<ParticleSystem>();
        drops.Shape = EmissionShape.Cone(angle: 75, radius: .2f);
        drops.Size = (.75f * width, 1.5f * width);
        drops.Lifetime = (.35f, .6f);
        return sceneObject.Add<WaterStream>(stream =>
        {
            stream.hitParticleSystems = [drops];
            stream.splashParticleEmission = 110;
            configure?.Invoke(stream);
        });
    }
}
