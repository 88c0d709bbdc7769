using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>Extension methods that prepare weights and vegetables for the scale.</summary>
static class WeightSetup
{
    /// <summary>Z coordinate at which loose weights lie in front of the children, in units.</summary>
    const float WeightRowZ = -2.2f;

    /// <summary>Adds a box collider whose base is centred on the origin of the object.</summary>
    public static void AddStandingCollider(this SceneObject sceneObject, Vector3 size) =>
        sceneObject.WithBoxCollider(size, new(0, size.Y / 2, 0));

    /// <summary>Makes a weight or a vegetable draggable in the plane in front of the children.</summary>
    public static void SetUpDragging(this WATW_KiroBrick brick)
    {
        brick.dragRotation = new(0, 180, 0);
        brick.draggingPlane = new(0, 0, WeightRowZ);
        brick.holdPosition = HoldPosition.BothHands;
        brick.groundLevel = .05f;
    }

    /// <summary>Lets an object be stacked on the scale, and on other objects of the same type.</summary>
    public static WATW_BuildComponent AddBuildComponent(this SceneObject sceneObject, BuildComponent.BaseType type) =>
        sceneObject.Add<WATW_BuildComponent>(component => component.baseTypeID = type);
}
