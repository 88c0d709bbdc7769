namespace Mobbi.TrainSetGo;

/// <summary>The wash: a tiled hall behind the train, cloths on the way in, tools before it, and the wind turbine by the engine.</summary>
static partial class TrainWashPlace
{
    public static void Furnish(StationGround ground)
    {
        ground.Focus.LocalPosition = new(0, 3.5f, 8);
        AddHall(ground);
        AddGate(ground);
        AddSignal(ground);
        AddYard(ground);
    }
}
