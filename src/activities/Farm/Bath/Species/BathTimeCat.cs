namespace Mobbi.Farm;

/// <summary>Cat that jumps up in the mud instead of rolling in it.</summary>
public sealed class BathTimeCat : BathTimeAnimal
{
    public override string VoiceId => BathTimeController.AudioId.CatMeow;

    public override JumpTiming Dive => new(.04585f, .55937f);

    public override JumpTiming Hop => Dive;

    protected override string MudTrigger => "DoJump2";
}
