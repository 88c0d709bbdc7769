namespace Mobbi.UnderTheSea.Tests;

/// <summary>
/// Automated playthrough of the sea creature building: builds with a brick from the menu, a flower and a seaweed, spins the flower, and
/// plays with the diver.
/// </summary>
sealed class CreaturePlaythrough() : Playthrough("UnderTheSea/Creature")
{
    BrickBuilding building = null!;

    protected override void Play()
    {
        building = Require<BrickBuilding>();
        var diver = Require<MaleDiver>();
        // Bricks without pegs cannot hold other bricks, and loose bricks cover the base plate.
        const int MaxInitialBricks = 3;
        bool hasManyBricks = building.AnchoredKiroBricks.Count + building.LooseBricks.Count > MaxInitialBricks;
        if (hasManyBricks || building.AnchoredKiroBricks.Exists(brick => brick.pegs.Length == 0)) ClearBasePlate();
        RepeatUntil("the diver is in the picture", () => CanTouch(diver), () => Wait(1));
        var otherSide = Target.Point(static () => new(-3, -3.8f, -2.9f), "the other side");
        Drag(diver, onto: otherSide);
        AddBrick("Eye button", column: 1);
        AddBrick("Tentacle button", column: 3);
        AddBrick("Flower stalk", column: -3);
        var flower = building.AnchoredKiroBricks.OfType<UnderwaterBuildingBrickFlower>().Last();
        RepeatUntil("the flower spins", () => flower.IsSpinning, () =>
        {
            // The diver may have been dropped in front of the flower.
            if (!CanTouch(flower) && ObjectInFrontOf(flower) == diver.Object) Drag(diver, onto: otherSide);
            else Tap(flower);
        });
        AddBrick("Seaweed clump", column: -3);
        WaitForReward("a creature has grown", () => building.AnchoredKiroBricks.Count >= 5);
        Tap("Fin button");
        Tap(diver);
        Wait(1);
        TakeScreenshot("A fin sinks by");
    }

    void ClearBasePlate() => RepeatUntil("the plate is clear", () => building.AnchoredKiroBricks.Count == 1, () =>
    {
        if (CanTouch("Vacuum")) Tap("Vacuum");
        Wait(4);
    });

    /// <summary>Drags a brick to the creature, again and again if necessary, until it stays attached.</summary>
    /// <param name="source">Object from which the brick is dragged.</param>
    /// <param name="column">X coordinate at which the brick is dropped, in pegs from the centre.</param>
    void AddBrick(string source, float column)
    {
        int countBefore = building.AnchoredKiroBricks.Count;
        float nextX = column * Grid.PegSpacing;
        RepeatUntil($"one more is built from the {source}", () => building.AnchoredKiroBricks.Count > countBefore, () =>
        {
            float targetX = nextX;
            var pegs = GetPegPositions();
            float top = FindTopAt(targetX);
            Drag(source, onto: Target.Point(() => new(targetX, top + .1f, 0), "the creature"), holdSeconds: .5f);
            // The brick may not fit at the peg, so the next attempt uses a random peg.
            nextX = PickRandom(pegs).X;
        }, timeout: 20);
    }

    float FindTopAt(float x) =>
        GetPegPositions().Where(position => MathF.Abs(position.X - x) < .5f).Max(static position => position.Y);

    Vector3[] GetPegPositions() =>
        [.. building.AnchoredKiroBricks.SelectMany(static brick => brick.pegs).Select(static peg => peg.Position)];
}
