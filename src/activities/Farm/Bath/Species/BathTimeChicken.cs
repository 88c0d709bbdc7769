namespace Mobbi.Farm;

/// <summary>The chicken, who flutters a long way into its bath.</summary>
public sealed class BathTimeChicken : BathTimeAnimal
{
    public override string Voice => BathTimeController.AudioId.ChickenCluck;

    public override Leap Dive => new(.1636532f, .717187f);

    public override Leap Hop => new(.379848f, .411502f);
}
