namespace Mobbi.TrainSetGo;

/// <summary>The yard where the train is built.</summary>
static class MakeYourTrainPlace
{
    public static void Furnish(StationGround ground)
    {
    }
}
