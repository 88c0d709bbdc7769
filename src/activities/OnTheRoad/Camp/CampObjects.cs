namespace Mobbi.OnTheRoad;

/// <summary>Adds obstacles and attach points to camp objects.</summary>
static class CampObjects
{
    /// <summary>Adds an obstacle of the given radius (in units) to an object, so that campers and animals walk around it.</summary>
    public static AgentObstacle AddObstacle(SceneObject sceneObject, float radius) =>
        sceneObject.Add<AgentObstacle>(obstacle => obstacle.radius = radius);

    /// <summary>Adds an attach point to an object.</summary>
    public static AttachPoint AddAttachPoint(SceneObject parent, string name, Vector3 position, float yaw = 0) =>
        parent.AddChild(name, position, new(0, yaw, 0)).Add<AttachPoint>();
}
