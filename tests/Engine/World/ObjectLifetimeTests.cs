namespace Toybox.Engine.Tests;

public sealed class ObjectLifetimeTests
{
    public ObjectLifetimeTests() => World.Start();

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
}
