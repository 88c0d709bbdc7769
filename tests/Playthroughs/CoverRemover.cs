namespace Toybox.Playthroughs;

/// <summary>Uncovers hidden objects by tapping and dragging away the objects in front of them, as a player would.</summary>
sealed class CoverRemover(TrialRun run)
{
    /// <summary>
    /// Drags away the object that covers a hidden object. If it cannot be dragged, taps it instead, which opens drawers and makes sleeping
    /// characters get up.
    /// </summary>
    public void Uncover(SceneObject hidden)
    {
        if (run.Navigator.TryMoveIntoView(hidden) || TryDragCoverAside(hidden)) return;
        if (ScreenAreas.GetArea(hidden) is not { } area || Visibility.FindListenerAt(area.Centre) is not { } listener) return;
        if (!run.Navigator.IsExit(listener)) run.TryTap(listener);
    }

    /// <summary>Drags away the object that covers a hidden object. Does nothing if no draggable object covers it.</summary>
    /// <returns>Whether an object was dragged.</returns>
    public bool TryDragCoverAside(SceneObject hidden)
    {
        if (Visibility.FindCover(hidden) is not { } cover) return false;
        DragAside(cover.Object, cover.Position);
        return true;
    }

    // Drags an object horizontally to a random position at a distance of at least a quarter of the screen width.
    void DragAside(SceneObject cover, Vector2 position)
    {
        float[] places = [.. new[] { .2f, .35f, .5f, .65f, .8f }.Select(static fraction => fraction * Screen.Width)
            .Where(x => MathF.Abs(x - position.X) > Screen.Width / 4)];
        var finger = run.PressAt(position).MoveTo(position with { X = places[run.Random.Next(places.Length)] });
        run.AddFrame($"Put aside: {cover.Name}", StoryboardFrame.Rank.Action);
        finger.Lift();
    }
}
