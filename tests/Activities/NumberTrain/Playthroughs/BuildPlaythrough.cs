namespace Mobbi.NumberTrain.Tests;

/// <summary>
/// Automated playthrough of the building station: builds a tower on the train until all characters admire it, seats a kid on it, and clears
/// it with the vacuum cleaner.
/// </summary>
sealed class BuildPlaythrough() : StationPlaythrough<BuildingStation>("Build")
{
    static BrickBuildingTrain Building => (BrickBuildingTrain)BrickBuilding.Instance;

    static IEnumerable<KiroBrick> BuiltBricks =>
        Building.AnchoredKiroBricks.Except(Train.CarriageBricks).Where(static brick => brick != Building.trainEngineBrick);

    protected override Dictionary<string, string> HiddenOnPurpose => BesideTheTracks("Mushroom", "Stump");

    protected override void Play()
    {
        ClearTrain();
        BuildTower();
        var sitter = SeatKidOnTower();
        ClearTrain();
        WaitForReward("who sat there hops off", () => sitter.SnapPeg is null);
    }

    void ClearTrain()
    {
        RepeatUntil("the vacuum has taken all", () => !BuiltBricks.Any() && Building.LooseBricks.Count == 0, () =>
        {
            if (CanTouch(Building.resetButton!)) Tap(Building.resetButton!);
            Wait(1);
        });
    }

    void BuildTower()
    {
        var isAmazed = ListenFor("vo_character_wow");
        RepeatUntil("everybody marvels", () => isAmazed() && BuiltBricks.Count() >= 4, AddBrickToTrain);
        TakeScreenshot("Wow!");
    }

    void AddBrickToTrain()
    {
        int brickCount = BuiltBricks.Count();
        var plate = Train.CarriageBricks[ChooseCarriage(brickCount)];
        var topBrick = FindTopBrick(plate);
        if (FindSitterOn(topBrick) is { } sitter)
        {
            // A seated figure leaves no space for the next brick.
            Drag(sitter, Target.OnScreen(.94f, .2f));
            return;
        }
        // The drag aims above the middle of the carriage. Otherwise the tower would lean more and more.
        float height = topBrick.Transform.Position.Y - plate.Transform.Position.Y;
        var aboveTower = Target.Beside(plate, 0, height + 1).Named("the train");
        Drag(FindAll<BrickUIElement>()[brickCount % 4], onto: aboveTower);
        Wait(1);
    }

    static Animal? FindSitterOn(KiroBrick brick) =>
        brick.snapPegsForHuman.Select(static seat => seat.AttachedItemAsAnimal).FirstOrDefault(static sitter => sitter is not null);

    // Returns the index of the carriage for the next brick. Half of the bricks form a tower on the middle carriage, and the others are
    // divided between the outer carriages.
    static int ChooseCarriage(int brickCount) => (brickCount % 4) switch
    {
        1 => 0,
        3 => 2,
        _ => 1,
    };

    // Returns the highest brick on a carriage, or the carriage's base plate if there is no brick.
    static KiroBrick FindTopBrick(KiroBrick plate)
    {
        float x = plate.Transform.Position.X;
        return BuiltBricks.Append(plate)
            .Where(brick => MathF.Abs(brick.Transform.Position.X - x) < 1)
            .MaxBy(static brick => brick.Transform.Position.Y)!;
    }

    TrainKid SeatKidOnTower()
    {
        var sitter = RepeatUntil("somebody sits on top", FindSitter, () =>
        {
            var kid = Train.trainKids.FirstOrDefault(kid => !kid.IsInAir && CanTouch(kid));
            if (kid is not null) Drag(kid, Target.Beside(FindLowestFreeSeat(), 0, .6f));
            Wait(.5f);
        });
        TakeScreenshot("A seat with a view");
        return sitter;
    }

    static TrainKid? FindSitter() => Array.Find(Train.trainKids, static kid =>
        kid is { SnapPeg: not null, IsDragged: false } && BuiltBricks.Any(brick => brick.snapPegsForHuman.Contains(kid.SnapPeg)));

    static BaseSnapPeg FindLowestFreeSeat() => BuiltBricks.SelectMany(static brick => brick.snapPegsForHuman)
        .Where(static seat => seat is { IsAvailable: true, AttachedItem: null })
        .MinBy(static seat => seat.Transform.Position.Y)!;
}
