using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;

namespace Mobbi;

/// <summary>
/// Shows a child how to play: a guest of the building fetches a loose brick, carries it before the building and lets it go there. However
/// that ends, the brick can be touched then, the vacuum wakes, and the guest runs home.
/// </summary>
sealed class BuildingTutorial(BrickGuest guest, KiroBrick brick, Transform target)
{
    const float ArrivalDistance = .3f;
    const float HopTime = .3f;
    const float HopHeight = .5f;

    MobbiTottle Figure => guest.Figure;

    Transform Hands => guest.holdingBrick.OrNull()
        ?? guest.GetAllBelow<PropHoldPoint>().First(static hand => hand.holdPosition == HoldPosition.BothHands).Transform;

    public IEnumerator<Wait> BringBrick(FigureTask task)
    {
        var hands = Hands;
        var anchor = new SceneObject("Where the brick is").Transform;
        try
        {
            yield return task.Seek(Before(brick.Transform), ArrivalDistance);
            Figure.animator.IsHoldingItem = true;
            Sound.Play(guest.amazedSound, guest.Transform);
            brick.Rigidbody?.IsDynamic = false;
            yield return HopTo(hands);
            brick.Transform.SetParent(hands, keepWorld: true);
            yield return task.Seek(Before(target), ArrivalDistance);
            yield return task.TurnTo(target);
            brick.Transform.Parent = null;
            Figure.animator.IsHoldingItem = false;
            // If the player has built there meanwhile, it falls before the building, and not into it.
            anchor.Position = brick.GetSnappingPegAndHolePair(target.Position) is null
                ? target.Position with { Z = BrickBuilding.Instance.LooseDepth } : target.Position;
            yield return HopTo(anchor);
        }
        finally
        {
            anchor.Object.Destroy();
            Figure.animator.IsHoldingItem = false;
            if (BrickBuilding.Instance.OrNull() is { } building) LetGo(building);
            guest.GoToInitialPosition();
        }

        // The figure stays before the building, and only walks along it.
        Transform Before(Transform transform)
        {
            anchor.Position = guest.Transform.Position with { X = transform.Position.X };
            return anchor;
        }
    }

    Wait HopTo(Transform goal)
    {
        var from = brick.Transform.Position;
        return guest.Over(HopTime, progress => brick.Transform.Position = Curves.Throw(from, goal.Position, HopHeight, progress));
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
