using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.TrainBricks;
using static Toybox.Palette;

namespace Mobbi.TrainSetGo;

/// <summary>
/// What the panel looks like and what its slots give out. All of them are in view at once, between the buttons in the corners.
/// </summary>
static class BrickShelf
{
    const float SlotWidth = 182, SlotHeight = 218, Rim = 18, Height = 300;

    static readonly Colour wood = Straw.Mix(Carrot, .45f);

    public static BrickBuildingUI_MKTR AddShelf(this Scene scene, SceneController_MKTR yard, bool isEnabled)
    {
        var building = yard.brickBuildingController!;
        // Just where the lens begins to be sharp, and before all that lies in the yard.
        var root = scene.Add("Brick shelf").With<UiRoot>(root => (root.ReferenceSize, root.PlaneDistance) = (new(1920, 1080), 16.8f));
        var buttons = scene.Add("Building buttons").With<UiRoot>(buttons => buttons.ReferenceSize = root.ReferenceSize).Rect;
        var group = root.Rect.Add("Shelf", new(8 * SlotWidth + 2 * Rim, Height), anchor: new(.5f, 1));
        var arrow = Arrow(group);
        // Its upper edge never shows, however far it dips.
        group.AddPanel("Board", wood, new(group.Width, 2 * Height), anchor: new(.5f, 0));
        var slots = new List<BrickSlot>();
        var cargo = Slot("Cargo", Giraffe, Apples, Logs, Pig, Oranges);
        var numbers = Slot("Numbers", [.. Enumerable.Range(1, 5).Select(Number)]);
        var plain =
            Slot("Bricks", Plain(2, Leaf), Plain(1, Palette.Sky), Plain(4, Poppy), Plain(3, Blossom), Plain(2, Ocean), Plain(1, Carrot));
        var carriages = Slot("Carriages", Coach(Carrot), Armchair(Plum), Tank(Palette.Sky), Armchair(Poppy), Coach(Lagoon), Tank(Blossom));
        var roofs = Slot("Roofs", Roof(Poppy), LongRoof(Ocean), Roof(Honey), LongRoof(Poppy));
        var cabs = Slot("Cabs", Cab(Ocean), Cab(Leaf), Cab(Poppy), Cab(Plum));
        var boilers = Slot("Boilers", Boiler(Poppy), Boiler(Leaf), Boiler(Ocean), Boiler(Plum));
        var chimneys = Slot("Chimneys", Chimney(Honey), Bell, Lantern, Chimney(Palette.Sky));
        (yard.invitationToPlayBricks, yard.numberBrickUiElements) = ([boilers], [numbers]);

        var panel = root.With<BrickBuildingUI_MKTR>(panel =>
        {
            (panel.cloudDispenserGroup, panel.canvasScaler, panel.arrow, panel.isEnabled) = (group, root, arrow, isEnabled);
            (panel.hiddenPosition, panel.revealPosition) = (panel.hiddenPos, panel.revealedPos);
            (panel.sceneController, panel.sceneCheckObject, panel.brickBuildingController) = (yard, yard, building);
            panel.timeoutControllerObject = root.With<TimeoutController_MKTR>();
            panel.brickBuildingSoundPlayer = root.With<BrickBuildingSoundPlayer>();
            (panel.UIElements, panel.zSpawnPlane) = ([.. slots], TrainBrick.LooseAt);
            (panel.engineUIs, panel.carriagesUIs) = ([cabs, boilers, chimneys], [cargo, carriages]);
            panel.clearBricksButton = Vacuum(buttons, building);
            panel.buildingCompleteButton = buttons.AddRoundButton("Done", UiPictures.Tick, Leaf, 240, new(-40, -314), new(1, 0));
        });
        arrow.GetBelow<UiButton>(inactive: true)!.Clicked += panel.ToggleUI;
        return panel;

        BrickSlot Slot(string name, params TrainBrick[] bricks)
        {
            var rect = group.Add(name, new(SlotWidth - 10, SlotHeight),
                new(Rim + (slots.Count + .5f) * SlotWidth, Rim + 8 + SlotHeight / 2), new(0, 0));
            rect.Pivot = new(.5f);
            rect.With<UiImage>(image => image.ShowPlate(Milk.Mix(Palette.Sky, .22f)));
            slots.Add(rect.With<BrickSlot>(slot =>
            {
                slot.shelf = rect.Object.Child("Shown").Transform;
                slot.prefabs = [.. bricks.Select(brick =>
                    new BrickSlot.Prefab { PrefabTransform = scene.Add(brick).Transform, Sprite = UiPictures.Plate })];
                slot.looks = [.. bricks.Select(brick => Show(brick, slot.shelf.Object))];
            }));
            return slots[^1];
        }
    }

    // As large as the slot allows.
    static SceneObject Show(TrainBrick brick, SceneObject shelf)
    {
        var size = brick.Shape.Size;
        float scale = MathF.Min(156 / (size.X + .5f), 178 / (size.Y + .5f));
        var shown = shelf.Child("Brick in slot", new(0, -size.Y * scale / 2 - 2, 0), new(-10, 12, 0), scale);
        brick.Show(shown);
        foreach (var renderer in shown.GetAllBelow<Renderer>()) renderer.Role = Role.Backdrop;
        return shown;
    }

    // It hangs on a strap that is long enough for all its bobbing.
    static UiRect Arrow(UiRect group)
    {
        var arrow = group.Add("Arrow", new(120), new(0, -112), new(.5f, 0));
        arrow.Add("Strap", new(44, 220), new(0, 70), new(.5f, 0)).With<UiImage>(strap =>
            (strap.Colour, strap.ReceivesTouches) = (wood, false));
        var button = arrow.AddRoundButton("Open shelf", UiPictures.Arrow, Carrot, 120);
        button.Object.Find("Sign")!.Transform.LocalAngles = new(0, 0, -90);
        return arrow;
    }

    static BrickBuildingClearBricksUI_MKTR Vacuum(UiRect root, BrickBuildingController building)
    {
        var rect = root.Add("Clear all", new(166), new(36, -226), new(0, 1));
        var image = rect.With<UiImage>(image => image.Picture = vacuum);
        var clear = rect.With<BrickBuildingClearBricksUI_MKTR>(clear =>
            (clear.brickBuildingController, clear.clearBricksImage) = (building, image));
        rect.With<UiButton>().Clicked += clear.ClearBricks;
        return clear;
    }

    // A brick flies up into a nozzle.
    static readonly Picture vacuum = Picture.Svg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 160" fill="#fff" stroke="#fff"
        stroke-linecap="round" stroke-linejoin="round">
        <circle cx="80" cy="84" r="74" fill="#55307a" stroke="none"/><circle cx="80" cy="77" r="74" fill="#7b4ba6" stroke="none"/>
        <path d="M70 22 H90 V40 L112 60 H48 L70 40 Z" stroke-width="8"/><path d="M42 80 L46 96 M118 80 L114 96" stroke-width="7"/>
        <g transform="rotate(-12 80 108)" fill="#ffd22e" stroke="none"><rect x="56" y="96" width="48" height="30" rx="6"/>
        <rect x="61" y="86" width="15" height="14" rx="4"/><rect x="84" y="86" width="15" height="14" rx="4"/></g></svg>
        """, 240, 240);
}
