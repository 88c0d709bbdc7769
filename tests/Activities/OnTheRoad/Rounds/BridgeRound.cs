namespace Mobbi.OnTheRoad.Tests;

/// <summary>
/// Automated playthrough of the bridge building: fills the gap with bricks from the bottom up, calls the bulldozer, and watches the car
/// cross.
/// </summary>
sealed class BridgeRound() : Round("OnTheRoad/Bridge")
{
    BB_SceneController game = null!;
    BB_BrickBuilding bridge = null!;

    protected override void Play()
    {
        game = Require<BB_SceneController>();
        bridge = Require<BB_BrickBuilding>();
        WaitUntil("a car waits", () => !game.IsCrossing && game.canvasDispenser.Object.IsActive);
        Wait(2);
        Show("There is a gap in the road");
        var car = game.CurrentCar;
        int laid = 0;
        Until("the bulldozer can come", () => CanTouch(game.bulldozerButton), () =>
        {
            if (!LayNext()) Clear();
            laid++;
            if (laid == 2) Show("Brick beside brick");
        });
        Show("Full!");
        Until("it comes", () => game.IsCrossing, () => Tap(game.bulldozerButton));
        Wait(4);
        Show("The bulldozer tries it first");
        Wait(3.3f);
        Show("Thank you!");
        Reward("the next one drives up", () => game.CurrentCar is { } next && next != car && game.canvasDispenser.Object.IsActive);
    }

    /// <summary>Drags a brick to the lowest free position in the gap. Returns whether the brick has become part of the bridge.</summary>
    bool LayNext()
    {
        int before = bridge.AnchoredKiroBricks.Count;
        if (FindRoom() is not { } room) return false;
        // Uses the widest brick that fits.
        (int Pegs, int Button)[] offers = [(8, 3), (4, 0), (3, 2), (2, 1)];
        var (pegs, button) = offers.First(offer => offer.Pegs <= Math.Max(room.Width, 2));
        if (pegs > room.Width) return false;
        var position = new Vector3(room.Left + pegs * Grid.PegSpacing / 2, room.Y + .1f, 0);
        Drag(game.Menu.Buttons[button], onto: position);
        Wait(.4f);
        return bridge.AnchoredKiroBricks.Count > before;
    }

    /// <summary>
    /// Returns the lowest free section of the gap: its left end, its width in pegs, and its height. Null if the gap is full.
    /// </summary>
    (float Left, int Width, float Y)? FindRoom()
    {
        var gap = bridge.bridgeCollider;
        for (float y = bridge.AnchoredKiroBricks[0].Transform.Position.Y + Grid.LayerHeight; y < gap.Max.Y - .5f; y += Grid.BrickHeight)
        {
            int width = 0;
            for (int peg = 0; peg < 8; peg++)
            {
                var centre = new Vector3(gap.Min.X + (peg + .5f) * Grid.PegSpacing, y + Grid.LayerHeight, 0);
                bool isTaken =
                    bridge.AnchoredKiroBricks.Exists(brick => !brick.isBase && brick.Require<BoxCollider>().Bounds.Distance(centre) < .1f);
                if (!isTaken) width++;
                if (width == 0 || !isTaken && peg < 7) continue;
                float right = centre.X + (isTaken ? -.5f : .5f) * Grid.PegSpacing;
                return (right - width * Grid.PegSpacing, width, y);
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
