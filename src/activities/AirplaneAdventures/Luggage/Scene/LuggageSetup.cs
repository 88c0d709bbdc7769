using Toybox.Toys.Effects;

namespace Mobbi.AirplaneAdventures;

/// <summary>Extension method that turns an object into a piece of luggage.</summary>
static class LuggageSetup
{
    /// <summary>
    /// Turns an object into an inactive luggage prefab. Its instances move on the conveyor belt, and can be dragged and dropped.
    /// </summary>
    public static T MakeLuggage<T>(this SceneObject root, LoadsOfLuggageController game) where T : Luggage, new()
    {
        root.IsActive = false;
        var piece = root.Add<T>();
        piece.game = game;
        piece.SnapHole = root.AddChild("Hole").Add<BaseSnapHole>();
        piece.rigidBody = root.Add<PhysicsBody>();
        piece.rigidBody.IsDynamic = false;
        piece.rigidBody.FrozenAxes = Axes.Rotate | Axes.MoveZ;
        piece.movement = root.Add<LuggageMovement>();
        piece.movement.luggage = piece;
        piece.delivery = root.Add<LuggageDelivery>();
        piece.delivery.luggage = piece;
        MakeDraggable(piece);
        AddShadow(piece);
        return piece;
    }

    static void MakeDraggable(Luggage piece)
    {
        var drag = piece.Add<DraggableItem>();
        piece.draggableItem = drag;
        drag.snappableItem = piece;
        drag.snapHole = piece.SnapHole;
        drag.draggingPlane = new(0, 0, Luggage.baseZPosition);
        drag.dragRotation = new(0, 90, 0);
    }

    static void AddShadow(Luggage piece)
    {
        var shadow = piece.Object.AddChild("Shadow").Add<LuggageShadow>();
        piece.shadow = shadow;
        shadow.refPositionTransform = piece.Transform;
        shadow.shadowColor = new(.04f, .05f, .15f, Alpha: .6f);
        shadow.renderer = shadow.Object.Add<SpriteRenderer>();
        shadow.renderer.Texture = ParticleArt.Glow;
        shadow.renderer.Size = new(3.2f, 2.2f);
        shadow.ToggleShadow(false);
    }
}
