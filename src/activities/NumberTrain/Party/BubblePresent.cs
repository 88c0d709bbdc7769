namespace Mobbi.NumberTrain;

/// <summary>Squirts soap bubbles.</summary>
public sealed class BubblePresent : Present
{
    public BubbleSquirter squirter = null!;

    protected override void Switch(bool on) => squirter.Squirt(on ? float.PositiveInfinity : 0);
}
