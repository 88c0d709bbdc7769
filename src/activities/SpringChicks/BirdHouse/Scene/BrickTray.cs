using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Tray at the upper edge of the screen from which the player takes bricks for the bird house.</summary>
static class BrickTray
{
    const float SlotWidth = 200;
    const float PanelHeight = 230;

    /// <summary>Adds the tray with a slot for each kind of brick, and the vacuum cleaner beside it.</summary>
    public static void AddBrickTray(this SubScene scene, SceneController_TWET game)
    {
        var slotSetups = TrayBricks.GetSlotSetups(scene);
        float contentWidth = slotSetups.Count * SlotWidth;
        var root = scene.AddCanvas("Tray", new(2048, 1536), distance: 9);
        var panel = root.Rect.AddChild("Bricks", size: new(contentWidth + 60, PanelHeight), anchor: new(.5f, 1));
        panel.AddChild("Plate").FillParent(new(0, 0, 0, -60)).Add<UiImage>().StyleAsPanel(new(0xDCE9FF));
        var scrollRect = AddScrollRect(panel, contentWidth);
        var arrow = AddArrow(panel);
        var sounds = root.Add<BrickBuildingSoundPlayer>();
        var building = game.brickBuildingController;
        building.menus = [panel];
        game.brickBuildingDispenserController = root.Add<BrickBuildingDispenserController_TWET>(tray =>
        {
            tray.cloudDispenserGroup = panel;
            tray.scrollRect = scrollRect;
            tray.canvasScaler = root;
            tray.sceneCheckObject = game;
            tray.timeoutControllerObject = game;
            tray.brickBuildingSoundPlayer = sounds;
            tray.brickBuildingController = building;
            tray.zSpawnPlane = BirdHouseScene.LooseZ;
            tray.arrowImage = arrow.Transform;
            for (int i = 0; i < slotSetups.Count; i++) tray.UIElements.Add(AddSlot(scrollRect.Content!, i, slotSetups[i]));
        });
        arrow.Clicked += game.brickBuildingDispenserController.ToggleUI;
        game.invitationToPlayBrick = (BrickBuildingUIElement)game.brickBuildingDispenserController.UIElements[0];

        building.brickBuildingClearBricksUI = root.Rect.AddVacuumButton<BrickBuildingClearBricksUI>(
            "Vacuum", building, size: 180, position: new(-130, -130), anchor: new(1, 1), place: game);
    }

    static UiButton AddArrow(UiRect panel)
    {
        var arrow = panel.AddRoundButton(
            "Push the tray away", UiTextures.Arrow, Palette.Ocean, size: 120, position: new(0, -58), anchor: new(.5f, 0));
        arrow.Object.Require("Sign").Transform.LocalEulerAngles = new(0, 0, -90);
        // The arrow is flipped around its centre.
        arrow.Rect.Pivot = new(.5f);
        return arrow;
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

    static BrickBuildingUIElement AddSlot(UiRect content, int index, Action<BrickBuildingUIElement> addBricks)
    {
        Vector2 position = new((index + .5f) * SlotWidth, 0);
        var rect = content.AddChild($"Slot {index + 1}", size: new(SlotWidth - 24), position, anchor: new(0, .5f));
        rect.Pivot = new(.5f);
        rect.Add<UiImage>().PreservesAspect = true;
        var slot = rect.Add<BrickBuildingUIElement>();
        addBricks(slot);
        rect.Require<UiImage>().Texture = slot.prefabs[0].Sprite;
        return slot;
    }
}
