namespace Mobbi.FeelingGood;

/// <summary>3D models of all the giant figure's interchangeable torsos.</summary>
static class TorsoModels
{
    public const float Height = 1.12f;

    public static readonly Model[] All =
    [
        StackedPart.Create(Height, StripedJumper.Draw),
        StackedPart.Create(Height, RobotTorso.Draw),
        StackedPart.Create(Height, StrawberryTorso.Draw),
        StackedPart.Create(Height, PenguinTorso.Draw),
        StackedPart.Create(Height, BalletDancerTorso.Draw),
        StackedPart.Create(Height, BeeTorso.Draw),
        StackedPart.Create(Height, TeddyBearTorso.Draw),
        StackedPart.Create(Height, AstronautTorso.Draw),
    ];
}
