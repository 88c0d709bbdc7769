namespace Mobbi.AirplaneAdventures;

/// <summary>Places the cloud with the next star ahead of the plane, and makes it shrink when the star has been collected.</summary>
sealed class SkyStar(StarController stars)
{
    const float xSpawnOffset = 15;
    const float minSpawnHeight = 6.5f;
    const float maxSpawnHeight = 25;

    /// <summary>Maximum difference in height between the plane and a star that appears on the screen, in units.</summary>
    const float MaxHeightOffset = 5;

    Airplane Plane => stars.game.airplane;

    Camera Camera => stars.game.MainCam;

    Transform Cloud => stars.starCloudCollectable;

    /// <summary>Spawns the star off the screen, ahead of the plane.</summary>
    public void SpawnStar()
    {
        Vector3 position = new(0, GameRandom.Range(minSpawnHeight, maxSpawnHeight), StarController.zSpawnPosition);
        Cloud.Position = Plane.PlaneDirection > 0
            ? Camera.GetRightEdge(position, distance: xSpawnOffset) : Camera.GetLeftEdge(position, distance: xSpawnOffset);
        Cloud.LocalScale = new(StarController.collectableStarCloudScale);
        SetStarCollectable(true);
    }

    /// <summary>Moves the star closer to the height of the plane, so that it will be on the screen.</summary>
    public void MoveNearPlane()
    {
        float planeHeight = Plane.Transform.Position.Y;
        float min = MathF.Max(planeHeight - MaxHeightOffset, minSpawnHeight);
        float max = MathF.Max(planeHeight + MaxHeightOffset, min);
        Cloud.Position = Cloud.Position with { Y = Math.Clamp(Cloud.Position.Y, min, max) };
    }

    public void HideCollectableStarCloud()
    {
        const float Bounce = .4f;
        SetStarCollectable(false);
        stars.Over(1, t =>
        {
            float endScale = Bounce * TransformMath.GetHalfSine(t);
            Cloud.LocalScale = new(float.Lerp(StarController.collectableStarCloudScale, endScale, t));
        });
    }

    void SetStarCollectable(bool isCollectable)
    {
        stars.starCloudCollectableCollider.IsEnabled = isCollectable;
        stars.starCloudCollectableParticle.IsActive = isCollectable;
    }
}
