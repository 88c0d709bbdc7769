namespace Toybox.Examples.Shelves;

/// <summary>Gallery pages of tools, sports equipment, games and soft toys.</summary>
static class PlaythingShelves
{
    public static void Register()
    {
        ShelfPage.Register("Tools", columns: 7, () =>
        [
            Toy.Hammer(), Toy.Spanner(), Toy.Screwdriver(), Toy.Saw(), Toy.Drill(), Toy.Pliers(), Toy.Paintbrush(),
            Toy.PaintRoller(), Toy.PaintPot(), Toy.Ladder(), Toy.StepLadder(), Toy.Torch(), Toy.Rope(), Toy.ToolBox(),
            Toy.Workbench(), Toy.Magnet(), Toy.MagnifyingGlass(), Toy.TapeMeasure(), Toy.Screw(), Toy.Nut(), Toy.Gear(),
            Toy.Battery(), Toy.PushButton(), Toy.Lever(), Toy.ConveyorBelt(), Toy.Parcel(),
        ]);
        ShelfPage.Register("Sport", columns: 7, () =>
        [
            Toy.Football(), Toy.Basketball(), Toy.Volleyball(), Toy.TennisBall(), Toy.Baseball(), Toy.RugbyBall(), Toy.BowlingBall(),
            Toy.Skittle(), Toy.TennisRacket(), Toy.BaseballBat(), Toy.HockeyStick(), Toy.GolfClub(), Toy.Goal(), Toy.BasketballHoop(),
            Toy.Net(), Toy.RollerSkate(), Toy.IceSkate(), Toy.Sledge(), Toy.Frisbee(), Toy.HulaHoop(), Toy.SkippingRope(),
        ]);
        ShelfPage.Register("Games", columns: 7, () =>
        [
            Toy.Sign(), Toy.LetterBlock(), Toy.NumberBlock(), Toy.JigsawPiece(), Toy.Card(), Toy.Domino(), Toy.Dice(),
            Toy.Stickers(), Toy.SpinningTop(), Toy.Yoyo(), Toy.StackingRings(), Toy.ShapeSorter(), Toy.Abacus(), Toy.Crayon(),
            Toy.Pencil(), Toy.PaintBox(), Toy.Easel(), Toy.Blackboard(), Toy.PhotoCamera(), Toy.BubbleWand(), Toy.Umbrella(),
        ]);
        ShelfPage.Register("To hug and to pull", columns: 6, () =>
        [
            Toy.TeddyBear(), Toy.SoftRabbit(), Toy.Doll(), Toy.RockingHorse(), Toy.JackInTheBox(), Toy.PullDuck(),
            Toy.ToyTrain(), Toy.Cart(), Toy.DollsHouse(), Toy.Pram(), Toy.Robot(), Toy.RobotBody(),
            Toy.RobotHead(), Toy.RobotHead(kind: 1), Toy.RobotHead(kind: 2), Toy.RobotArm(), Toy.RobotArm(kind: 1), Toy.RobotArm(kind: 2),
            Toy.RobotLegs(), Toy.RobotLegs(kind: 1), Toy.RobotLegs(kind: 2),
        ]);
    }
}
