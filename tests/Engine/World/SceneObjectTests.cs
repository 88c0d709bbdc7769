namespace Toybox.Engine.Tests;

public sealed class SceneObjectTests
{
    interface IGreets;

    /// <summary>Test component with fields of various types, to check how each of them is copied.</summary>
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

    public SceneObjectTests() => World.Start();

    [Fact]
    public void Destroyed_objects_count_as_missing_from_the_end_of_the_frame()
    {
        var sceneObject = new SceneObject(name: "Parent");
        IGreets greeter = sceneObject.Add<Greeter>();
        object child = sceneObject.AddChild("Child");
        sceneObject.Destroy();
        Assert.True(greeter.IsAlive());

        World.Step();
        Assert.False(greeter.IsAlive());
        Assert.False(child.IsAlive());
        Assert.Null(greeter.AliveOrNull());
        Assert.Null(Scenes.FindFirst<IGreets>());
    }

    [Fact]
    public void Setting_the_parent_keeps_the_world_transform_or_the_local_values()
    {
        var parent = new SceneObject(name: "Parent").Transform;
        parent.SetLocalTransform(new(1, 2, 3), Angle.Euler(0, 90, 0), new(2));
        var child = new SceneObject(name: "Child").Transform;
        child.SetLocalTransform(new(5, 0, 0), Angle.Euler(0, 30, 0), Vector3.One);

        child.Parent = parent;
        AssertNear(new(5, 0, 0), child.Position);
        AssertNear(new(0, 30, 0), child.EulerAngles);
        AssertNear(Vector3.One, child.Scale);

        child.SetParent(newParent: null, keepWorld: true);
        child.SetParent(parent, keepWorld: false);
        AssertNear(new(1, 2, 3 - 10), child.Position);
        AssertNear(new(0, 120, 0), child.EulerAngles);
    }

    [Fact]
    public void Object_cannot_become_a_child_of_its_own_child()
    {
        var parent = new SceneObject(name: "Parent").Transform;
        var child = new SceneObject(name: "Child", parent).Transform;

        parent.SetParent(child, keepWorld: true);

        Assert.Null(parent.Parent);
    }

    [Fact]
    public void Inactive_objects_are_created_when_they_are_first_activated()
    {
        var parent = new SceneObject(name: "Parent", isActive: false);
        var greeter = parent.AddChild("Child").Add<Greeter>();
        Assert.Equal(0, greeter.createdCount);
        Assert.Null(parent.GetInChildren<Greeter>());
        Assert.Same(greeter, parent.GetInChildren<Greeter>(includeInactive: true));

        parent.IsActive = true;
        parent.IsActive = false;
        parent.IsActive = true;
        Assert.Equal(1, greeter.createdCount);

        greeter.Remove();
        World.Step();
        Assert.False(greeter.IsAlive());
        Assert.True(parent.Find("Child").IsAlive());
    }

    [Fact]
    public void Copy_has_the_same_values_and_refers_to_its_own_children()
    {
        var outside = new SceneObject(name: "Outside").Add<Greeter>();
        var template = new SceneObject(name: "Template", isActive: false);
        var first = template.Add<Greeter>();
        var second = template.AddChild("Second", at: new(0, 1, 0)).Add<Greeter>();
        first.hand = second.Transform;
        first.word = "hi";
        first.friends.AddRange([second, outside]);
        first.counts[second.Object] = 7;

        var copy = template.Copy(position: new(4, 0, 0), isActive: true);

        Greeter firstCopy = copy.Get<Greeter>()!;
        Greeter secondCopy = copy.Find("Second")!.Get<Greeter>()!;
        AssertNear(new(4, 1, 0), secondCopy.Transform.Position);
        Assert.Equal("hi", firstCopy.word);
        Assert.Equal(1, firstCopy.createdCount);
        Assert.Equal(0, first.createdCount);
        Assert.Same(secondCopy.Transform, firstCopy.hand);
        Assert.Equal([secondCopy, outside], firstCopy.friends);
        Assert.Equal([second, outside], first.friends);
        Assert.Equal(7, firstCopy.counts[secondCopy.Object]);
        Assert.NotSame(first.generations, firstCopy.generations);
    }

    [Fact]
    public void Event_handlers_of_a_copy_refer_to_its_own_children()
    {
        var outside = new SceneObject(name: "Outside").Add<Greeter>();
        var template = new SceneObject(name: "Template", isActive: false);
        var first = template.Add<Greeter>();
        var second = template.AddChild("Second").Add<Greeter>();
        first.Greeted += second.CountGreeting;
        first.Greeted += outside.CountGreeting;
        first.Greeted += () => second.GreetingCount += 10;

        var copy = template.Copy(isActive: true);
        copy.Get<Greeter>()!.Greet();

        Assert.Equal(11, copy.Find("Second")!.Get<Greeter>()!.GreetingCount);
        Assert.Equal(0, second.GreetingCount);
        Assert.Equal(1, outside.GreetingCount);
    }

    [Theory]
    [InlineData(10, 20, 30, 10, 20, 30)]
    [InlineData(-10, -20, -30, 350, 340, 330)]
    [InlineData(0, 180, 0, 0, 180, 0)]
    [InlineData(89, 0, 0, 89, 0, 0)]
    [InlineData(0, 0, 270, 0, 0, 270)]
    public void Angles_are_normalised_when_they_are_read(float x, float y, float z, float expectedX, float expectedY, float expectedZ)
    {
        var target = new SceneObject(name: "Target").Transform;

        target.LocalEulerAngles = new(x, y, z);

        AssertNear(new(expectedX, expectedY, expectedZ), target.LocalEulerAngles, tolerance: .01f);
    }

    [Fact]
    public void Rotation_determines_the_forward_direction()
    {
        var target = new SceneObject(name: "Target").Transform;

        target.LocalEulerAngles = new(0, 90, 0);
        AssertNear(Vector3.UnitX, target.Forward);

        target.LookAt(new(0, 0, -5));
        AssertNear(new(0, 180, 0), target.EulerAngles, tolerance: .01f);
    }

    static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 1e-4f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"{actual} is not {expected}.");
}
