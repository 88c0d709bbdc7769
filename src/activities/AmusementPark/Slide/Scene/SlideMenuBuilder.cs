using Toybox.Toys.Building;

namespace Mobbi.AmusementPark;

/// <summary>Builds the menu from which the player drags new bricks, and the vacuum cleaner that removes bricks.</summary>
sealed class SlideMenuBuilder(SubScene scene, BYOSlideSceneController game, SlideBricks bricks)
{
    static readonly Colour mint = new(0x25C4A0);
    static readonly Colour azure = new(0x2B93EE);
    static readonly Colour sun = new(0xFFC01E);
    static readonly Colour coral = new(0xFF5E50);

    public void Build()
    {
        var canvas = scene.AddCanvas("Menu", new(1280, 720), distance: 4);
        game.cloudDispenserCanvas = canvas;
        Colour[] colours = [azure, sun, coral, mint];
        var menu = new BrickMenu(canvas.Rect, bricks.MakeBrick) { Colour = new(0xEAF8FF) };
        game.Menu = menu;
        menu.AddTopBar<AlternatingColorBrickUIElement, DragOutController>(
        [
            new(BrickShape.Brick(2), colours),
            new(SlideDesign.HighRight.Shape, [coral, sun, azure]),
            new(BrickShape.Brick(4), [sun, mint, azure]),
            new(SlideDesign.HighLeft.Shape, [azure, coral, sun]),
            new(BrickShape.Brick(width: 2, layers: 4), [mint, coral, azure]),
            new(SlideDesign.LowRight.Shape, [sun, azure, coral]),
            new(SlideDesign.LowLeft.Shape, [mint, sun, coral]),
            new(SlideToys.Flag, [azure, sun, coral]),
        ], maxVisibleBricks: 8);
        // The last button is that of the flag.
        SetUpFlagButton((AlternatingColorBrickUIElement)menu.Buttons[^1]);
        foreach (var button in menu.Buttons) SetUpResponses(button);
        AddVacuumButton();
        game.firstBrickDispenserTransform = scene.AddMarker("First brick", new(-4.3f, 1.4f, -2.4f));
        game.firstBrickPosition = scene.AddMarker("First brick target", new(0, .8f, 0));
    }

    static void SetUpFlagButton(AlternatingColorBrickUIElement button) =>
        button.brickImages = [.. button.brickColors.Select(SlideToys.CreateFlagPicture)];

    static void SetUpResponses(BrickUIElement button)
    {
        button.dropSound = "brick_drop";
        button.pullSound = "brick_drop";
        button.promptSound = "default_prompt";
        button.wobbleMagnitude = 12;
    }

    void AddVacuumButton()
    {
        var vacuum = game.Menu.AddVacuumButton(game.building, new(-24, -24));
        vacuum.Clicked += game.HasClickedHooverButton;
        vacuum.Clicked += game.building.ClickedOnHoover;
    }
}
