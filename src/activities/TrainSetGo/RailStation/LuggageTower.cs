using Mobbi.AttachPoints;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Luggage tower at the railway station. Each piece is attached to the one below it.</summary>
sealed class LuggageTower(PropTowerController tower)
{
    readonly List<WobblingTowerProp> currentProps = [];

    /// <summary>Pieces that are still part of the tower, from bottom to top.</summary>
    public IReadOnlyList<WobblingTowerProp> Pieces => currentProps;

    /// <summary>Builds a new tower on the given attach point, starting with a random piece of luggage.</summary>
    public void BuildOn(AttachPoint attachPoint)
    {
        var prefabs = tower.propPrefabs;
        int first = GameRandom.Range(0, prefabs.Count);
        for (int i = 0; i < tower.towerHeight; i++)
        {
            var piece = AddPiece(prefabs[(first + i) % prefabs.Count].Object, attachPoint);
            attachPoint = piece.towerAttachPoint;
        }
    }

    WobblingTowerProp AddPiece(SceneObject prefab, AttachPoint attachPoint)
    {
        var station = tower.station;
        var piece = prefab.Copy(position: tower.spawnPoint.Position, isActive: true).Require<WobblingTowerProp>();
        piece.Transform.Parent = null;
        piece.AddAttachPoints(station.PresentTottles.Select(static tottle => tottle.LuggageHoldPoint).OfType<AttachPoint>());
        piece.IsTouchable = false;
        piece.AttachToPoint(attachPoint);
        piece.Transform.LocalEulerAngles = new(0, PropTowerController.TowerYaw, 0);
        currentProps.Add(piece);
        SubscribeTo(piece);
        return piece;
    }

    void SubscribeTo(WobblingTowerProp piece)
    {
        piece.OnTap += tower.station.Crew.HandleObjectTapped;
        piece.OnDragBegin += (_, _) => Remove(piece);
        piece.OnAttached += static (_, point) => PlaySoundOnTransform(SFX.rem_brick_click, point.Transform);
        piece.OnDetached += (_, _) =>
        {
            if (tower.IsTowerDropped) Remove(piece);
        };
    }

    /// <summary>
    /// Removes a piece of luggage and all pieces on top of it from the tower. They fall to the ground, the top one first.
    /// </summary>
    public void Remove(WobblingTowerProp piece)
    {
        if (!currentProps.Remove(piece)) return;
        if (piece.towerAttachPoint.Attached is WobblingTowerProp above) Remove(above);
        piece.Detach();
        piece.Fall();
    }

    public void Clear() => currentProps.Clear();
}
