namespace Mobbi.OnTheRoad.Tests;

/// <summary>
/// Automated playthrough of the bridge building: fills the gap in a bridge with bricks from the bottom up, calls the bulldozer, and watches
/// the car cross.
/// </summary>
sealed class BridgePlaythrough() : Playthrough("OnTheRoad/Bridge")
{
    /// <summary>Width of the gap in the bridge, in pegs.</summary>
    const int GapWidth = 8;

    /// <summary>Widths of the bricks in the menu, in pegs, and the indices of their buttons. Sorted from widest to narrowest.</summary>
    static readonly (int Width, int Button)[] menuBricks = [(8, 3), (4, 0), (3, 2), (2, 1)];

    BB_SceneController game = null!;
    BB_BrickBuilding bridge = null!;

    protected override void Play()
    {
        game = Require<BB_SceneController>();
        bridge = Require<BB_BrickBuilding>();
        WaitUntil("a car waits", () => !game.IsCrossing && game.canvasDispenser.Object.IsActive);
        Wait(2);
        TakeScreenshot("There is a gap in the road");
        var waitingCar = game.CurrentCar;
        FillGap();
        WatchCrossing();
        WaitForReward("the next one drives up",
            () => game.CurrentCar is { } nextCar && nextCar != waitingCar && game.canvasDispenser.Object.IsActive);
    }

    void FillGap()
    {
        int attempts = 0;
        RepeatUntil("the bulldozer can come", () => CanTouch(game.bulldozerButton), () =>
        {
            if (!TryPlaceBrick()) ClearGap();
            attempts++;
            if (attempts == 2) TakeScreenshot("Brick beside brick");
        });
        TakeScreenshot("Full!");
    }

    void WatchCrossing()
    {
        RepeatUntil("it comes", () => game.IsCrossing, () => Tap(game.bulldozerButton));
        Wait(4);
        TakeScreenshot("The bulldozer tries it first");
        Wait(3.3f);
        TakeScreenshot("Thank you!");
    }

    /// <summary>Drags a brick to the lowest free position in the gap. Returns whether the brick has become part of the bridge.</summary>
    bool TryPlaceBrick()
    {
        if (FindFreeSection() is not { } section) return false;
        // Uses the widest brick that fits.
        int widestFitting = Array.FindIndex(menuBricks, brick => brick.Width <= section.Width);
        if (widestFitting < 0) return false;
        int previousCount = bridge.AnchoredKiroBricks.Count;
        var (width, button) = menuBricks[widestFitting];
        var position = new Vector3(section.Left + width * Grid.PegSpacing / 2, section.Y + .1f, 0);
        Drag(game.Menu.Buttons[button], onto: position);
        Wait(.4f);
        return bridge.AnchoredKiroBricks.Count > previousCount;
    }

    /// <summary>
    /// Returns the lowest free section of the gap in the bridge: its left end, its width in pegs, and its height. Returns null if the gap
    /// is full.
    /// </summary>
    (float Left, int Width, float Y)? FindFreeSection()
    {
        float bottom = bridge.AnchoredKiroBricks[0].Transform.Position.Y + Grid.LayerHeight;
        float top = bridge.bridgeCollider.Max.Y - .5f;
        for (float y = bottom; y < top; y += Grid.BrickHeight)
        {
            if (FindFreePegs(y) is { } pegs)
                return (bridge.bridgeCollider.Min.X + pegs.First * Grid.PegSpacing, pegs.Count, y);
        }
        return null;
    }

    /// <summary>Returns the first run of adjacent free pegs at a given height, or null if all pegs are taken.</summary>
    (int First, int Count)? FindFreePegs(float y)
    {
        int first = 0;
        while (first < GapWidth && IsTaken(first, y)) first++;
        if (first == GapWidth) return null;
        int end = first + 1;
        while (end < GapWidth && !IsTaken(end, y)) end++;
        return (first, end - first);
    }

    /// <summary>Whether there is a brick at a peg of the gap in the bridge.</summary>
    /// <param name="peg">Index of the peg, from the left end of the gap.</param>
    bool IsTaken(int peg, float y)
    {
        var centre = new Vector3(bridge.bridgeCollider.Min.X + (peg + .5f) * Grid.PegSpacing, y + Grid.LayerHeight, 0);
        return bridge.AnchoredKiroBricks.Exists(brick => !brick.isBase && brick.Require<BoxCollider>().Bounds.DistanceTo(centre) < .1f);
    }

    /// <summary>Removes all bricks from the bridge with the vacuum cleaner.</summary>
    void ClearGap()
    {
        if (!CanTouch(bridge.resetButton!)) return;
        Tap(bridge.resetButton!);
        Wait(2);
    }
}
