namespace Mobbi.ConstructionSite;

/// <summary>Detects when a finished tower has collapsed.</summary>
sealed class TowerCollapse(WreckTower tower)
{
    /// <summary>Radius around the tower's centre in which its height is measured, in units.</summary>
    const float CheckRadius = 1.5f;

    /// <summary>Height below which the tower counts as fallen, in brick units.</summary>
    const float WreckedHeight = 4.5f;

    /// <summary>Interval between measurements of the tower's height, in seconds.</summary>
    const float CheckInterval = .25f;

    /// <summary>Coroutine that regularly measures the tower's height until it has collapsed. Its bricks can then be cleared away.</summary>
    public IEnumerator<Wait> CheckForTowerWreckedCoroutine(WreckTower.Structure structure)
    {
        structure.Height = MeasureHeight(structure);
        while (structure.Height >= WreckedHeight * TowerBrick.Unit.Y)
        {
            yield return Wait.Seconds(CheckInterval);
            structure.Height = MeasureHeight(structure);
        }
        structure.MarkWrecked();
        KeepOnWreckingActivityController.Instance.TowerWrecked();
        foreach (var brick in structure.TowerBricks) brick.IsReadyToClear = true;
    }

    /// <summary>Returns the height of the highest brick near the centre of the tower, in world units.</summary>
    float MeasureHeight(WreckTower.Structure structure)
    {
        float height = 0;
        foreach (var brick in structure.TowerBricks)
        {
            float distance = (brick.Top - tower.Transform.Position).With(y: 0).Length();
            if (distance < CheckRadius) height = MathF.Max(height, brick.Top.Y);
        }
        return height;
    }
}
