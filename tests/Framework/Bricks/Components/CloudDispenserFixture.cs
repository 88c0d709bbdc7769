using Mobbi;
using Mobbi.UI;
using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of a building area with a cloud that dispenses red and blue bricks, and a vacuum cleaner button.</summary>
public abstract class CloudDispenserFixture
{
    // Duration of the cloud's movement into view, in seconds.
    protected const float AppearSeconds = 1.2f;

    // Sizes of the cloud and its slots, and distance of the first slot from the left edge of the screen, in pixels.
    const int CloudHeight = 200;
    const int SlotSize = 160;
    const int FirstSlotX = 300;

    // Screen position of the first slot, in pixels.
    protected static readonly Vector2 redSlotPixel = new(FirstSlotX + SlotSize / 2, 720 - CloudHeight / 2);

    protected static readonly Texture[] pictures =
        [.. Enumerable.Range(0, 3).Select(_ => Texture.FromPixels(width: 1, height: 1, new byte[4]))];

    private protected readonly BuildComponentTestScene site = new();
    protected readonly BrickBuildingDispenserController cloud;
    protected readonly BrickBuildingUIElement colourSlot;
    protected readonly BrickBuildingClearBricksUI vacuum;
    protected readonly FakeSceneState sceneState;

    protected CloudDispenserFixture()
    {
        sceneState = new SceneObject(name: "Place").Add<FakeSceneState>();
        var root = new SceneObject(name: "Menu").Add<UiRoot>(canvas => canvas.ReferenceSize = new(1280, 720));
        var group = root.Rect.AddChild("Cloud", new(1280, CloudHeight), anchor: new(.5f, 1));
        group.Add<UiImage>();
        var content = group.AddChild("Content", new(1600, CloudHeight), anchor: new(0, .5f));
        colourSlot = AddSlot(content, FirstSlotX, "Red", "Green", "Blue");
        cloud = AddCloud(root, group, content, [colourSlot, AddSlot(content, 2 * FirstSlotX, "Other")]);
        vacuum = AddVacuumButton(root);
        site.Building.brickBuildingClearBricksUI = vacuum;
        Play.Wait(Time.FrameSeconds);
        cloud.HandleTransitionComplete();
        Play.Wait(AppearSeconds);
        sceneState.TakeEvents();
    }

    protected PlaySession Play => site.Play;

    protected static BuildComponentProp[] FindPieces(string name) =>
        [.. Scenes.FindAll<BuildComponentProp>().Where(piece => piece.Name == name)];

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
        var rect = content.AddChild($"{pieceNames[0]} slot", new(SlotSize), new(x, 0), new(0, .5f));
        rect.Add<UiImage>();
        var prefabs = pieceNames.Select((name, i) => new CloudDispenserUIElement.Prefab
        {
            PrefabTransform = BuildComponentTestScene.CreateTemplate(name).Transform,
            Sprite = pictures[i],
        });
        return rect.Add<BrickBuildingUIElement>(slot => slot.prefabs = [.. prefabs]);
    }
}
