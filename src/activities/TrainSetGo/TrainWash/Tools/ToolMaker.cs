using Mobbi.Props;
using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Puts the tools of the wash on a station's ground, each ready to be played with.</summary>
static class ToolMaker
{
    /// <summary>How deep in the picture the brush and the plug are carried: just before the side of the train.</summary>
    public const float TrainSideZ = Railway.RailsZ - 1.9f;

    // Far enough from the train for the jet to be seen.
    const float GunZ = Railway.RailsZ - 5.5f;

    /// <summary>The brush on its stool, with bubbles of its own.</summary>
    public static Brush_TWSH AddBrush(this StationGround ground, Vector3 position)
    {
        var brush = ground.AddTool<Brush_TWSH>("Brush", ground.AddStand(position, Palette.Poppy), default,
            HoldPosition.RightHand, TrainSideZ);
        brush.grip = new(0, 1.8f, 0);
        brush.groundLevel = .05f;
        brush.Object.WithBox(new(2.3f, 2.1f, 1.1f), new(0, .45f, 0));
        var handle = brush.body.Object.AddChild("Handle", brush.grip);
        brush.handle = handle.Add<SwingOnMove>();
        handle.AddChild("Bristles", -brush.grip, scale: 2.6f).WithModel(Toy.PetBrush(Palette.Poppy).Model!);
        brush.sudsParticle = Suds.BrushFoam.Instantiate(brush.body, new(0, .2f, -.2f)).Require<ParticleSystem>();
        brush.bubbles = [.. ground.AddBubbles("Bubbles of the brush", position, count: 6, width: 1.6f).bubbles];
        return brush;
    }

    /// <summary>The gun on its stool, pointing away from the hydrant that feeds it.</summary>
    public static WaterGun_TWSH AddWaterGun(this StationGround ground, Vector3 position, Vector3 hydrant)
    {
        var gun = ground.AddTool<WaterGun_TWSH>("Water gun", ground.AddStand(position, Palette.Ocean).Add(y: .46f),
            new(-18, position.X > hydrant.X ? 100 : -100, 0), HoldPosition.LeftHand, GunZ);
        gun.groundLevel = .8f;
        gun.Object.Touchable(1.15f, new(0, .1f, .2f));
        var body = gun.body.Object.WithModel(ToolShapes.Gun);
        gun.waterStartPosition = body.AddChild("Nozzle", ToolShapes.GunMouth).Transform;
        gun.waterStream = ground.Object.AddChild("Jet").WithJet(.3f, stream =>
        {
            stream.flowSpeed = 4.6f;
            stream.gravity = 17;
            stream.maxLifeTime = 1.8f;
            stream.waterCollisionMask = 1 << WaterGun_TWSH.Wet;
        });
        gun.targets = [.. Enumerable.Range(0, 3).Select(_ => ground.AddWaterTarget("Splash target", default, Vector3.One))];

        ground.Add(Toy.Hydrant(), hydrant).WithTapResponse("sfx_rem_spring");
        float side = position.X < hydrant.X ? -1 : 1;
        var outlet = ground.AddSpot("Hose outlet", hydrant + new Vector3(.5f * side, .72f, 0), 90 * side);
        body.AddChild("Hose", ToolShapes.GunFoot, new(-15, 0, 0))
            .WithHose<Hose_TWSH>(outlet, Palette.Lagoon, hose => (hose.width, hose.hoseElasticity) = (.18f, .22f));
        return gun;
    }

    /// <summary>Where the water ends that has met no cart.</summary>
    public static Transform AddWaterGround(this StationGround ground) =>
        ground.AddWaterTarget("Wet ground", new(0, -.5f, 4), new(40, 1, 24)).Transform;

    /// <summary>A curtain, 2.4 wide and 2 long, on arms that reach 1.7 toward the viewer. A tap lifts it by as much.</summary>
    /// <param name="position">The middle of its hinge, on a beam or a wall.</param>
    public static void AddWashCloth(this StationGround ground, Vector3 position)
    {
        var flap = ground.Object.AddChild("Wash cloth", position, WashCloth_TWSH.Down);
        var arms = flap.AddPart("Arms", ToolShapes.Flap, angles: -WashCloth_TWSH.Down);
        foreach (var cloth in arms.HangCloths(4, new(0, 0, -ToolShapes.FlapArm), .54f, 2))
            cloth.Object.WithBox(new(.8f, 2.4f, .4f), new(0, -.8f, 0));
        flap.Add<WashCloth_TWSH>();
    }

    /// <summary>Strips of cloth, side by side along a bar.</summary>
    /// <param name="position">The middle of the bar.</param>
    public static List<Cloth> HangCloths(this SceneObject bar, int count, Vector3 position, float width, float length)
    {
        return [.. Enumerable.Range(0, count).Select(Hang)];

        Cloth Hang(int i)
        {
            var strip = bar.AddChild("Strip", position.Add(x: (i - (count - 1) / 2f) * width));
            // It faces the sun, however the bar is turned.
            strip.Add<StaysUpright>();
            strip.Add<MeshRenderer>(renderer => renderer.IsLit = true).Colour = i % 2 == 0 ? Palette.Blossom : Palette.Milk;
            return strip.Add<Cloth>(cloth => (cloth.Size, cloth.CellSize) = (new(width - .14f, length), .36f));
        }
    }

    /// <summary>A dish on a foot, for a tool to lie on.</summary>
    /// <returns>The middle of the dish.</returns>
    public static Vector3 AddStand(this StationGround ground, Vector3 position, Colour colour)
    {
        ground.Add(Toy.CakeStand(colour.Mix(Palette.Milk, .4f)), position, scale: .9f);
        return position.Add(y: .6f);
    }

    /// <param name="depth">Where fingers carry it.</param>
    public static T AddTool<T>(this StationGround ground, string name, Vector3 position, Vector3 angles, HoldPosition hand, float depth)
        where T : WashTool, new()
    {
        var tool = ground.Object.AddChild(name, position, angles);
        // A child who presses long before moving still means to drag.
        tool.Add<MobbiTouchInput>(input => input.isLongPressable = false);
        return tool.Add<T>(it =>
        {
            it.body = tool.AddChild("Body").Transform;
            it.holdPosition = hand;
            it.draggingPlane = new(0, 0, depth);
        });
    }

    /// <summary>Lets fingers find something that stands on its own place.</summary>
    public static SceneObject Touched(this SceneObject sceneObject, Vector3 size) => sceneObject.WithBox(size, new(0, size.Y / 2, 0));

    static BoxCollider AddWaterTarget(this StationGround ground, string name, Vector3 position, Vector3 size)
    {
        var wet = ground.Object.AddChild(name, position).WithBox(size, isTrigger: true);
        wet.Layer = WaterGun_TWSH.Wet;
        return wet.Require<BoxCollider>();
    }
}
