namespace Mobbi.NumberTrain;

/// <summary>Implemented by bricks that a <see cref="FitWoman"/> carries in a stack. Each brick then hops to its place in a row.</summary>
public interface IBrickForFitWoman
{
    /// <summary>Position of the brick in its row on the ground, to which it hops back.</summary>
    Vector3 InitPos { get; }

    Transform Transform { get; }

    /// <summary>Peg on top of the brick, which holds the next brick of the stack or a figure.</summary>
    BaseSnapPeg SnapPegForHuman { get; }

    /// <summary>Whether the brick responds to touches.</summary>
    bool Interactable { get; set; }

    /// <summary>Makes the brick hop to its place in the row on the ground.</summary>
    void SnapBack();

    /// <summary>Stops the current hop of the brick to its place in the row.</summary>
    void StopSnapBackCoroutine();
}
