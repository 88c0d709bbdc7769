namespace Toybox.Engine.Tests;

public sealed class ObjectCopyTests
{
    readonly Greeter outside;
    readonly SceneObject template;
    readonly Greeter first;
    readonly Greeter second;

    /// <summary>
    /// Creates an inactive object to copy, with a greeter and a child that has a second greeter. A separate object has a third greeter.
    /// </summary>
    public ObjectCopyTests()
    {
        World.Start();
        outside = new SceneObject(name: "Outside").Add<Greeter>();
        template = new SceneObject(name: "Template", isActive: false);
        first = template.Add<Greeter>();
        second = template.AddChild("Second", position: new(0, 1, 0)).Add<Greeter>();
    }

    [Fact]
    public void Copy_has_the_same_values()
    {
        first.word = "hi";

        var copy = template.Copy(position: new(4, 0, 0));

        Assert.Equal("hi", copy.Get<Greeter>()!.word);
        VectorAssert.Near(new(4, 1, 0), GetSecond(copy).Transform.Position);
    }

    [Fact]
    public void Only_the_active_copy_is_created()
    {
        var copy = template.Copy(isActive: true);

        Assert.Equal(1, copy.Get<Greeter>()!.createdCount);
        Assert.Equal(0, first.createdCount);
    }

    [Fact]
    public void Copy_refers_to_its_own_children_and_objects()
    {
        first.hand = second.Transform;

        var copy = template.Copy(isActive: true);

        var firstCopy = copy.Get<Greeter>()!;
        Assert.Same(GetSecond(copy).Transform, firstCopy.hand);
        Assert.NotSame(first.generations, firstCopy.generations);
    }

    [Fact]
    public void Copied_collections_refer_to_the_children_of_the_copy()
    {
        first.friends.AddRange([second, outside]);
        first.counts[second.Object] = 7;

        var copy = template.Copy(isActive: true);

        var firstCopy = copy.Get<Greeter>()!;
        var secondCopy = GetSecond(copy);
        Assert.Equal([secondCopy, outside], firstCopy.friends);
        Assert.Equal([second, outside], first.friends);
        Assert.Equal(7, firstCopy.counts[secondCopy.Object]);
    }

    [Fact]
    public void Object_can_be_copied_below_itself()
    {
        var original = new SceneObject(name: "Original");
        var child = original.AddChild("Child");

        var copy = original.Copy(parent: original.Transform);
        var nestedCopy = original.Copy(parent: child.Transform);

        Assert.Equal(["Child"], copy.Transform.Children.Select(static transform => transform.Object.Name));
        Assert.Equal(["Child", "Original"], nestedCopy.Transform.Children.Select(static transform => transform.Object.Name));
    }

    [Fact]
    public void Copied_dictionaries_and_sets_still_ignore_case()
    {
        var original = new SceneObject(name: "Original").Add<NameList>();

        var copy = original.Object.Copy().Get<NameList>()!;

        Assert.NotSame(original.ages, copy.ages);
        Assert.Equal(7, copy.ages["ANNA"]);
        Assert.Contains("ANNA", copy.guests);
    }

    [Fact]
    public void Event_handlers_of_a_copy_refer_to_its_own_children()
    {
        first.Greeted += second.CountGreeting;
        first.Greeted += outside.CountGreeting;

        var copy = template.Copy(isActive: true);
        copy.Get<Greeter>()!.Greet();

        Assert.Equal(1, GetSecond(copy).GreetingCount);
        Assert.Equal(0, second.GreetingCount);
        Assert.Equal(1, outside.GreetingCount);
    }

    [Fact]
    public void Lambda_expressions_of_a_copy_refer_to_its_own_children()
    {
        // Captured local variables of a lambda expression are copied, but not a captured test instance.
        var greeter = second;
        first.Greeted += () => greeter.word = "greeted";

        var copy = template.Copy(isActive: true);
        copy.Get<Greeter>()!.Greet();

        Assert.Equal("greeted", GetSecond(copy).word);
        Assert.Equal("hello", second.word);
    }

    static Greeter GetSecond(SceneObject copy) => copy.Find("Second")!.Get<Greeter>()!;

    sealed class NameList : Component
    {
        public Dictionary<string, int> ages = new(StringComparer.OrdinalIgnoreCase) { ["Anna"] = 7 };
        public HashSet<string> guests = new(StringComparer.OrdinalIgnoreCase) { "Anna" };
    }
}
