using Mobbi.Props;
using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Extension methods that add the tools of the train wash to a station.</summary>
static class WashToolSetup
{
    /// <summary>Z coordinate at which the brush and the charging plug are dragged, just in front of the train.</summary>
    public const float TrainSideZ = Railway.RailsZ - 1.9f;

    // Z coordinate at which the water gun is dragged, far enough from the train for a visible jet of water.
    const float GunZ = Railway.RailsZ - 5.5f;

    /// <summary>Adds the brush on its stand, with its soap bubbles.</summary>
    public static Brush_TWSH AddBrush(this StationGround ground, Vector3 position)
    {
        var brush = ground.AddTool<Brush_TWSH>("Brush", ground.AddStand(position, Palette.Poppy), default,
            HoldPosition.RightHand, TrainSideZ);
        brush.grip = new(0, 1.8f, 0);
        brush.groundLevel = .05f;
        brush.Object.WithBoxCollider(new(2.3f, 2.1f, 1.1f), new(0, .45f, 0));
        var handle = brush.body.Object.AddChild("Handle", brush.grip);
        brush.handle = handle.Add<SwingOnMove>();
        handle.AddChild("Bristles", -brush.grip, scale: 2.6f).WithModel(Toy.PetBrush(Palette.Poppy).Model!);
        brush.sudsParticle = Suds.BrushFoam.Instantiate(brush.body, new(0, .2f, -.2f)).Require<ParticleSystem>();
        brush.bubbles = [.. ground.AddBubbles("Bubbles of the brush", position, count: 6, width: 1.6f).bubbles];
        return brush;
    }

    /// <summary>Adds the water gun on its stand. The gun points away from its hydrant.</summary>
    public static WaterGun_TWSH AddWaterGun(this StationGround ground, Vector3 position, Vector3 hydrant)
    {
        float hoseSide = position.X < hydrant.X ? -1 : 1;
        var gun = ground.AddTool<WaterGun_TWSH>("Water gun", ground.AddStand(position, Palette.Ocean).Add(y: .46f),
            new(-18, 100 * hoseSide, 0), HoldPosition.LeftHand, GunZ);
        gun.groundLevel = .8f;
        gun.Object.AddTouchArea(1.15f, new(0, .1f, .2f));
        var body = gun.body.Object.WithModel(ToolShapes.WaterGun);
        gun.waterStartPosition = body.AddChild("Nozzle", ToolShapes.GunNozzlePosition).Transform;
        gun.waterStream = ground.Object.AddChild("Jet").AddWaterJet(width: .3f, stream =>
        {
            stream.flowSpeed = 4.6f;
            stream.gravity = 17;
            stream.maxLifeTime = 1.8f;
            stream.waterCollisionMask = 1 << WaterGun_TWSH.Wet;
        });
        gun.targets = [.. Enumerable.Range(0, 3).Select(_ => ground.AddWaterTarget("Splash target", default, Vector3.One))];
        AddGunHose(ground, body, hydrant, hoseSide);
        return gun;
    }

    static void AddGunHose(StationGround ground, SceneObject body, Vector3 hydrant, float hoseSide)
    {
        var outlet = AddHydrant(ground, hydrant, hoseSide);
        body.AddChild("Hose", ToolShapes.GunHosePosition, new(-15, 0, 0)).AddHose<Hose_TWSH>(outlet, Palette.Lagoon, hose =>
        {
            hose.width = .18f;
            hose.hoseElasticity = .22f;
        });
    }

    /// <summary>Adds a hydrant for the water gun and returns its outlet, where the hose begins.</summary>
    /// <param name="hoseSide">Side of the outlet: -1 for left, 1 for right.</param>
    static Transform AddHydrant(StationGround ground, Vector3 position, float hoseSide)
    {
        ground.Add(Toy.Hydrant(), position).AddTapResponse(sound: "sfx_rem_spring");
        return ground.AddPoint("Hose outlet", position + new Vector3(.5f * hoseSide, .72f, 0), 90 * hoseSide);
    }

