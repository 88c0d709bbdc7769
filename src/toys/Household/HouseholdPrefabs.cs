using Mobbi;
using Toybox.Toys.Effects;
using Toybox.Toys.Parts;

namespace Toybox.Toys.Household;

/// <summary>
/// Extension methods that make household objects interactive, such as kitchen appliances, watering cans and ceiling lamps.
/// </summary>
public static class HouseholdPrefabs
{
    static readonly Model cord =
        Model.Create(static mesh => mesh.SetPaint(Palette.Milk).AddTube(radius: .045f, segments: 6, new(0, .8f, 0), new(0, 9, 0)));

    // Parts of the ceiling lamp.
    static readonly Model shade = Model.Create(static mesh =>
    {
        mesh.AddRevolved(segments: 30, edgeRadius: .08f, new(0, .3f), new(1.1f, 0), new(1.2f, .06f), new(.95f, .62f),
            new(.3f, 1.02f), new(0, 1.06f));
        mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .15f)).AddSphere(default, radius: .42f);
    });

    static readonly Model litBulb =
        Model.Create(static mesh => mesh.SetPaint(new Colour(0xFFF0B0).Unlit()).AddSphere(default, radius: .46f));

    // Batter that runs down the outside of the mixer's bowl.
    static readonly Model drips = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Honey, .12f));
        foreach (var (i, direction) in Angle.Directions(9).Index())
        {
            Vector3 rim = new(direction.X * .6f, .72f, direction.Y * .6f);
            var end = GetDripEnd(direction, i);
            mesh.AddTube(segments: 8, t => .075f + .035f * t, rim, end);
            mesh.AddSphere(end, radius: .11f, detail: 4);
        }
    });

    static Vector3 GetDripEnd(Vector2 direction, int i)
    {
        // Vary the length, so that neighbouring drips differ.
        int shortness = i * 5 % 4;
        float height = .34f + .16f * shortness / 3;
        return new(direction.X * (.36f + .36f * height), height, direction.Y * (.36f + .36f * height));
    }

    static readonly ParticleEffect batter = new("Batter", static system =>
    {
        ParticleEffect.Splash.Configure(system);
        system.Bursts.Clear();
        system.Loops = true;
        system.StartColourChoices = [Palette.Milk, Palette.Milk.Mix(Palette.Honey, .2f)];
        system.Speed = (2.4f, 4.2f);
        system.Size = (.14f, .34f);
        system.Lifetime = (.8f, 1.1f);
    });

    /// <summary>Makes a <see cref="Toy.Mixer"/> spill batter when tapped. Its bowl shakes and gets dirty.</summary>
    public static T AddMixer<T>(this SceneObject toy) where T : FoodMixer, new()
    {
        var bowl = toy.GetOrAddJointHandle(Joint.Scoop);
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

    /// <summary>Makes a <see cref="Toy.WateringCan"/> pour water while the player drags it. The can is tipped to the left.</summary>
    /// <example section="Washing and doctor" seen="HomeSweetHome/Garden">
    /// `Add(Toy.WateringCan()).AddWateringCan&lt;T&gt;()`. Set `autoWaterPath`, and handle `OnWaterHit`
    /// </example>
    public static T AddWateringCan<T>(this SceneObject can) where T : WateringCan, new()
    {
        const float PouringAngle = 62;
        var spout = can.AddChild("Nozzle", new(-1.17f, 1.12f, 0));
        spout.Transform.LocalRotation = Angle.LookRotation(new(-MathF.Sin(.6f), MathF.Cos(.6f), 0));
        var water = can.Scene.Add("Water").AddWaterJet(width: .16f, static jet =>
        {
            jet.splashParticleEmission = 60;
            jet.flowSpeed = .9f;
            jet.maxLifeTime = 1;
        });
        bool isActive = can.IsActive;
        can.IsActive = false;
        var wateringCan = can.Add<T>(component =>
        {
            component.waterStream = water;
            component.startStream = spout.Transform;
            component.dragRotation = new(0, 0, PouringAngle);
            component.draggingPlane = can.Transform.Position;
        });
        can.IsActive = isActive;
        return wateringCan;
    }

    /// <summary>Makes the object play a sound and particle effects when it is tapped.</summary>
    /// <param name="position">Local position of the effects.</param>
    /// <example section="Touch reactions" seen="HomeDecorating/Kitchen">
    /// `drawer.AddTappableEffect&lt;T&gt;("drawer_stars", position, Bursts.Vegetables)`. For a mixer: `AddMixer&lt;T&gt;()`
    /// </example>
    public static T AddTappableEffect<T>(this SceneObject sceneObject, string sound, Vector3 position,
        params IReadOnlyList<ParticleEffect> sprays)
        where T : TappableEffect, new() => sceneObject.Add<T>(effect =>
    {
        effect.tapSound = sound;
        effect.particlesVFX = [.. sprays.Select(spray => spray.Instantiate(sceneObject.Transform, position).Require<ParticleSystem>())];
    });

    /// <summary>Turns an empty object into a soap bubble that floats up and pops when touched.</summary>
    /// <param name="width">Width of the bubble, before it is scaled by <see cref="PoppableBubble.finalScaleMultiplier"/>.</param>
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

    /// <summary>Adds a ceiling lamp that is switched on and off by taps. The origin is at the centre of the bulb.</summary>
    /// <example section="Lamps and music" seen="PlayHouse/Kitchen">
    /// `lamp.AddHangingLamp&lt;T&gt;(colour)`. See also `Radios` and `SlidingDrawer`
    /// </example>
    public static T AddHangingLamp<T>(this SceneObject sceneObject, Colour colour) where T : HangingLamp, new()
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
            lamp.soundSource = source;
            lamp.lightOn = Sound.GetClip("light_switch_on");
            lamp.lightOff = Sound.GetClip("light_switch_off");
        });
    }

    /// <summary>Adds a disco ball that hangs from the ceiling. The origin is at the centre of the ball.</summary>
    /// <example section="Lamps and music" seen="DoctorDoctor/WaitingRoom">
    /// `lamp.AddMirrorBall&lt;DiscoBall&gt;()`. Handle `OnColorChange` with `DiscoLight.FlashColor`. For dancing: `DiscoDanceLoopState`
    /// </example>
    public static T AddMirrorBall<T>(this SceneObject sceneObject) where T : MirrorBall, new()
    {
        const float Size = 1.5f, HookHeight = 1.6f;
        var group = AddHangingGroup(sceneObject, "Ball");
        var ball = group.AddChild("Mirrors", new(0, HookHeight * Size, 0), scale: Size);
        Toy.DiscoBall().Build(ball);
        return sceneObject.Add<T>(mirrorBall =>
        {
            mirrorBall.ballGroup = group;
            mirrorBall.renderer = ball.Require<Renderer>();
        });
    }

    static SceneObject AddHangingGroup(SceneObject sceneObject, string name)
    {
        var group = sceneObject.AddChild(name);
        group.Transform.Sizing = Sizing.Toy;
        // Use the wall role, because the cord's shadow would look like a smudge on the wall.
        group.AddChild("Cord").Add<ModelRenderer>(static renderer => renderer.Role = RenderRole.Wall).Model = cord;
        CollisionShape.Sphere(1.3f, new(0, .3f, 0)).AddTo(group);
        return group;
    }
}
