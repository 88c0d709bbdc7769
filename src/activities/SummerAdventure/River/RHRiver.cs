namespace Mobbi.SummerAdventure;

/// <summary>Carries one brick after the other past the child, from the left to the right.</summary>
sealed class RHRiver : Component
{
    /// <summary>Seconds from one end to the other.</summary>
    const float RiverFlowDuration = 30;

    /// <summary>
    /// Seconds between two bricks, and more where one of them is wider than so many units. After the last one it is the short time.
    /// ⧉3</summary>
    const float RespawnTimeSmallBrick = 3.4f;
    const float RespawnTimeLargeBrick = 4.5f;
    const float MinLargeWidth = 3.5f;

    /// <summary>
    /// Units that a brick drifts in that time, from a little beyond the left edge of the picture to far beyond the right one.
    /// ⧉2</summary>
    const float DriftDistance = 27;
    const float OffscreenMargin = 1.4f;

    /// <summary>Where bricks float: the height of their undersides, and their distance from the viewer.</summary>
    public Transform respawnPoint = null!;

    /// <summary>The child sits there: the brick that is nearest to it invites.</summary>
    public Transform timeoutPrefPos = null!;

    /// <summary>What drifts on the water.</summary>
    public SceneObject textureScroller = null!;

    public SA_SplashController splashController = null!;

    readonly List<RHKiroBrick> floatingBricks = [];
    RHHabitatPack pack = null!;
    Coroutine? flowing;
    float start;

    public IReadOnlyList<RHKiroBrick> FloatingBricks => floatingBricks;

    static RHSceneController Game => RHSceneController.Instance;

    public void StartRiver() => textureScroller.IsActive = true;

    public void SetupRiver(RHHabitatPack habitat)
    {
        CleanBricks();
        pack = habitat;
        start = Camera.For(this).LeftEdge(respawnPoint.Position, OffscreenMargin).X;
        Restart(ref flowing, RiverFlow());
    }

    public void CleanRiver()
    {
        CleanBricks();
        textureScroller.IsActive = false;
    }

    /// <summary>One of this width would be in or behind another there, or in the way of the next one that comes.</summary>
    public bool IsOccupied(Vector3 position, float width)
    {
        return Meets(respawnPoint.Position with { X = start }, MinLargeWidth)
            || floatingBricks.Exists(other => other.IsAlive() && Meets(other.Transform.Position, other.Width));

        bool Meets(Vector3 other, float otherWidth) =>
            MathF.Abs(other.X - position.X) < (otherWidth + width) / 2 && position.Z > other.Z - 2 * Grid.PegSpacing;
    }

    /// <summary>A brick drifts on from where it is.</summary>
    public void Float(RHKiroBrick brick)
    {
        // Those that have drifted out of sight are gone.
        floatingBricks.RemoveAll(static other => !other.IsAlive());
        floatingBricks.Add(brick);
        brick.OnDragBegin += HandleBrickDrag;
        brick.IsFloating = true;
        float end = start + DriftDistance;
        float progress = (end - brick.Transform.Position.X) / DriftDistance;
        brick.Transform.PunchRotation(new(0, 0, Chance.Range(4, 8)), RiverFlowDuration, 1);
        brick.RiverBobbing(respawnPoint.Position.Y);
        brick.Transform.MoveTo(RiverFlowDuration * progress, x: end).Eased(Ease.Linear).While(() => Game.IsActiveScene)
            .WhenDone(() => Arrive(brick));
    }

    /// <summary>The brick that is nearest to the child splashes and hops.</summary>
    public void HandleTimeout()
    {
        float here = timeoutPrefPos.Position.X;
        if (floatingBricks.Where(static brick => brick.IsAlive())
            .MinBy(brick => MathF.Abs(brick.Transform.Position.X - here)) is not { } near) return;
        Sound.Fire("default_prompt", Transform);
        splashController.SplashAt(near.Transform.Position with { X = near.Transform.Position.X + .5f, Y = .02f }, 1);
        near.WobbleTimeout();
    }

    IEnumerator<Wait> RiverFlow()
    {
        var bricks = pack.spawnableBricks;
        for (int index = 0; ; index = (index + 1) % bricks.Count)
        {
            // A bank that is full of bricks gets no more.
            if (!Game.building.IsBrickLimitReached())
                Float(bricks[index].Object.Copy(Transform, respawnPoint.Position with { X = start }, Angle.Euler(0, 0, -20), isActive: true)
                    .Require<RHKiroBrick>());
            bool isLarge = index + 1 < bricks.Count && MathF.Max(bricks[index].Width, bricks[index + 1].Width) > MinLargeWidth;
            yield return Wait.Seconds(isLarge ? RespawnTimeLargeBrick : RespawnTimeSmallBrick);
        }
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
        flowing?.Stop();
        foreach (var brick in floatingBricks)
        {
            if (!brick.IsAlive()) continue;
            Tweening.Kill(brick.Transform);
            brick.Object.Destroy();
        }
        floatingBricks.Clear();
    }
}
