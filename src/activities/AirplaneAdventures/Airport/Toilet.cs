namespace Mobbi.AirplaneAdventures;

/// <summary>A visit begins when the door has shut. Opening it meanwhile gives the visitor a fright.</summary>
public sealed class Toilet : Cabin
{
    public override void Open()
    {
        base.Open();
        Visitor?.ToiletFreakOut();
    }

    protected override void HandleOnDoorClose() => Visitor?.TakeNumberOne();
}
