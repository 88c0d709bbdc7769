using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.BrickShelfArt;
using static Toybox.Palette;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Adds the brick shelf at the top of the screen: a row of arches, one for each kind of brick. All of them fit between the buttons in the
/// corners of the screen.
/// </summary>
static class BrickShelf
{
    // Height of the brick shelf, in canvas units.
    const float Height = 300;

    // Height of the plank below the shelf's arches, in canvas units.
    const float PlankHeight = 26;

    // Height of the scalloped edge below the shelf's plank, in canvas units.
    const float ValanceHeight = 34;

    public static BrickBuildingUI_MKTR AddShelf(this Scene scene, SceneController_MKTR yard, bool isEnabled)
    {
        // The depth of the canvas is between the train and the bricks that are dragged out of the shelf.
        var root = scene.Add("Brick shelf").Add<UiRoot>(root =>
        {
            root.ReferenceSize = new(1920, 1080);
            root.PlaneDistance = 20;
        });
        var buttons = scene.Add("Building buttons").Add<UiRoot>(buttons => buttons.ReferenceSize = root.ReferenceSize).Rect;
        // The arrow is added before the shelf, so that the open shelf is drawn over it.
        var arrow = AddArrow(root.Rect);
        var slotTray = root.Rect.AddChild("Shelf", new(SlotContent.All.Length * BaySize.X, Height), anchor: new(.5f, 1));
        BrickSlot[] slots = [.. SlotContent.All.Select((content, i) => AddSlot(scene, slotTray, left: i * BaySize.X, content))];
        yard.invitationToPlayBricks = [FindSlot(slots, SlotContent.Boilers)];
        yard.numberBrickUiElements = [FindSlot(slots, SlotContent.Numbers)];
        var panel = root.Add<BrickBuildingUI_MKTR>(shelf =>
        {
            shelf.cloudDispenserGroup = slotTray;
            shelf.arrow = arrow;
            shelf.isEnabled = isEnabled;
            shelf.hiddenPosition = shelf.hiddenPos;
            shelf.revealPosition = shelf.revealedPos;
            ConnectToYard(shelf, yard, root);
            AssignSlots(shelf, slots);
            AddButtons(shelf, buttons);
        });
        arrow.GetInChildren<UiButton>(includeInactive: true)!.Clicked += panel.ToggleUI;
        return panel;
    }

    static BrickSlot FindSlot(BrickSlot[] slots, SlotContent content) => slots[Array.IndexOf(SlotContent.All, content)];

    static void ConnectToYard(BrickBuildingUI_MKTR shelf, SceneController_MKTR yard, UiRoot root)
    {
        shelf.canvasScaler = root;
        shelf.sceneController = yard;
        shelf.sceneCheckObject = yard;
        shelf.timeoutControllerObject = root.Add<TimeoutController_MKTR>();
        shelf.brickBuildingController = yard.brickBuildingController;
        shelf.brickBuildingSoundPlayer = root.Add<BrickBuildingSoundPlayer>();
        shelf.zSpawnPlane = TrainBrick.LooseBrickZ;
    }

    // Assigns the shelf's slots, including those that prompt the player to build the engine or the first carriage.
    static void AssignSlots(BrickBuildingUI_MKTR shelf, BrickSlot[] slots)
    {
        shelf.UIElements = [.. slots];
        shelf.engineUIs =
            [FindSlot(slots, SlotContent.Cabs), FindSlot(slots, SlotContent.Boilers), FindSlot(slots, SlotContent.Chimneys)];
        shelf.carriagesUIs = [FindSlot(slots, SlotContent.Cargo), FindSlot(slots, SlotContent.Carriages)];
    }

    static void AddButtons(BrickBuildingUI_MKTR shelf, UiRect buttons)
    {
        shelf.clearBricksButton = buttons.AddVacuumButton<BrickBuildingClearBricksUI_MKTR>("Clear all",
            shelf.sceneController.brickBuildingController, size: 166, new(36, -226), new(0, 1));
        shelf.buildingCompleteButton = buttons.AddRoundButton("Done", UiTextures.Tick, Leaf, size: 200, new(-20, -330), new(1, 0));
    }

    static BrickSlot AddSlot(Scene scene, UiRect group, float left, SlotContent content)
    {
        Vector2 nicheCentre = new(left + BaySize.X / 2, PlankHeight + NicheSize.Y / 2);
        group.AddImage("Bay", Bay, BaySize, new(left, -ValanceHeight), new(0, 0));
        var image = group.AddImage(content.Name, Niche, NicheSize, nicheCentre, new(0, 0));
        image.Rect.Pivot = new(.5f);
        image.Colour = Milk.Mix(Straw, .35f);
        return image.Object.Add<BrickSlot>(slot =>
        {
            slot.shelf = image.Object.AddChild("Shown").Transform;
            slot.prefabs = [.. content.Bricks.Select(CreatePrefab)];
            slot.previews = [.. content.Bricks.Select(brick => AddPreview(brick, slot.shelf.Object))];
        });

        BrickSlot.Prefab CreatePrefab(TrainBrick brick) => new() { PrefabTransform = scene.Add(brick).Transform, Sprite = Niche };
    }

    // Adds the preview of a brick to a slot of the shelf, as large as the slot allows.
    static SceneObject AddPreview(TrainBrick brick, SceneObject shelf)
    {
        const float MaxWidth = 150;
        const float MaxHeight = 176;
        const float DropBelowMiddle = 14;

        // Space around the brick for its tilt, in units.
        const float Margin = .5f;

        var size = brick.Shape.Size;
        float scale = MathF.Min(MaxWidth / (size.X + Margin), MaxHeight / (size.Y + Margin));
        var position = new Vector3(0, -size.Y * scale / 2 - DropBelowMiddle, 0);
        var preview = shelf.AddChild("Brick preview", position, new(-10, 12, 0), scale);
        brick.AddVisual(preview);
        foreach (var renderer in preview.GetAllInChildren<Renderer>()) renderer.Role = RenderRole.Backdrop;
        return preview;
    }

    // Adds the arrow that opens the brick shelf. It hangs from a strap that is long enough for its bobbing.
    static UiRect AddArrow(UiRect root)
    {
        var arrow = root.AddChild("Arrow", new(120), new(0, -76), new(.5f, 1));
        var strap = arrow.AddChild("Strap", new(36, 260), new(0, 70), new(.5f, 0)).Add<UiImage>();
        strap.Colour = Honey;
        strap.ReceivesTouches = false;
        var button = arrow.AddRoundButton("Open shelf", UiTextures.Arrow, Carrot, size: 120);
        button.Object.Require("Sign").Transform.LocalEulerAngles = new(0, 0, -90);
        return arrow;
    }
}
