namespace Mobbi.UnderTheSea;

/// <summary>Creates the shelf at the top of the screen that the player drags bricks from.</summary>
static class BrickShelf
{
    const float Height = 108;
    const float SlotWidth = 88;

    /// <summary>Combined width of the shelf's left and right margins, in canvas units.</summary>
    const float Margins = 64;

    static readonly (BrickShape Shape, Colour Colour)[] bricks =
    [
        (CreatureBricks.Eye, Palette.Honey),
        (BrickShape.Brick(4), Palette.Carrot),
        (CreatureBricks.Mouth, SeaBricks.Pink),
        (CreatureBricks.Tentacle, GardenModels.Mint),
        (BrickShape.Brick(2), Palette.Sky),
        (CreatureBricks.Fin, Palette.Honey),
        (CreatureBricks.Tail, Palette.Lime),
        (CreatureBricks.Claw, Palette.Poppy),
        (BrickShape.Arch(), SeaBricks.Pink),
        (BrickShape.Round(), GardenModels.Mint),
    ];

    /// <summary>Adds the shelf with a slot for each brick, and the vacuum cleaner button that clears away all bricks.</summary>
    public static void AddTo(SubScene scene, BrickBuilding building)
    {
        float width = bricks.Length * SlotWidth + Margins;
        var canvas = scene.AddCanvas("Menu", new(1280, 720), distance: 12).Rect;
        var shelf = canvas.AddPanel("Shelf", new(0x4A3C98), new(width, Height + 30), new(0, 24), new(.5f, 1));
        var content = shelf.Rect.AddChild("Bricks", new(width, Height), new(0, -12), new(0, .5f));
        AddDragOut(shelf, content);
        var wobble = AddWobble(shelf, building.aSource);
        for (int i = 0; i < bricks.Length; i++) wobble.AddElement(BrickSlot.AddTo(content, scene, bricks[i], GetSlotX(i)));
        scene.Arrived += wobble.OnTransitionComplete;

        // The vacuum cleaner is in the upper corner, away from the arrow and from where the player's hand rests.
        var menu = new BrickMenu(canvas, (shape, colour) => SeaBricks.Add(scene, shape, colour));
        menu.AddVacuumButton(building, new(-24, -24), Palette.Lagoon).Clicked += building.Reset;

        static float GetSlotX(int index) => (index + .5f) * SlotWidth + Margins / 2;
    }

    static void AddDragOut(UiImage shelf, UiRect content)
    {
        var strip = shelf.Add<MultiEventMultiTouchScrollRect>();
        strip.Content = content;
        strip.IsVertical = false;
        var dragOut = shelf.Add<DragOutController>();
        dragOut.scrollRect = strip;
        dragOut.menuWrapperRect = shelf.Rect;
    }

    /// <summary>Adds the component that wobbles the bricks as a prompt.</summary>
    static WobbleController AddWobble(UiImage shelf, SoundSource? soundSource)
    {
        var wobble = shelf.Add<WobbleController>();
        wobble.aSource = soundSource;
        wobble.promptClip = Sound.GetClip("brick_prompt");
        return wobble;
    }
}
