namespace Toybox;

/// <summary>Counts the touches of a <see cref="TouchFuzzer"/> on each object.</summary>
sealed class TouchStatistics
{
    readonly Dictionary<string, int> countsByName = [];
    readonly HashSet<string> touchableNames = [];

    // IDs of the fingers that were pressed in the last frame.
    readonly List<int> pressedIds = [];

    public int TouchCount { get; private set; }

    /// <summary>Number of touches of each object, by object name.</summary>
    public IReadOnlyDictionary<string, int> CountsByName => countsByName;

    /// <summary>Names of the objects that could have been touched but never were, in alphabetical order.</summary>
    public string[] NeverTouched => [.. touchableNames.Where(name => !countsByName.ContainsKey(name)).Order()];

    public void AddTouchable(SceneObject sceneObject) => touchableNames.Add(sceneObject.Name);

    /// <summary>Counts a new touch. The touched object is determined in the next frame, once the app has processed the touch.</summary>
    public void AddTouch(int fingerId)
    {
        TouchCount++;
        pressedIds.Add(fingerId);
    }

    /// <summary>Discards the touches of the last frame, because the app has cancelled them.</summary>
    public void DiscardLastTouches() => pressedIds.Clear();

    /// <summary>Determines which objects the touches of the last frame have hit, and counts them.</summary>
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
