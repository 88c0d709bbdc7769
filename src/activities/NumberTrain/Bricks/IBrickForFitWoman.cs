namespace Mobbi.NumberTrain;

/// <summary>A brick that can be carried in as part of a tower, and then hops to its place in a row.</summary>
public interface IBrickForFitWoman
{
    /// <summary>Its place in the row.</summary>
    Vector3 InitPos { get; }

    Transform Transform { get; }

    /// <summary>On top of it: the next brick of the tower stands there, and later whoever likes to.</summary>
    BaseSnapPeg SnapPegForHuman { get; }

    /// <summary>Whether a finger can take it.</summary>
    bool Interactable { get; set; }

    /// <summary>Hops to its place in the row.</summary>
    void SnapBack();

    void StopSnapBackCoroutine();
}
