namespace Mobbi.PlayHouse.Tests;

/// <summary>A player who carries people about by wherever he has got hold of them.</summary>
abstract class HouseRound(string room) : Round($"PlayHouse/{room}")
{
    protected void Carry(Component figure, Vector3 feet)
    {
        var finger = Press(figure);
        var grip = finger.Pixel - ((Target)figure.Transform.Position).Pixel!.Value;
        finger.MoveBy(0, .12f, .2f).MoveTo(((Target)feet).Pixel!.Value + grip);
        Wait(.4f);
        finger.Lift();
        Wait(.3f);
    }
}
