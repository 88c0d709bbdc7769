using Mobbi;
using Toybox.Toys.Effects;
using Toybox.Toys.Parts;

namespace Toybox.Toys.Household;

/// <summary>
/// Lets things of a home take part in play: lamps and balls that hang from the ceiling, of which the object is the middle, and
/// what stands in kitchens.
/// </summary>
public static class HouseholdPrefabs
{
    static readonly Model cord = Model.Create(static mesh => mesh.In(Palette.Milk).AddTube(.045f, 6, new(0, .8f, 0), new(0, 9, 0)));

    static readonly Model shade = Model.Create(static mesh =>
    {
        mesh.Revolve(30, .08f, new(0, .3f), new(1.1f, 0), new(1.2f, .06f), new(.95f, .62f), new(.3f, 1.02f), new(0, 1.06f));
        mesh.In(Palette.Milk.Mix(Palette.Night, .15f)).AddSphere(default, .42f);
    });

    static readonly Model litBulb = Model.Create(static mesh => mesh.In(new Colour(0xFFF0B0).Unlit()).AddSphere(default, .46f));

    static readonly Model drips = Model.Create(static mesh =>
    {
        mesh.In(Palette.Milk.Mix(Palette.Honey, .12f));
        foreach (var (direction, i) in Angle.Directions(9).Select(static (direction, i) => (direction, i)))
        {
            float low = .34f + .16f * (i * 5 % 4) / 3;
            Vector3 rim = new(direction.X * .6f, .72f, direction.Y * .6f);
            Vector3 end = new(direction.X * (.36f + .36f * low), low, direction.Y * (.36f + .36f * low));
            mesh.AddTube(8, t => .075f + .035f * t, rim, end);
            mesh.AddSphere(end, .11f, 4);
        }
    });

    static readonly ParticleEffect batter = new("Batter", static system =>
    {
        ParticleEffect.Splash.Configure(system);
        system.Bursts.Clear();
        system.Loops = true;
        system.StartColours = [Palette.Milk, Palette.Milk.Mix(Palette.Honey, .2f)];
        system.Speed = (2.4f, 4.2f);
        system.Size = (.14f, .34f);
        system.Lifetime = (.8f, 1.1f);
    });

    /// <summary>Makes a <see cref="Toy.Mixer"/> one that splatters. Its bowl shakes and gets dirty.</summary>
    public static T WithMixer<T>(this SceneObject toy) where T : FoodMixer, new()
    {
        var bowl = toy.OverrideJoint(Joint.Scoop);
        var dirt = bowl.Object.AddChild("Batter");
        dirt.Add<ModelRenderer>().Model = drips;
        var spray = batter.Instantiate(bowl, new(0, .7f, 0));
        return toy.Add<T>(mixer =>
        {
            mixer.bowl = bowl;
            mixer.bowlDirty = dirt;
            mixer.splatParticles = spray.Require<ParticleSystem>();
            mixer.splatEffect = toy.Add<ScreenSplat>();
        });
    }

    /// <summary>Makes a <see cref="Toy.WateringCan"/> one that waters when it is tipped to its left, as it is in a hand.</summary>
    /// <example when="Washes and heals" seen="HomeSweetHome/Garden">
    /// `Add(Toy.WateringCan()).WithWater&lt;T&gt;()`, `autoWaterPath`, `OnWaterHit`
    /// </example>
    public static T WithWater<T>(this SceneObject can) where T : WateringCan, new()
    {
        const float Tipped = 62;
        var spout = can.AddChild("Nozzle", new(-1.17f, 1.12f, 0));
        spout.Transform.LocalRotation = Angle.LookRotation(new(-MathF.Sin(.6f), MathF.Cos(.6f), 0));
        var water = can.Scene.Add("Water").WithJet(.16f, static water =>
        {
            water.splashParticleEmission = 60;
            water.flowSpeed = .9f;
            water.maxLifeTime = 1;
        });
        bool isActive = can.IsActive;
        can.IsActive = false;
        var watering = can.Add<T>(watering =>
        {
            (watering.waterStream, watering.startStream) = (water, spout.Transform);
            watering.dragRotation = new(0, 0, Tipped);
            watering.draggingPlane = can.Transform.Position;
        });
        can.IsActive = isActive;
        return watering;
    }

