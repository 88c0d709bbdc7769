using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class IsolatedSubSceneTests : BookTestBase
{
    /// <summary>Type of engine callback in which a sub-scene runs its code.</summary>
    public enum Caller { Update, DelayedCall, ObservableTimer }

    [Fact]
    public void Only_the_current_sub_scene_is_visible()
    {
        play.Wait(Time.FrameSeconds);

        Assert.Same(first.MainCamera, Camera.Main);
        Assert.True(first.Block.Get<Renderer>()!.IsVisible);
        Assert.False(second.Block.Get<Renderer>()!.IsVisible);
    }

    [Fact]
    public void Only_the_current_sub_scene_is_touchable()
    {
        play.Tap("Block");
        Assert.Equal((1, 0), (first.Block.taps, second.Block.taps));

        TapArrow("Right arrow");
        play.Tap("Block");
        Assert.Equal((1, 1), (first.Block.taps, second.Block.taps));
        Assert.Same(second.MainCamera, Camera.Main);
    }

    [Fact]
    public void Only_the_current_sub_scene_is_audible()
    {
        PlayingSound? currentSound = null;
        PlayingSound? nextSound = null;

        RunInNextFrameOf(first, () => currentSound = Sound.Play("near"));
        RunInNextFrameOf(second, () => nextSound = Sound.Play("far"));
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
        foreach (var scene in new[] { second, first }) scene.Add<BrickBuilding>();
        (string Search, Scene? FoundScene)[] results = [];

        RunInNextFrameOf(second, () => Call(caller, second, () => results = FindObjects()));
        play.Wait(.3f);

        Assert.NotEmpty(results);
        Assert.All(results, result => Assert.Same(second, result.FoundScene));
        // Outside the callbacks of the hidden sub-scene, new objects belong to the visible one.
        Assert.Same(first, new SceneObject().Scene);
    }

    [Fact]
    public void Body_falls_through_the_objects_of_other_sub_scenes()
    {
        second.Add(new BlockPrefab(), new(6, 0, 0), scale: 4);
        var aboveOwnBlock = first.Add(new BlockPrefab(), new(0, 6, 0)).Add<PhysicsBody>();
        var aboveOtherBlock = first.Add(new BlockPrefab(), new(6, 6, 0)).Add<PhysicsBody>();

        play.Wait(2);

        Assert.Equal(4, aboveOwnBlock.Transform.Position.Y, .1f);
        Assert.True(aboveOtherBlock.Transform.Position.Y < -5);
    }

    [Fact]
    public void Walk_area_belongs_only_to_its_own_sub_scene()
    {
        var area = second.Add<WalkArea>();

        Assert.Same(area, WalkArea.FindFor(second));
        Assert.Null(WalkArea.FindFor(first));
    }

    /// <summary>Runs an action in the given type of engine callback.</summary>
    static void Call(Caller caller, Page scene, Action action)
    {
        switch (caller)
        {
            case Caller.Update: action(); break;
            case Caller.DelayedCall: scene.Block.CallAfter(.1f, action); break;
            case Caller.ObservableTimer: Observable.Timer(TimeSpan.FromSeconds(.1)).Subscribe(_ => action()); break;
        }
    }

    /// <summary>Finds an object with each search method, and returns the scene to which each object belongs.</summary>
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
