namespace Toybox.Toys.Diving;

/// <summary>Air bubble particle effects for underwater characters.</summary>
public static class AirBubbles
{
    /// <summary>Stream of small air bubbles. The emission rate is initially 0.</summary>
    public static readonly ParticleEffect Stream = new("Bubble stream", system =>
    {
        ParticleEffect.Bubbles.Configure(system);
        system.Rate = 0;
        system.SimulatesInWorld = true;
        system.Size = (.1f, .3f);
        system.Speed = (.3f, .9f);
        system.Lifetime = (.9f, 1.7f);
        system.Gravity = -.9f;
    });

    /// <summary>Burst of air bubbles.</summary>
    public static readonly ParticleEffect Puff = new("Bubble puff", system =>
    {
        Stream.Configure(system);
        system.Loops = false;
        system.PlaysOnStart = false;
        system.Duration = .5f;
        system.Bursts.AddRange([new(0, 12), new(.25f, 10)]);
        system.Shape = EmissionShape.Sphere(.25f);
        system.Size = (.14f, .5f);
        system.Speed = (.6f, 1.8f);
        system.Drag = 1.5f;
    });
}
