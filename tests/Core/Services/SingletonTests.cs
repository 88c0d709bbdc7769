using Quillmark.Core;

namespace Toybox.Core.Tests;

public sealed class SingletonTests
{
    readonly TestSingleton singleton;

    public SingletonTests()
    {
        World.Start();
        Scenes.Open(new EmptyScene());
        singleton = TestSingleton.Instance;
    }

    [Fact]
    public void Object_is_named_after_its_singleton() => Assert.Equal("(Singleton) TestSingleton", singleton.Object.Name);

    [Fact]
    public void Singleton_is_initialised_only_once()
    {
        Assert.Same(singleton, TestSingleton.Instance);
        singleton.Initialize();

        Assert.Equal(1, singleton.initialisations);
    }

    [Fact]
    public void Singleton_survives_a_scene_change()
    {
        Scenes.Open(new EmptyScene());

        Assert.True(singleton.IsAlive());
        Assert.Same(singleton, TestSingleton.Instance);
    }

    [Fact]
    public void Duplicate_is_initialised_but_does_not_survive_a_scene_change()
    {
        var duplicate = new SceneObject(name: "Duplicate").Add<TestSingleton>();
        Assert.Equal(1, duplicate.initialisations);
        Assert.Same(singleton, TestSingleton.Instance);

        Scenes.Open(new EmptyScene());

        Assert.False(duplicate.IsAlive());
        Assert.Same(singleton, TestSingleton.Instance);
    }

    [Fact]
    public void Destroyed_singleton_is_created_again()
    {
        singleton.Object.DestroyNow();

        Assert.NotSame(singleton, TestSingleton.Instance);
        Assert.True(TestSingleton.Instance.IsAlive());
    }

    sealed class TestSingleton : Singleton<TestSingleton>
    {
        public int initialisations;

        protected override void OnInitialize() => initialisations++;
    }
}
