namespace Mobbi.Farm;

/// <summary>Hen in the bath scene. Her jumps into the bath have a long flight time.</summary>
public sealed class BathTimeChicken : BathTimeAnimal
{
    public override string VoiceId => BathTimeController.AudioId.ChickenCluck;

    public override JumpTiming Dive => new(.1636532f, .717187f);

    public override JumpTiming Hop => new(.379848f, .411502f);
}
