namespace Mobbi.TrainSetGo;

/// <summary>The yard where the train is built.</summary>
static class MakeYourTrainPlace
{
    static readonly Look conductor = Folk.Guard with { Name = "Conductor", Hat = Hat.Engineer, HatColour = Palette.Poppy };

    public static void Furnish(StationGround ground)
    {
    }

    public static TSG_Tottle AddConductor(StationGround ground) => ground.Person(conductor, new(9, 0, Line.Platform));
}
