using Mobbi.Zelt.BrickBuilding;
using static Mobbi.TrainSetGo.CargoBricks;
using static Mobbi.TrainSetGo.CarriageBricks;
using static Mobbi.TrainSetGo.EngineBricks;
using static Mobbi.TrainSetGo.TrainBrick;
using static Mobbi.TrainSetGo.ShelfPictures;
using static Toybox.Palette;

namespace Mobbi.TrainSetGo;

/// <summary>
/// How the panel is put together and what its slots give out. All of them are in view at once, between the buttons in the corners.
/// </summary>
static class BrickShelf
{
    const float Height = 300;

    public static BrickBuildingUI_MKTR AddShelf(this Scene scene, SceneController_MKTR yard, bool isEnabled)
    {
        // Behind the bricks that come out of it, and before the train.
        var root = scene.Add("Brick shelf").With<UiRoot>(root =>
        {
            root.ReferenceSize = new(1920, 1080);
            root.PlaneDistance = 20;
        });
        var buttons = scene.Add("Building buttons").With<UiRoot>(buttons => buttons.ReferenceSize = root.ReferenceSize).Rect;
        // The open shelf covers it.
        var arrow = Arrow(root.Rect);
        var group = root.Rect.Add("Shelf", new(BoardSize.X, Height), anchor: new(.5f, 1));
        group.Add("Board", BoardSize, new(0, -Valance), new(.5f, 0)).With<UiImage>().Picture = Board;
        var slots = new List<BrickSlot>();
        var cargo = Slot("Cargo", Giraffe, Apples, Logs, Pig, Oranges);
        var numbers = Slot("Numbers", CargoBricks.Numbers);
        Slot("Bricks", Plain(2, Leaf), Plain(1, Palette.Sky), Plain(4, Poppy), Plain(3, Blossom), Plain(2, Ocean), Plain(1, Carrot));
        var carriages = Slot("Carriages", Coach.In(Carrot), Armchair.In(Plum), Tank.In(Palette.Sky), Armchair.In(Poppy), Coach.In(Lagoon), Tank.In(Blossom));
        Slot("Roofs", Roof.In(Poppy), LongRoof.In(Ocean), Roof.In(Honey), LongRoof.In(Poppy));
        var cabs = Slot("Cabs", Cab.In(Ocean), Cab.In(Leaf), Cab.In(Poppy), Cab.In(Plum));
        var boilers = Slot("Boilers", Boiler.In(Poppy), Boiler.In(Leaf), Boiler.In(Ocean), Boiler.In(Plum));
        var chimneys = Slot("Chimneys", Chimney.In(Honey), Bell, Lantern, Chimney.In(Palette.Sky));
        yard.invitationToPlayBricks = [boilers];
        yard.numberBrickUiElements = [numbers];

        var panel = root.With<BrickBuildingUI_MKTR>(panel =>
        {
            panel.cloudDispenserGroup = group;
            panel.canvasScaler = root;
            panel.arrow = arrow;
            panel.isEnabled = isEnabled;
            panel.hiddenPosition = panel.hiddenPos;
            panel.revealPosition = panel.revealedPos;
            panel.sceneController = yard;
            panel.sceneCheckObject = yard;
            panel.brickBuildingController = yard.brickBuildingController;
            panel.brickBuildingSoundPlayer = root.With<BrickBuildingSoundPlayer>();
            panel.UIElements = [.. slots];
            panel.zSpawnPlane = TrainBrick.LooseAt;
            panel.engineUIs = [cabs, boilers, chimneys];
            panel.carriagesUIs = [cargo, carriages];
            panel.clearBricksButton = ClearButton(buttons, yard);
            panel.buildingCompleteButton = buttons.AddRoundButton("Done", UiPictures.Tick, Leaf, 200, new(-20, -330), new(1, 0));
        });
        arrow.GetBelow<UiButton>(inactive: true)!.Clicked += panel.ToggleUI;
        return panel;

        BrickSlot Slot(string name, params TrainBrick[] bricks)
        {
            var rect = group.Add(name, NicheSize, new(NicheAt(slots.Count), Plank + NicheSize.Y / 2), new(0, 0));
            rect.Pivot = new(.5f);
            var image = rect.With<UiImage>();
            image.Picture = Niche;
            image.Colour = Milk.Mix(Straw, .35f);
            slots.Add(rect.With<BrickSlot>(slot =>
            {
                slot.shelf = rect.Object.Child("Shown").Transform;
                slot.prefabs =
                    [.. bricks.Select(brick => new BrickSlot.Prefab { PrefabTransform = scene.Add(brick).Transform, Sprite = Niche })];
                slot.looks = [.. bricks.Select(brick => Show(brick, slot.shelf.Object))];
            }));
            return slots[^1];
        }
    }

    // As large as the slot allows.
    static SceneObject Show(TrainBrick brick, SceneObject shelf)
    {
        var size = brick.Shape.Size;
        float scale = MathF.Min(150 / (size.X + .5f), 176 / (size.Y + .5f));
        var shown = shelf.Child("Brick in slot", new(0, -size.Y * scale / 2 - 14, 0), new(-10, 12, 0), scale);
        brick.Show(shown);
        foreach (var renderer in shown.GetAllBelow<Renderer>()) renderer.Role = Role.Backdrop;
        return shown;
    }

    // It hangs on a strap that is long enough for all its bobbing.
    static UiRect Arrow(UiRect root)
    {
        var arrow = root.Add("Arrow", new(120), new(0, -76), new(.5f, 1));
        var strap = arrow.Add("Strap", new(36, 260), new(0, 70), new(.5f, 0)).With<UiImage>();
        strap.Colour = Honey;
        strap.ReceivesTouches = false;
        var button = arrow.AddRoundButton("Open shelf", UiPictures.Arrow, Carrot, 120);
        button.Object.The("Sign").Transform.LocalAngles = new(0, 0, -90);
        return arrow;
    }

    static BrickBuildingClearBricksUI ClearButton(UiRect root, SceneController_MKTR yard)
    {
        var rect = root.Add("Clear all", new(166), new(36, -226), new(0, 1));
        var clear = rect.With<BrickBuildingClearBricksUI>(clear =>
        {
            clear.brickBuildingController = yard.brickBuildingController;
            clear.clearBricksImage = rect.With<UiImage>(image => image.Picture = Vacuum);
        });
        rect.With<UiButton>().Clicked += clear.ClearBricks;
        return clear;
    }
}
