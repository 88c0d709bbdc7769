namespace Mobbi.ZeltPhysics;

/// <summary>Object that reacts when the player drops, tosses or throws it.</summary>
public interface ITossable
{
    /// <summary>Called when the player tosses the object gently. Makes it fly a short distance.</summary>
    void Toss();

    /// <summary>Called when the player throws the object. Makes it fly away.</summary>
    void ThrowAway();

    /// <summary>Called when the player releases the object without throwing it. Makes it drop.</summary>
    void LetGo();
}
