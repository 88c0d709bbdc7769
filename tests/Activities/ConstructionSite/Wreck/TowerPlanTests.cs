namespace Mobbi.ConstructionSite.Tests;

public sealed class TowerPlanTests
{
    [Fact]
    public void Random_towers_consist_of_full_rows_under_a_single_cap()
    {
        var tower = TestScene.Open<KeepOnWreckingActivityController>("Wreck").Component.wreckTower;
        for (int i = 0; i < 200; i++)
        {
            var plan = tower.GenerateRandomTowerStructure();
            var bricks = plan.TowerBrickIDs
                .Select((id, index) => (Kind: tower.towerBrickPrefabs[id], plan.UnitPositions[index].Y)).ToList();
            Assert.Equal(bricks.Count - 1, bricks.FindIndex(static brick => brick.Kind.isCap));
            Assert.Equal(bricks.Count - 1, plan.IndexesOfPlatforms[^1]);
            AssertRowsAreFull(bricks, tower.maxUnitWidth);
        }
    }

    static void AssertRowsAreFull(List<(TowerBrick Kind, float Y)> bricks, float minWidth)
    {
        float expectedY = 0;
        foreach (var row in bricks.GroupBy(static brick => brick.Y))
        {
            Assert.Equal(expectedY, row.Key);
            Assert.True(row.Sum(static brick => brick.Kind.unitSize.X) >= minWidth);
            expectedY += Assert.Single(row.Select(static brick => brick.Kind.unitSize.Y).Distinct());
        }
    }
}
