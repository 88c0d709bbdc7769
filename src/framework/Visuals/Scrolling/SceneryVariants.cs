namespace Mobbi;

/// <summary>Scenery object on a scrolling tile that shows one of several variants at random.</summary>
public class SceneryVariants : Component
{
    public SceneObject[] randomObjects = [];

    /// <summary>Whether the object is always visible. If false, the tile may hide it at random.</summary>
    public bool overrideEnabled;

    /// <summary>Replaces the current variant with another random one.</summary>
    public void ShowRandomVariant()
    {
        if (randomObjects.Length == 0) return;
        int next = GameRandom.Range(0, randomObjects.Length);
        if (randomObjects[next].IsActive) next = (next + 1) % randomObjects.Length;
        for (int i = 0; i < randomObjects.Length; i++) randomObjects[i].IsActive = i == next;
    }
}
