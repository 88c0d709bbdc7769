namespace Mobbi.WinterHoliday;

/// <summary>Building area for the snowman, and the menu of snow bricks.</summary>
sealed class SnowmanBuildingPrefab(SubScene scene)
{
    /// <summary>Z coordinate of loose bricks, in front of the snowman.</summary>
    const float LooseBrickZ = -2.2f;

    /// <summary>Adds the building area with its base plate.</summary>
    public BrickBuilding AddBuilding()
    {
        var building = scene.Add<BrickBuilding>(name: "Building");
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = WinterSounds.Book.GetClip("puff");
        building.unclickAudioClip = WinterSounds.Book.GetClip("crunch");
        building.vacuumLoop = Sound.GetClip("brick_vacuum_loop");
        building.suckInClips = [Sound.GetClip("mobbi_pop"), Sound.GetClip("pop_01")];
        building.shakeCurve = BrickCurves.Swing;
        building.looseDepth = LooseBrickZ;
        BuildingBrick<KiroBrick> basePlate = new(BrickShape.Brick(width: 8, layers: 1), new(0xB8D4FF));
        var ground = scene.Add(basePlate, default, name: "Base").Require<KiroBrick>();
        ground.isBase = true;
        building.AnchoredKiroBricks.Add(ground);
        return building;
    }

    /// <summary>Adds the menu of bricks for the player to build with.</summary>
    public BrickMenu AddMenu(BrickBuilding building)
    {
        var menu = new BrickMenu(scene.AddCanvas("Menu", new(1280, 720), distance: 8).Rect, CreateBrick) { Colour = new(0x8CC0F8) };
        menu.AddTopBar<AlternatingColorBrickUIElement, DragOutController>(SnowBricks.MenuItems, maxVisibleBricks: 8);
        foreach (var button in menu.Buttons)
        {
            button.dropSound = WinterSounds.Book["crunch"];
            button.pullSound = WinterSounds.Book["crunch"];
        }
        menu.AddVacuumButton(building, new(-22, -22), Palette.Poppy).Clicked += building.Reset;
        return menu;
    }

    /// <summary>Creates a snowman brick, with pegs on top for the kids to stand on.</summary>
    KiroBrick CreateBrick(BrickShape shape, Colour colour)
    {
        var brick = scene.Add(new BuildingBrick<KiroBrick>(shape, colour)).Require<KiroBrick>();
        brick.dropSound = WinterSounds.Book["puff"];
        brick.tapSound = WinterSounds.Book["crunch"];
        brick.snapPegsForHuman = [.. shape.Pegs.Select(AddStandingPeg)];
        return brick;

        BaseSnapPeg AddStandingPeg(float x)
        {
            Vector3 position = new(x, shape.Height + Grid.PegHeight, 0);
            return brick.Object.AddChild("Standing position", position, new(0, 180, 0)).Add<BaseSnapPeg>();
        }
    }
}
