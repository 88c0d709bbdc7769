namespace Mobbi.Farm;

/// <summary>Pug in the bath scene, which crouches for a long time before each jump.</summary>
public sealed class BathTimePug : BathTimeAnimal
{
    public override string VoiceId => BathTimeController.AudioId.DogBark;

    public override JumpTiming Dive => new(.47532f, .45492f);

    public override JumpTiming Hop => new(.4888f, .45968f);
}
