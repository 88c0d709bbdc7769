namespace Mobbi.ZeltPhysics;

/// <summary>What a finger can let go in three ways.</summary>
public interface ITossable
{
    /// <summary>Flies on a little.</summary>
    void Toss();

    /// <summary>Flies away for good.</summary>
    void ThrowAway();

    /// <summary>Was just put down, or dropped.</summary>
    void LetGo();
}
