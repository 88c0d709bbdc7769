namespace Mobbi.Farm;

/// <summary>Duck that stays in the air for a long time when it jumps into the bath.</summary>
public sealed class BathTimeDuck : BathTimeAnimal
{
    public override string VoiceId => BathTimeController.AudioId.DuckQuack;

    public override JumpTiming Dive => new(.1636532f, .717187f);

    public override JumpTiming Hop => new(.379848f, .411502f);
}
