namespace Mobbi.FamilyCamping.Tests;

/// <summary>A ride is no lesson, so parents are not told of it.</summary>
sealed class RideTour(string place) : RowTour(place)
{
    public override bool IsReported => false;
}
