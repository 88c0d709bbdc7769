namespace Mobbi.SummerAdventure;

/// <summary>Component for a brick that floats on the river. A tap makes it splash, and a drag takes it out of the water.</summary>
sealed class RHKiroBrick : KiroBrick
{
    /// <summary>Maximum duration of a touch that counts as a tap on the brick, in seconds.</summary>
    const float TapTime = .5f;

    const float BobHeight = .2f;
    const float HopHeight = .3f;
    const float HopTime = .2f;
    const float DropTime = .15f;

    /// <summary>Z coordinate of the river's shore. All points with a lower z coordinate are over the water.</summary>
    public const float ShoreZ = -3;

    /// <summary>Curve of a floating brick's height along its path down the river. The brick bobs up and down 12 times.</summary>
    static readonly KeyframeCurve riverFlowCurve = CreateZigzag(strokes: 24, low: .1f, high: .9f);

    Tweener? bobbing;
    Coroutine? wobble;
    double pointerStartTime;

    /// <summary>Raised when the player takes the brick out of the water or off the building.</summary>
    public event Action<RHKiroBrick>? OnDragBegin;

    public bool IsFloating { get; set; }

    /// <summary>Width of the brick, in units.</summary>
    public float Width => polygonCollider2d!.Corners.Max(static corner => corner.X) * 2;

    /// <summary>Whether a tap on the brick plays the usual sound. Floating bricks splash instead.</summary>
    protected override bool PlaysTapSound => !IsFloating;

    static RHSceneController Game => RHSceneController.Instance;

    /// <summary>Makes the brick bob up and down on the water.</summary>
    /// <param name="level">Minimum height of the brick's underside.</param>
    public void RiverBobbing(float level)
    {
        bobbing?.Kill();
        bobbing = Transform.MoveTo(RHRiver.RiverFlowDuration, y: level + BobHeight).WithEase(riverFlowCurve);
    }

    /// <summary>Makes the brick hop twice, to prompt the player.</summary>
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
    /// Moves the dragged brick towards the camera if the pointer is below the building, so that the brick stays under the pointer all the
    /// way down to the water.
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

    /// <summary>Creates a curve that alternately rises and falls between two values.</summary>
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
