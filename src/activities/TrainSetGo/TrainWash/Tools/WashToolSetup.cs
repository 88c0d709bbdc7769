using Mobbi.Props;
using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Extension methods that add the train wash tools to a station.</summary>
static class WashToolSetup
{
    /// <summary>Z coordinate of the drag plane for the brush and the charger, just in front of the train.</summary>
    public const float TrainSideZ = Railway.RailsZ - 1.9f;

    /// <summary>Adds the brush on its stand, along with its soap bubbles.</summary>
    public static Brush_TWSH AddBrush(this StationGround ground, Vector3 position)
    {
        var brush = ground.AddTool<Brush_TWSH>("Brush", ground.AddStand(position, Palette.Poppy), angles: default,
            HoldPosition.RightHand, depth: TrainSideZ);
        brush.grip = new(0, 1.8f, 0);
        brush.groundLevel = .05f;
        brush.Object.WithBoxCollider(new(2.3f, 2.1f, 1.1f), new(0, .45f, 0));
        var handle = brush.body.Object.AddChild("Handle", brush.grip);
        brush.handle = handle.Add<SwingOnMove>();
        handle.AddChild("Bristles", -brush.grip, scale: 2.6f).WithModel(Toy.PetBrush(Palette.Poppy).Model!);
        brush.sudsParticle = Suds.BrushFoam.Instantiate(brush.body, new(0, .2f, -.2f)).Require<ParticleSystem>();
        brush.bubbles = [.. ground.AddBubbles("Brush bubbles", position, count: 6, width: 1.6f).bubbles];
        return brush;
    }

    /// <summary>Adds a stand with a dish for a tool.</summary>
    /// <returns>Centre of the dish.</returns>
    public static Vector3 AddStand(this StationGround ground, Vector3 position, Colour colour)
    {
        ground.Add(Toy.CakeStand(colour.Mix(Palette.Milk, .4f)), position, scale: .9f);
        return position.Add(y: .6f);
    }

    /// <summary>Adds a train wash tool that the player can drag and figures can hold.</summary>
    /// <param name="depth">Z coordinate of the tool's drag plane.</param>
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

    /// <summary>Adds a box collider that stands on the object's origin.</summary>
    public static SceneObject WithStandingBox(this SceneObject sceneObject, Vector3 size) =>
        sceneObject.WithBoxCollider(size, new(0, size.Y / 2, 0));
}
