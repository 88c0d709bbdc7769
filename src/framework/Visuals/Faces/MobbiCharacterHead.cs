namespace Mobbi;

/// <summary>Head of an <see cref="AbstractCharacter"/>.</summary>
public class MobbiCharacterHead : AbstractCharacterHead
{
    /// <summary>Emitter for bits of food while the character eats. Null for characters that do not eat.</summary>
    public EatingParticles? eatingParticles;

    private protected override string LogName => nameof(MobbiCharacterHead);
}
