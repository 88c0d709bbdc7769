namespace Mobbi.AirplaneAdventures;

/// <summary>Cloud carrying the next collectable star. It spawns ahead of the plane, and shrinks away when the star is collected.</summary>
sealed class SkyStar(StarController stars)
{
    const float xSpawnOffset = 15;
    const float minSpawnHeight = 6.5f;
    const float maxSpawnHeight = 25;

    /// <summary>Maximum height difference between the star and the plane when the star comes into view, in units.</summary>
    const float MaxHeightOffset = 5;

    Airplane Plane => stars.game.airplane;

    Camera Camera => stars.game.MainCam;

    Transform Cloud => stars.starCloudCollectable;

    /// <summary>Spawns the star off-screen, ahead of the plane.</summary>
    public void SpawnStar()
    {
        Vector3 position = new(0, GameRandom.Range(minSpawnHeight, maxSpawnHeight), StarController.zSpawnPosition);
        Cloud.Position = Plane.PlaneDirection > 0
            ? Camera.GetRightEdge(position, distance: xSpawnOffset) : Camera.GetLeftEdge(position, distance: xSpawnOffset);
        Cloud.LocalScale = new(StarController.collectableStarCloudScale);
        SetStarCollectable(true);
    }

    /// <summary>Moves the star closer to the plane's height, so that it scrolls into view. Called just before it appears.</summary>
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
