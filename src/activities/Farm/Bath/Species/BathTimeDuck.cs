namespace Mobbi.Farm;

/// <summary>The duck, who flutters a long way into its bath.</summary>
public sealed class BathTimeDuck : BathTimeAnimal
{
    public override string Voice => BathTimeController.AudioId.DuckQuack;

    public override Leap Dive => new(.1636532f, .717187f);

    public override Leap Hop => new(.379848f, .411502f);
}
