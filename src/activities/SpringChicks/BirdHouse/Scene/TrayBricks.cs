using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Bricks for the bird house tray: plain bricks, windows, numbers, flowers, arches and cones.</summary>
static class TrayBricks
{
    /// <summary>Returns the setup actions for the tray's slots. Each adds the brick prefabs for its slot.</summary>
    public static List<Action<BrickBuildingUIElement>> GetSlotSetups(SubScene scene)
    {
        Colour[] numberColours = [Palette.Ocean, Palette.Leaf, Palette.Poppy, Palette.Plum];
        var flowerBrickColour = new Colour(0xF2F6FF);
        var longBricks = PaintBricks(BrickShape.Brick(4), Palette.Sky, Palette.Milk, Palette.Ocean);
        var shortBricks = PaintBricks(BrickShape.Brick(2), Palette.Honey, Palette.Sky, Palette.Milk);
        var windows = PaintBricks(BirdHouseToys.Window, Palette.Ocean, Palette.Poppy);
        (BrickShape Shape, Colour Colour)[] numbers = [.. BirdHouseToys.Numbers.Zip(numberColours)];
        (BrickShape Shape, Colour Colour)[] flowers = [.. BirdHouseToys.Flowers.Select(shape => (shape, flowerBrickColour))];
        var arches = PaintBricks(BrickShape.Arch(), Palette.Leaf, Palette.Sky);
        var cones = PaintBricks(BrickShape.Cone(), Palette.Poppy, Palette.Ocean);
        return
        [
            slot => scene.AddBricks<UprightProp>(slot, longBricks),
            slot => scene.AddBricks<UprightProp>(slot, shortBricks),
            slot => scene.AddBricks<WindowBrick_TWET>(slot, windows, AddShutter),
            slot => scene.AddBricks<NumberBrick_TWET>(slot, numbers, SetNumber),
            slot => scene.AddBricks<FlowerBrick_TWET>(slot, flowers, SetFlowerSound),
            slot => scene.AddBricks<UprightProp>(slot, arches),
            slot => scene.AddBricks<UprightProp>(slot, cones),
        ];

        static (BrickShape Shape, Colour Colour)[] PaintBricks(BrickShape shape, params Colour[] colours) =>
            [.. colours.Select(colour => (shape, colour))];

        static void SetNumber(SceneObject brick, int index) => brick.Require<NumberBrick_TWET>().number = index + 1;

        static void SetFlowerSound(SceneObject brick, int index) =>
            brick.Require<FlowerBrick_TWET>().flowerSpawnClip = $"sfx_stl_springup_flower_0{index + 1}";
    }

    static void AddBricks<T>(this SubScene scene, BrickBuildingUIElement slot, (BrickShape Shape, Colour Colour)[] bricks,
        Action<SceneObject, int>? customise = null) where T : UprightProp, new()
    {
        foreach (var (i, (shape, colour)) in bricks.Index())
        {
            var brick = SubScene.MakeTemplate(scene.Add(new StackingBrick<T>(shape, colour)));
            brick.IncreaseSnapDistance();
            var prop = brick.Require<T>();
            prop.draggingPlane = new(0, 0, BirdHouseScene.LooseZ);
            prop.holdPosition = HoldPosition.BothHands;
            customise?.Invoke(brick, i);
            slot.prefabs.Add(new() { PrefabTransform = brick.Transform, Sprite = BrickThumbnail.Create(shape, colour) });
        }
    }

    static void AddShutter(SceneObject brick, int index)
    {
        var frame = brick.AddChild("Hinge", new(-.57f, .96f, -.84f));
        var leaf = frame.AddPart("Shutter", BirdHouseToys.Shutter);
        brick.Require<WindowBrick_TWET>().shutter = frame.Add<TappableWindowOrDoor>(shutter =>
        {
            shutter.swingingTransform = leaf.Transform;
            shutter.openRotation = new(0, 125, 0);
        });
        frame.Add<TappableWindowFX_ROCK>();
    }
}
