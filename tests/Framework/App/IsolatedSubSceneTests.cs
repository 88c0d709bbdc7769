using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class IsolatedSubSceneTests : BookTestBase
{
    /// <summary>Kind of call by which the engine runs the code of a sub-scene.</summary>
    public enum Caller { Update, DelayedCall, ObservableTimer }

    [Fact]
    public void Only_the_current_sub_scene_is_visible()
    {
        var (current, next, _) = Open();
        play.Wait(Time.FrameSeconds);

        Assert.Same(current.MainCamera, Camera.Main);
        Assert.True(current.Block.Get<Renderer>()!.IsVisible);
        Assert.False(next.Block.Get<Renderer>()!.IsVisible);
    }

    [Fact]
    public void Only_the_current_sub_scene_is_touchable()
    {
        var (current, next, _) = Open();

        play.Tap("Block");
        Assert.Equal((1, 0), (current.Block.taps, next.Block.taps));

        TapArrow("Right arrow");
        play.Tap("Block");
        Assert.Equal((1, 1), (current.Block.taps, next.Block.taps));
        Assert.Same(next.MainCamera, Camera.Main);
    }

    [Fact]
    public void Only_the_current_sub_scene_is_audible()
    {
        var (current, next, _) = Open();
        PlayingSound? currentSound = null;
        PlayingSound? nextSound = null;

        RunInNextFrameOf(current, () => currentSound = Sound.Play("near"));
        RunInNextFrameOf(next, () => nextSound = Sound.Play("far"));
        Assert.Equal((true, false), (currentSound!.IsAudible, nextSound!.IsAudible));

        TapArrow("Right arrow");
        Assert.Equal((false, true), (currentSound.IsAudible, nextSound.IsAudible));
    }

    [Theory]
    [InlineData(Caller.Update)]
    [InlineData(Caller.DelayedCall)]
    [InlineData(Caller.ObservableTimer)]
    public void Code_of_a_hidden_sub_scene_finds_only_its_own_objects(Caller caller)
    {
        var (current, next, _) = Open();
        foreach (var scene in new[] { next, current }) scene.Add<BrickBuilding>();
        (string Search, Scene? FoundScene)[] results = [];

        RunInNextFrameOf(next, () => Call(caller, next, () => results = FindObjects()));
        play.Wait(.3f);

        Assert.NotEmpty(results);
        Assert.All(results, result => Assert.Same(next, result.FoundScene));
        // Other code is not affected afterwards.
        Assert.Same(current, new SceneObject().Scene);
    }

    [Fact]
    public void Body_falls_through_the_objects_of_other_sub_scenes()
    {
        var (current, next, _) = Open();
        next.Add(new BlockPrefab(), new(6, 0, 0), scale: 4);
        var aboveOwnBlock = current.Add(new BlockPrefab(), new(0, 6, 0)).Add<PhysicsBody>();
        var aboveOtherBlock = current.Add(new BlockPrefab(), new(6, 6, 0)).Add<PhysicsBody>();

        play.Wait(2);

        Assert.Equal(4, aboveOwnBlock.Transform.Position.Y, .1f);
        Assert.True(aboveOtherBlock.Transform.Position.Y < -5);
    }

    [Fact]
    public void Walk_area_belongs_only_to_its_own_sub_scene()
    {
        var (current, next, _) = Open();

        var area = next.Add<WalkArea>();

        Assert.Same(area, WalkArea.FindFor(next));
        Assert.Null(WalkArea.FindFor(current));
    }

    /// <summary>Calls an action in one of the ways in which code of a sub-scene can be called.</summary>
    static void Call(Caller caller, Page scene, Action action)
    {
        switch (caller)
        {
            case Caller.Update: action(); break;
            case Caller.DelayedCall: scene.Block.CallAfter(.1f, action); break;
            case Caller.ObservableTimer: Observable.Timer(TimeSpan.FromSeconds(.1)).Subscribe(_ => action()); break;
        }
    }

    /// <summary>Searches for objects in several ways, and returns the scene of each found object.</summary>
    static (string Search, Scene? FoundScene)[] FindObjects() =>
    [
        ("new object", new SceneObject().Scene),
        ("main camera", Camera.Main!.Object.Scene),
        ("camera effects", CameraEffects.Instance!.Object.Scene),
        ("ray cast", Physics.RayCast(new(new(0, 9, 0), -Vector3.UnitY))!.Value.Object.Scene),
        ("first component", Scenes.FindFirst<TestBlock>()!.Object.Scene),
        ("singleton", BrickBuilding.Instance.Object.Scene),
    ];

    void RunInNextFrameOf(Page scene, Action action)
    {
        scene.Block.action = action;
        play.Wait(Time.FrameSeconds);
    }
}
