using Toybox.Toys.Building;
using Toybox.Toys.Household;

namespace Mobbi.FestiveFun.Tests;

/// <summary>Feeds the fire, opens the drawers, builds a house on the plinth until presents come, and puts all three on top.</summary>
sealed class RoomRound() : Round("FestiveFun/Room")
{
    SceneController_DECK room = null!;

    BrickBuilding_DECK Building => room.brickBuilding;

    bool IsEmpty => Building.AnchoredKiroBricks.Count + Building.LooseBricks.Count == 1;

    protected override void Play()
    {
        room = Require<SceneController_DECK>();
        WaitUntil("the first brick is down", () =>
        {
            if (room.CurrentKid.animator.IsHoldingItem) Show("A child shows how to build");
            return Building.InvitationToPlayComplete;
        }, 20);
        Clear();
        Until("the fire is large", () => room.fireplace.CurrentFireLevel > .8f, () =>
        {
            if (CanTouch(room.fireplace)) Tap(room.fireplace);
            Wait(.4f);
        });
        Show("Warm feet");
        foreach (var vFX in All<TappableVFX_DECK>().Where(vFX => CanTouch(vFX)))
        {
            Tap(vFX);
            Wait(.6f);
        }
        Show("A garland, drawers and a book");
        Build(1, peg: 4, layer: 2);
        Build(0, peg: 1, layer: 2);
        Build(0, peg: 7, layer: 2);
        Show("A house in the snow");
        Build(0, peg: 1, layer: 4);
        Build(0, peg: 7, layer: 4);
        var celebrated = Watch(() => room.celebrationConfetti.confettiCenter.IsPlaying);
        Until("three presents have come", () => room.GiftsInScene.Count == 3, () =>
        {
            Wait(1);
            Show("Down the chimney");
        });
        Wait(1.5f);
        Show("Three presents");
        Put(0, peg: 1, layer: 6);
        Put(1, peg: 4, layer: 6);
        Show("One is missing");
        Put(2, peg: 7, layer: 6);
        WaitUntil("all cheer", celebrated);
        Wait(.5f);
        Show("Hooray!");
        Wait(1.2f);
        Reward("a feast", celebrated);
    }

    Target Peg(int peg, int layer, float up = .2f) =>
        ((Target)(Building.AnchoredKiroBricks[0].Transform.Position + Grid.At(peg - 4f, layer, 0) + new Vector3(0, up, 0)))
            .Named("the plinth");

    void Build(int offer, int peg, int layer)
    {
        int count = Building.AnchoredKiroBricks.Count;
        Until("it clicks onto the plinth", () => Building.AnchoredKiroBricks.Count > count, () =>
        {
            Drag(room.menu.Buttons[offer], Peg(peg, layer));
            Wait(.8f);
        });
    }

    void Put(int index, int peg, int layer)
    {
        var gift = room.GiftsInScene[index];
        Until("it stands on the plinth", () => Building.AnchoredKiroBricks.Contains(gift), () =>
        {
            // A brick that an earlier miss has left where the present belongs.
            var position = Building.AnchoredKiroBricks[0].Transform.Position + Grid.At(peg - 4f, layer, 0);
            if (Building.AnchoredKiroBricks.Find(brick => brick is not Gift_DECK && brick.Transform.Position.Y > position.Y - .1f
                && MathF.Abs(brick.Transform.Position.X - position.X) < Grid.At(2, 0, 0).X && CanTouch(brick)) is { } other)
                Drag(other, onto: Target.InPicture(.15f, .12f));
            // A finger has it by its middle.
            Drag(gift, Peg(peg, layer, up: (gift.OutlineWorld.Max(static corner => corner.Y) - gift.OutlineWorld.Min(static corner =>
                corner.Y)) / 2));
            Wait(.8f);
        });
    }

    void Clear()
    {
        Until("the vacuum has taken all", () => IsEmpty, () =>
        {
            if (Building.resetButton!.IsInteractable) Tap(Building.resetButton);
            Wait(.5f);
            Show("Up and away");
        });
        Wait(2);
    }
}
