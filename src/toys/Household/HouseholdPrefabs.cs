using Mobbi;
using Toybox.Toys.Effects;

namespace Toybox.Toys.Household;

/// <summary>Extension methods that add interactive household objects to a scene, such as watering cans and soap bubbles.</summary>
public static class HouseholdPrefabs
{
    /// <summary>Makes a <see cref="Toy.WateringCan"/> tip to the left and pour water while the player drags it.</summary>
    /// <example section="Washing and doctor" seen="HomeSweetHome/Garden">
    /// `Add(Toy.WateringCan()).AddWateringCan&lt;T&gt;()`. Set `autoWaterPath`, and handle `OnWaterHit`
    /// </example>
    public static T AddWateringCan<T>(this SceneObject can) where T : WateringCan, new()
    {
        const float PouringAngle = 62;
        var spoutTip = AddSpoutTip(can);
        var water = AddWater(can.Scene);
        return can.AddWhileInactive(() => can.Add<T>(component =>
        {
            component.waterStream = water;
            component.startStream = spoutTip;
            component.dragRotation = new(0, 0, PouringAngle);
            component.draggingPlane = can.Transform.Position;
        }));
    }

    /// <summary>Adds a transform at the tip of the spout, from which the water flows. It points in the direction of the spout.</summary>
    static Transform AddSpoutTip(SceneObject can)
    {
        const float LeanRadians = .6f;
        var tip = can.AddChild("Nozzle", new(-1.17f, 1.12f, 0)).Transform;
        tip.LocalRotation = Angle.LookRotation(new(-MathF.Sin(LeanRadians), MathF.Cos(LeanRadians), 0));
        return tip;
    }

    static WaterStream AddWater(Scene scene) => scene.Add("Water").AddWaterJet(width: .16f, static jet =>
    {
        jet.splashParticleEmission = 60;
        jet.flowSpeed = .9f;
        jet.maxLifeTime = 1;
    });

    /// <summary>Makes an object play a sound and particle effects when tapped.</summary>
    /// <param name="position">Local position of the particle effects.</param>
    /// <example section="Touch reactions" seen="HomeDecorating/Kitchen">
    /// `drawer.AddTappableEffect&lt;T&gt;("drawer_stars", position, Bursts.Vegetables)`. For a mixer: `AddMixer&lt;T&gt;()`
    /// </example>
    public static T AddTappableEffect<T>(this SceneObject sceneObject, string sound, Vector3 position,
        params IReadOnlyList<ParticleEffect> sprays)
        where T : TappableEffect, new()
    {
        return sceneObject.Add<T>(effect =>
        {
            effect.tapSound = sound;
            effect.particlesVFX = [.. sprays.Select(AddSpray)];
        });

        ParticleSystem AddSpray(ParticleEffect spray) => spray.Instantiate(sceneObject.Transform, position).Require<ParticleSystem>();
    }

    /// <summary>Turns an empty object into a soap bubble that floats up and pops when touched.</summary>
    /// <param name="width">Width of the bubble before scaling by <see cref="PoppableBubble.finalScaleMultiplier"/>.</param>
    public static T AddPoppableBubble<T>(this SceneObject sceneObject, float width) where T : PoppableBubble, new() =>
        sceneObject.Add<T>(bubble =>
        {
            bubble.bubbleDisplay = sceneObject.AddChild("Skin");
            bubble.bubbleDisplay.AddRenderer(ParticleArt.Bubble, new Vector2(width)).FacesCamera = true;
            bubble.tapCollider = sceneObject.AddTouchArea(.6f * width);
            bubble.popParticles = ParticleEffect.Splash.Instantiate(sceneObject.Transform, isActive: false).Require<ParticleSystem>();
            // The wider the bubble, the larger the drops into which it bursts.
            bubble.popParticles.Transform.LocalScale = new(.7f * width);
            bubble.popParticles.PlaysOnStart = true;
        });
}
