namespace Mobbi.FireRescue;

/// <summary>Converts the pointer position to a target position for the helicopter's water hose.</summary>
sealed class WaterAim(Camera camera, Transform ground)
{
    /// <summary>Maximum distance at which the hose snaps from the pointer to a water target, in units.</summary>
    const float SnapDistance = 1.35f;

    readonly Plane backgroundPlane = DragPlane.CreateThrough(HelicopterController.Instance.Transform.Position);

    /// <summary>Returns the position of a water target near the pointer, or else the world position under the pointer.</summary>
    public Vector3 GetPosition(PointerEvent pointer)
    {
        var position = GetPositionUnder(pointer);
        if (FindWaterTarget(position) is not { } target) return position;
        bool isFigure = target.Get<MobbiTottle>() is not null;
        return isFigure ? GetAimPosition(target.Position) : target.Position;
    }

    Vector3 GetPositionUnder(PointerEvent pointer)
    {
        var backgroundPoint = backgroundPlane.GetPointUnder(pointer, camera) ?? Vector3.Zero;
        var groundPlane = new Plane(Vector3.UnitY, -ground.Position.Y);
        if (groundPlane.GetPointUnder(pointer, camera) is not { } groundPoint) return backgroundPoint;
        bool isGroundInFront = groundPoint.Z < backgroundPoint.Z;
        return isGroundInFront ? groundPoint : backgroundPoint;
    }

    static Transform? FindWaterTarget(Vector3 position)
    {
        Transform? nearest = null;
        float minDistance = SnapDistance;
        foreach (var target in HelicopterHighSceneController.Instance!.ActiveMission?.waterTargets ?? [])
        {
            float distance = Vector2.Distance(target.Position.AsVector2(), position.AsVector2());
            if (distance < minDistance)
            {
                nearest = target;
                minDistance = distance;
            }
        }
        return nearest;
    }

    // Returns the position at which the hose aims for a figure. It is higher for figures that are further away from the camera.
    static Vector3 GetAimPosition(Vector3 figurePosition)
    {
        const float FarDepth = 1.5f;
        const float NearDepth = 4;
        float nearness = (Math.Clamp(MathF.Abs(figurePosition.Z), FarDepth, NearDepth) - FarDepth) / (NearDepth - FarDepth);
        return figurePosition.Add(y: (1 - nearness) * .5f + .15f);
    }
}
