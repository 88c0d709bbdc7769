namespace Mobbi.WorldAnimals;

/// <summary>Removes bricks on the beach that are not attached to the sandcastle.</summary>
sealed class BrickRemoval(BucketBrickSpawner bucket)
{
    /// <summary>Depth to which unused bricks sink into the sand, in units.</summary>
    const float SinkDepth = 1.75f;

    /// <summary>Distance from <see cref="SinkDepth"/> at which a sinking brick is destroyed, in units.</summary>
    const float DespawnDistance = .25f;

    /// <summary>Coroutine that makes a brick sink into the sand and then removes it.</summary>
    public IEnumerator<Wait> Sink(Brick brick)
    {
        brick.SetCollidersActive(false);
        brick.Transform.Find(BucketBrickSpawner.TouchAreaName)?.Object.Destroy();
        brick.SetUpRigidbody(isKinematic: true);
        var end = brick.Transform.Position with { Y = bucket.interactionPlane.Y - SinkDepth };
        while (brick.IsAlive && Vector3.Distance(brick.Transform.Position, end) > DespawnDistance)
        {
            brick.Transform.Position = Vector3.Lerp(brick.Transform.Position, end, MathF.Min(Time.Delta * bucket.removeSpeed, 1));
            yield return Wait.NextFrame;
        }
        if (brick.IsAlive) RemoveUnlessAttached(brick);
    }

    /// <summary>
    /// Removes a brick unless it is attached to the sandcastle. If the player is holding it, it is removed only when released off-screen.
    /// </summary>
    public void RemoveUnlessAttached(Brick brick)
    {
        if (brick.IsAttached) return;
        bool isHeld = brick.TouchEventData is not null;
        if (isHeld) bucket.RunCoroutine(RemoveIfReleasedOffscreen(brick));
        else Remove(brick);
    }

    // Waits for the end of the drag, because the player may drag the brick back into view.
    IEnumerator<Wait> RemoveIfReleasedOffscreen(Brick brick)
    {
        while (brick is { IsAlive: true, TouchEventData: not null }) yield return Wait.NextFrame;
        if (brick.IsAlive && !brick.Require<Renderer>().IsVisible) RemoveUnlessAttached(brick);
    }

    void Remove(Brick brick)
    {
        foreach (var kid in bucket.Kids) kid.RemoveSnapPegs(brick.SnapPegs);
        BrickSystemManager.Instance.RemoveBrick(brick);
        brick.Object.Destroy();
    }
}
