namespace Mobbi.Farm;

/// <summary>The rooster, who is in the air at once.</summary>
public sealed class BathTimeRooster : BathTimeAnimal
{
    public override string Voice => BathTimeController.AudioId.RoosterCrow;

    public override Leap Dive => new(.045f, .952952f);

    public override Leap Hop => new(.379848f, .411502f);
}
