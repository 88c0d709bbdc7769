namespace Mobbi.TrainSetGo;

/// <summary>The wash.</summary>
static class TrainWashPlace
{
    public static void Furnish(StationGround ground)
    {
    }
}
