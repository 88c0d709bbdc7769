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
        var slotFillers = TrayBricks.GetSlotFillers(scene);
        float contentWidth = slotFillers.Count * SlotWidth;
        var root = scene.AddCanvas("Tray", new(2048, 1536), distance: 9);
        var group = root.Rect.AddChild("Bricks", size: new(contentWidth + 60, PanelHeight), anchor: new(.5f, 1));
        group.AddChild("Plate").FillParent(new(0, 0, 0, -60)).Add<UiImage>().StyleAsPanel(new(0xDCE9FF));
        var strip = AddScrollStrip(group, contentWidth);
        var arrow = AddArrow(group);
        var sounds = root.Add<BrickBuildingSoundPlayer>();
        var building = game.brickBuildingController;
        building.menus = [group];
        game.brickBuildingDispenserController = root.Add<BrickBuildingDispenserController_TWET>(tray =>
        {
            tray.cloudDispenserGroup = group;
            tray.scrollRect = strip;
            tray.canvasScaler = root;
            tray.sceneCheckObject = game;
            tray.timeoutControllerObject = game;
            tray.brickBuildingSoundPlayer = sounds;
            tray.brickBuildingController = building;
            tray.zSpawnPlane = BirdHouseScene.LooseZ;
            tray.arrowImage = arrow.Transform;
            for (int i = 0; i < slotFillers.Count; i++) tray.UIElements.Add(AddSlot(strip.Content!, i, slotFillers[i]));
        });
        arrow.Clicked += game.brickBuildingDispenserController.ToggleUI;
        game.invitationToPlayBrick = (BrickBuildingUIElement)game.brickBuildingDispenserController.UIElements[0];

        building.brickBuildingClearBricksUI = root.Rect.AddVacuumButton<BrickBuildingClearBricksUI>(
            "Vacuum", building, size: 180, position: new(-130, -130), anchor: new(1, 1), place: game);
    }

    static UiButton AddArrow(UiRect tray)
    {
        var arrow = tray.AddRoundButton(
            "Push the tray away", UiTextures.Arrow, Palette.Ocean, size: 120, position: new(0, -58), anchor: new(.5f, 0));
        arrow.Object.Require("Sign").Transform.LocalEulerAngles = new(0, 0, -90);
        // The arrow is flipped around its centre.
        arrow.Rect.Pivot = new(.5f);
        return arrow;
    }

    static MultiEventMultiTouchScrollRect AddScrollStrip(UiRect group, float contentWidth)
    {
        var window = group.AddChild("Window").FillParent(new(20, 16, 20, 6));
        window.Add<UiImage>().Colour = RgbaColour.Clear;
        var content = window.AddChild("Slots", size: new(contentWidth, PanelHeight - 22), anchor: new(0, .5f));
        return window.Add<MultiEventMultiTouchScrollRect>(strip =>
        {
            strip.Content = content;
            strip.IsHorizontal = true;
            strip.IsVertical = false;
        });
    }

    static BrickBuildingUIElement AddSlot(UiRect strip, int index, Action<BrickBuildingUIElement> addBricks)
    {
        Vector2 position = new((index + .5f) * SlotWidth, 0);
        var rect = strip.AddChild($"Slot {index + 1}", size: new(SlotWidth - 24), position, anchor: new(0, .5f));
        rect.Pivot = new(.5f);
        rect.Add<UiImage>().PreservesAspect = true;
        var slot = rect.Add<BrickBuildingUIElement>();
        addBricks(slot);
        rect.Require<UiImage>().Texture = slot.prefabs[0].Sprite;
        return slot;
    }
}
