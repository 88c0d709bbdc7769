namespace Mobbi.BeeKeeping;

/// <summary>Sparkles that fly from the bee to a landing point, to show the player where to steer the bee.</summary>
sealed class BeeHint(SceneController_BFLY meadow)
{
    const float Seconds = 1.6f;

    /// <summary>Maximum horizontal distance that the sparkles fly, in units. Keeps them on the screen.</summary>
    const float MaxDistance = 4.5f;

    Coroutine? flight;

    public void Show(Transform target) =>
        meadow.Over(ref flight, Seconds, progress => MoveSparkles(target.Position, progress), onComplete: End);

    void MoveSparkles(Vector3 target, float progress)
    {
        meadow.hintParticles.Object.IsActive = true;
        var start = meadow.bee.Transform.Position.Add(y: 1, z: -.5f);
        var offset = target.Add(z: -.5f) - start;
        offset.X = Math.Clamp(offset.X, -MaxDistance, MaxDistance);
        meadow.hintParticles.Transform.Position = Curves.GetThrowPosition(start, start + offset, height: 1, progress);
    }

    public void End()
    {
        flight?.Stop();
        meadow.hintParticles.Object.IsActive = false;
    }
}
