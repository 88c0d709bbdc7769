using Toybox.Toys.Building;
using Toybox.Toys.Household;

namespace Mobbi.FestiveFun.Tests;

/// <summary>
/// Automated playthrough of the Christmas room: feeds the fire, opens the drawers, builds on the plinth until presents arrive, and places
/// all three presents on top.
/// </summary>
sealed class RoomPlaythrough() : Playthrough("FestiveFun/Room")
{
    SceneController_DECK room = null!;

    BrickBuilding_DECK Building => room.brickBuilding;

    bool IsEmpty => Building.AnchoredKiroBricks.Count + Building.LooseBricks.Count == 1;

    protected override void Play()
    {
        room = Require<SceneController_DECK>();
        WaitUntil("the first brick is down", () =>
        {
            if (room.CurrentChild.animator.IsHoldingItem) TakeScreenshot("A child shows how to build");
            return Building.InvitationToPlayComplete;
        }, timeout: 20);
        Clear();
        TapFurniture();
        BuildVillage();
        var hasCelebrated = Watch(() => room.celebrationConfetti.confettiCenter.IsPlaying);
        WaitForGifts();
        PlaceGift(0, peg: 1, layer: 6);
        PlaceGift(1, peg: 4, layer: 6);
        TakeScreenshot("One is missing");
        PlaceGift(2, peg: 7, layer: 6);
        // To make room for a present, the player may have taken another one off again.
        RepeatUntil("all cheer", hasCelebrated, () =>
        {
            for (int i = 0; i < 3; i++) PlaceGift(i, peg: 1 + 3 * i, layer: 6);
            Wait(.5f);
        });
        Wait(.5f);
        TakeScreenshot("Hooray!");
        Wait(1.2f);
        WaitForReward("a feast", hasCelebrated);
    }

    void TapFurniture()
    {
        RepeatUntil("the fire is large", () => room.fireplace.CurrentFireLevel > .8f, () =>
        {
            if (CanTouch(room.fireplace)) Tap(room.fireplace);
            Wait(.4f);
        });
        TakeScreenshot("Warm feet");
        foreach (var furniture in FindAll<TappableVFX_DECK>().Where(furniture => CanTouch(furniture)))
        {
            Tap(furniture);
            Wait(.6f);
        }
        TakeScreenshot("A garland, drawers and a book");
    }

    // Builds a house between two towers on the plinth. Together they carry the presents.
    void BuildVillage()
    {
        const int PlainBrick = 0;
        const int House = 1;
        Build(House, peg: 4, layer: 2);
        Build(PlainBrick, peg: 1, layer: 2);
        Build(PlainBrick, peg: 7, layer: 2);
        TakeScreenshot("A house in the snow");
        Build(PlainBrick, peg: 1, layer: 4);
        Build(PlainBrick, peg: 7, layer: 4);
    }

    void WaitForGifts()
    {
        RepeatUntil("three presents have come", () => room.GiftsInScene.Count == 3, () =>
        {
            Wait(1);
            TakeScreenshot("Down the chimney");
        });
        Wait(1.5f);
        TakeScreenshot("Three presents");
    }

    Target GetPlinthTarget(int peg, int layer, float up = .2f)
    {
        Target target = GetPlinthPosition(peg, layer) + new Vector3(0, up, 0);
        return target.Named("the plinth");
    }

    Vector3 GetPlinthPosition(int peg, int layer) =>
        Building.AnchoredKiroBricks[0].Transform.Position + Grid.GetPosition(peg - 4f, layer, 0);

    void Build(int menuIndex, int peg, int layer)
    {
        int count = Building.AnchoredKiroBricks.Count;
        RepeatUntil("it clicks onto the plinth", () => Building.AnchoredKiroBricks.Count > count, () =>
        {
            Drag(room.menu.Buttons[menuIndex], GetPlinthTarget(peg, layer));
            Wait(.8f);
        });
    }

    // Places a present at a peg, or beside it if another present is in the way.
    void PlaceGift(int index, int peg, int layer)
    {
        const int BrickLayers = 2;
        var gift = room.GiftsInScene[index];
        int attempts = 0;
        RepeatUntil("it stands on the plinth", () => Building.AnchoredKiroBricks.Contains(gift), () =>
        {
            int freePeg = FindPegForGift(peg);
            // A brick that an earlier drag has placed may occupy the position of the present.
            if (FindObstacle(GetPlinthPosition(freePeg, layer)) is { } obstacle) Drag(obstacle, onto: Target.OnScreen(.15f, .12f));
            // Height of the present. The finger holds it by its middle, so the target is half its height above the plinth.
            float height = gift.OutlineWorld.Max(static corner => corner.Y) - gift.OutlineWorld.Min(static corner => corner.Y);
            // If the present itself covers the obstacle, it can only go on top of it.
            int freeLayer = layer + attempts % 2 * BrickLayers;
            Drag(gift, GetPlinthTarget(freePeg, freeLayer, up: height / 2));
            attempts++;
            Wait(.8f);
        });
    }

    /// <summary>
    /// Returns the index of the peg nearest to the given one that has room for a present. Takes into account that presents may have landed
    /// off target.
    /// </summary>
    int FindPegForGift(int peg)
    {
        const int LastPeg = 7;
        // Presents are two pegs wide. The margin of half a peg allows for rounding errors.
        float minDistance = Grid.GetPosition(1.5f, 0, 0).X;
        var gifts = Building.AnchoredKiroBricks.FindAll(static brick => brick is Gift_DECK);
        return Enumerable.Range(1, LastPeg).Where(HasRoom).MinBy(other => Math.Abs(other - peg));

        bool HasRoom(int other) =>
            gifts.TrueForAll(gift => MathF.Abs(gift.Transform.Position.X - GetPlinthPosition(other, 0).X) > minDistance);
    }

    /// <summary>
    /// Returns the highest touchable brick that blocks a position on the building, or null if there is none. The bricks below it cannot be
    /// dragged.
    /// </summary>
    KiroBrick? FindObstacle(Vector3 position)
    {
        float minDistance = Grid.GetPosition(2, 0, 0).X;
        return Building.AnchoredKiroBricks.Where(brick => brick is not Gift_DECK && IsAtPosition(brick) && CanTouch(brick))
            .MaxBy(static brick => brick.Transform.Position.Y);

        bool IsAtPosition(KiroBrick brick)
        {
            var offset = brick.Transform.Position - position;
            return offset.Y > -.1f && MathF.Abs(offset.X) < minDistance;
        }
    }

    void Clear()
    {
        RepeatUntil("the vacuum has taken all", () => IsEmpty, () =>
        {
            if (Building.resetButton!.IsInteractable) Tap(Building.resetButton);
            Wait(.5f);
            TakeScreenshot("Up and away");
        });
        Wait(2);
    }
}
