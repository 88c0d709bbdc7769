namespace Mobbi.SchoolDays.Tests;

/// <summary>Base class for tests in the school yard. Each test begins during a break, when all figures are in the yard.</summary>
public abstract class YardFixture
{
    protected readonly PlaySession play;

    protected YardFixture()
    {
        SchoolDaysSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("SchoolDays/Yard")).Wait(1);
        play.WaitUntil(static () => Yard.CanStartDisco, timeout: 20);
    }

    protected static SceneController_BELL Yard => SceneController_BELL.Instance!;
}
