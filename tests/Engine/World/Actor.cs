namespace Toybox.Engine.Tests;

/// <summary>Test component that runs coroutines and records their steps.</summary>
sealed class Actor : Component
{
    public readonly List<string> events = [];

    public static Actor AddToNewWorld()
    {
        World.Start();
        return new SceneObject(name: "Actor").Add<Actor>();
    }

    public IEnumerator<Wait> LogAfter(Wait wait, string word)
    {
        yield return wait;
        events.Add(word);
    }
}
