namespace Mobbi.SummerAdventure;

/// <summary>River that carries bricks past the player, from left to right.</summary>
sealed class RHRiver : Component
{
    /// <summary>Time that a brick takes to drift the full length of the river, in seconds.</summary>
    public const float RiverFlowDuration = 30;

    /// <summary>
    /// Interval between two small bricks, in seconds. Also the pause after the last brick of a home, before the first one comes again.
    /// </summary>
    const float RespawnTimeSmallBrick = 3.4f;

    /// <summary>Interval between two bricks if at least one of them is large, in seconds.</summary>
    const float RespawnTimeLargeBrick = 4.5f;

    /// <summary>Width above which a brick counts as large, in units.</summary>
    internal const float MinLargeWidth = 3.5f;

    /// <summary>Distance that a brick drifts along the river, in units. Ends far beyond the right edge of the screen.</summary>
    const float DriftDistance = 27;

    /// <summary>
    /// Distance of the spawn point from the left edge of the screen, in units. Also hides the widest brick, which appears tilted.
    /// </summary>
    const float OffscreenMargin = 2.3f;

    /// <summary>Marker for the height and z coordinate of the floating bricks. They spawn off-screen to the left of it.</summary>
    public Transform respawnPoint = null!;

    /// <summary>Marker near the kid. The floating brick closest to it hops as a prompt for an idle player.</summary>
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

    /// <summary>Replaces all floating bricks and starts to bring the bricks of the given habitat.</summary>
    public void SetupRiver(RHHabitatPack habitat)
    {
        CleanBricks();
        pack = habitat;
        startX = Camera.GetCameraOf(this).GetLeftEdge(respawnPoint.Position, OffscreenMargin).X;
        Restart(ref flow, RiverFlow());
    }

    /// <summary>Removes all floating bricks and hides the foam.</summary>
    public void CleanRiver()
    {
        CleanBricks();
        textureScroller.IsActive = false;
    }

    /// <summary>
    /// Returns the free spot nearest to a position, either beside the other bricks or in front of them. It stays free, because all bricks
    /// drift at the same speed.
    /// </summary>
    /// <param name="width">Width of the brick, in units.</param>
    public Vector3 FindFreePositionNear(Vector3 position, float width) =>
        new FreePositionFinder(floatingBricks, SpawnPosition).FindFreePositionNear(position, width);

    /// <summary>Makes a brick drift to the right from its current position.</summary>
    public void Float(RHKiroBrick brick)
    {
        // Bricks that have left the screen are destroyed.
        floatingBricks.RemoveAll(static other => !other.IsAlive());
        floatingBricks.Add(brick);
        brick.OnDragBegin += HandleBrickDrag;
        brick.IsFloating = true;
        Drift(brick);
    }

    /// <summary>Prompts an idle player: the brick closest to the kid hops and splashes.</summary>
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
