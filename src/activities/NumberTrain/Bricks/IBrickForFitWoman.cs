namespace Mobbi.NumberTrain;

/// <summary>Brick that a <see cref="FitWoman"/> can carry in a stack and lay out in a row.</summary>
public interface IBrickForFitWoman
{
    /// <summary>Position of the brick in its row, where it hops back to.</summary>
    Vector3 InitPos { get; }

    Transform Transform { get; }

    /// <summary>Peg on top of the brick, for the next brick of the stack or for a character.</summary>
    BaseSnapPeg SnapPegForHuman { get; }

    /// <summary>Whether the brick responds to touches.</summary>
    bool Interactable { get; set; }

    /// <summary>Makes the brick hop back to its row.</summary>
    void SnapBack();

    /// <summary>Stops the brick's current hop.</summary>
    void StopSnapBackCoroutine();
}
