namespace Mobbi.NumberTrain;

/// <summary>Present that squirts soap bubbles.</summary>
public sealed class BubblePresent : Present
{
    public BubbleSquirter squirter = null!;

    protected override void SetPlaying(bool on) => squirter.Squirt(on ? float.PositiveInfinity : 0);
}
