namespace Mobbi.SummerAdventure;

/// <summary>Component for a brick that floats on the river. A tap makes it splash, and a drag takes it out of the water.</summary>
sealed class RHKiroBrick : KiroBrick
{
    /// <summary>Maximum duration of a touch that counts as a tap on the brick, in seconds.</summary>
    const float TapTime = .5f;

    /// <summary>Duration of the brick's bobbing animation, in seconds. Equal to the time a brick takes to float past.</summary>
    const float BobTime = 30;

    const float BobHeight = .2f;
    const float HopHeight = .3f;
    const float HopTime = .2f;
    const float DropTime = .15f;

    /// <summary>Z coordinate of the river's shore. All points with a lower z coordinate are over the water.</summary>
    public const float ShoreZ = -3;

    /// <summary>Maximum z coordinate of a brick that the player drops into the river, so that it does not touch the bank.</summary>
    const float FloatingZ = -4.2f;

    /// <summary>Z coordinate of a dropped brick that floats in front of the other bricks.</summary>
    const float PassingZ = -6.3f;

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
        bobbing = Transform.MoveTo(BobTime, y: level + BobHeight).WithEase(riverFlowCurve);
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
        if (!IsFloating)
        {
            base.OnPointerUp(eventData);
            if (!IsClicked && Transform.Position.Z < ShoreZ) FallIntoWater();
            return;
        }
        // The player only touched the brick, which continues to float.
        touchEventData = null;
        if (Time.Now - pointerStartTime <= TapTime) SplashHere();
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
        Transform.Position = FindFreeWaterNear(Transform.Position);
        SplashHere();
        Game.river.Float(this);
    }

    // Returns the nearest free position on the river, in front of the other bricks or beside them. The position stays free, because all
    // bricks float at the same speed.
    Vector3 FindFreeWaterNear(Vector3 position)
    {
        const float Step = .2f;
        for (int i = 0; ; i++)
        {
            // Try positions alternately on the left and on the right, with increasing distance.
            float x = position.X + (i % 2 == 0 ? i : -i) * Step;
            foreach (float z in (ReadOnlySpan<float>)[MathF.Min(position.Z, FloatingZ), PassingZ])
            {
                Vector3 candidate = new(x, Game.river.respawnPoint.Position.Y, z);
                if (!Game.river.IsOccupied(candidate, Width)) return candidate;
            }
        }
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
