namespace Mobbi.AtTheVet;

/// <summary>Builds the clock tower and the tree, onto which pets jump and fly.</summary>
sealed class Perches(SubScene scene, COIN_SceneController controller)
{
    /// <returns>Attach points for birds: on the tree, on the ground and on the clock tower.</returns>
    public AttachPoint[] Build()
    {
        var tower = scene.Add(ClockTower.Toy, YardLayout.TowerPosition);
        controller.bigBen = tower.WithBoxCollider(new(3.2f, 9, 2.4f), new(0, 4.5f, 0)).Add<COIN_BigBen>();
        AttachPoint[] ledges = [.. ClockTower.BalconyPerches.Select((offset, i) =>
            scene.AddAttachPoint<AttachPoint>($"Ledge {i + 1} of the tower", YardLayout.TowerPosition + offset, isSeat: false))];

        var tree = scene.Add(TubTree.Toy, YardLayout.TreePosition);
        var shaker = tree.WithBoxCollider(new(2.9f, 3, 2.4f), new(0, 4, 0)).Add<COIN_TreeShaker>();
        controller.tree = shaker;
        shaker.leaves = tree.AddChild("Leaves", new(0, 3.6f, -.6f)).Add<ParticleSystem>(TubTree.ConfigureFallingLeaves);
        var twoLeggedBough = AddBough(TubTree.TwoLeggedPerch);
        var fourLeggedBough = AddBough(TubTree.FourLeggedPerch);
        var birdBough = AddBough(TubTree.BirdPerch);
        controller.treeAttachPoints = [twoLeggedBough, fourLeggedBough, birdBough];
        controller.twoLeggedPerches = [twoLeggedBough, .. ledges];
        controller.fourLeggedPerches = [fourLeggedBough, .. ledges];
        return
        [
            birdBough,
            scene.AddAttachPoint<AttachPoint>("Ground to land on", new(3.9f, 0, -1), isSeat: false),
            scene.AddAttachPoint<AttachPoint>("Tip of the tower", YardLayout.TowerPosition + ClockTower.TipPerch, isSeat: false),
        ];

        AttachPoint AddBough(Vector3 offset) => scene.AddAttachPoint<AttachPoint>("Bough", YardLayout.TreePosition + offset, isSeat: false);
    }
}
