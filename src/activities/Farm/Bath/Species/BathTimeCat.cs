namespace Mobbi.Farm;

/// <summary>Cat in the bath scene, which jumps up in the mud instead of rolling.</summary>
public sealed class BathTimeCat : BathTimeAnimal
{
    public override string VoiceId => BathTimeController.AudioId.CatMeow;

    public override JumpTiming Dive => new(.04585f, .55937f);

    public override JumpTiming Hop => Dive;

    protected override string MudTrigger => "DoJump2";
}
