namespace Mobbi.SummerAdventure;

/// <summary>Brick that floats on the river. It splashes when tapped, and the player can drag it out of the water.</summary>
sealed class RHKiroBrick : KiroBrick
{
    /// <summary>Maximum duration of a touch for it to count as a tap, in seconds.</summary>
    const float TapTime = .5f;

    const float BobHeight = .2f;
    const float HopHeight = .3f;
    const float HopTime = .2f;
    const float DropTime = .15f;

    /// <summary>Z coordinate of the shore. Everything with a lower z coordinate is over the water.</summary>
    public const float ShoreZ = -3;

    /// <summary>
    /// Height of a floating brick on its way down the river, over normalised time (0 to 1). The brick bobs up and down 12 times.
    /// </summary>
    static readonly KeyframeCurve riverFlowCurve = CreateZigzag(strokes: 24, low: .1f, high: .9f);

    Tweener? bobbing;
    Coroutine? wobble;
    double pointerStartTime;

    /// <summary>Raised when the player starts to drag the brick.</summary>
    public event Action<RHKiroBrick>? OnDragBegin;

    public bool IsFloating { get; set; }

    /// <summary>Width of the brick, in units.</summary>
    public float Width => polygonCollider2d!.Corners.Max(static corner => corner.X) * 2;

    /// <summary>Whether a tap plays the default sound. False while the brick floats, because it splashes instead.</summary>
    protected override bool PlaysTapSound => !IsFloating;

    static RHSceneController Game => RHSceneController.Instance;

    /// <summary>Makes the brick bob up and down on the water.</summary>
    /// <param name="level">Lowest y coordinate of the brick.</param>
    public void RiverBobbing(float level)
    {
        bobbing?.Kill();
        bobbing = Transform.MoveTo(RHRiver.RiverFlowDuration, y: level + BobHeight).WithEase(riverFlowCurve);
    }

    /// <summary>Makes the brick hop twice as a prompt for the player.</summary>
    public void WobbleTimeout() => Restart(ref wobble, Wobble());

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        if (eventData == touchEventData) pointerStartTime = Time.Now;
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData) return;
        wobble?.Stop();
        if (IsFloating) SplashHere();
        OnDragBegin?.Invoke(this);
        Transform.SetParent(newParent: null, keepWorld: true);
        base.OnBeginDrag(eventData);
    }

    public override void OnPointerUp(PointerEvent? eventData)
    {
        if (eventData != touchEventData) return;
        if (IsFloating) HandleReleaseInWater();
        else HandleReleaseOnLand(eventData);
    }

    // The player only touched the brick, which continues to float.
    void HandleReleaseInWater()
    {
        touchEventData = null;
        if (Time.Now - pointerStartTime <= TapTime) SplashHere();
    }

    void HandleReleaseOnLand(PointerEvent? eventData)
    {
        base.OnPointerUp(eventData);
        if (!IsClicked && Transform.Position.Z < ShoreZ) FallIntoWater();
    }

    /// <summary>
    /// Limits the position of the dragged brick. Below floor level, moves the brick towards the camera instead of down, so that it stays
    /// under the pointer all the way to the water.
    /// </summary>
    protected override Vector3 ClampToDragArea(Vector3 point)
    {
        if (point.Y < floorLevel && Camera.Main is { } camera)
        {
            var cameraPosition = camera.Transform.Position;
            float fractionAboveFloor = (cameraPosition.Y - floorLevel) / (cameraPosition.Y - point.Y);
            point = Vector3.Lerp(cameraPosition, point, fractionAboveFloor) with { Y = floorLevel };
        }
        return base.ClampToDragArea(point);
    }

    /// <summary>Creates a zigzag curve that alternates between two values.</summary>
    /// <param name="strokes">Number of rises and falls in total.</param>
    static KeyframeCurve CreateZigzag(int strokes, float low, float high) =>
        new([.. Enumerable.Range(0, strokes + 1).Select(i => (i / (float)strokes, i % 2 == 0 ? low : high))]);

    void FallIntoWater()
    {
        Building.ReleaseBrick(this);
        rgdbody?.IsDynamic = false;
        Transform.SetParent(Game.river.Transform, keepWorld: true);
        Transform.Position = Game.river.FindFreePositionNear(Transform.Position, Width);
        SplashHere();
        Game.river.Float(this);
    }

    void SplashHere() => Game.river.splashController.SplashAt(Transform.Position with { Y = .05f }, 1);

    IEnumerator<Wait> Wobble()
    {
        float level = Transform.Position.Y;
        bobbing?.Kill();
        for (int hops = 2; hops > 0 && Game.IsActiveScene; hops--)
        {
            yield return Wait.For(Transform.MoveTo(HopTime, y: level + HopHeight).WithEase(Ease.OutBack));
            yield return Wait.For(Transform.MoveTo(DropTime, y: level));
        }
        Game.ResetTimeout();
        RiverBobbing(Game.river.respawnPoint.Position.Y);
    }
}
