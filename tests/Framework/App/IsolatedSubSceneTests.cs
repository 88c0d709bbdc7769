using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class IsolatedSubSceneTests : BookTestBase
{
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

        RunIn(current, () => currentSound = Sound.Play("near"));
        RunIn(next, () => nextSound = Sound.Play("far"));
        Assert.Equal((true, false), (currentSound!.IsAudible, nextSound!.IsAudible));

        TapArrow("Right arrow");
        Assert.Equal((false, true), (currentSound.IsAudible, nextSound.IsAudible));
    }

    [Fact]
    public void Code_of_a_hidden_sub_scene_finds_only_its_own_objects()
    {
        // Number of objects that FindObjects looks for.
        const int SearchCount = 6;
        var (current, next, _) = Open();
        foreach (var scene in new[] { next, current }) scene.Add<BrickBuilding>();
        var foundScenes = new List<object?>();
        RunIn(next, () =>
        {
            FindObjects();
            next.Block.CallAfter(.1f, FindObjects);
            Observable.Timer(TimeSpan.FromSeconds(.1)).Subscribe(_ => FindObjects());
        });
        play.Wait(.3f);

        Assert.Equal(3 * SearchCount, foundScenes.Count);
        Assert.All(foundScenes, scene => Assert.Same(next, scene));
        Assert.Same(current, new SceneObject().Scene);

        void FindObjects()
        {
            foundScenes.Add(new SceneObject().Scene);
            foundScenes.Add(Camera.Main!.Object.Scene);
            foundScenes.Add(CameraEffects.Instance!.Object.Scene);
            foundScenes.Add(Physics.RayCast(new(new(0, 9, 0), -Vector3.UnitY))!.Value.Object.Scene);
            foundScenes.Add(Scenes.FindFirst<TestBlock>()!.Object.Scene);
            foundScenes.Add(BrickBuilding.Instance.Object.Scene);
        }
    }

    [Fact]
    public void Bodies_and_walkers_ignore_the_objects_of_other_sub_scenes()
    {
        var (current, next, _) = Open();
        next.Add(new BlockPrefab(), new(6, 0, 0), scale: 4);
        next.Add<WalkArea>();
        var aboveOwnBlock = current.Add(new BlockPrefab(), new(0, 6, 0)).Add<PhysicsBody>();
        var aboveOtherBlock = current.Add(new BlockPrefab(), new(6, 6, 0)).Add<PhysicsBody>();

        play.Wait(2);
        Assert.Equal(4, aboveOwnBlock.Transform.Position.Y, .1f);
        Assert.True(aboveOtherBlock.Transform.Position.Y < -5);
        Assert.Null(WalkArea.FindFor(current));
    }

    void RunIn(Page scene, Action action)
    {
        scene.Block.action = action;
        play.Wait(Time.FrameSeconds);
    }
}
