namespace Mobbi.TrainSetGo;

/// <summary>The station with the luggage.</summary>
static class RailStationPlace
{
    public static void Furnish(StationGround ground)
    {
    }
}
