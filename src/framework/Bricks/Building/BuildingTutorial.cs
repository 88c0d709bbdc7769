using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;

namespace Mobbi;

/// <summary>
/// Tutorial that shows the player how to build: a figure picks up a loose brick, carries it to the building and places it there. Even if
/// the tutorial is interrupted, the brick becomes touchable and the figure returns to its initial position.
/// </summary>
sealed class BuildingTutorial(TottleBrick tottleBrick, KiroBrick brick, Transform target)
{
    const float ArrivalDistance = .3f;
    const float HopTime = .3f;
    const float HopHeight = .5f;

    /// <summary>Height from which the brick falls, in units. High enough to be off-screen or behind the menu.</summary>
    const float FallHeight = 7;
    const float FallTime = .45f;

    MobbiTottle Tottle => tottleBrick.Tottle;

    public IEnumerator<Wait> BringBrick(FigureTask task)
    {
        var hands = FindHands();
        // Invisible marker to which the figure walks.
        var marker = new SceneObject(name: "Where the brick is").Transform;
        try
        {
            yield return DropBrick();
            yield return task.Seek(MoveMarkerInFrontOf(brick.Transform), ArrivalDistance);
            yield return PickUpBrick(hands);
            brick.Transform.SetParent(hands, keepWorld: true);
            yield return task.TurnTo(MoveMarkerInFrontOf(target));
            yield return task.Seek(marker, ArrivalDistance);
            yield return task.TurnTo(target);
            yield return PutDownBrick();
        }
        finally
        {
            marker.Object.Destroy();
            Tottle.animator.IsHoldingItem = false;
            if (BrickBuilding.Instance.AliveOrNull() is { } building) ReleaseBrick(building);
            tottleBrick.GoToInitialPosition();
        }

        // Moves the marker in front of the building next to a transform, because the figure only walks sideways.
        Transform MoveMarkerInFrontOf(Transform transform)
        {
            marker.Position = tottleBrick.Transform.Position with { X = transform.Position.X };
            return marker;
        }
    }

    Transform FindHands() => tottleBrick.holdingBrick.AliveOrNull()
        ?? tottleBrick.GetAllInChildren<PropHoldPoint>().First(static hand => hand.holdPosition == HoldPosition.BothHands).Transform;

    // Makes the brick fall from the menu to its position, instead of appearing there.
    Wait DropBrick()
    {
        var end = brick.Transform.Position;
        var start = end.Add(y: FallHeight);
        brick.Transform.Position = start;
        return tottleBrick.Over(FallTime,
            progress => brick.Transform.Position = Vector3.Lerp(start, end, Easing.Quadratic.In(progress)));
    }

    // Makes the brick hop into the hands of the figure.
    Wait PickUpBrick(Transform hands)
    {
        Tottle.animator.IsHoldingItem = true;
        Sound.Play(tottleBrick.amazedSound, tottleBrick.Transform);
        brick.Rigidbody?.IsDynamic = false;
        return HopTo(() => hands.Position);
    }

    // Makes the brick hop out of the hands of the figure to its target. If the player has already built there, the brick is dropped in
    // front of the building.
    Wait PutDownBrick()
    {
        brick.Transform.Parent = null;
        Tottle.animator.IsHoldingItem = false;
        bool canSnap = brick.GetSnappingPegAndHolePair(target.Position) is not null;
        var landingPosition = canSnap ? target.Position : target.Position with { Z = BrickBuilding.Instance.LooseBrickDepth };
        return HopTo(() => landingPosition);
    }

    Wait HopTo(Func<Vector3> getDestination)
    {
        var start = brick.Transform.Position;
        return tottleBrick.Over(HopTime,
            progress => brick.Transform.Position = Curves.GetThrowPosition(start, getDestination(), HopHeight, progress));
    }

    void ReleaseBrick(BrickBuilding building)
    {
        if (brick.IsAlive())
        {
            brick.Transform.Parent = null;
            brick.Interactable = true;
            brick.DropInPlace();
            if (brick.IsClicked) building.PlayClickedAudio(brick.Transform);
        }
        building.InvitationToPlayComplete = true;
    }
}
