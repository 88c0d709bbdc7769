using Mobbi;
using Mobbi.UI;
using Mobbi.Zelt.BrickBuilding;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests of the cloud dispenser, a menu along the upper edge of the screen with two slots that supply bricks. It is 200 pixels high.
/// </summary>
public sealed class CloudDispenserTests
{
    // Time in which the cloud moves into view, in seconds.
    const float AppearSeconds = 1.2f;

    // Screen position of the first slot, in pixels.
    static readonly Vector2 redSlotPixel = new(380, 620);

    static readonly Texture[] pictures = [.. Enumerable.Range(0, 3).Select(_ => Texture.FromPixels(width: 1, height: 1, new byte[4]))];

    readonly BuildComponentTestScene site = new();
    readonly BrickBuildingDispenserController cloud;
    readonly BrickBuildingUIElement colourSlot;
    readonly BrickBuildingClearBricksUI vacuum;
    readonly FakeSceneState sceneState;

    sealed class FakeSceneState : Component, IActiveSceneCheck, ITimeOutController
    {
        public string events = "";

        public bool IsActiveScene { get; set; } = true;

        public void ResetTimeout() => events += "reset ";

        public void CancelTimeout() => events += "cancel ";
    }

    public CloudDispenserTests()
    {
        sceneState = new SceneObject(name: "Place").Add<FakeSceneState>();
        var root = new SceneObject(name: "Menu").Add<UiRoot>(canvas => canvas.ReferenceSize = new(1280, 720));
        var group = root.Rect.AddChild("Cloud", new(1280, 200), anchor: new(.5f, 1));
        group.Add<UiImage>();
        var content = group.AddChild("Content", new(1600, 200), anchor: new(0, .5f));
        colourSlot = AddSlot(content, 300, "Red", "Green", "Blue");
        cloud = AddCloud(root, group, content, [colourSlot, AddSlot(content, 600, "Other")]);
        vacuum = AddVacuumButton(root);
        site.Building.brickBuildingClearBricksUI = vacuum;
        Play.Wait(Time.FrameSeconds);
        cloud.HandleTransitionComplete();
        Play.Wait(AppearSeconds);
        sceneState.events = "";
    }

    PlaySession Play => site.Play;

    BrickBuildingDispenserController AddCloud(UiRoot root, UiRect group, UiRect content, List<CloudDispenserUIElement> slots)
    {
        var scrollRect = group.Add<MultiEventMultiTouchScrollRect>(view =>
        {
            view.Content = content;
            view.IsHorizontal = true;
            view.IsVertical = false;
        });
        var sounds = root.Add<BrickBuildingSoundPlayer>();
        return root.Add<BrickBuildingDispenserController>(controller =>
        {
            controller.cloudDispenserGroup = group;
            controller.scrollRect = scrollRect;
            controller.canvasScaler = root;
            controller.sceneCheckObject = sceneState;
            controller.timeoutControllerObject = sceneState;
            controller.brickBuildingSoundPlayer = sounds;
            controller.UIElements = slots;
            controller.brickBuildingController = site.Building;
            controller.zSpawnPlane = 0;
        });
    }

    BrickBuildingClearBricksUI AddVacuumButton(UiRoot root)
    {
        var rect = root.Rect.AddChild("Vacuum", new(100), anchor: new(1, 0));
        var clearing = rect.Add<BrickBuildingClearBricksUI>(component =>
        {
            component.sceneCheckObject = sceneState;
            component.brickBuildingController = site.Building;
            component.clearBricksImage = rect.Add<UiImage>();
        });
        rect.Add<UiButton>(button => button.Clicked += clearing.ClearBricks);
        return clearing;
    }

