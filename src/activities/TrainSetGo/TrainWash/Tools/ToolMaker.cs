using Mobbi.Props;
using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Puts the tools of the wash on a station's ground, each ready to be played with.</summary>
static class ToolMaker
{
    /// <summary>How deep in the picture the brush and the plug are carried: just before the side of the train.</summary>
    public const float AtTrain = Railway.Rails - 1.9f;

    // Far enough from the train for the jet to be seen.
    const float AtArmsLength = Railway.Rails - 5.5f;

    const float ReelSize = .66f;

    /// <summary>The brush on its stool, with bubbles of its own.</summary>
    public static Brush_TWSH AddBrush(this StationGround ground, Vector3 at)
    {
        var brush = ground.AddTool<Brush_TWSH>("Brush", ground.AddStand(at, Palette.Poppy), default, HoldPosition.RightHand, AtTrain);
        (brush.grip, brush.groundLevel) = (ToolShapes.BrushGrip, .05f);
        brush.Object.With<BoxCollider>(box => (box.Centre, box.Size) = (new(0, .45f, 0), new(2.3f, 2.1f, 1.1f)));
        var handle = brush.body.Object.Child("Handle", ToolShapes.BrushGrip);
        handle.With<Swinging>(swing => (swing.stiffness, swing.trail) = (160, 1.3f));
        handle.Child("Bristles", -ToolShapes.BrushGrip).Showing(ToolShapes.Brush);
        brush.sudsParticle = Suds.OfBrush.Make(brush.body, new(0, .2f, -.2f)).The<ParticleSystem>();
        brush.bubbles = [.. ground.AddBubbles("Bubbles of the brush", at, count: 6, wide: 1.6f).Bubbles];
        return brush;
    }

    /// <summary>The gun on its stool, pointing away from the reel of its hose.</summary>
    /// <param name="hoseAnchor">Where the reel stands on the ground.</param>
    public static WaterGun_TWSH AddWaterGun(this StationGround ground, Vector3 at, Vector3 hoseAnchor)
    {
        var gun = ground.AddTool<WaterGun_TWSH>("Water gun", ground.AddStand(at, Palette.Ocean).Add(y: .46f),
            new(-18, at.X > hoseAnchor.X ? 100 : -100, 0), HoldPosition.LeftHand, AtArmsLength);
        gun.groundLevel = .8f;
        gun.Object.With<BallCollider>(ball => (ball.Centre, ball.Radius) = (new(0, .1f, .2f), 1.15f));
        var body = gun.body.Object.Showing(ToolShapes.Gun);
        gun.waterStartPosition = body.Child("Nozzle", ToolShapes.GunMouth).Transform;
        gun.waterStream = AddJet(ground);
        gun.Object.With<JetAim>(aim => (aim.gun, aim.targets) = (gun, [Target(), Target(), Target()]));

        ground.Object.Child("Hose reel", hoseAnchor, scale: ReelSize).Showing(ToolShapes.Reel).Touched(new(1.9f, 2, 1))
            .Answers("sfx_rem_spring");
        var outlet = ground.Spot("Hose outlet", hoseAnchor.Add(y: 1.82f * ReelSize, z: -.1f), at.X < hoseAnchor.X ? -90 : 90);
        body.Child("Hose", ToolShapes.GunFoot, new(-15, 0, 0)).Trails(outlet, Palette.Lagoon, .18f);
        return gun;

        BoxCollider Target() => ground.AddWet("Splash target", default, Vector3.One, isEnabled: false);
    }

    /// <summary>Where the water ends that has met no cart.</summary>
    public static Transform AddWaterGround(this StationGround ground) =>
        ground.AddWet("Wet ground", new(0, -.5f, 4), new(40, 1, 24)).Transform;

    public static Bucket_TWSH AddBucket(this StationGround ground, Vector3 at)
    {
        var bucket = ground.Add(Toy.MopBucket(Palette.Honey), at, scale: 1.1f, name: "Bucket");
        var water = Spray.Splash.Make(bucket.Transform, new(0, 1.1f, 0)).The<ParticleSystem>();
        (water.Shape, water.Speed, water.Size, water.Gravity, water.Lifetime) =
            (ParticleShape.Cone(24, .35f), (4, 6.5f), (.18f, .36f), 18, (.8f, 1));
        var soap = Spray.Bubbles.Make(water.Transform).The<ParticleSystem>();
        soap.Transform.LocalAngles = default;
        (soap.PlaysOnStart, soap.Loops, soap.Duration, soap.Rate, soap.Lifetime, soap.Size) =
            (false, false, .3f, 20, (1.2f, 2.2f), (.2f, .5f));
        return bucket.With<Bucket_TWSH>(it => it.waterParticle = water);
    }

