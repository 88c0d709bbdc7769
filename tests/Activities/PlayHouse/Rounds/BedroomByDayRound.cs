namespace Mobbi.PlayHouse.Tests;

/// <summary>Plays in the bedroom by day, with the pug. The first visit is at night, so the tour goes far away and returns.</summary>
sealed class BedroomByDayRound : BedroomRound
{
    sealed class DayTour(string place) : RowTour(place)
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

    protected override Tour NewTour() => new DayTour(SceneName);

    protected override bool RunsTrial(string trial) => trial is "child" or "idle";
}
