namespace Mobbi;

/// <summary>Shows one of several objects on a tile of scrolling scenery.</summary>
public class SceneryVariants : Component
{
    public SceneObject[] randomObjects = [];

    /// <summary>Whether one of the objects is always visible.</summary>
    public bool overrideEnabled;

    /// <summary>Hides the current object, and shows another random object.</summary>
    public void ShowAnother()
    {
        if (randomObjects.Length == 0) return;
        int next = GameRandom.Range(0, randomObjects.Length);
        if (randomObjects[next].IsActive) next = (next + 1) % randomObjects.Length;
        for (int i = 0; i < randomObjects.Length; i++) randomObjects[i].IsActive = i == next;
    }
}
