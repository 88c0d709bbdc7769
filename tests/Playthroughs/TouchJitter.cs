namespace Toybox.Playthroughs;

/// <summary>
/// Makes the touches of automated playthroughs as imprecise as those of small children. About one touch in four begins or ends beside its
/// target, by less than a fingertip, and about one tap in four is slow.
/// </summary>
sealed class TouchJitter(int seed)
{
    // Average number of touches for each imprecise touch.
    const int JitterInterval = 4;

    // Maximum distance between an imprecise touch and the edge of its target, as a fraction of Pointers.FingertipPixels.
    const float MaxOffset = .8f;

    // Step size of the search for the position of an imprecise touch, in pixels.
    const float Step = 4;

    // Minimum additional distance between an imprecise touch and all other objects, as a fraction of a fingertip. A closer touch would be
    // ambiguous.
    const float MinClearance = .25f;

    // Duration of a quick tap, in seconds.
    const float QuickTapSeconds = .08f;
    const float MinSlowTapSeconds = .5f;
    const float MaxSlowTapSeconds = 1;

    // Distance by which the finger slides during a slipping tap, as a fraction of the screen height.
    const float SlipDistance = .02f;

    readonly Random random = new(seed);
    PointerEvent? lastSlowTap;

    /// <summary>Whether all taps are slow.</summary>
    public bool IsSlow { get; init; }

    /// <summary>Whether the finger slides during each tap. These taps are otherwise precise and quick.</summary>
    public bool HasSlippingTaps { get; init; }

    /// <summary>Returns the position at which the finger touches an object, either on the object or beside it.</summary>
    /// <param name="position">Screen position on the object, in pixels.</param>
    public Vector2 ChoosePressPosition(SceneObject sceneObject, Vector2 position)
    {
        if (HasSlippingTaps || !RollForJitter()) return position;
        if (IsButton(HitTest.FindTopmost(position)) || !Visibility.IsVisibleAt(position, sceneObject)) return position;
        Vector2 direction = RandomDirection();
        float distance = MaxOffset * Pointers.FingertipPixels * random.NextSingle();
        var edge = FindEdge(sceneObject, position, direction);
        var jittered = edge + distance * direction;
        return IsNearest(jittered, sceneObject, distance + MinClearance * Pointers.FingertipPixels) ? jittered : position;
    }

    // Returns the first position in a direction at which an object is no longer visible.
    static Vector2 FindEdge(SceneObject sceneObject, Vector2 position, Vector2 direction)
    {
        Vector2 edge = position;
        while (Visibility.IsVisibleAt(edge, sceneObject)) edge += Step * direction;
        return edge;
    }

    /// <summary>
    /// Returns the duration of a tap, in seconds. After a slow tap, the next tap on the same object is quick, in case the object reacts to
    /// long presses or limits the duration of taps.
    /// </summary>
    public float ChooseTapDuration(PointerEvent touch)
    {
        bool isSlow = !HasSlippingTaps && !MustBeQuick(touch) && (IsSlow || RollForJitter());
        lastSlowTap = isSlow ? touch : null;
        return isSlow ? float.Lerp(MinSlowTapSeconds, MaxSlowTapSeconds, random.NextSingle()) : QuickTapSeconds;
    }

    /// <summary>Returns the movement of the finger during a tap, as a fraction of the screen height.</summary>
    public Vector2 ChooseSlip() => HasSlippingTaps ? SlipDistance * RandomDirection() : default;

    /// <summary>Returns the offset from the drop target at which a dragged object is released, in pixels.</summary>
    public Vector2 ChooseDropOffset()
    {
        if (!RollForJitter()) return default;
        return MaxOffset * Pointers.FingertipPixels * random.NextSingle() * RandomDirection();
    }

    bool MustBeQuick(PointerEvent touch)
    {
        bool isSecondTap = lastSlowTap is not null && lastSlowTap.FirstPress.Pressed == touch.Pressed;
        bool hasFailedBefore = lastSlowTap is { CanClick: false };
        return isSecondTap && (hasFailedBefore || MayHaveTimeLimit(touch.Pressed));
    }

    bool RollForJitter() => random.Next(JitterInterval) == 0;

    Vector2 RandomDirection() => Vector2.Transform(Vector2.UnitX, Matrix3x2.CreateRotation(random.NextSingle() * MathF.Tau));

    static bool MayHaveTimeLimit(SceneObject? sceneObject) =>
        sceneObject?.GetAll<IPointerUp>().Exists(static component => component is not (MobbiTouchInput or UiControl)) == true;

    // Whether a hit test has hit a button. Touches beside a button do not press it.
    static bool IsButton(in PointerHit? top) => top is { IsSolid: true, Shape: not UiGraphic { IsLoosePiece: true } };

    // Whether a screen position is beside all objects, and the given object is the only one within a radius.
    static bool IsNearest(Vector2 position, SceneObject sceneObject, float radius)
    {
        const int Directions = 16;
        if (!Screen.Contains(position) || !TouchTolerance.IsWorldBackdropOrEmpty(HitTest.FindTopmost(position))) return false;
        for (float distance = Step; distance < radius + Step; distance += Step)
            for (int i = 0; i < Directions; i++)
            {
                var direction = Vector2.Transform(Vector2.UnitX, Matrix3x2.CreateRotation(i * MathF.Tau / Directions));
                var point = position + distance * direction;
                bool isOtherObject = Screen.Contains(point) && !Visibility.ReceivesTouchAt(point, sceneObject)
                    && !TouchTolerance.IsWorldBackdropOrEmpty(HitTest.FindTopmost(point));
                if (isOtherObject) return false;
            }
        return true;
    }
}
