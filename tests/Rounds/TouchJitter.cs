namespace Toybox.Rounds;

/// <summary>
/// Every few touches a small hand comes down beside a thing, or lets go beside the place that it was brought to: by less than a fingertip.
/// Or it rests on what it taps. None of that must make a difference.
/// </summary>
sealed class TouchJitter(int seed)
{
    const int JitterInterval = 4;

    // Of a fingertip.
    const float MaxOffset = .8f;

    // Pixels between two looks for the edge of a thing.
    const float Step = 4;

    // Fingertips by which every other thing is further away: no hand can choose between two that are equally near.
    const float Clear = .25f;

    // Seconds for which a finger stays on what it taps.
    const float QuickTapSeconds = .08f;
    const float Slow = .5f;
    const float SlowestTapSeconds = 1;

    readonly Random random = new(seed);
    PointerEvent? slow;

    /// <summary>It always rests, as the smallest do.</summary>
    public bool IsSlow { get; init; }

    /// <summary>From the spot on a thing that a finger goes for to the one where it comes down.</summary>
    public Vector2 Press(SceneObject sceneObject, Vector2 position)
    {
        if (random.Next(JitterInterval) > 0 || IsButton(HitTest.Top(position))
            || !Visibility.IsVisibleAt(position, sceneObject)) return position;
        Vector2 offset = RandomDirection();
        Vector2 edge = position;
        float sideOffset = MaxOffset * Pointers.Fingertip * random.NextSingle();
        while (Visibility.IsVisibleAt(edge, sceneObject)) edge += Step * offset;
        var miss = edge + sideOffset * offset;
        return IsClear(miss, sideOffset + Clear * Pointers.Fingertip, sceneObject) ? miss : position;
    }

    /// <summary>
    /// For how long a finger that has come down rests, to tap. What has answered a slow press in another way, or may have a time limit of
    /// its own, gets a quick one the next time.
    /// </summary>
    public float Rest(PointerEvent touch)
    {
        bool hurries = slow is not null && slow.First.Pressed == touch.Pressed && (!slow.CanClick || TimesFingers(touch.Pressed));
        slow = !hurries && (IsSlow || random.Next(JitterInterval) == 0) ? touch : null;
        return slow is null ? QuickTapSeconds : float.Lerp(Slow, SlowestTapSeconds, random.NextSingle());
    }

    /// <summary>How far beside its goal a thing is let go.</summary>
    public Vector2 Drop() =>
        random.Next(JitterInterval) > 0 ? default : MaxOffset * Pointers.Fingertip * random.NextSingle() * RandomDirection();

    Vector2 RandomDirection() => Vector2.Transform(Vector2.UnitX, Matrix3x2.CreateRotation(random.NextSingle() * MathF.Tau));

    static bool TimesFingers(SceneObject? sceneObject) =>
        sceneObject?.GetAll<IPointerUp>().Exists(static part => part is not (MobbiTouchInput or UiControl)) == true;

    // A finger beside one shall not press it.
    static bool IsButton(in PointerHit? top) => top is { IsSolid: true, Shape: not UiGraphic { IsLoosePiece: true } };

    // Nothing lies there, and nothing else is as near.
    static bool IsClear(Vector2 position, float radius, SceneObject sceneObject)
    {
        if (!TouchTargets.IsInside(position) || !TouchTolerance.IsWorldBackdrop(HitTest.Top(position))) return false;
        for (float away = Step; away < radius + Step; away += Step)
            for (int turn = 0; turn < 16; turn++)
            {
                var near = position + away * Vector2.Transform(Vector2.UnitX, Matrix3x2.CreateRotation(turn * MathF.Tau / 16));
                if (TouchTargets.IsInside(near) && !Visibility.ReceivesTouchAt(near, sceneObject)
                    && !TouchTolerance.IsWorldBackdrop(HitTest.Top(near)))
                    return false;
            }
        return true;
    }
}
