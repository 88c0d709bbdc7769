namespace Mobbi;

/// <summary>The head of an older character.</summary>
public class MobbiCharacterHead : AbstractCharacterHead
{
    /// <summary>For characters that eat: they colour the bits and let them fly.</summary>
    public EatingParticles? eatingParticles;

    private protected override string Title => nameof(MobbiCharacterHead);
}
