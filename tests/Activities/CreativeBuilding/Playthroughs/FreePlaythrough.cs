using Toybox.Toys.Building;

namespace Mobbi.CreativeBuilding.Tests;

/// <summary>
/// Automated playthrough of free building: builds a tower until the camera zooms out, seats a person and an animal, and clears the base
/// plate with the vacuum cleaner.
/// </summary>
sealed class FreePlaythrough() : Playthrough(CreativeBuildingSet.FreeName)
{
    FreeBuilding building = null!;

    KiroBrick Base => building.AnchoredKiroBricks[0];

    bool IsEmpty => building.AnchoredKiroBricks.Count + building.LooseBricks.Count == 1;

    protected override SceneNavigator CreateNavigator() => new BuildingDoorNavigator(SceneName);

    protected override void Play()
    {
        building = Require<FreeBuilding>();
        Wait(1);
        VacuumBricks();
        // Figures on the base plate would obstruct the tower.
        var sitters = building.characters.FindAll(static animal => animal.Seat is not null);
        foreach (var sitter in sitters) Drag(sitter, Target.OnScreen(.7f, .12f));
        PlayWithNumberBrick();
        BuildTower();
        SeatFigures();
        VacuumBricks();
        WaitForReward("the base is free for something new", () => FindAll<MenuBrick>().Count == 0);
    }

    void VacuumBricks()
    {
        RepeatUntil("the vacuum has taken all", () => IsEmpty, () => Tap(building.resetButton!));
        Wait(.6f);
        TakeScreenshot("The vacuum takes everything");
        Wait(5);
    }

    void PlayWithNumberBrick()
    {
        var arrows = Require<ArrowMenuScroll>();
        Scroll("Down arrow", () => arrows.menuOptionsRect.AnchoredPosition.Y >= arrows.scrollMax - 1);
        Tap(FindAll<BrickUIElement>()[^1]);
        Wait(2);
        var numberBrick = Require<NumberCallBlock>();
        var hasSpoken = Watch(() => numberBrick.soundSource!.IsPlaying);
        RepeatUntil("the brick says its number", hasSpoken, () =>
        {
            // A figure in front of the brick is moved aside.
            if (CanTouch(numberBrick)) Tap(numberBrick);
            else Drag(FindNearestFigure(numberBrick.Transform.Position.X), Target.OnScreen(.6f, .12f));
            Wait(.3f);
        });
        TakeScreenshot("A brick that counts");
        VacuumBricks();
        Scroll("Up arrow", () => arrows.menuOptionsRect.AnchoredPosition.Y <= arrows.scrollMin + 1);
    }

    Animal FindNearestFigure(float x) => building.characters.MinBy(animal => MathF.Abs(animal.Transform.Position.X - x))!;

    void Scroll(string arrow, Func<bool> isAtEnd) => RepeatUntil("the menu is at its end", isAtEnd, () =>
    {
        Tap(arrow);
        Wait(1.2f);
    });

    void BuildTower()
    {
        var camera = Camera.Main!.Transform;
        float initialZ = camera.Position.Z;
        RepeatUntil("the camera steps back", () => camera.Position.Z < initialZ - 1, AddBrickToTower);
        Wait(2.5f);
        TakeScreenshot("There is room for more");
    }

    void AddBrickToTower()
    {
        string[] brickNames = ["Wheels", "Smile", "Eye", "Door", "Window"];
        var tower = building.AnchoredKiroBricks;
        var highest = tower.MaxBy(static brick => brick.Transform.Position.Y)!;
        Target top = new Vector3(GetXAbove(highest), highest.pegs[0].Position.Y, 0);
        string brickName = brickNames[(tower.Count - 1) % brickNames.Length];
        Drag($"{brickName} menu item", top.Named("the tower"));
        Wait(1.2f);
    }

    /// <summary>
    /// Returns the x coordinate for the next brick of the tower: up to one peg closer to the middle than the brick below, so that the tower
    /// does not grow behind a button.
    /// </summary>
    float GetXAbove(KiroBrick highest)
    {
        float middle = Base.Transform.Position.X - 2 * Grid.PegSpacing;
        if (highest == Base) return middle;
        float highestX = highest.Transform.Position.X;
        return Math.Clamp(middle, highestX - Grid.PegSpacing, highestX + Grid.PegSpacing);
    }

    void SeatFigures()
    {
        Seat<HumanBrick>("a person sits on the base", Base.snapPegsForHuman[^6], () => building.AnchoredHumanBricks.Count > 0);
        Seat<AnimalBrick>("an animal does, too", Base.snapPegsForHuman[^3], () => building.AnchoredAnimalBricks.Count > 0);
        Wait(.5f);
        TakeScreenshot("Seats with a view");
    }

    void Seat<T>(string until, BaseSnapPeg seat, Func<bool> condition) where T : Animal => RepeatUntil(until, condition, () =>
    {
        var guest = building.characters.Find(animal => animal is T && CanTouch(animal));
        if (guest is not null) Drag(guest, Target.Beside(seat, 0, 1.4f));
    });
}
