using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.CargoBricks;
using static Mobbi.TrainSetGo.CarriageBricks;
using static Mobbi.TrainSetGo.EngineBricks;
using static Mobbi.TrainSetGo.TrainBrick;
using static Toybox.Palette;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Builds the brick shelf at the top of the screen: a row of arches, one for each kind of brick. All arches fit between the buttons in the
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

    static readonly Vector2 baySize = new(182, 460);
    static readonly Vector2 nicheSize = new(162, 208);

    // Texture of a section of the brick shelf. It extends far above the screen, so that its upper edge is never visible.
    static readonly Texture bay = Texture.FromSvg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 182 460"><rect width="182" height="410" fill="#9a7cc6"/>
        <path d="M0 80H182M0 120H182M0 160H182M0 200H182M0 240H182M0 280H182M0 320H182M0 360H182" stroke="#8263b2" stroke-width="3"/>
        <path d="M23 0V400M114 0V400M68 40V400M159 40V400" stroke="#8263b2" stroke-width="3" stroke-dasharray="40 40"/>
        <path d="M10 410V254a81 62 0 0 1 162 0V410Z" fill="#6a4a98" stroke="#fffaee" stroke-width="14"/>
        <path d="M0 420v12a23 26 0 0 0 46 0v-12ZM91 420v12a23 26 0 0 0 46 0v-12Z" fill="#e0453a"/>
        <path d="M46 420v12a22 26 0 0 0 45 0v-12ZM137 420v12a22 26 0 0 0 45 0v-12Z" fill="#fffaee"/>
        <rect y="422" width="182" height="10" fill="#25305c" opacity=".2"/><rect y="400" width="182" height="26" fill="#e3a814"/>
        <rect y="400" width="182" height="20" fill="#ffd22e"/><rect y="404" width="182" height="4" fill="#fff0a0"/></svg>
        """, width: 182, height: 460);

    // Texture of a niche in the brick shelf. It is white, so that it can be tinted.
    static readonly Texture niche = Texture.FromSvg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 162 208"><path d="M0 208 V62 A81 62 0 0 1 162 62 V208 Z" fill="#d5d2dc"/>
        <path d="M7 208 V72 A74 58 0 0 1 155 72 V208 Z" fill="#fff"/><path d="M0 208 L7 182 H155 L162 208 Z" fill="#e8e2dc"/></svg>
        """, width: 243, height: 312);

    static readonly SlotContent cargo = new("Cargo", Giraffe, Apples, Logs, Pig, Oranges);
    static readonly SlotContent numbers = new("Numbers", CargoBricks.Numbers);
    static readonly SlotContent plainBricks = new("Bricks",
        CreatePlain(2, Leaf), CreatePlain(1, Palette.Sky), CreatePlain(4, Poppy),
        CreatePlain(3, Blossom), CreatePlain(2, Ocean), CreatePlain(1, Carrot));
    static readonly SlotContent carriages = new("Carriages",
        Coach.WithColour(Carrot), Armchair.WithColour(Plum), Tank.WithColour(Palette.Sky),
        Armchair.WithColour(Poppy), Coach.WithColour(Lagoon), Tank.WithColour(Blossom));
    static readonly SlotContent roofs =
        new("Roofs", Roof.WithColour(Poppy), LongRoof.WithColour(Ocean), Roof.WithColour(Honey), LongRoof.WithColour(Poppy));
    static readonly SlotContent cabs =
        new("Cabs", Cab.WithColour(Ocean), Cab.WithColour(Leaf), Cab.WithColour(Poppy), Cab.WithColour(Plum));
    static readonly SlotContent boilers =
        new("Boilers", Boiler.WithColour(Poppy), Boiler.WithColour(Leaf), Boiler.WithColour(Ocean), Boiler.WithColour(Plum));
    static readonly SlotContent chimneys =
        new("Chimneys", Chimney.WithColour(Honey), Bell, Lantern, Chimney.WithColour(Palette.Sky));

    // Slots of the brick shelf, from left to right.
    static readonly SlotContent[] row = [cargo, numbers, plainBricks, carriages, roofs, cabs, boilers, chimneys];

    // Slot of the shelf with its brick prefabs, in the order in which the slot offers them.
    sealed record SlotContent(string Name, params TrainBrick[] Bricks);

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
        var slotTray = root.Rect.AddChild("Shelf", new(row.Length * baySize.X, Height), anchor: new(.5f, 1));
        BrickSlot[] slots = [.. row.Select((content, i) => AddSlot(scene, slotTray, left: i * baySize.X, content))];
        yard.invitationToPlayBricks = [FindSlot(boilers)];
        yard.numberBrickUiElements = [FindSlot(numbers)];
        var panel = AddPanel();
        arrow.GetInChildren<UiButton>(includeInactive: true)!.Clicked += panel.ToggleUI;
        return panel;

        BrickSlot FindSlot(SlotContent content) => slots[Array.IndexOf(row, content)];

        BrickBuildingUI_MKTR AddPanel() => root.Add<BrickBuildingUI_MKTR>(shelf =>
        {
            shelf.cloudDispenserGroup = slotTray;
            shelf.canvasScaler = root;
            shelf.arrow = arrow;
            shelf.isEnabled = isEnabled;
            shelf.hiddenPosition = shelf.hiddenPos;
            shelf.revealPosition = shelf.revealedPos;
            shelf.sceneController = yard;
            shelf.sceneCheckObject = yard;
            shelf.timeoutControllerObject = root.Add<TimeoutController_MKTR>();
            shelf.brickBuildingController = yard.brickBuildingController;
            shelf.brickBuildingSoundPlayer = root.Add<BrickBuildingSoundPlayer>();
            shelf.UIElements = [.. slots];
            shelf.zSpawnPlane = LooseZ;
            shelf.engineUIs = [FindSlot(cabs), FindSlot(boilers), FindSlot(chimneys)];
            shelf.carriagesUIs = [FindSlot(cargo), FindSlot(carriages)];
            shelf.clearBricksButton = buttons.AddVacuumButton<BrickBuildingClearBricksUI_MKTR>("Clear all", yard.brickBuildingController,
                size: 166, new(36, -226), new(0, 1));
            shelf.buildingCompleteButton = buttons.AddRoundButton("Done", UiTextures.Tick, Leaf, size: 200, new(-20, -330), new(1, 0));
        });
    }

    static BrickSlot AddSlot(Scene scene, UiRect group, float left, SlotContent content)
    {
        Vector2 nicheCentre = new(left + baySize.X / 2, PlankHeight + nicheSize.Y / 2);
        group.AddImage("Bay", bay, baySize, new(left, -ValanceHeight), new(0, 0));
        var image = group.AddImage(content.Name, niche, nicheSize, nicheCentre, new(0, 0));
        image.Rect.Pivot = new(.5f);
        image.Colour = Milk.Mix(Straw, .35f);
        return image.Object.Add<BrickSlot>(slot =>
        {
            slot.shelf = image.Object.AddChild("Shown").Transform;
            slot.prefabs = [.. content.Bricks.Select(CreatePrefab)];
            slot.previews = [.. content.Bricks.Select(brick => AddPreview(brick, slot.shelf.Object))];
        });

        BrickSlot.Prefab CreatePrefab(TrainBrick brick) => new() { PrefabTransform = scene.Add(brick).Transform, Sprite = niche };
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
        var preview = shelf.AddChild("Brick in slot", position, new(-10, 12, 0), scale);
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
