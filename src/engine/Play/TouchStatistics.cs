namespace Toybox;

/// <summary>Counts which objects the touches of a <see cref="TouchFuzzer"/> reach.</summary>
sealed class TouchStatistics
{
    readonly Dictionary<string, int> countsByName = [];
    readonly HashSet<string> touchableNames = [];

    // IDs of the fingers that were pressed in the last frame.
    readonly List<int> pressedIds = [];

    public int TouchCount { get; private set; }

    /// <summary>Number of touches by object name.</summary>
    public IReadOnlyDictionary<string, int> CountsByName => countsByName;

    /// <summary>Names of all objects that have been touchable, but have never been reached by a touch.</summary>
    public string[] NeverTouched => [.. touchableNames.Where(name => !countsByName.ContainsKey(name)).Order()];

    public void AddTouchable(SceneObject sceneObject) => touchableNames.Add(sceneObject.Name);

    /// <summary>Records that a finger has been pressed. The app handles the touch in the next step.</summary>
    public void AddTouch(int fingerId)
    {
        TouchCount++;
        pressedIds.Add(fingerId);
    }

    /// <summary>Forgets the touches of the last frame, which the app has cancelled.</summary>
    public void DiscardLastTouches() => pressedIds.Clear();

    /// <summary>Counts the objects that were reached by the touches of the last frame.</summary>
    public void CountReachedObjects()
    {
        foreach (int id in pressedIds)
            foreach (var pointer in Pointers.Fingers)
            {
                if (pointer.Id != id) continue;
                var sceneObject = pointer.Pressed ?? pointer.Dragged;
                Count(sceneObject);
                // An object that only handles clicks is not the pressed one: the press goes to one of its ancestors.
                if (pointer.Clickable != sceneObject) Count(pointer.Clickable);
            }
        pressedIds.Clear();
    }

    void Count(SceneObject? sceneObject)
    {
        if (sceneObject is not null) countsByName[sceneObject.Name] = countsByName.GetValueOrDefault(sceneObject.Name) + 1;
    }
}
