using Mobbi.AttachPoints;
using Mobbi.Tottle;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// How the passenger brings a tower.
public partial class PropTowerController
{
    const float Pause = .5f, Near = .5f, DropHeight = 2, DropSeconds = .4f;

    // Seconds for which the load shows in its face.
    const float Strain = 4;

    IEnumerator<Wait> SpawnPropTowerSequence(Errand errand)
    {
        if (propPrefabs.Count == 0)
        {
            Log.Error("No prop prefabs assigned.");
            yield break;
        }
        (propsThrown, hasSpawnedTower, isTowerDropped) = (0, true, false);
        try
        {
            passenger.IsTouchable = false;
            yield return Wait.Seconds(Pause);
            if (passenger.IsAttached) yield return errand.Step(GetUp);
            // Every jump ends with a figure that can be touched.
            passenger.IsTouchable = false;
            yield return Walk(spawnPoint);
            BuildTower();
            PlaySoundOnTransform(SFX.tsg_conductor_whistle, passenger.Transform);
            passenger.PushExpression(HumanExpression.ScaredNervous, Strain, true);
            yield return Walk(tottleTargetPoint);
            yield return Wait.For(SetDown());
            isTowerDropped = true;
            foreach (var piece in currentProps)
            {
                piece.IsTouchable = true;
                piece.Run(WobblePropCoroutine(piece));
            }
        }
        finally { passenger.IsDraggable = passenger.IsTouchable = true; }
        passenger.The<FigureSounds>().Say("relief");
        if (Camera.Main is { } viewer) passenger.TurnTo(viewer.Transform);

        Wait Walk(Transform to) => errand.Seek(to, Near, cancelCondition: () => IsCancelled);

        bool GetUp(Action done)
        {
            passenger.JumpOffTrain(done);
            return true;
        }
    }

    void BuildTower()
    {
        AttachPoint place = passenger.LuggageHoldPoint!;
        PutNewspaperAway(passenger);
        int first = Chance.Between(0, propPrefabs.Count);
        for (int i = 0; i < towerHeight; i++)
        {
            var piece = NewPiece(propPrefabs[(first + i) % propPrefabs.Count]);
            piece.AttachToPoint(place);
            piece.Transform.LocalAngles = new(0, Twist, 0);
            place = piece.TowerAttachPoint;
            currentProps.Add(piece);
            allProps.Add(piece);
            Listen(piece);
        }
    }

    WobblingTowerProp NewPiece(WobblingTowerProp template)
    {
        var piece = template.Object.Copy(at: spawnPoint.Position, isActive: true).The<WobblingTowerProp>();
        piece.Transform.Parent = null;
        piece.AddAttachPoints(tottles.Select(static tottle => tottle.LuggageHoldPoint).OfType<AttachPoint>());
        piece.IsTouchable = false;
        return piece;
    }

    Glide SetDown()
    {
        var lowest = currentProps[0];
        lowest.Detach();
        lowest.Transform.TurnLocalTo(new Vector3(0, GroundYaw, 0), DropSeconds);
        PlaySoundOnTransform(SFX.rem_brick_drop, lowest.Transform);
        TurnAndWaveTottle(worker);
        return lowest.Transform.JumpTo(dropPoint.Position, DropHeight, DropSeconds);
    }
}
