namespace Mobbi.SummerAdventure;

/// <summary>Component for a river that carries bricks past the player, from left to right.</summary>
sealed class RHRiver : Component
{
    /// <summary>Time that a brick takes to float from the start to the end of the river, in seconds.</summary>
    public const float RiverFlowDuration = 30;

    /// <summary>
    /// Interval between two small bricks on the river, in seconds. Also the delay after the last brick of a home before its first brick
    /// floats past again.
    /// </summary>
    const float RespawnTimeSmallBrick = 3.4f;

    /// <summary>Interval between two bricks on the river if at least one of them is large, in seconds.</summary>
    const float RespawnTimeLargeBrick = 4.5f;

    /// <summary>Width above which a floating brick counts as large, in units.</summary>
    internal const float MinLargeWidth = 3.5f;

    /// <summary>Distance that a brick floats along the river, in units. The end is far beyond the right edge of the screen.</summary>
    const float DriftDistance = 27;

    /// <summary>Distance between the left edge of the screen and the position at which bricks appear, in units.</summary>
    const float OffscreenMargin = 1.4f;

    /// <summary>Spawn point of the bricks, which defines the height and the z coordinate at which they float.</summary>
    public Transform respawnPoint = null!;

    /// <summary>Position near the child. The floating brick that is closest to it hops to prompt the player.</summary>
    public Transform timeoutPrefPos = null!;

    /// <summary>Foam that drifts on the river.</summary>
    public SceneObject textureScroller = null!;

    public SA_SplashController splashController = null!;

    readonly List<RHKiroBrick> floatingBricks = [];
    RHHabitatPack pack = null!;
    Coroutine? flow;
    // X coordinate at which floating bricks appear.
    float startX;

    public IReadOnlyList<RHKiroBrick> FloatingBricks => floatingBricks;

    Vector3 SpawnPosition => respawnPoint.Position with { X = startX };

    static RHSceneController Game => RHSceneController.Instance;

    public void StartRiver() => textureScroller.IsActive = true;

    /// <summary>Makes the river bring the bricks of a habitat, in place of all previous bricks.</summary>
    public void SetupRiver(RHHabitatPack habitat)
    {
        CleanBricks();
        pack = habitat;
        startX = Camera.GetCameraOf(this).GetLeftEdge(respawnPoint.Position, OffscreenMargin).X;
        Restart(ref flow, RiverFlow());
    }

    /// <summary>Removes all bricks and the foam from the river.</summary>
    public void CleanRiver()
    {
        CleanBricks();
        textureScroller.IsActive = false;
    }

    /// <summary>
    /// Returns the free position for a brick that is nearest to the given position, in front of the other bricks or beside them. The
    /// position stays free, because all bricks float at the same speed.
    /// </summary>
    public Vector3 FindFreePositionNear(Vector3 position, float width) =>
        new FreePositionFinder(floatingBricks, SpawnPosition).FindFreePositionNear(position, width);

    /// <summary>Makes a brick float to the right from its current position.</summary>
    public void Float(RHKiroBrick brick)
    {
        // Bricks that have left the screen are destroyed.
        floatingBricks.RemoveAll(static other => !other.IsAlive());
        floatingBricks.Add(brick);
        brick.OnDragBegin += HandleBrickDrag;
        brick.IsFloating = true;
        Drift(brick);
    }

    /// <summary>Called when the player has been idle for a while: makes the brick closest to the child hop and splash.</summary>
    public void HandleTimeout()
    {
        const float SplashOffsetX = .5f, WaterHeight = .02f;
        float childX = timeoutPrefPos.Position.X;
        var closest = floatingBricks.Where(static brick => brick.IsAlive()).MinBy(brick => MathF.Abs(brick.Transform.Position.X - childX));
        if (closest is null) return;
        Sound.RaiseEvent("default_prompt", Transform);
        var position = closest.Transform.Position;
        splashController.SplashAt(new(position.X + SplashOffsetX, WaterHeight, position.Z), 1);
        closest.WobbleTimeout();
    }

    void Drift(RHKiroBrick brick)
    {
        float endX = startX + DriftDistance;
        float remainingFraction = (endX - brick.Transform.Position.X) / DriftDistance;
        brick.Transform.PunchRotation(new(0, 0, GameRandom.Range(4, 8)), RiverFlowDuration, vibrato: 1);
        brick.RiverBobbing(respawnPoint.Position.Y);
        brick.Transform.MoveTo(RiverFlowDuration * remainingFraction, x: endX).WithEase(Ease.Linear).While(() => Game.IsActiveScene)
            .WhenDone(() => Arrive(brick));
    }

    IEnumerator<Wait> RiverFlow()
    {
        var bricks = pack.spawnableBricks;
        for (int index = 0; ; index = (index + 1) % bricks.Count)
        {
            if (!Game.building.IsBrickLimitReached()) Float(Spawn(bricks[index]));
            bool needsMoreRoom = index + 1 < bricks.Count && (IsLarge(bricks[index]) || IsLarge(bricks[index + 1]));
            yield return Wait.Seconds(needsMoreRoom ? RespawnTimeLargeBrick : RespawnTimeSmallBrick);
        }

        static bool IsLarge(RHKiroBrick brick) => brick.Width > MinLargeWidth;
    }

    RHKiroBrick Spawn(RHKiroBrick template)
    {
        const float Tilt = -20;
        return template.Object.Copy(Transform, SpawnPosition, Angle.Euler(0, 0, Tilt), isActive: true).Require<RHKiroBrick>();
    }

    void HandleBrickDrag(RHKiroBrick brick) => RemoveBrick(brick);

    void Arrive(RHKiroBrick brick)
    {
        RemoveBrick(brick);
        brick.Object.Destroy();
    }

    void RemoveBrick(RHKiroBrick brick)
    {
        floatingBricks.Remove(brick);
        brick.OnDragBegin -= HandleBrickDrag;
        brick.IsFloating = false;
        Tweening.Kill(brick.Transform);
    }

    void CleanBricks()
    {
        flow?.Stop();
        foreach (var brick in floatingBricks)
        {
            if (!brick.IsAlive()) continue;
            Tweening.Kill(brick.Transform);
            brick.Object.Destroy();
        }
        floatingBricks.Clear();
    }
}
