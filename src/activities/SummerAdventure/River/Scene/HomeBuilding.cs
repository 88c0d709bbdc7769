namespace Mobbi.SummerAdventure;

/// <summary>Adds the building area on the shore, where the player builds a home for the animals.</summary>
static class HomeBuilding
{
    /// <summary>Z coordinate of loose bricks on the ground, between the characters and the base plate.</summary>
    const float LooseDepth = -1.6f;

    /// <summary>Adds the building area with its base plate, and the vacuum button that removes all bricks.</summary>
    public static void AddHomeBuilding(this SubScene scene, RHSceneController game)
    {
        var building = scene.Add<BrickBuilding>(name: "Building").WithSounds();
        game.building = building;
        building.looseDepth = LooseDepth;
        building.brickLimit = 36;
        var plate = scene.AddBrick(BrickShape.Brick(width: 9, layers: 1), new(0x57BE6A));
        plate.isBase = true;
        building.AnchoredKiroBricks.Add(plate);
        game.uiCanvas = scene.AddCanvas("Buttons", new(1280, 720), distance: 4);
        var vacuum = new BrickMenu(game.uiCanvas.Rect, scene.AddBrick).AddVacuumButton(building, new(-24, -24));
        vacuum.Clicked += game.HasClickedHooverButton;
        vacuum.Clicked += building.ClickedOnHoover;
        building.InvitationToPlayComplete = true;
    }

    /// <summary>Adds a draggable brick.</summary>
    public static RHKiroBrick AddBrick(this SubScene scene, BrickShape shape, Colour colour)
    {
        var brick = scene.Add(new BuildingBrick<RHKiroBrick>(shape, colour)).Require<RHKiroBrick>();
        // The limits keep the dragged brick on the screen.
        brick.leftWallPos = -5.6f;
        brick.rightWallPos = 5.6f;
        brick.dropSound = "brick_drop";
        if (shape.Pegs.Count > 0) shape.AddAttachPoints(brick);
        return brick;
    }
}
