namespace Toybox.Engine.Tests;

public sealed class ObjectCopyTests
{
    public ObjectCopyTests() => World.Start();

    [Fact]
    public void Copy_has_the_same_values_and_refers_to_its_own_children()
    {
        var outside = new SceneObject(name: "Outside").Add<Greeter>();
        var template = new SceneObject(name: "Template", isActive: false);
        var first = template.Add<Greeter>();
        var second = template.AddChild("Second", position: new(0, 1, 0)).Add<Greeter>();
        first.hand = second.Transform;
        first.word = "hi";
        first.friends.AddRange([second, outside]);
        first.counts[second.Object] = 7;

        var copy = template.Copy(position: new(4, 0, 0), isActive: true);

        Greeter firstCopy = copy.Get<Greeter>()!;
        Greeter secondCopy = copy.Find("Second")!.Get<Greeter>()!;
        VectorAssert.Near(new(4, 1, 0), secondCopy.Transform.Position);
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

    sealed class NameList : Component
    {
        public Dictionary<string, int> ages = new(StringComparer.OrdinalIgnoreCase) { ["Anna"] = 7 };
        public HashSet<string> guests = new(StringComparer.OrdinalIgnoreCase) { "Anna" };
    }
}
