namespace Mobbi;

/// <summary>Shows one of several variants of an object on a scrolling tile.</summary>
public class SceneryVariants : Component
{
    public SceneObject[] randomObjects = [];

    /// <summary>Whether one of the object's variants is always visible. If false, the object may be hidden.</summary>
    public bool overrideEnabled;

    /// <summary>Hides the current variant of the object, and shows another one at random.</summary>
    public void ShowRandomVariant()
    {
        if (randomObjects.Length == 0) return;
        int next = GameRandom.Range(0, randomObjects.Length);
        if (randomObjects[next].IsActive) next = (next + 1) % randomObjects.Length;
        for (int i = 0; i < randomObjects.Length; i++) randomObjects[i].IsActive = i == next;
    }
}
