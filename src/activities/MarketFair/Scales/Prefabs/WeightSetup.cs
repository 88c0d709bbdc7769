using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>Extension methods for setting up weights and vegetables for the scale.</summary>
static class WeightSetup
{
    /// <summary>Z coordinate of loose weights, which lie in a row in front of the kids.</summary>
    const float WeightRowZ = -2.2f;

    /// <summary>Adds a box collider that stands on the object's origin.</summary>
    public static void AddStandingCollider(this SceneObject sceneObject, Vector3 size) =>
        sceneObject.WithBoxCollider(size, new(0, size.Y / 2, 0));

    /// <summary>Makes a weight or a vegetable draggable, on a drag plane in front of the kids.</summary>
    public static void SetUpDragging(this WATW_KiroBrick brick)
    {
        brick.dragRotation = new(0, 180, 0);
        brick.draggingPlane = new(0, 0, WeightRowZ);
        brick.holdPosition = HoldPosition.BothHands;
        brick.groundLevel = .05f;
    }

    /// <summary>Makes an object stackable on the scale, and on other objects of the same type.</summary>
    public static WATW_BuildComponent AddBuildComponent(this SceneObject sceneObject, BuildComponent.BaseType type) =>
        sceneObject.Add<WATW_BuildComponent>(component => component.baseTypeID = type);
}
