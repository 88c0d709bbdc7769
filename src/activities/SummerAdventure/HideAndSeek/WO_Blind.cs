namespace Mobbi.SummerAdventure;

/// <summary>A bush or a rock that covers a hiding place until somebody is found there.</summary>
sealed class WO_Blind : Component
{
    /// <summary>No finger feels it: who taps it means whoever is behind.</summary>
    public SceneObject blind = null!;

    public ParticleSystem? particles;
    public BlindType type = BlindType.Bush;

    bool isObscured;

    public enum BlindType { Rock, Bush }

    public bool TryObscure()
    {
        if (isObscured) return false;
        isObscured = true;
        blind.IsActive = true;
        return true;
    }

    public bool TryReveal()
    {
        if (!isObscured) return false;
        isObscured = false;
        blind.IsActive = false;
        particles?.Play();
        return true;
    }
}
