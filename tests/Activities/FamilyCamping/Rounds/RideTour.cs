namespace Mobbi.FamilyCamping.Tests;

/// <summary>Tour for the ride to the camp, whose play time is not reported to parents.</summary>
sealed class RideTour(string place) : RowTour(place)
{
    public override bool IsReported => false;
}