    /// <summary>A curtain, 2.4 wide and 2 long, on arms that reach 1.7 toward the viewer. A tap lifts it by as much.</summary>
    /// <param name="at">The middle of its hinge, on a beam or a wall.</param>
    public static WashCloth_TWSH AddWashCloth(this StationGround ground, Vector3 at, Colour? colour = null)
    {
        const int Strips = 4;
        var flap = ground.Object.Child("Wash cloth", at, WashCloth_TWSH.Down);
        var arms = flap.Child("Arms", angles: -WashCloth_TWSH.Down).Showing(ToolShapes.Flap);
        for (int i = 0; i < Strips; i++)
        {
            var strip = arms.Child("Strip", new((i - (Strips - 1) / 2f) * .54f, 0, -ToolShapes.FlapArm));
            strip.Showing(ToolShapes.Cloth, (colour ?? Palette.Blossom).Mix(Palette.Milk, i % 2 * .4f));
            strip.With<Swinging>(swing => swing.stiffness = 45 + 14 * i);
            strip.With<BoxCollider>(box =>
                (box.Centre, box.Size) = (new(0, .2f - ToolShapes.ClothLong / 2, 0), new(.8f, ToolShapes.ClothLong + .4f, .4f)));
        }
        return flap.With<WashCloth_TWSH>();
    }

    /// <returns>The middle of its dish.</returns>
    public static Vector3 AddStand(this StationGround ground, Vector3 at, Colour colour)
    {
        ground.Object.Child("Stool", at, scale: WashTool.SizeAtRest).Showing(ToolShapes.Stand, colour);
        return at.Add(y: ToolShapes.StandHigh * WashTool.SizeAtRest);
    }

    /// <param name="depth">Where fingers carry it.</param>
    public static T AddTool<T>(this StationGround ground, string name, Vector3 at, Vector3 angles, HoldPosition hand, float depth)
        where T : WashTool, new()
    {
        var tool = ground.Object.Child(name, at, angles);
        // A child who presses long before moving still means to drag.
        tool.With<MobbiTouchInput>(input => input.isLongPressable = false);
        return tool.With<T>(it => (it.body, it.holdPosition, it.draggingPlane) = (tool.Child("Body").Transform, hand, new(0, 0, depth)));
    }

    /// <summary>Makes it the free end of a hose or a cable.</summary>
    public static void Trails(this SceneObject end, Transform anchor, Colour colour, float width)
    {
        end.With<LineRenderer>(line => (line.Colour, line.IsRound) = (colour, true));
        end.With<Hose_TWSH>(hose => (hose.hoseAnchor, hose.width, hose.hoseElasticity) = (anchor, width, .22f));
    }

    /// <summary>Lets fingers find something that stands on its own place.</summary>
    public static SceneObject Touched(this SceneObject thing, Vector3 size) =>
        thing.Boxed(size, new(0, size.Y / 2, 0));

    static WaterStream AddJet(StationGround ground)
    {
        var jet = ground.Object.Child("Jet");
        jet.With<LineRenderer>(line =>
            (line.Width, line.EndWidth, line.Colour, line.IsRound) = (.3f, .55f, new(.55f, .85f, 1, .92f), true));
        var drops = Spray.Splash.Make(jet.Transform).The<ParticleSystem>();
        (drops.Shape, drops.Speed, drops.Size, drops.Gravity, drops.Lifetime) =
            (ParticleShape.Cone(80, .3f), (3.5f, 8), (.2f, .42f), 18, (.35f, .6f));
        return jet.With<WaterStream>(stream =>
        {
            (stream.hitParticleSystems, stream.splashParticleEmission, stream.waterCollisionMask) = ([drops], 130, 1 << JetAim.Wet);
            (stream.flowSpeed, stream.gravity, stream.maxLifeTime) = (4.6f, 17, 1.8f);
        });
    }

    static BoxCollider AddWet(this StationGround ground, string name, Vector3 at, Vector3 size, bool isEnabled = true)
    {
        var wet = ground.Object.Child(name, at);
        wet.Layer = JetAim.Wet;
        return wet.With<BoxCollider>(box => (box.Size, box.IsTrigger, box.IsEnabled) = (size, true, isEnabled));
    }
}
