using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;

namespace Mobbi;

/// <summary>
/// Shows a child how to play: a guest of the building fetches a loose brick, carries it before the building and lets it go there. However
/// that ends, the brick can be touched then, the vacuum wakes, and the guest runs home.
/// </summary>
sealed class BuildingTutorial(BrickGuest guest, KiroBrick brick, Transform place)
{
    const float Near = .3f, HopTime = .3f, HopHeight = .5f;

    MobbiTottle Figure => guest.Figure;

    Transform Hands => guest.holdingBrick.OrNull()
        ?? guest.GetAllBelow<PropHoldPoint>().First(static hand => hand.holdPosition == HoldPosition.BothHands).Transform;

    public IEnumerator<Wait> Bring(FigureTask errand)
    {
        var hands = Hands;
        var spot = new SceneObject("Where the brick is").Transform;
        try
        {
            yield return errand.Seek(Before(brick.Transform), Near);
            Figure.animator.IsHoldingItem = true;
            Sound.Play(guest.ohSound, guest.Transform);
            brick.Rigidbody?.IsDynamic = false;
            yield return HopTo(hands);
            brick.Transform.SetParent(hands, keepWorld: true);
            yield return errand.Seek(Before(place), Near);
            yield return errand.TurnTo(place);
            brick.Transform.Parent = null;
            Figure.animator.IsHoldingItem = false;
            // If the player has built there meanwhile, it falls before the building, and not into it.
            spot.Position = brick.GetSnappingPegAndHolePair(place.Position) is null
                ? place.Position with { Z = BrickBuilding.Instance.LooseDepth } : place.Position;
            yield return HopTo(spot);
        }
        finally
        {
            spot.Object.Destroy();
            Figure.animator.IsHoldingItem = false;
            if (BrickBuilding.Instance.OrNull() is { } building) LetGo(building);
            guest.GoToInitialPosition();
        }

        // The figure stays before the building, and only walks along it.
        Transform Before(Transform thing)
        {
            spot.Position = guest.Transform.Position with { X = thing.Position.X };
            return spot;
        }
    }

    Wait HopTo(Transform goal)
    {
        var from = brick.Transform.Position;
        return guest.Over(HopTime, share => brick.Transform.Position = Curves.Throw(from, goal.Position, HopHeight, share));
    }

    void LetGo(BrickBuilding building)
    {
        if (brick.IsAlive())
        {
            brick.Transform.Parent = null;
            brick.Interactable = true;
            brick.OnPointerUp(null);
            if (brick.IsClicked) building.PlayClickedAudio(brick.Transform);
        }
        building.InvitationToPlayComplete = true;
    }
}
