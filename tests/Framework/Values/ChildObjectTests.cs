/*
 * Checks how children of an object are counted as active and how they are destroyed. Every test
 * starts with a fresh world and a parent without children.
 */
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ChildObjectTests
{
    readonly SceneObject parent;

    public ChildObjectTests()
    {
        World.Start();
        parent = new(name: "Parent");
    }

    [Fact]
    public void Children_count_as_active_only_if_all_their_parents_are_active()
    {
        Assert.False(parent.Transform.HasActiveChildren());

        var child = parent.AddChild("Child");
        Assert.True(parent.Transform.HasActiveChildren());

        parent.IsActive = false;
        // The child has not been switched off itself, but an inactive parent is enough to make it
        // inactive.
        Assert.False(parent.Transform.HasActiveChildren());

        parent.IsActive = true;
        child.IsActive = false;
        Assert.False(parent.Transform.HasActiveChildren());
    }

    [Fact]
    public void All_children_are_destroyed_in_the_next_frame()
    {
        SceneObject[] children = [parent.AddChild("1"), parent.AddChild("2", position: new(1, 0, 0))];

        // The children leave their parent at once but live on until the next frame, so the array
        // is needed to reach them in between.
        Utils.DestroyAllChildren(parent.Transform);
        Assert.Empty(parent.Transform.Children);
        Assert.All(children, static child => Assert.True(child.IsAlive));

        World.Step();
        Assert.All(children, static child => Assert.False(child.IsAlive));
        Assert.True(parent.IsAlive);
    }

    [Fact]
    public void Parent_without_children_stays()
    {
        Utils.DestroyAllChildren(parent.Transform);
        World.Step();

        Assert.True(parent.IsAlive);
    }
}
