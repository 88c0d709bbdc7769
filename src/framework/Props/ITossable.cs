namespace Mobbi.ZeltPhysics;

/// <summary>Object that the player can drop, toss or throw.</summary>
public interface ITossable
{
    /// <summary>Makes the object fly a short distance. Called when it is tossed.</summary>
    void Toss();

    /// <summary>Makes the object fly away. Called when it is thrown.</summary>
    void ThrowAway();

    /// <summary>Drops the object. Called when it is released without being thrown.</summary>
    void LetGo();
}
