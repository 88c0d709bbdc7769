namespace Mobbi.Farm;

/// <summary>Lamb in the bath scene, which jumps up in the mud instead of rolling.</summary>
public sealed class BathTimeLamb : BathTimeAnimal
{
    public override string VoiceId => BathTimeController.AudioId.LambBaa;

    public override JumpTiming Dive => new(.49296f, .4368f);

    public override JumpTiming Hop => new(.35237f, .61623f);

    protected override string MudTrigger => "DoJump2";
}
