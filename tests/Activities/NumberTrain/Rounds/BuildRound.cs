using Mobbi;
using Mobbi.NumberTrain;

namespace Toybox.Activities.Tests;

/// <summary>Builds a tower on the train until everybody marvels, seats somebody, and lets the vacuum take all of it.</summary>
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
        var sitter = SeatSomebody();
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
            // A tower in the middle, and something on each side.
            var plate = Train.CarriageBricks[count % 4 is 0 or 2 ? 1 : count % 4 - 1];
            var top = BuiltBricks.Append(plate).Where(brick => MathF.Abs(brick.Transform.Position.X - plate.Transform.Position.X) < 1)
                .MaxBy(static brick => brick.Transform.Position.Y)!;
            if (top.snapPegsForHuman.Select(static seat => seat.AttachedItemAsAnimal)
                .FirstOrDefault(static sitter => sitter is not null) is { } sitter)
            {
                // A brick has no room there.
                Drag(sitter, Target.InPicture(.94f, .2f));
                return;
            }
            // Always above the middle of the carriage: a tower that leans more and more has no room on top where one looks for it.
            float height = top.Transform.Position.Y - plate.Transform.Position.Y;
            Drag(All<BrickUIElement>()[count % 4], onto: Target.Beside(plate, 0, height + 1).Named("the train"));
            Wait(1);
        });
        Show("Wow!");
    }

    TrainKid SeatSomebody()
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
