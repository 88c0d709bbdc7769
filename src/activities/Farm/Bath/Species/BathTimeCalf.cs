namespace Mobbi.Farm;

/// <summary>Calf in the bath scene, which squirms in the mud.</summary>
public sealed class BathTimeCalf : BathTimeAnimal
{
    public override string VoiceId => BathTimeController.AudioId.CalfMoo;

    public override JumpTiming Dive => new(.33824f, .46508f);

    public override JumpTiming Hop => Dive;

    protected override string MudTrigger => "DoTap2";
}