    /// <summary>Adds the ground collider that stops water which has missed the train carts.</summary>
    public static Transform AddWaterGround(this StationGround ground) =>
        ground.AddWaterTarget("Wet ground", new(0, -.5f, 4), new(40, 1, 24)).Transform;

    /// <summary>
    /// Adds a shower curtain that swings up when it is tapped. It is 2.4 units wide and 2 units long, and hangs from arms that extend 1.7
    /// units towards the camera.
    /// </summary>
    /// <param name="position">Position of the middle of the hinge, on a beam or a wall.</param>
    public static void AddWashCloth(this StationGround ground, Vector3 position)
    {
        var flap = ground.Object.AddChild("Wash cloth", position, WashCloth_TWSH.Down);
        var arms = flap.AddPart("Arms", ToolShapes.CurtainFrame, angles: -WashCloth_TWSH.Down);
        foreach (var cloth in arms.HangCloths(4, new(0, 0, -ToolShapes.CurtainArmLength), width: .54f, length: 2))
            cloth.Object.WithBoxCollider(new(.8f, 2.4f, .4f), new(0, -.8f, 0));
        flap.Add<WashCloth_TWSH>();
    }

    /// <summary>Hangs strips of cloth side by side from a bar.</summary>
    /// <param name="position">Middle of the row, relative to the bar.</param>
    public static List<Cloth> HangCloths(this SceneObject bar, int count, Vector3 position, float width, float length)
    {
        return [.. Enumerable.Range(0, count).Select(Hang)];

        Cloth Hang(int i)
        {
            var strip = bar.AddChild("Strip", position.Add(x: (i - (count - 1) / 2f) * width));
            // The strip of cloth always faces the sun, even if the bar is rotated.
            strip.Add<StaysUpright>();
            strip.Add<MeshRenderer>(renderer => renderer.IsLit = true).Colour = i % 2 == 0 ? Palette.Blossom : Palette.Milk;
            return strip.Add<Cloth>(cloth =>
            {
                cloth.Size = new(width - .14f, length);
                cloth.CellSize = .36f;
            });
        }
    }

    /// <summary>Adds a stand with a dish, on which a tool lies.</summary>
    /// <returns>Position of the middle of the dish.</returns>
    public static Vector3 AddStand(this StationGround ground, Vector3 position, Colour colour)
    {
        ground.Add(Toy.CakeStand(colour.Mix(Palette.Milk, .4f)), position, scale: .9f);
        return position.Add(y: .6f);
    }

    /// <summary>Adds a tool of the train wash that the player can drag and that figures can hold.</summary>
    /// <param name="depth">Z coordinate at which the tool is dragged.</param>
    /// <param name="hand">Hand in which figures hold the tool.</param>
    public static T AddTool<T>(this StationGround ground, string name, Vector3 position, Vector3 angles, HoldPosition hand, float depth)
        where T : WashTool, new()
    {
        var tool = ground.Object.AddChild(name, position, angles);
        // Disables long presses, so that pausing before a drag does not prevent the drag.
        tool.Add<MobbiTouchInput>(input => input.isLongPressable = false);
        return tool.Add<T>(washTool =>
        {
            washTool.body = tool.AddChild("Body").Transform;
            washTool.holdPosition = hand;
            washTool.draggingPlane = new(0, 0, depth);
        });
    }

    /// <summary>Adds a box collider whose bottom is at the origin of the object.</summary>
    public static SceneObject WithStandingBox(this SceneObject sceneObject, Vector3 size) =>
        sceneObject.WithBoxCollider(size, new(0, size.Y / 2, 0));

    static BoxCollider AddWaterTarget(this StationGround ground, string name, Vector3 position, Vector3 size)
    {
        var wet = ground.Object.AddChild(name, position).WithBoxCollider(size, isTrigger: true);
        wet.Layer = WaterGun_TWSH.Wet;
        return wet.Require<BoxCollider>();
    }
}
