namespace Toybox;

/// <summary>Lists the on-screen objects that a <see cref="TouchFuzzer"/> can touch, and those among them that are moving.</summary>
sealed class FuzzTargets
{
    // Minimum movement between two searches at which an object counts as moving.
    const float MinMovementPixels = 2;

    readonly List<TouchTarget> toys = [];
    readonly List<TouchTarget> previousToys = [];
    readonly List<TouchTarget> uiElements = [];

    public int Count => toys.Count + uiElements.Count;

    public List<SceneObject> Moving { get; } = [];

    public TouchTarget this[int index] => index < toys.Count ? toys[index] : uiElements[index - toys.Count];

    /// <summary>
    /// Updates the lists of touchable and moving objects in the world. An object counts as moving if it has moved since the last update.
    /// </summary>
    public void FindToys()
    {
        previousToys.Clear();
        previousToys.AddRange(toys);
        TouchTargets.FindToys(toys);
        Moving.Clear();
        foreach (var (sceneObject, position) in toys)
        {
            bool hasMoved = previousToys.Exists(previous =>
                previous.Object == sceneObject && Vector2.Distance(previous.Position, position) > MinMovementPixels);
            if (hasMoved) Moving.Add(sceneObject);
        }
    }

    public void FindUiElements() => TouchTargets.FindUiTargets(uiElements);
}
