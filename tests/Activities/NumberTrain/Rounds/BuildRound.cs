using Mobbi;
using Mobbi.NumberTrain;

namespace Toybox.Activities.Tests;

/// <summary>
/// Automated playthrough of the building station: builds a tower on the train until all figures admire it, seats a child on it, and clears
/// it with the vacuum cleaner.
/// </summary>
sealed class BuildRound() : StationRound<BuildingStation>("Build")
{
    static BrickBuildingTrain Building => (BrickBuildingTrain)BrickBuilding.Instance;

    static IEnumerable<KiroBrick> BuiltBricks =>
        Building.AnchoredKiroBricks.Except(Train.CarriageBricks).Where(static brick => brick != Building.trainEngineBrick);

    protected override Dictionary<string, string> HiddenOnPurpose => BesideTheTracks("Mushroom", "Stump");

    protected override void Play()
    {
        Clear();
        BuildTower();
        var sitter = SeatKid();
        Clear();
        Reward("who sat there hops off", () => sitter.SnapPeg is null);
    }

    void Clear()
    {
        Until("the vacuum has taken all", () => !BuiltBricks.Any() && Building.LooseBricks.Count == 0, () =>
        {
            if (CanTouch(Building.resetButton!)) Tap(Building.resetButton!);
            Wait(1);
        });
    }

    void BuildTower()
    {
        var wow = ListenFor("vo_character_wow");
        Until("everybody marvels", () => wow() && BuiltBricks.Count() >= 4, () =>
        {
            int count = BuiltBricks.Count();
            // Half of the bricks form a tower on the middle carriage. The others are divided between the outer carriages.
            int carriage = (count % 4) switch { 1 => 0, 3 => 2, _ => 1 };
            var plate = Train.CarriageBricks[carriage];
            var top = BuiltBricks.Append(plate).Where(brick => MathF.Abs(brick.Transform.Position.X - plate.Transform.Position.X) < 1)
                .MaxBy(static brick => brick.Transform.Position.Y)!;
            if (top.snapPegsForHuman.Select(static seat => seat.AttachedItemAsAnimal)
                .FirstOrDefault(static sitter => sitter is not null) is { } sitter)
            {
                // A seated figure leaves no room for the next brick.
                Drag(sitter, Target.OnScreen(.94f, .2f));
                return;
            }
            // The drag aims above the middle of the carriage. Otherwise the tower would lean more and more.
            float height = top.Transform.Position.Y - plate.Transform.Position.Y;
            Drag(All<BrickUIElement>()[count % 4], onto: Target.Beside(plate, 0, height + 1).Named("the train"));
            Wait(1);
        });
        Show("Wow!");
    }

    TrainKid SeatKid()
    {
        var sitter = Until("somebody sits on top", () =>
            Train.trainKids.FirstOrDefault(kid => kid is { SnapPeg: not null, IsDragged: false }
            && BuiltBricks.Any(brick => brick.snapPegsForHuman.Contains(kid.SnapPeg))), () =>
        {
            var seat = BuiltBricks.SelectMany(static brick => brick.snapPegsForHuman)
                .Where(static seat => seat is { IsAvailable: true, AttachedItem: null }).MinBy(static seat => seat.Transform.Position.Y)!;
            if (Train.trainKids.FirstOrDefault(kid => kid is { IsInAir: false } && CanTouch(kid)) is { } kid)
                Drag(kid, Target.Beside(seat, 0, .6f));
            Wait(.5f);
        });
        Show("A seat with a view");
        return sitter;
    }
}
