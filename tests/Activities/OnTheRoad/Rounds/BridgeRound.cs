namespace Mobbi.OnTheRoad.Tests;

/// <summary>Lays brick beside brick from the bottom up, calls the bulldozer, and sees the car over.</summary>
sealed class BridgeRound() : Round("OnTheRoad/Bridge")
{
    BB_SceneController game = null!;
    BB_BrickBuilding bridge = null!;

    protected override void Play()
    {
        (game, bridge) = (Require<BB_SceneController>(), Require<BB_BrickBuilding>());
        WaitUntil("a car waits", () => !game.IsCrossing && game.canvasDispenser.Object.IsActive);
        Wait(2);
        Show("There is a gap in the road");
        var car = game.CurrentCar;
        int laid = 0;
        Until("the bulldozer can come", () => CanTouch(game.bulldozerButton), () =>
        {
            if (!LayNext()) Clear();
            if (++laid == 2) Show("Brick beside brick");
        });
        Show("Full!");
        Until("it comes", () => game.IsCrossing, () => Tap(game.bulldozerButton));
        Wait(4);
        Show("The bulldozer tries it first");
        Wait(3.3f);
        Show("Thank you!");
        Reward("the next one drives up", () => game.CurrentCar is { } next && next != car && game.canvasDispenser.Object.IsActive);
    }

    /// <returns>Whether there is one more in the gap now.</returns>
    bool LayNext()
    {
        int before = bridge.AnchoredKiroBricks.Count;
        if (FindRoom() is not var (left, width, y)) return false;
        // From the widest that fits: they lie in the tray as 4, 2, 3 and 8 pegs.
        var (pegs, button) = new[] { (8, 3), (4, 0), (3, 2), (2, 1) }.First(offer => offer.Item1 <= Math.Max(width, 2));
        if (pegs > width) return false;
        var position = new Vector3(left + pegs * Grid.PegSpacing / 2, y + .1f, 0);
        Drag(game.Menu.Buttons[button], onto: position);
        Wait(.4f);
        return bridge.AnchoredKiroBricks.Count > before;
    }

    /// <summary>The lowest free place: its left end, how many pegs wide it is, and its height.</summary>
    (float Left, int Wide, float Y)? FindRoom()
    {
        var gap = bridge.bridgeCollider;
        for (float y = bridge.AnchoredKiroBricks[0].Transform.Position.Y + Grid.Layer; y < gap.Max.Y - .5f; y += Grid.Brick)
        {
            int width = 0;
            for (int peg = 0; peg < 8; peg++)
            {
                var centre = new Vector3(gap.Min.X + (peg + .5f) * Grid.PegSpacing, y + Grid.Layer, 0);
                bool isTaken = bridge.AnchoredKiroBricks.Exists(brick => !brick.isBase
                    && brick.Require<BoxCollider>().Bounds.Distance(centre) < .1f);
                if (!isTaken) width++;
                if (width > 0
                    && (isTaken || peg == 7)) return (centre.X
                    + (isTaken ? -.5f : .5f) * Grid.PegSpacing - width * Grid.PegSpacing, width, y);
            }
        }
        return null;
    }

    void Clear()
    {
        if (!CanTouch(bridge.resetButton!)) return;
        Tap(bridge.resetButton!);
        Wait(2);
    }
}
