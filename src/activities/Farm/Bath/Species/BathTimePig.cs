namespace Mobbi.Farm;

/// <summary>The pig, which crouches the longest before it jumps into the bath.</summary>
public sealed class BathTimePig : BathTimeAnimal
{
    public override string Voice => BathTimeController.AudioId.PigSnort;

    public override Leap Dive => new(.53627f, .88501f);

    public override Leap Hop => new(.319f, .521f);
}
