namespace Mobbi.Farm;

/// <summary>Pig in the bath scene, which crouches longer than any other animal before jumping into the bath.</summary>
public sealed class BathTimePig : BathTimeAnimal
{
    public override string VoiceId => BathTimeController.AudioId.PigSnort;

    public override JumpTiming Dive => new(.53627f, .88501f);

    public override JumpTiming Hop => new(.319f, .521f);
}
