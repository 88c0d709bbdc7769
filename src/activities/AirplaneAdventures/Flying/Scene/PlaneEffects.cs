using Toybox.Toys.Effects;

namespace Mobbi.AirplaneAdventures;

/// <summary>Extension methods that add aerobatic tricks, smoke, a rainbow and an exhaust trail to the player's plane.</summary>
static class PlaneEffects
{
    /// <summary>Adds the plane's aerobatic tricks, such as loops, and the effects that come out of its exhaust.</summary>
    /// <param name="animated">Part of the plane that rolls and loops.</param>
    /// <param name="body">Parent of the exhaust. Unlike <paramref name="animated"/>, it does not roll or loop.</param>
    /// <returns>Exhaust at the tail of the plane.</returns>
    public static SceneObject AddTricks(this Scene scene, Airplane plane, SceneObject animated, SceneObject body)
    {
        var tricks = plane.Add<AirplaneTricks>();
        plane.tricks = tricks;
        tricks.airplane = plane;
        tricks.animator = animated.Add<Animator>();
        tricks.animator.Controller = FlyingAnimators.Plane;
        var exhaust = body.AddChild("Exhaust", new(-3.9f, 1, 0));
        tricks.exhaust = exhaust.Transform;
        tricks.rainbow = exhaust.AddChild("Rainbow").Add<RainbowTrail>();
        tricks.rainbow.length = 16;
        tricks.rainbow.width = 2.2f;
        tricks.puffParticle = scene.Add(SmokePuffs.Create(Palette.Milk), scale: 1.5f).MakeParticlePrefab();
        tricks.fartParticle = scene.Add(SmokePuffs.Create(Palette.Lime), scale: 1.9f).MakeParticlePrefab();
        return exhaust;
    }

    /// <summary>Adds an exhaust trail that tapers and fades towards its end.</summary>
    public static PropulsionTextureController AddExhaustTrail(this SceneObject exhaust)
    {
        var trail = exhaust.Add<PropulsionTextureController>();
        trail.line = exhaust.Add<LineRenderer>();
        trail.line.Width = .7f;
        trail.line.EndWidth = .1f;
        trail.line.EndColour = RgbaColour.White.WithAlpha(0);
        return trail;
    }
}
