namespace Mobbi.ConstructionSite.Tests;

/// <summary>Test helper that builds towers for the wrecking ball directly, without the builders and their animation.</summary>
static class TestTower
{
    public static WreckTower.Structure Build(PlaySession play, KeepOnWreckingActivityController controller, WreckTower.Structure plan)
    {
        var tower = controller.wreckTower;
        var crew = controller.keepOnWreckers;
        controller.keepOnWreckers = [];
        foreach (var builder in crew) builder.LetGo();
        play.Wait(.5f);
        tower.CurrentStructure = plan;
        foreach (var segment in tower.CreateSegments())
        {
            segment.Transform.Position = tower.Transform.Position;
            segment.IsActive = true;
            play.Wait(.1f);
            tower.AddSegment(segment);
        }
        play.Wait(1.5f);
        return plan;
    }
}
