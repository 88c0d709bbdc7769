namespace Mobbi.Farm;

/// <summary>Rooster in the bath scene, who takes off almost immediately when he jumps into the bath.</summary>
public sealed class BathTimeRooster : BathTimeAnimal
{
    public override string VoiceId => BathTimeController.AudioId.RoosterCrow;

    public override JumpTiming Dive => new(.045f, .952952f);

    public override JumpTiming Hop => new(.379848f, .411502f);
}