    static BrickBuildingUIElement AddSlot(UiRect content, float x, params string[] pieceNames)
    {
        var rect = content.AddChild($"{pieceNames[0]} slot", new(160), new(x, 0), new(0, .5f));
        rect.Add<UiImage>();
        var prefabs = pieceNames.Select((name, i) => new CloudDispenserUIElement.Prefab
        {
            PrefabTransform = BuildComponentTestScene.CreatePiece<BuildComponentProp>(name, 0, 0, isAsleep: true).Transform,
            Sprite = pictures[i],
        });
        return rect.Add<BrickBuildingUIElement>(slot => slot.prefabs = [.. prefabs]);
    }

    static BuildComponentProp[] FindPieces(string name) => [.. Scenes.FindAll<BuildComponentProp>().Where(piece => piece.Name == name)];

    [Fact]
    public void Drag_out_of_the_cloud_continues_as_the_drag_of_a_new_piece_while_other_fingers_play()
    {
        var other = site.AddPiece("Old", 4, -3);
        Play.Wait(Time.FrameSeconds);
        var carryingFinger = site.DragAndHold(other, 4, 0);
        var finger = Play.Touch(redSlotPixel).MoveTo(redSlotPixel - new Vector2(0, 40), seconds: .1f);
        Assert.Empty(FindPieces("Red"));

        finger.MoveTo(redSlotPixel - new Vector2(0, 100), seconds: .1f);
        var piece = Assert.Single(FindPieces("Red"));
        Assert.True(piece.IsDragging);
        Assert.True(other.IsDragging);
        Assert.False(cloud.scrollRect!.IsDragged);
        Assert.Equal("Old Red", site.LooseNames);

        carryingFinger.MoveTo(PixelAt(5, 1.5f), seconds: .2f);
        finger.MoveTo(PixelAt(2, 1), seconds: .2f);
        Assert.Equal(0, Vector3.Distance(new(2, 1, 0), piece.Transform.Position), .02f);
        Assert.Equal(5, other.Transform.Position.X, .02f);

        finger.MoveTo(PixelAt(.5f, -1.9f), seconds: .3f).Wait(.3f).Lift();
        Assert.Equal("Plate Red", site.AnchoredNames);
        Assert.Equal("Old", site.LooseNames);
        Assert.True(other.IsDragging);

        carryingFinger.Lift().Wait(.1f);
        // The end of the drag does not count as a click on the slot.
        Assert.Empty(FindPieces("Green"));
    }

    [Theory]
    [InlineData(5, -60, true, false, "cancel reset reset ")]
    [InlineData(-60, 5, false, true, "cancel reset ")]
    [InlineData(-70, -60, false, true, "cancel reset ")]
    [InlineData(0, 60, false, true, "cancel reset ")]
    // The finger is so fast that it has left the slot before the drag is recognised.
    [InlineData(0, -90, true, false, "cancel reset reset ", 0)]
    public void Drag_pulls_a_piece_out_or_scrolls_the_cloud(float x, float y, bool isOut, bool scrolls, string expectedEvents,
        float seconds = .1f)
    {
        var finger = Play.Touch(redSlotPixel);
        Vector2 offset = new(x, y);
        finger.MoveTo(redSlotPixel + offset, seconds).MoveTo(redSlotPixel + 1.7f * offset, seconds);
        Assert.Equal(isOut ? 1 : 0, FindPieces("Red").Length);
        Assert.Equal(scrolls, cloud.scrollRect!.IsDragged);

        finger.Lift();
        Assert.False(cloud.scrollRect.IsDragged);
        Assert.Equal(expectedEvents, sceneState.events);
    }

    [Fact]
    public void Tap_drops_the_next_piece()
    {
        foreach (string name in new[] { "Red", "Green", "Blue", "Red" })
        {
            Play.Tap(redSlotPixel);
            var piece = FindPieces(name)[^1];
            Assert.Equal(0, piece.Transform.Position.Z, 1e-3f);
            Assert.True(Sound.IsPlaying("sfx_rem_mobbi_item_appear", piece.Transform));
            Assert.Equal(site.Building, piece.BuildingController);

            Play.Wait(.6f);
            Assert.True(piece.Transform.Position.Y < 2);
        }

        Assert.Same(pictures[1], colourSlot.Image!.Texture);
        Assert.Equal(1, colourSlot.Transform.LocalScale.X, 1e-5f);
    }

