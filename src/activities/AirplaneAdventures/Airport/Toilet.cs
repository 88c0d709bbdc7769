namespace Mobbi.AirplaneAdventures;

/// <summary>Toilet cabin. Closing the door starts the use of the toilet. Opening the door too early startles the visitor inside.</summary>
public sealed class Toilet : Cabin
{
    public override void Open()
    {
        base.Open();
        Visitor?.ToiletFreakOut();
    }

    protected override void HandleOnDoorClose() => Visitor?.TakeNumberOne();
}
