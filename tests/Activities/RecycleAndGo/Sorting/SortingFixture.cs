namespace Mobbi.RecycleAndGo.Tests;

/// <summary>Base class for tests in the sorting hall. Each test starts in the first level, which has a single bin.</summary>
public abstract class SortingFixture
{
    protected readonly PlaySession play;
    protected readonly SO_SceneController controller;

    protected SortingFixture()
    {
        RecycleAndGoSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("RecycleAndGo/Sorting")).Wait(6);
        controller = SO_SceneController.Instance;
    }

    protected SO_Bin OpenBin => controller.bins.Single(static bin => bin.IsUsedInLevel);
}
