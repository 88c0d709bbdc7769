namespace Mobbi.PlayHouse.Tests;

/// <summary>The same by day, with the pug: the room was dark at first, and the child has been far away since.</summary>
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
            GoFar();
            base.Arrive();
        }
    }

    protected override Tour NewTour() => new DayTour(Place);

    protected override bool RunsTrial(string trial) => trial is "child" or "idle";
}
