namespace Toybox.Playthroughs;

/// <summary>Tappable object, with a screen position at which it receives touches.</summary>
readonly record struct TapTarget(SceneObject Object, Vector2 Position, bool IsDisabled)
{
    // Number of rows in the grid of screen positions at which the test looks for objects. An object that covers only a single position is
    // too small to be tapped.
    const int GridRows = 36;

    /// <summary>
    /// Returns all tappable objects on the screen. Each position is the touchable point nearest to the centre of the object's visible area.
    /// </summary>
    public static IEnumerable<TapTarget> FindAll(SceneNavigator navigator)
    {
        foreach (var positions in GroupHitsByTarget(navigator))
        {
            var target = positions.Key;
            if (positions.Count() < 2) continue;
            var centre = positions.Aggregate(static (sum, position) => sum + position) / positions.Count();
            var nearest = positions.MinBy(position => Vector2.DistanceSquared(position, centre));
            yield return new(target, nearest, HasDisabledInput(target));
        }
    }

    // Returns the screen positions of a grid at which each object receives taps.
    static IEnumerable<IGrouping<SceneObject, Vector2>> GroupHitsByTarget(SceneNavigator navigator)
    {
        float cellSize = Screen.Height / (float)GridRows;
        int columns = (int)(Screen.Width / cellSize);
        return from row in Enumerable.Range(0, GridRows)
               from column in Enumerable.Range(0, columns)
               let position = new Vector2(column + .5f, row + .5f) * cellSize
               let target = Visibility.FindListenerAt(position)
               where target is not null && IsTappable(target) && !navigator.IsExit(target)
               group position by target;
    }

    // Scroll views and panels only react to drags.
    static bool IsTappable(SceneObject sceneObject) => !Pointers.IsBackdrop(sceneObject) && sceneObject.Get<UiScrollView>() is null
        && sceneObject.GetAll<IPointerListener>().Exists(static listener => listener is IPointerDown or IPointerClick or IPointerUp);

    static bool HasDisabledInput(SceneObject sceneObject) => sceneObject.Get<UiControl>() is { CanInteract: false }
        || sceneObject.Get<MobbiTouchInput>() is { IsTappable: false, IsLongPressable: false, IsDraggable: false, IsSwipeable: false };
}
