namespace Mobbi.ConstructionSite;

/// <summary>Finds the loose brick that the player is aiming at with the crane's hook.</summary>
static class HookTarget
{
    /// <summary>Search radius for loose bricks, as seen from the camera, in units at the depth of the building.</summary>
    const float Range = 2;

    /// <summary>Returns the loose brick closest to a point, as seen from the camera, or null if none is within range.</summary>
    public static BuildItKiroBrick? Find(Vector3 searchPoint, Camera camera)
    {
        if (BuildItController.Instance.ActiveBuild is not { } house || house.TappedBlock.IsAlive()) return null;
        var eye = camera.Transform.Position;
        var projectedSearchPoint = ProjectToBuildingPlane(searchPoint, eye);
        var looseBricks = house.buildComponenets.OfType<BuildItKiroBrick>().Where(static brick => brick.CanBeHooked);
        var closestBrick = looseBricks.MinBy(GetDistance);
        return closestBrick is not null && GetDistance(closestBrick) < Range ? closestBrick : null;

        float GetDistance(BuildItKiroBrick brick) => MathF.Min(GetDistanceTo(brick.hookPoint), GetDistanceTo(brick.Transform));

        float GetDistanceTo(Transform target) => Vector3.Distance(ProjectToBuildingPlane(target.Position, eye), projectedSearchPoint);
    }

    /// <summary>Projects a point onto the plane of the building, along the line of sight from the camera.</summary>
    static Vector3 ProjectToBuildingPlane(Vector3 point, Vector3 eye)
    {
        float progress = (BrickBuilding.Instance.Transform.Position.Z - eye.Z) / (point.Z - eye.Z);
        return Vector3.Lerp(eye, point, progress);
    }
}
