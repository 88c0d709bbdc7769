namespace Mobbi.TrainSetGo;

/// <summary>The stop with the food counter and the toilet.</summary>
static class StationStopPlace
{
    public static void Furnish(StationGround ground)
    {
    }
}
