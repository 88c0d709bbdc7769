namespace Mobbi.NumberTrain;

/// <summary>Squirts soap bubbles.</summary>
public sealed class BubblePresent : Present
{
    public BubbleSquirter squirter = null!;

    protected override void Work(float seconds) => squirter.Squirt(seconds);
}
