namespace Mobbi.AirplaneAdventures;

/// <summary>The toilet cabin. Closing the door starts a visit. Opening the door during a visit startles the visitor.</summary>
public sealed class Toilet : Cabin
{
    public override void Open()
    {
        base.Open();
        Visitor?.ToiletFreakOut();
    }

    protected override void HandleOnDoorClose() => Visitor?.TakeNumberOne();
}
