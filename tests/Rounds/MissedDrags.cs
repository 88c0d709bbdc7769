namespace Toybox.Rounds;

/// <summary>
/// Draws a finger sideways from all over the lower half of a place, wherever it gets hold of nothing. People and things stand there, so it
/// has missed one of them, and must not take the view along to the neighbour.
/// </summary>
static class MissedDrags
{
    const int Columns = 12;
    const int Rows = 6;

    // Of the picture's width: a strip at each side may turn the page, and so far the finger goes. Of the starts so many may leave the
    // place.
    const float EdgeWidth = .1f;
    const float DragDistance = .12f;
    const float MaxMissedFraction = .05f;

    public static void Check(TrialOptions setting)
    {
        using var run = new TrialRun(setting);
        run.Tour.Arrive();
        List<Vector2> turning = [];
        for (int i = 0; i < Columns * Rows && run.Tour.HasNeighbours; i++)
        {
            Vector2 fraction = new(float.Lerp(EdgeWidth, 1 - EdgeWidth, (i % Columns + .5f) / Columns), (i / Columns + .5f) / Rows / 2);
            if (TurnsPage(run, fraction * Screen.Size)) turning.Add(fraction);
        }
        if (turning.Count > MaxMissedFraction * Columns * Rows)
            throw run.Failure("A finger that misses everything takes the child to the next place from "
                + $"{string.Join(", ", turning.Select(static position => $"{position:F2}"))}.");
    }

    static bool TurnsPage(TrialRun run, Vector2 position)
    {
        const int Frames = 3;
        if (TransitionSystem.Instance.OrNull() is not { } pages
            || TouchTolerance.TargetAt(position)?.Get<SwipeSurface>() is null) return false;
        float before = pages.floatTransitionValue;
        float way = (position.X > Screen.Width / 2 ? -DragDistance : DragDistance) * Screen.Width;
        var finger = run.Press(position);
        for (int frame = 1; frame <= Frames; frame++) finger.StepToward(position + new Vector2(way * frame / Frames, 0));
        bool turns = pages.floatTransitionValue != before;
        // A finger that rests before it is lifted lets the view glide back.
        if (turns) run.Run(.2f);
        finger.Lift();
        if (turns) run.Run(1);
        return turns;
    }
}
