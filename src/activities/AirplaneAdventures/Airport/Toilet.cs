namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Toilet cabin at the airport. The visitor inside uses the toilet once the door is closed, and is startled if the door is opened too
/// early.
/// </summary>
public sealed class Toilet : Cabin
{
    public override void Open()
    {
        base.Open();
        Visitor?.ToiletFreakOut();
    }

    protected override void HandleOnDoorClose() => Visitor?.TakeNumberOne();
}
