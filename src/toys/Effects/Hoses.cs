using Mobbi;

namespace Toybox.Toys.Effects;

/// <summary>Hoses, and the water that comes out of them.</summary>
public static class Hoses
{
    /// <summary>Makes something the free end of a hose or a cable.</summary>
    /// <param name="anchor">Where it is fixed. It leaves there along the z axis.</param>
    /// <example when="Washes and heals" seen="Cars/Wash">
    /// `end.WithHose&lt;BezierHose&gt;(tap, colour)` on whatever is carried, `Add("Jet").WithJet()` for the water
    /// </example>
    public static T WithHose<T>(this SceneObject end, Transform anchor, Colour colour, Action<T>? set = null) where T : BezierHose, new()
    {
        end.Add<LineRenderer>(line => (line.Colour, line.IsTube) = (colour, true));
        return end.Add<T>(hose =>
        {
            hose.hoseAnchor = anchor;
            set?.Invoke(hose);
        });
    }

    /// <summary>Makes something a jet that splashes off what it hits. Whoever holds the nozzle lets it move.</summary>
    /// <param name="width">At the nozzle; it ends nearly twice as wide.</param>
    public static WaterStream WithJet(this SceneObject sceneObject, float width = .24f, Action<WaterStream>? set = null)
    {
        sceneObject.Add<LineRenderer>(line =>
            (line.Width, line.EndWidth, line.Colour, line.IsTube) = (width, 1.9f * width, new(.62f, .88f, 1, .92f), true));
        var drops = ParticleEffect.Splash.Instantiate(sceneObject.Transform).Require<ParticleSystem>();
        drops.Shape = EmissionShape.Cone(75, .2f);
        drops.Size = (.75f * width, 1.5f * width);
        drops.Lifetime = (.35f, .6f);
        return sceneObject.Add<WaterStream>(stream =>
        {
            stream.hitParticleSystems = [drops];
            stream.splashParticleEmission = 110;
            set?.Invoke(stream);
        });
    }
}