    /// <summary>Lets a tap call forth sprays from a place on a thing.</summary>
    /// <example when="Taps and drags" seen="HomeDecorating/Kitchen">
    /// `thing.WithEffect&lt;T&gt;("drawer_stars", at, Bursts.Vegetables)` with its `drawer`, `Add(Toy.Mixer()).WithMixer&lt;T&gt;()`
    /// </example>
    public static T WithEffect<T>(this SceneObject sceneObject, string sound, Vector3 position, params IReadOnlyList<ParticleEffect> sprays)
        where T : TappableEffect, new() => sceneObject.Add<T>(effect =>
    {
        effect.tapSound = sound;
        effect.particlesVFX = [.. sprays.Select(spray => spray.Instantiate(sceneObject.Transform, position).Require<ParticleSystem>())];
    });

    /// <summary>Makes an empty object a soap bubble, which floats up and pops under a finger.</summary>
    /// <param name="width">Before it is scaled: see <see cref="PoppableBubble.finalScaleMultiplier"/>.</param>
    public static T WithBubble<T>(this SceneObject sceneObject, float width) where T : PoppableBubble, new() => sceneObject.Add<T>(bubble =>
    {
        bubble.bubbleDisplay = sceneObject.AddChild("Skin");
        bubble.bubbleDisplay.AddRenderer(ParticleArt.Bubble, new Vector2(width)).FacesCamera = true;
        bubble.tapCollider = sceneObject.Touchable(.6f * width);
        bubble.popParticles = ParticleEffect.Splash.Instantiate(sceneObject.Transform, isActive: false).Require<ParticleSystem>();
        // The wider the bubble, the larger its drops.
        bubble.popParticles.Transform.LocalScale = new(.7f * width);
        bubble.popParticles.PlaysOnStart = true;
    });

    /// <summary>A ceiling lamp that a tap switches.</summary>
    /// <example when="Makes music and light" seen="PlayHouse/Kitchen">
    /// `WithHangingLamp&lt;T&gt;`, `Radios.Moves` and `.Notes`, `SlidingDrawer`
    /// </example>
    public static T WithHangingLamp<T>(this SceneObject sceneObject, Colour colour) where T : HangingLamp, new()
    {
        var group = AddHangingGroup(sceneObject, "Lamp");
        var renderer = group.Add<ModelRenderer>();
        renderer.Model = shade;
        renderer.Colour = colour;
        renderer.Role = RenderRole.Wall;
        var rays = group.AddChild("Light");
        rays.Add<ModelRenderer>().Model = litBulb;
        rays.AddChild("Shine", new(0, -.5f, -.6f)).Add<Glow>(static glow =>
        {
            glow.Radius = 3.4f;
            glow.Range = 13;
        });
        rays.IsActive = false;
        var source = sceneObject.Add<SoundSource>();
        return sceneObject.Add<T>(lamp =>
        {
            lamp.lightGroup = group;
            lamp.lightRays = rays;
            lamp.aSource = source;
            lamp.lightOn = Sound.Clip("light_switch_on");
            lamp.lightOff = Sound.Clip("light_switch_off");
        });
    }

    /// <summary>Makes a lamp a disco ball.</summary>
    /// <example when="Makes music and light" seen="DoctorDoctor/WaitingRoom">
    /// `WithMirrorBall&lt;DiscoBall&gt;`, whose `OnColorChange` calls `DiscoLight.FlashColor`; figures enter a `DiscoDanceLoopState`
    /// </example>
    public static T WithMirrorBall<T>(this SceneObject sceneObject) where T : MirrorBall, new()
    {
        const float Size = 1.5f, BelowItsHook = 1.6f;
        var group = AddHangingGroup(sceneObject, "Ball");
        var ball = group.AddChild("Mirrors", new(0, BelowItsHook * Size, 0), scale: Size);
        Toy.DiscoBall().Build(ball);
        return sceneObject.Add<T>(it =>
        {
            it.ballGroup = group;
            it.renderer = ball.Require<Renderer>();
        });
    }

    static SceneObject AddHangingGroup(SceneObject sceneObject, string name)
    {
        var group = sceneObject.AddChild(name);
        group.Transform.Sizing = Sizing.Toy;
        // Its shadow would be a smudge on the wall.
        group.AddChild("Cord").Add<ModelRenderer>(static renderer => renderer.Role = RenderRole.Wall).Model = cord;
        CollisionShape.Sphere(1.3f, new(0, .3f, 0)).AddTo(group);
        return group;
    }
}
