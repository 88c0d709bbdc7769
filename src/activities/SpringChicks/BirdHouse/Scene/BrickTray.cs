using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Tray at the top of the screen with bricks for building the bird house.</summary>
sealed class BrickTray(SubScene scene, SceneController_TWET game)
{
    const float SlotWidth = 200;
    const float SlotMargin = 24;
    const float PanelHeight = 230;

    /// <summary>Setup actions for the tray's slots. Each adds the bricks of one kind to its slot.</summary>
    readonly List<Action<BrickBuildingUIElement>> slotSetups = TrayBricks.GetSlotSetups(scene);

    /// <summary>Adds the tray with a slot for each kind of brick, and the vacuum cleaner beside it.</summary>
    public void Build()
    {
        float contentWidth = slotSetups.Count * SlotWidth;
        var root = scene.AddCanvas("Tray", new(2048, 1536), distance: 9);
        var panel = AddPanel(root, contentWidth);
        var scrollRect = AddScrollRect(panel, contentWidth);
        var arrow = AddArrow(panel);
        game.brickBuildingController.menus = [panel];

        var dispenser = AddDispenser(root, panel, scrollRect, arrow.Transform);
        arrow.Clicked += dispenser.ToggleUI;
        game.brickBuildingDispenserController = dispenser;
        game.invitationToPlayBrick = (BrickBuildingUIElement)dispenser.UIElements[0];
        AddVacuum(root);
    }

    static UiRect AddPanel(UiRoot root, float contentWidth)
    {
        var panel = root.Rect.AddChild("Bricks", size: new(contentWidth + 60, PanelHeight), anchor: new(.5f, 1));
        panel.AddChild("Plate").FillParent(new(0, 0, 0, -60)).Add<UiImage>().StyleAsPanel(new(0xDCE9FF));
        return panel;
    }

    static MultiEventMultiTouchScrollRect AddScrollRect(UiRect panel, float contentWidth)
    {
        var window = panel.AddChild("Window").FillParent(new(20, 16, 20, 6));
        window.Add<UiImage>().Colour = RgbaColour.Clear;
        var content = window.AddChild("Slots", size: new(contentWidth, PanelHeight - 22), anchor: new(0, .5f));
        return window.Add<MultiEventMultiTouchScrollRect>(scrollRect =>
        {
            scrollRect.Content = content;
            scrollRect.IsHorizontal = true;
            scrollRect.IsVertical = false;
        });
    }

    /// <summary>Adds the arrow button that slides the tray off-screen and back.</summary>
    static UiButton AddArrow(UiRect panel)
    {
        var arrow = panel.AddRoundButton(
            "Tray close button", UiTextures.Arrow, Palette.Ocean, size: 120, position: new(0, -58), anchor: new(.5f, 0));
        arrow.Object.Require("Sign").Transform.LocalEulerAngles = new(0, 0, -90);
        // The arrow is flipped around its centre.
        arrow.Rect.Pivot = new(.5f);
        return arrow;
    }

    /// <summary>Adds the brick dispenser, with a slot for each kind of brick.</summary>
    BrickBuildingDispenserController_TWET AddDispenser(
        UiRoot root, UiRect panel, MultiEventMultiTouchScrollRect scrollRect, Transform arrow)
    {
        var sounds = root.Add<BrickBuildingSoundPlayer>();
        return root.Add<BrickBuildingDispenserController_TWET>(dispenser =>
        {
            dispenser.cloudDispenserGroup = panel;
            dispenser.scrollRect = scrollRect;
            dispenser.canvasScaler = root;
            dispenser.sceneCheckObject = game;
            dispenser.timeoutControllerObject = game;
            dispenser.brickBuildingSoundPlayer = sounds;
            dispenser.brickBuildingController = game.brickBuildingController;
            dispenser.zSpawnPlane = BirdHouseScene.LooseZ;
            dispenser.arrowImage = arrow;
            dispenser.UIElements.AddRange(AddSlots(scrollRect.Content!));
        });
    }

    List<BrickBuildingUIElement> AddSlots(UiRect content) =>
        [.. slotSetups.Select((addBricks, column) => AddSlot(content, column, addBricks))];

    static BrickBuildingUIElement AddSlot(UiRect content, int column, Action<BrickBuildingUIElement> addBricks)
    {
        Vector2 position = new((column + .5f) * SlotWidth, 0);
        var rect = content.AddChild($"Slot {column + 1}", size: new(SlotWidth - SlotMargin), position, anchor: new(0, .5f));
        rect.Pivot = new(.5f);
        rect.Add<UiImage>().PreservesAspect = true;
        var slot = rect.Add<BrickBuildingUIElement>();
        addBricks(slot);
        rect.Require<UiImage>().Texture = slot.prefabs[0].Sprite;
        return slot;
    }

    void AddVacuum(UiRoot root)
    {
        var building = game.brickBuildingController;
        building.brickBuildingClearBricksUI = root.Rect.AddVacuumButton<BrickBuildingClearBricksUI>(
            "Vacuum", building, size: 180, position: new(-130, -130), anchor: new(1, 1), place: game);
    }
}
