namespace Mobbi.UnderTheSea.Tests;

/// <summary>
/// Automated playthrough of the sea creature scene: builds a creature with a brick from the menu, a flower and a seaweed, spins the flower,
/// and plays with the diver.
/// </summary>
sealed class CreaturePlaythrough() : Playthrough("UnderTheSea/Creature")
{
    BrickBuilding building = null!;
    MaleDiver diver = null!;

    IEnumerable<Vector3> PegPositions =>
        building.AnchoredKiroBricks.SelectMany(static brick => brick.pegs).Select(static peg => peg.Position);

    protected override void Play()
    {
        building = Require<BrickBuilding>();
        diver = Require<MaleDiver>();
        if (!HasRoomForCreature()) ClearBasePlate();
        RepeatUntil("the diver is in the picture", () => CanTouch(diver), () => Wait(1));
        SendDiverAside();
        Build("Eye button", column: 1);
        Build("Tentacle button", column: 3);
        Build("Flower stalk", column: -3);
        SpinFlower();
        Build("Seaweed clump", column: -3);
        WaitForReward("a creature has grown", () => building.AnchoredKiroBricks.Count >= 5);
        Tap("Fin button");
        Tap(diver);
        Wait(1);
        TakeScreenshot("A fin sinks by");
    }

    // Whether the base plate has room for a creature: there are few bricks, and all of those on the plate have pegs to build on.
    bool HasRoomForCreature()
    {
        const int MaxInitialBricks = 3;
        return building.AnchoredKiroBricks.Count + building.LooseBricks.Count <= MaxInitialBricks
            && building.AnchoredKiroBricks.TrueForAll(static brick => brick.pegs.Length > 0);
    }

    void ClearBasePlate() => RepeatUntil("the plate is clear", () => building.AnchoredKiroBricks.Count == 1, () =>
    {
        if (CanTouch("Vacuum")) Tap("Vacuum");
        Wait(4);
    });

    void SendDiverAside() => Drag(diver, onto: Target.Point(static () => new(-3, -3.8f, -2.9f), "the other side"));

    void SpinFlower()
    {
        var flower = building.AnchoredKiroBricks.OfType<UnderwaterBuildingBrickFlower>().Last();
        RepeatUntil("the flower spins", () => flower.IsSpinning, () =>
        {
            bool isBehindDiver = !CanTouch(flower) && ObjectInFrontOf(flower) == diver.Object;
            if (isBehindDiver) SendDiverAside();
            else Tap(flower);
        });
    }

    /// <summary>Drags bricks from the menu onto the creature until one stays attached.</summary>
    /// <param name="button">Name of the menu button that supplies the brick.</param>
    /// <param name="column">X coordinate of the first attempt, in pegs from the centre. Later attempts use random pegs.</param>
    void Build(string button, float column)
    {
        int countBefore = building.AnchoredKiroBricks.Count;
        float x = column * Grid.PegSpacing;
        RepeatUntil($"one more is built from the {button}", () => building.AnchoredKiroBricks.Count > countBefore, () =>
        {
            Vector3[] pegs = [.. PegPositions];
            DropOnCreature(button, x);
            // The brick may not fit there, so the next attempt uses a random peg.
            x = PickRandom(pegs).X;
        }, timeout: 20);
    }

    void DropOnCreature(string button, float x)
    {
        float top = PegPositions.Where(peg => MathF.Abs(peg.X - x) < .5f).Max(static peg => peg.Y);
        Drag(button, onto: Target.Point(() => new(x, top + .1f, 0), "the creature"), holdSeconds: .5f);
    }
}
