namespace Mobbi;

/// <summary>A spot on a scrolling tile that shows one of several things, and another one each time.</summary>
public class SceneryVariants : Component
{
    public SceneObject[] randomObjects = [];

    /// <summary>Whether the spot always shows something.</summary>
    public bool overrideEnabled;

    public void ShowAnother()
    {
        if (randomObjects.Length == 0) return;
        int next = Chance.Range(0, randomObjects.Length);
        if (randomObjects[next].IsActive) next = (next + 1) % randomObjects.Length;
        for (int i = 0; i < randomObjects.Length; i++) randomObjects[i].IsActive = i == next;
    }
}
