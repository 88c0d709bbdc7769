namespace Mobbi.AtTheVet;

/// <summary>Builds the clock tower and the tree, where pets perch.</summary>
sealed class Perches(SubScene scene, COIN_SceneController controller)
{
    /// <summary>Adds the clock tower and the tree with their attach points. Returns the attach points for birds.</summary>
    public BirdPerches Build()
    {
        var ledges = AddTower();
        var birdPerch = AddTree(ledges);
        return new(
            Tree: birdPerch,
            Ground: AddPerch("Ground perch", new(3.9f, 0, -1)),
            TowerTip: AddPerch("Tower tip perch", YardLayout.TowerPosition + ClockTower.TipPerch));
    }

    /// <summary>Adds the clock tower. Returns the attach points on its balcony.</summary>
    AttachPoint[] AddTower()
    {
        var tower = scene.Add(ClockTower.Toy, YardLayout.TowerPosition);
        controller.bigBen = tower.WithBoxCollider(new(3.2f, 9, 2.4f), new(0, 4.5f, 0)).Add<COIN_BigBen>();
        return [.. ClockTower.BalconyPerches.Select((offset, i) =>
            AddPerch($"Tower ledge perch {i + 1}", YardLayout.TowerPosition + offset))];
    }

    /// <summary>Adds the tree. Returns its attach point for birds.</summary>
    /// <param name="ledges">Attach points on the clock tower, which other pets can use as well as those on the tree.</param>
    AttachPoint AddTree(AttachPoint[] ledges)
    {
        var tree = scene.Add(TubTree.Toy, YardLayout.TreePosition);
        var shaker = tree.WithBoxCollider(new(2.9f, 3, 2.4f), new(0, 4, 0)).Add<COIN_TreeShaker>();
        controller.tree = shaker;
        shaker.leaves = tree.AddChild("Leaves", new(0, 3.6f, -.6f)).Add<ParticleSystem>(TubTree.ConfigureFallingLeaves);
        var twoLeggedPerch = AddTreePerch(TubTree.TwoLeggedPerch);
        var fourLeggedPerch = AddTreePerch(TubTree.FourLeggedPerch);
        var birdPerch = AddTreePerch(TubTree.BirdPerch);
        controller.treeAttachPoints = [twoLeggedPerch, fourLeggedPerch, birdPerch];
        controller.twoLeggedPerches = [twoLeggedPerch, .. ledges];
        controller.fourLeggedPerches = [fourLeggedPerch, .. ledges];
        return birdPerch;

        AttachPoint AddTreePerch(Vector3 offset) => AddPerch("Bough", YardLayout.TreePosition + offset);
    }

    AttachPoint AddPerch(string name, Vector3 position) => scene.AddAttachPoint<AttachPoint>(name, position, isSeat: false);
}
