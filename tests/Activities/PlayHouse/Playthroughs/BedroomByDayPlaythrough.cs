namespace Mobbi.PlayHouse.Tests;

/// <summary>
/// Automated playthrough of the bedroom by day, with the pug. The first visit is always at night, so the navigator leaves the scene once
/// and returns.
/// </summary>
sealed class BedroomByDayPlaythrough : BedroomPlaythrough
{
    sealed class DayTour(string place) : SubSceneNavigator(place)
    {
        bool hasSeenNight;

        public override void Arrive()
        {
            base.Arrive();
            if (hasSeenNight) return;
            hasSeenNight = true;
            GoToDistantScene();
            base.Arrive();
        }
    }

    protected override SceneNavigator CreateNavigator() => new DayTour(SceneName);

    protected override bool RunsTrial(string trial) => trial is "child" or "idle";
}
