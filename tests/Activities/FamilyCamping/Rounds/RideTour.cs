namespace Mobbi.FamilyCamping.Tests;

/// <summary>Tour of the ride, which does not count as play time in the report for parents.</summary>
sealed class RideTour(string place) : RowTour(place)
{
    public override bool IsReported => false;
}
