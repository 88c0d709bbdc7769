namespace Mobbi.SummerAdventure;

/// <summary>A brick that the river brings. A tap makes it splash, and a finger takes it out.</summary>
sealed class RHKiroBrick : KiroBrick
{
    /// <summary>Seconds: a longer touch is no tap.</summary>
    const float TapTime = .5f;

    const float BobTime = 30;
    const float BobHeight = .2f;
    const float HopHeight = .3f;
    const float HopTime = .2f;
    const float DropTime = .15f;

    /// <summary>Towards the viewer of it there is only water.</summary>
    public const float ShoreZ = -3;

    /// <summary>No nearer to the bank is there room for one; and so near to the viewer it passes those that the river brings.⧉2</summary>
    const float FloatingZ = -4.2f;
    const float PassingZ = -6.3f;

    static readonly KeyCurve riverFlowCurve = new([.. Enumerable.Range(0, 25).Select(static i => (i / 24f, i % 2 == 0 ? .1f : .9f))]);

    Tweener? bobbing;
    Coroutine? wobble;
    double pointerStartTime;

    public event Action<RHKiroBrick>? OnDragBegin;

    public bool IsFloating { get; set; }

    /// <summary>Units from left to right.</summary>
    public float Width => polygonCollider2d!.Corners.Max(static corner => corner.X) * 2;

    /// <summary>In the water it splashes.</summary>
    protected override bool PlaysTapSound => !IsFloating;

    static RHSceneController Game => RHSceneController.Instance;

    /// <param name="level">Of its underside.</param>
    public void RiverBobbing(float level)
    {
        bobbing?.Kill();
        bobbing = Transform.MoveTo(BobTime, y: level + BobHeight).Eased(riverFlowCurve);
    }

    /// <summary>Hops twice, to be noticed.</summary>
    public void WobbleTimeout() => Restart(ref wobble, Wobble());

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        if (eventData != touchEventData) return;
        pointerStartTime = Time.Now;
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData) return;
        wobble?.Stop();
        if (IsFloating) SplashHere();
        OnDragBegin?.Invoke(this);
        Transform.SetParent(null, keepWorld: true);
        base.OnBeginDrag(eventData);
    }

    public override void OnPointerUp(PointerEvent? eventData)
    {
        if (eventData != touchEventData) return;
        if (!IsFloating)
        {
            base.OnPointerUp(eventData);
            if (!IsClicked && Transform.Position.Z < ShoreZ) FallIntoWater();
            return;
        }
        // It was only touched, and drifts on.
        touchEventData = null;
        if (Time.Now - pointerStartTime <= TapTime) SplashHere();
    }

    /// <summary>Where a finger points below the building, the brick comes nearer: it stays under the finger down to the water.</summary>
    protected override Vector3 ClampToReach(Vector3 point)
    {
        if (point.Y < floorLevel && Camera.Main is { } camera)
        {
            var from = camera.Transform.Position;
            point = Vector3.Lerp(from, point, (from.Y - floorLevel) / (from.Y - point.Y)) with { Y = floorLevel };
        }
        return base.ClampToReach(point);
    }

    // What went into the water drifts on.
    void FallIntoWater()
    {
        Building.ReleaseBrick(this);
        rgdbody?.IsDynamic = false;
        Transform.SetParent(Game.river.Transform, keepWorld: true);
        Transform.Position = FreeWaterNear(Transform.Position);
        SplashHere();
        Game.river.Float(this);
    }

    // All drift equally fast: where it meets none now, it never will. Best right there, if need be before the others, or else beside them.
    Vector3 FreeWaterNear(Vector3 position)
    {
        const float Step = .2f;
        for (int i = 0; ; i++)
            foreach (float depth in (ReadOnlySpan<float>)[MathF.Min(position.Z, FloatingZ), PassingZ])
            {
                Vector3 water = new(position.X + (i % 2 == 0 ? i : -i) * Step, Game.river.respawnPoint.Position.Y, depth);
                if (!Game.river.IsOccupied(water, Width)) return water;
            }
    }

    void SplashHere() => Game.river.splashController.SplashAt(Transform.Position with { Y = .05f }, 1);

    IEnumerator<Wait> Wobble()
    {
        float level = Transform.Position.Y;
        bobbing?.Kill();
        for (int hops = 2; hops > 0 && Game.IsActiveScene; hops--)
        {
            yield return Wait.For(Transform.MoveTo(HopTime, y: level + HopHeight).Eased(Ease.OutBack));
            yield return Wait.For(Transform.MoveTo(DropTime, y: level));
        }
        Game.ResetTimeout();
        RiverBobbing(Game.river.respawnPoint.Position.Y);
    }
}
