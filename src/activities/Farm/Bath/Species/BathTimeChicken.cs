namespace Mobbi.Farm;

/// <summary>Hen that stays in the air for a long time when it jumps into the bath.</summary>
public sealed class BathTimeChicken : BathTimeAnimal
{
    public override string VoiceId => BathTimeController.AudioId.ChickenCluck;

    public override JumpTiming Dive => new(.1636532f, .717187f);

    public override JumpTiming Hop => new(.379848f, .411502f);
}
