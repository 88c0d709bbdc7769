namespace Mobbi.Farm;

/// <summary>Duck in the bath scene. Its jumps into the bath have a long flight time.</summary>
public sealed class BathTimeDuck : BathTimeAnimal
{
    public override string VoiceId => BathTimeController.AudioId.DuckQuack;

    public override JumpTiming Dive => new(.1636532f, .717187f);

    public override JumpTiming Hop => new(.379848f, .411502f);
}
