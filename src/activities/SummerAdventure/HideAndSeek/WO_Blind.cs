namespace Mobbi.SummerAdventure;

/// <summary>Bush or rock that covers a hiding spot until the player finds the animal behind it.</summary>
sealed class WO_Blind : Component
{
    /// <summary>Visible part of the bush or rock. Has no collider, so that taps reach the animal behind it.</summary>
    public SceneObject blind = null!;

    public ParticleSystem? particles;
    public BlindType type = BlindType.Bush;

    bool isObscured;

    public enum BlindType { Rock, Bush }

    /// <summary>Shows the bush or rock. Returns false if it is already visible.</summary>
    public bool TryObscure()
    {
        if (isObscured) return false;
        isObscured = true;
        blind.IsActive = true;
        return true;
    }

    /// <summary>Hides the bush or rock with a particle effect, to uncover the hiding spot. Returns false if it is already hidden.</summary>
    public bool TryReveal()
    {
        if (!isObscured) return false;
        isObscured = false;
        blind.IsActive = false;
        particles?.Play();
        return true;
    }
}
