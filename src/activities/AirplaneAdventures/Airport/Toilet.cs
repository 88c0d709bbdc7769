namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Toilet cabin. When its door is closed, a visit starts. When the door is opened during a visit, the visitor is startled.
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
