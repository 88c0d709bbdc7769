namespace Mobbi.ZeltPhysics;

/// <summary>Object that reacts differently when it is dropped, tossed or thrown.</summary>
public interface ITossable
{
    /// <summary>Called when the object is tossed a short distance.</summary>
    void Toss();

    /// <summary>Called when the object is thrown away.</summary>
    void ThrowAway();

    /// <summary>Called when the object is released without being thrown.</summary>
    void LetGo();
}
