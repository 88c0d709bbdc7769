using Quillmark.Core;

namespace Toybox.Core.Tests;

public sealed class SingletonTests
{
    sealed class TestSingleton : Singleton<TestSingleton>
    {
        public static int createdCount;

        protected override void OnInitialize() => createdCount++;
    }

    public SingletonTests() => World.Start();

    [Fact]
    public void Singleton_survives_scene_changes_and_a_second_instance_does_not()
    {
        TestSingleton.createdCount = 0;
        Scenes.Open(new EmptyScene());
        var singleton = TestSingleton.Instance;
        Assert.Equal("(Singleton) TestSingleton", singleton.Object.Name);

        var duplicate = new SceneObject(name: "Duplicate").Add<TestSingleton>();
        Scenes.Open(new EmptyScene());
        Assert.False(duplicate.IsAlive());
        Assert.Same(singleton, TestSingleton.Instance);
        Assert.Equal(2, TestSingleton.createdCount);

        singleton.Object.DestroyNow();
        Assert.NotSame(singleton, TestSingleton.Instance);
    }
}
