namespace Toybox.Engine.Tests;

interface IGreets;

/// <summary>Test component with fields of various types, for checking how each of them is copied.</summary>
sealed class Greeter : Component, IGreets
{
    public Transform? hand;
    public List<Component> friends = [];
    public Dictionary<SceneObject, int> counts = [];
    public GenerationCounter generations = new();
    public string word = "hello";
    public int createdCount;

    public event Action? Greeted;

    public int GreetingCount { get; set; }

    public void CountGreeting() => GreetingCount++;

    public void Greet() => Greeted?.Invoke();

    protected override void OnCreated() => createdCount++;
}
