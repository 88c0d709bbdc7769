namespace Toybox.Playthroughs;

/// <summary>
/// Checks that drags on the background do not switch to another scene if they start in the lower half of the screen. Characters and props
/// stand there, so the player probably tried to drag one of them.
/// </summary>
static class MissedDragCheck
{
    // Size of the grid of positions at which the tested drags start.
    const int Columns = 12;
    const int Rows = 6;

    // Width of the areas at the left and right edge in which drags may switch to another scene, as a fraction of the screen width.
    const float EdgeWidth = .1f;

    // Length of each drag, as a fraction of the screen width.
    const float DragDistance = .12f;

    // Maximum fraction of the tested drags that are allowed to move the view.
    const float MaxMovingFraction = .05f;

    public static void Check(TrialOptions options)
    {
        using var run = new TrialRun(options);
        run.Navigator.Arrive();
        if (!run.Navigator.HasNeighbours) return;
        List<Vector2> movingStarts = [.. GetStarts().Where(start => TryDrag(run, start * Screen.Size))];
        if (movingStarts.Count <= MaxMovingFraction * Columns * Rows) return;
        string positions = string.Join(", ", movingStarts.Select(static position => $"{position:F2}"));
        throw run.Failure($"Drags that miss all objects lead to the next scene. They start at {positions}.");
    }

    // Returns a grid of positions in the lower half of the screen, as fractions of the screen size.
    static IEnumerable<Vector2> GetStarts()
    {
        const float TestedHeight = .5f;
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
            {
                float x = float.Lerp(EdgeWidth, 1 - EdgeWidth, (column + .5f) / Columns);
                yield return new(x, TestedHeight * ((row + .5f) / Rows));
            }
    }

    // Drags the background towards the middle of the screen, and returns whether the view has moved. Has no effect if there is an object at
    // the start position.
    static bool TryDrag(TrialRun run, Vector2 position)
    {
        const int Frames = 3;
        if (TransitionSystem.Instance.AliveOrNull() is not { } transitions) return false;
        if (TouchTolerance.FindPressTarget(position)?.Get<SwipeSurface>() is null) return false;
        float oldView = transitions.floatTransitionValue;
        float distance = (position.X > Screen.Width / 2 ? -DragDistance : DragDistance) * Screen.Width;
        var finger = run.Press(position);
        for (int frame = 1; frame <= Frames; frame++) finger.StepToward(position + new Vector2(distance * frame / Frames, 0));
        bool hasMoved = transitions.floatTransitionValue != oldView;
        // The view returns to the scene if the finger pauses before it is lifted.
        if (hasMoved) run.Simulate(.2f);
        finger.Lift();
        if (hasMoved) run.Simulate(1);
        return hasMoved;
    }
}