    [Fact]
    public void Piece_can_appear_at_another_depth()
    {
        colourSlot.spawnZ = -1;
        colourSlot.shouldOverrideSpawnPosition = true;

        Play.Tap(redSlotPixel);

        Assert.Equal(-1, Assert.Single(FindPieces("Red")).Transform.Position.Z, 1e-3f);
    }

    [Fact]
    public void Piece_that_is_spawned_by_code_follows_no_finger_and_raises_no_event()
    {
        colourSlot.OnItemSpawned += _ => Assert.Fail("The event was raised.");

        var piece = colourSlot.SpawnBrick(new(3, 1, 0));

        Assert.Equal("Red", piece.Name);
        Assert.Equal(new(3, 1, 0), piece.Position);
        Assert.Equal(site.Building, piece.Get<BuildComponent>()!.BuildingController);
    }

    [Fact]
    public void Slots_are_disabled_while_the_building_is_full()
    {
        site.Building.maxBricks = 1;
        Play.Tap(redSlotPixel).Wait(.5f);
        Assert.False(colourSlot.IsUIEnabled);
        Assert.Equal(.55f, colourSlot.Image!.Alpha, .005f);

        Play.Tap(redSlotPixel).Touch(redSlotPixel, 2, redSlotPixel - new Vector2(0, 90));
        Assert.Single(site.Building.LooseBricks);

        site.Building.maxBricks = 5;
        Play.Wait(.5f).Tap(redSlotPixel);
        Assert.Equal(1, colourSlot.Image.Alpha, .005f);
        Assert.Equal(2, site.Building.LooseBricks.Count);
    }

    [Fact]
    public void Cloud_moves_out_and_in_with_the_transitions()
    {
        var group = cloud.cloudDispenserGroup;
        Assert.Equal(0, group.AnchoredPosition.Length(), 1e-3f);

        cloud.HandleTransitionAway();
        Assert.Equal("cancel ", sceneState.events);
        Assert.True(Sound.IsPlaying("sfx_rem_brick_dispenser_click"));

        Play.Wait(.6f);
        Assert.InRange(group.AnchoredPosition.Y, 340, 379);

        Play.Wait(.1f);
        Assert.Equal(380, group.AnchoredPosition.Y, 1e-3f);

        // The cloud dips below its target on the way.
        cloud.HandleTransition(Vector2.Zero, new(0, 100), duration: 1);
        const float DipHeight = 135;
        float halfwayTime = 1 - MathF.Sqrt(.5f);
        Play.Wait(halfwayTime);
        Assert.Equal(50 - DipHeight, group.AnchoredPosition.Y, 2f);
    }

    [Fact]
    public void Slots_wobble_with_a_sound_when_the_player_is_idle()
    {
        cloud.HandleTimeout();
        Assert.True(Sound.IsPlaying("sfx_rem_mobbi_prompt_01"));

        Play.Wait(.1f);
        Assert.NotEqual(0, colourSlot.Transform.LocalEulerAngles.Z);
    }

    [Fact]
    public void Vacuum_button_appears_when_there_is_something_to_clear_away()
    {
        UiImage image = vacuum.clearBricksImage;
        (float, bool) ImageState() => (MathF.Round(image.Alpha, 1), image.ReceivesTouches);
        Assert.Equal((0, false), ImageState());

        Play.Wait(7);
        Assert.Equal((.4f, false), ImageState());

        Play.Tap(redSlotPixel).Wait(2);
        Assert.Equal((1, true), ImageState());

        Play.Tap(new Vector2(1230, 50)).Wait(1);
        Assert.Equal("", site.LooseNames);

        sceneState.IsActiveScene = false;
        Play.Wait(.5f);
        Assert.Equal((0, false), ImageState());
    }
}
